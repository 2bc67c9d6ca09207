/*
 * Tests labels and text fields, from measuring and tags to the keys that edit. Label tests mostly
 * read the measures straight from the object, without a stage. Field tests call Open, which adds a
 * field to a stage and clicks into it, then type and press keys and compare the value and the
 * caret. What can be judged by its painting alone is rendered, and PaintedRows counts the rows
 * that show something.
 */
using SkiaSharp;

namespace Pellomar.Tests.Engine;

public class TextTests
{
    [Fact]
    public void Measures_follow_the_text_at_once()
    {
        var label = new Label("un mot", 30);
        var (width, height) = (label.TextWidth, label.TextHeight);
        Assert.Equal((width, height), (label.Width, label.Height));

        label.Text = "un mot et beaucoup d'autres";
        Assert.True(label.TextWidth > 3 * width);
        Assert.Equal(1, label.LineCount);

        // At one and a half times the width of "un mot" the longer text needs several lines, and
        // the height grows by one line height for each.
        label.Width = width * 1.5f;
        Assert.True(label.TextWidth <= label.Width);
        Assert.True(label.LineCount >= 3);
        Assert.Equal(label.LineCount * height, label.Height, 0.1f);
    }

    /// <summary>
    /// Known tags vanish from the visible text, even when unclosed or closed without an opening. An
    /// unknown name, or a value that cannot be read as in &lt;color=bleu&gt;, leaves the tag
    /// standing as text.
    /// </summary>
    [Theory]
    [InlineData("<b>fort</b> et <i>penché", "fort et penché")]
    [InlineData("a<br>b", "a\nb")]
    [InlineData("<uppercase>été</uppercase> été", "ÉTÉ été")]
    [InlineData("<color=#11FE00>vert</color><color=#FD6DEAFF>rose", "vertrose")]
    [InlineData("<size=75%>petit</size> <size=20>autre</size> <mspace=17px>1:11", "petit autre 1:11")]
    [InlineData("<font=\"BubCyrilic SDF\" material=\"BubCyrilic_1\">Go !", "Go !")]
    [InlineData("12 <sprite=2><sprite=\"sprite_iac\" index=7> gemmes", "12  gemmes")]
    [InlineData("<nobr>2 j 3 h</nobr>", "2 j 3 h")]
    [InlineData("</b>fermé d'avance</i>", "fermé d'avance")]
    [InlineData("1 < 2 <3 <coeur> <b x> <color=bleu>", "1 < 2 <3 <coeur> <b x> <color=bleu>")]
    public void Tags_are_read_and_all_else_is_text(string text, string seen)
    {
        // Non-breaking spaces are turned into ordinary ones before comparing, because <nobr> may
        // put them into the visible text.
        Assert.Equal(seen, new Label(text).VisibleText.Replace('\u00a0', ' '));
        Assert.Equal(text, new Label(text) { IsPlain = true }.VisibleText);
    }

    [Fact]
    public void Tags_change_the_room_that_a_text_takes()
    {
        float Width(string text) => new Label(text, 40).TextWidth;

        Assert.Equal(2 * Width("mot"), Width("<size=200%>mot"), 0.5f);
        Assert.Equal(Width("mot"), Width("<size=200%></size>mot"), 0.5f);
        // With a fixed advance of 50, the four characters of "1:11" take 200 whatever their own
        // widths. A sprite takes as much room as the font size, 40.
        Assert.Equal(4 * 50, Width("<mspace=50px>1:11"), 0.5f);
        Assert.Equal(Width("mot") + 40, Width("<sprite=2>mot"), 0.5f);
    }

    [Fact]
    public void A_text_kept_on_one_line_is_not_broken()
    {
        var label = new Label("encore <nobr>3 j 12 h</nobr>", 30);
        // Ten less than the full width forces a break. The kept part has spaces of its own, yet
        // the break must fall before it, so it becomes the widest line.
        label.Width = label.TextWidth - 10;
        Assert.Equal(2, label.LineCount);
        Assert.Equal(new Label("3 j 12 h", 30).TextWidth, label.TextWidth, 1f);
    }

    [Fact]
    public void A_text_shrinks_to_its_rectangle_without_breaking_words()
    {
        var label = new Label("Anticonstitutionnellement parlant", 60) { Size = new(300, 100), MinFontSize = 8 };
        // The lower bound shows that the text shrinks no further than it must, and the two lines
        // that the long word stays whole.
        Assert.InRange(label.TextWidth, 200, 300);
        Assert.InRange(label.TextHeight, 0, 100);
        Assert.Equal(2, label.LineCount);

        label.Text = "Oui";
        // The fit starts again from the full size, so a short text is not left at the size of the
        // long one.
        Assert.Equal(60, label.FittedSize);
    }

    [Fact]
    public void A_line_too_long_at_its_smallest_size_ends_within_its_room()
    {
        var label = new Label("Wilhelmina la Grande de la Forêt Profonde", 30) { Wraps = false, MinFontSize = 24, Size = new(200, 40) };
        // Even at 24 the name is wider than 200, and wrapping is off, so it is cut; the shorter
        // one below fits.
        Assert.True(label.IsCut);
        Assert.InRange(label.TextWidth, 150, 200);
        Assert.Equal(1, label.LineCount);

        label.Text = "Wilhelmina";
        Assert.False(label.IsCut);
    }

