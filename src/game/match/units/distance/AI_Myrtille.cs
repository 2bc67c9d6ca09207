using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Heals its own side, from behind the front line.</summary>
public sealed class AI_Myrtille : Fruit_Distance
{
    public AI_Myrtille() => CantBeHealed = true;

    protected override void Attack()
    {
        if (Cible is { isFullLife: false }) base.Attack();
        else Actual_State = State.Walking;
    }

    protected override void _refreshColliders()
    {
        var avance = ControllerCombat.getPosPlusAvance(_isLeft, FloorFruit, justeAuSol: !isaerien) - DistanceParcourueX;
        // Where the enemy's towers stand it keeps to its own half.
        MaxParcours = _isLeft == ParamsPartie.IsHote == (FloorFruit == Floor.up) ? 6.7f : 14.7f;
        AttendreSi(avance is >= 0 and < 3 || DistanceParcourueX > MaxParcours - 0.05f || !HasDroitDeBouger(justeAuSol: !isaerien)
            || (!isaerien && EstBloque(1.5f)));
        // At the end of its way it heals as far as it sees.
        if (DistanceParcourueX >= MaxParcours - 0.25f) monFruit.attaque_distance = 700;
        base._refreshColliders();
    }
}
