using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>Sells the subscription, and leads back to the pots' sheet that sent the player here.</summary>
public sealed class FichePromo_vip : Sheet<FichePromo_vip>
{
    private readonly SlotPromo_VIP mapromovip = new();
    private bool DoCallPotsAfter, DoCallAchatPotsAfter;

    public FichePromo_vip() : base(Texts.VipOfferTitle) =>
        Body.With(CreateCrown(), mapromovip, TextPresets.Soft(Texts.PlayMoney).OnOneLine(Theme.ContentWidth));

    public static void AfficherFichepromoVIP() => Open();

    /// <summary>Makes the bonus pots' sheet open the next time this one closes.</summary>
    public static void SetCallPots() => RefPopUpsHome.CreerPopUp<FichePromo_vip>()?.DoCallPotsAfter = true;

    /// <summary>Makes the magic pot's sheet open the next time this one closes.</summary>
    public static void SetCallAchatPots() => RefPopUpsHome.CreerPopUp<FichePromo_vip>()?.DoCallAchatPotsAfter = true;

    /// <summary>The picture at the top of the VIP sheets: a crown between gems and a pot.</summary>
    internal static Image CreateCrown() => Frames.Panel(Theme.ContentWidth, 320).With(
        Frames.Halo(0, Palette.Sun).OfSize(620, 300),
        Icons.Create("shop/gems-3", 220).At(Align.Center, -280, -10),
        Icons.Create("pots/07", 240).At(Align.Center, 280),
        Icons.Create("icons/vip-gold", 240).Float());

    protected override void Populate()
    {
        if (ModelPaiements.OffreVIP is { } offer)
        {
            mapromovip.InitDatas(offer);
            return;
        }

        if (!ModelPaiements.HasPlayMoneyStore) AffichageInfos.AfficheMessage(Texts.NotForSale);
        Close();
    }

    protected override void OnHalfClosed()
    {
        OnClose.Add(HomeHeader.CheckHavetoVIP);

        // The magic pot opens only on its own page, which the player may have left since.
        var isPotInSight = MenuViewSprite.PageActu == AbsPageHomeSprite.Battle;
        if (DoCallPotsAfter) OnClose.Add(GestionFichePots.AfficherFichePots);
        else if (DoCallAchatPotsAfter && isPotInSight) OnClose.Add(GestionFicheAchatPot.AfficherFicheAchatPot);
        DoCallPotsAfter = DoCallAchatPotsAfter = false;
    }
}
