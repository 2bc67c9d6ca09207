/*
 * Checks the card sheet from two sides. The first tests open the popups on the deck page and read
 * the rows, buttons and texts that are on stage. The later ones only log in and call
 * HelperInfosFruits and GainText directly, to check which rows a card has, how a gain runs into
 * its value and where the describing words change. OnDeckPage supplies the page, the Pear card
 * with its Level and Copies, and the helpers that open and close sheets.
 */
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using static Pellomar.Game.Home.Deck.TypeInfo;

namespace Pellomar.Tests.Game.Screens.Home.Deck;

public sealed class CardSheetTests : OnDeckPage
{
    [Fact]
    public void Every_card_has_a_sheet_in_words_at_its_first_a_middle_and_its_top_level()
    {
        Open();
        foreach (var rule in Rules.Cards)
        {
            foreach (var level in (int[])[0, 7, ParamsJeu.niv_max_fruit])
            {
                if (rule.Id.IsMushroom) FicheInfosFruit.AfficherPopupInfoChampi(rule.Id.Number, level);
                else FicheInfosFruit.AfficherPopupInfoFruit(rule.Id.Number, level);

                var rows = FicheInfosFruit.Instance!.AllBelow<ItemInfoFruit>().Select(item => item.InfoFruit).ToList();
                Assert.NotEmpty(rows);
                // The two values are joined by a space, so an empty Valeur shows as a leading
                // space and an empty ValeurAmical as a trailing one. Braces would be a placeholder
                // left unfilled. Rows nested in SousInfos are held to the same rule.
                Assert.All(rows.Concat(rows.SelectMany(row => row.SousInfos ?? [])), row =>
                    Assert.DoesNotMatch("^ | $|NaN|Infinity|∞|[{}]", $"{row.Valeur} {row.ValeurAmical}"));
            }
        }
    }

    [Fact]
    public void The_held_button_shows_the_tournament_level_and_a_closed_sheet_gives_the_panel_back()
    {
        Open();
        var button = OpenSheet().FindVisible(Texts.TournamentLevel).Center;

        // The button is pressed and not yet released here: the tournament numbers must show while
        // it is down, and the release must bring the card's own level back.
        Stage.MovePointer(button.X, button.Y).Press();
        Assert.Contains($"{ParamsJeu.GetModelFruitByNum(Pear, ParamsJeu.niveau_tournois).vie}", Stage.ReadTexts());
        Assert.Contains($"Level {Level}", Stage.Release().ReadTexts());

        ClickBeside();
        Assert.True(Card(Pear).IsSelect);
    }

    [Fact]
    public void A_sheet_to_look_at_has_no_buttons_and_leaves_the_players_card_alone()
    {
        Open();

        Open(() => FicheInfosFruit.AfficherInfoCarteJoueur(Pear, isChampi: false));

        Assert.Contains($"Level {Level}", Stage.ReadTexts());
        Assert.DoesNotContain(Stage.ReadTexts(), text => text == "Use" || text.StartsWith("Upgrade", StringComparison.Ordinal));
        Assert.Equal(Copies, ModelFruitsJoueur.GetFruitJoueur(Pear)!.carte);
    }

    [Fact]
    public void A_click_beside_a_tooltip_closes_it_and_not_the_sheet()
    {
        Open();
        Open(() => FicheInfosFruit.AfficherPopupInfoFruit(FruitNom.Mamanraisin, 5)).Click("Brings in");
        // Hit points stands once on the sheet and once in the tooltip. After the click beside them
        // a single one must be left, which shows that just the upper layer has closed.
        Assert.Equal(2, Stage.ReadTexts().Count(text => text == "Hit points"));

        Assert.Single(ClickBeside().ReadTexts(), "Hit points");
    }

