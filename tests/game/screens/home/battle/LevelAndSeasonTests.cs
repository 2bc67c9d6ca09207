/*
 * Checks what the home shows when a level is reached and when a championship season ends. The
 * constructor enters the home, then a test prepares a reward or changes the player on the server,
 * and compares visible texts with static game state. What changes on the server reaches the game's
 * models through Server.Refresh, so the order is change, refresh, then look. FinishMatch and
 * ComeBack together stand for a match played away from the home: the first pays it on the server,
 * the second fetches the state and loads a new home.
 */
using Pellomar.Gallery;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Battle;

public sealed class LevelAndSeasonTests : AtHome
{
    /// <summary>
    /// xUnit builds a new instance per test case, so this entry into the home is repeated before
    /// each of them.
    /// </summary>
    public LevelAndSeasonTests() => EnterHome();

    [Fact]
    public void A_new_level_counts_the_towers_up_and_holds_the_home_until_it_is_closed()
    {
        var life = ParamsJeu.GetModelTourByNum(TowerBlock.Base, ModelJoueur.niveau).pv;
        // The gain is the tower's life at this level minus its life at the level before, so the
        // sample player needs a level with a predecessor in the parameters.
        var gain = life - ParamsJeu.GetModelTourByNum(TowerBlock.Base, ModelJoueur.niveau - 1).pv;
        HomeHeader.BloqueBarreXPUpgrade(ModelJoueur.niveau - 1);
        AffichageLevelUp.AfficheLevelUp();
        Stage.Advance(2).Click(Texts.Close, thenWait: 4);

        // The first Close has already freed the header's XP bar (0), but the input stays shut
        // until the second Close below.
        Assert.Equal((false, 0), (MyClickRaycaster.IsOpen, HomeHeader.BloqueXpUpgrade));
        Assert.Contains($"{life}", Stage.ReadTexts());
        Assert.Contains($"+{gain}", Stage.ReadTexts());

        Stage.Click(Texts.Close);
        Assert.Equal((true, false), (MyClickRaycaster.IsOpen, HomeNavigation.CantCLickonItem));

        Open(AffichageLevelUp.AfficheLevelActuel);
        Assert.Contains($"{life}", Stage.ReadTexts());
        Assert.DoesNotContain($"+{gain}", Stage.ReadTexts());
    }

    /// <summary>
    /// Both seasons end at 4000 cups: 4850 falls by 850 and brings a pot to collect, 4050 falls by
    /// 50 and brings none, so its button says to continue.
    /// </summary>
    [Theory]
    [InlineData(4850, true)]
    [InlineData(4050, false)]
    public void A_seasons_end_counts_the_cups_down_opens_its_pot_if_any_and_is_forgotten(int cups, bool withPot)
    {
        SampleRewards.EndSeason(cups);
        Open(FicheResultatSaison.AfficherFicheResultatSaison).Advance(0.6f);
        Assert.Contains($"{cups}", Stage.ReadTexts(FicheResultatSaison.instance!.parentFiche));

        Stage.Advance(4);
        Assert.Contains("4000", Stage.ReadTexts(FicheResultatSaison.instance.parentFiche));

        Stage.Click(withPot ? Texts.SeasonCollect : Texts.SeasonContinue, thenWait: 1);
        Assert.Equal(withPot, AnimationOuverturePot.IsInProgress);
        // The cap of 300 taps turns a stuck opening into a failed assertion instead of an endless
        // loop; without a pot the loop does not run.
        for (var taps = 0; taps < 300 && AnimationOuverturePot.IsInProgress; taps++) ClickBeside();

        Assert.False(ModelRecompenseChampionatEnAttente.status);
        Assert.Equal((0, true, false), (Abs_Fiche.NbPopUps, MyClickRaycaster.IsOpen, MenuViewSprite.AnimeOuverturePot.Active));
    }

    [Fact]
    public void A_seasons_pot_that_is_not_collected_waits()
    {
        SampleRewards.EndSeason(4850);
        Open(FicheResultatSaison.AfficherFicheResultatSaison).Click("close");
        Server.Refresh();

        Assert.Equal((false, 2), (FicheResultatSaison.isOpened, ModelRecompenseChampionatEnAttente.palier_pot));
    }

