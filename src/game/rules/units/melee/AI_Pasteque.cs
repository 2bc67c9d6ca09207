using Pellomar.Game.Fight;
using Pellomar.Game.Util;

namespace Pellomar.Game.Units;

/// <summary>The ground shakes under its club. While it is stunned, a still drawing takes its place.</summary>
public sealed class AI_Pasteque : Fruit_Melee
{
    protected override void Punch(Abs_IA target)
    {
        base.Punch(target);
        CameraShake.DoShakeCamera(0.2f, 0.04f);
    }

    protected override void GestionEffetParalyzed()
    {
        base.GestionEffetParalyzed();
        View?.ShowStill(true);
    }

    protected override float GetResumePoint(float moment) => (moment + 0.1f) % 1;

    protected override void RetourLastState()
    {
        View?.ShowStill(false);
        base.RetourLastState();
    }
}
