using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Shell;

/// <summary>
/// What lies over every scene: the loading screen with its gauge, the veils that keep the player from touching anything, and the banner
/// of a bad connection. Without an instance nothing is shown.
/// </summary>
public sealed class ScreenLoader : Component
{
    private const float fondu = 0.25f;

    private static ScreenLoader? instance;
    private static int etapes = 1;
    private static int etape;
    private static float part;
    private static bool overlayBoutique;

    /// <summary>The loading screen stays when the next view is ready: a match takes it away itself.</summary>
    public static bool PreventHideLoaderOnViewReady { get; set; }

    /// <summary>The gauge fills by itself while nobody knows how long a step takes.</summary>
    public static bool FakeLoading { get; set; }

    /// <summary>The whole gauge, from 0 to 1.</summary>
    public static float Progress => Math.Clamp((etape + part) / etapes, 0, 1);

    /// <summary>How much of the current step is done, from 0 to 1.</summary>
    public static float ProgressActu
    {
        get => part;
        set => part = Math.Clamp(value, 0, 1);
    }

    public static int StepActuLoading
    {
        get => etape;
        set
        {
            etape = value;
            part = 0;
        }
    }

    /// <summary>Of the loading screen, and never narrower than the pages are laid out for.</summary>
    public static Vector2 CanvasSize => MyCanvasScaler.Elargie((instance?.Loader as Element)?.Size ?? Canvas.Reference);

    public required SceneObject Loader { get; init; }
    public required SceneObject Overlay { get; init; }
    public required SceneObject OverlayTransparent { get; init; }
    public required SceneObject Reseau { get; init; }
    public required Label Ligne { get; init; }
    public required Label Panne { get; init; }

    /// <param name="plan">The first canvas; the others lie over it.</param>
    public static SceneObject Creer(int plan)
    {
        var overlay = Voile(plan);
        overlay.Add(new Element("attente")
        {
            new Image { Tint = Palette.VoileFin }.FillParent(),
            new Image("chargement/panier#orange") { Size = new(120), KeepsShape = true, Contents = { new TurnEverytime(-300) } },
            FadeOnEnable.ApresUnMoment(),
        }.FillParent());
        var transparent = Voile(plan + 1);
        var loader = EcranDeChargement.Creer(plan + 2, out var ligne);
        var panne = new Label(size: 28);
        var bandeau = new Image("ui/panneau")
        {
            Fill = Fill.Sliced,
            Size = new(620, 92),
            Anchors = Align.Top,
            Position = new(0, -70),
            TakesInput = false,
            Contents = { panne },
        };
        var reseau = Ecrans.Creer("reseau", plan + 3);
        reseau.Add(bandeau);
        return new("chargement")
        {
            overlay, transparent, loader, reseau,
            new ScreenLoader
            {
                Loader = loader,
                Overlay = overlay,
                OverlayTransparent = transparent,
                Reseau = bandeau,
                Ligne = ligne,
                Panne = panne,
            },
        };
    }

    /// <summary>The line of text under the gauge.</summary>
    public static string Texte
    {
        set
        {
            if (instance is not null) instance.Ligne.Text = value;
        }
    }

    /// <summary>With its gauge empty, unless it was there already: one step for the load of a scene, one for its view.</summary>
    /// <param name="resetText">With its usual words.</param>
    public static void ShowLoader(bool resetText = false)
    {
        if (instance is null) return;

        // Whatever it said the last time is over: no "opponent found" on the way home.
        if (resetText || !instance.Loader.Active) UpdateTextes();
        if (!instance.Loader.Active) Preparer(2, seule: false);
        Apparaitre(instance.Loader);
    }

    /// <summary>The usual words, in the language in use.</summary>
    public static void UpdateTextes() =>
        Texte = Textes.Chargement is { Length: > 0 } texte && !texte.Contains("!!NOT DEFINED", StringComparison.Ordinal) ? texte : "Loading";

