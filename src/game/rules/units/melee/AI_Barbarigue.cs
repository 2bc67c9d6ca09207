namespace Pellomar.Game.Units;

/// <summary>Falls from the sky and fights on, on foot.</summary>
public sealed class AI_Barbarigue : Fruit_Melee
{
    protected override void DecomposeFruit()
    {
        base.DecomposeFruit();
        if (!IsReplaced) SummonLater(1.625f, FruitNom.FiguedeBarbariesol, PlaceOnLane - 0.15f, y: 0.01f);
    }
}
