/*
 * Draws the strike preview while a card is aimed. PlacementStackHelperUI asks DropRules for the
 * strike point, sizes and places the mark there, and lays dashes from a pool of sixteen along the
 * places that Dashes yields. Distances are reckoned in world units and turned into the element's
 * own by PointAt, so a new placement call is needed whenever the drop point moves. RemoveVortexUI
 * hides the whole guide.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;

namespace Pellomar.Game.Hud;

/// <summary>For a card that sends a whirl or a carrot ahead: where that will strike, and a dotted way from the drop to there.</summary>
public sealed class RangeGuide : Element
{
    // World units.
    private const float LargeurTrait = 1.35f, EpaisseurSelecteur = 0.75f, height = 0.35f;

    private const float DiametreVortex = 150;

    private readonly Image VortexUI = new("", "range") { KeepsShape = true, Alpha = 0.85f };
    private readonly Image[] Traits = [.. Enumerable.Range(0, 16).Select(_ => new Image("ui/dash", "line"))];

    public RangeGuide() : base("guide")
    {
        IgnoresPointer = true;
        foreach (var dash in Traits) Add(dash);
        Add(VortexUI);
    }

    /// <summary>The middles of the dashes. Past the end of the first floor they go on from the start of the other.</summary>
    public static IEnumerable<(Floor Floor, float X)> Dashes((Floor Floor, float X) start, (Floor Floor, float X) goal, float radius)
    {
        // The row stops short of the goal by the radius, so that no dash begins under the mark.
        var end = goal.X - radius;
        var isDetour = goal.Floor != start.Floor;
        // Starts half a dash beyond the selector's edge, since x is a dash's middle. From 0 to a
        // goal at 10 with radius 1.0875, end is 8.9125 and the middles are 1.425, 2.775 and so on
        // up to 8.175: six dashes.
        for (var x = start.X + EpaisseurSelecteur + LargeurTrait / 2; x < (isDetour ? Abs_IA.TailleMap : end); x += LargeurTrait)
            yield return (start.Floor, x);
        for (var x = LargeurTrait / 2; isDetour && x < end; x += LargeurTrait) yield return (goal.Floor, x);
    }

    public void PlacementStackHelperUI(ModelFruit fruit, Floor floor, float x)
    {
        // Without a strike point nothing is touched, neither the mark nor Active.
        if (DropRules.GetStrikePoint(fruit, floor, x) is not { } goal) return;

        Active = true;
        // The length of one world unit here, measured between two neighbouring points of the
        // floor; the sizes below are multiplied by it.
        var unit = (PointAt((floor, 1)) - PointAt((floor, 0))).X;
        var vortex = fruit.pouvoir as PouvoirVortex;
        // A vortex of 300 gives 1.5 * 300 / 150 = 3 world units; the carrot's mark stays at 1.5.
        var diameter = 1.5f * (vortex is null ? 1 : vortex.diametre_vortex / DiametreVortex);
        VortexUI.Source = vortex is null ? "shots/carrot" : "vehicles/vortex";
        VortexUI.Size = new(diameter * unit);
        // PointAt already lifts by height, so adding half the diameter less that height sets the
        // mark's lower edge on the floor.
        VortexUI.Position = PointAt(goal) + new Vector2(0, (diameter / 2 - height) * unit);
        VortexUI.Rotation = vortex is null ? 0 : Time.UnscaledNow * -120;

        var shown = 0;
        // Take keeps shown within the pool: a longer way loses its last dashes instead of running
        // past the array.
        foreach (var place in Dashes((floor, x), goal, diameter / 2 + LargeurTrait / 4).Take(Traits.Length))
        {
            Traits[shown].Size = new Vector2(0.8f, 0.36f) * unit;
            Traits[shown++].Position = PointAt(place);
        }

        // Dashes left over from a longer way are switched off.
        for (var i = 0; i < Traits.Length; i++) Traits[i].Active = i < shown;
    }

    public void RemoveVortexUI() => Active = false;

    private Vector2 PointAt((Floor Floor, float X) place) =>
        this.FromBattlefield(FieldGeometry.PointAt(place.Floor, place.X) + new Vector2(0, height));
}
