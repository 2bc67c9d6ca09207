/*
 * Interrupts a purchase, a pot or a replay with a sleep, a refused challenge or a duel, and checks
 * that the player can still act afterwards. Demarrer signs up a player and loads the game as far
 * as its home, Suivre clicks along a path, and JouerUnDuel starts a duel and can run an action
 * while it begins. The server's line can hold an answer back and release it later, which fixes the
 * moment at which a late answer arrives.
 */
using Pellomar.Gallery;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;
using Pellomar.Server;
using Pellomar.Tests.Game.Home;

namespace Pellomar.Tests.Game.Shell;

/// <summary>Something takes the place of what the player has open, or waits for. Nothing may stay blocked after it.</summary>
public sealed class ImpassesTests : AlAccueil
{
    /// <summary>
    /// Names to click in turn; Suivre splits them at the arrow.
    /// </summary>
    private const string question = "page-boutique > acheter";

    public enum Imprevu { MachineEndormie, MachineEndormieLongtemps, DefiRefuse }

    [Theory]
    [InlineData(Imprevu.MachineEndormie)]
    [InlineData(Imprevu.MachineEndormieLongtemps)]
    [InlineData(Imprevu.DefiRefuse)]
    public void A_payment_whose_question_is_taken_away_is_cancelled_and_can_be_asked_for_again(Imprevu imprevu)
    {
        Demarrer();
        Suivre(question);
        Assert.Equal(Textes.MagasinFictifTitre, NativeDialogs.Affiche?.Titre);

        if (imprevu == Imprevu.DefiRefuse)
        {
            ActionsAmis.DemandeDuel(new() { no_joueur = 9 });
            // The refusal brings a dialogue of its own in place of the payment question, and that
            // has to be closed before the checks.
            ActionsAmis.ReceptionEventSocket(FriendDuelEvents.Declined, new() { ["no_joueur_invite"] = 9 });
            Stage.Advance(1).Click(Textes.PauseBouton);
        }
        else
        {
            Stage.TellPause(true);
            Attendre(imprevu == Imprevu.MachineEndormie ? 30 : 200);
            Stage.TellPause(false);
            Stage.Advance(2);
        }

        Assert.True(MyClickRaycaster.Ouvert);
        Assert.Empty(ActionsBoutique.PromosEnValidation);
        Stage.Click("acheter");
        Assert.Equal(Textes.MagasinFictifTitre, NativeDialogs.Affiche?.Titre);
    }

    [Theory]
    [InlineData(question, null, 0)]
    [InlineData("bonus > pot-gratuit", MenuRequest.OpenFreePot, 0)]
    [InlineData("pot-magique", MenuRequest.OpenMagicPot, 0)]
    [InlineData("pot-magique > plus-tot", MenuRequest.BuyMagicPot, 9000)]
    public void A_duel_that_begins_while_the_home_waits_for_an_answer_can_be_played(string clics, MenuRequest? demande, int potDans)
    {
        Demarrer(SampleHome.WithPot(TypePot.GOLDEN_POT, potDans));
        // The hold is set before the click that sends the request. The payment case has no request
        // to hold: it waits for the player's answer.
        if (demande is not null) Serveur.Line.Next(Service.Menu, demande).HoldBack();
        Suivre(clics);
        Assert.False(MyClickRaycaster.Ouvert);

        JouerUnDuel(pendant: () => Serveur.Line.Release());

        Assert.Null(NativeDialogs.Affiche);
        var avant = ControllerCombat.UnitsJ1.Count;
        // Playing a card with a drag proves that neither a dialogue nor a veil is left in the way
        // of the match.
        Stage.Drag(Screen.Size * new Vector2(0.23f, 0.14f), Screen.Size * new Vector2(0.6f, 0.36f));
        Stage.Advance(3);
        Assert.True(ControllerCombat.UnitsJ1.Count > avant);
    }

    [Fact]
    public void What_is_paid_for_while_a_duel_begins_is_delivered_at_the_next_home()
    {
        Demarrer();
        var gemmes = ModelJoueur.gem;
        Suivre(question);

        JouerUnDuel(pendant: () => NativeDialogs.Repondre(true));
        // The payment was accepted while the duel began, so the gems are not credited yet, and the
        // veil of the purchase must not stay over the match.
        Assert.Equal((true, gemmes), (MyClickRaycaster.EnabledOverlay, ModelJoueur.gem));

        LancementPartieClient.FinPartieEntrainement();
        Stage.Advance(12);
        Assert.InRange(ModelJoueur.gem - gemmes, 500, 599);
        Assert.Empty(MagasinFictif.Ouverts);
    }

    [Fact]
    public void A_replay_that_arrives_after_a_duel_has_begun_does_not_take_its_place()
    {
        Demarrer();
        Serveur.Line.Next(Service.Match).Say("archive");
        // The replay is asked for before the duel starts, and its answer must not turn the
        // friend's match into a replay.
        ActionsJeu.LancerReplay(new() { idArchive = 1, serveurArchive = 1 }, ModelJoueur.IDJoueur, null);

        JouerUnDuel();

        Assert.Equal(TypeDePartie.ami, Quillvexs_Client.type_de_partie);
    }

    private void Demarrer(Action<Player>? joueur = null)
    {
        // Combined actions run in this order, so joueur can override the arena's player and the
        // 900 gems; adding null changes nothing.
        Serveur.SignUp(Someone.InArena(5) + (lui => lui.Gems = 900) + joueur);
        Stage.Scenes.Load(ScenesDuJeu.Depart);
        Stage.Advance(12);
        // A promotion that is open at the start would stand in the way of the clicks that follow.
        if (FichePromo.isOpened) Stage.Click("fermer", thenWait: 1);
    }

    private void Suivre(string clics)
    {
        foreach (var clic in clics.Split(" > ")) Stage.Click(clic, thenWait: 1);
    }

    /// <summary>Until its clock runs. A bot is the friend.</summary>
    /// <param name="pendant">Happens behind the shutters, before the home is gone.</param>
    private void JouerUnDuel(Action? pendant = null)
    {
        // The server must know of the offered duel before the client launches it, so the bot's
        // offer is made in a transaction first.
        Serveur.Core.Transact(work => Serveur.Core.Get<Duels>().OfferBot(work, ModelJoueur.IDJoueur, work.Rules.Bots[0]));
        var duel = new ModelInfoDuel { j1 = ParamsPartieJoueur.FromMe(), j2 = ParamsPartieJoueur.FromArray(["77", "Dame Ortie"]) };
        duel.RegenereAdversaireMoi();
        LancementPartieClient.LanceDuel(duel, id_chat_event: 0);
        Stage.Advance(0.45f);
        pendant?.Invoke();
        // At most 1800 frames are played, so a duel that never starts does not hang the test.
        for (var images = 0; !MultiplayerEventsManager.PartieStarted && images < 30 * 60; images++) Stage.Step();
        Stage.Advance(4);
    }
}
