/*
 * Checks what a card's sheet says and how it behaves as a window. Tests of the window call Ouvrir
 * and read the texts on the stage. Those of the rows only connect, then ask HelperInfosFruits for
 * the rows of a card at a given level. CompteDuGain reads a row's value and gain as numbers, so
 * that an upgrade can count from one to the other.
 */
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using static Pellomar.Game.Home.Deck.TypeInfo;

namespace Pellomar.Tests.Game.Home.Deck;

public sealed class FicheDeCarteTests : AuxCartes
{
    [Fact]
    public void Every_card_has_a_sheet_in_words_at_its_first_a_middle_and_its_top_level()
    {
        Ouvrir();
        foreach (var regle in Pellomar.Server.Rules.Shipped.Cards)
        {
            // The ends are where a missing previous or next level would show.
            foreach (var niveau in (int[])[0, 7, ParamsJeu.niv_max_fruit])
            {
                if (regle.Id.IsMushroom) FicheInfosFruit.AfficherPopupInfoChampi(regle.Id.Number, niveau);
                else FicheInfosFruit.AfficherPopupInfoFruit(regle.Id.Number, niveau);

                var lignes = FicheInfosFruit.Instance!.AllBelow<ItemInfoFruit>().Select(item => item.InfoFruit).ToList();
                Assert.NotEmpty(lignes);
                // The two values are joined by a space, so a space at the start or end betrays an
                // empty one. Braces betray a format whose placeholders were not filled.
                Assert.All(lignes.Concat(lignes.SelectMany(ligne => ligne.SousInfos ?? [])), ligne =>
                    Assert.DoesNotMatch("^ | $|NaN|Infinity|∞|[{}]", $"{ligne.Valeur} {ligne.ValeurAmical}"));
            }
        }
    }

    [Fact]
    public void The_held_button_shows_the_tournament_level_and_a_closed_sheet_gives_the_panel_back()
    {
        Ouvrir();
        // The place is kept as a point, because the texts change while the button is held.
        var bouton = OuvrirLaFiche().FindVisible(Textes.NiveauTournoi).Centre;

        Stage.MovePointer(bouton.X, bouton.Y).Press();
        Assert.Contains($"{ParamsJeu.GetModelFruitByNum(Poire, ParamsJeu.niveau_tournois).vie}", Stage.ReadTexts());
        Assert.Contains($"Level {Niveau}", Stage.Release().ReadTexts());

        CliquerACote();
        // Closing the sheet returns to the page with the pear still selected, so its panel is
        // back.
        Assert.True(Carte(Poire).IsSelect);
    }

    [Fact]
    public void A_sheet_to_look_at_has_no_buttons_and_leaves_the_players_card_alone()
    {
        Ouvrir();

        Ouvrir(() => FicheInfosFruit.AfficherInfoCarteJoueur(Poire, isChampi: false));

        Assert.Contains($"Level {Niveau}", Stage.ReadTexts());
        // The level is the player's own, but neither button that would act on the card may appear.
        Assert.DoesNotContain(Stage.ReadTexts(), texte => texte == "Use" || texte.StartsWith("Upgrade", StringComparison.Ordinal));
        Assert.Equal(Copies, ModelFruitsJoueur.GetFruitJoueur(Poire)!.carte);
    }

    [Fact]
    public void A_click_beside_a_tooltip_closes_it_and_not_the_sheet()
    {
        Ouvrir();
        Ouvrir(() => FicheInfosFruit.AfficherPopupInfoFruit(FruitNom.Mamanraisin, 5)).Click("Brings in");
        // Once in the sheet and once in the tooltip. After the click beside, a single one left
        // proves that the sheet is still open.
        Assert.Equal(2, Stage.ReadTexts().Count(texte => texte == "Hit points"));

        Assert.Single(CliquerACote().ReadTexts(), "Hit points");
    }

