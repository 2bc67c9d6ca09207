/*
 * Turns a drop place into a picture at the point of impact and a row of dashes.
 * PlacementStackHelperUI asks ReglesDeDepot.Portee for the target, then lays out the places that
 * Pointilles yields. Distances are in world units and Ici converts places to canvas points, so the
 * guide follows a moving finger or camera only when the method is called again.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Hud;

/// <summary>For a card that sends a whirl or a carrot ahead: where that will strike, and a dotted way from the drop to there.</summary>
public sealed class GuideDePortee : Element
{
    // World units.
    private const float LargeurTrait = 1.35f, EpaisseurSelecteur = 0.75f, hauteur = 0.35f;

    private const float DiametreVortex = 150;

    private readonly Image VortexUI = new("", "portee") { KeepsShape = true, Alpha = 0.85f };
    private readonly Image[] Traits = [.. Enumerable.Range(0, 16).Select(_ => new Image("ui/pointille", "trait"))];

    public GuideDePortee() : base("guide")
    {
        IsOutOfReach = true;
        foreach (var trait in Traits) Add(trait);
        Add(VortexUI);
    }

    /// <summary>The middles of the dashes. Past the end of the first floor they go on from the start of the other.</summary>
    public static IEnumerable<(Floor Voie, float X)> Pointilles((Floor Voie, float X) depart, (Floor Voie, float X) but, float rayon)
    {
        var fin = but.X - rayon;
        var detour = but.Voie != depart.Voie;
        // From x 2 to a target at 12 with radius 1.0875, the end is 10.9125 and the middles run
        // from 3.425 to 10.175: six dashes. If the floor changes, this loop runs to TailleMap and
        // the next starts at 0.675.
        for (var x = depart.X + EpaisseurSelecteur + LargeurTrait / 2; x < (detour ? Abs_IA.TailleMap : fin); x += LargeurTrait)
            yield return (depart.Voie, x);
        for (var x = LargeurTrait / 2; detour && x < fin; x += LargeurTrait) yield return (but.Voie, x);
    }

    public void PlacementStackHelperUI(ModelFruit fruit, Floor voie, float x)
    {
        if (ReglesDeDepot.Portee(fruit, voie, x) is not { } but) return;

        Active = true;
        var unite = (Ici((voie, 1)) - Ici((voie, 0))).X;
        var vortex = fruit.pouvoir as PouvoirVortex;
        var diametre = 1.5f * (vortex is null ? 1 : vortex.diametre_vortex / DiametreVortex);
        VortexUI.Source = vortex is null ? "tirs/carotte" : "engins/vortex";
        VortexUI.Size = new(diametre * unite);
        // Ici has already added hauteur; taking it off here leaves the picture half its diameter
        // above the lane.
        VortexUI.Position = Ici(but) + new Vector2(0, (diametre / 2 - hauteur) * unite);
        VortexUI.Rotation = vortex is null ? 0 : Time.UnscaledNow * -120;

        var montres = 0;
        foreach (var place in Pointilles((voie, x), but, diametre / 2 + LargeurTrait / 4).Take(Traits.Length))
        {
            Traits[montres].Size = new Vector2(0.8f, 0.36f) * unite;
            Traits[montres++].Position = Ici(place);
        }

        // The dashes are reused, so those left from a longer way must be hidden. A way needing
        // more than 16 is cut short.
        for (var i = 0; i < Traits.Length; i++) Traits[i].Active = i < montres;
    }

    public void RemoveVortexUI() => Active = false;

    private Vector2 Ici((Floor Voie, float X) place) => this.Devant(SurLeTerrain.Place(place.Voie, place.X) + new Vector2(0, hauteur));
}
