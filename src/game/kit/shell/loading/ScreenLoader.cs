using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Shell;

/// <summary>
/// What lies over every scene: the loading screen with its gauge, the overlays that keep the player from touching anything, and the
/// banner of a bad connection. Without an instance nothing is shown.
/// </summary>
public sealed class ScreenLoader : Component
{
    private const float fadeDuration = 0.25f;

    private static ScreenLoader? instance;
    private static int stepCount = 1;
    private static int step;
    private static float stepProgress;
    private static bool isShopOverlay;

    /// <summary>The loading screen stays when the next view is ready: a match takes it away itself.</summary>
    public static bool PreventHideLoaderOnViewReady { get; set; }

    /// <summary>The gauge fills by itself while nobody knows how long a step takes.</summary>
    public static bool FakeLoading { get; set; }

    /// <summary>The whole gauge, from 0 to 1.</summary>
    public static float Progress => Math.Clamp((step + stepProgress) / stepCount, 0, 1);

    /// <summary>How much of the current step is done, from 0 to 1.</summary>
    public static float ProgressActu
    {
        get => stepProgress;
        set => stepProgress = Math.Clamp(value, 0, 1);
    }

    public static int StepActuLoading
    {
        get => step;
        set
        {
            step = value;
            stepProgress = 0;
        }
    }

    /// <summary>The size of the loading screen's canvas, never narrower than the pages are laid out for.</summary>
    public static Vector2 CanvasSize => MyCanvasScaler.Widen((instance?.Loader as Element)?.Size ?? Canvas.Reference);

    public required SceneObject Loader { get; init; }
    public required SceneObject Overlay { get; init; }
    public required SceneObject TransparentOverlay { get; init; }
    public required SceneObject NetworkBanner { get; init; }
    public required Label Line { get; init; }
    public required Label NetworkMessage { get; init; }

    /// <param name="order">The first canvas; the others lie over it.</param>
    public static SceneObject Create(int order)
    {
        var overlay = CreateOverlay(order);
        overlay.Add(new Element("waiting")
        {
            new Image { Tint = Palette.ThinOverlay }.FillParent(),
            new Image("loading/basket#orange") { Size = new(120), KeepsShape = true, Contents = { new TurnEverytime(-300) } },
            FadeOnEnable.AfterAMoment(),
        }.FillParent());
        var transparent = CreateOverlay(order + 1);
        var loader = LoadingLayout.Create(order + 2, out var line);
        var networkMessage = new Label(size: 28);
        var banner = new Image("ui/panel")
        {
            Fill = Fill.Sliced,
            Size = new(620, 92),
            Anchors = Align.Top,
            Position = new(0, -70),
            TakesInput = false,
            Contents = { networkMessage },
        };
        var network = ScreenCanvas.Create("network", order + 3);
        network.Add(banner);
        return new("loading")
        {
            overlay, transparent, loader, network,
            new ScreenLoader
            {
                Loader = loader,
                Overlay = overlay,
                TransparentOverlay = transparent,
                NetworkBanner = banner,
                Line = line,
                NetworkMessage = networkMessage,
            },
        };
    }

    /// <summary>The line of text under the gauge.</summary>
    public static string Texte
    {
        set
        {
            if (instance is not null) instance.Line.Text = value;
        }
    }

    /// <summary>
    /// Shows the loading screen. Unless it was there already, its gauge starts empty: one step for the load of a scene, one for its view.
    /// </summary>
    /// <param name="resetText">With its usual words.</param>
    public static void ShowLoader(bool resetText = false)
    {
        if (instance is null) return;

        // Whatever it said the last time is over: no "opponent found" on the way home.
        if (resetText || !instance.Loader.Active) UpdateTextes();
        if (!instance.Loader.Active) Prepare(2, fillsByItself: false);
        Appear(instance.Loader);
    }

    /// <summary>Puts the usual words under the gauge, in the language in use.</summary>
    public static void UpdateTextes() =>
        Texte = Texts.Loading is { Length: > 0 } text && !text.Contains("!!NOT DEFINED", StringComparison.Ordinal) ? text : "Loading";

