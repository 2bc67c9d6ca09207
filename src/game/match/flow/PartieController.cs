using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Flow;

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

    /// <summary>Everybody waits.</summary>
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

    internal static void Oublier()
    {
        isIA = true;
        _isonline = true;
        StopTimerEndGame = false;
        StarP1Fin = StarP2Fin = 0;
        CanCountDown = false;
        Discounts.Clear();
        OublierLaPartie();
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
        OublierLesLecons();
    }

    private static void OublierLaPartie()
    {
        _partieLancee = false;
        _kingsInstanciated = false;
        TimeSoonOver = false;
        MortSubiteDone = false;
        etatencart = false;
        Stop = false;
        Rounding = false;
        CanPlay = false;
        OublierLesLecons();
        OublierLesReines();
        Abs_IA.canMove = true;
        StarP1 = 0;
        StarP2 = 0;
        _timeractuel = ParamsPartie.DureePartie;
        EffetsJ1.Oublier();
        EffetsJ2.Oublier();
    }

    private static void InitGame()
    {
        OublierLaPartie();
        CanCountDown = _timeractuel > 7;
        EvenementsDePartie.Preparer();
        InitialisationPartie();
        AccelereForTuto = PremierTuto;
        if (PremierTuto) SoundManager.CallMusic(_IDMusic.Level1);
        GestionnaireStacks.InitStacks();
    }

    private static void OublierLesReines()
    {
        ReineSortieJ1 = false;
        ReineSortieJ2 = false;
        ReineDeadJ1 = false;
        ReineDeadJ2 = false;
        ReineMorte = false;
    }

    /// <summary>The start time of a match has come.</summary>
    public void StartPartie()
    {
        CantShowHandTutoNectar = ModelJoueur.etapeNectar;
        Lancer();
        JaugeJ1.valueFantome = JaugeJ2.valueFantome = isIA ? 0 : TimeFromStart;
        if (isIA) AI_brain.InitAI();
        InitialisationTours();
        UpdateEncartsCacheChampis();
        EvenementsDePartie.Commencer(enRetard: false);
    }

    /// <summary>Joins a match that is already running.</summary>
    public void StartPartieLatter()
    {
        Lancer();
        Rounding = false;
        EvenementsDePartie.Commencer(enRetard: true);
        UpdateEncartsCacheChampis();
    }

    private void Lancer()
    {
        Stop = false;
        CanPlay = true;
        _partieLancee = true;
        ControllerCombat.StartPartie();
        Run(Veiller());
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
        if (!StopAIS && !Stop) AvancerNectar();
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