    [Theory]
    [InlineData("\ud83d seul \ude80\ud83d")]
    [InlineData("\u202eà l'envers\u0000 \u200d\u2642\ufe0f")]
    [InlineData("<size=-5><size=NaN><mspace=1e30px><size=%>")]
    [InlineData("\r\n\r\n")]
    [InlineData("\u2068a\n\u2069")]
    [InlineData("a\n\u0323")]
    [InlineData("")]
    public void Nothing_that_players_write_breaks_a_text(string text)
    {
        foreach (var plain in new[] { true, false })
            Assert.True(new Label(text) { IsPlain = plain, Size = new(40, 40), MinFontSize = 5 }.TextHeight >= 0);

        using var stage = new Stage();
        using var renderer = new Renderer();
        var entry = Open(stage);
        stage.Type(text);
        for (var i = 0; i < text.Length; i++)
        {
            // Selects one UTF-16 unit at a time, so a selection may begin or end inside a
            // surrogate pair, and renders each step.
            entry.TextInput.Select(i, i + 1);
            stage.Step();
            renderer.Capture(stage, 0.1f).Dispose();
        }
    }

    [Fact]
    public void A_letter_keeps_four_of_its_accents_and_the_rest_lie_over_no_other_text()
    {
        using var stage = new Stage();
        var label = new Label();
        stage.Add(new Canvas { label });
        int Rows(int accents)
        {
            label.Text = "e" + new string('\u0301', accents);
            stage.Step();
            return PaintedRows(stage);
        }

        Assert.True(Rows(3) < Rows(4));
        // A fifth accent and those after it paint nothing more, so 300 look like 4.
        Assert.Equal(Rows(4), Rows(300));
    }

    [Fact]
    public void Letters_that_reach_far_are_seen_for_half_a_line_beyond_their_text()
    {
        using var stage = new Stage();
        // A low line stands for those scripts whose letters hang below each other: their fonts are not everywhere.
        var label = new Label("E\u0301\u0301\u0301\u0301", 60) { LineSpacing = 0.4f };
        stage.Add(new Canvas { label });
        stage.Step();

        // The picture is half as large.
        var line = label.TextHeight * label.World.M22 / 2;
        // One line of text with half a line above and below makes two lines at most; below one,
        // the accents would be cut off at the label's edge.
        Assert.InRange(PaintedRows(stage), line, 2 * line);
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(1)]
    public void The_caret_of_an_empty_text_is_as_high_as_that_before_a_letter(float alignment)
    {
        using var stage = new Stage();
        var entry = Open(stage);
        entry.Alignment = new(0, alignment);
        // Typing and deleting a space leaves the field empty. A space paints nothing, so in both
        // counts the caret is what is seen, with one row allowed for rounding.
        stage.Type(" ").Press(Key.Backspace);
        var empty = PaintedRows(stage);

        stage.Type(" ").Press(Key.Home);
        Assert.InRange(empty, PaintedRows(stage) - 1, PaintedRows(stage) + 1);
    }

    [Fact]
    public void The_hook_hears_of_different_texts_only_and_may_set_one_itself()
    {
        var heard = new List<string>();
        var label = new Label("avant");
        label.TextChanged = text =>
        {
            heard.Add(text);
            // Setting the text inside the hook calls it once more with "vu"; that second call sets
            // an equal text, which ends the recursion.
            label.Text = "vu";
        };

        label.Text = "avant";
        label.Text = "après";
        Assert.Equal(["après", "vu"], heard);
        Assert.Equal("vu", label.VisibleText);
    }

    [Fact]
    public void Typing_edits_at_the_caret_and_over_the_selection()
    {
        using var stage = new Stage();
        var entry = new TextEntry("nom", 30) { Width = 400 };
        stage.Add(new Canvas { entry });
        entry.TextInput.MaxLength = 12;
        entry.TextInput.Filter = text => text.Replace("<", "").Replace(">", "");
        stage.Step();
        Assert.True(entry.Hint.Active);

        stage.Click(540, 960).Type("<b>Zoé 👩‍🚀");
        Assert.Equal("bZoé 👩‍🚀", entry.Value);
        Assert.False(entry.Hint.Active);
        Assert.True(Device.KeyboardHeight > 0);

        // Backspace removes the whole joined emoji, leaving "bZoé ". Delete and "C" make it "CZoé
        // ", 5 characters, so 7 of the new text fit into the 12.
        stage.Press(Key.Backspace).Press(Key.Home).Press(Key.Delete).Type("C").Press(Key.End).Type("et la suite, trop longue");
        Assert.Equal("CZoé et la s", entry.Value);

        Input.KeyDown(Key.Control);
        stage.Press(Key.A).Press(Key.X);
        Assert.Equal("", entry.Value);
        // The first paste fills the 12 characters again, so the second finds no room.
        stage.Press(Key.V).Press(Key.V);
        Assert.Equal("CZoé et la s", entry.Value);

        // A click outside the field closes the keyboard, and what is typed afterwards goes
        // nowhere.
        stage.Click(540, 100);
        Assert.Equal(0, Device.KeyboardHeight);
        stage.Type("perdu");
        Assert.Equal("CZoé et la s", entry.Value);
    }

