using Pellomar.Game.Flow;
using Pellomar.Game.Session;

namespace Pellomar.Game.Fight;

/// <summary>Something that passes over a floor and meets each enemy there once.</summary>
public abstract class Hazard : SyncableMobel
{
    /// <summary>From the middle of a floor to the ends of its lane.</summary>
    protected const float HalfMap = Abs_IA.TailleMap / 2;

    private readonly HashSet<int> MesID = [];

    /// <summary>The thing belongs to the player at this device.</summary>
    public bool side { get; set; }
    public Floor Floor { get; set; }
    public int Puissance { get; set; }

    /// <summary>World units a second.</summary>
    public float Speed { get; init; } = 4;

    protected float Facing => side ? 1 : -1;

    /// <summary>How far it is past the middle of its floor, seen from its own side's end.</summary>
    protected float Progress => Owner.X * Facing;

    protected IHazardView? View => field ??= Get<IHazardView>();

    /// <summary>The thing is on the floor of its own side's towers.</summary>
    protected bool isOnOwnerFloor => Floor == ControllerCombat.FloorOfTowers(side);

    protected void Forget() => MesID.Clear();

    /// <summary>Puts the thing on its floor, this far past the middle (see <see cref="Progress"/>).</summary>
    protected void PutOnFloor(float progress, float y)
    {
        Owner.SetParent(MapController.getParent(Floor), keepWorld: false);
        Owner.Position = new(Facing * progress, y);
        Owner.Scale = new(Facing, 1);
    }

    protected void Advance(float speed) => Owner.X += Facing * speed * Time.Delta;

    /// <summary>Lets it appear out of nothing.</summary>
    protected void Grow()
    {
        var size = Owner.Scale;
        Owner.Scale = Vector2.Zero;
        Owner.ScaleTo(size, 0.3f, Ease.OutQuad);
    }

    protected void Play(Clip clip) => Owner.Attach(new Animator(clip)).Restart(clip.Name);

    /// <summary>Meets every enemy, on foot or in the air, in a strip of the floor this far ahead of the thing.</summary>
    protected void Sweep(float ahead, float halfWidth) =>
        AttackInBox(Owner.WorldPosition + new Vector2(Facing * ahead, 0), new(halfWidth, HalfMap));

    /// <summary>Meets those who touch a box of the world.</summary>
    protected void AttackInBox(Vector2 place, Vector2 halfSize)
    {
        if (PartieController.Stop) return;

        // From the end: whoever is met may leave the list.
        var enemies = ControllerCombat.Units(!side);
        for (var i = enemies.Count - 1; i >= 0; i--)
        {
            if (i >= enemies.Count || !enemies[i].Initialized) continue;

            var unit = enemies[i];
            if (unit.FloorFruit != Floor || MesID.Contains(unit.GetIDTemporaire)) continue;

            if (unit.Touches(place, halfSize) && AttaqueCible(unit)) MesID.Add(unit.GetIDTemporaire);
        }
    }

    /// <summary>False lets the enemy go, and it may be met again.</summary>
    protected virtual bool AttaqueCible(Abs_IA ia) => false;
}
