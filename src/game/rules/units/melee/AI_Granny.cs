using Pellomar.Game.Audio;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;

namespace Pellomar.Game.Units;

/// <summary>Once she has been hurt, her whole side is enraged for as long as she is on the field, and a little longer.</summary>
public sealed class AI_Granny : Fruit_Melee
{
    private bool firstHit;

    protected override void Initafter() => firstHit = false;

    protected override bool LancePouvoirHit()
    {
        firstHit = true;
        return false;
    }

    protected override void GestionRage()
    {
        EnrageOwnSide();
        base.GestionRage();
    }

    protected override void UpdateDying() => EnrageOwnSide();

    private void EnrageOwnSide()
    {
        if (!firstHit) return;

        var rage = monFruit.Power<PouvoirRage>();
        var effects = PartieController.GetEffects(_isLeft);
        effects.RageSpeed = rage.pourcentage_vitesse / 100f;
        effects.RageFrequency = rage.pourcentage_frequence / 100f;
        effects.Enrage = rage.duree_apres_mort / 10f;
    }

    protected override void SonHitCac()
    {
        base.SonHitCac();
        if (Raging) SoundManager.CallSound(_IDSon.MamieSenrage);
    }
}
