/*
 * Lists the owned cards of one kind that are outside the deck, followed by those still to be
 * discovered. UpdateElements is the way in: the first call, or a forced one, runs Init, which
 * reads the models, takes card views from a pool and lays them out, while a plain page change only
 * slides the zone in or out. Sorting reorders the owned cards alone. Each layout goes through
 * RepositionneCartes, which updates CurrentHeight before raising HeightChanged, so a listener
 * reads the new height.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Deck;

/// <summary>The player's fighters or mushrooms that are not in the deck, then those that are still to be discovered, by arena.</summary>
public sealed class ZoneCartes : Element
{
    private const float unite = Theme.UniteMonde;

    private readonly bool IsChampi;
    private readonly DetailsFruitsChampi bandeauDetails;
    private readonly Etiquette bandeauADecouvrir;
    private readonly Element SeparateursArene = new("arenes");
    /// <summary>
    /// The pool of card views, which only grows. Cartes and CartesADecouvrir refer to views in it,
    /// and those left over after Init are inactive.
    /// </summary>
    private readonly List<CarteDeck> reserve = [];
    private List<CarteDeck> Cartes = [], CartesADecouvrir = [];
    private bool IsInit;

    public ZoneCartes(bool isChampi) : base(isChampi ? "champis" : "fruits")
    {
        IsChampi = isChampi;
        bandeauDetails = new DetailsFruitsChampi(isChampi, ChangeTri).A(Align.Center, 0, -1.2f * unite);
        bandeauADecouvrir = BandeauADecouvrir.Creer(isChampi);
        this.Avec(bandeauDetails, bandeauADecouvrir, SeparateursArene);
    }

    /// <summary>After every layout.</summary>
    public event Action? HeightChanged;

    /// <summary>From its top to the middle of its last row.</summary>
    public float CurrentHeight { get; private set; }

    /// <param name="changed">The page has just become the current one.</param>
    public void UpdateElements(bool changed, bool forceUpdateCartes)
    {
        if (!IsInit || forceUpdateCartes) Init();
        else if (changed) AutoIn();
    }

    /// <summary>Every card is drawn again where it lies.</summary>
    public void JustUpdateContents() => Cartes.ForEach(carte => carte.UpdateCarte());

    public void MajCarte(int IDCarte) => Cartes.Find(carte => carte.modelCarte!.id == IDCarte)?.UpdateCarte();

    public void MajTriNiveau()
    {
        // Only the order by level reads a card's level, so the other orders need no new layout
        // here.
        if (bandeauDetails.typeTri == TypeTri.Niveau) RetrierCartes(fromBouton: false);
    }

    public void DeselectAutesCartes(CarteDeck? carteSelect)
    {
        // With null no card matches, so the whole pool is deselected.
        foreach (var carte in reserve.Where(carte => carte != carteSelect)) carte.Deselect();
    }

    public void ModeTuto() => bandeauDetails.Active = false;

    public void In()
    {
        this.KillTweens();
        Active = true;
        this.MoveXTo(0, 0.35f, Ease.OutExpo);
        this.FadeAllTo(1, 0.25f).After(0.1f);
        // Under an inactive ancestor the zone jumps straight to its final place and opacity.
        if (!ActiveInTree) this.CompleteTweens();
    }

    public void Out()
    {
        this.KillTweens();
        // The zone is switched off only when the slide has ended, otherwise it would vanish before
        // moving. Fighters leave to the left, mushrooms to the right.
        this.MoveXTo((IsChampi ? 20 : -20) * unite, 0.35f, Ease.InExpo).Then(() => Active = false);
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
        var toutes = (IsChampi ? ModelFruitsJoueur.liste_champignons : ModelFruitsJoueur.liste_fruits)!
            .FindAll(carte => carte.typeCarte != TypeCarte.NON_INVOQUEE);
        var trouvees = toutes.FindAll(carte => !carte.a_decouvrir);
        var aDecouvrir = IsChampi ? ParamsJeu.GetChampisADecouvrir() : ParamsJeu.GetFruitsADecouvrir();

        var prises = 0;
        // Prendre advances prises each time it runs, so both queries are turned into lists at
        // once. Left lazy, they would take further views at each enumeration, and the Skip below
        // would start from the wrong count.
        Cartes = [.. trouvees.Where(carte => !ModelDecksJoueur.IsInDeck(carte)).Select(Prendre)];
        // Rangement.De expects rising arenas, and the places it returns are matched to these cards
        // by position.
        CartesADecouvrir = [.. aDecouvrir.OrderBy(carte => carte.arene).ThenBy(carte => carte.id).Select(Prendre)];
        foreach (var carte in reserve.Skip(prises)) carte.Active = false;

        bandeauDetails.UpdateElements(toutes.Count + aDecouvrir.Count, trouvees.Count);
        RetrierCartes(fromBouton: false);
        AutoIn();
        // The first display starts with the zone already in place, without a slide.
        if (!IsInit) this.CompleteTweens();
        IsInit = true;

        CarteDeck Prendre(ModelFruitJoueur modele)
        {
            if (prises == reserve.Count)
            {
                reserve.Add(new());
                Add(reserve[^1]);
            }

            var carte = reserve[prises++];
            carte.Init(modele.id, IsChampi, posDeck: -1);
            carte.Active = true;
            return carte;
        }
    }

    private void ChangeTri()
    {
        bandeauDetails.UpdateTri(DetailsFruitsChampi.GetNextTri(bandeauDetails.typeTri));
        RetrierCartes(fromBouton: true);
    }

    private void RetrierCartes(bool fromBouton)
    {
        // Mushrooms keep the order of the model list. The cards to discover stay out of the sort,
        // since their arena order must hold.
        if (!IsChampi) Cartes = [.. Rangement.Trier(Cartes, bandeauDetails.typeTri, carte => carte.modelCarte!)];
        RepositionneCartes(anim: fromBouton);
    }

    private void RepositionneCartes(bool anim)
    {
        var rangement = Rangement.De(
            Cartes.Count, IsChampi, [.. CartesADecouvrir.Select(carte => carte.modelCarte!.arene)], ModelJoueur.arene);
        // Places come back in the same order, owned cards first, so the two sequences pair up by
        // index.
        foreach (var (carte, place) in Cartes.Concat(CartesADecouvrir).Zip(rangement.Cartes))
            carte.SetPosition(place.X * unite, place.Y * unite, anim);

        bandeauADecouvrir.Active = rangement.Bandeau is not null;
        bandeauADecouvrir.Y = (rangement.Bandeau ?? 0) * unite;
        SeparateursArene.Vider();
        foreach (var (arene, y) in rangement.Separateurs)
            SeparateursArene.Add(SeparateurAreneSprite.Creer(arene).A(Align.Center, 0, (y - 0.15f) * unite));

        // Heights run negative downwards, hence the sign. Eight owned fighters with nothing to
        // discover fill rows at -2.7 and -4.98, which gives 4.98 world units.
        CurrentHeight = -rangement.Bas * unite;
        HeightChanged?.Invoke();
    }
}
