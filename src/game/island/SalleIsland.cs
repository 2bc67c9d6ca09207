/*
 * Ties the island to the rest of the game. Enregistrer offers its page to the home screen, while
 * Brancher gives the requests, the FinDuLien hook and the shop their way into the island. Reset
 * and Oubli drop what the island remembers, both through OublierLesActions.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Island;

public sealed class SalleIsland : Salle
{
    public override (EtapeReset Etape, Action Faire)[] Reset => [(EtapeReset.Island, OublierLesActions)];

    /// <summary>
    /// Goes further than Reset: the chosen farm returns to the first, index 0, as well.
    /// </summary>
    public override Action[] Oubli => [OublierLesActions, () => HomeOtherSprite.ChoixMineFermeActu = 0];

    public override IEnumerable<string> Images => [.. Pictures.In("ile"), .. Figurant.Images(FruitNom.Bannane), "effets/impact-jaune"];

    public override void Enregistrer() => PagesDeLAccueil.Inscrire(AbsPageHomeSprite.Ile, () => new HomeOtherSprite());

    public override void Brancher()
    {
        PHP_IAC_Base.Ile = SauvegardeDeLIle.Etat;
        GameController.FinDuLien += ModelIleAuxChampis.SaveAvantLaFin;
        ActionsBoutique.Ile = (ModelIleAuxChampis.SendActionIAC, () => FromServicesIAC.status_achat_booster);
    }

    private static void OublierLesActions()
    {
        ModelIleAuxChampis.ResetStatics();
        ActionsCaserneRenforts.ResetStatics();
        ActionsChateauDelaReine.ResetStatics();
        ActionsEntrainement.ResetStatics();
        ActionsPotChampis.ResetStatics();
        ActionsZonesProduction.ResetStatics();
    }
}
