using Pellomar.Game.Home;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Older;

/// <summary>Keeps the body of the older deck page clear of the screen's notch.</summary>
public sealed class LayoutPageDeck(Element containerPage) : Component
{
    public void OnResolutionChanged() => containerPage.FillParent(top: AspectUtility.SafeZoneTop * Theme.Unit);

    protected override void OnCreate() => OnResolutionChanged();
}
