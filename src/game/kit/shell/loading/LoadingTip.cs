/*
 * Shows the picture, name and description of a random card on a plate. A ticker counts down six
 * seconds of unscaled time and then swaps the card; a click swaps it early.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Shell;

/// <summary>Introduces a card to those who wait; touched, the next one.</summary>
public sealed class LoadingTip : Image
{
    private const float duration = 6;
    /// <summary>
    /// Each number is also an index into the names and the descriptions, so both must reach 37.
    /// </summary>
    private static readonly int[] introducedCards = [.. Enumerable.Range(1, 37)];

    private readonly Image face = new("") { Anchors = Align.Left, Position = new(66, 0), Size = new(104), KeepsShape = true };
    private readonly Label text = new(size: 20)
    {
        Alignment = Align.Left,
        Font = Fonts.Body,
        Style = TextStyle.Plain with { Color = Palette.Brown },
        MinFontSize = 14,
    };

    public LoadingTip() : base("ui/frame-cream", "tip")
    {
        Fill = Fill.Sliced;
        Size = new(600, 118);
        Add(face);
        Add(text.FillParent(130, 20, 24, 14));
        Add(new Ticker());
    }

    private void ShowNext()
    {
        // Drawn anew each time, so the same card can come twice running.
        var fruit = VisualRandom.Pick(introducedCards);
        face.Source = HelperImagesFruits.GetSpriteCarteFruit(fruit);
        text.Text = $"<b>{ModelTexte.GetTexte(ModelTexte.NOMS_FRUITS[fruit])}</b>\n{ModelTexte.GetTexte(ModelTexte.DESCRIPTIONS_FRUITS[fruit])}";
    }

    private sealed class Ticker : Component<LoadingTip>
    {
        private float remaining;

        // Begins with a new tip: the last one may be in another language.
        protected override void OnEnable() => remaining = 0;

        protected override void OnUpdate()
        {
            if ((remaining -= Time.UnscaledDelta) <= 0) Change();
        }

        protected override void OnClick() => Change();

        private void Change()
        {
            // A click restarts the countdown too, so the card it brings gets its full six seconds.
            remaining = duration;
            Owner.ShowNext();
        }
    }
}
