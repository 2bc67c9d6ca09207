/*
 * Runs the second lesson as a chain of coroutines handed to Jouer. Raisins sends the first crowd
 * and ends in a queen dialogue whose callback, Step2_1_POP, starts MagieEtFeu. Tuto2_DeuxiemeEtape
 * then opens the second half with TarteEtVol, whose closing dialogue calls FinDuTuto to start the
 * waves and the mushroom hint.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Match.Flow;

// The second lesson: the right card against a crowd, then an attack from the air; after that the player is on their own.
public sealed partial class PartieController
{
    private const float entreDeuxVagues = 8;

    private static bool deuxiemeEtape;

    public static void InstancierTuto2() => Jouer(Raisins());

    public static void Step2_1_POP() => Jouer(MagieEtFeu());

    public static void Tuto2_DeuxiemeEtape()
    {
        // The first tower of either side leads here, but the lesson is given once.
        if (deuxiemeEtape) return;

        // Set before the routine is started, so a second tower finds it true and changes nothing.
        deuxiemeEtape = true;
        ChangerDEtape();
        Jouer(TarteEtVol());
    }

    public static void FinDuTuto()
    {
        IDLEIAS = false;
        Jouer(Vagues());
        // Vagues loops until Stop, so the hint has a routine of its own; placed after the loop it
        // would wait for the match to end.
        Jouer(MontrerLesChampis());
    }

    private static IEnumerator<Wait> Raisins()
    {
        CantSendortForTuto2 = true;
        TutoPopUp.CantPlacer = true;
        Envoyer(FruitNom.Raisinstrois, 600, 650, 700, 750, 800, 850);
        Envoyer(FruitNom.Poire, 1200);
        SonnerLArrivee();
        yield return Attendre(0.75f);
        IDLEIAS = true;
        // With no second page, the first accepted Close runs Step2_1_POP. If Stop is already set
        // the call stores nothing, and the lesson goes no further.
        TutoMyrtilleParlante.sCallPopUpMyrtille(Textes.TutoRaisins, texteSuivant: null, Step2_1_POP);
    }

    private static IEnumerator<Wait> MagieEtFeu()
    {
        NoHandFor = -1;
        _quantityElixir = JaugeNectar._maxElixir;
        Dire(Textes.TutoAbricot);
        yield return Demander(1);
        yield return Demander(2);

        TutoPopUp.CantPlacer = true;
        yield return Attendre(7.45f);
        Dire(Textes.TutoFraise);
        yield return Demander(3);
        yield return Attendre(1.45f);
        Envoyer(FruitNom.Carotte, 550);
    }

    private static IEnumerator<Wait> TarteEtVol()
    {
        TutoPopUp.CantPlacer = true;
        GestionnaireStacks.ReinitSpecialTuto();
        yield return Attendre(0.5f);
        Envoyer(FruitNom.fraise, 1125);
        SonnerLArrivee();
        yield return Attendre(0.5f);

        Dire(Textes.TutoTarte);
        NoHandFor = -1;
        _quantityElixir = JaugeNectar._maxElixir;
        yield return Demander(1);
        yield return Demander(2);
        yield return Attendre(6.35f);
        Dire(Textes.TutoHorsDePortee);
        yield return Attendre(3.15f);

        _quantityElixir = JaugeNectar._maxElixir;
        IDLEIAS = true;
        TutoMyrtilleParlante.sCallPopUpMyrtille(Textes.TutoFin, texteSuivant: null, FinDuTuto);
    }

    private static IEnumerator<Wait> Vagues()
    {
        while (true)
        {
            yield return Attendre(entreDeuxVagues);
            // Tested after the wait, so a match that stops during the eight seconds gets no
            // further wave.
            if (Stop) yield break;

            RandomSpawnTuto2();
        }
    }

    private static void RandomSpawnTuto2()
    {
        // One draw decides the whole wave, so the two kinds never come mixed.
        if (GameRandom.Between(1, 100) <= 50) Envoyer(FruitNom.Cassiscinq, 150, 250, 350);
        else Envoyer(FruitNom.Raisinstrois, 50, 100, 150);
    }

    private static IEnumerator<Wait> MontrerLesChampis()
    {
        yield return Attendre(3.5f);
        NoHandFor = -4;
        ShowChampisNow();
    }
}
