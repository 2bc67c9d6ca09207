using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Looks;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>
/// The way into a match and out of it: shutters over the change of scenes, the two players, the countdown, the result, the rewards. It
/// outlasts the scenes. Without a launch nobody sees it, and a match runs all the same.
/// </summary>
public sealed partial class GestionTransition : Component
{
    public enum etatTransition
    {
        none,
        recherche,
        partenaireTrouve,
        FinDePartie,
        AffichagePot,
    }

    /// <summary>Seconds that a shutter takes to close.</summary>
    public const float DureeOuvertureVolet = 0.3f;

    /// <summary>Seconds that one step of the countdown takes.</summary>
    private const float IntervalDecompte = 0.32f;

    private const float speedAffTour = 0.225f;

    private static readonly string[] countdown = ["3", "2", "1", "GO"];

    private static GestionTransition? instance;

    private readonly Element me = new("frame");
    private readonly Shutters shutters = new Shutters().FillParent();
    private readonly MessageLine message = new MessageLine().FillParent();
    private readonly MatchRewards rewards = new MatchRewards().FillParent();
    private bool LancementTuto;

    public static etatTransition etat { get; private set; }

    /// <summary>The transition is seen, or keeps the pointer from what lies behind.</summary>
    public static bool IsShown => instance is { me.Active: true };

    private static GestionTransition Instance => instance.IsAlive() ? instance : instance = Create();

    /// <summary>The shutter of this player closes.</summary>
    /// <param name="AfficherRecherche">An opponent is being looked for.</param>
    public static void LancementJeu(bool AfficherRecherche) => LancementJeuDuel(AfficherRecherche, info: null);

    /// <param name="info">Names the player on our side, who may be somebody else in a replay.</param>
    public static void LancementJeuDuel(bool AfficherRecherche, ModelInfoDuel? info)
    {
        Instance.ReinitialiseTransition();
        Instance.Run(Instance.GestionRecherchePartenaire(AfficherRecherche, info));
    }

    /// <summary>The first lesson comes behind the loading screen, without an opponent to meet.</summary>
    public static void LancementJeuTuto()
    {
        Instance.ReinitialiseTransition();
        Instance.LancementTuto = true;
        Instance.Show(blocked: true);
        Instance.UpdateAffichageInfosJ1(null);
        ScreenLoader.ShowLoader();
    }

    /// <summary>Both players are shown, then the match may appear.</summary>
    public static void PartenaireTrouve(Action? after) => PartenaireDuelTrouve(after, monInfoDuel: null);

    public static void PartenaireDuelTrouve(Action? after, ModelInfoDuel? monInfoDuel) =>
        Instance.Run(Instance.GestionPartenaireTrouve(after, monInfoDuel));

    /// <param name="fast">Without the countdown: the match runs already.</param>
    public static void LancementCombat(bool fast) => instance?.GestionLancementPartie(fast);

    /// <summary>Stops whatever it shows, and lets the pointer through.</summary>
    public static void Reinit() => instance?.ReinitialiseTransition();

    /// <summary>Lays the players' names out again after a change of scenes.</summary>
    public static void RefreshTextes()
    {
        if (!IsShown) return;

        Instance.shutters.J1.RefreshTexts();
        Instance.shutters.J2.RefreshTexts();
    }

    protected override void OnDestroy()
    {
        if (instance != this) return;

        instance = null;
        etat = etatTransition.none;
    }

    private static GestionTransition Create()
    {
        var transition = new GestionTransition();
        var me = transition.me;
        me.Add(transition.shutters);
        me.Add(transition.rewards);
        me.Add(transition.message);
        me.Add(CanvasButtons.CreateClickArea(transition.ClickDeFin, Palette.TransparentWhite, _IDSon.none));
        me.Active = false;

        var canvas = RepositionnementCote.CreateFramedCanvas("transition", order: 500, me);
        canvas.Layer = CanvasLayers.Shell;
        canvas.KeepAcrossScenes = true;
        canvas.Add(transition);
        Stage.Current.Add(canvas);
        return transition;
    }

