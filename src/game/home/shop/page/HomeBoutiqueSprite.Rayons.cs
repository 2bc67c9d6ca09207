/*
 * Builds the shop's sections once, in the constructor, and from then on only refills them. DoInit
 * deals the offers of ModelPaiements out to fixed arrays of slots, rebuilds the promotions from
 * nothing and notes in garnie that there is something to show. MajSlots redraws the slots in use
 * without dealing anything out again. Dessus turns a section into the scroll distance that
 * OnActive needs.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Shop;

// The sections, and what is on them.
public sealed partial class HomeBoutiqueSprite
{
    private const int parRangee = 3;
    /// <summary>
    /// Dessus starts from 200 - 56 = 144, then adds the height of each active section above plus
    /// 56. With two of them, 640 and 700 high, it gives 144 + 696 + 756 = 1596.
    /// </summary>
    private const float entreDeuxRayons = 56, sousLAuvent = 200;

    /// <summary>
    /// The index becomes the slot's ID, and Garnir puts offer i in slot i, so an ID is also the
    /// offer's place in its list. Pots and flowers are bought by that number, so the order must not
    /// change on the way.
    /// </summary>
    private readonly Slot_Pots[] pots = Creer(parRangee, i => new Slot_Pots(i));
    private readonly Slot_DailyOffer[] cartes = Creer(2 * parRangee, i => new Slot_DailyOffer(i));
    private readonly Slot_Gemmes[] gemmes = Creer(2 * parRangee, i => new Slot_Gemmes(i));
    private readonly Slot_Fleurs[] fleurs = Creer(parRangee, i => new Slot_Fleurs(i));
    private readonly Label TextBandeauDaily = Accroche(), TextMagasin = Accroche();
    private readonly Column ParentOffres = new(entreDeuxRayons, "offres"), mesPromos = new(Theme.GrandEcart, "promotions");
    private readonly Column ParentDailyOffers, ParentGemmes, ParentFleurs, gemShelves;
    private readonly Element TextBoutiqueFermee = Etats.Verrou(Textes.PageVerrouillee);
    private readonly Defilement vitrine;
    /// <summary>
    /// Set by the first DoInit and not taken back. Until then UpdatePage keeps the sections hidden,
    /// even in an open shop.
    /// </summary>
    private bool garnie;

    public HomeBoutiqueSprite() : base(Boutique)
    {
        ParentDailyOffers = Section(Textes.CartesDuJour, TextBandeauDaily, new Grid(parRangee, Abs_Slot.Ecart).Avec(cartes));
        // Two shelves of three: IDs 0 to 2 above, 3 to 5 below.
        gemShelves = new(Theme.Ecart) { SlotDEtagere.Etagere(gemmes[..parRangee]), SlotDEtagere.Etagere(gemmes[parRangee..]) };
        ParentGemmes = Section(Textes.BoutiqueGemmes, TextMagasin, gemShelves);
        ParentFleurs = Section(Textes.BoutiqueFleurs, SlotDEtagere.Etagere(fleurs));
        ParentOffres.Avec(
            mesPromos,
            Section(Textes.BoutiquePots, Accroche(Textes.BoutiquePotsAccroche), SlotDEtagere.Etagere(pots)),
            ParentDailyOffers,
            ParentGemmes,
            ParentFleurs);

        var auvent = new Image("cadres/auvent") { Fill = Fill.Tiled, TakesInput = false }.De(1440, 220).A(Align.Top, 0, 40);
        // The column has no gap of its own, so the sections begin exactly sousLAuvent down, which
        // Dessus counts on.
        vitrine = new(new Column(0, "boutique")
        {
            Disposition.Zone(Theme.LargeurPage, sousLAuvent).Avec(auvent),
            ParentOffres,
            Disposition.Zone(Theme.LargeurPage, 2 * Theme.Marge),
        });
        Zone.Avec(vitrine.FillParent(), TextBoutiqueFermee);
    }

    /// <summary>
    /// Put together anew at each reading. The slots inside the promotions are not among them, as
    /// those items are thrown out and made again by DoInit.
    /// </summary>
    private Abs_Slot[] Slots => [.. cartes, .. pots, .. gemmes, .. fleurs];

    private static T[] Creer<T>(int nombre, Func<int, T> creer) => [.. Enumerable.Range(0, nombre).Select(creer)];

    private static Label Accroche(string texte = "") => Typo.Lilas(texte, 32).SurUneLigne(Theme.LargeurPage);

    private static Column Section(string titre, params ReadOnlySpan<SceneObject> contenu) =>
        new Column(Theme.Ecart, titre) { Etiquette.Enseigne(titre) }.Avec(contenu);

    /// <summary>A slot for which the server has no offer is left empty.</summary>
    private static void Garnir<TSlot, TOffre>(TSlot[] slots, List<TOffre> offres, Action<TSlot, TOffre> donner) where TSlot : Abs_Slot
    {
        for (var i = 0; i < slots.Length; i++)
        {
            // Active is set before the offer is given, because a card of the day may switch itself
            // off again while it is being filled. With 2 offers for 3 slots, slot 2 goes dark;
            // offers beyond the last slot are not shown.
            slots[i].Active = i < offres.Count;
            if (slots[i].Active) donner(slots[i], offres[i]);
        }
    }

    private void DoInit()
    {
        Garnir(pots, ModelPaiements.OffresPot, static (slot, offre) => slot.InitDatas(offre));
        Garnir(cartes, ModelPaiements.CartesDuJour, static (slot, offre) => slot.InitDatas(offre));
        Garnir(gemmes, ModelPaiements.OffresGems, static (slot, offre) => slot.InitDatas(offre));
        Garnir(fleurs, ModelPaiements.OffresFleurs, static (slot, offre) => slot.InitDatas(offre));
        InitialisationOffresPromo();
        // Without cards the whole section goes, title and countdown included.
        ParentDailyOffers.Active = ModelPaiements.CartesDuJour.Count > 0;
        // Only the shelves go here: the section's title and the line of TextMagasin stay.
        gemShelves.Active = ModelPaiements.magasin_fictif;
        // The sections themselves appear at the next UpdatePage, which reads garnie; both callers
        // of DoInit call it straight after.
        vitrine.Libre = garnie = true;
    }

    private void InitialisationOffresPromo()
    {
        mesPromos.Vider();
        AjouterLesCartes(ModelPaiements.OffreNouvelleCarte);
        foreach (var promo in ModelPaiements.OffresPromo.Where(promo => promo.IsDispo()))
        {
            // The first active pack, not pack 0, carries the title. If pack 0 is off and 1 and 2
            // are on, pack 1 is the first. The packs are numbered before they are filtered, so i
            // remains the place in the full list.
            var premier = promo.Offres.FindIndex(pack => pack.actif);
            foreach (var (i, pack) in promo.Offres.Index().Where(offre => offre.Item.actif))
                Ajouter(ItemPromo.UnePromo()).GenererPromo(promo, obj: null, pack, i, isFirst: i == premier);
        }

        AjouterLesCartes(ModelPaiements.OffreDecouverteDeCarte);
        mesPromos.Active = mesPromos.Children.Count > 0;

        void AjouterLesCartes(List<ModelOffreDecouverteCarte> offres)
        {
            foreach (var offre in offres.Where(offre => offre.IsDispo()))
                Ajouter(ItemPromo.UnePromoDecouverte()).GenererPromo(datas: null, offre, data: null, id: -1, isFirst: false);
        }

        ItemPromo Ajouter(ItemPromo item)
        {
            // Read before the item is added: no children yet means that this one will be the
            // first.
            item.ZoneTop.Active = mesPromos.Children.Count == 0;
            mesPromos.Add(item);
            return item;
        }
    }

    private void MajSlots()
    {
        // A card of the day that switched itself off is passed over here too, and gets another
        // chance only when DoInit deals the offers out again.
        foreach (var slot in Slots)
            if (slot.Active) slot.UpdateDatas();
    }

    /// <summary>How far to scroll for a section to begin at the top. It is added up, as a page that sleeps is not laid out.</summary>
    private float Dessus(Column section) => sousLAuvent - entreDeuxRayons + ParentOffres.Children.OfType<Element>()
        .TakeWhile(rayon => rayon != section)
        .Where(rayon => rayon.Active)
        .Sum(rayon => rayon.Height + entreDeuxRayons);
}
