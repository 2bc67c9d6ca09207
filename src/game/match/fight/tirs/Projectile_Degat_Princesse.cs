/*
 * Takes aim again every 0.05 seconds through the base class's Retarget loop, and ends itself if
 * its target is gone 2.5 seconds after the start.
 */
namespace Pellomar.Game.Match.Fight;

/// <summary>Follows its target for as long as there is one.</summary>
public sealed class Projectile_Degat_Princesse : Projectile_Degats_Simple
{
    protected override float TempsRepouling => 3.5f;

    protected override float PremiereVisee => 1f / 30;

    protected override float? ProchaineVisee => 0.05f;

    protected override float DureeDuVirage(float vol) => vol / 2;

    protected override void Initialisation()
    {
        base.Initialisation();
        // Without a target at the start, this check never runs.
        if (Destination is not null) Run(FinirSansCible());
    }

    private IEnumerator<Wait> FinirSansCible()
    {
        yield return Wait.For(2.5f);
        if (Destination is null) DoDestroyProj();
    }
}
