/*
 * Fills a scrolling grid with the cards that the player has discovered, and sends the clan a
 * request for the one picked. Populate writes the limits and has SetCards rebuild the grid, where
 * PlacerCartes wires each card to its request and to its details sheet. OnUpdate then compares the
 * selection with the last one it saw and scrolls when it changes. A request runs under the loader
 * overlay from DemanderCarte until DoDemanderCarte has refreshed the clan's page and closed the
 * sheet.
 */
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>The cards that the player may ask the clan for: common and rare fruit, and mushrooms at the weekend.</summary>
public sealed class FicheDemandeCartes : Sheet<FicheDemandeCartes>
{
    private const int perRow = 4;
    /// <summary>
    /// A columnStep of 216 leaves 20 between cards that are 196 wide. belowPanel only adds height
    /// under the last row, so that it can be scrolled further up.
    /// </summary>
    private const float cardWidth = 196, columnStep = 216, HauteurCarte = 310, SeparationChampis = 60, topMargin = 76, belowPanel = 240;

    private readonly Label TxtTexte = TextPresets.Brown().AsParagraph();
    private readonly Element ParentItemsCartes = new("cards") { Height = 0 };
    private readonly ScrollArea scroll;
    private readonly List<CarteDeck> Cartes = [];
    /// <summary>
    /// The selection as OnUpdate last saw it, kept so that the list scrolls once for a change and
    /// not again while the same card stays selected.
    /// </summary>
    private CarteDeck? chosen;

    public FicheDemandeCartes() : base(Texts.CardRequestTitle)
    {
        scroll = new(ParentItemsCartes);
        Body.With(TxtTexte, Frames.CreamWell(Theme.ContentWidth, 1090).With(scroll.FillParent(bottom: 6, top: 6)));
    }

    public static void AfficherFicheDemandeCartes() => Open();

    protected override void Populate()
    {
        var gifts = ParamsJeu.GetParamAreneMoi()?.infos_don;
        TxtTexte.Text = (ModelInfoClub.mode_weekend ? Texts.MushroomRequestLimit : Texts.FruitRequestLimit)
            .With("x", ModelJoueur.arene)
            .With("co", LimitFor(TypeCarte.COMMON))
            .With("rare", LimitFor(TypeCarte.RARE))
            .With("champis", LimitFor(TypeCarte.CHAMPIGNON));

        SetCards();

        // The rarity's numeric value is its index in infos_don. Missing params give a limit of 0.
        int LimitFor(TypeCarte rarity) => gifts?[(int)rarity]?.recu_max ?? 0;
    }

    private void SetCards()
    {
        // Both are emptied together: OnUpdate searches Cartes and takes a card's row from its
        // index there, so the list must match what the scene holds.
        ParentItemsCartes.Clear();
        Cartes.Clear();
        var bottom = PlacerCartes([.. Owned(TypeCarte.COMMON), .. Owned(TypeCarte.RARE)], topMargin);
        if (ModelInfoClub.mode_weekend && Owned(TypeCarte.CHAMPIGNON) is { Count: > 0 } mushrooms)
        {
            var mushroomsTop = bottom + SeparationChampis;
            bottom = PlacerCartes(mushrooms, mushroomsTop);
            // Runs after the GoTo(0) below, so the list starts at the top and then moves to the
            // mushrooms. With 5 fruit cards bottom is 76 + 2 * 310 = 696, mushroomsTop is 756 and
            // the target is 680.
            After(0.3f, () => scroll.GoTo(mushroomsTop - topMargin, 1.15f));
        }

        ParentItemsCartes.Height = bottom + belowPanel;
        scroll.GoTo(0);
    }

    // The panel of a card that is picked comes into view, and goes when the list is pulled.
    protected override void OnUpdate()
    {
        if (!opened) return;

        // chosen is left alone here: it is the search below that replaces it, once no card reports
        // IsSelect.
        if (scroll.View.IsHeld && chosen is { IsSelect: true }) chosen.Deselect();
        var card = Cartes.Find(static card => card.IsSelect);
        if (card == chosen) return;

        chosen = card;
        // Cards 0 to 7, the first two rows, send the list to its top. Further down, cards sit at
        // negative Y, so -card.Y is the depth, and taking off one row height keeps the row above
        // in view.
        if (card is not null) scroll.GoTo(Cartes.IndexOf(card) < 2 * perRow ? 0 : -card.Y - HauteurCarte, 0.15f);
    }

    private static List<ModelFruitJoueur> Owned(TypeCarte rarity) =>
        (rarity == TypeCarte.CHAMPIGNON ? ModelFruitsJoueur.liste_champignons : ModelFruitsJoueur.liste_fruits)
            ?.FindAll(card => !card.a_decouvrir && card.typeCarte == rarity) ?? [];

    private static void DemanderCarte(ModelFruitJoueur carte)
    {
        ScreenLoader.ShowOverlay();
        ActionsClub.DemanderCarte(DoDemanderCarte, carte.id, carte.isChampi());
    }

    private static void DoDemanderCarte(ResultatServicesDemandeCarte resultat)
    {
        if (!Enum.IsDefined(resultat)) throw Notices.UnknownResult(resultat);

        // A refusal is announced, but the page is refreshed and the sheet closed just as after a
        // success.
        if (resultat == ResultatServicesDemandeCarte.action_impossible) Notices.Show(Texts.ActionImpossible);
        HomeClanSprite.ReinitDemandeFruits();
        CloseFiche();
        ScreenLoader.HideOverlay();
    }

    /// <returns>Where the next row would begin.</returns>
    private float PlacerCartes(List<ModelFruitJoueur> cards, float from)
    {
        foreach (var (i, model) in cards.Index())
        {
            var card = new CarteDeck(cardWidth);
            // Columns are centred on 0: with four per row, x is -324, -108, 108 or 324. Card 5
            // falls in column 1 of row 1, at x = -108 and one HauteurCarte below the first row.
            var place = new Vector2((i % perRow - (perRow - 1) / 2f) * columnStep, from + i / perRow * HauteurCarte + card.Height / 2);
            ParentItemsCartes.Add(card.CenteredOn(Align.Top, place.X, -place.Y));
            card.Init(model.id, model.isChampi(), posDeck: -1);
            card.SetCustomData(null, Texts.Ask, () => AfficherDatasCetteCarte(model), () => DemanderCarte(model));
            Cartes.Add(card);
        }

        // Rounds up to whole rows: 5 cards take (5 + 3) / 4 = 2 rows, and an empty list returns
        // from unchanged.
        return from + (cards.Count + perRow - 1) / perRow * HauteurCarte;
    }

    private void AfficherDatasCetteCarte(ModelFruitJoueur carte)
    {
        // The sheet is only set aside, not closed; ReshowFiche, handed to the details sheet,
        // brings it back.
        SetAside();
        if (carte.isChampi()) FicheInfosFruit.AfficherPopupInfoChampi(carte.id, carte.niv, delay: 0.25f, ReshowFiche, forceOnTop: true);
        else FicheInfosFruit.AfficherPopupInfoFruit(carte.id, carte.niv, delay: 0.25f, ReshowFiche, forceOnTop: true);
    }

    private void ReshowFiche() => ComeBack(0.125f);
}
