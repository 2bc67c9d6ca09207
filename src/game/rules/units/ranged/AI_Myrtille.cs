using Pellomar.Game.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Units;

/// <summary>Heals its own side, from behind the front line.</summary>
public sealed class AI_Myrtille : Fruit_Distance_Soin
{
    private const float laneEnd = 14.7f, halfway = 6.7f;

    public AI_Myrtille() => CantBeHealed = true;

    /// <summary>The front line is ahead, but near.</summary>
    private bool cantWalk =>
        ControllerCombat.getPosPlusAvance(_isLeft, FloorFruit, justeAuSol: !isaerien) - DistanceParcourueX is >= 0 and < 3;

    protected override void Initafter()
    {
        MaxParcours = laneEnd;
        // Nobody stands in the way of the one that flies.
        BlockingRule = isaerien ? null : new(TolBloq: 1.5f) { IsCountOnly = true };
    }

    // On foot it shoots without a target too: the shot heals the first hurt friend that it meets.
    public override void LanceProjectile(int id)
    {
        if (!isaerien || Cible is not null) Shoot(Shot!, id);
    }

    protected override void _refreshColliders()
    {
        // Where the enemy's towers stand it keeps to its own half.
        MaxParcours = _isLeft == ParamsPartie.IsHote == (FloorFruit == Floor.up) ? halfway : laneEnd;
        var isAtEnd = Actual_State == State.waiting ? DistanceParcourueX >= MaxParcours - 0.05f : DistanceParcourueX > MaxParcours;
        WaitIf(CountBlockers() > 0 || cantWalk || isAtEnd || !(isaerien ? HasDroitDeBouger() : HasDroitDeBougerSol()));
        // At the end of its way, distance no longer keeps it from healing whom it sees.
        if (DistanceParcourueX >= MaxParcours - 0.25f) monFruit.attaque_distance = 700;
        base._refreshColliders();
    }
}
