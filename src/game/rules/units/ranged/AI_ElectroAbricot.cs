using Pellomar.Game.Audio;
using Pellomar.Game.Fight;

namespace Pellomar.Game.Units;

/// <summary>Its lightning strikes at once, and stuns. While it is stunned itself, a still drawing takes its place.</summary>
public sealed class AI_ElectroAbricot : Fruit_Distance_Degats
{
    public override void LanceProjectile(int id)
    {
        if (Cible is not { } target) return;

        SoundManager.CallSound(_IDSon.ImpactEclair);
        View?.ShootLightning(target);
        target.View?.PopMomoOnMe(KindOfMomoma.Zit);
        target.Hit(Puissance, monFruit.pouvoir!.num, noLevel, IDFrom: NumFruit);
    }

    protected override void GestionEffetParalyzed()
    {
        base.GestionEffetParalyzed();
        View?.ShowStill(true);
    }

    /// <summary>A gesture that was more than half done begins anew.</summary>
    protected override float GetResumePoint(float moment)
    {
        var further = (moment + 0.1f) % 1;
        return further > 0.55f ? 0 : further;
    }

    protected override void RetourLastState()
    {
        View?.ShowStill(false);
        base.RetourLastState();
    }
}
