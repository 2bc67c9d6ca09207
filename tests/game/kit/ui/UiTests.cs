/*
 * Checks layout, paging, text and fade helpers one by one, with no state shared between tests.
 * Grid and position cases compute a layout directly, without a stage. Those that depend on time or
 * collisions make a stage of their own, step it, and dispose of it at the end.
 */
using System.Globalization;
using Pellomar.Game.Ui;

namespace Pellomar.Tests.Game.Kit.Ui;

public sealed class UiTests
{
    /// <summary>
    /// Three cards of 100 fit in 350. Centred, the spare 50 makes four gaps of 12.5, and the
    /// seventh card, alone in its row, sits at (350 - 100) / 2 = 125. Aligned right with gaps
    /// capped at 10, a row with its outer gaps takes 340, so the first card starts at 10 + 10 = 20
    /// and the last at 350 - 10 - 100 = 240. Down the grid, a spare 100 makes gaps of 25.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 12.5f, 125)]
    [InlineData(1, 20, 240)]
    public void A_grid_spreads_its_cards_over_the_room(float alignment, float first, float last)
    {
        var grid = new GridLayoutGroupSpacingAuto
        {
            Size = new(350, 400),
            Alignment = new(alignment, 0.5f),
            MaxHorizontalSpacing = alignment == 1 ? 10 : 1000,
        };
        for (var i = 0; i < 7; i++) grid.Add(new Element { Size = new(100), Pivot = Align.TopLeft });
        grid.Arrange();
        Assert.Equal([new(first, -25), new(last, -275)], new[] { grid.Children[0].Position, grid.Children[6].Position });
    }

    [Fact]
    public void A_grid_counts_scales_and_keeps_the_cell_of_a_hidden_child()
    {
        var grid = new GridLayoutGroupSpacingAuto { Size = new(300, 100) };
        for (var i = 0; i < 3; i++) grid.Add(new Element { Size = new(200), Scale = new(0.5f), Active = i != 1 });
        grid.Arrange();
        // Scaled by a half, each child takes 100, so three fill the row exactly. The third is
        // centred at 250 only if the hidden second one still holds its cell.
        Assert.Equal(new(250, -50), grid.Children[2].Position);
    }

    /// <summary>
    /// The same 200 pixels turn the page in 5 frames but not in 60, while 700 is far enough at any
    /// of these speeds. The last case is a short pull away from the second page, which stays on the
    /// first.
    /// </summary>
    [Theory]
    [InlineData(-200, 5, 1)]
    [InlineData(-200, 60, 0)]
    [InlineData(-700, 60, 1)]
    [InlineData(80, 5, 0)]
    public void Pages_turn_for_a_flick_or_a_long_pull_even_over_a_list(float drag, int frames, int page)
    {
        using var stage = new Stage();
        var pages = new HorizontalScrollSnap(new ScrollRectHomeVertical(new Element { Height = 4000 }), new Element()).FillParent();
        stage.Add(new Canvas { pages });
        stage.Drag(new(900, 960), new(900 + drag, 960), frames).Advance(0.5f);
        Assert.Equal(page, pages.CurrentPage);
        Assert.Equal(540, ((Element)pages.Children[0].Children[page]).Center.X, 0.1f);
    }

    [Fact]
    public void A_place_under_another_parent_is_the_same_place()
    {
        var card = new Element { Size = new(100, 140), Anchors = Align.TopLeft, Pivot = Align.Bottom, Position = new(70, -300) };
        var elsewhere = new Element { Size = new(300, 200), Position = new(50, 80), Pivot = Align.Right };
        _ = new Canvas { card, elsewhere };
        // The copy differs from the card in parent, anchors and pivot, so the centres agree only
        // if the conversion accounts for all three.
        var copy = new Element
        {
            Size = card.Size,
            Anchors = Align.Top,
            Position = card.GetPosInOtherParent(elsewhere, Align.Top, Align.Center),
        };
        elsewhere.Add(copy);
        Assert.Equal(0, Vector2.Distance(card.Center, copy.Center), 0.01f);
    }

