using Pellomar.Game.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Units;

/// <summary>
/// Jumpers: they leap towards the nearest enemy of their own height and strike whom they land on. Towers take only a share of the blow.
/// </summary>
public abstract class Fruit_Distance_Degats_Inverse : Abs_IA
{
    /// <summary>Where it goes on the floor of the enemy's towers when there is no fighter to leap at.</summary>
    private const float InFrontOfTower = 8;

    /// <summary>They also leap back to a tower.</summary>
    protected override float TowerGap => -2;

    private float PourcentTours => monFruit.Power<PouvoirNinja>().pourcent_reduc_tour / 100f;

    /// <summary>Where it wants to be, on the lane as its own side counts.</summary>
    protected float PosDestination
    {
        get
        {
            var goal = -1f;
            var nearest = float.MaxValue;
            foreach (var unit in ControllerCombat.Units(!_isLeft))
            {
                if (unit.IsTower || unit is Fruit_Cactus || unit.isaerien != isaerien || unit.FloorFruit != FloorFruit || unit.isCrapauted) continue;

                var distance = Math.Abs(unit.GetDistanceXInverse - DistanceParcourueX);
                if (distance >= nearest) continue;

                goal = unit.GetDistanceXInverse;
                nearest = distance;
            }

            return goal is >= 0 and <= TailleMap ? goal : NotMyFloor ? InFrontOfTower : TailleMap;
        }
    }

    protected override void OnTriggerEnter(Collider other) => TargetOnContact(other, ContactRule.Jumper);

    protected override void HitCac()
    {
        if (Cible is not { } target) return;

        SonHitCac();
        // Before the blow, which may kill the target and take it off the field.
        if (!target.IsInvincible) target.View?.PopMomoOnMe(KindOfMomoma.Outch);
        if (monFruit.attaque_zone <= 0) target.TakeBlow(Puissance, PourcentTours, IDFrom: NumFruit);
        else
            ControllerCombat.DegatUniteProches(_isLeft, DistanceParcourueX + 0.8f, IdGrp / 2.5f * 100 + monFruit.attaque_zone + 60, Puissance,
                FloorFruit, isaerien, target.syncid, IDFrom: NumFruit, pourcentReducTour: PourcentTours);
    }
}
