/*
 * Runs a fighter that gives its life for one blast. Initafter starts DetectFruits, which looks
 * ahead about ten times a second and switches to Fighting; ChangeStateToFighting then raises
 * AttackDone and calls Attack, and HitEnnemy deals the blast and ends the unit. AttackDone is the
 * point of no return: it stops the search, the walk and damage from others.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Units;

/// <summary>Runs until somebody is near enough, and blows itself up.</summary>
public sealed class AI_BabyExplosif : Abs_IA
{
    private const int Mine = 61;
    private bool AttackDone;

    /// <summary>The middle of its blast, ahead of it.</summary>
    private float Portee => 2 + monFruit.attaque_distance / 140;

    protected override void Initafter()
    {
        AttackDone = CantBeMoved = CantBeParalyzed = CantSwappeEtage = cantbeInvincible = false;
        Run(DetectFruits());
    }

    private IEnumerator<Wait> DetectFruits()
    {
        while (!AttackDone)
        {
            if (!Impuissant && Actual_State is State.Walking or State.waiting && EnnemiDevant()) Actual_State = State.Fighting;
            yield return Wait.For(0.1f);
        }
    }

    private bool EnnemiDevant()
    {
        // Only a unit strictly ahead and nearer than Portee sets it off: an attaque_distance of
        // 140 gives 3 units.
        foreach (var ia in ControllerCombat.Units(!_isLeft))
            if (EstLa(ia) && !ia.isCrapauted && ia.NumFruit != Mine && ia.GetDistanceXInverse > DistanceParcourueX
                && ia.GetDistanceXInverse < DistanceParcourueX + Portee)
                return true;

        return false;
    }

    private bool EstLa(Abs_IA ia) => ia is not Fruit_Cactus && ia.FloorFruit == FloorFruit && ia.DistanceParcourueX is > -1 and < 15;

    protected override void ChangeStateToFighting()
    {
        AttackDone = CantSwappeEtage = CantBeMoved = CantBeParalyzed = true;
        Attack();
    }

    protected override void UpdateFighting() { }

    protected override void Walk()
    {
        if (!AttackDone) base.Walk();
    }

    /// <summary>
    /// The blast is centred Portee ahead, so with attaque_distance and attaque_zone both 140 it
    /// reaches from 0.7 to 5.3 units ahead. Mines and isCrapauted units, which do not set it off,
    /// are hurt too.
    /// </summary>
    public override void HitEnnemy()
    {
        foreach (var ia in ControllerCombat.Units(!_isLeft))
            if (EstLa(ia) && ia.viesync > 0
                && Math.Abs(ia.GetDistanceXInverse - DistanceParcourueX - Portee) < monFruit.attaque_zone / 140 + 1.3f)
                ia.DoHitDelayed(Puissance, 0.05f, NumFruit);

        SoundManager.CallSound(_IDSon.ExplosionCactus);
        Secousse.DoShakeCamera(0.25f, 0.042f);
        cantbeInvincible = true;
        // Its own Hit refuses damage once AttackDone is set, so the final blow has to go to the
        // base.
        base.Hit(10000);
    }

    /// <summary>Too late to stop it.</summary>
    public override void Hit(int Degats_Recus, int pouvoirID = -1, int Level = -1, int idProj = -1, int IDFrom = -1)
    {
        if (!AttackDone) base.Hit(Degats_Recus, pouvoirID, Level, idProj, IDFrom);
    }
}
