/*
 * Runs the battle page inside the whole game, from the start scene or straight at home, to see
 * that nothing stays blocked after errors, resets, purchases and side trips. Start signs a player
 * up, loads the game and waits for the home; Buy plays back a paid pack as the shop's server would
 * report it. Most tests end with AssertEverythingResponds, since a forgotten sheet or flag would
 * show there. The counters of finished pot animations hang on a static event and have to be taken
 * off again within the test.
 */
using Pellomar.Gallery;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Battle;

/// <summary>What the battle page meets in the whole game, with its overlays, dialogues and resets.</summary>
public sealed class BattleInGameTests : OnBattlePage
{
    /// <summary>
    /// Each row gives the clicks that lead to a request, the way it is refused and the error shown.
    /// A null refusal stands for a failed request rather than an answer with a refusing status. For
    /// the free pot the status decides the number: pas_de_pot gives 10201, another text 10204.
    /// </summary>
    [Theory]
    [InlineData(TypePot.NONE, 0, "pot-action", MenuRequest.OrderMagicPot, "pas_assez_de_magic_point", 10001)]
    [InlineData(TypePot.GOLDEN_POT, 9000, "pot-action", MenuRequest.SpeedUpMagicPot, "pot_upgrade_max", 10001)]
    [InlineData(TypePot.GOLDEN_POT, 0, "magic-pot", MenuRequest.OpenMagicPot, "pot_non_ouvrable", 10001)]
    [InlineData(TypePot.GOLDEN_POT, 9000, "magic-pot sooner", MenuRequest.BuyMagicPot, "pas_assez_de_gem", 10001)]
    [InlineData(TypePot.GOLDEN_POT, 9000, "magic-pot sooner", MenuRequest.BuyMagicPot, null, 10001)]
    [InlineData(TypePot.NONE, 0, "bonus free-pot", MenuRequest.OpenFreePot, "pas_de_pot", 10201)]
    [InlineData(TypePot.NONE, 0, "bonus free-pot", MenuRequest.OpenFreePot, "autre_chose", 10204)]
    public void A_refused_pot_restarts_the_game_and_the_same_clicks_then_work(
        TypePot pot, int readyIn, string clicks, MenuRequest request, string? refusal, int error)
    {
        Start(SampleHome.WithPot(pot, readyIn));
        // The refusal holds for the next request only, so the same clicks succeed after the
        // restart.
        if (refusal is null) Server.Network.Next(Service.Menu, request).Refuse(error);
        else Server.Network.Next(Service.Menu, request).Answer(new() { ["status_transaction"] = refusal });

        foreach (var name in clicks.Split(' ')) Stage.Click(name, thenWait: 1);
        Assert.Contains($"{error}", NativeDialogs.Current?.Text, StringComparison.Ordinal);

        Stage.Click(Texts.ErrorButton);
        WaitForHome();
        AssertEverythingResponds();
        foreach (var name in clicks.Split(' ')) Stage.Click(name, thenWait: 1);
        // Two requests in all: the refused one and the one after the restart. A third would mean
        // that a click had been sent twice.
        Assert.Equal((2, null), (Server.Network.Count(Service.Menu, request), NativeDialogs.Current));
    }

    [Fact]
    public void A_reset_in_the_middle_of_a_parade_gives_back_bar_and_page()
    {
        Start();
        ModelJoueur.CallPassageArene(5);
        // Stops partway through the parade, so that the reset meets a hidden bar and a page that
        // is still taken.
        Stage.Advance(1.5f);

        GameController.ResetGame();
        WaitForHome();

        MenuViewSprite.NavigationClicked(AbsPageHomeSprite.Deck);
        Stage.Advance(1);
        Assert.Equal(AbsPageHomeSprite.Deck, MenuViewSprite.PageActu);
        AssertEverythingResponds();
    }

