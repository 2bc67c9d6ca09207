using Pellomar.Game.Flow;
using Pellomar.Game.Params;

namespace Pellomar.Game.Fight;

/// <summary>Where things are on the battlefield: the ends of both lanes and the parents of what stands on them.</summary>
public sealed class MapController : Component
{
    /// <summary>One floor: its zone, and the points where each side's fighters set off.</summary>
    public sealed record FloorObjects(SceneObject Zone, SceneObject SpawnLeft, SceneObject SpawnRight);

    public static MapController? instance { get; private set; }

    public required FloorObjects Bottom { get; init; }
    public required FloorObjects Top { get; init; }

    /// <summary>For effects that belong to no floor.</summary>
    public required SceneObject ParentDeTousLesFruits { get; init; }

    /// <summary>Points at the towers that have to fall. Null in headless matches.</summary>
    public SceneObject? Objectif { get; set; }

    public static SceneObject stParentTousLesFruits => Current.ParentDeTousLesFruits;

    private static MapController Current => instance ?? throw new InvalidOperationException("There is no battlefield outside a match.");

    /// <summary>The side of the player at this device is the left one.</summary>
    public static Vector2 GetPositionSpawn(bool isleft, Floor floor) => Get_transformSpawn(isleft, floor).WorldPosition;

    public static SceneObject Get_transformSpawn(bool isleft, Floor floor) => isleft ? FloorOf(floor).SpawnLeft : FloorOf(floor).SpawnRight;

    /// <summary>The parent for whatever belongs to a floor, and is hidden with it.</summary>
    public static SceneObject getParent(Floor floor) => FloorOf(floor).Zone;

    public static void CallObjectif() => instance?.Objectif?.Active = true;

    public static void CloseObjectif() => instance?.Objectif?.Active = false;

    /// <summary>Tells a side's queen that her first tower is on its way (1) or has fallen (2).</summary>
    public static void CallEmoteMyrtille(bool isleft, int emote) => MyrtilleBordure.CallEmote(top: !isleft, emote);

    public static void DoHideMyrtille(bool isleft) => MyrtilleBordure.HideMyrtille(isleft);

    protected override void OnCreate()
    {
        instance = this;
        Top.Zone.Active = ParamsPartie.PartieDoubleFloor;
        if (!ParamsPartie.PartieDoubleFloor || ParamsPartie.IsHote) return;

        // The guest sees the field from the other side, with the guest's own towers below.
        (Top.Zone.Position, Bottom.Zone.Position) = (Bottom.Zone.Position, Top.Zone.Position);
    }

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }

    private static FloorObjects FloorOf(Floor floor) => floor switch
    {
        Floor.bottom => Current.Bottom,
        Floor.up => Current.Top,
        _ => throw new ArgumentOutOfRangeException(nameof(floor), floor, null),
    };
}
