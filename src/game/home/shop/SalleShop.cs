/*
 * Ties the shop to the rest of the game by giving it the shop's page, pictures, clean-up actions
 * and the entry points in Liens through which other pages reach it.
 */
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Shop;

public sealed class SalleShop : Salle
{
    public override (EtapeReset Etape, Action Faire)[] Reset =>
    [
        (EtapeReset.PurchaseUnderWay, Boutique.ResetBoutique),
        (EtapeReset.ShopMailboxAndMatchActions, ActionsBoutique.Reset),
    ];

    public override Action[] ChangementDeScene => [Boutique.QuitterLAccueil, OublierLesFiches];

    public override Action[] Oubli => [Boutique.Oublier, ActionsBoutique.Reset, OublierLesFiches];

    public override IEnumerable<string> Images => [.. Pictures.In("boutique"), .. Pictures.In("promos"), .. Pictures.In("pots")];

    public override void Enregistrer() => PagesDeLAccueil.Inscrire(AbsPageHomeSprite.Boutique, () => new HomeBoutiqueSprite());

    public override void Brancher()
    {
        // The event accumulates its handlers, unlike the assignments below: a second call of this
        // method would initialise the shop twice for each opening.
        ComportementLogin.RouteOuverte += () => Boutique.InitialiserBoutique(forceReinit: true, forceGetOffers: false);
        Liens.AfficherFicheVIP = FicheVIP.AfficherFicheVIP;
        Liens.Magasin = Boutique.Instance;
        Liens.MajBoutique = () => ActionsBoutique.MajBoutique(force: true);
    }

    /// <summary>
    /// These values are static and outlive the sheets; left set, they would make a later sheet
    /// return to one that has been forgotten.
    /// </summary>
    private static void OublierLesFiches()
    {
        GestionFichePrepopupAchat.ReshowPromo = GestionFicheDatasPotsPromos.ReshowPromo = false;
        InfobulleVIP.LastOpen = -1;
    }
}
