/*
 * Builds the lower part of the match screen for a player who holds cards. CreateGamePanel makes
 * the gauge first, because the hand needs it, then lets CreateHand fill the podium that already
 * holds the mushrooms. The gauge goes into a zone of its own, and both zones return to the caller
 * unparented, in a BottomPanel.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

// Below, clear of the field: the next card at the left, the hand over its nectar, the mushrooms at the right.
public static partial class MatchHud
{
    /// <summary>
    /// Card i stands at x = firstCardX + i * cardSpacing: -210, then -74, then 62.
    /// </summary>
    private const float leftX = -329, rightX = 324, firstCardX = -210, cardSpacing = 136, cardsY = 194, nectarY = 52;

    /// <param name="BottomZone">What stands near the edge of the screen.</param>
    /// <param name="Podium">What stands near the field.</param>
    /// <param name="SideButtons">The buttons at the right: both mushrooms, or the controls of a replay.</param>
    private sealed record BottomPanel(Element BottomZone, Element Podium, JaugeElixir Gauge, PlayerHand? Hand, Element[] SideButtons);

    private static Element CreateZone(string name) => new(name) { Anchors = Align.Bottom };

    /// <summary>
    /// The negative margins stretch the image past its parent, by 12 at each side and 200 below.
    /// </summary>
    private static Element CreateBottomBackground() => new("background")
    {
        Anchors = Anchors.AlongBottom,
        Pivot = Align.Bottom,
        SizeDelta = new(0, RepositionnementCote.HandHeight),
        Contents = { new Image("ui/panel-bottom") { Fill = Fill.Sliced }.FillParent(left: -12, bottom: -200, right: -12) },
    };

    private static BottomPanel CreateGamePanel(DropAim aim)
    {
        var gauge = JaugeElixir.Create(PartieController.GaugeJ1, width: 470, height: 50);
        gauge.Owner.Position = new(24, nectarY);
        // Both slots must be filled before the panel is built: the ! only quiets the compiler and
        // checks nothing.
        Element[] mushrooms = [MushroomButton.Create(GestionSpells.Slot1!, 104), MushroomButton.Create(GestionSpells.Slot2!, 104)];
        mushrooms[0].Position = new(rightX, 226);
        mushrooms[1].Position = new(rightX, 92);

        var podium = CreateZone("hand");
        foreach (var mushroom in mushrooms) podium.Add(mushroom);
        var bottomZone = CreateZone("bottom");
        bottomZone.Add(gauge.Owner);
        return new(bottomZone, podium, gauge, CreateHand(podium, aim, gauge), mushrooms);
    }

    private static PlayerHand CreateHand(Element podium, DropAim aim, JaugeElixir gauge)
    {
        var hand = new PlayerHand
        {
            Cards = [.. Enumerable.Range(0, MesStacks.HandSize).Select(i => new Stack($"card {i + 1}")
            {
                Position = new(firstCardX + i * cardSpacing, cardsY),
            })],
            Next = new("next-card") { Position = new(leftX, cardsY - 20), Scale = new(0.64f), IgnoresPointer = true },
            SelecteurCarte = new("effects/glow", "glow") { Size = new(330, 410), TakesInput = false, Active = false },
            Aim = aim,
            ShownGauge = gauge,
        };
        var title = CreateLine(Texts.Next, 21, width: 84);
        title.Position = new(leftX, cardsY + 68);
        title.Style = TextStyle.Title with { Color = Palette.Lavender };
        podium.Add(hand.SelecteurCarte);
        podium.Add(title);
        podium.Add(hand.Next);
        for (var i = 0; i < hand.Cards.Length; i++)
        {
            // Each handler needs its own copy: the lambdas would share the loop's i, and after the
            // loop every card would call Take with Cards.Length, one past the last index.
            var place = i;
            podium.Add(new Image("ui/card-empty", "slot")
            {
                Size = hand.Cards[i].Size * 0.94f,
                Position = hand.Cards[i].Position,
                Alpha = 0.5f,
            });
            hand.Cards[i].Add(new OnTouch(() => hand.Take(place)));
        }

        // A loop of its own puts the cards after all the slots among the podium's children.
        foreach (var card in hand.Cards) podium.Add(card);
        // The aim comes from the caller, so building a second hand with the same one would leave
        // it two handlers.
        aim.Add(new OnTouch(hand.TakeAgain));
        return podium.Attach(hand);
    }
}
