/*
 * These tests play the opening of a pot over the home and read what the scene shows at chosen
 * moments. The constructor enters the home, then a test starts an opening through SampleRewards or
 * on the scene itself, lets stage time pass and taps the middle of the screen. The opening reports
 * its end through a callback, which mostly counts up fins. An opening borrows the input, the page
 * scrolling and the global time scale, so many tests finish with ToutEstRendu to check that all of
 * it has been given back.
 */
using Pellomar.Gallery;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home.Battle;

public sealed class OuvertureTests : AlAccueil
{
    /// <summary>
    /// It holds three rewards, namely flowers, gems and one lot of three cards, so the count of
    /// what is left starts at 3.
    /// </summary>
    private static readonly PotContent petit = new(TypePot.EARTHEN_POT, Flowers: 40, Gems: 5, [new(CardId.Fighter(1), 3)]);

    /// <summary>
    /// This counts the end callbacks instead of noting them, so an end reported twice is told from
    /// one reported once. The test framework creates a new instance for each test, which starts it
    /// at zero.
    /// </summary>
    private int fins;

    public OuvertureTests() => Entrer();

    /// <summary>
    /// The counter goes 3, 2, 1 and then gives way to the word for opening. The header follows each
    /// reward as it comes: 4250 flowers become 4290 with the 40, and 320 gems become 325 with the
    /// 5.
    /// </summary>
    [Fact]
    public void Flowers_gems_and_cards_come_in_turn_and_the_button_counts_what_is_left()
    {
        SampleRewards.Open(petit, () => fins++);
        Stage.Advance(0.5f);
        Montre("3", "4250", "320");
        Assert.False(MyClickRaycaster.Ouvert);

        Stage.Advance(2);
        Montre("2", "x40", "4290", "320");

        Taper(puis: 3);
        Montre("1", "x5", "325");

        Taper(puis: 3);
        Montre(Textes.Ouvrir, "x3", ModelTexte.GetTexte(ModelTexte.NOMS_FRUITS[1]));

        Taper(puis: 2.5f);
        Montre(Textes.TaRecolte, "x40", "x5", "x3", Textes.ToucherPourPoursuivre);
        // The summary alone doesn't end the opening. The callback runs with the tap that leaves
        // it.
        Assert.Equal(0, fins);

        Taper();
        Assert.Equal(1, fins);
        ToutEstRendu();
    }

    /// <summary>
    /// The tap triples the time scale, and the scale falls back to 1 without a second tap once the
    /// reward has settled.
    /// </summary>
    [Fact]
    public void A_tap_hurries_a_common_reward_until_it_has_settled()
    {
        SampleRewards.Open(petit);
        Stage.Advance(0.4f);

        Taper(puis: 0.1f);
        Assert.Equal(3, Time.Scale);

        Stage.Advance(0.5f);
        Assert.Equal(1, Time.Scale);
        Montre("x40");
    }

    [Fact]
    public void A_finger_that_taps_on_is_heard_although_the_button_has_come_under_it()
    {
        // The point is an offset from the centre of the screen, where the button comes to lie
        // during the opening. Both taps go to the same spot: the first leaves the speed at 1, the
        // second raises it to 3.
        var bouton = Screen.Size / 2 + new Vector2(365, -805);
        SampleRewards.Open(petit);

        Stage.Advance(0.15f).Click(bouton.X, bouton.Y).Advance(0.2f);
        Assert.Equal(1, Time.Scale);

        Stage.Click(bouton.X, bouton.Y);
        Assert.Equal(3, Time.Scale);
    }

