using Pellomar.Game.Flow;

namespace Pellomar.Game.Fight;

/// <summary>A blast: for a moment it hurts every enemy inside, each once.</summary>
public sealed class ZoneDeDegat : Component
{
    private const float ratio = 1.536f;
    private const float lifetime = 0.15f;

    // However wide it is, it stays among those of one height: it reaches all of them, and none of the others.
    private const float height = 3, middle = 0.5f;

    private static readonly Poule pool = new("Zone", static () => new("zone") { new Collider(), new ZoneDeDegat() });

    private readonly List<int> MesID = [];
    private float remaining;
    private int _puissance;
    private Floor Floor;
    private int IDFrom;
    private float PourcentDegatSurTour;
    private float Delay;

    /// <param name="width">How far it reaches to each side, in hundredths of a lane unit.</param>
    /// <param name="Delay">Above 0 its hits come a moment after the touch.</param>
    public static void Explode(
        bool isleft, Floor floor, Vector2 place, float width, int damage, int from, float towerFactor = 1, float Delay = 0)
    {
        var zone = pool.Get<ZoneDeDegat>();
        zone._puissance = damage;
        zone.Floor = floor;
        zone.IDFrom = from;
        zone.PourcentDegatSurTour = towerFactor;
        zone.Delay = Delay;
        zone.Arm(isleft, place, Math.Max(1, width) / 100 * ratio);
    }

    private void Arm(bool isleft, Vector2 place, float size)
    {
        MesID.Clear();
        remaining = lifetime;
        Owner.SetParent(MapController.getParent(Floor), keepWorld: false);
        Owner.WorldPosition = place;
        Owner.Scale = new(size);
        Owner.Tag = isleft ? Abs_Projectile.TagJ1 : Abs_Projectile.TagJ2;
        var box = Get<Collider>()!;
        box.Size = new(2 / ratio, height / size);
        box.Offset = new(0, middle / size);
        Views.Factory?.ShowBlast(Owner);
    }

    // The blast leaves a frame late: even the longest frame gives its box one chance.
    protected override void OnUpdate()
    {
        if (remaining <= 0) pool.Add(Owner);
        remaining -= Time.Delta;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (PartieController.Stop || GetNewEnemy(Owner, Floor, MesID, other) is not { } unit) return;

        var damage = unit.IsTower ? (int)(PourcentDegatSurTour * _puissance) : _puissance;
        if (Delay > 0) unit.DoHitDelayed(damage, 0.25f, IDFrom);
        else unit.Hit(damage, IDFrom: IDFrom);
    }

    /// <summary>The enemy behind a box, if it stands on the zone's floor and is met for the first time.</summary>
    internal static Abs_IA? GetNewEnemy(SceneObject zone, Floor floor, List<int> known, Collider other)
    {
        if (Abs_IA.FruitOf(other) is not { } unit || (zone.Tag == Abs_Projectile.TagJ1) == unit._isLeft) return null;
        if (unit.FloorFruit != floor || known.Contains(unit.GetIDTemporaire)) return null;

        known.Add(unit.GetIDTemporaire);
        return unit;
    }
}
