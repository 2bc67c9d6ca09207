namespace Pellomar.Game;

/// <summary>The home page.</summary>
public sealed class MenuViewSprite : AbsView
{
    public static MenuViewSprite? Instance { get; private set; }

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }
}
