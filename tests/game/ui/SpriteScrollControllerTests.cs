/*
 * Checks SpriteScrollController with drags, the wheel, set positions and linked lists. The
 * constructor puts one list over the centre, whose content may travel from 0 to 10 units in Y, and
 * counts its StopScroll events in arrets. Tests move the pointer, where 100 pixels are one unit,
 * and read the position of the content.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Tests.Game.Ui;

public sealed class SpriteScrollControllerTests : SousLePointeur
{
    private readonly SceneObject contenu = new("contenu");
    private readonly SpriteScrollController liste;
    private int arrets;

    public SpriteScrollControllerTests()
    {
        liste = Lister(contenu);
        liste.StopScroll += () => arrets++;
    }

    private SpriteScrollController Lister(SceneObject contenu)
    {
        var liste = new SpriteScrollController { ToScroll = Stage.Add(contenu), ScrollableY = true };
        liste.SetContentOverflowY(0, 10, preferMin: true);
        // The list lies in front of sprites at z 0, yet a button behind it can still be clicked.
        Ajouter(liste, new(6, 8), z: -1);
        return liste;
    }

    [Fact]
    public void A_drag_moves_the_list_from_its_second_frame_on()
    {
        Stage.MovePointer(540, 960).Press().MovePointer(540, 1000);
        Assert.True(liste.isScrollingY);
        // The first 40 pixels only start the scrolling and are not made up for: the next move of
        // 100 pixels gives exactly 1 unit.
        Assert.Equal(0, contenu.Y);

        Stage.MovePointer(540, 1100);
        Assert.Equal(1, contenu.Y, 0.001f);
    }

    [Fact]
    public void A_list_runs_on_and_springs_back_from_its_end_once()
    {
        liste.SetScrollPositionYUnit(5);
        Stage.Drag(new(540, 900), new(540, 1100));
        var lache = contenu.Y;
        Stage.Advance(1);
        // The content goes on by at least 0.2 units after the release, without passing its end.
        Assert.InRange(contenu.Y, lache + 0.2f, 10);
        Assert.Equal(1, arrets);

        Stage.Drag(new(540, 800), new(540, 1300)).Advance(1);
        // Five more units push against the end at 10, and the content comes to rest exactly there.
        // One more stop is counted, so running on and springing back do not tell of it twice.
        Assert.Equal((10, 2), (contenu.Y, arrets));
    }

    [Fact]
    public void The_wheel_turned_towards_the_player_leads_on_down_and_to_the_right()
    {
        Stage.MovePointer(540, 960);
        Input.Turn(new(0, -1));
        Stage.Step();
        Assert.True(contenu.Y > 0);

        (liste.ScrollableX, liste.ScrollableY) = (true, false);
        liste.SetContentOverflowX(-10, 0, preferMin: true);
        // The same turn of the wheel moves a vertical list's content up and a horizontal one's to
        // the left, hence the limits from −10 to 0.
        Input.Turn(new(0, -1));
        Stage.Step();
        Assert.True(contenu.X < 0);
    }

    [Fact]
    public void Reading_and_setting_a_position_count_from_opposite_ends()
    {
        liste.SetScrollPositionY(1);
        // Setting 1 brings the content to its upper limit, 10, and reading that same place gives
        // 0.
        Assert.Equal((10, 0), (contenu.Y, liste.GetScrollYPosition()));

        // The limits are crossed here, with the minimum above the maximum. With preferMin false
        // the second one, 1, wins.
        liste.SetContentOverflowY(2, 1, preferMin: false);
        liste.SetScrollPositionY(0);
        Assert.Equal(1, contenu.Y);
    }

    [Fact]
    public void A_scroller_holds_still_while_a_linked_one_moves()
    {
        var autre = new SceneObject("autre");
        // Both lists lie under the pointer. Only the new one knows of the link, so it is the one
        // that gives way.
        Lister(autre).AddLinkedScroller(liste);
        Stage.Drag(new(540, 900), new(540, 1100));
        Assert.True(contenu.Y > 0.5f);
        Assert.Equal(0, autre.Y);
    }

    [Fact]
    public void A_slanting_drag_starts_a_list_only_once_its_neighbours_have_left()
    {
        // 60 pixels across and 20 up is too slanting for a list that scrolls only in Y.
        Stage.MovePointer(540, 960).Press().MovePointer(600, 980);
        Assert.False(liste.isScrolling);

        var voisine = new SpriteScrollController { ToScroll = new() };
        liste.AddLinkedScroller(voisine);
        liste.RemoveLinkedScroller(voisine);
        // The pointer does not move again: once the last linked scroller is removed, the drag
        // already under way is enough to start.
        Stage.Step();
        Assert.True(liste.isScrollingY);
    }

    [Fact]
    public void A_drag_clicks_nothing_in_the_list()
    {
        var clics = 0;
        Ajouter(new BoutonSprite { OnClick = () => clics++ }, new(2));
        // The release is 10 pixels from the press, near enough for a click, so it is the scrolling
        // that takes the click away.
        Stage.MovePointer(540, 960).Press().MovePointer(540, 970).MovePointer(540, 950).Release();
        Assert.Equal(0, clics);

        Stage.Advance(1).Click(540, 960);
        Assert.Equal(1, clics);
    }

    [Fact]
    public void What_a_list_has_scrolled_out_of_its_window_is_not_touched()
    {
        var clics = 0;
        Stage.Add(new SceneObject("fenetre")
        {
            new Crop { Area = new(-3, -4, 3, 0.5f) },
            new SceneObject("bouton") { new Collider(2, 2), new BoutonSprite { OnClick = () => clics++ } },
        });
        // The button reaches up to 1 and the crop ends at 0.5. The click at 0.8 is on the button
        // but cut off; the one at 0.2 counts.
        Stage.Click(540, 960 + 80).Click(540, 960 + 20);
        Assert.Equal(1, clics);
    }
}