    /// <summary>
    /// Hides the loading screen. Its usual words come back even when it was not shown: a launch writes its own in any case.
    /// </summary>
    public static void HideLoader() => Disappear(instance?.Loader, then: UpdateTextes);

    /// <summary>Keeps the player from touching anything while the server is asked.</summary>
    /// <param name="boutique">A purchase: only the shop or a reset takes the overlay away.</param>
    public static void ShowOverlay(bool boutique = false)
    {
        isShopOverlay |= boutique;
        SetOverlay(true);

        // The answer may come, and the overlay go, before the second press of a double click: it would buy twice.
        Input.IgnoreQuickClicks();
    }

    public static void HideOverlay(bool boutique = false)
    {
        if (isShopOverlay && !boutique) return;

        isShopOverlay = false;
        SetOverlay(false);
    }

    /// <summary>Keeps the player from touching anything, but shows nothing.</summary>
    public static void ShowOverlayTransparent() => SetTransparentOverlay(true);

    public static void HideOverlayTransparent() => SetTransparentOverlay(false);

    /// <summary>For a change of scene: the code that put the overlays up has gone with its scene, and will not take them away.</summary>
    public static void HideOverlays()
    {
        HideOverlay();
        HideOverlayTransparent();
    }

    public static void AfficheErrReseau()
    {
        if (instance is null) return;

        instance.NetworkMessage.Text = Texts.SilentServerTitle;
        Appear(instance.NetworkBanner);
    }

    public static void MasqueErrReseau() => Disappear(instance?.NetworkBanner);

    /// <summary>For a start and a reset: shows the loading screen alone, with a gauge of four steps that fills by itself.</summary>
    public static void PrepareInit()
    {
        HideOverlay(boutique: true);
        HideOverlayTransparent();
        MasqueErrReseau();
        ShowLoader(resetText: true);
        PrepareChargementDeVueAppelServeur();
    }

    /// <summary>A gauge of three steps that follows what is reported.</summary>
    public static void PrepareChargementDeVueSimple() => Prepare(3, fillsByItself: false);

    /// <summary>A gauge of four steps, or more, that fills by itself.</summary>
    public static void PrepareChargementDeVueAppelServeur(int add = 0) => Prepare(4 + add, fillsByItself: true);

    protected override void OnCreate()
    {
        instance ??= this;
        foreach (var layer in (SceneObject[])[Loader, Overlay, TransparentOverlay, NetworkBanner]) layer.Active = false;
    }

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }

    protected override void OnUpdate()
    {
        // Slower and slower, so that it never stands still.
        if (FakeLoading) stepProgress += (1 - stepProgress) * 0.3f * Time.UnscaledDelta;
    }

    private static void Prepare(int count, bool fillsByItself)
    {
        FakeLoading = fillsByItself;
        stepCount = count;
        StepActuLoading = 0;
    }

    private static Canvas CreateOverlay(int order)
    {
        var overlay = ScreenCanvas.Create("overlay", order);
        overlay.Add(new Image { Tint = SKColors.Transparent }.FillParent());
        return overlay;
    }

    internal static void Forget()
    {
        isShopOverlay = false;
        Prepare(1, fillsByItself: false);
    }

    private static void SetOverlay(bool isCovered)
    {
        MyClickRaycaster.EnabledOverlay = !isCovered;
        if (instance is not null) instance.Overlay.Active = isCovered;
    }

    private static void SetTransparentOverlay(bool isCovered)
    {
        MyClickRaycaster.EnabledOverlayTransparent = !isCovered;
        if (instance is not null) instance.TransparentOverlay.Active = isCovered;
    }

    private static void Appear(SceneObject layer)
    {
        layer.KillTweens();
        if (!layer.Active) layer.Look.Alpha = 0;
        layer.Active = true;
        layer.FadeAllTo(1, fadeDuration, Ease.OutQuad);
    }

    private static void Disappear(SceneObject? layer, Action? then = null)
    {
        if (layer is not { Active: true })
        {
            then?.Invoke();
            return;
        }

        layer.KillTweens();
        layer.FadeAllTo(0, fadeDuration, Ease.OutQuad).Then(() =>
        {
            layer.Active = false;
            then?.Invoke();
        });
    }
}
