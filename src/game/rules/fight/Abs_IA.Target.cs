using Pellomar.Game.Params;
using Pellomar.Game.Units;

namespace Pellomar.Game.Fight;

// Whom it fights.
public abstract partial class Abs_IA
{
    private Collider? box;

    /// <summary>The fighter that a box belongs to, if any.</summary>
    public static Abs_IA? FruitOf(Collider other) => other.Tag is TagJ1 or TagJ2 ? other.Owner.Get<Abs_IA>() : null;

    /// <summary>Its box overlaps an axis-aligned one, given in world units.</summary>
    public bool Touches(Vector2 middle, Vector2 halfSize)
    {
        if (box is null) return false;

        var distance = Vector2.Abs(Owner.WorldPosition + box.Offset * Owner.Scale - middle);
        var range = Vector2.Abs(box.Size * Owner.Scale) / 2 + halfSize;
        return distance.X <= range.X && distance.Y <= range.Y;
    }

    /// <summary>The fighter has no living target, or no life of its own.</summary>
    protected virtual bool CheckIfTargetNull => Cible is not { monFruit.vie: > 0 } || monFruit.vie <= 0;

    /// <summary>How far in front of it another one stands, in the world.</summary>
    protected float DistanceTo(Abs_IA fighter) => (fighter.WorldX - WorldX) * Direction;

    /// <summary>False when the target can no longer be struck: it has passed, or stands right above or below.</summary>
    protected virtual bool CheckIfTargetTooNearAndNotSameStage
    {
        get
        {
            if (Cible is null) return false;

            var ahead = DistanceTo(Cible);
            if (Math.Abs(ahead) < 0.25f && Cible.monFruit.Etage != monFruit.Etage) return false;

            return ahead >= (isaerien ? 0.1f : -0.35f);
        }
    }

    /// <summary>Lets go of a target out of reach.</summary>
    protected virtual void DistanceCalcules()
    {
        if (Cible is null) return;

        var range = _isDistance ? monFruit.attaque_distance + 2 : Cible.IsTower ? 3.5f : MaxDist;
        if (Math.Abs(Cible.WorldX - WorldX) > range || Cible.FloorFruit != FloorFruit) Actual_State = State.Walking;
    }

    public virtual void PerteDeLaCible() => Actual_State = State.Walking;

    /// <summary>Takes a target and gets ready to strike.</summary>
    public void AimAt(Abs_IA target)
    {
        Cible = target;
        Actual_State = State.Loading_Attack;
    }

    /// <summary>Switches its box off and on, so that whoever stands inside enters it again.</summary>
    protected virtual void _refreshColliders()
    {
        _timerUpdateColliders = 0;
        HandleBlockers();
        if (box is null) return;

        box.Enabled = false;
        box.Enabled = true;
    }

    /// <summary>True while an enemy on foot is close ahead: summoners then stop, to keep their distance.</summary>
    public bool HasEnnemyInRangeForInvocateurs
    {
        get
        {
            foreach (var unit in ControllerCombat.Units(!_isLeft))
                if (unit.FloorFruit == FloorFruit && !unit.isaerien && !unit.isCrapauted && _distanceParcourue.X <= unit.GetDistanceXInverse
                    && Math.Abs(unit.WorldX - WorldX) < ParamsPartie.TolDistSized + 2) return true;

            return false;
        }
    }

    /// <summary>For healers: there is somebody to follow.</summary>
    protected bool HasDroitDeBouger() => CanFollow(groundOnly: false);

    /// <summary>For healers on foot: there is somebody on foot to follow.</summary>
    protected bool HasDroitDeBougerSol() => CanFollow(groundOnly: true);

    private bool CanFollow(bool groundOnly)
    {
        foreach (var unit in ControllerCombat.Units(_isLeft))
        {
            if (unit.IsTower || unit is Fruit_Cactus || unit.isAHealer || (groundOnly && unit.isaerien)) continue;
            if (unit.FloorFruit == FloorFruit ? unit._distanceParcourue.X > _distanceParcourue.X + 1 : !CantChangeAnymore) return true;
        }

        return false;
    }
}
