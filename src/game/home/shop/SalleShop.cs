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

    public override Action[] Oubli => [Boutique.Oublier, ActionsBoutique.Reset];

    public override void Brancher()
    {
        ComportementLogin.RouteOuverte += () => Boutique.InitialiserBoutique(forceReinit: true, forceGetOffers: false);
        Liens.Magasin = Boutique.Instance;
        Liens.MajBoutique = () => ActionsBoutique.MajBoutique(force: true);
    }
}
