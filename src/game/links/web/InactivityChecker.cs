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

    private const float extraTime = 600;
    private const float guardDelay = 0.1f;
    private const float jitter = 0.1f;

    private static readonly HashSet<string> ActionsEnCoursQuiEmpechentLeResetAuFocusIn = [];
    private static bool _mustCheckInactivity;
    private static Vector2 _lastMousePos;
    private static int timeFocusOut;

    /// <summary>The game is put to sleep.</summary>
    public static event Action? FellAsleep;

    /// <summary>The game goes on with its session: connections that broke meanwhile are opened again.</summary>
    public static event Action? Resumed;

    public static bool isPaused { get; private set; }

    /// <summary>Seconds; below 0 when more time was granted.</summary>
    public static float InactiveTime { get; private set; }

    private static bool IsDeco => GameShell.Current?.IsDisconnected ?? false;

    public static void StartInactivityCheck()
    {
        _mustCheckInactivity = true;
        InactiveTime = 0;
    }

    public static void StopInactivityCheck() => _mustCheckInactivity = false;

    public static void ResetInactiveTime() => InactiveTime = 0;

    public static void InactivityWarningClosed() => ResetInactiveTime();

    /// <summary>Ten minutes more, for a purchase.</summary>
    public static void ExtendInactivityCheck() => InactiveTime = -extraTime;

    /// <summary>Something has sent the player away on purpose: coming back from it does not start the game again.</summary>
    public static void PreventResetAfterFocusIn(string nom) => ActionsEnCoursQuiEmpechentLeResetAuFocusIn.Add(nom);

    /// <summary>Ends <see cref="PreventResetAfterFocusIn"/>, a moment later: the news of the return may still be on its way.</summary>
    public static void StopPreventResetAfterFocusIn(string nom)
    {
        if (ActionsEnCoursQuiEmpechentLeResetAuFocusIn.Contains(nom))
            SetTimeout.Add(() => ActionsEnCoursQuiEmpechentLeResetAuFocusIn.Remove(nom), guardDelay);
    }

    public static void StopPreventResetAfterFocusInPrefix(string prefix) =>
        ActionsEnCoursQuiEmpechentLeResetAuFocusIn.RemoveWhere(name => name.StartsWith(prefix, StringComparison.Ordinal));

    public static void ResetPreventResetAfterFocusIn() => ActionsEnCoursQuiEmpechentLeResetAuFocusIn.Clear();

    internal static void Forget()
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
        if (!_mustCheckInactivity || IsDeco || MatchLauncher.HasPartieEnCours)
        {
            InactiveTime = 0;
            return;
        }

        InactiveTime += Time.Delta;
        if (InactiveTime >= TIME_BEFORE_DECO)
        {
            WebScreens.Current?.ShowError(
                Texts.InactiveTitle, Texts.InactiveText, Texts.InactiveButton, ResetGame, preventReset: false);
            GameShell.Current?.Disconnect();
            return;
        }

        var hasMoved = Vector2.Distance(Input.Position, _lastMousePos) > jitter;
        if (hasMoved || Input.AnyKeyPressed || Input.WentDown || Input.Wheel != default) InactiveTime = 0;
        _lastMousePos = Input.Position;
    }

    protected override void OnPause(bool paused)
    {
        if (paused == isPaused) return;

        isPaused = paused;
        if (paused) FallAsleep();
        else Wake();
    }

    private static void FallAsleep()
    {
        FellAsleep?.Invoke();
        WebScreens.Current?.CloseDialogs();
        timeFocusOut = ModelPrincipal.GetTimeStampDevice() - (int)Device.SleepDuration.TotalSeconds;
    }

    private static void Wake()
    {
        var now = ModelPrincipal.GetTimeStampDevice();
        var absence = InactiveTime + (now - timeFocusOut);
        var isInMatch = MatchLauncher.HasPartieEnCours;
        var isExpected = ActionsEnCoursQuiEmpechentLeResetAuFocusIn.Count > 0;
        InactiveTime = 0;

        if (!IsDeco && absence <= (isInMatch || isExpected ? TIME_BEFORE_DECO_UNFOCUS_FORCE : TIME_BEFORE_DECO_UNFOCUS))
        {
            ControllerExternalData.SendRefreshSession();
            Resumed?.Invoke();
        }
        else if (!IsDeco && isExpected && !isInMatch && ModelPrincipal.GetTempsPasseFrom(ControllerExternalData.lastActionTime) < TRY_RECO_OU_PAS)
        {
            WebScreens.Current?.CloseDialogs();
            CheckSessionJoueur();
        }
        else
        {
            ForceDeco();
        }
    }

    private static void CheckSessionJoueur()
    {
        WebScreens.Current?.ShowOverlay();
        ControllerExternalData.SendRefreshSessionWithCallback(SessionOK, ForceDeco);
    }

    private static void SessionOK()
    {
        Resumed?.Invoke();
        WebScreens.Current?.HideOverlay();
    }

    private static void ForceDeco()
    {
        WebScreens.Current?.CloseDialogs();
        ResetGame();
    }

    private static void ResetGame() => GameShell.Current?.ResetGame();
}
