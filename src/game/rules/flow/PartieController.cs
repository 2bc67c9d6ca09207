using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Game.Flow;

/// <summary>The rules and the state of the running match. Side J1 is the player at this device, side J2 the opponent.</summary>
public sealed partial class PartieController : SyncableMobel
{
    /// <summary>Every fighter is drawn and measured by this much larger than its template.</summary>
    public const float SizeGlobale = 1.2f;

    private static bool _partieLancee;
    private static bool _kingsInstanciated;

    public static PartieController? Instance { get; private set; }

    /// <summary>The match is over.</summary>
    public static bool Stop { get; set; }

    /// <summary>Everybody stands still while a lesson is being read.</summary>
    public static bool StopAIS { get; set; }

    /// <summary>Everybody stands idle, as a lesson asks. Unlike with <see cref="StopAIS"/>, nectar still flows.</summary>
    public static bool IDLEIAS { get; set; }

    /// <summary>The opponent is played by the bot.</summary>
    public static bool isIA { get; set; } = true;

    /// <summary>The countdown runs: no card, no spell.</summary>
    public static bool Rounding { get; set; }

    public static bool ReineSortieJ1 { get; set; }
    public static bool ReineSortieJ2 { get; set; }
    public static bool ReineDeadJ1 { get; set; }
    public static bool ReineDeadJ2 { get; set; }

    /// <summary>A king tower has fallen.</summary>
    public static bool ReineMorte { get; set; }

    /// <summary>Another device decides the match, or has decided it.</summary>
    public static bool _isonline { get; set; } = true;

    /// <summary>The player may act: false before the start, and while the link to the server lags.</summary>
    public static bool CanPlay { get; set; }

    /// <summary>False stops every fighter where it is.</summary>
    public static bool CanMove { set => Abs_IA.canMove = value; }

    internal static void Forget()
    {
        isIA = true;
        _isonline = true;
        StarP1Fin = StarP2Fin = 0;
        CanCountDown = false;
        Discounts.Clear();
        ForgetMatch();
    }

    protected override void OnCreate()
    {
        Instance = this;
        InitGame();
    }

    protected override void OnDestroy()
    {
        if (Instance != this) return;

        Instance = null;
        CanPlay = false;
        Discounts.Clear();
        ForgetLessons();
    }

    private static void ForgetMatch()
    {
        _partieLancee = false;
        _kingsInstanciated = false;
        TimeSoonOver = false;
        MortSubiteDone = false;
        StopTimerEndGame = false;
        etatencart = false;
        Stop = false;
        Rounding = false;
        CanPlay = false;
        ForgetLessons();
        ForgetQueens();
        Abs_IA.canMove = true;
        StarP1 = 0;
        StarP2 = 0;
        _timeractuel = ParamsPartie.DureePartie;
        EffectsJ1.Forget();
        EffectsJ2.Forget();
    }

    private static void InitGame()
    {
        ForgetMatch();
        CanCountDown = _timeractuel > 7;
        MatchEvents.Prepare();
        InitialisationPartie();
        AccelereForTuto = IsFirstLesson;
        if (IsFirstLesson) SoundManager.CallMusic(_IDMusic.Level1);
        GestionnaireStacks.InitStacks();
    }

    private static void ForgetQueens()
    {
        ReineSortieJ1 = false;
        ReineSortieJ2 = false;
        ReineDeadJ1 = false;
        ReineDeadJ2 = false;
        ReineMorte = false;
    }

    /// <summary>Starts the match from its beginning.</summary>
    public void StartPartie()
    {
        CantShowHandTutoNectar = ModelJoueur.etapeNectar;
        Launch();
        GaugeJ1.valueFantome = GaugeJ2.valueFantome = isIA ? 0 : TimeFromStart;
        if (isIA) AI_brain.InitAI();
        InitialisationTours();
        UpdateEncartsCacheChampis();
        MatchEvents.Start(isLate: false);
    }

    /// <summary>Joins a match that is already running.</summary>
    public void StartPartieLatter()
    {
        Launch();
        Rounding = false;
        MatchEvents.Start(isLate: true);
        UpdateEncartsCacheChampis();
    }

    private void Launch()
    {
        Stop = false;
        CanPlay = true;
        _partieLancee = true;
        ControllerCombat.StartPartie();
        Run(OfferHints());
    }

    /// <summary>The near side's towers stand on the bottom floor, the opponent's on the upper one.</summary>
    private static void InitialisationTours()
    {
        if (_kingsInstanciated) return;

        _kingsInstanciated = true;
        MultiplayerEventsManager.SendPopTour(true, Floor.bottom);
        MultiplayerEventsManager.SendPopTour(false, Floor.up);
    }

    protected override void OnUpdate()
    {
        if (!StopAIS && !Stop) AdvanceNectar();
        UpdateTimers();
        CheckChangementNectar();
        if (MultiplayerEventsManager.TempEcoule - 3 > ParamsPartie.DureeCacheChampi) UpdateEncartsCacheChampis();
        if (CanCountDown && (int)TempsRestant <= 9 && !Stop)
        {
            CanCountDown = false;
            SoundManager.CallSound(_IDSon.Countdown, 0.7f);
        }

        if (MultiplayerEventsManager.IsGameServer) CheckRenforts();
        MultiplayerEventsManager.Update();
    }
}
