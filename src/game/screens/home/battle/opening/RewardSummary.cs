/*
 * Lays out all rewards of a pot as cards in a grid, with any remaining currencies as text rows
 * below. Prepare builds everything from a RewardGrid, then Announce brings in the title and
 * ApparitionCartes the cards and rows, one after the other. Complete jumps to the final state, and
 * Clear destroys what Prepare built. The two lists hold the cards and rows that all these steps go
 * through.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Battle;

/// <summary>Everything that a pot gave, side by side under its title.</summary>
public sealed class RewardSummary : Element
{
    private const float rowsY = -660, entryOffset = 70, interval = 0.1f;

    private readonly Label title = TextPresets.Gold(Texts.YourRewards, 72).OnOneLine(960);
    private readonly Element grid = new Element("grid") { new SortGroup() }.At(Align.Center, 0, -215);
    private readonly List<CarteGainFruit> cards = [];
    private readonly List<Label> rows = [];

    public RewardSummary() : base("summary") => this.With(title, grid);

    /// <summary>From its title's entrance until all is there.</summary>
    public float Duration => interval * cards.Count + 1;

    /// <summary>Builds the summary, still invisible.</summary>
    public void Prepare(RewardGrid layout)
    {
        // Removes the previous summary first; otherwise its cards and rows would stay and be
        // animated again.
        Clear();
        grid.Scale = new(layout.Scale);
        foreach (var (number, reward) in layout.Cards.Index())
        {
            cards.Add(CarteGainFruit.Create(reward));
            cards[^1].Position = layout.GetPlace(number);
            grid.Add(cards[^1]);
        }

        foreach (var (number, reward) in layout.Rows.Index())
        {
            var icon = Icons.InText(reward.Kind == RewardKind.Flowers ? Icons.Flower : Icons.Gem);
            var row = TextPresets.White($"<size=120%>{icon}</size> {TextPresets.Times(reward.Count)}", Theme.TitleText);
            // Centres the rows: two stand at -170 and 170, a single one at 0. They start 70 too
            // low and rise as they enter.
            row.Position = new((number - (layout.Rows.Count - 1) / 2f) * 340, rowsY - entryOffset);
            row.Look.Alpha = 0;
            rows.Add(row);
            Add(row);
        }
    }

    public void Announce()
    {
        title.Scale = new(2);
        title.ScaleTo(1, 0.2f, Ease.OutBack);
        title.FadeAllTo(1, 0.2f);
    }

    public void ApparitionCartes()
    {
        foreach (var (number, card) in cards.Index()) card.ShowDelayed(interval * number);
        foreach (var (number, row) in rows.Index())
        {
            // Rows follow the last card: with 8 cards the first starts at 1 second and the second
            // at 1.1, both done well within the Duration of 1.8.
            var delay = interval * (cards.Count + number) + 0.2f;
            row.MoveYTo(rowsY, 0.25f, Ease.OutBack).After(delay);
            row.FadeAllTo(1, 0.15f).After(delay);
        }
    }

    public void Complete()
    {
        // Stopped before the final values are set, or a running tween would overwrite them.
        title.KillTweens();
        title.Scale = Vector2.One;
        title.Look.Alpha = 1;
        foreach (var card in cards) card.ShowComplete();
        foreach (var row in rows)
        {
            row.KillTweens();
            row.Y = rowsY;
            row.Look.Alpha = 1;
        }
    }

    public void Clear()
    {
        title.KillTweens();
        title.Look.Alpha = 0;
        foreach (var row in rows) row.Destroy();
        foreach (var card in cards) card.Destroy();
        rows.Clear();
        cards.Clear();
    }
}
