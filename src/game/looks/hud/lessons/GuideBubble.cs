/*
 * Shows the text held by MyrtilleBordure in a bubble beside the player's queen. OnUpdate polls
 * that shared state, so nobody calls the bubble directly: a changed text pops it in, and null
 * shrinks it away. Touches go back to MyrtilleBordure, whose flags decide what can be touched.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>
/// What our queen says from her cloud, between the floors. A bubble that holds up the match closes by itself, unless a touch keeps it open
/// until the next touch.
/// </summary>
public sealed class GuideBubble : Component
{
    public static readonly TextStyle Ink = TextStyle.Plain with { Color = Palette.Violet };

    private const float maxWidth = 540, margin = 30;

    private readonly Image bubble = new("ui/bubble", "bubble") { Fill = Fill.Sliced, Pivot = Align.BottomLeft, Scale = default };
    private readonly Label TexteBulle = new("", 29, "text") { Width = maxWidth, Style = Ink, Y = 18 };
    private readonly Label TexteCliquezPourContinuer = new(Texts.TouchToGoOn, 26, "invitation") { Anchors = Align.Bottom, X = 60 };
    private readonly Image touchZone = CanvasButtons.CreateClickArea(MyrtilleBordure.CloseTexteMyrtille, Palette.TransparentWhite, _IDSon.none);
    /// <summary>
    /// The text that the bubble was last laid out for; null while it is hidden, which matches its
    /// initial scale of zero.
    /// </summary>
    private string? shownText;

    public static Element Create()
    {
        var guide = new GuideBubble();
        guide.bubble.Add(guide.TexteBulle);
        guide.bubble.Add(guide.TexteCliquezPourContinuer);
        guide.bubble.Add(new OnTouch(MyrtilleBordure.Cliquez));
        return new Element("guide") { guide.bubble, guide.touchZone, guide }.FillParent();
    }

    protected override void OnUpdate()
    {
        bubble.IgnoresPointer = !MyrtilleBordure.open;
        touchZone.Active = MyrtilleBordure.clikopen;
        TexteCliquezPourContinuer.Active = MyrtilleBordure.clikopen;
        // The invitation pulses between 0.2 and 1, about once in 0.9 seconds.
        TexteCliquezPourContinuer.Look.Alpha = 0.6f + 0.4f * MathF.Sin(Time.Now * 7);
        if (shownText == MyrtilleBordure.Text) return;

        shownText = MyrtilleBordure.Text;
        // A bubble still growing or shrinking would otherwise go on changing the scale against the
        // new animation.
        bubble.KillTweens();
        if (shownText is null)
        {
            bubble.ShrinkAway();
            return;
        }

        TexteBulle.Text = shownText;
        // Measured after the text is set. A text 300 wide and 40 high gives 360 by 124, the least
        // height; above 58 the height grows with the text.
        bubble.Size = new(TexteBulle.TextWidth + 2 * margin, Math.Max(124, TexteBulle.TextHeight + 66));
        bubble.Position = ((Element)Owner).FromBattlefield(QueenAtEdge.GetPosition(isMine: true) + new Vector2(0.6f, 0.1f));
        bubble.PopIn(duration: 0.2f).After(0.1f);
    }
}
