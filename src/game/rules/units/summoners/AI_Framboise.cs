using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Params;
using static Pellomar.Game.Fight.GestionnairePoolingProjectile;

namespace Pellomar.Game.Units;

/// <summary>Her song wins an enemy over.</summary>
public sealed class AI_Framboise() : Fruit_Caster(TolBloq: 2)
{
    private static readonly Shot Portee = new(Pool_Proj_Song)
    {
        Muzzle = new(1, 1),
        IsUntargeted = true,
        HasPower = true,
        Sounds = [(_IDSon.TirFramboise, 1)],
    };

    /// <summary>Seconds of silence that are left after a change of floor.</summary>
    private float cantShoot;

    protected override float TimeLoading => monFruit.Power<PouvoirHypnose>().recharge_sec;

    protected override bool isReady => _load >= TimeLoading;

    protected override bool CanCast =>
        cantShoot < 0 && !IsIncapacitated && ControllerCombat.HasEnnemyOnHisFloor(_isLeft, FloorFruit, justeAuSol: true, DistanceParcourueX);

    protected override void Initafter()
    {
        base.Initafter();
        cantShoot = 0;
    }

    protected override void BehaviourFruit()
    {
        cantShoot -= Time.Delta;
        base.BehaviourFruit();
        GestionMicro();
    }

    private void GestionMicro() => View?.Micro(isReady ? 1 : Math.Min(0.99f, (_load + 0.05f) / TimeLoading));

    // Only a fighter with a target may shoot, and her song has none: she takes herself as the target until she walks again. From the
    // start of the song, since a server may order the shot a frame before her own animation gets there.
    protected override void ChangeToLoading_Attack() => Cible = this;

    public void Lancenote()
    {
        if (IsGone) return;

        _load = 0;
        Cible = this;
        sendLanceProjectile();
    }

    public override void LanceProjectile(int id) => Portee.Launch(this, id);

    protected override void DoUnSpawnEtage()
    {
        base.DoUnSpawnEtage();
        cantShoot = 1.25f;
    }
}
