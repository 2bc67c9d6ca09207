/*
 * Turns towards its target every 0.05 seconds until Destination is null, which ends the base
 * class's Retarget loop.
 */
namespace Pellomar.Game.Fight;

/// <summary>Follows its target for as long as there is one.</summary>
public sealed class Projectile_Degat_Princesse : Projectile_Degats_Simple
{
    protected override float TempsRepouling => 3.5f;

    protected override float FirstAimShare => 1f / 30;

    /// <summary>
    /// Does not look at isCrapauted, so unlike the base class it keeps following a toad.
    /// </summary>
    protected override float? AimInterval => 0.05f;

    protected override float TurnDuration(float flight) => flight / 2;

    protected override void Initialisation()
    {
        base.Initialisation();
        if (Destination is not null) Run(FinishWithoutTarget());
    }

    private IEnumerator<Wait> FinishWithoutTarget()
    {
        yield return Wait.For(2.5f);
        // Checked just once, 2.5 seconds after the start.
        if (Destination is null) DoDestroyProj();
    }
}