    /// <summary>
    /// Each row opens a pot with a single lot and neither flowers nor gems, so the time measured
    /// belongs to that lot. Under steady tapping the third must last between 7.5 and 9.5 seconds
    /// before the summary.
    /// </summary>
    [Theory]
    [InlineData(1, 3.8f)]
    [InlineData(2, 3.5f)]
    [InlineData(3, 7.5f)]
    public void No_tap_skips_a_discovery_a_mushroom_or_a_legendary(int lot, float auMoins)
    {
        SampleRewards.Open(new(TypePot.GIANT_POT, 0, 0, [SampleRewards.FullPot.Lots[lot]]));
        // Unscaled time is measured because taps can change Time.Scale, and scaled time would hide
        // a reward that had been rushed.
        var debut = Time.UnscaledNow;

        TaperJusqua(() => MenuViewSprite.AnimeOuverturePot.AuResume);

        Assert.InRange(Time.UnscaledNow - debut, auMoins, auMoins + 2);
    }

    [Fact]
    public void A_new_card_has_its_fanfare_which_ends_by_itself()
    {
        var lot = SampleRewards.FullPot.Lots[1];
        SampleRewards.Open(new(TypePot.RARE_POT, 0, 0, [lot]));
        // No tap is made in this test. The fanfare is on screen after 3 seconds and gone 5.5
        // seconds later.
        Stage.Advance(3);
        Montre(Textes.NouveauFruit, Textes.Nouveau, "6/2");

        Stage.Advance(5.5f);
        Assert.DoesNotContain(Textes.NouveauFruit, Lu());
        Montre(Textes.Ouvrir);
    }

    [Fact]
    public void A_card_is_discovered_without_a_pot()
    {
        // This entry shows one card without Prepare or any pot content, and it has to give the
        // home back just as a pot does.
        MenuViewSprite.AnimeOuverturePot.LanceAnimeDecouverteDeCarte(() => fins++, id: 1, count: 10, isChampi: true);
        Stage.Advance(2);
        Montre(Textes.NouveauChampi, "x10", ModelTexte.GetTexte(ModelTexte.NOMS_CHAMPIGNONS[1]));

        TaperJusqua(() => fins > 0);
        ToutEstRendu();
    }

    [Fact]
    public void A_chain_of_three_pots_gives_everything_back_even_one_without_a_card()
    {
        // The last pot has its lots removed and brings flowers and gems alone.
        var pots = new Queue<PotContent>([petit, SampleRewards.FullPot, petit with { Lots = [] }]);
        Suivant();

        TaperJusqua(() => fins > 0);
        ToutEstRendu();

        // Each pot hands this function on as its end callback, which opens the next. As autoHide
        // is off, the scene stays up between pots and has to be hidden by hand once the queue is
        // empty.
        void Suivant()
        {
            if (pots.TryDequeue(out var pot)) SampleRewards.Open(pot, Suivant, autoHide: false);
            else
            {
                MenuViewSprite.AnimeOuverturePot.HideAnime();
                fins++;
            }
        }
    }

    [Fact]
    public void A_second_opening_does_not_disturb_the_one_that_runs()
    {
        SampleRewards.Open(petit, () => fins++);
        Stage.Advance(2.5f);

        MenuViewSprite.AnimeOuverturePot.Prepare(autoHide: false);
        // The second callback would add 10. A final count of 1 therefore shows that the first
        // callback ran once and the second not at all.
        MenuViewSprite.AnimeOuverturePot.StartAnime(() => fins += 10);
        Stage.Advance(0.1f);
        Montre("x40");

        TaperJusqua(() => fins > 0);
        Assert.Equal(1, fins);
        ToutEstRendu();
    }

    [Fact]
    public void A_refused_opening_waits_deaf_and_then_leaves_nothing_behind()
    {
        // Prepare without StartAnime is the state of an opening whose answer hasn't come. Taps do
        // nothing there and the input stays closed until AnnulerOuverture.
        From_Pots_Ouverture.pot_en_cours_d_ouverture = TypePot.STARY_POT;
        MenuViewSprite.AnimeOuverturePot.Prepare(autoHide: false);
        Taper(puis: 4);
        Assert.False(MyClickRaycaster.Ouvert);

        MenuViewSprite.AnimeOuverturePot.AnnulerOuverture();
        ToutEstRendu();
    }

