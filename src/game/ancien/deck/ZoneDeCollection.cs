/*
 * Builds the cards of one kind, owned then undiscovered, and lays them out in rows. UpdateElements
 * creates them on its first call or when forced, and otherwise just refreshes the owned ones.
 * RepositionneCartes hides the owned cards that are in the deck, asks Quadrillage for a plan and
 * places the rest, so it has to run again after a deck change. The two subclasses supply the
 * models, the total and the arena beyond which separators appear.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Ancien;

/// <summary>The player's cards of one kind that are not in the deck, then those still to discover, arena by arena.</summary>
public abstract class ZoneDeCollection : Element
{
    private const float trajet = 0.35f, dehors = 400 * Theme.Unite;

    private readonly PageHomeDeck page;
    private readonly bool isChampi;
    private readonly ListeFruitsZoneTri zone_tri;
    private readonly Etiquette pancarte_a_decouvrir;
    private readonly Element separateurs = new("arenes"), parentCartes = new("cartes");
    private List<CarteDeckFruit> cartes = [], cartes_a_decouvrir = [];
    private bool _isInit;

    protected ZoneDeCollection(PageHomeDeck page, bool isChampi) : base("collection")
    {
        this.page = page;
        this.isChampi = isChampi;
        zone_tri = new(isChampi, ChangeTri);
        pancarte_a_decouvrir = Etiquette.Enseigne(isChampi ? Textes.ChampisADecouvrir : Textes.FruitsADecouvrir);
        this.Avec(zone_tri.Sous(70), pancarte_a_decouvrir, separateurs, parentCartes);
    }

    protected abstract IEnumerable<ModelFruitJoueur> Possedees { get; }

    protected abstract IEnumerable<ModelFruitJoueur> ADecouvrir { get; }

    protected abstract int Total { get; }

    /// <summary>Cards to discover up to this arena have no separator.</summary>
    protected abstract int AreneAtteinte { get; }

    public void UpdateElements(bool force)
    {
        if (force || !_isInit) Init();
        foreach (var carte in cartes) carte.UpdateElements();
        // Counts the owned cards, including those hidden because they are in the deck.
        zone_tri.UpdateElement(cartes.Count, Total);
    }

    /// <returns>Its height, in units of the canvas.</returns>
    public float RepositionneCartes(bool anim)
    {
        foreach (var carte in cartes) carte.Active = !ModelDecksJoueur.IsInDeck(carte.ID, isChampi);
        var montrees = cartes.FindAll(carte => carte.Active);
        var colonnes = PlacesDeCartes.Colonnes;
        // The plan numbers its places for montrees first, then cartes_a_decouvrir, so the loop
        // below must join them in that order. Ranger also needs the arenas rising, which the sort
        // in Init ensures. Five visible cards get a row of three and a row of two.
        var plan = colonnes.Ranger(montrees.Count, cartes_a_decouvrir.ConvertAll(carte => carte.modelFruit!.arene), AreneAtteinte);
        foreach (var (i, carte) in montrees.Concat(cartes_a_decouvrir).Index()) carte.Poser(plan.Cartes[i], colonnes.Echelle, i, anim);

        pancarte_a_decouvrir.Active = plan.Pancarte is not null;
        // The plan's heights are negative going down while Sous takes a depth, hence the minus.
        // With five owned cards shown, Pancarte is -680 and the board hangs 680 deep; with nothing
        // to discover it is hidden and 0 is a mere filler.
        pancarte_a_decouvrir.Sous(-plan.Pancarte ?? 0);
        separateurs.Vider();
        foreach (var (arene, y) in plan.Separateurs) separateurs.Add(new SeparateurArene().SetArene(arene).Sous(-y));
        return plan.Hauteur;
    }

    public void In() => Glisser(0, alpha: 1, trajet);

    public void Out() => Glisser(isChampi ? dehors : -dehors, alpha: 0, fondu: 0.25f);

    public CarteDeckFruit? GetCarte(int id) => cartes.Find(carte => carte.ID == id);

    public void ReInitCarteID(int id)
    {
        if (GetCarte(id) is { } carte) carte.Init(ModelFruitsJoueur.GetCarteJoueur(id, isChampi), position: carte.pos);
    }

    public void DeselectToutesLesCartes()
    {
        foreach (var carte in cartes) carte.ModeDeselect();
    }

    private void Init()
    {
        _isInit = true;
        parentCartes.Vider();
        cartes = [.. Possedees.Select(Creer)];
        cartes_a_decouvrir = [.. ADecouvrir.OrderBy(carte => carte.arene).Select(Creer)];
        foreach (var carte in cartes)
        {
            carte.Bouton.AddClickListener(() =>
            {
                // This deselects the cards, so Deplier must come second or the card would close
                // again at once.
                page.OnSelectCarte(carte);
                PageHomeDeck.Deplier(carte);
            });
        }

        RetrierCartes(anim: false);
    }

    private CarteDeckFruit Creer(ModelFruitJoueur modele, int position)
    {
        // The class must match isChampi, because OnSelectCarte tells the kind of a card by its
        // type.
        var carte = isChampi ? new CarteDeckChampi() : new CarteDeckFruit();
        carte.Page = page;
        parentCartes.Add(carte);
        carte.Init(modele, position: position);
        if (modele.a_decouvrir) carte.ModeADecouvrir();
        return carte;
    }

    private void ChangeTri()
    {
        zone_tri.UpdateTri(ListeFruitsZoneTri.GetNextTri(zone_tri.typeTri));
        RetrierCartes(anim: true);
    }

    private void RetrierCartes(bool anim)
    {
        // OrderBy is stable: cards of equal rank keep the order of the previous sort, or at first
        // that of Possedees.
        cartes = [.. cartes.OrderBy(carte => ListeFruitsZoneTri.Rang(carte.modelFruit!, zone_tri.typeTri))];
        RepositionneCartes(anim);
    }

    private void Glisser(float x, float alpha, float fondu)
    {
        IsOutOfReach = alpha == 0;
        // Stops a slide in progress, so that a quick switch back does not leave two tweens pulling
        // different ways.
        this.KillTweens();
        this.MoveXTo(x, trajet, Ease.OutExpo);
        this.FadeAllTo(alpha, fondu);
    }
}

public sealed class HomeFruits(PageHomeDeck page) : ZoneDeCollection(page, isChampi: false)
{
    protected override IEnumerable<ModelFruitJoueur> Possedees => ModelFruitsJoueur.liste_fruits?.Where(EstUneCarte) ?? [];

    protected override IEnumerable<ModelFruitJoueur> ADecouvrir => ParamsJeu.GetFruitsADecouvrir().Where(EstUneCarte);

    protected override int Total => ParamsJeu.GetNombreCartesFruit();

    protected override int AreneAtteinte => ModelJoueur.arene;

    /// <summary>
    /// Applied to owned and undiscovered cards alike, so that neither part shows these two types.
    /// </summary>
    private static bool EstUneCarte(ModelFruitJoueur fruit) => fruit.typeCarte is not (TypeCarte.CHAMPIGNON or TypeCarte.NON_INVOQUEE);
}

public sealed class HomeChampis(PageHomeDeck page) : ZoneDeCollection(page, isChampi: true)
{
    protected override IEnumerable<ModelFruitJoueur> Possedees => ModelFruitsJoueur.liste_champignons ?? [];

    protected override IEnumerable<ModelFruitJoueur> ADecouvrir => ParamsJeu.GetChampisADecouvrir();

    protected override int Total => ParamsJeu.liste_champis.Count;

    /// <summary>
    /// Below arena 0, so each arena from 0 up gets its own separator: cards of arenas 0, 0 and 2
    /// make two.
    /// </summary>
    protected override int AreneAtteinte => -1;
}
