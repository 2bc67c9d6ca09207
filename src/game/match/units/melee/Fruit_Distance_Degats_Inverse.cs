using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Jumpers: they leap towards the nearest enemy of their own height, strike whom they land on, and spare towers.</summary>
public abstract class Fruit_Distance_Degats_Inverse : Abs_IA
{
    /// <summary>Where it goes on the floor of the enemy's towers when there is no fighter to leap at.</summary>
    private const float DevantLaTour = 8;

    /// <summary>They also leap back to a tower.</summary>
    protected override float EcartDesTours => -2;

    private float PourcentTours => monFruit.Pouvoir<PouvoirNinja>().pourcent_reduc_tour / 100f;

    /// <summary>Where it wants to be, on the lane as its own side counts.</summary>
    protected float PosDestination
    {
        get
        {
            var but = -1f;
            var ecart = float.MaxValue;
            foreach (var ia in ControllerCombat.Units(!_isLeft))
            {
                if (ia.IsTower || ia is Fruit_Cactus || ia.isaerien != isaerien || ia.FloorFruit != FloorFruit || ia.isCrapauted) continue;

                var loin = Math.Abs(ia.GetDistanceXInverse - DistanceParcourueX);
                if (loin >= ecart) continue;

                but = ia.GetDistanceXInverse;
                ecart = loin;
            }

            return but is >= 0 and <= TailleMap ? but : NotMyFloor ? DevantLaTour : TailleMap;
        }
    }

    protected override void OnTriggerEnter(Collider other) => PrendreAuContact(other, Contact.Sauteur);

    protected override void HitCac()
    {
        if (Cible is not { } cible) return;

        SonHitCac();
        // Before the blow, which may kill the target and take it off the field.
        if (!cible.IsInvincible) cible.Vue?.PopMomoOnMe(KindOfMomoma.Outch);
        if (monFruit.attaque_zone <= 0) cible.Frapper(Puissance, PourcentTours, IDFrom: NumFruit);
        else
            ControllerCombat.DegatUniteProches(_isLeft, DistanceParcourueX + 0.8f, IdGrp / 2.5f * 100 + monFruit.attaque_zone + 60, Puissance,
                FloorFruit, isaerien, cible.syncid, IDFrom: NumFruit, pourcentReducTour: PourcentTours);
    }
}
