/*
 * Shows one player's hand in a replay without letting cards jump when the recorded order changes.
 * Each update reads the hand as card numbers, replaces only the shown numbers that have left it,
 * then redraws the places whose card differs. The order matters, since PrintFruitsReplay looks the
 * shown numbers up in the hand just read.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Hud;

/// <summary>
/// One player's hand in a replay. A card keeps its place as long as it is in the hand, whatever the order of the recording.
/// </summary>
public sealed class StackReplay(bool J1) : Component
{
    private const float size = 0.66f, step = 90;

    private readonly Stack[] cards = new Stack[MesStacks.HandSize];
    private readonly Label[] levels = new Label[MesStacks.HandSize];
    private readonly int[] shown = new int[MesStacks.HandSize];
    private readonly int[] hand = new int[MesStacks.HandSize];

    public static Element Create(bool j1)
    {
        var row = new StackReplay(j1);
        var element = new Element("cards");
        for (var i = 0; i < MesStacks.HandSize; i++)
        {
            row.levels[i] = new("", 28, "level") { Y = -Stack.FixedHeight / 2 + 20 };
            // Places 0 to 3 land at X -135, -45, 45 and 135.
            row.cards[i] = new() { Position = new((i - 1.5f) * step, -2), Active = false, Contents = { row.levels[i] } };
            element.Add(row.cards[i]);
        }

        element.Add(row);
        return element;
    }

    /// <summary>Gives each place whose card has left the hand the first card of the hand that is not shown yet.</summary>
    public static void UpdateStacksReplays(Span<int> shownCards, ReadOnlySpan<int> hand)
    {
        // The loop writes through the reference, so a number just placed counts as shown for the
        // next place and is not dealt twice. With 5, 7, 8, 9 shown and 9, 5, 6, 8 in the hand,
        // only 7 gives way, to 6.
        foreach (ref var shown in shownCards)
        {
            if (hand.Contains(shown)) continue;

            var newPlace = hand.IndexOfAnyExcept(shownCards);
            // When the hand has no other number to offer, the place keeps its old one.
            if (newPlace >= 0) shown = hand[newPlace];
        }
    }

    protected override void OnUpdate()
    {
        // An empty place is recorded as -1.
        for (var i = 0; i < hand.Length; i++) hand[i] = Fruit(i)?.num ?? -1;
        UpdateStacksReplays(shown, hand);
        PrintFruitsReplay();
    }

    private void PrintFruitsReplay()
    {
        for (var i = 0; i < cards.Length; i++)
        {
            // A number that is missing from the hand, or the -1 of an empty place, yields no fruit
            // here, so the last card stays in view.
            if (shown[i] != cards[i].monStack?.StackFruit.num && Fruit(Array.IndexOf(hand, shown[i])) is { } fruit) updateStack(i, fruit);
            cards[i].ShowNectar(PartieController.GetGauge(J1));
        }
    }

    /// <summary>
    /// A negative place gives null, so a failed search can be passed in directly. The opponent's
    /// places are counted from 1, hence the added 1.
    /// </summary>
    private ModelFruit? Fruit(int place) =>
        place < 0 ? null : J1 ? MesStacks.Hand[place]?.StackFruit : MesStacks.GetStackAIAtPosCurrent(place + 1, (false, 0));

    private void updateStack(int place, ModelFruit fruit)
    {
        var card = cards[place];
        card.Show(new(fruit));
        levels[place].Text = $"{Texts.LevelPrefix}{fruit.Level}";
        // A growth still running from an earlier card would otherwise work against the new one.
        card.KillTweens();
        card.Scale = default;
        card.ScaleTo(size, 0.25f, Ease.OutBack).After(0.45f);
    }
}
