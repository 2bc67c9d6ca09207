/*
 * Shows a single pack across the item and sells it. InitDatas draws the contents once through
 * Garnir, while UpdateDatas touches only the visibility and the price, so changed contents need a
 * new InitDatas. ClickOnMe holds the page with WaitFinAnim and buys; CompleteAchatOffre then
 * releases the page after a failure, or shrinks the slot and launches the departure.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>
/// One pack of a promotion. With gems and flowers it is a standard pack; with only one of them a welcome pack, drawn larger.
/// </summary>
public sealed class Slot_PromoSolo : SlotLimite
{
    private static readonly uint[] encarts = [Palette.Blanc, Palette.Glace, Palette.Soleil];

    private readonly Image fondPromo = new Image { TakesInput = false }.FillParent(Bord, Bord, Bord, Bord);
    private readonly Image spEncart;
    private readonly Row lots = new Row(8, "lots").CentreSur(Align.Center, 0, 34);
    private readonly Etiquette NbVal = Etiquette.Rouge("", 280);
    private ModelOffreGems? datas;
    private ModelOffrePromo? dataPromo;

    /// <summary>
    /// ID decides the departure: from 1 up, the item shrinks as well. The pack to buy is found by
    /// idOffre instead.
    /// </summary>
    public Slot_PromoSolo(int ID, float largeur) : base(ID, largeur, ItemPromo.Hauteur)
    {
        spEncart = Cadres.Halo(520);
        spEncart.Alpha = 0.55f;
        NbVal.CentreSur(Align.Top, 270, -62).Rotation = 4;
        NbVal.Scale = new(1.2f);
        BoutonAchat = new Bouton("", Teinte.Vert, ClickOnMe, largeur: 720, hauteur: 140) { Name = "acheter" }.CentreSur(Align.Bottom, 0, 100);
        BoutonAchat.Legende.FontSize = Theme.TexteLegende;
        var contient = Typo.Blanc(Textes.Contient, Theme.TexteLegende).A(Align.Top, 0, -96);
        ParentSloty.Avec(fondPromo, spEncart, contient, lots, NbVal, BoutonAchat);
    }

    public Bouton BoutonAchat { get; }

    /// <summary>The pack's place in its promotion.</summary>
    public int idOffre { get; private set; }

    public void InitDatas(ModelOffreGems pack, ModelOffrePromo promo, ItemPromo item, int place)
    {
        datas = pack;
        dataPromo = promo;
        papa = item;
        idOffre = place;
        // Clamped so that an unexpected place still finds a colour: -1 takes the first and 5 the
        // last. A pack without both gems and flowers is Soleil whatever its place.
        spEncart.Tint = pack is { gems: > 0, droplets: > 0 } ? encarts[Math.Clamp(place, 0, encarts.Length - 1)] : Palette.Soleil;
        Garnir(pack);
        Suivre(pack.OnChange, promo.OnChange);
    }

    /// <summary>Fades the promotion's picture in behind the pack; empty for none.</summary>
    public void Decorer(string image)
    {
        fondPromo.Source = image;
        fondPromo.Active = image != "";
        // Off the stage there is no fade, and the picture keeps its present alpha instead of being
        // left at 0.
        if (fondPromo.Stage is null) return;

        fondPromo.Alpha = 0;
        fondPromo.FadeTo(1, 0.2f);
    }

    public override void UpdateDatas()
    {
        if (datas is not null && Presenter(datas.actif, datas.prix)) BoutonAchat.Texte = Mots.Prix(datas);
    }

    private void Garnir(ModelOffreGems pack)
    {
        var standard = pack is { gems: > 0, droplets: > 0 };
        lots.Vider();
        if (pack.gems > 0) lots.Add(Lot.Gemmes(pack));
        if (pack.droplets > 0) lots.Add(Lot.Fleurs(pack));
        // Comes after the gems or flowers and before the pot, so a welcome pack reads as gems,
        // plus, pot.
        if (!standard) lots.Add(Typo.Or("+", Theme.TexteJouer));
        if (pack.pot_quant > 0) lots.Add(Lot.Pot(pack.pot_type, standard && pack.pot_quant >= 2 ? Mots.Fois(pack.pot_quant) : ""));
        if (standard && pack.carte_id > 0) lots.Add(Lot.CarteEnPlus(pack));
        lots.Scale = new(standard ? 1 : 1.06f);
        // Four lots, such as gems, flowers, pot and card, are packed with a gap of 8; three or
        // fewer spread out with 56.
        lots.Spacing = lots.Children.Count > 3 ? 8 : 56;
        NbVal.Texte = $"{Mots.Valeur(pack.paramGem.value_aff)} {Textes.Valeur}";
    }

    private void ClickOnMe()
    {
        if (datas is not { IsReady: true } || dataPromo is null) return;

        HomeBoutiqueSprite.WaitFinAnim = true;
        // A negative place buys the first pack, in line with the clamp that chose its colour.
        ActionsBoutique.AchatPromo(dataPromo, Math.Max(0, idOffre), CompleteAchatOffre);
    }

    private void CompleteAchatOffre(IssueDAchat issue)
    {
        if (issue != IssueDAchat.Reussi)
        {
            Renoncer(issue);
            return;
        }

        HomeCombatSprite.ValidePaiement();
        // Shrinks the slot at once without waiting for the pack's actif to change; the item
        // follows in DegageLoffreDansXSec.
        Presenter(enVente: false, prix: "", sortie: 0.35f);
        Lancer(DegageLoffreDansXSec());
    }
}
