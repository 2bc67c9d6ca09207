using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Match.Units;

namespace Pellomar.Game.Match.Fight;

/// <summary>Something that passes over a floor and meets each enemy there once.</summary>
public abstract class Passage : SyncableMobel
{
    private readonly HashSet<int> MesID = [];

    /// <summary>It belongs to the player at this device.</summary>
    public bool side { get; set; }
    public Floor Floor { get; set; }
    public int Puissance { get; set; }

    /// <summary>World units a second.</summary>
    public float Speed { get; init; } = 4;

    protected float Sens => side ? 1 : -1;

    /// <summary>Over the floor of its own side's towers.</summary>
    protected bool isOnOwnerFloor => Floor == ControllerCombat.FloorDesTours(side);

    protected void Oublier() => MesID.Clear();

    /// <summary>Goes to its floor, there at that place.</summary>
    protected void Placer(float x, float y)
    {
        Owner.SetParent(MapController.getParent(Floor), keepWorld: false);
        Owner.Position = new(x, y);
        Owner.Scale = new(Sens, 1);
    }

    /// <summary>Meets those whose middle is that near to a place of the world.</summary>
    protected void Rencontrer(Vector2 place, Vector2 rayon)
    {
        if (PartieController.Stop) return;

        // From the end: whoever is met may leave the list.
        var ennemis = ControllerCombat.Units(!side);
        for (var i = ennemis.Count - 1; i >= 0; i--)
        {
            if (i >= ennemis.Count || ennemis[i] is Fruit_Cactus or { Initialized: false }) continue;

            var ia = ennemis[i];
            if (ia.FloorFruit != Floor || MesID.Contains(ia.GetIDTemporaire)) continue;

            var ecart = Vector2.Abs(ia.Owner.WorldPosition + new Vector2(0, 0.7f) - place);
            if (ecart.X <= rayon.X && ecart.Y <= rayon.Y && Rencontre(ia)) MesID.Add(ia.GetIDTemporaire);
        }
    }

    /// <summary>False lets it pass; it may be met again.</summary>
    protected abstract bool Rencontre(Abs_IA ia);
}