    [Fact]
    public void A_season_that_ended_meanwhile_comes_first_and_the_last_bonus_is_not_lost()
    {
        Start(player => player.Cups = 4850);
        Server.Change(player => RewardsService.Grant(player, new(Outcome.Won, Wands: 3) { BonusWandsToWin = 6, BonusGems = 5 }));
        // Moves the server's clock one second past the end of the season as the client knows it.
        // The bonus was granted before that, so both are waiting at the next start.
        Server.Clock.Advance(TimeSpan.FromSeconds(ModelPrincipal.GetTempsRestantTo(ModelJoueur.fin_chamionnat) + 1));

        GameController.ResetGame();
        Stage.Advance(15);
        // The season's sheet stands alone although a bonus is pending too, and the cups have gone
        // from 4850 to 4000.
        Assert.Equal((true, 1, 4000), (FicheResultatSaison.isOpened, Abs_Fiche.NbPopUps, ModelJoueur.coupe));

        Stage.Click(Texts.SeasonCollect);
        Collect();
        AssertEverythingResponds();

        MenuViewSprite.NavigationClicked(AbsPageHomeSprite.Deck);
        Stage.Advance(1);
        // The offer was only put off: it appears once the season is collected and the page is
        // turned.
        Assert.True(GestionFichePertePartie.isOpened);
    }

    /// <summary>
    /// Both players fall to 4000 cups, but they leave the sheet by different buttons: 4850 has
    /// something to collect, 4050 just closes it.
    /// </summary>
    [Theory]
    [InlineData(4850)]
    [InlineData(4050)]
    public void A_seasons_end_comes_back_at_every_start_until_its_player_has_collected_it(int cups)
    {
        Start(player => player.Cups = cups);
        Server.Clock.Advance(TimeSpan.FromSeconds(ModelPrincipal.GetTempsRestantTo(ModelJoueur.fin_chamionnat) + 1));
        Assert.True(ComesBackAtStart());
        Assert.True(ComesBackAtStart());

        // The login is kept because SignUp puts another player on this device. That one must not
        // see the sheet, and restoring both values brings the first player's back.
        var (number, password) = (PreferencesJoueur.no_joueur, PreferencesJoueur.mdp);
        Server.SignUp(SamplePlayer.InArena(3));
        Assert.False(ComesBackAtStart());
        PreferencesJoueur.no_joueur = number;
        PreferencesJoueur.mdp = password;
        Assert.True(ComesBackAtStart());
        Assert.Contains("4000", Stage.ReadTexts(FicheResultatSaison.instance!.parentFiche));

        Stage.Click(cups == 4850 ? Texts.SeasonCollect : "close", thenWait: 1);
        Assert.False(ComesBackAtStart());

        bool ComesBackAtStart()
        {
            // Resets the whole game and gives it time to load before looking, so each call counts
            // as a fresh start.
            GameController.ResetGame();
            Stage.Advance(15);
            return FicheResultatSaison.isOpened;
        }
    }

