using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>What stands where there is nothing, nothing yet, or nothing for this player.</summary>
public static class Placeholders
{
    /// <summary>The sleeping queen over one line.</summary>
    public static Column Empty(string text, bool onCream = true) => new(Theme.Gap, "empty")
    {
        Icons.Create("emotes/blue-sleep", 190),
        (onCream ? TextPresets.Soft(text, Theme.BodyText) : TextPresets.White(text)).AsParagraph(720),
    };

    /// <summary>The flower that turns while an answer is awaited.</summary>
    public static Image Waiting(float size = 140)
    {
        var flower = Icons.Create("icons/waiting", size);
        flower.Add(new TurnEverytime(-360));
        flower.Add(FadeOnEnable.AfterAMoment());
        return flower;
    }

    /// <summary>A padlocked pot over one line, for a page.</summary>
    public static Image Locked(string text) => Frames.Panel(Theme.ContentWidth, 520).With(
        Frames.Halo(400, Palette.MauveHalo).At(Align.Center, 0, 70),
        Icons.Create("pots/01", 260).At(Align.Center, 0, 90),
        Icons.Create(Icons.Padlock, 84).At(Align.Center, 0, 22),
        TextPresets.White(text, Theme.NameText).Within(800, 170).At(Align.Bottom, 0, 30));
}
