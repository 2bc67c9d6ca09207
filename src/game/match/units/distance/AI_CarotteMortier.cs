namespace Pellomar.Game.Match.Units;

/// <summary>Cannot strike what is too near, and waits while somebody stands in its way.</summary>
public sealed class AI_CarotteMortier : Fruit_Distance
{
    public const float TropPres = 3;

    protected override bool CheckIfTargetTooNearAndNotSameStage => Cible is not null && Math.Abs(Cible.WorldX - WorldX) >= TropPres;

    protected override (float Rayon, bool ParTous)? Arret => (1.5f, false);
}
