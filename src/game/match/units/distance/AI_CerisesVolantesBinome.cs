namespace Pellomar.Game.Match.Units;

/// <summary>Two cherries. One falls, the other flies on alone.</summary>
public sealed class AI_CerisesVolantesBinome : Fruit_Distance
{
    private const int Cerisevolanteseule = 27;

    protected override void DecomposeFruit()
    {
        base.DecomposeFruit();
        Amener(Cerisevolanteseule, delai: 0.1f);
    }
}
