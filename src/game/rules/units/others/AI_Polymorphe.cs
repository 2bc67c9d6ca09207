using Pellomar.Game.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Units;

/// <summary>Strikes nobody, but stands up to whom it meets. The first to strike it meets a copy of itself.</summary>
public sealed class AI_Polymorphe : Abs_IA
{
    private const float flightHeight = 3;
    private bool isMuting;

    private bool IsThere => !IsGone && !IsReplaced;

    protected override bool IsAnimationLocked => isMuting;

    protected override void Initafter() => isMuting = false;

    protected override void OnTriggerEnter(Collider other) => TargetOnContact(other, ContactRule.All);

    // No blow; the short wait only keeps it from asking for one in every frame.
    protected override void Attack() => _timer = -0.2f;

    protected override void HitCac() { }

    protected override void Walk()
    {
        if (!isMuting) base.Walk();
    }

    protected override void ChangeToLoading_Attack()
    {
        if (!isMuting) base.ChangeToLoading_Attack();
    }

    protected override bool GestionFrom(int num)
    {
        if (num <= 0) return base.GestionFrom(num);

        if (!isMuting) Run(Mutate(num));
        return false;
    }

    private IEnumerator<Wait> Mutate(int num)
    {
        isMuting = true;
        var isFlyer = ModelsFruits.GetFruitByNumAndLvl(num, 1).Etage == ParamsJeu.EtageFruit.CIEL;
        var place = Owner.WorldPosition;
        _anim?.Restart(AnimationStates.Transformation);
        yield return Wait.For(isFlyer ? 1.05f : 0.75f);
        if (isFlyer && IsThere)
        {
            place = Owner.WorldPosition;
            CantRepositionne = true;
            View?.TakeOff();
            yield return Owner.MoveYTo(Owner.Y + flightHeight, 0.25f, Ease.OutQuad);
        }

        if (viesync <= 0 || cantbeswappedanymore) yield break;

        // A referee's word that it is gone often comes a frame before its own gesture ends: the wave is seen all the same.
        var wave = place + (isFlyer ? new Vector2(0, flightHeight + 0.5f) : new Vector2(Direction * 0.35f, 1.38f));
        ControllerCombat.PopuneOnde(wave, SizeFruit * 1.35f, isFlyer, _isLeft);
        if (IsThere) Transform(num);
    }

    private void Transform(int num)
    {
        var power = monFruit.Power<PouvoirMorphing>();
        ControllerCombat.RepousseUniteDevant(
            _isLeft, DistanceParcourueX, power.explosion_zone, power.pourcentage_recul_air, power.pourcentage_recul_terre,
            power.duree_etourdissement, FloorFruit);
        SummonLater(0.25f, num, PlaceOnLane - 0.15f, DistanceParcourueY, typeFruit: 1);
        CantRepositionne = false;
        Replace();
    }
}
