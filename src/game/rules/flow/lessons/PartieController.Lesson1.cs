/*
 * Plays the first lesson as timed scripts that summon opponents, wait for cards and open popups. A
 * script often ends by opening a popup, and the next step starts from there: QueenSpeaks hands
 * CallEnvoiHelico to its popup. The scripts steer the match through shared flags: CantPlacer
 * refuses plays, NoHandFor and IDLEIAS hold hints back, and BlockForNum names the only slot
 * allowed.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Units;

namespace Pellomar.Game.Flow;

// The first lesson: play a card; after the first tower, a team and a defence; after the second, nectar and mushrooms.
public sealed partial class PartieController
{
    public static void StartLesson1() =>
        TutoMyrtilleParlante.sCallPopUpMyrtille(Texts.Welcome, nextText: null, TutoPopUp.sCallPopUpJouerTesCartes);

    public static void InstancierTutoFraiseCarotte() => RunScript(SummonStrawberryAndCarrot());

    public static void InstancierMyrtilleParlante() => RunScript(QueenSpeaks());

    public static void CallEnvoiHelico() => RunScript(DoEnvoiHelico());

    public static void InstancierDerniereEtape()
    {
        ChangeStep();
        RunScript(LastStep());
    }

    internal static void ExplainFloorChange() => Say(Texts.LessonOtherFloor, delay: 2.5f);

    internal static void Defend()
    {
        GestionnaireStacks.ReinitSpecialTuto();
        // Counted from 1, so this is slot index 3, the helicopter card that the new hand asks for.
        GestionnaireStacks.CallMainTuto(4);
        // GestionnaireStacks answers NotNow while either this flag or the tower pause is set, so
        // both must go.
        TutoPopUp.CantPlacer = false;
        Tower.IsEnTutoPause = false;
        NoHandFor = 3;
        CantSendort = false;
        RunScript(HoldWaveForHelicopter());
    }

    internal static void TryMushrooms()
    {
        EnvoiDuRaisin();
        TutoPopUp.CanHandChampis = true;
        GestionSpells.CallMainTuto();
        Say(Texts.LessonTouchAMushroom, delay: 0.5f);
    }

    private static IEnumerator<Wait> SummonStrawberryAndCarrot()
    {
        NoHandFor = 4;
        AccelereForTuto2 = true;
        yield return WaitFor(0.35f);
        SummonOpponents(FruitNom.fraise, 1250);
        PlayArrivalSound();
        yield return WaitFor(0.15f);
        SummonOpponents(FruitNom.Carotte, 1185);
        PlayArrivalSound();
        // If the asked card was played during this wait, no slot is asked for any more, and
        // ContinueLesson would not clear IDLEIAS at the next play.
        yield return WaitFor(3.95f);
        // A quick player may have answered by now.
        if (GestionnaireStacks.BlockForNum != GestionnaireStacks.AnySlot) IDLEIAS = true;
    }

    private static IEnumerator<Wait> QueenSpeaks()
    {
        TutoPopUp.CantPlacer = true;
        // StopMainsTuto would leave the hand standing while a slot is asked for.
        TutoMain.APlus();
        yield return WaitFor(3.65f);
        TutoMyrtilleParlante.sCallPopUpMyrtille(Texts.LessonPearAndBanana, nextText: null, CallEnvoiHelico);
    }

    private static IEnumerator<Wait> DoEnvoiHelico()
    {
        NoHandFor = -1;
        _quantityElixir = NectarGauge._maxElixir;
        Tower.IsEnTutoPause = false;
        yield return WaitForCard(2);
        yield return WaitForCard(3);

        // Outlasts the 6.75 + 4.1 = 10.85 seconds of waiting below; from then on CantPlacer keeps
        // hints off.
        NoHandFor = 12;
        yield return WaitFor(6.75f);
        Say(Texts.LessonWhatATeam);
        yield return WaitFor(4.1f);

        // The wave is to be seen before it is blown away.
        TutoPopUp.CantPlacer = true;
        // Asks for the helicopter card already, but CantPlacer refuses it until Defend.
        GestionnaireStacks.ReinitSpecialTuto();
        SummonOpponents(FruitNom.Raisinstrois, 250, 350, 450, 175, 525, 600);
        SummonOpponents(FruitNom.Cassiscinq, 230, 330, 430, 530, 630);
        PlayArrivalSound();
        yield return WaitFor(1.45f);
        TutoPopUp.sCallPopUpDefense();
        IDLEIAS = true;
    }

    /// <summary>The wave comes under the helicopter's way and stays there: left to itself it would be gone before the arrows fall.</summary>
    private static IEnumerator<Wait> HoldWaveForHelicopter()
    {
        // Playing the helicopter card frees the slot and clears IDLEIAS in one call, so the flag
        // can only be set again after that.
        yield return Wait.Until(static () => GestionnaireStacks.BlockForNum == GestionnaireStacks.AnySlot);
        yield return WaitFor(0.5f);
        IDLEIAS = true;
        yield return WaitFor(2.8f);
        IDLEIAS = false;
    }

    private static IEnumerator<Wait> LastStep()
    {
        _quantityElixir = 0;
        GaugeJ1.valueFantome = 0;
        NoHandFor = 2.5f;
        yield return WaitFor(2);
        TutoPopUp.sCallPopUpNectar();
        yield return Wait.Until(static () => TutoPopUp.FiniNectar);

        // The gauge takes the time for one unit, so the rate is inverted: a rate of 0.5 would give
        // 2 seconds.
        GaugeJ1.SecondsPerUnit = 1 / ParamNectar.normal;
        GaugeJ2.SecondsPerUnit = 1 / ParamNectar.normal;
        // Delay and display take 0.5 + 2.25 = 2.75 seconds, the wait that follows, so the popup
        // comes after the words.
        Say(Texts.LessonKeepSomeNectar, seconds: 2.25f, delay: 0.5f);
        yield return WaitFor(2.75f);
        TutoPopUp.sCallPopUpChampi();
    }

    private static void EnvoiDuRaisin()
    {
        AccelereForTuto = false;
        PlayArrivalSound();
        SummonOpponents(FruitNom.Raisinstrois, 250, 350, 450);
        SummonOpponents(FruitNom.fraise, 200);
    }
}
