using Pellomar.Game.Audio;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Shop;

/// <summary>The offer that the home puts forward. It steps aside for its details and for a confirmation, and comes back after them.</summary>
public sealed class FichePromo : Sheet<FichePromo>
{
    private readonly ItemPromo maPromo = ItemPromo.ForSheet();
    private readonly Label playMoney = TextPresets.Soft(Texts.PlayMoney).OnOneLine(Theme.ContentWidth);
    private (LimitedOffer? Offer, ModelOffreGems? Pack, int Index) temp;

    public FichePromo() => Body.With(
        new Row(4) { Arrange.Zone(88, 0), TextPlate.Ribbon(Texts.LimitedOffer, maxWidth: 700), Button.Info(CallDatas) },
        maPromo,
        playMoney);

    /// <summary>Only its cross closes it.</summary>
    protected override Action? BlockerAction => null;

    /// <summary>Nothing is shown, nor kept for later, while another sheet is open.</summary>
    /// <param name="idn">The pack's place in its promotion.</param>
    public static void AfficherFichePromo(LimitedOffer datas, ModelOffreGems? datagem, int idn)
    {
        if (RefPopUpsHome.CreerPopUp<FichePromo>() is not { } sheet) return;

        sheet.temp = (datas, datagem, idn);
        sheet.maPromo.GenererPromoFiche(datas as ModelOffrePromo, datas as ModelOffreDecouverteCarte, datagem, idn);
        sheet.Title = sheet.maPromo.Title;
        if (NbPopUps == 0) sheet.AfficherFiche();
    }

    public static void reshow()
    {
        if (instance is not { } sheet) return;

        var (offer, pack, index) = sheet.temp.Offer is null ? ModelPaiements.AffichePopupPromo() : sheet.temp;
        if (offer is not null) AfficherFichePromo(offer, pack, index);
    }

    /// <summary>That product has been delivered: if it is the one on show, the thanks take its place.</summary>
    public static void ShowThanks(string product)
    {
        if (instance is not { temp: ({ } offer, var promoted, var index) }) return;

        var pack = (offer as ModelOffreDecouverteCarte)?.Offre ?? promoted;
        if (pack?.id_offre != product) return;

        pack.actif = false;
        instance.maPromo.GenererPromoFiche(offer as ModelOffrePromo, offer as ModelOffreDecouverteCarte, promoted, index);
    }

    /// <summary>Gives way to the confirmation of its card.</summary>
    public static void CallPrepop()
    {
        GestionFichePrepopupAchat.ReshowPromo = true;
        CloseFiche();
    }

    /// <summary>Takes it away at once, with nothing to follow.</summary>
    public static void DestroyInstance()
    {
        if (instance is not { } sheet) return;

        if (sheet.opened) sheet.ClosePopUp(desactiveRaycast: false);
        sheet.Owner.Destroy();
    }

    protected override void Populate()
    {
        playMoney.Active = ModelPaiements.HasPlayMoneyStore;
        SoundManager.CallSound(_IDSon.Paillettes);
        SoundManager.CallSound(_IDSon.OffrePromo, 0.215f);
    }

    protected override void OnHalfClosed() => OnClose.Add(Continue);

    private void CallDatas()
    {
        GestionFicheDatasPotsPromos.ReshowPromo = true;
        Close();
    }

    private void Continue()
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
            if (temp.Offer is { } offer) ModelPaiements.ValideOffrePopupPromo(offer);
            HomeBoutiqueSprite.DoReinitPromos();
            if (ModelRecompenseEnAttente.status == RecompenseStatus.A_VALIDER) GestionFichePertePartie.AfficherFichePertePartie();
        }
    }
}
