using Pellomar.Game.Audio;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;

namespace Pellomar.Game.Shell;

/// <summary>
/// The first scene: the game's logo, which is there at once. What comes next is read while it stands; then it flies to its place on the
/// loading screen. This happens at every new start.
/// </summary>
public sealed class AssetsBundleLoader : Component<Canvas>
{
    private const float memoryWarningInterval = 30;

    private static AssetsBundleLoader? instance;
    private float logoY;
    private float lastMemoryWarning = -memoryWarningInterval;

    public required Image Logo { get; init; }

    private float Middle => (Logo.Height * Logo.Scale.Y - Owner.Size.Y) / 2;

    public static SceneObject Create()
    {
        var screen = ScreenCanvas.Create("logo", order: 1010);
        screen.Layer = CanvasLayers.Shell;
        screen.KeepAcrossScenes = true;
        var logo = LoadingLayout.Logo(screen);
        screen.Add(new Image { Tint = Palette.Violet }.FillParent());
        screen.Add(logo);
        screen.Add(new AssetsBundleLoader { Logo = logo });
        return screen.WithBars();
    }

    public static void TchouTchou()
    {
        if (instance is null) return;

        instance.Owner.Active = true;
        instance.StopRoutines();
        instance.Run(instance.Tchou());
    }

    /// <summary>A second later, so that the last click is heard.</summary>
    public static void QuitterAPP() => SetTimeout.Add(Device.Quit, 1);

    /// <summary>Frees what nothing refers to, twice a minute at most.</summary>
    public static void OnLowMemory()
    {
        if (instance is null || Time.UnscaledNow - instance.lastMemoryWarning < memoryWarningInterval) return;

        instance.lastMemoryWarning = Time.UnscaledNow;
        GC.Collect();
    }

    protected override void OnCreate()
    {
        instance ??= this;
        Device.LowMemory += OnLowMemory;
        logoY = Logo.Y;
        Logo.Y = Middle;
    }

    protected override void OnStart() => Run(Start());

    protected override void OnDestroy()
    {
        Device.LowMemory -= OnLowMemory;
        if (instance == this) instance = null;
    }

    private IEnumerator<Wait> Start()
    {
        // The logo must be on the screen before the reading below, during which no frame is drawn.
        yield return Wait.FrameEnd;
        yield return Wait.FrameEnd;
        // The game's data comes with the program; a copy without it can only say so.
        if (!Pictures.Exists(LoadingLayout.Images[0]))
        {
            Log.Error($"Unable to load game datas: no drawings in {Pictures.Folder}");
            QuitterAPP();
            yield break;
        }

        Pictures.ReadAhead(LoadingLayout.Images).Wait();
        Stage.Scenes.Load(GameScenes.Shell);
        yield return Wait.Frame;

        TchouTchou();
    }

    private IEnumerator<Wait> Tchou()
    {
        Owner.KillTweens();
        Logo.KillTweens();
        Owner.Look.Alpha = 1;
        Logo.Y = Middle;
        yield return Wait.ForUnscaled(0.65f);

        SoundManager.CallSound(_IDSon.Accel, 0.45f);
        Logo.MoveYTo(logoY, 0.5f, Ease.InOutCubic).Unscaled();
        yield return Owner.FadeAllTo(0, 0.3f).After(0.4f).Unscaled();
        Owner.Active = false;
    }
}
