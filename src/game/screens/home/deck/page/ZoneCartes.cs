/*
 * Shows one kind of card, in reused card elements: first those found but not in the deck, then
 * those to discover. UpdateElements either runs Init, which rebuilds both lists from the models,
 * or only moves the zone in or out. Init, a new sort order and MajTriNiveau lead to
 * RepositionneCartes, which places the cards, rebuilds the arena separators and raises
 * HeightChanged. MajCarte and JustUpdateContents redraw cards without moving them.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Deck;

/// <summary>The player's fighters or mushrooms that are not in the deck, then those that are still to be discovered, by arena.</summary>
public sealed class ZoneCartes : Element
{
    private const float unit = Theme.WorldUnit;

    private readonly bool IsChampi;
    private readonly DetailsFruitsChampi bandeauDetails;
    private readonly TextPlate bandeauADecouvrir;
    private readonly Element SeparateursArene = new("arenas");
    private readonly List<CarteDeck> pool = [];
    private List<CarteDeck> Cartes = [], CartesADecouvrir = [];
    private bool IsInit;

    public ZoneCartes(bool isChampi) : base(isChampi ? "mushrooms" : "fruits")
    {
        IsChampi = isChampi;
        bandeauDetails = new DetailsFruitsChampi(isChampi, ChangeTri).At(Align.Center, 0, -1.2f * unit);
        bandeauADecouvrir = BandeauADecouvrir.Create(isChampi);
        this.With(bandeauDetails, bandeauADecouvrir, SeparateursArene);
    }

    /// <summary>After every layout.</summary>
    public event Action? HeightChanged;

    /// <summary>From its top to the middle of its last row.</summary>
    public float CurrentHeight { get; private set; }

    /// <param name="changed">The page has just become the current one.</param>
    public void UpdateElements(bool changed, bool forceUpdateCartes)
    {
        // The first call builds the cards whatever the flags say; later, with both flags false,
        // nothing happens.
        if (!IsInit || forceUpdateCartes) Init();
        else if (changed) AutoIn();
    }

    /// <summary>Every card is drawn again where it lies.</summary>
    public void JustUpdateContents() => Cartes.ForEach(card => card.UpdateCarte());

    /// <summary>
    /// Searches only the found cards outside the deck; for any other id nothing happens.
    /// </summary>
    public void MajCarte(int idCarte) => Cartes.Find(card => card.modelCarte!.id == idCarte)?.UpdateCarte();

    public void MajTriNiveau()
    {
        // Under the other sort orders the cards stay where they are after a change of level.
        if (bandeauDetails.typeTri == TypeTri.Niveau) RetrierCartes(fromBouton: false);
    }

    public void DeselectAutesCartes(CarteDeck? carteSelect)
    {
        // Goes through the whole pool, including cards not in use; null deselects every one.
        foreach (var card in pool.Where(card => card != carteSelect)) card.Deselect();
    }

    public void ModeTuto() => bandeauDetails.Active = false;

    public void In()
    {
        this.KillTweens();
        Active = true;
        this.MoveXTo(0, 0.35f, Ease.OutExpo);
        this.FadeAllTo(1, 0.25f).After(0.1f);
        // Active was just set, so this is the case of a zone that is not shown because of its
        // ancestors; it takes its final place at once.
        if (!ActiveInTree) this.CompleteTweens();
    }

    public void Out()
    {
        this.KillTweens();
        this.MoveXTo((IsChampi ? 20 : -20) * unit, 0.35f, Ease.InExpo).Then(() => Active = false);
        this.FadeAllTo(0, 0.15f);
        if (!ActiveInTree) this.CompleteTweens();
    }

    private void AutoIn()
    {
        if (IsChampi == HomeDeckSprite.IsChampisSelected()) In();
        else Out();
    }

    private void Init()
    {
        var all = (IsChampi ? ModelFruitsJoueur.liste_champignons : ModelFruitsJoueur.liste_fruits)!
            .FindAll(card => card.typeCarte != TypeCarte.NON_INVOQUEE);
        var found = all.FindAll(card => !card.a_decouvrir);
        var toDiscover = IsChampi ? ParamsJeu.GetChampisADecouvrir() : ParamsJeu.GetFruitsADecouvrir();

        // Take advances this counter for both lists. The collection expressions run at once and in
        // order, so it is final when the rest of the pool is switched off: with 10 pooled cards
        // and 7 taken, the last 3.
        var taken = 0;
        Cartes = [.. found.Where(card => !ModelDecksJoueur.IsInDeck(card)).Select(Take)];
        CartesADecouvrir = [.. toDiscover.OrderBy(card => card.arene).ThenBy(card => card.id).Select(Take)];
        foreach (var card in pool.Skip(taken)) card.Active = false;

        // Both numbers include the cards in the deck, although those are not shown here.
        bandeauDetails.UpdateElements(all.Count + toDiscover.Count, found.Count);
        RetrierCartes(fromBouton: false);
        AutoIn();
        if (!IsInit) this.CompleteTweens();
        IsInit = true;

        CarteDeck Take(ModelFruitJoueur model)
        {
            // The pool grows only when every card in it is taken, and never shrinks.
            if (taken == pool.Count)
            {
                pool.Add(new());
                Add(pool[^1]);
            }

            var card = pool[taken++];
            card.Init(model.id, IsChampi, posDeck: -1);
            card.Active = true;
            return card;
        }
    }

    private void ChangeTri()
    {
        bandeauDetails.UpdateTri(DetailsFruitsChampi.GetNextTri(bandeauDetails.typeTri));
        RetrierCartes(fromBouton: true);
    }

    private void RetrierCartes(bool fromBouton)
    {
        // Mushrooms keep the order of the player's list.
        if (!IsChampi) Cartes = [.. CollectionLayout.Sort(Cartes, bandeauDetails.typeTri, card => card.modelCarte!)];
        RepositionneCartes(anim: fromBouton);
    }

    private void RepositionneCartes(bool anim)
    {
        var layout = CollectionLayout.Of(
            Cartes.Count, IsChampi, [.. CartesADecouvrir.Select(card => card.modelCarte!.arene)], ModelJoueur.arene);
        // Places are matched by position, so the found cards must come first, as in the call
        // above, and Cartes must already be sorted.
        foreach (var (card, place) in Cartes.Concat(CartesADecouvrir).Zip(layout.Cards))
            card.SetPosition(place.X * unit, place.Y * unit, anim);

        bandeauADecouvrir.Active = layout.Banner is not null;
        bandeauADecouvrir.Y = (layout.Banner ?? 0) * unit;
        SeparateursArene.Clear();
        foreach (var (arena, y) in layout.Separators)
            SeparateursArene.Add(SeparateurAreneSprite.Create(arena).At(Align.Center, 0, (y - 0.15f) * unit));

        // Layout runs downwards into negative y, so a Bottom of -6 gives a height of 6 units. It
        // is stored before the event so that handlers read the new value.
        CurrentHeight = -layout.Bottom * unit;
        HeightChanged?.Invoke();
    }
}