    [Fact]
    public void Letters_swell_in_turn_and_begin_again()
    {
        using var stage = new Stage();
        Label[] letters = [new("a"), new("b")];
        stage.Add(new SceneObject { letters[0], letters[1], new ScaleAndChangeBub { Textes = letters, Blue = true } });
        List<string> soft = [];
        // Each text change adds the letter when its markup holds j1_soft and an empty string
        // otherwise, so the joined result shows just the order in which letters swell: two full
        // rounds in 0.35 s.
        foreach (var letter in letters)
            letter.TextChanged = text => soft.Add(text.Contains("j1_soft", StringComparison.Ordinal) ? letter.VisibleText : "");
        stage.Advance(0.35f);
        Assert.Equal("abab", string.Concat(soft));
    }

    [Fact]
    public void Numbers_keep_only_the_decimals_they_need()
    {
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("fr-FR");
        // The two formats decide differently. F1 drops the decimal only for a whole value, so 1.04
        // keeps "1,0"; F2 judges after rounding, so 1.004 becomes "1" and 1.999 becomes "2".
        Assert.Equal(["2", "2,5", "1,0"], new[] { 2, 2.5f, 1.04f }.Select(ExtensionsMethods.MyToStringF1));
        Assert.Equal(["3", "0,25", "1", "2"], new[] { 3, 0.25f, 1.004f, 1.999f }.Select(ExtensionsMethods.MyToStringF2));
    }

    [Fact]
    public void Two_helpers_measure_in_their_own_way()
    {
        var (image, box) = (new Image(), new Collider(2, 2));
        image.SetAlpha(51);
        box.CenterSizeY(6.2f);
        Assert.Equal(0.2f, image.Alpha);
        // Alpha is given out of 255, and 51 / 255 is 0.2. CenterSizeY leaves the width alone,
        // makes the height half its argument, 3.1, and uses the whole 6.2 as offset.
        Assert.Equal((new Vector2(2, 3.1f), new Vector2(0, 6.2f)), (box.Size, box.Offset));
    }

    [Fact]
    public void A_fade_starts_over_and_always_tells_its_end()
    {
        using var stage = new Stage();
        var ends = 0;
        var fade = new FadeObjectInOut { OnFadeComplete = () => ends++ };
        var thing = stage.Add(new SceneObject("object") { fade });
        fade.SetAlpha(0.5f);
        fade.FadeIn(1);
        stage.Advance(0.25f);
        // A quarter of the way gives 0.25, so FadeIn starts from 0 and ignores the 0.5 set just
        // before.
        Assert.Equal((0.25f, 0), (MathF.Round(fade.alphaActu, 2), ends));

        stage.Advance(1);
        fade.FadeIn(1, delay: 1);
        stage.Advance(1.9f);
        // 1.9 s is short of the delay plus the fade, so the one end counted belongs to the first
        // fade, and alphaActu still reads 1.
        Assert.Equal((1, 1), (fade.alphaActu, ends));

        thing.Active = false;
        fade.FadeOut(1);
        // No frame runs after the object is hidden, yet the fade must reach its end value and
        // report it at once; otherwise a caller waiting for the callback would hang.
        Assert.Equal((0, 2), (fade.alphaActu, ends));
    }

    [Fact]
    public void An_item_is_there_only_while_the_window_touches_it()
    {
        using var stage = new Stage();
        var content = new SceneObject("content");
        // The item spans 4.5 to 5.5 and the window -2 to 2, so they start apart; at y = 2 they
        // overlap. Only the child content is switched, which leaves the item's own collider active
        // to notice the window again.
        var item = stage.Add(
            new SceneObject("item") { new Collider(1, 1), new TriggerItem3D { ChildItem = content }, content }, at: new(0, 5));
        stage.Add(new SceneObject("window") { Tag = "TriggerParent", Contents = { new Collider(4, 4) } });
        stage.Step();
        Assert.False(content.Active);

        item.Y = 2;
        stage.Step();
        Assert.True(content.Active);

        item.Y = -5;
        stage.Step();
        Assert.False(content.Active);
    }
}
