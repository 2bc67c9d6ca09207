namespace Pellomar.Game.Fight;

/// <summary>
/// Flies ahead and strikes the first enemy in its way. Just after its start it turns once, towards the place where its target is then: if
/// the target moves on or dies, the shot may hit another enemy.
/// </summary>
public class Projectile_Degats_Simple : Abs_Projectile
{
    /// <summary>The dead are moved far off the field: a target beyond this distance is one of them.</summary>
    protected const float outsideWorld = 1000;

    /// <summary>Above the feet of its target.</summary>
    protected const float bodyHeight = 0.44f;

    private bool bDoneTargetting;
    private Vector2 vPosDest;

    /// <summary>The shot takes aim again and again, unless its target has become a toad.</summary>
    public bool RetargetLoop { get; init; }

    protected override float TempsRepouling => 5.5f;

    protected virtual float AimHeight => bodyHeight;

    /// <summary>The share of its flight after which it first turns.</summary>
    protected virtual float FirstAimShare => 1f / 18;

    /// <summary>Seconds until it takes aim again; null when it does not.</summary>
    protected virtual float? AimInterval => RetargetLoop && fruit_cible is { isCrapauted: false } ? 0.1f : null;

    protected virtual float TurnDuration(float flight) => flight * 8 / 9;

    protected override void Initialisation()
    {
        bDoneTargetting = false;
        vPosDest = Vector2.Zero;
    }

    protected override void Deplacement()
    {
        if (!bDoneTargetting && Destination is { } feet)
        {
            bDoneTargetting = true;
            vPosDest = feet + new Vector2(0, AimHeight);
            Run(Retarget(GetFlightTime(vPosDest, _speed) * FirstAimShare));
        }

        if (Math.Abs(vPosDest.X) > outsideWorld) DoDestroyProj();
        Advance(_speed);
        CheckHeight();
    }

    private IEnumerator<Wait> Retarget(float first)
    {
        for (float? delay = first; delay is { } wait; delay = AimInterval)
        {
            yield return Wait.For(wait);
            if (Destination is not { } feet) yield break;

            vPosDest = feet + new Vector2(0, AimHeight);
            Turn(vPosDest, TurnDuration(GetFlightTime(vPosDest, _speed)), Ease.OutQuad);
        }
    }
}

/// <summary>Bursts into an effect of its own, without a sound.</summary>
public sealed class ProjectileDegatSimpleWithFXCollision : Projectile_Degats_Simple
{
    protected override void Burst() { }
}
