/*
 * Builds four pages to try by hand: buttons, linked lists, text fields and card grids. Buttons,
 * Fields and Grids lay out a canvas and finish through Page; Lists stands in the world, so it
 * brings its own camera and pointer and must call OpenGates. What the user changes is kept in
 * local variables captured by the handlers, such as the click count or the column of messages, so
 * every call starts afresh. The flags set by OpenGates are the exception: they are static and
 * outlive the scene.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Gallery.Scenes;

/// <summary>What screens are made of. Press, hold, drag.</summary>
public static class Toolkit
{
    private static readonly SKColor violet = new(0xff4c3380);
    private static readonly TextStyle brown = TextStyle.Plain with { Color = new(0xff5a2d0c) };

    /// <summary>On a canvas: at rest, beating, disabled; a counter tells the clicks.</summary>
    public static SceneObject Buttons()
    {
        var clicks = 0;
        var counter = new Label("0", 90) { Position = new(0, 380) };
        // Every button on the page shares this handler and the one counter. The scale is set to
        // 1.3 outright and not multiplied, so quick clicks do not make the number grow further and
        // further.
        void Count()
        {
            counter.Text = $"{++clicks}";
            counter.Scale = new(1.3f);
            counter.ScaleTo(1, 0.3f, Ease.OutBack);
        }

        var colours = new Grid(columns: 2, spacing: 26) { Position = new(0, 130) };
        foreach (var (colour, text) in new[]
        {
            ("green", "Jouer"),
            ("blue", "Partager"),
            ("red", "Refuser"),
            ("gold", "Ouvrir"),
            ("violet", "Choisir"),
            ("grey", "Fermé"),
        })
            colours.Add(CanvasButtons.Create(text, Count, $"ui/button-{colour}"));
        // Picks the button added last, the grey one, so grey must stay at the end of the list
        // above. The "!" relies on Create having attached a Clickable.
        colours.Children[^1].Get<Clickable>()!.clickable = false;

        var beating = CanvasButtons.Create("Continuer", Count, "ui/button-gold", 420, 130);
        beating.Position = new(0, -140);
        beating.Get<Clickable>()!.vibre = true;
        beating.Get<Clickable>()!.InScale = 1.05f;

        var round = new Row(24) { Position = new(0, -330) };
        foreach (var icon in new[] { "settings", "music", "sound", "info", "close" }) round.Add(CanvasButtons.Round($"ui/icon-{icon}", Count));

        var sizes = new Row(20) { Position = new(0, -450) };
        // The width follows the height, from 81.6 for 48 up to 187 for 110. With the gaps the row
        // is about 573 wide.
        foreach (var height in new[] { 48, 64, 80, 110 })
            sizes.Add(CanvasButtons.Create($"{height}", Count, "ui/button-blue", height * 1.7f, height));
        return Page(counter, colours, beating, round, sizes);
    }

    /// <summary>In the world: two lists of which one moves at a time; a held "plus" counts ever faster.</summary>
    public static SceneObject Lists()
    {
        OpenGates();
        // Each team takes fourteen fruits in a row from its first number: 1 to 14 on the left, 22
        // to 35 on the right.
        var (left, right) = (Team(-1.9f, 1), Team(1.9f, 22));
        // Linked both ways, because either list may be the one that is dragged; a single link
        // would tell only one of them about the other.
        left.Scroller.AddLinkedScroller(right.Scroller);
        right.Scroller.AddLinkedScroller(left.Scroller);
        // Dividing by the aspect keeps the view 7.68 wide whatever the shape of the screen. The
        // lists, 3.8 wide each and centred at -1.9 and 1.9, take up 7.6 of it.
        return new("lists")
        {
            new Camera { Background = violet, ViewHeight = 7.68f / Screen.Aspect },
            new SceneObject("pointer") { new MyClickRaycaster() },
            left.List,
            right.List,
        };
    }

    /// <summary>Texts to write: a name of twelve letters at most, and messages, sent with the enter key or the button.</summary>
    public static SceneObject Fields()
    {
        var messages = new Column(14) { Alignment = Align.BottomLeft };
        var name = new Custom_TMP_TextInput("Ton nom", 36) { MaxChar = 12 };
        // The send button lies outside the field, so pressing it would otherwise count as a click
        // that closes the field.
        var message = new Custom_TMP_TextInput("Écris à ton club", 32) { AutoCloseWhenClickedOutside = false };
        message.OnTextSend = () =>
        {
            // An empty message adds no line, and an empty name becomes "Moi". Only "" counts as
            // empty: a message of spaces is sent.
            if (message.text != "") Say(name.text == "" ? "Moi" : name.text, message.text);
            message.text = "";
        };
        Say("Margaux", "Qui joue en double ?");
        // Holds tags on purpose: what people write must appear as written, which IsPlain in Say
        // takes care of.
        Say("Barnabé", "Moi ! <b>Dans cinq minutes</b>");
        // The button receives the delegate as it is now, so OnTextSend has to be assigned before
        // this line; a handler set later would not reach the button.
        var send = CanvasButtons.Round("ui/icon-confirm", message.OnTextSend, 90);
        send.Position = new(260, -260);
        return Page(
            new Label("Salon du club", 54) { Position = new(0, 400) },
            Field(name, new(0, 300), 612),
            new Image("ui/panel")
            {
                Fill = Fill.Sliced,
                Size = new(620, 430),
                Position = new(0, 20),
                Contents = { messages.FillParent(36, 36, 36, 36) },
            },
            Field(message, new(-53, -260), 506),
            send);

        void Say(string who, string what)
        {
            messages.Add(new Label($"{who} : {what}", 28)
            {
                IsPlain = true,
                Width = 540,
                Alignment = Align.Left,
                Font = Fonts.Body,
                Style = TextStyle.Plain,
            });
            // Keeps the last seven messages: the eighth drives out the oldest. One removal is
            // enough, since each call adds one.
            if (messages.Children.Count > 7) messages.Children[0].Destroy();
        }
    }

    /// <summary>Seven cards in a frame: spread, and gathered in each corner.</summary>
    public static SceneObject Grids()
    {
        // A gap here is an upper limit. In a frame of 306 by 290 a limit of 1000 is never reached,
        // so the cards spread over the whole frame; 10 holds them together, and the alignment then
        // shows.
        var frames = new Grid(columns: 2, spacing: 24);
        foreach (var (alignment, gap) in new[]
        {
            (Align.Center, 1000),
            (Align.Center, 10),
            (Align.TopLeft, 10),
            (Align.TopRight, 10),
            (Align.BottomLeft, 10),
            (Align.BottomRight, 10),
        })
        {
            var cards = new GridLayoutGroupSpacingAuto
            {
                Alignment = alignment, MaxHorizontalSpacing = gap, MaxVerticalSpacing = gap,
            }.FillParent(14, 14, 14, 14);
            // The format 00 pads the number to two digits, so the pictures are fruits/01 to
            // fruits/07.
            for (var i = 1; i <= 7; i++)
                cards.Add(new Image("ui/card-common")
                {
                    Size = new(58, 72),
                    Contents = { new Portrait($"fruits/{i:00}").FillParent(4, 4, 4, 4) },
                });
            frames.Add(new Image("ui/panel") { Fill = Fill.Sliced, Size = new(306, 290), Contents = { cards } });
        }

        return Page(frames);
    }

    /// <summary>
    /// The violet backdrop is added first and the content after it, in the order of the arguments;
    /// keep it so, or the backdrop could cover what it should lie behind.
    /// </summary>
    private static Canvas Page(params ReadOnlySpan<Element> content)
    {
        var page = new Canvas("page") { Match = 0, Contents = { new Image { Tint = violet }.FillParent() } };
        foreach (var element in content) page.Add(element);
        return page;
    }

    private static Image Field(Custom_TMP_TextInput text, Vector2 place, float width) => new("ui/field")
    {
        Fill = Fill.Sliced,
        Size = new(width, 84),
        Position = place,
        Contents = { text.FillParent(26, 8, 26, 8) },
    };

    /// <summary>Sprites hear the pointer only while all gates are open, and nobody here opens them.</summary>
    internal static void OpenGates()
    {
        MyClickRaycaster.Enabled = MyClickRaycaster.EnabledHomeCombat = MyClickRaycaster.EnabledIFrame = true;
        MyClickRaycaster.EnabledOverlay = MyClickRaycaster.EnabledOverlayTransparent = true;
    }

    private static (SceneObject List, SpriteScrollController Scroller) Team(float x, int first)
    {
        const int members = 14;
        const float height = 8, row = 1.5f;
        var rows = new SceneObject("rows");
        // The centre of row i. The first is at 4 - 0.75 = 3.25, so its upper edge meets the top of
        // the window at 4; the last is at -16.25.
        for (var i = 0; i < members; i++) rows.Add(Member(first + i, height / 2 - row * (i + 0.5f)));

        var scroller = new SpriteScrollController { ToScroll = rows, ScrollableY = true };
        // The overflow is what does not fit in the window: 14 * 1.5 - 8 = 13. With five members or
        // fewer it would turn negative.
        scroller.SetContentOverflowY(0, members * row - height, preferMin: true);
        // The crop and the hand's collider cover the same 3.8 by 8. The collider sits on an object
        // beside the rows, not among them, so it stays in place while they scroll.
        var list = new SceneObject("list")
        {
            new Crop { Area = new(-1.9f, -height / 2, 1.9f, height / 2) },
            rows,
            new SceneObject("hand") { Position3 = new(0, 0, -0.1f), Contents = { new Collider(3.8f, height), scroller } },
        };
        // Set on the parent, so window, rows and collider shift together; everything inside is
        // laid out around 0.
        list.X = x;
        return (list, scroller);
    }

    private static Sprite Member(int fruit, float y)
    {
        // Each member captures a count of its own. It starts at 1 like the label, so the first
        // click shows 2; with ClickLong a held button calls OnClick again and again, and each call
        // adds one.
        var count = 1;
        var label = new Label("1", 40) { Position = new(0.1f, 0), Style = brown };
        var plus = new Sprite("ui/button-round")
        {
            Position = new(1.05f, 0),
            Contents = { new Sprite("ui/icon-plus") { Scale = new(0.6f), Order = 2 }, new Collider(0.8f, 0.8f) },
        };
        plus.Add(new BoutonSpriteTuned
        {
            Amplitude = 0.08f,
            ClickLong = true,
            SonAuClick = (_IDSon.BoutonPositif, 1),
            OnClick = () => label.Text = $"{++count}",
        });
        return new Sprite("ui/frame-cream")
        {
            Fill = Fill.Sliced,
            Size = new(3.5f, 1.35f),
            Y = y,
            Contents =
            {
                new Portrait(HelperImagesFruits.GetSpriteCarteFruit(fruit)) { Size = new(110), Position = new(-1, 0) },
                label,
                plus,
            },
        };
    }
}
