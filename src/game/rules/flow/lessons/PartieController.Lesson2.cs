/*
 * Plays the second lesson in two taught parts and a free one. SummonGrapes leads through a popup
 * to TeachMagicAndFire; the first fallen tower starts TeachTartAndFlight, whose closing popup is
 * given FinDuTuto. That starts the endless waves and shows the mushrooms.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Flow;

// The second lesson: the right card against a crowd, then an attack from the air; after that the player is on their own.
public sealed partial class PartieController
{
    private const float waveInterval = 8;

    private static bool isSecondStepDone;

    public static void InstancierTuto2() => RunScript(SummonGrapes());

    public static void Step2_1_POP() => RunScript(TeachMagicAndFire());

    public static void Tuto2_DeuxiemeEtape()
    {
        // The first tower of either side leads here, but the lesson is given once.
        if (isSecondStepDone) return;

        isSecondStepDone = true;
        ChangeStep();
        RunScript(TeachTartAndFlight());
    }

    public static void FinDuTuto()
    {
        // No slot is asked for by now, so ContinueLesson would not clear this, and hints would
        // stay off.
        IDLEIAS = false;
        RunScript(SummonWaves());
        RunScript(ShowMushrooms());
    }

    private static IEnumerator<Wait> SummonGrapes()
    {
        // Keeps hints off until emptyFieldTime reaches 4, about 40 checks of 0.1 seconds in a row
        // with hints possible and no fighter of the player's on the field.
        CantSendortForTuto2 = true;
        TutoPopUp.CantPlacer = true;
        SummonOpponents(FruitNom.Raisinstrois, 600, 650, 700, 750, 800, 850);
        SummonOpponents(FruitNom.Poire, 1200);
        PlayArrivalSound();
        yield return WaitFor(0.75f);
        IDLEIAS = true;
        TutoMyrtilleParlante.sCallPopUpMyrtille(Texts.LessonGrapes, nextText: null, Step2_1_POP);
    }

    private static IEnumerator<Wait> TeachMagicAndFire()
    {
        NoHandFor = -1;
        _quantityElixir = NectarGauge._maxElixir;
        Say(Texts.LessonApricot);
        yield return WaitForCard(1);
        yield return WaitForCard(2);

        // After an asked card is played no slot is blocked, so without this flag any card could be
        // played during the pause.
        TutoPopUp.CantPlacer = true;
        yield return WaitFor(7.45f);
        Say(Texts.LessonStrawberry);
        yield return WaitForCard(3);
        yield return WaitFor(1.45f);
        SummonOpponents(FruitNom.Carotte, 550);
    }

    private static IEnumerator<Wait> TeachTartAndFlight()
    {
        TutoPopUp.CantPlacer = true;
        // Unlike in the first lesson, this sets no BlockForNum; only CantPlacer, set before it,
        // guards the new hand, which starts with Figuecollante and Bannanevolante.
        GestionnaireStacks.ReinitSpecialTuto();
        yield return WaitFor(0.5f);
        SummonOpponents(FruitNom.fraise, 1125);
        PlayArrivalSound();
        yield return WaitFor(0.5f);

        Say(Texts.LessonGlueAndFlight);
        NoHandFor = -1;
        _quantityElixir = NectarGauge._maxElixir;
        yield return WaitForCard(1);
        yield return WaitForCard(2);
        yield return WaitFor(6.35f);
        Say(Texts.LessonOutOfReach);
        yield return WaitFor(3.15f);

        _quantityElixir = NectarGauge._maxElixir;
        IDLEIAS = true;
        TutoMyrtilleParlante.sCallPopUpMyrtille(Texts.LessonEnd, nextText: null, FinDuTuto);
    }

    private static IEnumerator<Wait> SummonWaves()
    {
        while (true)
        {
            yield return WaitFor(waveInterval);
            // Checked after the wait, so a match that stops meanwhile gets no further wave.
            if (Stop) yield break;

            RandomSpawnTuto2();
        }
    }

    private static void RandomSpawnTuto2()
    {
        if (GameRandom.Between(1, 100) <= 50) SummonOpponents(FruitNom.Cassiscinq, 150, 250, 350);
        else SummonOpponents(FruitNom.Raisinstrois, 50, 100, 150);
    }

    private static IEnumerator<Wait> ShowMushrooms()
    {
        yield return WaitFor(3.5f);
        // The hint timer only asks whether this is below 0, so -4 passes just as -1 does.
        NoHandFor = -4;
        ShowChampisNow();
    }
}
