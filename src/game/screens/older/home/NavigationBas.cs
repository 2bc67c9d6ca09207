using Pellomar.Game.Home;

namespace Pellomar.Game.Older;

/// <summary>
/// The first version of the bottom bar. It draws nothing, and only knows the sizes of the screen and its bars, in units of the world.
/// </summary>
public sealed class NavigationBas : Component
{
    public static NavigationBas? instance { get; private set; }

    public static float fixedWidth => MenuViewSprite.CanvasSize.X / 100;

    public static float fixedHeight => MenuViewSprite.CanvasSize.Y / 100;

    public static float OffsetTop => MenuViewSprite.GetPageOffest(AbsPageHomeSprite.Clan).Top / 100;

    public static float OffsetBottom => MenuViewSprite.GetPageOffest(AbsPageHomeSprite.Clan).Bottom / 100;

    public void AssocRef() => instance = this;

    protected override void OnCreate() => AssocRef();

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }
}
