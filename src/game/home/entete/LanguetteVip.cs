/*
 * Slides a tab out from under the header's lower edge and dresses it for the player's VIP state.
 * Rafraichir sets its look and side, and Sortir its height; HomeHeader calls them in that order at
 * each change of mode. Both Placer and Sortir check EstOfferte, so the tab stays tucked in when
 * there is no offer.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>The tab that hangs from the whole header for a VIP, and for a player who could be one.</summary>
internal sealed class LanguetteVip : Image
{
    /// <summary>
    /// At a height of 104, a Y of 52 puts its bottom on the header's edge; course is how far it
    /// goes above or below that.
    /// </summary>
    private const float course = 45 * Theme.Unite, repos = 52, gauche = -225 * Theme.Unite;

    private readonly Image IMAVIP = Icones.Creer("icones/vip-argent", 56);
    private readonly Pastille IcoRouge = new(taille: 56);
    private readonly Image lueur = Cadres.Halo(130, Palette.HaloOr).Battre();
    private readonly BoutonSprite btnVIP;

    public LanguetteVip() : base("cadres/languette", "vip")
    {
        Fill = Fill.Sliced;
        this.De(200, 104).CentreSur(Align.Bottom, 0, repos + course).Cliquable(static () => Liens.AfficherFicheVIP?.Invoke());
        btnVIP = Get<BoutonSprite>()!;
        this.Avec(
            lueur.A(Align.Center, -46, -10),
            IMAVIP.A(Align.Center, -46, -8),
            Typo.Or(Textes.LanguetteVip, Theme.TexteNom).A(Align.Center, 28, -8),
            IcoRouge.CentreSur(Align.BottomRight, -6, 14));
    }

    private static bool EstOfferte =>
        ModelPaiements.ShowsVip && (ModelJoueur.IsVIP || ModelJoueur.coupe >= ParamsBoutique.coupe_min_offre_vip);

    public void Rafraichir()
    {
        Active = ModelJoueur.partie_gagne > 1;
        btnVIP.vibre = ModelJoueur.MustShowLivraisonVIP;
        IcoRouge.Nombre = ModelJoueur.MustShowLivraisonVIP ? ModelJoueur.NBGemsLivraisonVIP : -1;
        IMAVIP.Source = ModelJoueur.IsVIP ? "icones/vip-or" : "icones/vip-argent";
        lueur.Active = ModelJoueur.IsVIP || ModelJoueur.NBGemsLivraisonVIP > 0;
        // Chooses the side afresh, replacing one set through SetVIPleft or SetVIPMiddle.
        Placer(aGauche: AspectUtility.GameRatio > 0.6f);
    }

    public void Placer(bool aGauche)
    {
        // Moves it sideways only; bringing it out is left to Sortir.
        if (EstOfferte) X = aGauche ? gauche : 0;
        else Sortir(false);
    }

    public void Sortir(bool dehors) => this.MoveYTo(dehors && EstOfferte ? repos - course : repos + course, 0.25f, Ease.OutQuad);
}