    /// <summary>
    /// The season's end brings 4850 down to 4000 before a late match counts: 4780 + 70 gives 4850
    /// and then 4000, a later loss of 40 gives 3960, a later win of 20 gives 4020.
    /// </summary>
    [Theory]
    [InlineData(4780, 70, 0, 4000)]
    [InlineData(4850, 0, -40, 3960)]
    [InlineData(4850, 0, 20, 4020)]
    public void A_seasons_end_is_shown_whatever_the_cups_and_the_road_says_no_more_of_its_tiers(
        int cups, int rise, int lastMatch, int after)
    {
        Server.Change(player => player.Cups = cups);
        Server.Refresh();
        ModelJoueur.AnimePassageAreneOK();
        if (rise != 0) FinishMatch(rise);
        // One second more than the time that remains puts the server's clock just past the
        // season's end.
        Server.Clock.Advance(TimeSpan.FromSeconds(ModelPrincipal.GetTempsRestantTo(ModelJoueur.fin_chamionnat) + 1));
        if (lastMatch != 0) FinishMatch(lastMatch);

        ComeBack();
        Assert.Equal((true, after, ""), (FicheResultatSaison.isOpened, ModelJoueur.coupe, Announcement()));

        Stage.Click("close", thenWait: 1);
        ModelRecompenseChampionatEnAttente.RecompenseOK();
        FinishMatch(20);
        ComeBack();
        Assert.Equal((false, ""), (FicheResultatSaison.isOpened, Announcement()));

        // Empty when neither arena text is on the screen, which is what both assertions expect.
        string Announcement() => string.Concat(Stage.ReadTexts().Where(text => text == Texts.LostArena || text == Texts.NewArena));
    }

    [Fact]
    public void A_seasons_pot_whose_flowers_are_spent_leaves_no_debt_in_the_purse()
    {
        SampleRewards.EndSeason(4850);
        // The purse is lowered after the season's pot has been prepared, so what the pot still has
        // to deliver can exceed the flowers held; the header must not show the difference as a
        // negative number.
        Server.Change(player => player.Flowers = 7);
        ComeBack();

        Stage.Advance(4).Click(Texts.SeasonCollect, thenWait: 1);

        Assert.DoesNotContain(Stage.ReadTexts(HomeHeader.instance!.Owner), text => text.StartsWith('-'));
    }

    [Fact]
    public void A_level_whose_feast_a_match_has_cut_short_is_the_headers_at_the_next_visit()
    {
        Server.Change(player => player.Xp = Rules.Levels[player.Level].Xp);
        Server.Refresh();
        // The model has the new level after the refresh while the header still shows another one;
        // the visit that follows must bring them together.
        Assert.DoesNotContain($"{ModelJoueur.niveau}", Stage.ReadTexts(HomeHeader.instance!.GetIcoXP));

        ComeBack();
        Server.Refresh();
        GameController.UpdateView();

        Assert.Contains($"{ModelJoueur.niveau}", Stage.ReadTexts(HomeHeader.instance!.GetIcoXP));
    }

    /// <summary>Ends a match for cups as the server does: it is paid before the game hears of it.</summary>
    private void FinishMatch(int cups) => Server.Core.Transact(work =>
    {
        var player = work.Players[ModelJoueur.IDJoueur];
        // An ended season has to be settled before the match is paid. In the other order a loss of
        // 40 would be taken from 4850 and vanish in the reset to 4000, instead of leaving 3960.
        SeasonsService.CatchUp(player, work);
        RewardsService.Grant(player, new(cups > 0 ? Outcome.Won : Outcome.Lost, cups));
    });

    /// <summary>Comes home as from a match: the player's state is fetched, and the home is a new one.</summary>
    private void ComeBack()
    {
        // The fetch comes before the load, so the new home is built from the state the server has
        // now.
        Server.Refresh();
        Stage.Scenes.Load(GameScenes.Home);
        Stage.Advance(1.5f);
    }
}
