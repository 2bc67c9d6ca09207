using Pellomar.Game.Units;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Flow;

// The first lesson: play a card; after the first tower, a team and a defence; after the second, nectar and mushrooms.
public sealed partial class PartieController
{
    public static void StartLesson1() =>
        TutoMyrtilleParlante.sCallPopUpMyrtille(Textes.Welcome, nextText: null, TutoPopUp.sCallPopUpJouerTesCartes);

    public static void InstancierTutoFraiseCarotte() => Play(StrawberryAndCarrot());

    public static void InstancierMyrtilleParlante() => Play(QueenSpeaks());

    public static void CallEnvoiHelico() => Play(DoEnvoiHelico());

    public static void InstancierDerniereEtape()
    {
        ChangeStep();
        Play(LastStep());
    }

    internal static void ExplainCrossing() => Say(Textes.LessonOtherFloor, delay: 2.5f);

    internal static void Defend()
    {
        GestionnaireStacks.ReinitSpecialTuto();
        GestionnaireStacks.CallMainTuto(4);
        TutoPopUp.CantPlacer = false;
        Tower.IsEnTutoPause = false;
        NoHandFor = 3;
        CantSendort = false;
        Play(UnderHelicopter());
    }

    internal static void TryMushrooms()
    {
        EnvoiDuRaisin();
        TutoPopUp.CanHandChampis = true;
        GestionSpells.CallMainTuto();
        Say(Textes.LessonTouchAMushroom, delay: 0.5f);
    }

    private static IEnumerator<Wait> StrawberryAndCarrot()
    {
        NoHandFor = 4;
        AccelereForTuto2 = true;
        yield return WaitFor(0.35f);
        Send(FruitNom.fraise, 1250);
        PlayArrivalSound();
        yield return WaitFor(0.15f);
        Send(FruitNom.Carotte, 1185);
        PlayArrivalSound();
        yield return WaitFor(3.95f);
        // A quick player may have answered by now.
        if (GestionnaireStacks.BlockForNum != GestionnaireStacks.Free) IDLEIAS = true;
    }

    private static IEnumerator<Wait> QueenSpeaks()
    {
        TutoPopUp.CantPlacer = true;
        TutoMain.APlus();
        yield return WaitFor(3.65f);
        TutoMyrtilleParlante.sCallPopUpMyrtille(Textes.LessonPearAndBanana, nextText: null, CallEnvoiHelico);
    }

    private static IEnumerator<Wait> DoEnvoiHelico()
    {
        NoHandFor = -1;
        _quantityElixir = NectarGauge._maxElixir;
        Tower.IsEnTutoPause = false;
        yield return Ask(2);
        yield return Ask(3);

        NoHandFor = 12;
        yield return WaitFor(6.75f);
        Say(Textes.LessonWhatATeam);
        yield return WaitFor(4.1f);

        // The wave is to be seen before it is blown away.
        TutoPopUp.CantPlacer = true;
        GestionnaireStacks.ReinitSpecialTuto();
        Send(FruitNom.Raisinstrois, 250, 350, 450, 175, 525, 600);
        Send(FruitNom.Cassiscinq, 230, 330, 430, 530, 630);
        PlayArrivalSound();
        yield return WaitFor(1.45f);
        TutoPopUp.sCallPopUpDefense();
        IDLEIAS = true;
    }

    /// <summary>The wave comes under the helicopter's way and stays there: left to itself it would be gone before the arrows fall.</summary>
    private static IEnumerator<Wait> UnderHelicopter()
    {
        yield return Wait.Until(static () => GestionnaireStacks.BlockForNum == GestionnaireStacks.Free);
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

        GaugeJ1.ValueIncrementation = 1 / ParamNectar.normal;
        GaugeJ2.ValueIncrementation = 1 / ParamNectar.normal;
        Say(Textes.LessonKeepSomeNectar, seconds: 2.25f, delay: 0.5f);
        yield return WaitFor(2.75f);
        TutoPopUp.sCallPopUpChampi();
    }

    private static void EnvoiDuRaisin()
    {
        AccelereForTuto = false;
        PlayArrivalSound();
        Send(FruitNom.Raisinstrois, 250, 350, 450);
        Send(FruitNom.fraise, 200);
    }
}
