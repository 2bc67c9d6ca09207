/*
 * Builds one booster row for both the shop sheet and the sheet of owned boosters: the caller
 * brings the offer and the button, and the row adds the flask, the texts and a badge. The texts
 * and the flask are settled at construction, so another offer needs a new row. Afterwards the
 * badge takes a new count through Owned and the flask can be jolted.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Island;

/// <summary>A booster's flask, what it does, and a button.</summary>
internal sealed class BoosterRow : Image
{
    private const float left = 176, textWidth = 400;
    private const int strongMultiplier = 5;

    private readonly Image flask;
    private readonly Badge ownedBadge;

    /// <param name="offer">Null for one that the shop no longer knows.</param>
    public BoosterRow(ParamOffreBooster? offer, Button button) : base(Frames.CreamRow, "booster")
    {
        // Without an offer the row still appears, with multiplier 1 and duration 0, and so with
        // the small blue flask.
        var multiplier = offer?.multiplicateur ?? 1;
        var duration = offer?.duree ?? 0;
        Fill = Fill.Sliced;
        Size = new(Theme.ContentWidth, 164);
        // Both limits differ at the edge: a multiplier of exactly 5 is already pink, while a
        // duration of exactly 3600 still gets the size 108.
        flask = Icons.Create(multiplier >= strongMultiplier ? "island/booster-pink" : "island/booster-blue", duration > 3600 ? 140 : 108)
            .CenteredOn(Align.Left, 88, 4);
        ownedBadge = new Badge(Badge.Green).CenteredOn(Align.Left, 138, -36);
        this.With(
            flask,
            ownedBadge,
            TextPresets.Brown(Texts.BoosterEffect.With("nb", multiplier), 42).OnOneLine(textWidth).AlignedLeft().At(Align.Left, left, 26),
            TextPresets.Soft(Texts.BoosterDuration.With("temps", Countdown.Duration(duration)), Theme.BodyText)
                .OnOneLine(textWidth).AlignedLeft().At(Align.Left, left, -24),
            button.CenteredOn(Align.Right, -24 - button.Width / 2, 2));
    }

    /// <summary>
    /// Zero and below reach the badge as -1, so it is not handed a count of 0.
    /// </summary>
    public int Owned { set => ownedBadge.Count = value > 0 ? value : -1; }

    public void Celebrate() => flask.Jolt();
}