    /// <summary>
    /// A row names a card, a row type its sheet must have and one it must lack. Cards may come back
    /// with another pair, as bebeExplo does.
    /// </summary>
    [Theory]
    [InlineData(FruitNom.Myrtille, soins_par_secondes, degats)]
    [InlineData(FruitNom.bebeExplo, degats, vitesse_attaque)]
    [InlineData(FruitNom.bebeExplo, ciblage, portee)]
    [InlineData(FruitNom.TRIPLEpechedeltaplane, nombre_unite, degat_par_secondes)]
    [InlineData(FruitNom.Cactusbowling, perc_degat_tour, point_de_vie)]
    [InlineData(FruitNom.PruneNinjasol, perc_degat_tour, pouvoir)]
    [InlineData(FruitNom.PamplemousseShadock, production_nectar, pouvoir)]
    [InlineData(FruitNom.ShamanVortex, duree_de_vie_pamplemousse, invocation)]
    [InlineData(FruitNom.Mamanraisin, frequence_invocation, duree_pouvoir)]
    [InlineData(FruitNom.Supercerise, transformation, titre)]
    public void A_fighter_has_the_rows_of_its_kind(int fruit, TypeInfo present, TypeInfo absent)
    {
        LogIn();

        var rows = HelperInfosFruits.GetInfosFruit(ParamsJeu.GetModelFruitByNum(fruit, 5), null).Select(row => row.Type).ToList();

        Assert.Contains(present, rows);
        Assert.DoesNotContain(absent, rows);
    }

    [Fact]
    public void Every_gain_counts_up_to_what_the_next_level_shows()
    {
        LogIn();
        // Zip pairs the rows of levels 5 and 6 by position, so both sheets must list their rows in
        // the same order. Rows without a readable gain give null and drop out.
        var counts = Rules.Cards
            .SelectMany(rule => Rows(rule.Id, 5).Zip(Rows(rule.Id, 6), (before, after) => (GainText.Read(before), after)))
            .Where(pair => pair.Item1 is not null)
            .ToList();

        // Assert.All passes on an empty list, so this keeps the test from succeeding with nothing
        // compared.
        Assert.NotEmpty(counts);
        // Setting the upgrade to 0 lets GainText read the plain number of the level 6 row. Level
        // 5's value plus its gain must match it within 0.06, so a slip of 0.1 still fails.
        Assert.All(counts, pair => Assert.Equal(
            GainText.Read(pair.after with { ValeurUpgrade = "0" })!.Value, pair.Item1!.Value + pair.Item1.Gain, 0.06));

        static InfoFruit[] Rows(Pellomar.Server.CardId card, int level) => card.IsMushroom
            ? HelperInfosFruits.GetInfosChampi(
                ParamsJeu.GetModelPouvoirCarteByNum(card.Number, level)!, ParamsJeu.GetModelPouvoirCarteByNum(card.Number, level + 1))
            : HelperInfosFruits.GetInfosFruit(
                ParamsJeu.GetModelFruitByNum(card.Number, level), ParamsJeu.GetModelFruitByNum(card.Number, level + 1));
    }

    /// <summary>
    /// At 50 percent, 139 with +15 has taken in 7.5: 146.5 is shown as 146 and the remaining 7.5 as
    /// +8, so both still sum to 154. At 100 percent the gain disappears. A percentage such as 30%
    /// yields no text at all.
    /// </summary>
    [Theory]
    [InlineData("139", "+15", 50, "146 +8")]
    [InlineData("139", "+ 15", 100, "154")]
    [InlineData("47s", "-1.5s", 50, "46.25s -0.75s")]
    [InlineData("6.3s", "+0.4", 25, "6.4s +0.3")]
    [InlineData("30%", "+2%", 50, null)]
    public void A_gain_flows_into_its_value(string value, string gain, float percent, string? expected)
    {
        LogIn();

        var text = GainText.Read(new(degats, value, value, gain))?.WriteProgress(percent, green: 0);

        Assert.Equal(expected, text is null ? null : new Label(text).VisibleText);
    }

    /// <summary>
    /// The three columns are independent of each other. Some values sit right at an edge: an area
    /// of 36.9 is Small and 37 is Medium, a distance of 1.99 is Short and 2 is Medium.
    /// </summary>
    [Theory]
    [InlineData(0.9f, "None", 0, "Melee", 2, "Fast")]
    [InlineData(36.9f, "Small", 1.99f, "Short", 1.5f, "Normal")]
    [InlineData(37, "Medium", 2, "Medium", 1, "Easy-going")]
    [InlineData(47, "Large", 5, "Very long", 0.71f, "Snail")]
    public void Areas_ranges_and_speeds_change_their_word_at_their_thresholds(
        float area, string areaWord, float distance, string rangeWord, float speed, string speedWord)
    {
        LogIn();

        Assert.Equal(
            (areaWord, rangeWord, speedWord),
            (HelperInfosFruits.GetZoneDegat(area), HelperInfosFruits.GetPortee(distance), HelperInfosFruits.GetVitesseDeplacement(speed)));
    }
}
