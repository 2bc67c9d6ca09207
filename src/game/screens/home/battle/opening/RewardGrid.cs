using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Battle;

/// <summary>How the summary of a pot is laid out: ten cards at most, in one row or two.</summary>
/// <param name="Cards">Flowers and gems are among them, unless there are many real cards.</param>
/// <param name="Rows">Otherwise they are lines of text below.</param>
public sealed record RewardGrid(IReadOnlyList<Reward> Cards, IReadOnlyList<Reward> Rows)
{
    private const int maxCards = 10, manyCards = 8, maxInOneRow = 3;
    private static readonly Vector2 cellSize = new(CarteGainFruit.WIDTH + 26, CarteGainFruit.HEIGHT + 30);

    public int FirstRowCount => Cards.Count <= maxInOneRow ? Cards.Count : (Cards.Count + 1) / 2;

    public float Scale => Cards.Count > manyCards || Rows.Count > 0 ? 0.8f : 1;

    public static RewardGrid Of(IReadOnlyList<Reward> rewards)
    {
        if (rewards.Count == 0) throw new MyException("[AnimationOuverturePot] ApparitionCartes -> aucune carte...");

        var cards = rewards.Where(static reward => reward.Card is not null).ToList();
        return cards.Count < manyCards ? new(rewards, [])
            : new([.. cards.Take(maxCards)], [.. rewards.Where(static reward => reward.Card is null)]);
    }

    /// <summary>The place of a card, from the middle of the first row.</summary>
    public Vector2 GetPlace(int number)
    {
        var isSecondRow = number >= FirstRowCount;
        var countInRow = isSecondRow ? Cards.Count - FirstRowCount : FirstRowCount;
        var column = isSecondRow ? number - FirstRowCount : number;
        return new((column - (countInRow - 1) / 2f) * cellSize.X, isSecondRow ? -cellSize.Y : 0);
    }
}
