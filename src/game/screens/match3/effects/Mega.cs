using Pellomar.Game.Home;

namespace Pellomar.Game.Match3;

/// <summary>A mega effect: it sweeps the board with a ray for each piece of one colour. Nothing falls while one lives.</summary>
public sealed class Mega(Vector2 place, bool _tosuper, int _color) : Component<Element>
{
    // Longer than the swap: its two pieces are gone before the first ray.
    private const float DelaiAvantpremierRayon = 0.35f;
    private const float DelaiEntreChaqueRayon = 0.03f, afterLast = 0.2f, TimeBeforeDeath = 0.3f;
    private const float rayDuration = 0.15f, rayWidth = 74, superFuse = 0.8f;

    private readonly Element rays = new("rays");

    public static int NBMegas { get; private set; }

    public static Element Create(Vector2 place, bool toSuper, int couleur)
    {
        var effect = new Element("mega") { Position = Effects.Middle(place) };
        var core = Icons.Create("match3/mega", M3View._taillePiece * 1.2f);
        core.Add(new Mega_vrombissement());
        return effect.With(effect.Attach(new Mega(place, toSuper, couleur)).rays, Frames.Halo(M3View._taillePiece * 2), core);
    }

    protected override void OnCreate()
    {
        NBMegas++;
        Run(GestionTirs(Blasts.CreeMoiUneListeDeTargets(M3View.Cells, place, _color)));
    }

    // Here, so that one whose scene ends early counts too: the next board waits until none is left.
    protected override void OnDestroy() => NBMegas--;

    private IEnumerator<Wait> GestionTirs(List<(Coord Place, float Angle)> ListeItems)
    {
        yield return Wait.For(DelaiAvantpremierRayon);

        for (var i = ListeItems.Count - 1; i >= 0; i--)
        {
            JetDeRayon(M3View.Casesgo.At(ListeItems[i].Place), ListeItems[i].Angle);
            yield return Wait.For(DelaiEntreChaqueRayon + (i == 0 ? afterLast : 0));
        }

        yield return Owner.ScaleTo(0, 0.02f, Ease.OutExpo).After(TimeBeforeDeath);

        ControllerM3._havetoMakeExplosions = true;
        Owner.Destroy();
    }

    private void JetDeRayon(Case cible, float angle)
    {
        var beam = new Image("match3/ray")
        {
            Pivot = Align.Left,
            Size = new(0, rayWidth),
            Rotation = (int)angle,
            TakesInput = false,
        };
        rays.Add(beam);
        beam.SizeTo(new(Vector2.Distance(place, cible.pos) * M3View._taillePiece, rayWidth), rayDuration)
            .Then(() => _impactChangement(cible));
    }

    private void _impactChangement(Case cible)
    {
        cible.FaitPopMiniMegaSurmoi();
        if (_tosuper) cible._setcolor_type_alpha1(cible._item.item_color, GameRandom.Pick([PieceType.Row, PieceType.Column]));
        cible.Cell._setExploNormal(_tosuper ? superFuse : Cell._timeexplonormal);
    }
}
