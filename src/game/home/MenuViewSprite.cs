namespace Pellomar.Game;

/// <summary>The home page.</summary>
public sealed class MenuViewSprite : AbsView
{
    public static MenuViewSprite? Instance { get; private set; }

    public override void StartView()
    {
        MyClickRaycaster.Enabled = true;
        SoundManager.CallMusic(_IDMusic.Home);
    }

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }
}
