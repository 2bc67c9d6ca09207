using Pellomar.Game.Audio;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Shop;

/// <summary>The offer that the home puts forward. It steps aside for its details and for a confirmation, and comes back after them.</summary>
public sealed class FichePromo : Fiche<FichePromo>
{
    private readonly ItemPromo maPromo = ItemPromo.PourLaFiche();
    private readonly Label playMoney = Typo.Doux(Textes.ArgentFictif).SurUneLigne(Theme.LargeurContenu);
    private (OffreLimitee? Offre, ModelOffreGems? Pack, int Index) temp;

    public FichePromo() => Corps.Avec(
        new Row(4) { Disposition.Zone(88, 0), Etiquette.Ruban(Textes.OffreLimitee, largeurMax: 700), Bouton.Info(CallDatas) },
        maPromo,
        playMoney);

    /// <summary>Only its cross closes it.</summary>
    protected override Action? ActionDuBloqueur => null;

    /// <summary>Nothing is shown, nor kept for later, while another sheet is open.</summary>
    /// <param name="idn">The pack's place in its promotion.</param>
    public static void AfficherFichePromo(OffreLimitee datas, ModelOffreGems? datagem, int idn)
    {
        if (RefPopUpsHome.CreerPopUp<FichePromo>() is not { } fiche) return;

        fiche.temp = (datas, datagem, idn);
        fiche.maPromo.GenererPromoFiche(datas as ModelOffrePromo, datas as ModelOffreDecouverteCarte, datagem, idn);
        fiche.Titre = fiche.maPromo.Titre;
        if (NbPopUps == 0) fiche.AfficherFiche();
    }

    public static void reshow()
    {
        if (instance is not { } fiche) return;

        var (offre, pack, index) = fiche.temp.Offre is null ? ModelPaiements.AffichePopupPromo() : fiche.temp;
        if (offre is not null) AfficherFichePromo(offre, pack, index);
    }

    /// <summary>That product has been delivered: if it is the one on show, the thanks take its place.</summary>
    public static void Remercier(string produit)
    {
        if (instance is not { temp: ({ } offre, var promu, var index) }) return;

        var pack = (offre as ModelOffreDecouverteCarte)?.Offre ?? promu;
        if (pack?.id_offre != produit) return;

        pack.actif = false;
        instance.maPromo.GenererPromoFiche(offre as ModelOffrePromo, offre as ModelOffreDecouverteCarte, promu, index);
    }

    /// <summary>Gives way to the confirmation of its card.</summary>
    public static void CallPrepop()
    {
        GestionFichePrepopupAchat.ReshowPromo = true;
        CloseFiche();
    }

    /// <summary>Takes it away at once, with nothing to follow.</summary>
    public static void Detruire()
    {
        if (instance is not { } fiche) return;

        if (fiche.opened) fiche.ClosePopUp(desactiveRaycast: false);
        fiche.Owner.Destroy();
    }

    protected override void Remplir()
    {
        playMoney.Active = ModelPaiements.magasin_fictif;
        SoundManager.CallSound(_IDSon.Paillettes);
        SoundManager.CallSound(_IDSon.OffrePromo, 0.215f);
    }

    protected override void AMiChemin() => OnClose.Add(Poursuivre);

    private void CallDatas()
    {
        GestionFicheDatasPotsPromos.ReshowPromo = true;
        Fermer();
    }

    private void Poursuivre()
    {
        if (GestionFicheDatasPotsPromos.ReshowPromo)
        {
            GestionFicheDatasPotsPromos.AfficherFicheDatasPromos(ParamsJeu.GetParamAreneMoi(), ("", -1));
        }
        else if (GestionFichePrepopupAchat.ReshowPromo)
        {
            maPromo.slotDecouverte?.CallPrepopup();
        }
        else
        {
            if (temp.Offre is { } offre) ModelPaiements.ValideOffrePopupPromo(offre);
            HomeBoutiqueSprite.DoReinitPromos();
            if (ModelRecompenseEnAttente.status == RecompenseStatus.A_VALIDER) GestionFichePertePartie.AfficherFichePertePartie();
        }
    }
}