    [Fact]
    public void A_key_at_which_something_fails_is_spent_all_the_same()
    {
        using var stage = new Stage();
        var (entry, errors) = (Open(stage), 0);
        stage.OnError = _ => ++errors > 0;
        entry.TextInput.Changed += static () => throw new InvalidOperationException();

        stage.Type("a").Type("b").Press(Key.Backspace);

        // The handler fails at all three keys, yet each edit is applied once: a, ab, then a again.
        Assert.Equal(("a", 3), (entry.Value, errors));
    }

    /// <summary>The field breaks the text after "two" and after "three".</summary>
    [Theory]
    [InlineData("Home", "one two three |four")]
    [InlineData("Up Home", "one two |three four")]
    [InlineData("Up End", "one two three| four")]
    [InlineData("Up Up Up", "|one two three four")]
    [InlineData("Up Up End Down", "one two three| four")]
    [InlineData("Up End Down Down", "one two three four|")]
    [InlineData("Control+Home", "|one two three four")]
    [InlineData("Backspace Backspace Control+Z", "one two three four|")]
    [InlineData("Control+Backspace Control+Z Control+Z", "one two three |")]
    [InlineData("Control+Backspace Control+Z Control+Y", "one two three |")]
    [InlineData("Control+A Control+C End Shift+Insert Control+Z Home Shift+Insert", "one two three one two three four|four")]
    public void Keys_lead_along_the_lines_and_take_back(string keys, string expected)
    {
        using var stage = new Stage();
        var entry = Open(stage);
        // Letters come one by one, as from a keyboard, so that undo has to group them: in the
        // second undo of the rows above, "four" goes as one word.
        foreach (var letter in "one two three four") stage.Type($"{letter}");

        foreach (var chord in keys.Split(' '))
        {
            // The keys of a chord go down in the order written and are released before the step.
            var held = chord.Split('+').Select(Enum.Parse<Key>).ToList();
            held.ForEach(Input.KeyDown);
            held.ForEach(Input.KeyUp);
            stage.Step();
        }

        Assert.Equal(expected, entry.Value.Insert(entry.TextInput.Caret, "|"));
    }

    [Fact]
    public void A_long_text_follows_the_caret_and_a_double_click_there_selects_the_word()
    {
        using var stage = new Stage();
        var entry = Open(stage);
        stage.Type(string.Join('\n', Enumerable.Range(1, 20).Select(line => $"{line}, l'été")));

        // The text has scrolled to its end, so a point 10 above the field's lower edge lies on the
        // last line.
        var lastLine = entry.Center - new Vector2(0, entry.Height / 2 - 10);
        stage.Click(lastLine.X, lastLine.Y).Click(lastLine.X, lastLine.Y);

        // The end mark is inserted first, since the start mark would shift its index. The last 11
        // characters are "20, " and the marked word.
        Assert.Equal("20, |l'été|", entry.Value.Insert(entry.TextInput.SelectionEnd, "|").Insert(entry.TextInput.SelectionStart, "|")[^11..]);
    }

    [Fact]
    public void A_full_text_says_so_and_the_tab_key_leads_to_the_next()
    {
        using var stage = new Stage();
        var entry = Open(stage);
        var (next, refusals) = (new TextInput(), 0);
        entry.TextInput.MaxLength = 3;
        entry.TextInput.Next = next;
        entry.TextInput.Overflowed += () => refusals++;

        stage.Type("a").Type("bc");
        // Filling the field exactly is no refusal. Later "cd" loses its d and "e" does not fit at
        // all, which makes two.
        Assert.Equal(0, refusals);
        stage.Press(Key.Backspace).Type("cd").Type("e").Press(Key.Tab);

        Assert.Equal(("abc", 2, true), (entry.Value, refusals, next.IsOpen));
    }

    /// <summary>How many rows of the screen are not empty.</summary>
    private static int PaintedRows(Stage stage)
    {
        using var renderer = new Renderer();
        // The picture is half the screen's size, so one row stands for two pixels of height.
        using var picture = SKBitmap.FromImage(renderer.Capture(stage, 0.5f));
        return picture.Pixels.Chunk(picture.Width).Count(static row => row.AsSpan().ContainsAnyExcept(SKColors.Empty, SKColors.Black));
    }

    private static TextEntry Open(Stage stage)
    {
        var entry = new TextEntry { Size = new(130, 120), Wraps = true };
        entry.TextInput.IsMultiline = true;
        stage.Add(new Canvas { entry });
        stage.Step();
        // The pause keeps this click from counting as the first half of a double click in the test
        // that follows.
        stage.Click(540, 960).Advance(0.5f);
        return entry;
    }
}
