/*
 * Frames a limited offer, whichever slot it holds: a pack, a card to discover or the VIP pass. The
 * factories choose the slots, then GenererPromo fills an item of the page and GenererPromoFiche
 * that of the sheet, both mostly through Remplir. Remplir passes the item to its slot, and
 * UpdatePapaSiPasOffres switches the panel between the offer, the loader and the thanks.
 * datasStandard is what the details button and HeureFindePromo read.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Shop;

/// <summary>An offer that ends, on the page or in its sheet: a title, the time left, and a slot that leaves its thanks behind.</summary>
public sealed class ItemPromo : Element
{
    public const float Hauteur = 640;

    private readonly Column colonne = new(24);
    private readonly Etiquette TxtTitre = Etiquette.Enseigne("", largeurMax: 800);
    private readonly Etiquette ParentTimer = Etiquette.Sombre("", largeurMax: 460).A(Align.TopLeft, 28, -28);
    private readonly Image LoaderBigPrix = Etats.Attente();
    private readonly Element Merci = new Column(Theme.Ecart)
    {
        Icones.Creer("boutique/fleurs-1", 220),
        Typo.Or(Textes.Merci, Theme.TexteTitre),
    };
    private readonly Element ParentGlobal = new Element("offre").FillParent();
    private readonly Element BoutonInfoPromo2;
    private readonly Image cadre;
    private readonly Slot_PromoSolo? SlotSolo;
    private readonly SlotPromo_VIP? SlotVIP;
    private ModelOffrePromo? datasStandard;

    private ItemPromo(float largeur, Slot_PromoSolo? solo = null, SlotPromo_Decouverte? decouverte = null, SlotPromo_VIP? vip = null)
        : base("promotion")
    {
        SlotSolo = solo;
        slotDecouverte = decouverte;
        SlotVIP = vip;
        Width = largeur;
        ZoneTop = new Row(4)
        {
            Disposition.Zone(88, 0),
            Etiquette.Ruban(Textes.OffreLimitee, largeurMax: 760),
            Bouton.Info(static () => Detailler("", -1)),
        };
        // Promotion and pack are read at the click, as neither is known yet when the button is
        // made. An item without a promotion sends an empty name.
        BoutonInfoPromo2 = Bouton.Info(() => Detailler(datasStandard?.ID_de_promo ?? "", SlotSolo?.idOffre ?? -1))
            .CentreSur(Align.TopRight, -60, -60);
        BoutonInfoPromo2.Active = vip is null;

        // The slots that were not given are null, and OfType leaves them out.
        foreach (var slot in ((Abs_Slot?[])[solo, decouverte, vip]).OfType<Abs_Slot>()) ParentGlobal.Add(slot);
        // The VIP slot sets the height of its own panel, with a margin above and below; the others
        // share 640.
        cadre = Cadres.Panneau(largeur, vip is null ? Hauteur : vip.Height + 2 * Theme.Marge);
        // The thanks, the offer and the loader all lie in the same panel, and
        // UpdatePapaSiPasOffres tells which is seen. The timer and the details button sit inside
        // ParentGlobal, so they go when the offer goes.
        cadre.Avec(Merci, ParentGlobal.Avec(ParentTimer, BoutonInfoPromo2), LoaderBigPrix);
        Add(colonne.Avec(ZoneTop, TxtTitre, cadre));
    }

    /// <summary>The ribbon that only the page's first item shows.</summary>
    public Element ZoneTop { get; }

    public SlotPromo_Decouverte? slotDecouverte { get; }

    public string Titre
    {
        get => TxtTitre.Texte;
        private set => TxtTitre.Texte = value;
    }

    public override Vector2 NaturalSize => colonne.NaturalSize;

    public static ItemPromo UnePromo() => new(Theme.LargeurPage, solo: new(ID: 1, Theme.LargeurPage));

    public static ItemPromo UnePromoDecouverte() => new(Theme.LargeurPage, decouverte: new(ID: 1, Theme.LargeurPage));

    public static ItemPromo UnePromoVIP() => new(Theme.LargeurPage, vip: new());

    /// <summary>For the sheet, which shows either kind, and has its own title and its own button for the details.</summary>
    public static ItemPromo PourLaFiche()
    {
        // Both slots are made in advance, and GenererPromoFiche turns on the one that fits, so one
        // item serves for either kind.
        var item = new ItemPromo(Theme.LargeurContenu, new(ID: 0, Theme.LargeurContenu), new(ID: 0, Theme.LargeurContenu));
        item.ZoneTop.Active = item.TxtTitre.Active = item.BoutonInfoPromo2.Active = false;
        return item;
    }

    /// <param name="id">The pack's place in its promotion.</param>
    /// <param name="isFirst">The packs of one promotion share the title of the first.</param>
    public void GenererPromo(ModelOffrePromo? datas, ModelOffreDecouverteCarte? obj, ModelOffreGems? data, int id, bool isFirst)
    {
        // The pass has no deadline here: it returns before Remplir, so datasStandard stays null
        // and no countdown starts.
        if (SlotVIP is not null && data is not null)
        {
            SlotVIP.InitDatas(data, this);
            Titre = Textes.DevenirVip;
            return;
        }

        // The count takes in the inactive packs too: a promotion of two with one on is still
        // titled as several.
        Remplir(datas, obj, data, id, singulier: datas?.Offres.Count == 1);
        // A title is hidden only for a later pack that has both flowers and gems. A later pack
        // with gems alone keeps it, and so does a card to discover, which comes without data.
        TxtTitre.Active = isFirst || data is not { droplets: > 0, gems: > 0 };
    }

    public void GenererPromoFiche(ModelOffrePromo? datas, ModelOffreDecouverteCarte? carte, ModelOffreGems? data, int idn)
    {
        // The promotion alone decides: with one the pack's slot shows, without one the card's.
        SlotSolo?.Active = datas is not null;
        slotDecouverte?.Active = datas is null;
        Remplir(datas, carte, data, idn, singulier: true);
    }

    /// <summary>Without the store's price there is only the turning flower.</summary>
    public void UpdatePapaSiPasOffres(bool HasPrix, bool disableLoader = false)
    {
        // With a price, the offer and its timer show. Without one, the loader does, or the thanks
        // if disableLoader is set.
        ParentGlobal.Active = HasPrix;
        LoaderBigPrix.Active = !HasPrix && !disableLoader;
        Merci.Active = disableLoader;
        ParentTimer.Active = !disableLoader && SlotVIP is null;
    }

    /// <summary>Seconds; -1 for an item without a promotion.</summary>
    public int HeureFindePromo() => datasStandard is null ? -1 : ModelPrincipal.GetTempsRestantTo(datasStandard.echeance);

    private static void Detailler(string promo, int pack) =>
        GestionFicheDatasPotsPromos.AfficherFicheDatasPromos(ParamsJeu.GetParamAreneMoi(), (promo, pack));

    private void Remplir(ModelOffrePromo? promo, ModelOffreDecouverteCarte? carte, ModelOffreGems? pack, int place, bool singulier)
    {
        // Assigned even when null, so that an item used again for a card forgets its last
        // promotion.
        datasStandard = promo;
        if (promo is not null && pack is not null && SlotSolo is not null)
        {
            SlotSolo.InitDatas(pack, promo, this, place);
            Titre = Mots.Titre(promo, singulier);
            // Decorer is called once right away, and again by LoadImagePromo if the promotion
            // names an image.
            SlotSolo.Decorer("");
            if (promo.info_visuelle.image is { Length: > 0 } image) ControllerChargement.LoadImagePromo(image, SlotSolo.Decorer);
        }
        else if (carte is not null)
        {
            slotDecouverte?.InitPromo(carte, this, carte.nouvelle);

            // Once its card is bought, the offer no longer names it.
            if (carte.carte_id > 0) Titre = Textes.DecouvrirNom.Avec("nom", Mots.Carte(carte.carte_id));
        }

        // A card comes before a promotion if both are given. With neither, the timer is left
        // alone.
        if (((OffreLimitee?)carte ?? promo) is not { } offre) return;

        // The assignment is also the lambda's value, so Decompter gets back the very text that the
        // label was given.
        ParentTimer.Legende.Decompter(offre.echeance, reste =>
            ParentTimer.Texte = $"{Icones.DansLeTexte(Icones.Horloge)} {Textes.FinDans} {CompteARebours.Duree(reste)}");
    }
}
