/*
 * Hands the shop's clean-up and start-up to the game as delegates: resets by step, scene changes,
 * full resets, and the moment when login allows requests.
 */
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Shop;

public sealed class ShopModule : GameModule
{
    public override (ResetStep Step, Action Act)[] Reset =>
    [
        (ResetStep.PurchaseUnderWay, Boutique.ResetBoutique),
        (ResetStep.ShopMailboxAndMatchActions, ActionsBoutique.Reset),
    ];

    public override Action[] SceneChange => [Boutique.LeaveHome, ForgetSheets];

    public override Action[] FullReset => [Boutique.Forget, ActionsBoutique.Reset, ForgetSheets];

    public override IEnumerable<string> Images => [.. Pictures.In("shop"), .. Pictures.In("promos"), .. Pictures.In("pots")];

    public override void Wire() =>
        ComportementLogin.RequestsAllowed += () => Boutique.InitialiserBoutique(forceReinit: true, forceGetOffers: false);

    /// <summary>
    /// These values are static and outlive the sheets they belong to, so both SceneChange and
    /// FullReset have to put them back by hand.
    /// </summary>
    private static void ForgetSheets()
    {
        GestionFichePrepopupAchat.ReshowPromo = GestionFicheDatasPotsPromos.ReshowPromo = false;
        InfobulleVIP.LastOpen = -1;
    }
}
