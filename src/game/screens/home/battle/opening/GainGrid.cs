using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Battle;

/// <summary>How the summary of a pot is laid out: ten cards at most, in one row or two.</summary>
/// <param name="Cards">Flowers and gems are among them, unless there are many real cards.</param>
/// <param name="Rows">Otherwise they are lines of text below.</param>
public sealed record GainGrid(IReadOnlyList<Reward> Cards, IReadOnlyList<Reward> Rows)
{
    private const int atMost = 10, many = 8, inOneRow = 3;
    private static readonly Vector2 step = new(CarteGainFruit.WIDTH + 26, CarteGainFruit.HEIGHT + 30);

    public int FirstRowCount => Cards.Count <= inOneRow ? Cards.Count : (Cards.Count + 1) / 2;

    public float Scale => Cards.Count > many || Rows.Count > 0 ? 0.8f : 1;

    public static GainGrid Of(IReadOnlyList<Reward> gains)
    {
        if (gains.Count == 0) throw new MyException("[AnimationOuverturePot] ApparitionCartes -> aucune carte...");

        var cards = gains.Where(static gain => gain.Card is not null).ToList();
        return cards.Count < many ? new(gains, []) : new([.. cards.Take(atMost)], [.. gains.Where(static gain => gain.Card is null)]);
    }

    /// <summary>From the middle of the first row.</summary>
    public Vector2 Place(int number)
    {
        var below = number >= FirstRowCount;
        var inRow = below ? Cards.Count - FirstRowCount : FirstRowCount;
        var column = below ? number - FirstRowCount : number;
        return new((column - (inRow - 1) / 2f) * step.X, below ? -step.Y : 0);
    }
}
