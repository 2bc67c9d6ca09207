/*
 * Puts the common canvas widgets on one page: a scrolled list of messages, a text entry, three
 * buttons and a grid of partly filled trophies. Widgets holds the layout and fixes every position;
 * Button, Filled and Message each hand it a fresh element without a parent. The only thing shared
 * between calls is the brown text colour, so two calls give two independent trees. Button also
 * attaches a Press, which animates the picture it was put in.
 */
using SkiaSharp;

namespace Pellomar.Gallery.Scenes;

public static class Screens
{
    private static readonly SKColor brown = new(0xff5a2d0c);

    public static SceneObject Widgets()
    {
        var messages = new Column(10) { Alignment = Align.Left, Padding = 12 };
        for (var i = 1; i <= 12; i++) messages.Add(Message(i));

        return new Canvas("Widgets")
        {
            new Image { Tint = new(0xff5a3f8f) }.FillParent(),
            new Label("Salon du club", 54) { Anchors = Align.Top, Position = new(0, -70) },
            new Image("ui/frame-cream")
            {
                Fill = Fill.Sliced,
                Size = new(600, 420),
                Position = new(0, 180),
                Contents = { new ScrollView(messages).FillParent(16, 16, 16, 16) },
            },
            new Image("ui/field")
            {
                Fill = Fill.Sliced,
                Size = new(600, 80),
                Position = new(0, -80),
                Contents = { new TextEntry("Écris à ton club") { Style = TextStyle.Plain with { Color = brown } }.FillParent(24, 8, 24, 8) },
            },
            new Row(24)
            {
                Position = new(0, -190),
                Contents = { Button("ui/button-green", "Jouer"), Button("ui/button-blue", "Partager"), Button("ui/button-red", "Non") },
            },
            new Grid(columns: 6, spacing: 14)
            {
                Position = new(0, -340),
                Contents =
                {
                    Filled(FillFrom.Left), Filled(FillFrom.Right), Filled(FillFrom.Bottom), Filled(FillFrom.Top),
                    Filled(FillFrom.Clockwise), Filled(FillFrom.CounterClockwise),
                    new Element("cell") { Size = new(80), Contents = { new Sprite("fruits/01") { Scale = new(0.3f) } } },
                },
            },
        };
    }

    /// <summary>
    /// Press is put inside the picture itself, so its Owner is the whole button and the label grows
    /// and shrinks with it.
    /// </summary>
    private static Image Button(string picture, string text) => new(picture)
    {
        Fill = Fill.Sliced,
        Size = new(180, 80),
        Contents = { new Label(text, 34) { MinFontSize = 14 }.FillParent(14, 8, 14, 12), new Press() },
    };

    /// <summary>
    /// The amount is the same for all six directions, so any difference seen in the grid comes from
    /// the direction alone.
    /// </summary>
    private static Image Filled(FillFrom from) => new("ui/trophy") { Size = new(80), FillFrom = from, FillAmount = 0.66f };

    /// <summary>
    /// The number also sets the length, number % 4 + 1 repeats: message 3 says it four times,
    /// message 4 once. The list thus mixes short and long texts under the same width.
    /// </summary>
    private static Row Message(int number) => new(12)
    {
        Padding = 6,
        Alignment = Align.Left,
        Contents =
        {
            new Image("ui/icon-friends") { Size = new(48) },
            new Label($"Message {number}: " + string.Concat(Enumerable.Repeat("encore un mot ", number % 4 + 1)), 24)
            {
                Width = 440, Alignment = Align.Left, Font = Fonts.Body, Style = TextStyle.Plain with { Color = brown },
            },
        },
    };

    /// <summary>A button gives way under the finger.</summary>
    private sealed class Press : Component
    {
        protected override void OnPointerEnter() => Owner.ScaleTo(1.05f, 0.1f);
        protected override void OnPointerExit() => Owner.ScaleTo(1, 0.1f);
        protected override void OnPointerDown() => Owner.ScaleTo(0.92f, 0.06f);
        /// <summary>
        /// Ends at 1, not at the hover size of 1.05; OutBack swings a little past 1 before it
        /// settles.
        /// </summary>
        protected override void OnPointerUp() => Owner.ScaleTo(1, 0.2f, Ease.OutBack);
    }
}
