/*
 * Shows the VIP offer when there is one, and otherwise closes itself as soon as it is filled. A
 * pots' sheet that sends the player here sets a flag beforehand through SetCallPots or
 * SetCallAchatPots. On closing, AMiChemin turns that flag into the sheet that follows.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>Sells the subscription, and leads back to the pots' sheet that sent the player here.</summary>
public sealed class FichePromo_vip : Fiche<FichePromo_vip>
{
    private readonly SlotPromo_VIP mapromovip = new();
    private bool DoCallPotsAfter, DoCallAchatPotsAfter;

    public FichePromo_vip() : base(Textes.VipDevenir) =>
        Corps.Avec(Couronne(), mapromovip, Typo.Doux(Textes.ArgentFictif).SurUneLigne(Theme.LargeurContenu));

    public static void AfficherFichepromoVIP() => Ouvrir();

    /// <summary>The bonus pots follow its next closing.</summary>
    public static void SetCallPots() => RefPopUpsHome.CreerPopUp<FichePromo_vip>()?.DoCallPotsAfter = true;

    /// <summary>The magic pot's sheet follows its next closing.</summary>
    public static void SetCallAchatPots() => RefPopUpsHome.CreerPopUp<FichePromo_vip>()?.DoCallAchatPotsAfter = true;

    /// <summary>The crown between its riches.</summary>
    internal static Image Couronne() => Cadres.Panneau(Theme.LargeurContenu, 320).Avec(
        Cadres.Halo(0, Palette.Soleil).De(620, 300),
        Icones.Creer("boutique/gemmes-3", 220).A(Align.Center, -280, -10),
        Icones.Creer("pots/07", 240).A(Align.Center, 280),
        Icones.Creer("icones/vip-or", 240).Flotter());

    protected override void Remplir()
    {
        if (ModelPaiements.OffreVIP is { } offre)
        {
            mapromovip.InitDatas(offre);
            return;
        }

        // A fictitious shop skips the message, but the sheet closes in both cases, since
        // mapromovip has no offer to show.
        if (!ModelPaiements.magasin_fictif) AffichageInfos.AfficheMessage(Textes.PasEnVente);
        Fermer();
    }

    protected override void AMiChemin()
    {
        OnClose.Add(HomeHeader.CheckHavetoVIP);
        // Just one sheet may follow: if both flags are set, the bonus pots win.
        if (DoCallPotsAfter) OnClose.Add(GestionFichePots.AfficherFichePots);
        else if (DoCallAchatPotsAfter) OnClose.Add(GestionFicheAchatPot.AfficherFicheAchatPot);
        // The flags serve once. Left set, they would bring the pots back after a later visit that
        // did not come from them.
        DoCallPotsAfter = DoCallAchatPotsAfter = false;
    }
}
