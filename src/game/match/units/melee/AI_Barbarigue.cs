namespace Pellomar.Game.Match.Units;

/// <summary>Falls from the sky and fights on, on foot.</summary>
public sealed class AI_Barbarigue : Fruit_Melee
{
    private const int FiguedeBarbariesol = 59;

    protected override void DecomposeFruit()
    {
        base.DecomposeFruit();
        AmenerPlusTard(1.625f, FiguedeBarbariesol, DistanceParcourueX - 0.15f, 0.01f);
    }
}
