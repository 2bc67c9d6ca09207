/*
 * Scripts of the first lesson, each a routine started through Jouer and linked to the next by a
 * pop-up's callback or a call from elsewhere in the match. They steer the lesson through shared
 * static flags: BlockForNum names the only playable slot, IDLEIAS keeps fighters where they are,
 * CantPlacer and NoHandFor hold back hints. Playing the requested card frees BlockForNum and
 * clears IDLEIAS, which the scripts count on.
 */
using Pellomar.Game.Match.Units;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Flow;

// The first lesson: play a card; after the first tower, a team and a defence; after the second, nectar and mushrooms.
public sealed partial class PartieController
{
    public static void InstancierTuto1() =>
        TutoMyrtilleParlante.sCallPopUpMyrtille(Textes.Bienvenue, texteSuivant: null, TutoPopUp.sCallPopUpJouerTesCartes);

    public static void InstancierTutoFraiseCarotte() => Jouer(FraiseEtCarotte());

    public static void InstancierMyrtilleParlante() => Jouer(MyrtilleParlante());

    public static void CallEnvoiHelico() => Jouer(DoEnvoiHelico());

    public static void InstancierDerniereEtape()
    {
        ChangerDEtape();
        Jouer(DerniereEtape());
    }

    internal static void ApresLePassage() => Dire(Textes.TutoAutreEtage, delai: 2.5f);

    /// <summary>
    /// Deals the second hand, whose only playable card is the helicopter in slot index 3, shown by
    /// the hand as number 4. This must come before SousLHelico starts, as that routine waits for
    /// the slot to be freed. While IsEnTutoPause is set the card would be refused, so it is cleared
    /// here.
    /// </summary>
    internal static void Defendre()
    {
        GestionnaireStacks.ReinitSpecialTuto();
        GestionnaireStacks.CallMainTuto(4);
        TutoPopUp.CantPlacer = false;
        Tower.IsEnTutoPause = false;
        NoHandFor = 3;
        CantSendort = false;
        Jouer(SousLHelico());
    }

    /// <summary>
    /// Attackers are sent before the hand points at a mushroom, so there is something on the field
    /// when the player tries one.
    /// </summary>
    internal static void EssayerLesChampis()
    {
        EnvoiDuRaisin();
        TutoPopUp.CanHandChampis = true;
        GestionSpells.CallMainTuto();
        Dire(Textes.TutoToucheUnChampi, delai: 0.5f);
    }

    private static IEnumerator<Wait> FraiseEtCarotte()
    {
        NoHandFor = 4;
        AccelereForTuto2 = true;
        yield return Attendre(0.35f);
        Envoyer(FruitNom.fraise, 1250);
        SonnerLArrivee();
        yield return Attendre(0.15f);
        Envoyer(FruitNom.Carotte, 1185);
        SonnerLArrivee();
        // The fighters are stopped only if the card is still awaited. Its play is what clears
        // IDLEIAS, so setting the flag after that play would leave them standing.
        yield return Attendre(3.95f);
        // A quick player may have answered by now.
        if (GestionnaireStacks.BlockForNum != GestionnaireStacks.Libre) IDLEIAS = true;
    }

    private static IEnumerator<Wait> MyrtilleParlante()
    {
        TutoPopUp.CantPlacer = true;
        TutoMain.APlus();
        yield return Attendre(3.65f);
        // The helicopter script is passed as the continuation, so it does not start before the
        // queen has been heard.
        TutoMyrtilleParlante.sCallPopUpMyrtille(Textes.TutoFraiseEtCarotte, texteSuivant: null, CallEnvoiHelico);
    }

    private static IEnumerator<Wait> DoEnvoiHelico()
    {
        NoHandFor = -1;
        _quantityElixir = JaugeNectar._maxElixir;
        // With the pause on, any card played while a slot is asked for is refused, so it is lifted
        // before the two requests.
        Tower.IsEnTutoPause = false;
        yield return Demander(2);
        yield return Demander(3);

        // Hints stay away for 12 seconds; after 6.75 + 4.1 = 10.85 of them CantPlacer takes over,
        // which also blocks hints.
        NoHandFor = 12;
        yield return Attendre(6.75f);
        Dire(Textes.TutoQuelleEquipe);
        yield return Attendre(4.1f);

        // The wave is to be seen before it is blown away.
        TutoPopUp.CantPlacer = true;
        // The new hand is dealt before the wave, so the helicopter is already the requested card
        // when the pop-up opens.
        GestionnaireStacks.ReinitSpecialTuto();
        Envoyer(FruitNom.Raisinstrois, 250, 350, 450, 175, 525, 600);
        Envoyer(FruitNom.Cassiscinq, 230, 330, 430, 530, 630);
        SonnerLArrivee();
        yield return Attendre(1.45f);
        TutoPopUp.sCallPopUpDefense();
        IDLEIAS = true;
    }

    /// <summary>The wave comes under the helicopter's way and stays there: left to itself it would be gone before the arrows fall.</summary>
    private static IEnumerator<Wait> SousLHelico()
    {
        // Playing the card frees the slot and lets the wave walk again. It gets half a second to
        // come closer, then is held for 2.8 seconds and released.
        yield return Wait.Until(static () => GestionnaireStacks.BlockForNum == GestionnaireStacks.Libre);
        yield return Attendre(0.5f);
        IDLEIAS = true;
        yield return Attendre(2.8f);
        IDLEIAS = false;
    }

    private static IEnumerator<Wait> DerniereEtape()
    {
        // The player starts this step with an empty gauge, including its ghost value, before
        // nectar is explained.
        _quantityElixir = 0;
        JaugeJ1.valueFantome = 0;
        NoHandFor = 2.5f;
        yield return Attendre(2);
        TutoPopUp.sCallPopUpNectar();
        yield return Wait.Until(static () => TutoPopUp.FiniNectar);

        // Both gauges get the same rate, and only once the player has finished the nectar pop-up.
        JaugeJ1.ValueIncrementation = 1 / ParamNectar.normal;
        JaugeJ2.ValueIncrementation = 1 / ParamNectar.normal;
        // The delay of 0.5 and the 2.25 seconds of text make up the 2.75 waited below, so the
        // mushroom pop-up opens as her words end.
        Dire(Textes.TutoGardeDuNectar, temps: 2.25f, delai: 0.5f);
        yield return Attendre(2.75f);
        TutoPopUp.sCallPopUpChampi();
    }

    private static void EnvoiDuRaisin()
    {
        AccelereForTuto = false;
        SonnerLArrivee();
        Envoyer(FruitNom.Raisinstrois, 250, 350, 450);
        Envoyer(FruitNom.fraise, 200);
    }
}
