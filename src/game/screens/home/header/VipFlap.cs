/*
 * Slides a clickable VIP tab down and up at the bottom edge of its parent. Refresh takes icon,
 * glow and badge from the model and ends in Place, which sets only the sideways position, or
 * retracts the tab when nothing is offered. Lowering it takes SetVisible, which HomeHeader calls
 * after Refresh when it changes mode.
 */
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>The tab that hangs from the whole header for a VIP, and for a player who could be one.</summary>
internal sealed class VipFlap : Image
{
    private const float halfTravel = 45 * Theme.Unit, rest = 52, left = -225 * Theme.Unit;

    private readonly Image IMAVIP = Icons.Create("icons/vip-silver", 56);
    private readonly Badge IcoRouge = new(size: 56);
    private readonly Image glow = Frames.Halo(130, Palette.GoldHalo).Pulse();
    private readonly BoutonSprite btnVIP;

    public VipFlap() : base("frames/flap", "vip")
    {
        Fill = Fill.Sliced;
        this.OfSize(200, 104).CenteredOn(Align.Bottom, 0, rest + halfTravel).WhenClicked(FicheVIP.AfficherFicheVIP);
        btnVIP = Get<BoutonSprite>()!;
        this.With(
            glow.At(Align.Center, -46, -10),
            IMAVIP.At(Align.Center, -46, -8),
            TextPresets.Gold(Texts.VipFlap, Theme.NameText).At(Align.Center, 28, -8),
            IcoRouge.CenteredOn(Align.BottomRight, -6, 14));
    }

    private static bool IsOffered =>
        ModelPaiements.ShowsVip && (ModelJoueur.IsVIP || ModelJoueur.coupe >= ParamsBoutique.coupe_min_offre_vip);

    public void Refresh()
    {
        Active = ModelJoueur.partie_gagne > 1;
        btnVIP.vibre = ModelJoueur.MustShowLivraisonVIP;
        // Without a delivery to show, -1 hides the badge; 0 would leave it visible without a
        // number.
        IcoRouge.Count = ModelJoueur.MustShowLivraisonVIP ? ModelJoueur.NBGemsLivraisonVIP : -1;
        IMAVIP.Source = ModelJoueur.IsVIP ? "icons/vip-gold" : "icons/vip-silver";
        glow.Active = ModelJoueur.IsVIP || ModelJoueur.NBGemsLivraisonVIP > 0;
        // This replaces a side set earlier through Place.
        Place(onLeft: AspectUtility.GameRatio > 0.6f);
    }

    public void Place(bool onLeft)
    {
        if (IsOffered) X = onLeft ? left : 0;
        else SetVisible(false);
    }

    /// <summary>
    /// Y goes up, so the smaller value is the lowered tab. A tab that is not offered retracts even
    /// when asked to show.
    /// </summary>
    public void SetVisible(bool visible) => this.MoveYTo(visible && IsOffered ? rest - halfTravel : rest + halfTravel, 0.25f, Ease.OutQuad);
}