    /// <summary>
    /// Each case names a row the fighter must have and one it must not, so a row given to everybody
    /// fails as surely as one forgotten.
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
    public void A_fighter_has_the_rows_of_its_kind(int fruit, TypeInfo presente, TypeInfo absente)
    {
        Connecter();

        var lignes = HelperInfosFruits.GetInfosFruit(ParamsJeu.GetModelFruitByNum(fruit, 5), null).Select(ligne => ligne.Type).ToList();

        Assert.Contains(presente, lignes);
        Assert.DoesNotContain(absente, lignes);
    }

    [Fact]
    public void Every_gain_counts_up_to_what_the_next_level_shows()
    {
        Connecter();
        // Zip pairs rows by position, so both levels must list the same rows in the same order.
        // Rows that cannot be counted give null and drop out.
        var comptes = Pellomar.Server.Rules.Shipped.Cards
            .SelectMany(regle => Lignes(regle.Id, 5).Zip(Lignes(regle.Id, 6), (avant, apres) => (CompteDuGain.Lire(avant), apres)))
            .Where(paire => paire.Item1 is not null)
            .ToList();

        Assert.NotEmpty(comptes);
        // The next level's row gets a gain of "0" so that it can be read even where it has none.
        // The value at level 5 plus its gain must then meet the value at level 6; 0.06 leaves room
        // for values rounded to one decimal.
        Assert.All(comptes, paire => Assert.Equal(
            CompteDuGain.Lire(paire.apres with { ValeurUpgrade = "0" })!.Valeur, paire.Item1!.Valeur + paire.Item1.Gain, 0.06));

        static InfoFruit[] Lignes(Pellomar.Server.CardId carte, int niveau) => carte.IsMushroom
            ? HelperInfosFruits.GetInfosChampi(
                ParamsJeu.GetModelPouvoirCarteByNum(carte.Number, niveau)!, ParamsJeu.GetModelPouvoirCarteByNum(carte.Number, niveau + 1))
            : HelperInfosFruits.GetInfosFruit(
                ParamsJeu.GetModelFruitByNum(carte.Number, niveau), ParamsJeu.GetModelFruitByNum(carte.Number, niveau + 1));
    }

    /// <summary>
    /// Half of 15 on 139 shows 146 with 8 to go, which still makes 154. At 100 the gain disappears.
    /// The unit and decimals follow the texts, as in 46.25s, and a percentage is not counted at
    /// all, hence null.
    /// </summary>
    [Theory]
    [InlineData("139", "+15", 50, "146 +8")]
    [InlineData("139", "+ 15", 100, "154")]
    [InlineData("47s", "-1.5s", 50, "46.25s -0.75s")]
    [InlineData("6.3s", "+0.4", 25, "6.4s +0.3")]
    [InlineData("30%", "+2%", 50, null)]
    public void A_gain_flows_into_its_value(string valeur, string gain, float perc, string? attendu)
    {
        Connecter();

        var texte = CompteDuGain.Lire(new(degats, valeur, valeur, gain))?.EnRoute(perc, vert: 0);

        // Passed through a Label so that only the visible text is compared.
        Assert.Equal(attendu, texte is null ? null : new Label(texte).VisibleText);
    }

    /// <summary>
    /// The three measures are independent and merely share a case. A bound belongs to the higher
    /// word: 36.9 is "Small" and 37 "Medium", 1.99 is "Short" and 2 "Medium".
    /// </summary>
    [Theory]
    [InlineData(0.9f, "None", 0, "Melee", 2, "Fast")]
    [InlineData(36.9f, "Small", 1.99f, "Short", 1.5f, "Normal")]
    [InlineData(37, "Medium", 2, "Medium", 1, "Easy-going")]
    [InlineData(47, "Large", 5, "Very long", 0.71f, "Snail")]
    public void Areas_ranges_and_speeds_change_their_word_at_their_thresholds(
        float aire, string motDeLAire, float distance, string motDeLaPortee, float vitesse, string motDeLaVitesse)
    {
        Connecter();

        Assert.Equal(
            (motDeLAire, motDeLaPortee, motDeLaVitesse),
            (HelperInfosFruits.GetZoneDegat(aire), HelperInfosFruits.GetPortee(distance), HelperInfosFruits.GetVitesseDeplacement(vitesse)));
    }
}
