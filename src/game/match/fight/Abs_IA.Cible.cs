using Pellomar.Game.Match.Units;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Fight;

// Whom it fights.
public abstract partial class Abs_IA
{
    private Collider? boite;

    /// <summary>The fighter that a box belongs to, if any.</summary>
    public static Abs_IA? FruitDe(Collider other) => other.Tag is TagJ1 or TagJ2 ? other.Owner.Get<Abs_IA>() : null;

    /// <summary>Its box meets an upright box of the world.</summary>
    public bool Touche(Vector2 milieu, Vector2 demiTaille)
    {
        if (boite is null) return false;

        var ecart = Vector2.Abs(Owner.WorldPosition + boite.Offset * Owner.Scale - milieu);
        var portee = Vector2.Abs(boite.Size * Owner.Scale) / 2 + demiTaille;
        return ecart.X <= portee.X && ecart.Y <= portee.Y;
    }

    /// <summary>The fighter has no living target, or no life of its own.</summary>
    protected virtual bool CheckIfTargetNull => Cible is not { monFruit.vie: > 0 } || monFruit.vie <= 0;

    /// <summary>How far in front of it another one stands, in the world.</summary>
    protected float Ecart(Abs_IA autre) => (autre.WorldX - WorldX) * Sens;

    /// <summary>False when the target can no longer be struck: it has passed, or stands right above or below.</summary>
    protected virtual bool CheckIfTargetTooNearAndNotSameStage
    {
        get
        {
            if (Cible is null) return false;

            var devant = Ecart(Cible);
            if (Math.Abs(devant) < 0.25f && Cible.monFruit.Etage != monFruit.Etage) return false;

            return devant >= (isaerien ? 0.1f : -0.35f);
        }
    }

    /// <summary>Lets go of a target out of reach.</summary>
    protected virtual void DistanceCalcules()
    {
        if (Cible is null) return;

        var portee = _isDistance ? monFruit.attaque_distance + 2 : Cible.IsTower ? 3.5f : MaxDist;
        if (Math.Abs(Cible.WorldX - WorldX) > portee || Cible.FloorFruit != FloorFruit) Actual_State = State.Walking;
    }

    public virtual void PerteDeLaCible() => Actual_State = State.Walking;

    /// <summary>Takes a target and gets ready to strike.</summary>
    public void Viser(Abs_IA cible)
    {
        Cible = cible;
        Actual_State = State.Loading_Attack;
    }

    /// <summary>Whoever stands inside its box enters it again.</summary>
    protected virtual void _refreshColliders()
    {
        _timerUpdateColliders = 0;
        GestionBloqueurs();
        if (boite is null) return;

        boite.Enabled = false;
        boite.Enabled = true;
    }

    /// <summary>For those who call others: somebody is near enough to be worth it.</summary>
    public bool HasEnnemyInRangeForInvocateurs
    {
        get
        {
            foreach (var ia in ControllerCombat.Units(!_isLeft))
                if (ia.FloorFruit == FloorFruit && !ia.isaerien && !ia.isCrapauted && _distanceParcourue.X <= ia.GetDistanceXInverse
                    && Math.Abs(ia.WorldX - WorldX) < ParamsPartie.TolDistSized + 2) return true;

            return false;
        }
    }

    /// <summary>For healers: there is somebody to follow.</summary>
    protected bool HasDroitDeBouger() => PeutSuivre(justeAuSol: false);

    /// <summary>Those on foot follow those on foot.</summary>
    protected bool HasDroitDeBougerSol() => PeutSuivre(justeAuSol: true);

    private bool PeutSuivre(bool justeAuSol)
    {
        foreach (var ia in ControllerCombat.Units(_isLeft))
        {
            if (ia.IsTower || ia is Fruit_Cactus || ia.isAHealer || (justeAuSol && ia.isaerien)) continue;
            if (ia.FloorFruit == FloorFruit ? ia._distanceParcourue.X > _distanceParcourue.X + 1 : !CantChangeAnymore) return true;
        }

        return false;
    }
}