    [Fact]
    public void A_home_that_ends_in_a_hurried_opening_gives_the_time_back()
    {
        SampleRewards.Open(petit);
        Stage.Advance(0.4f);
        Taper(puis: 0.05f);

        // Time.Scale is global and outlives the home. If destroying the home left it at 3,
        // whatever came next would run three times too fast.
        MenuViewSprite.Instance!.Owner.DestroyNow();

        Assert.Equal(1, Time.Scale);
    }

    /// <summary>
    /// Up to seven cards, flowers and gems are laid out as cards themselves: 7 and 2 make nine,
    /// five of them in the top row. From eight cards on they move into lines, so 8 and 2 show eight
    /// cards and two lines. Twelve cards are cut to ten.
    /// </summary>
    [Theory]
    [InlineData(1, 2, 3, 3, 0, 1)]
    [InlineData(4, 0, 4, 2, 0, 1)]
    [InlineData(7, 2, 9, 5, 0, 0.8f)]
    [InlineData(8, 0, 8, 4, 0, 1)]
    [InlineData(8, 2, 8, 4, 2, 0.8f)]
    [InlineData(12, 1, 10, 5, 1, 0.8f)]
    public void The_summary_changes_form_from_eight_cards_on(int cartes, int monnaies, int montrees, int enHaut, int lignes, float echelle)
    {
        var carte = new Recompense(SorteDeRecompense.Carte, 1, ModelFruitsJoueur.GetCarteJoueur(1, false));

        var grille = GrilleDesGains.De([.. Enumerable.Repeat(new Recompense(SorteDeRecompense.Fleurs, 1), monnaies),
            .. Enumerable.Repeat(carte, cartes)]);

        Assert.Equal((montrees, enHaut, lignes, echelle), (grille.Cartes.Count, grille.PremierRang, grille.Lignes.Count, grille.Echelle));
        // The X places add up to zero when the rows are centred, whatever the number of cards.
        Assert.Equal(0, Enumerable.Range(0, montrees).Sum(numero => grille.Place(numero).X));
    }

    [Fact]
    public void A_pot_without_anything_is_an_error()
    {
        MyException.PreventResetGame = true;

        Assert.Contains("aucune carte", Assert.Throws<MyException>(() => GrilleDesGains.De([])).Message, StringComparison.Ordinal);
    }

    /// <summary>
    /// The tap comes first and the time passes after it, so the caller sees the scene as it stands
    /// that long after the tap.
    /// </summary>
    private void Taper(float puis = 0.4f) => Stage.Click(Screen.Width / 2, Screen.Height / 2).Advance(puis);

    private void TaperJusqua(Func<bool> fini)
    {
        // The condition is checked before each tap, so no further tap goes out once it holds. 600
        // taps at a tenth of a second allow about a minute before the opening counts as stuck.
        for (var tapes = 0; !fini(); tapes++)
        {
            Assert.True(tapes < 600, "The opening is stuck.");
            Taper(puis: 0.1f);
        }
    }

    /// <summary>Without the home's own words, which lie under the scene.</summary>
    private IEnumerable<string> Lu() => Stage.ReadTexts(MenuViewSprite.AnimeOuverturePot);

    /// <summary>
    /// Each text must match a whole displayed text, not a part of one. "3" isn't satisfied by "x3"
    /// or "325".
    /// </summary>
    private void Montre(params string[] textes) => Assert.All(textes, texte => Assert.Contains(texte, Lu()));

    private static void ToutEstRendu()
    {
        var scene = MenuViewSprite.AnimeOuverturePot;
        Assert.Equal((false, false, true, 1f), (scene.Active, scene.anime_en_cours, MyClickRaycaster.Ouvert, Time.Scale));
        // Besides the input, the swiping between pages must be switched on again, and the parent
        // of the scene must be back at its full size.
        Assert.True(MenuViewSprite.Instance!.Owner.AllBelow<HomeSnapScroll>().Single().Enabled);
        Assert.Equal(Vector2.One, scene.Parent!.Scale);
    }
}