    [Fact]
    public void Three_pots_paid_for_away_from_home_open_there_in_a_row_and_then_the_gems_fly()
    {
        EnterHome(before: () => Buy(pots: 3)).Advance(0.5f);
        var opened = 0;
        void Count() => opened++;
        AnimationOuverturePot.Finished += Count;

        // Taps near the left edge, at half height, and lets a tenth of a second pass each time.
        // The limit of 600 ends the loop after about a minute of game time if a pot never
        // finishes.
        for (var taps = 0; taps < 600 && AnimationOuverturePot.IsInProgress; taps++) Stage.Click(8, Screen.Height / 2).Advance(0.1f);
        AnimationOuverturePot.Finished -= Count;
        // The 50 flying pieces are the pack's 30 flowers and 20 gems. Until they land the header
        // holds them back: 300 instead of 320, and 4220 instead of 4250.
        Assert.Equal((3, 50), (opened, Stage.Root.AllBelow<FXGainXP>().Count()));
        Assert.Equal(["300", "4220"], Stage.ReadTexts(HomeHeader.instance!.Owner).Where(text => text is "300" or "4220").Order());

        Assert.Equal(["320", "4250"], Stage.Advance(4).ReadTexts().Where(text => text is "320" or "4250").Order());
        Assert.Equal((true, false, false), (HomeHeader.CanMajGems, HomeBoutiqueSprite.WaitFinAnim, HomeCombatSprite.ValidePaiementWaiting));
        AssertEverythingResponds();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pot_paid_for_while_another_opens_has_its_turn_after_it(bool isReplyLate)
    {
        EnterHome();
        SampleRewards.Receive(SampleRewards.FullPot);
        MenuViewSprite.AnimeOuverturePot.Prepare(autoHide: true);
        // The pack arrives either between Prepare and StartAnime or just after the start. In both
        // cases the second pot has to queue behind the first.
        if (isReplyLate) Buy(pots: 1);
        Stage.Advance(1);
        MenuViewSprite.AnimeOuverturePot.StartAnime(null);
        if (!isReplyLate) Buy(pots: 1);
        var opened = 0;
        void Count() => opened++;
        AnimationOuverturePot.Finished += Count;

        for (var taps = 0; taps < 600 && opened < 2; taps++) Stage.Click(8, Screen.Height / 2).Advance(0.1f);
        AnimationOuverturePot.Finished -= Count;
        Stage.Advance(5);

        Assert.Equal((2, true, false), (opened, HomeHeader.CanMajFleurs, HomeBoutiqueSprite.WaitFinAnim));
        AssertEverythingResponds();
    }

    [Theory]
    [InlineData("friends", TypePot.NONE)]
    [InlineData("ranking", TypePot.NONE)]
    [InlineData("history", TypePot.NONE)]
    [InlineData("bonus star-pot-vip close", TypePot.NONE)]
    [InlineData("magic-pot vip-button close", TypePot.GOLDEN_POT)]
    public void Every_side_trip_ends_on_one_sheet_and_that_one_gives_the_page_back(string clicks, TypePot pot)
    {
        Start(SampleHome.WithPot(pot, readyIn: 9000));

        foreach (var name in clicks.Split(' ')) Stage.Click(name, thenWait: 1.5f);
        // The trip has to leave just one sheet, because a single close follows and must free the
        // page.
        Assert.Equal(1, Abs_Fiche.NbPopUps);

        Stage.Click("close", thenWait: 1);
        AssertEverythingResponds();
    }

    /// <summary>The server has delivered a pack with pots, 30 flowers and 20 gems.</summary>
    private static void Buy(int pots)
    {
        var pot = Json.Write(new PotContent(TypePot.GOLDEN_POT, Flowers: 10, Gems: 0, [new(CardId.Fighter(1), 3)]).ToJson());
        // With three dollar signs only triple braces insert a value, so the braces of the JSON can
        // stand as they are. The pot is repeated as often as asked; the 30 flowers and 20 gems
        // stay the same for any number.
        FromValidePaiementMobile.PaseDatas((JsonMap?)Json.Parse($$$"""
            {"CLIENT__boutique": {"service_demande": 1, "status": "OK", "type_transaction": "pack", "nb_gems_livre": 20,
                "nb_droplets_livre": 30, "resultat_transaction": [{{{string.Join(',', Enumerable.Repeat(pot, pots))}}}]}}
            """));
        // Set before the payment is confirmed, as the tests later check that the animations have
        // cleared it.
        HomeBoutiqueSprite.WaitFinAnim = true;
        HomeCombatSprite.ValidePaiement();
    }

    private void Start(Action<Player>? player = null)
    {
        // The account has to exist before the start scene loads. Without an extra action the
        // sample player is used unchanged.
        Server.SignUp(SamplePlayer.InArena(5) + player);
        Stage.Scenes.Load(GameScenes.Start);
        WaitForHome();
    }

    /// <summary>Until the home is there, and the shop's offer has been waved away.</summary>
    private void WaitForHome()
    {
        Stage.Advance(12);
        if (FichePromo.isOpened) Stage.Click("close", thenWait: 1);
    }
}
