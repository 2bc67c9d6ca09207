using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Game.Flow;

// The clock, the last minute, sudden death and the end.
public sealed partial class PartieController
{
    private const int suddenDeathDuration = 60;
    private static float _timeractuel = 180;
    private static bool CanCountDown;

    public static int StarP1 { get; set; }
    public static int StarP2 { get; set; }
    public static int StarP1Fin { get; set; }
    public static int StarP2Fin { get; set; }

    public static int GetStars(bool isleft) => isleft ? StarP1 : StarP2;

    /// <summary>Sudden death has begun: it comes at most once.</summary>
    public static bool MortSubiteDone { get; private set; }

    /// <summary>The last minute has begun: more nectar, faster legs.</summary>
    public static bool TimeSoonOver { get; private set; }

    /// <summary>The match goes on when its clock has run out.</summary>
    public static bool StopTimerEndGame { get; set; }

    public static float TimeFromStart => ParamsPartie.DureePartie - _timeractuel;

    /// <summary>Only the match's events lower it; see <see cref="MultiplayerEventsManager.SetTempsRestant"/>.</summary>
    public static float TempsRestant
    {
        get => _timeractuel;
        set
        {
            _timeractuel = value;
            if (TimeSoonOver || value >= 60 || Stop) return;

            TimeSoonOver = true;
            SoundManager.CallMusic(_IDMusic.EndGame, faded: true, Epic: true);
        }
    }

    private static void UpdateTimers()
    {
        if (TempsRestant <= 0 && !StopTimerEndGame && !Stop) DecideEndGame();

        EffectsJ1.Advance(Time.Delta);
        EffectsJ2.Advance(Time.Delta);
        GaugeJ1._freezeElixir -= Time.Delta;
        GaugeJ2._freezeElixir -= Time.Delta;
    }

    public static void DecideEndGame()
    {
        if (StarP1 == StarP2 && !MortSubiteDone) DoMortSubite();
        else FinDePartie(StarP1.CompareTo(StarP2));
    }

    private static void DoMortSubite()
    {
        MortSubiteDone = CanCountDown = true;
        TempsRestant += suddenDeathDuration;
        // The time left is computed from this end in the next frame.
        MultiplayerEventsManager.FinDePartie += suddenDeathDuration;
    }

    /// <summary>Reports the result: 1 won, 0 draw, -1 lost. Whoever decides the match goes on from there.</summary>
    public static void FinDePartie(int gain) => MultiplayerEventsManager.PartieTerminee(gain);

    public static void EffetFinPartie(int etat)
    {
        Time.Scale = 1;
        MatchEvents.Finish(etat);
        ControllerCombat.KillLoosers(etat);
        Stop = true;
    }

    /// <summary>After each star: three end the match, and in sudden death the first one does.</summary>
    public static void CheckAfterStar()
    {
        if (StarP1 == 3) FinDePartie(1);
        else if (StarP2 == 3) FinDePartie(-1);

        if (MortSubiteDone) DecideEndGame();
    }
}
