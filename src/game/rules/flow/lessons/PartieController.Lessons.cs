using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Units;

namespace Pellomar.Game.Flow;

// What the scripts of both lessons are made of.
public sealed partial class PartieController
{
    /// <summary>The scenes of the step that is being taught.</summary>
    private static readonly List<Routine> scripts = [];

    public static bool IsFirstLesson => Quillvexs_Client.type_de_partie == TypeDePartie.tutoriel && ModelJoueur.partie_gagne == 0;

    public static bool IsSecondLesson => Quillvexs_Client.type_de_partie == TypeDePartie.tutoriel && ModelJoueur.partie_gagne == 1;

    public static bool AccelereForTuto { get; set; }
    public static bool AccelereForTuto2 { get; set; }

    /// <summary>This player's living fighters, without towers and powers.</summary>
    internal static IEnumerable<Abs_IA> FruitsJ1 =>
        ControllerCombat.UnitsJ1.Where(unit => unit is { IsTower: false, viesync: > 0 } and not Fruit_Cactus);

    /// <summary>In a lesson the opponent's towers are frail: each falls to the few fighters that its step asks for.</summary>
    public static int GetTowerLife(int life, bool isleft) => !isleft && (IsFirstLesson || IsSecondLesson) ? life * 2 / 5 : life;

    /// <summary>A lesson may begin again in the same run: nothing of the one before may be left.</summary>
    internal static void ForgetLessons()
    {
        ChangeStep();
        isSecondStepDone = false;
        AccelereForTuto = false;
        AccelereForTuto2 = false;
        ForgetHint();
        TutoPopUp.Forget();
        TutoMyrtilleParlante.Forget();
        MyrtilleBordure.Forget();
    }

    /// <summary>Drops all that the step before still waits for: a tower may fall sooner than the script expects.</summary>
    private static void ChangeStep()
    {
        foreach (var script in scripts) script.Stop();
        scripts.Clear();
        IDLEIAS = false;
        CantSendort = false;
        Tower.IsEnTutoPause = false;
        TutoPopUp.CantPlacer = false;
        GestionnaireStacks.BlockForNum = GestionnaireStacks.AnySlot;
        TutoMain.APlus();
    }

    private static void RunScript(IEnumerator<Wait> script)
    {
        if (Instance is not null && !Stop) scripts.Add(Instance.Run(script));
    }

    /// <summary>Seconds of play: the script does not run on behind a page that is being read.</summary>
    private static Wait WaitFor(float seconds)
    {
        var frame = Time.Frame;
        return Wait.Until(() =>
        {
            if (Time.Frame != frame && !StopAIS) seconds -= Time.Delta;
            frame = Time.Frame;
            return seconds <= 0;
        });
    }

    /// <summary>Everybody waits until the player has played the card of that slot, counted from 1.</summary>
    private static Wait WaitForCard(int slot)
    {
        IDLEIAS = true;
        TutoPopUp.CantPlacer = false;
        GestionnaireStacks.BlockForNum = slot - 1;
        GestionnaireStacks.CallMainTuto(slot);
        return Wait.Until(static () => GestionnaireStacks.BlockForNum == GestionnaireStacks.AnySlot);
    }

    private static void Say(string text, float seconds = 2.5f, float delay = 0.1f) =>
        MyrtilleBordure.CallTexteMyrtilleNoBlockage(text, seconds, delay);

    /// <summary>Fighters of the opponent come onto the opponent's floor, at places in hundredths from that end.</summary>
    private static void SummonOpponents(int fruit, params ReadOnlySpan<int> places)
    {
        foreach (var x in places) Summon(fruit, level: 1, j1: false, Floor.up, x);
    }

    private static void PlayArrivalSound() => SoundManager.CallSound(_IDSon.PopFruit, 0.3f);
}
