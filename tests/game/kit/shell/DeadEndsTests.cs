/*
 * Checks that clicks and purchases work again after a pause, a refused challenge, a duel or a late
 * replay has interrupted them. Start signs a player up and loads the home, ClickThrough leads to
 * the state that waits, and PlayDuel puts a duel in its place. What was awaited can be released
 * through the during callback, while the duel is starting. The tests then look at the click locks,
 * the dialogues and the lists of unfinished purchases, and try a further action.
 */
using Pellomar.Gallery;
using Pellomar.Game.Fight;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;
using Pellomar.Server;
using Pellomar.Tests.Game.Screens.Home;

namespace Pellomar.Tests.Game.Kit.Shell;

/// <summary>Something takes the place of what the player has open, or waits for. Nothing may stay blocked after it.</summary>
public sealed class DeadEndsTests : AtHome
{
    /// <summary>
    /// Names to click one after the other, separated as ClickThrough expects. The last click brings
    /// up the store's payment dialogue.
    /// </summary>
    private const string question = "page-shop > buy";

    public enum Mishap { MachineAsleep, MachineAsleepForLong, ChallengeRefused }

    [Theory]
    [InlineData(Mishap.MachineAsleep)]
    [InlineData(Mishap.MachineAsleepForLong)]
    [InlineData(Mishap.ChallengeRefused)]
    public void A_payment_whose_question_is_taken_away_is_cancelled_and_can_be_asked_for_again(Mishap mishap)
    {
        Start();
        ClickThrough(question);
        Assert.Equal(Texts.PlayMoneyStoreTitle, NativeDialogs.Current?.Title);

        if (mishap == Mishap.ChallengeRefused)
        {
            ActionsAmis.DemandeDuel(new() { no_joueur = 9 });
            // The refusal must name the same player as the request above, here 9, to be its
            // answer.
            ActionsAmis.ReceptionEventSocket(FriendDuelEvents.Declined, new() { ["no_joueur_invite"] = 9 });
            Stage.Advance(1).Click(Texts.Ok);
        }
        else
        {
            Stage.TellPause(true);
            // The two lengths, 30 and 200, separate a short sleep from a long one; both must end
            // with the payment cancelled.
            WaitFor(mishap == Mishap.MachineAsleep ? 30 : 200);
            Stage.TellPause(false);
            Stage.Advance(2);
        }

        Assert.True(MyClickRaycaster.IsOpen);
        // A purchase left in this list would still count as being under way.
        Assert.Empty(ActionsBoutique.PromosEnValidation);
        Stage.Click("buy");
        Assert.Equal(Texts.PlayMoneyStoreTitle, NativeDialogs.Current?.Title);
    }

    /// <summary>
    /// The first row has no request to hold back, because there the game waits for the player's
    /// answer in a dialogue and not for the server.
    /// </summary>
    [Theory]
    [InlineData(question, null, 0)]
    [InlineData("bonus > free-pot", MenuRequest.OpenFreePot, 0)]
    [InlineData("magic-pot", MenuRequest.OpenMagicPot, 0)]
    [InlineData("magic-pot > sooner", MenuRequest.BuyMagicPot, 9000)]
    public void A_duel_that_begins_while_the_home_waits_for_an_answer_can_be_played(string clicks, MenuRequest? request, int potIn)
    {
        Start(SampleHome.WithPot(TypePot.GOLDEN_POT, potIn));
        // Has to come before the clicks, since the last of them sends the request.
        if (request is not null) Server.Network.Next(Service.Menu, request).HoldBack();
        ClickThrough(clicks);
        // Makes sure that the home really is blocked, or the duel would have nothing to overcome.
        Assert.False(MyClickRaycaster.IsOpen);

        PlayDuel(during: () => Server.Network.Release());

        Assert.Null(NativeDialogs.Current);
        // A blocked screen would swallow the drag, so a growing number of units proves that
        // touches reach the duel.
        var before = ControllerCombat.UnitsJ1.Count;
        Stage.Drag(Screen.Size * new Vector2(0.23f, 0.14f), Screen.Size * new Vector2(0.6f, 0.36f));
        Stage.Advance(3);
        Assert.True(ControllerCombat.UnitsJ1.Count > before);
    }

    [Fact]
    public void What_is_paid_for_while_a_duel_begins_is_delivered_at_the_next_home()
    {
        Start();
        var gems = ModelJoueur.gem;
        ClickThrough(question);

        PlayDuel(during: () => NativeDialogs.Reply(true));
        // The payment has gone through, but the gems wait for the home and the overlay must not
        // stay closed over the duel.
        Assert.Equal((true, gems), (MyClickRaycaster.EnabledOverlay, ModelJoueur.gem));

        LancementPartieClient.FinPartieEntrainement();
        Stage.Advance(12);
        // The purchase brings at least 500 gems. The upper limit leaves room for small gains but
        // would reveal a second delivery.
        Assert.InRange(ModelJoueur.gem - gems, 500, 599);
        Assert.Empty(PlayMoneyStore.UnfinishedPayments);
    }

    [Fact]
    public void A_replay_that_arrives_after_a_duel_has_begun_does_not_take_its_place()
    {
        Start();
        // Prepares the answer to the replay request that follows; it arrives once the duel is on
        // its way.
        Server.Network.Next(Service.Match).Say("archive");
        ActionsJeu.LancerReplay(new() { idArchive = 1, serveurArchive = 1 }, ModelJoueur.IDJoueur, null);

        PlayDuel();

        // The duel is of the type ami, so a replay that took over would show here.
        Assert.Equal(TypeDePartie.ami, Quillvexs_Client.type_de_partie);
    }

    private void Start(Action<Player>? player = null)
    {
        // The delegates are joined and run in this order, so player can override the 900 gems.
        // Adding null changes nothing.
        Server.SignUp(SamplePlayer.InArena(5) + (them => them.Gems = 900) + player);
        Stage.Scenes.Load(GameScenes.Start);
        Stage.Advance(12);
        // A promotion may open by itself and would cover the buttons that the tests click.
        if (FichePromo.isOpened) Stage.Click("close", thenWait: 1);
    }

    private void ClickThrough(string clicks)
    {
        foreach (var click in clicks.Split(" > ")) Stage.Click(click, thenWait: 1);
    }

    /// <summary>Plays a duel until its clock runs. A bot takes the friend's place.</summary>
    /// <param name="during">Happens behind the shutters, before the home is gone.</param>
    private void PlayDuel(Action? during = null)
    {
        // The server has to know of the duel before the client is told to start it.
        Server.Core.Transact(work => Server.Core.Get<Duels>().OfferBot(work, ModelJoueur.IDJoueur, work.Rules.Bots[0]));
        var duel = new ModelInfoDuel { j1 = ParamsPartieJoueur.FromMe(), j2 = ParamsPartieJoueur.FromArray(["77", "Dame Ortie"]) };
        duel.RegenereAdversaireMoi();
        LancementPartieClient.LanceDuel(duel, id_chat_event: 0);
        Stage.Advance(0.45f);
        // Only 0.45 seconds have passed, so the answer falls into the change from home to duel.
        during?.Invoke();
        Stage.WaitFor(() => MultiplayerEventsManager.PartieStarted);
        Stage.Advance(4);
    }
}
