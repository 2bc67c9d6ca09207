namespace Pellomar.Game.Match3;

/// <summary>Picks the random colours of the pieces.</summary>
public static class ModelM3
{
    public const int _nbcouleursky = 4;

    private const int firstColorPercent = 41;

    public static int RandomColor => GameRandom.Between(1, _nbcouleursky + 1);

    /// <summary>The colour of a refill: the first comes twice as often as any other.</summary>
    public static int _getPieceRandom => GameRandom.Between(0, 100) < firstColorPercent ? 1 : GameRandom.Between(2, _nbcouleursky + 1);

    /// <summary>The trial grid column by column, which is not the order of the search's ids.</summary>
    public static ModelItemM3[] plan
    {
        get
        {
            Log.Write(" hé");
            return [.. M3View._cloneItems.All()];
        }
    }
}
