/*
 * Two scenarios take a newly signed-up player through the whole game, from the start scene to the
 * arenas, with a scene-surviving "eleve" object beside them. The private helpers do the driving:
 * each first waits with Jusqua for a state the game must reach, then clicks and lets stage time
 * run. They have to be called in the order in which the game opens its steps, because a helper
 * called too early waits for a state that isn't coming. Changes made through Serveur.Change alter
 * the server's player, and the client picks them up when it next loads. LigneLente slows the
 * answers in the first scenario, which is why its waits grow by the delay.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Server;
using Pellomar.Tests.Game.Match;

namespace Pellomar.Tests.Game.Home.Battle;

/// <summary>A first start of the whole game, by somebody who clicks where the finger points.</summary>
public sealed class NouveauJoueurTests : AEcran
{
    /// <summary>
    /// Both parts are needed: the current view can already be Home while the controller isn't ready
    /// for clicks.
    /// </summary>
    private static bool ALaMaison => GameController.IsReady && GameController.VueActuelle == GameController.Scenes.Home;

    /// <summary>
    /// With 0 the answers pass at once. With 4 they are let through in batches every four seconds,
    /// and the waits that depend on an answer get the same four seconds on top.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void The_way_from_the_first_lesson_to_the_third_arena_and_the_next_level_never_locks(float retard)
    {
        Serveur.SignUp();
        Stage.Scenes.Load(ScenesDuJeu.Depart);
        // The object has to outlive the scene loads between lessons, home and matches, otherwise
        // the pupil and the slow line would be gone after the first one.
        Stage.Add(new SceneObject("eleve") { KeepAcrossScenes = true, Contents = { new Pupil(), new LigneLente(Serveur.Line, retard) } });

        FinirLaLecon();
        Suivre(HomeCombatPot.Doigt);
        Recolter();
        Suivre("bouton_play_force");
        FinirLaLecon();

        // Play waits for the first upgrade.
        Stage.Advance(3).Click("jouer", thenWait: 2);
        // The click on play has had no effect: the player is still at home and no sheet has
        // opened.
        Assert.True(ALaMaison && Abs_Fiche.NbPopUps == 0);
        // The number of fingers to follow before the upgrade isn't fixed here, so the loop ends on
        // the first xp. The limit of eight turns a tutorial that goes round in circles into a
        // failed assertion instead of an endless run.
        for (var pas = 0; pas < 8 && ModelJoueur.xp == 0; pas++) Suivre(puisAttendre: 2 + retard);
        Assert.True(ModelJoueur.xp > 0);
        Stage.Advance(6).Click(Textes.Fermer, thenWait: 4);
        MenuViewSprite.NavigationClicked(AbsPageHomeSprite.Combat);
        Parader(arene: 2);

        // The first order is refused, and the game starts again.
        var baguettes = ModelJoueur.magic_point;
        Serveur.Change(joueur => joueur.Wands = 0);
        Stage.Click("action-du-pot", thenWait: 2 + retard);
        Serveur.Change(joueur => joueur.Wands = baguettes);
        Stage.Click(Textes.ErreurBouton, thenWait: 15);
        // A sheet may or may not stand open after the restart, and it would lie over the pot that
        // is clicked next.
        if (Abs_Fiche.NbPopUps > 0) Stage.Click("fermer", thenWait: 2 + retard);

        // The first click orders the pot and the second speeds it up, so one speed-up is counted
        // below. The wands shown are compared with the server's own number, which catches a client
        // that has drifted from it.
        Stage.Click("action-du-pot", thenWait: 2 + retard).Click("action-du-pot", thenWait: 2 + retard);
        Assert.Equal(1, ModelPots.pot_magique_clicks);
        Assert.Contains($"{Serveur.Read(joueur => joueur.Wands)}", Stage.ReadTexts(HomeCombatPot.instance!.Baguettes));
        Stage.Click("pot-magique").Click("plus-tot");
        Recolter();

        // The first press on play asks for a name, and confirming it leads on into the match.
        Stage.Click("jouer").Click("champ").Type("Margaux").Click(Textes.Confirmer);
        PerdreUnMatch();

        // The bonus of the match, or the shop's first offer.
        Jusqua(() => Abs_Fiche.NbPopUps > 0 && MyClickRaycaster.Ouvert);
        Stage.Advance(1).Click("fermer", thenWait: 2 + retard);

        // The victories that follow are summed up.
        Serveur.Change(joueur =>
        {
            // The xp is set one point below the threshold in Levels[1], so a single card upgrade
            // is enough to cross it. The twenty pears and the flowers make that upgrade possible.
            RewardsService.Grant(joueur, new(Outcome.Won, Cups: 150, Flowers: 500));
            joueur.AddCards(CardId.Fighter(FruitNom.Poire), 20);
            joueur.Xp = Rules.Shipped.Levels[1].Xp - 1;
        });
        // The client still holds the player from before the change. The reset makes it load the
        // new cups, and with them the parade of arena 3.
        GameController.ResetGame();
        Parader(arene: 3);

        var niveau = ModelJoueur.niveau;
        MenuViewSprite.NavigationClicked(AbsPageHomeSprite.Deck);
        // The deck may hold cards that aren't shown, so the search is limited to those active in
        // the tree. First throws if the pear isn't among them.
        var poire = Stage.Advance(2).Root.AllBelow<CarteDeck>()
            .First(carte => carte.ActiveInTree && carte.modelCarte?.modelFruit?.num == FruitNom.Poire);
        Stage.Click(poire).Click(poire.GetBelow<Bouton>()!).Click("ameliorer", 9 + retard).Click(Textes.Fermer, thenWait: 9);
        Assert.Contains(Textes.NiveauSuperieur, Stage.ReadTexts());

        Stage.Click(Textes.Fermer, thenWait: 1);
        // The level has risen by exactly one, and neither of the two input locks is left behind by
        // the closed sheets.
        Assert.Equal((niveau + 1, true, false), (ModelJoueur.niveau, MyClickRaycaster.Ouvert, HomeNavigation.CantCLickonItem));
    }

    /// <summary>
    /// Three requests are refused in turn: the gift, the first upgrade and the name. After each
    /// restart the same step is done again, and it has to work from where the player stood.
    /// </summary>
    [Fact]
    public void A_newcomer_whose_gift_first_upgrade_or_name_is_refused_is_led_on_from_there()
    {
        Serveur.SignUp();
        Stage.Scenes.Load(ScenesDuJeu.Depart);
        Stage.Add(new SceneObject("eleve") { KeepAcrossScenes = true, Contents = { new Pupil() } });
        FinirLaLecon();

        Refuser(Service.Menu, () => Suivre(HomeCombatPot.Doigt));
        Suivre(HomeCombatPot.Doigt);
        Recolter();
        Suivre("bouton_play_force");
        FinirLaLecon();

        // The steps go on until the refusal shows up as a native dialog, because it isn't known
        // here which finger sends the upgrade. After the restart the next loop follows the fingers
        // again until the upgrade has brought xp.
        Refuser(Service.Cards, () =>
        {
            for (var pas = 0; pas < 8 && NativeDialogs.Affiche is null; pas++) Suivre(puisAttendre: 2);
        });
        for (var pas = 0; pas < 8 && ModelJoueur.xp == 0; pas++) Suivre(puisAttendre: 2);
        Stage.Advance(6).Click(Textes.Fermer, thenWait: 4);
        MenuViewSprite.NavigationClicked(AbsPageHomeSprite.Combat);
        Parader(arene: 2);

        Refuser(Service.Menu, SeNommer);
        if (Abs_Fiche.NbPopUps > 0) Stage.Click("fermer", thenWait: 2);
        SeNommer();
        // Leaving the home shows that the second attempt was accepted, and the name is then read
        // from the server rather than from the screen.
        Jusqua(() => !ALaMaison);
        Assert.Equal("Margaux", Serveur.Read(joueur => joueur.Name));

        void SeNommer() => Stage.Click("jouer").Click("champ").Type("Margaux").Click(Textes.Confirmer);
    }

    /// <summary>The server refuses what that asks of it, and the game starts again.</summary>
    private void Refuser(Service service, Action demander)
    {
        Stage.Advance(3);
        // The refusal is laid in wait for the next request to that service, so it must be set
        // before the action that sends it.
        Serveur.Line.Next(service).Refuse(10001);
        demander();
        Stage.Advance(1).Click(Textes.ErreurBouton, thenWait: 15);
    }

    /// <summary>
    /// The first wait wants a match that is running, with Stop false. Without it, a Stop still true
    /// from earlier would satisfy the second wait before the lesson had been played.
    /// </summary>
    private void FinirLaLecon()
    {
        Jusqua(() => !ALaMaison && PartieView.Instance is not null && !PartieController.Stop);
        Jusqua(() => PartieController.Stop, auPlus: 300);
        Stage.Advance(13).Click(500, 1000);
        Jusqua(() => ALaMaison);
    }

    /// <summary>
    /// No input is sent while the match runs, so it goes by unplayed up to the display of the pot.
    /// From there a tap every half second leads back home, with 200 taps as the limit.
    /// </summary>
    private void PerdreUnMatch()
    {
        Jusqua(() => GestionTransition.etat == GestionTransition.etatTransition.AffichagePot, auPlus: 300);
        for (var tapes = 0; GameController.VueActuelle != GameController.Scenes.Home && tapes < 200; tapes++)
            Stage.Click(Screen.Width / 2, Screen.Height / 2).Advance(0.5f);
    }

    /// <param name="qui">Who is expected to show the finger; anybody without it.</param>
    private void Suivre(string? qui = null, float puisAttendre = 0.6f)
    {
        // Without a name, qui ?? nom compares the asker with itself and accepts anybody. With
        // "bouton_play_force", fingers asked for by others are waited out. The input must also be
        // open, or a fruit's sheet must be showing.
        Jusqua(() => GestionDoigtTuto.Asker is { } nom && (qui ?? nom) == nom && (MyClickRaycaster.Ouvert || FicheInfosFruit.HasInfos));
        // The click goes to the place of the arm after 1.5 seconds, not to a named button. A
        // finger that points beside its target therefore makes the scenario fail.
        var bout = Stage.Advance(1.5f).Find("bras")!.WorldPosition;
        Stage.Click(bout.X, bout.Y).Advance(puisAttendre);
    }

    /// <summary>
    /// The opening must have begun before the taps start, or the loop would end at once. 300 taps
    /// with half a second each allow it about 150 seconds.
    /// </summary>
    private void Recolter()
    {
        Jusqua(() => AnimationOuverturePot.EnCours);
        for (var tapes = 0; tapes < 300 && AnimationOuverturePot.EnCours; tapes++) Stage.Click(8, Screen.Height / 2).Advance(0.5f);
        Stage.Advance(2);
    }

    /// <summary>
    /// CantClose marks the road that opens by itself for a new arena. It is given eight seconds
    /// before it is closed, and the page behind must then name the arena and take clicks again.
    /// </summary>
    private void Parader(int arene)
    {
        Jusqua(() => HomeCombatDefile.instance is { CantClose: true });
        Stage.Advance(8).FindVisible($"arene-{arene}");
        Assert.Contains($"Arena {arene}", Stage.Click("fermer-la-route", thenWait: 1).ReadTexts());
        Assert.True(MyClickRaycaster.Ouvert);
    }

    /// <summary>Holds back the answers to the home, and lets them through only once every <paramref name="retard"/> seconds.</summary>
    private sealed class LigneLente(TestLine ligne, float retard) : Component
    {
        protected override void OnStart()
        {
            // With no delay the line is left as it is. Relacher would otherwise schedule itself
            // again and again without any time between.
            if (retard == 0) return;

            ligne.Next(Service.Menu, times: int.MaxValue).HoldBack();
            ligne.Next(Service.Cards, times: int.MaxValue).HoldBack();
            Relacher();
        }

        /// <summary>
        /// Each call lets go what has gathered and schedules the next one. With 4, an answer that
        /// arrives just after a release waits almost four seconds.
        /// </summary>
        private void Relacher()
        {
            ligne.Release();
            After(retard, Relacher);
        }
    }
}
