using Pellomar.Game.Home;

namespace Pellomar.Game.Match3;

/// <summary>A mega effect: it sweeps the board with a ray for each piece of one colour. Nothing falls while one lives.</summary>
public sealed class Mega(Vector2 place, bool _tosuper, int _color) : Component<Element>
{
    // Longer than the swap: its two pieces are gone before the first ray.
    private const float DelaiAvantpremierRayon = 0.35f;
    private const float DelaiEntreChaqueRayon = 0.03f, apresLeDernier = 0.2f, TimeBeforeDeath = 0.3f;
    private const float dureeDuRayon = 0.15f, largeurDuRayon = 74, mecheDUneSuper = 0.8f;

    private readonly Element rayons = new("rayons");

    public static int NBMegas { get; private set; }

    public static Element Creer(Vector2 place, bool tosuper, int couleur)
    {
        var effet = new Element("mega") { Position = Effets.Milieu(place) };
        var coeur = Icones.Creer("match3/mega", M3View._taillePiece * 1.2f);
        coeur.Add(new Mega_vrombissement());
        return effet.Avec(effet.With(new Mega(place, tosuper, couleur)).rayons, Cadres.Halo(M3View._taillePiece * 2), coeur);
    }

    protected override void OnCreate()
    {
        NBMegas++;
        Run(GestionTirs(Souffles.CreeMoiUneListeDeTargets(M3View.Cellules, place, _color)));
    }

    // Here, so that one whose scene ends early counts too: the next board waits until none is left.
    protected override void OnDestroy() => NBMegas--;

    private IEnumerator<Wait> GestionTirs(List<(Coord Place, float Angle)> ListeItems)
    {
        yield return Wait.For(DelaiAvantpremierRayon);

        for (var i = ListeItems.Count - 1; i >= 0; i--)
        {
            JetDeRayon(M3View.Casesgo.At(ListeItems[i].Place), ListeItems[i].Angle);
            yield return Wait.For(DelaiEntreChaqueRayon + (i == 0 ? apresLeDernier : 0));
        }

        yield return Owner.ScaleTo(0, 0.02f, Ease.OutExpo).After(TimeBeforeDeath);

        ControllerM3._havetoMakeExplosions = true;
        Owner.Destroy();
    }

    private void JetDeRayon(Case cible, float angle)
    {
        var rayon = new Image("match3/rayon")
        {
            Pivot = Align.Left,
            Size = new(0, largeurDuRayon),
            Rotation = (int)angle,
            TakesInput = false,
        };
        rayons.Add(rayon);
        rayon.SizeTo(new(Vector2.Distance(place, cible.pos) * M3View._taillePiece, largeurDuRayon), dureeDuRayon)
            .Then(() => _impactChangement(cible));
    }

    private void _impactChangement(Case cible)
    {
        cible.FaitPopMiniMegaSurmoi();
        if (_tosuper) cible._setcolor_type_alpha1(cible._item.item_color, GameRandom.Of([TypePiece.Ligne, TypePiece.Colonne]));
        cible.Cellule._setExploNormal(_tosuper ? mecheDUneSuper : Cellule._timeexplonormal);
    }
}
