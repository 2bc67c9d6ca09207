using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;

namespace Pellomar.Game.Match.Fight;

/// <summary>Something that passes over a floor and meets each enemy there once.</summary>
public abstract class Passage : SyncableMobel
{
    /// <summary>From the middle of a floor to the ends of its lane.</summary>
    protected const float Bout = Abs_IA.TailleMap / 2;

    private readonly HashSet<int> MesID = [];

    /// <summary>The thing belongs to the player at this device.</summary>
    public bool side { get; set; }
    public Floor Floor { get; set; }
    public int Puissance { get; set; }

    /// <summary>World units a second.</summary>
    public float Speed { get; init; } = 4;

    protected float Sens => side ? 1 : -1;

    /// <summary>How far it is past the middle of its floor, seen from its own side's end.</summary>
    protected float Avance => Owner.X * Sens;

    protected IEnginVu? Vue => field ??= Get<IEnginVu>();

    /// <summary>The thing is on the floor of its own side's towers.</summary>
    protected bool isOnOwnerFloor => Floor == ControllerCombat.FloorDesTours(side);

    protected void Oublier() => MesID.Clear();

    /// <summary>Puts the thing on its floor, this far past the middle (see <see cref="Avance"/>).</summary>
    protected void Placer(float avance, float y)
    {
        Owner.SetParent(MapController.getParent(Floor), keepWorld: false);
        Owner.Position = new(Sens * avance, y);
        Owner.Scale = new(Sens, 1);
    }

    protected void Avancer(float vitesse) => Owner.X += Sens * vitesse * Time.Delta;

    /// <summary>Lets it appear out of nothing.</summary>
    protected void Grandir()
    {
        var taille = Owner.Scale;
        Owner.Scale = Vector2.Zero;
        Owner.ScaleTo(taille, 0.3f, Ease.OutQuad);
    }

    protected void Jouer(Clip geste) => Owner.With(new Animator(geste)).Restart(geste.Name);

    /// <summary>Meets every enemy, on foot or in the air, in a strip of the floor this far ahead of the thing.</summary>
    protected void Balayer(float devant, float demiLargeur) =>
        Rencontrer(Owner.WorldPosition + new Vector2(Sens * devant, 0), new(demiLargeur, Bout));

    /// <summary>Meets those who touch a box of the world.</summary>
    protected void Rencontrer(Vector2 place, Vector2 demiTaille)
    {
        if (PartieController.Stop) return;

        // From the end: whoever is met may leave the list.
        var ennemis = ControllerCombat.Units(!side);
        for (var i = ennemis.Count - 1; i >= 0; i--)
        {
            if (i >= ennemis.Count || !ennemis[i].Initialized) continue;

            var ia = ennemis[i];
            if (ia.FloorFruit != Floor || MesID.Contains(ia.GetIDTemporaire)) continue;

            if (ia.Touche(place, demiTaille) && AttaqueCible(ia)) MesID.Add(ia.GetIDTemporaire);
        }
    }

    /// <summary>False lets the enemy go, and it may be met again.</summary>
    protected virtual bool AttaqueCible(Abs_IA ia) => false;
}
