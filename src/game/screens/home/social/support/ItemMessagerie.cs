/*
 * Builds a bubble sized to its text, on the right for the player's letters and on the left for the
 * support's. An unread answer gets a ReadTimer, which counts down while it runs and then reports
 * the letter as read.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>One letter in its bubble. An answer of the support counts as read once it has been shown for long enough to read it.</summary>
public sealed class ItemMessagerie : Element
{
    private const float width = 860, margin = 48, padding = 28;
    private const float secondsPerWord = 0.4f, maxReadingTime = 5;

    public ItemMessagerie() : base("letter") => Width = Theme.PageWidth;

    /// <summary>
    /// Five words take 2 seconds; thirteen would take 5.2 and are cut to 5.
    /// </summary>
    public static float ReadingTime(Message letter) => Math.Min(secondsPerWord * (letter.message ?? "").GetNumberOfWords(), maxReadingTime);

    public ItemMessagerie GenererItemMessagerie(Message letter)
    {
        var color = letter.moi ? Palette.BlueText : Palette.SoftText;
        Label[] texts =
        [
            TextPresets.Brown(letter.sujet ?? "", Theme.NameText).In(color).AlignedLeft(),
            TextPresets.Brown(letter.message ?? "").AlignedLeft(),
            TextPresets.Soft(Dates.Ago(letter.heure_expedition)).In(color).AlignedRight(),
        ];
        // Empty texts are left out, so a letter without a subject has no blank line.
        var column = new Column(8)
            .With([.. texts.Where(text => text.Text != "").Select(text => text.Plain().AsParagraph(width - 2 * margin))]);
        // Must come before the next line, which reads the column's height.
        column.Arrange();
        Height = column.Height + 2 * padding;
        this.Clear();
        Add(Frames.Create(letter.moi ? "frames/bubble-mine" : "frames/bubble-other", width, Height)
            .At(letter.moi ? Align.Right : Align.Left)
            .With(column.At(Align.Center, 0, 3)));
        if (letter is { lu: false, moi: false }) column.Add(new ReadTimer(letter));
        return this;
    }

    private sealed class ReadTimer(Message letter) : Component
    {
        private float remaining;

        /// <summary>
        /// Each enabling starts the full time again, so interrupted views do not add up.
        /// </summary>
        protected override void OnEnable() => remaining = ReadingTime(letter);

        protected override void OnUpdate()
        {
            remaining -= Time.Delta;
            if (remaining > 0) return;

            // Switched off before reporting, so the next updates do not send it again.
            Enabled = false;
            ActionsMessagerie.ValiderLectureMessage(letter.no_message);
        }
    }
}
