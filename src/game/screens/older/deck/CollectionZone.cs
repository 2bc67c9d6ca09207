/*
 * Builds the card elements of one collection and places them by the plan that CardGrid works out.
 * UpdateElements makes the cards on its first call or when forced; Init then sorts them and
 * RepositionneCartes lays them out. Owned cards that are in the deck stay in the list but are
 * hidden, so the layout has to run again when the deck changes. The two subclasses supply the
 * fruit and the mushrooms, and the base class does the rest, including the slide that swaps one
 * collection for the other.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Older;

/// <summary>The player's cards of one kind that are not in the deck, then those still to discover, arena by arena.</summary>
public abstract class CollectionZone : Element
{
    private const float slideDuration = 0.35f, hiddenX = 400 * Theme.Unit;

    private readonly PageHomeDeck page;
    private readonly bool isMushroom;
    private readonly ListeFruitsZoneTri zone_tri;
    private readonly TextPlate pancarte_a_decouvrir;
    private readonly Element separators = new("arenas"), cardHolder = new("cards");
    private List<CarteDeckFruit> cards = [], undiscoveredCards = [];
    private bool _isInit;

    protected CollectionZone(PageHomeDeck page, bool isMushroom) : base("collection")
    {
        this.page = page;
        this.isMushroom = isMushroom;
        zone_tri = new(isMushroom, ChangeTri);
        pancarte_a_decouvrir = TextPlate.Signboard(isMushroom ? Texts.MushroomsToDiscover : Texts.FruitToDiscover);
        this.With(zone_tri.Below(70), pancarte_a_decouvrir, separators, cardHolder);
    }

    protected abstract IEnumerable<ModelFruitJoueur> Owned { get; }

    protected abstract IEnumerable<ModelFruitJoueur> Undiscovered { get; }

    protected abstract int Total { get; }

    /// <summary>Cards to discover up to this arena have no separator.</summary>
    protected abstract int ReachedArena { get; }

    public void UpdateElements(bool force)
    {
        if (force || !_isInit) Init();
        foreach (var card in cards) card.UpdateElements();
        // The count includes the owned cards that are in the deck, although these are hidden here.
        zone_tri.UpdateElement(cards.Count, Total);
    }

    /// <returns>The zone's height, in units of the canvas.</returns>
    public float RepositionneCartes(bool anim)
    {
        foreach (var card in cards) card.Active = !ModelDecksJoueur.IsInDeck(card.ID, isMushroom);
        var shownCards = cards.FindAll(card => card.Active);
        var columns = CardPlaces.Columns;
        // LayOut needs the arenas in ascending order, which Init ensures by sorting
        // undiscoveredCards. It returns places for the shown cards first, then for those to
        // discover, so the Concat below must keep that order for the indexes to match.
        var plan = columns.LayOut(shownCards.Count, undiscoveredCards.ConvertAll(card => card.modelFruit!.arene), ReachedArena);
        foreach (var (i, card) in shownCards.Concat(undiscoveredCards).Index()) card.Put(plan.Cards[i], columns.Scale, i, anim);

        pancarte_a_decouvrir.Active = plan.Sign is not null;
        // Heights in the plan are negative and Below takes a depth, hence the change of sign. With
        // five shown cards the rows lie at -215 and -440, and the sign at -440 - 275 + 35 = -680,
        // so it hangs 680 below the top.
        pancarte_a_decouvrir.Below(-plan.Sign ?? 0);
        separators.Clear();
        foreach (var (arena, y) in plan.Separators) separators.Add(new SeparateurArene().SetArene(arena).Below(-y));
        return plan.Height;
    }

    public void In() => Slide(0, alpha: 1, slideDuration);

    /// <summary>
    /// Mushrooms leave to the right and fruit to the left, each towards the side of its own tab.
    /// </summary>
    public void Out() => Slide(isMushroom ? hiddenX : -hiddenX, alpha: 0, fade: 0.25f);

    public CarteDeckFruit? GetCarte(int id) => cards.Find(card => card.ID == id);

    /// <summary>
    /// Reads the player's card from the model again and keeps the element's position. An id that is
    /// not among the owned cards is ignored.
    /// </summary>
    public void ReInitCarteID(int id)
    {
        if (GetCarte(id) is { } card) card.Init(ModelFruitsJoueur.GetCarteJoueur(id, isMushroom), position: card.pos);
    }

    public void DeselectToutesLesCartes()
    {
        foreach (var card in cards) card.ModeDeselect();
    }

    private void Init()
    {
        _isInit = true;
        cardHolder.Clear();
        cards = [.. Owned.Select(Create)];
        undiscoveredCards = [.. Undiscovered.OrderBy(card => card.arene).Select(Create)];
        // Cards to discover are left out, so they get no selection and no buttons from here.
        foreach (var card in cards)
        {
            card.Button.AddClickListener(() =>
            {
                page.OnSelectCarte(card);
                PageHomeDeck.ShowButtons(card);
            });
        }

        // Besides sorting, this gives the new cards their places and scale.
        RetrierCartes(anim: false);
    }

    /// <summary>
    /// The position is the card's index in its source list; RepositionneCartes later replaces it
    /// with the index in the layout.
    /// </summary>
    private CarteDeckFruit Create(ModelFruitJoueur model, int position)
    {
        var card = isMushroom ? new CarteDeckChampi() : new CarteDeckFruit();
        card.Page = page;
        cardHolder.Add(card);
        card.Init(model, position: position);
        if (model.a_decouvrir) card.ModeADecouvrir();
        return card;
    }

    private void ChangeTri()
    {
        zone_tri.UpdateTri(ListeFruitsZoneTri.GetNextTri(zone_tri.typeTri));
        RetrierCartes(anim: true);
    }

    private void RetrierCartes(bool anim)
    {
        // OrderBy is stable, so cards with equal keys keep the order they had. Going from
        // descending rarity to cost, for example, leaves cards of the same cost in descending
        // rarity.
        cards = [.. cards.OrderBy(card => ListeFruitsZoneTri.GetSortKey(card.modelFruit!, zone_tri.typeTri))];
        RepositionneCartes(anim);
    }

    private void Slide(float x, float alpha, float fade)
    {
        // Both collections occupy the same area, so the faded one must let taps through to the
        // other.
        IgnoresPointer = alpha == 0;
        // Tweens still running from an earlier switch would pull against the new ones.
        this.KillTweens();
        this.MoveXTo(x, slideDuration, Ease.OutExpo);
        this.FadeAllTo(alpha, fade);
    }
}

public sealed class HomeFruits(PageHomeDeck page) : CollectionZone(page, isMushroom: false)
{
    protected override IEnumerable<ModelFruitJoueur> Owned => ModelFruitsJoueur.liste_fruits?.Where(IsCard) ?? [];

    protected override IEnumerable<ModelFruitJoueur> Undiscovered => ParamsJeu.GetFruitsADecouvrir().Where(IsCard);

    protected override int Total => ParamsJeu.GetNombreCartesFruit();

    /// <summary>
    /// Arenas up to the player's own merge into one block without a separator: with arena 2
    /// reached, cards of arenas 1, 1 and 3 give a block of two, then a separator for 3.
    /// </summary>
    protected override int ReachedArena => ModelJoueur.arene;

    private static bool IsCard(ModelFruitJoueur fruit) => fruit.typeCarte is not (TypeCarte.CHAMPIGNON or TypeCarte.NON_INVOQUEE);
}

public sealed class HomeChampis(PageHomeDeck page) : CollectionZone(page, isMushroom: true)
{
    protected override IEnumerable<ModelFruitJoueur> Owned => ModelFruitsJoueur.liste_champignons ?? [];

    protected override IEnumerable<ModelFruitJoueur> Undiscovered => ParamsJeu.GetChampisADecouvrir();

    protected override int Total => ParamsJeu.liste_champis.Count;

    /// <summary>
    /// Each arena from 0 up lies beyond -1, so all mushrooms to discover come under separators.
    /// </summary>
    protected override int ReachedArena => -1;
}
