/*
 * Plays a new account from sign-up through the lessons, the first pot, the first upgrade and the
 * choice of a name, once with normal or slow replies and once with refused ones. An object kept
 * across scenes carries Pupil and, in the first test, SlowLine, while the test itself clicks where
 * the tutorial finger points. FinishLesson, Follow, Collect, LoseMatch and WatchParade wait for a
 * state of the game before they act, so they must be called in the order in which the game reaches
 * those states. Their waits and loops have limits, so a locked game fails the test instead of
 * hanging it.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Server;
using Pellomar.Tests.Game.Looks;

namespace Pellomar.Tests.Game.Screens.Home.Battle;

/// <summary>A first start of the whole game, by somebody who clicks where the finger points.</summary>
public sealed class NewPlayerTests : OnScreen
{
    /// <summary>
    /// IsReady is asked first, so the current view is not read before the controller is ready.
    /// </summary>
    private static bool IsAtHome => GameController.IsReady && GameController.VueActuelle == GameController.Scenes.Home;

    /// <summary>
    /// With 0 the replies come undelayed; with 4 they pass once every four seconds, and the waits
    /// below grow by the same delay.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void The_way_from_the_first_lesson_to_the_third_arena_and_the_next_level_never_locks(float delay)
    {
        Server.SignUp();
        Stage.Scenes.Load(GameScenes.Start);
        // The object has to survive the changes between start, lesson and home, or the help it
        // carries would end with the first scene.
        Stage.Add(new SceneObject("pupil") { KeepAcrossScenes = true, Contents = { new Pupil(), new SlowLine(Server.Network, delay) } });

        FinishLesson();
        Follow(HomeCombatPot.FingerId);
        Collect();
        Follow("bouton_play_force");
        FinishLesson();

        // Play waits for the first upgrade.
        Stage.Advance(3).Click("play", thenWait: 2);
        // The click on Play must change nothing: the game is still at home and no sheet has
        // opened.
        Assert.True(IsAtHome && Abs_Fiche.NbPopUps == 0);
        // The number of finger steps up to the upgrade is not fixed, so the finger is followed
        // until XP arrives; the assertion after the loop catches eight steps without success.
        for (var step = 0; step < 8 && ModelJoueur.xp == 0; step++) Follow(thenWait: 2 + delay);
        Assert.True(ModelJoueur.xp > 0);
        Stage.Advance(6).Click(Texts.Close, thenWait: 4);
        MenuViewSprite.NavigationClicked(AbsPageHomeSprite.Battle);
        WatchParade(arena: 2);

        // The first order is refused, and the game starts again.
        var wands = ModelJoueur.magic_point;
        // The wands are taken on the server without a refresh, so the game still believes in them,
        // sends the order and is refused. They are given back before the error is confirmed, so
        // the restart finds them.
        Server.Change(player => player.Wands = 0);
        Stage.Click("pot-action", thenWait: 2 + delay);
        Server.Change(player => player.Wands = wands);
        Stage.Click(Texts.ErrorButton, thenWait: 15);
        if (Abs_Fiche.NbPopUps > 0) Stage.Click("close", thenWait: 2 + delay);

        Stage.Click("pot-action", thenWait: 2 + delay).Click("pot-action", thenWait: 2 + delay);
        // Two clicks leave a count of 1: the first plants the pot, the second speeds it up.
        Assert.Equal(1, ModelPots.pot_magique_clicks);
        Assert.Contains($"{Server.Read(player => player.Wands)}", Stage.ReadTexts(HomeCombatPot.instance!.Wands));
        Stage.Click("magic-pot").Click("sooner");
        Collect();

        Stage.Click("play").Click("field").Type("Margaux").Click(Texts.Confirm);
        LoseMatch();

        // The bonus of the match, or the shop's first offer.
        Stage.WaitFor(() => Abs_Fiche.NbPopUps > 0 && MyClickRaycaster.IsOpen, atMost: 60);
        Stage.Advance(1).Click("close", thenWait: 2 + delay);

        // The victories that follow are summed up.
        Server.Change(player =>
        {
            RewardsService.Grant(player, new(Outcome.Won, Cups: 150, Flowers: 500));
            player.AddCards(CardId.Fighter(FruitNom.Poire), 20);
            // One XP short of the threshold, so the upgrade of the pear further down crosses it
            // and the level rises by exactly one.
            player.Xp = Rules.Levels[1].Xp - 1;
        });
        // The rewards were changed on the server alone; the restart makes the game fetch them and
        // show the road to arena 3.
        GameController.ResetGame();
        WatchParade(arena: 3);

        var level = ModelJoueur.niveau;
        MenuViewSprite.NavigationClicked(AbsPageHomeSprite.Deck);
        var pear = Stage.Advance(2).Root.AllBelow<CarteDeck>()
            .First(card => card.ActiveInTree && card.modelCarte?.modelFruit?.num == FruitNom.Poire);
        Stage.Click(pear).Click(pear.GetBelow<Button>()!).Click("upgrade", 9 + delay).Click(Texts.Close, thenWait: 9);
        Assert.Contains(Texts.LevelUp, Stage.ReadTexts());

        Stage.Click(Texts.Close, thenWait: 1);
        Assert.Equal((level + 1, true, false), (ModelJoueur.niveau, MyClickRaycaster.IsOpen, HomeNavigation.CantCLickonItem));
    }

    [Fact]
    public void A_newcomer_whose_gift_first_upgrade_or_name_is_refused_is_led_on_from_there()
    {
        Server.SignUp();
        Stage.Scenes.Load(GameScenes.Start);
        Stage.Add(new SceneObject("pupil") { KeepAcrossScenes = true, Contents = { new Pupil() } });
        FinishLesson();

        RefuseOnce(Service.Menu, () => Follow(HomeCombatPot.FingerId));
        Follow(HomeCombatPot.FingerId);
        Collect();
        Follow("bouton_play_force");
        FinishLesson();

        // The finger may need several steps before the cards service is asked, so it is followed
        // until the error dialog appears.
        RefuseOnce(Service.Cards, () =>
        {
            for (var step = 0; step < 8 && NativeDialogs.Current is null; step++) Follow(thenWait: 2);
        });
        for (var step = 0; step < 8 && ModelJoueur.xp == 0; step++) Follow(thenWait: 2);
        Stage.Advance(6).Click(Texts.Close, thenWait: 4);
        MenuViewSprite.NavigationClicked(AbsPageHomeSprite.Battle);
        WatchParade(arena: 2);

        RefuseOnce(Service.Menu, ChooseName);
        if (Abs_Fiche.NbPopUps > 0) Stage.Click("close", thenWait: 2);
        ChooseName();
        Stage.WaitFor(() => !IsAtHome, atMost: 60);
        Assert.Equal("Margaux", Server.Read(player => player.Name));

        void ChooseName() => Stage.Click("play").Click("field").Type("Margaux").Click(Texts.Confirm);
    }

    /// <summary>The server refuses what <paramref name="ask"/> asks of it, and the game starts again.</summary>
    private void RefuseOnce(Service service, Action ask)
    {
        // The pause lets the home come to rest before the refusal is armed. It is meant for the
        // next request to the service, so ask has to follow at once.
        Stage.Advance(3);
        Server.Network.Next(service).Refuse(10001);
        ask();
        Stage.Advance(1).Click(Texts.ErrorButton, thenWait: 15);
    }

    private void FinishLesson()
    {
        // Two waits are needed: Stop may still be true from an earlier match, so the lesson must
        // first be seen running before a stop can count as its end.
        Stage.WaitFor(() => !IsAtHome && PartieView.Instance is not null && !PartieController.Stop, atMost: 60);
        Stage.WaitFor(() => PartieController.Stop, atMost: 300);
        Stage.Advance(13).Click(500, 1000);
        Stage.WaitFor(() => IsAtHome, atMost: 60);
    }

    private void LoseMatch()
    {
        Stage.WaitFor(() => GestionTransition.etat == GestionTransition.etatTransition.AffichagePot, atMost: 300);
        // Taps the middle of the screen until the home is back, at most 200 times with half a
        // second between them.
        for (var taps = 0; GameController.VueActuelle != GameController.Scenes.Home && taps < 200; taps++)
            Stage.Click(Screen.Width / 2, Screen.Height / 2).Advance(0.5f);
    }

    /// <param name="who">Who is expected to show the finger; anybody without it.</param>
    private void Follow(string? who = null, float thenWait = 0.6f)
    {
        // Without who, whoever shows the finger will do; with it, the name has to match. The input
        // must be open, or the fruit's information shown, before a click makes sense.
        Stage.WaitFor(
            () => GestionDoigtTuto.Asker is { } name && (who ?? name) == name && (MyClickRaycaster.IsOpen || FicheInfosFruit.HasInfos),
            atMost: 60);
        // The arm's place is read after 1.5 seconds, and the click goes to that point rather than
        // to a named object, as a real newcomer's would.
        var tip = Stage.Advance(1.5f).Find("arm")!.WorldPosition;
        Stage.Click(tip.X, tip.Y).Advance(thenWait);
    }

    private void Collect()
    {
        // The opening may still be waiting for its answer, so it is awaited for up to 60 seconds
        // before the tapping, which stays near the left edge.
        Stage.WaitFor(() => AnimationOuverturePot.IsInProgress, atMost: 60);
        for (var taps = 0; taps < 300 && AnimationOuverturePot.IsInProgress; taps++) Stage.Click(8, Screen.Height / 2).Advance(0.5f);
        Stage.Advance(2);
    }

    private void WatchParade(int arena)
    {
        // CantClose is true while the road plays its parade; eight seconds later the arena must be
        // in sight and the road must let itself be closed.
        Stage.WaitFor(() => HomeCombatDefile.instance is { CantClose: true }, atMost: 60);
        Stage.Advance(8).FindVisible($"arena-{arena}");
        Assert.Contains($"Arena {arena}", Stage.Click("close-road", thenWait: 1).ReadTexts());
        Assert.True(MyClickRaycaster.IsOpen);
    }

    /// <summary>Holds back the answers to the home, and lets them through only once every <paramref name="delay"/> seconds.</summary>
    private sealed class SlowLine(TestNetwork line, float delay) : Component
    {
        protected override void OnStart()
        {
            if (delay == 0) return;

            line.Next(Service.Menu, times: int.MaxValue).HoldBack();
            line.Next(Service.Cards, times: int.MaxValue).HoldBack();
            Release();
        }

        /// <summary>
        /// Lets go what has been held so far and calls itself again after the delay. Later replies
        /// are still held, so with 4 a reply waits up to four seconds.
        /// </summary>
        private void Release()
        {
            line.Release();
            After(delay, Release);
        }
    }
}