    /// <summary>Its usual words come back, even when it was not shown: a launch writes its own in any case.</summary>
    public static void HideLoader() => Disparaitre(instance?.Loader, puis: UpdateTextes);

    /// <summary>Keeps the player from touching anything while the server is asked.</summary>
    /// <param name="boutique">A purchase: only the shop or a reset takes the veil away.</param>
    public static void ShowOverlay(bool boutique = false)
    {
        overlayBoutique |= boutique;
        Couvrir(true);

        // The answer may come, and the veil go, before the second press of a double click: it would buy twice.
        Input.SpendClick();
    }

    public static void HideOverlay(bool boutique = false)
    {
        if (overlayBoutique && !boutique) return;

        overlayBoutique = false;
        Couvrir(false);
    }

    /// <summary>The same, unseen.</summary>
    public static void ShowOverlayTransparent() => CouvrirSansVoile(true);

    public static void HideOverlayTransparent() => CouvrirSansVoile(false);

    /// <summary>For a change of scene: the code that put the veils up has gone with its scene, and will not take them away.</summary>
    public static void LeverLesVoiles()
    {
        HideOverlay();
        HideOverlayTransparent();
    }

    public static void AfficheErrReseau()
    {
        if (instance is null) return;

        instance.Panne.Text = Textes.ServeurMuetTitre;
        Apparaitre(instance.Reseau);
    }

    public static void MasqueErrReseau() => Disparaitre(instance?.Reseau);

    /// <summary>A gauge of four steps that fills by itself, nothing else in the way: for a start and a reset.</summary>
    public static void PrepareInit()
    {
        HideOverlay(boutique: true);
        HideOverlayTransparent();
        MasqueErrReseau();
        ShowLoader(resetText: true);
        PrepareChargementDeVueAppelServeur();
    }

    /// <summary>A gauge of three steps that follows what is reported.</summary>
    public static void PrepareChargementDeVueSimple() => Preparer(3, seule: false);

    /// <summary>A gauge of four steps, or more, that fills by itself.</summary>
    public static void PrepareChargementDeVueAppelServeur(int add = 0) => Preparer(4 + add, seule: true);

    protected override void OnCreate()
    {
        instance ??= this;
        foreach (var calque in (SceneObject[])[Loader, Overlay, OverlayTransparent, Reseau]) calque.Active = false;
    }

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }

    protected override void OnUpdate()
    {
        // Slower and slower, so that it never stands still.
        if (FakeLoading) part += (1 - part) * 0.3f * Time.UnscaledDelta;
    }

    private static void Preparer(int nombre, bool seule)
    {
        FakeLoading = seule;
        etapes = nombre;
        StepActuLoading = 0;
    }

    private static Canvas Voile(int plan)
    {
        var voile = Ecrans.Creer("voile", plan);
        voile.Add(new Image { Tint = SKColors.Transparent }.FillParent());
        return voile;
    }

    internal static void Oublier()
    {
        overlayBoutique = false;
        Preparer(1, seule: false);
    }

    private static void Couvrir(bool couvert)
    {
        MyClickRaycaster.EnabledOverlay = !couvert;
        if (instance is not null) instance.Overlay.Active = couvert;
    }

    private static void CouvrirSansVoile(bool couvert)
    {
        MyClickRaycaster.EnabledOverlayTransparent = !couvert;
        if (instance is not null) instance.OverlayTransparent.Active = couvert;
    }

    private static void Apparaitre(SceneObject calque)
    {
        calque.KillTweens();
        if (!calque.Active) calque.Look.Alpha = 0;
        calque.Active = true;
        calque.FadeAllTo(1, fondu, Ease.OutQuad);
    }

    private static void Disparaitre(SceneObject? calque, Action? puis = null)
    {
        if (calque is not { Active: true })
        {
            puis?.Invoke();
            return;
        }

        calque.KillTweens();
        calque.FadeAllTo(0, fondu, Ease.OutQuad).Then(() =>
        {
            calque.Active = false;
            puis?.Invoke();
        });
    }
}