    private void ReinitialiseTransition()
    {
        StopRoutines();
        CustomInput.Reinit();
        etat = etatTransition.recherche;
        LancementTuto = false;
        endAffTours = false;
        ClickEnd = false;
        ClickContinue = false;
        isForfeit = false;
        foreach (var item in me.AllBelow<SceneObject>()) item.KillTweens();
        shutters.Open();
        message.Hide();
        rewards.Active = false;
        me.Active = false;
    }

    private void Show(bool blocked)
    {
        me.Active = true;
        me.IgnoresPointer = !blocked;
    }

    private void UpdateAffichageInfosJ1(ModelInfoDuel? info)
    {
        if (info?.moi is { } player) shutters.J1.Show(player);
        else
            shutters.J1.Show(
                ModelJoueur.nom, ModelInfoClub.club_nom, ModelInfoClub.club_logo_fond, ModelInfoClub.club_logo_icone, ModelJoueur.coupe);
    }

    private IEnumerator<Wait> GestionRecherchePartenaire(bool AfficherRecherche, ModelInfoDuel? info)
    {
        Show(blocked: true);
        UpdateAffichageInfosJ1(info);
        shutters.CloseLeft(DureeOuvertureVolet);
        if (!AfficherRecherche) yield break;

        message.AfficheRecherchePartenaire();
        yield return Wait.For(0.15f);
        if (etat == etatTransition.recherche) shutters.Search();
    }

    private IEnumerator<Wait> GestionPartenaireTrouve(Action? after, ModelInfoDuel? info)
    {
        shutters.J2.Show(info?.adversaire ?? ParamsPartie.PartieAdversaire);
        if (!LancementTuto)
        {
            // A duel names its players twice: when it is launched, and when its match is ready.
            if (etat != etatTransition.partenaireTrouve) SoundManager.CallSound(_IDSon.PartenaireTrouve);
            etat = etatTransition.partenaireTrouve;
            message.AffichePartenaireTrouve();
            shutters.CloseRight(speedAffTour);
            yield return Wait.For(0.5f);
        }

        after?.Invoke();
    }

    private void GestionLancementPartie(bool fast)
    {
        me.IgnoresPointer = true;
        if (LancementTuto)
        {
            LancementTuto = false;
            me.Active = false;
        }
        else
        {
            // The last minute has a tune of its own, which plays already for a player who comes back in it.
            if (!PartieController.TimeSoonOver) SoundManager.CallMusic((_IDMusic)Math.Max(1, Scenery.Arena));
            Run(fast || PartieController.IsSecondLesson ? FastLancement() : LancementDecompte());
        }

        if (PartieController.IsFirstLesson) PartieController.StartLesson1();
        if (PartieController.IsSecondLesson) PartieController.InstancierTuto2();
    }

    private IEnumerator<Wait> FastLancement()
    {
        // A player who comes back is told of the field a moment after the clock has started, and must not see an empty one until then.
        const float fieldWait = 2;
        var latest = Time.UnscaledNow + fieldWait;
        while (ControllerCombat.UnitsJ1.Count == 0 && Time.UnscaledNow < latest) yield return Wait.Frame;

        message.Erase();
        shutters.PutBadgeAway();
        yield return shutters.SlideOpen(0.35f);
        if (etat < etatTransition.FinDePartie) me.Active = false;
    }

    private IEnumerator<Wait> LancementDecompte()
    {
        shutters.HideWord();
        PartieView.HideUiTitre();
        PartieView.ShowUiTitre();
        GameController.DoAnimeCameraFromTop();
        yield return Wait.For(IntervalDecompte);

        message.Erase();
        shutters.SlideOpen(0.44f);
        SoundManager.CallSound(_IDSon.LancementPartie);
        foreach (var word in countdown)
        {
            shutters.CountDown(word, IntervalDecompte);
            yield return Wait.For(IntervalDecompte);
        }

        yield return shutters.PutBadgeAway();
        if (etat < etatTransition.FinDePartie) me.Active = false;
    }
}
