namespace Pellomar.Game;

/// <summary>Two cherries. One falls, the other flies on alone.</summary>
public sealed class AI_CerisesVolantesBinome : Fruit_Distance
{
    private const int Cerisevolanteseule = 27;

    protected override void DecomposeFruit()
    {
        base.DecomposeFruit();
        MultiplayerEventsManager.SendPopFruit(Cerisevolanteseule, 0.1f, GetLvl, syncid, _isLeft, 0, -1, -1, -1, false, FloorFruit, null, -1, 0);
    }
}
