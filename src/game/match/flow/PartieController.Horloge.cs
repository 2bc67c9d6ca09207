using Pellomar.Engine;

namespace Pellomar.Game;

// The clock, the last minute, sudden death and the end.
public sealed partial class PartieController
{
    private const int minuteDeGrace = 60;
    private static float _timeractuel = 180;
    private static int LastUpdateVisuel;
    private static bool CanCountDown;

    public static int StarP1 { get; set; }
    public static int StarP2 { get; set; }
    public static int StarP1Fin { get; set; }
    public static int StarP2Fin { get; set; }

    /// <summary>Sudden death comes at most once.</summary>
    public static bool MortSubiteDone { get; private set; }

    /// <summary>The last minute has begun: more nectar, faster legs.</summary>
    public static bool TimeSoonOver { get; private set; }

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
            SoundManager.CallMusic(_IDMusic.EndGame, fade: true, epic: true);
            PartieView.AffMessage(ModelTexte.GetTexte(175), 2.25f, "BubCyrilic_Prolongation", 1.35f, 1);
        }
    }

    private static void UpdateTimers()
    {
        var secondes = (int)TempsRestant;
        if (secondes != LastUpdateVisuel)
        {
            LastUpdateVisuel = secondes;
            PartieView.ShowTimerBeforeEnd(secondes);
            PartieView.GestionNectarOnglet(_quantityElixirJ2, FrozenJ2, JaugeJ2.Boost, TimeSoonOver);
        }

        if (TempsRestant <= 0 && !Stop) DecideEndGame();

        PartieView.UpdateTimersView(TempsRestant);
        GestionnaireStacks.UpdateAmountStacks();
        EffetsJ1.Passer(Time.Delta);
        EffetsJ2.Passer(Time.Delta);
        JaugeJ1.Gel -= Time.Delta;
        JaugeJ2.Gel -= Time.Delta;
    }

    public static void DecideEndGame()
    {
        if (StarP1 == StarP2 && !MortSubiteDone) DoMortSubite();
        else FinDePartie(StarP1.CompareTo(StarP2));
    }

    private static void DoMortSubite()
    {
        (MortSubiteDone, CanCountDown) = (true, true);
        if (!Stop) PartieView.AffMessage(ModelTexte.GetTexte(183), 2.5f, "BubCyrilic_Prolongation", 1.5f, 1);

        TempsRestant += minuteDeGrace;
        // The events' clock too, or it would pull the time back at once.
        MultiplayerEventsManager.FinDePartie += minuteDeGrace;
        PartieView.PlayFXMortSubite();
    }

    /// <summary>Reports the result: 1 won, 0 draw, -1 lost. Whoever decides the match goes on from there.</summary>
    public static void FinDePartie(int gain) => MultiplayerEventsManager.PartieTerminee(gain);

    // The displays call these back when their moment has passed; by then the match has long ended.
    public static void Win() => FinDePartie(1);
    public static void Defeat() => FinDePartie(-1);
    public static void _egalite() => SetTimeout.Add(Egalite, 1);

    private static void Egalite() => FinDePartie(0);

    public static void EffetFinPartie(int etat)
    {
        Time.Scale = 1;
        PartieView.DisparaitreBoutonsReplay();
        GestionTransition.LancementFinDePartie(etat);
        ControllerCombat.KillLoosers(etat);
        switch (etat)
        {
            case 0: PartieView.AfficheEgalite(); break;
            case 1: PartieView.AfficheGagne(); break;
            case -1: PartieView.AffichePerdu(); break;
        }
    }

    /// <summary>After each star: three end the match, and in sudden death the first one does.</summary>
    public static void CheckAfterStar()
    {
        if (StarP1 == 3) FinDePartie(1);
        else if (StarP2 == 3) FinDePartie(-1);

        if (MortSubiteDone) DecideEndGame();
    }
}
