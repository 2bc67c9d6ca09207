/*
 * Builds the whole page in its constructor and holds the page created last in Instance, where
 * MenuView finds it. It overrides none of the page hooks, so UpdatePage and OnPageQuit leave it as
 * built.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Older;

/// <summary>The older clan page knows nothing of clans: its one button tries the sharing.</summary>
public sealed class PageHomeClan : AbsPageHome
{
    public PageHomeClan() : base("clan") => _canvas.Add(Frames.Box(760, 760).With(
        TextPlate.Signboard(Texts.ClanPage).CenteredOn(Align.Top, 0, -10),
        Icons.Create("icons/friends", 260).CenteredOn(Align.Center, 0, 140),
        TextPresets.Brown(Texts.TellOfTheGarden, Theme.NameText).Within(640, 150).CenteredOn(Align.Center, 0, -90),
        new Button(Texts.TrySharing, ButtonColor.Blue, ControllerMenu.ActionPTestShare, 560).CenteredOn(Align.Bottom, 0, 120)));

    public static PageHomeClan? Instance { get; private set; }

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy()
    {
        // A page that has been replaced must not clear its successor's reference.
        if (Instance == this) Instance = null;
    }
}
