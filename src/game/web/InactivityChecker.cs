using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>
/// Ends the session of a game that was left alone, and judges whether one that wakes from the machine's sleep can go on. A window that
/// only loses the focus is not asleep.
/// </summary>
public sealed class InactivityChecker : Component
{
    public const float TIME_BEFORE_DECO = 120;
    public const float TIME_BEFORE_DECO_UNFOCUS = 5;
    public const float TIME_BEFORE_DECO_UNFOCUS_FORCE = 120;

    /// <summary>Within this many seconds of the last reply, the server is asked whether a long absence has cost the session.</summary>
    public const int TRY_RECO_OU_PAS = 400;

    private const float rallonge = 600;
    private const float delaiGarde = 0.1f;
    private const float tremblement = 0.1f;

    private static readonly HashSet<string> ActionsEnCoursQuiEmpechentLeResetAuFocusIn = [];
    private static bool _mustCheckInactivity;
    private static Vector2 _lastMousePos;
    private static int timeFocusOut;

    /// <summary>The game is put to sleep.</summary>
    public static event Action? Endormi;

    /// <summary>The game goes on with its session: connections that broke meanwhile are opened again.</summary>
    public static event Action? Repris;

    public static bool isPaused { get; private set; }

    /// <summary>Seconds; below 0 when more time was granted.</summary>
    public static float InactiveTime { get; private set; }

    private static bool IsDeco => Coquille.Actuelle?.IsDeco ?? false;

    public static void StartInactivityCheck()
    {
        _mustCheckInactivity = true;
        InactiveTime = 0;
    }

    public static void StopInactivityCheck() => _mustCheckInactivity = false;

    public static void ResetInactiveTime() => InactiveTime = 0;

    public static void InactivityWarningClosed() => ResetInactiveTime();

    /// <summary>Ten minutes more, for a purchase.</summary>
    public static void ExtendInactivityCheck() => InactiveTime = -rallonge;

    /// <summary>Something has sent the player away on purpose: coming back from it does not start the game again.</summary>
    public static void PreventResetAfterFocusIn(string nom) => ActionsEnCoursQuiEmpechentLeResetAuFocusIn.Add(nom);

    /// <summary>A moment later: the news of the return may still be on its way.</summary>
    public static void StopPreventResetAfterFocusIn(string nom)
    {
        if (ActionsEnCoursQuiEmpechentLeResetAuFocusIn.Contains(nom))
            SetTimeout.Add(() => ActionsEnCoursQuiEmpechentLeResetAuFocusIn.Remove(nom), delaiGarde);
    }

    public static void StopPreventResetAfterFocusInPrefix(string prefixe) =>
        ActionsEnCoursQuiEmpechentLeResetAuFocusIn.RemoveWhere(nom => nom.StartsWith(prefixe, StringComparison.Ordinal));

    public static void ResetPreventResetAfterFocusIn() => ActionsEnCoursQuiEmpechentLeResetAuFocusIn.Clear();

    internal static void Oublier()
    {
        StopInactivityCheck();
        ResetInactiveTime();
        ResetPreventResetAfterFocusIn();
        isPaused = false;
        _lastMousePos = default;
        timeFocusOut = 0;
    }

    protected override void OnUpdate()
    {
        if (!_mustCheckInactivity || IsDeco || Lanceur.HasPartieEnCours)
        {
            InactiveTime = 0;
            return;
        }

        InactiveTime += Time.Delta;
        if (InactiveTime >= TIME_BEFORE_DECO)
        {
            EcransDuWeb.Actuels?.AfficherErreur(
                Textes.InactifTitre, Textes.InactifTexte, Textes.InactifBouton, ResetGame, preventReset: false);
            Coquille.Actuelle?.DoDeco();
            return;
        }

        var bouge = Vector2.Distance(Input.Position, _lastMousePos) > tremblement;
        if (bouge || Input.AnyKeyPressed || Input.WentDown || Input.Wheel != default) InactiveTime = 0;
        _lastMousePos = Input.Position;
    }

    protected override void OnPause(bool paused)
    {
        if (paused == isPaused) return;

        isPaused = paused;
        if (paused) Endormir();
        else Reveiller();
    }

    private static void Endormir()
    {
        Endormi?.Invoke();
        EcransDuWeb.Actuels?.CloseDialogs();
        timeFocusOut = ModelPrincipal.GetTimeStampDevice() - (int)Device.Slept.TotalSeconds;
    }

    private static void Reveiller()
    {
        var maintenant = ModelPrincipal.GetTimeStampDevice();
        var absence = InactiveTime + (maintenant - timeFocusOut);
        var enPartie = Lanceur.HasPartieEnCours;
        var attendu = ActionsEnCoursQuiEmpechentLeResetAuFocusIn.Count > 0;
        InactiveTime = 0;

        if (!IsDeco && absence <= (enPartie || attendu ? TIME_BEFORE_DECO_UNFOCUS_FORCE : TIME_BEFORE_DECO_UNFOCUS))
        {
            ControllerExternalData.SendRefreshSession();
            Repris?.Invoke();
        }
        else if (!IsDeco && attendu && !enPartie && ModelPrincipal.GetTempsPasseFrom(ControllerExternalData.lastActionTime) < TRY_RECO_OU_PAS)
        {
            EcransDuWeb.Actuels?.CloseDialogs();
            CheckSessionJoueur();
        }
        else
        {
            ForceDeco();
        }
    }

    private static void CheckSessionJoueur()
    {
        EcransDuWeb.Actuels?.ShowOverlay();
        ControllerExternalData.SendRefreshSessionWithCallback(SessionOK, ForceDeco);
    }

    private static void SessionOK()
    {
        Repris?.Invoke();
        EcransDuWeb.Actuels?.HideOverlay();
    }

    private static void ForceDeco()
    {
        EcransDuWeb.Actuels?.CloseDialogs();
        ResetGame();
    }

    private static void ResetGame() => Coquille.Actuelle?.ResetGame();
}
