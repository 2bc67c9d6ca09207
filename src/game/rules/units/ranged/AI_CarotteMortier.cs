namespace Pellomar.Game.Units;

/// <summary>Cannot strike what is too near, and waits while somebody stands in its way.</summary>
public sealed class AI_CarotteMortier : Fruit_Distance_Degats
{
    public const float TooNear = 3;

    public AI_CarotteMortier() => BlockingRule = new(TolBloq: 1.5f);

    protected override bool CheckIfTargetTooNearAndNotSameStage => Cible is not null && Math.Abs(Cible.WorldX - WorldX) >= TooNear;
}
