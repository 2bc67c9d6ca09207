/*
 * Registers the boot and shell scenes by name and builds the shell, one object kept across scenes
 * that carries the loader, dialogs, popups, sound and the GameController. AssetsBundleLoader loads
 * the Shell scene behind its logo, and the factory registered here then builds it. CreateShell
 * assembles the parts first and sets the canvas layer afterwards.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Shell;

/// <summary>The scenes of the game by name.</summary>
public static class GameScenes
{
    public const string Start = "Boot";

    /// <summary>What outlasts all other scenes.</summary>
    public const string Shell = "Loading";
    public const string Home = "HomeSprite";

    public static void Register()
    {
        Scenes.Register(Start, AssetsBundleLoader.Create);
        // A lambda, because a method with an optional parameter does not convert to a
        // parameterless delegate. It leaves isHomeRunning false, so the controller begins with the
        // login.
        Scenes.Register(Shell, static () => CreateShell());
    }

    /// <param name="isHomeRunning">See <see cref="GameController.IsHomeRunning"/>.</param>
    public static SceneObject CreateShell(bool isHomeRunning = false)
    {
        var shell = Assemble(CreateErrorButton(1040), isHomeRunning);
        foreach (var canvas in shell.AllBelow<Canvas>()) canvas.Layer = CanvasLayers.Shell;
        return shell;
    }

    /// <summary>
    /// The order passed in, 1040, is higher than the 1000 to 1030 that Assemble gives its other
    /// screens.
    /// </summary>
    private static Canvas CreateErrorButton(int order)
    {
        var button = CanvasButtons.Round("ui/icon-info", GameController.ResetGame, size: 72);
        button.Anchors = Align.TopRight;
        // Offsets run inwards from the top right corner: with a SafeZoneTop of 60, y is -108.
        button.Position = new(-48, -48 - AspectUtility.SafeZoneTop);

        var screen = ScreenCanvas.Create("error", order);
        screen.Add(button);
        screen.Active = false;
        return screen;
    }

    // From back to front.
    private static SceneObject Assemble(Canvas errorButton, bool isHomeRunning) => new("shell")
    {
        KeepAcrossScenes = true,
        Contents =
        {
            ScreenLoader.Create(1000),
            ReferencePopups.Create(1012),
            MyWebView.Create(1018),
            AffichageInfos.Create(1020),
            DialogManager.Create(1030),
            errorButton,
            PopupsManager.Create(),
            new SceneObject("pointer") { new MyClickRaycaster(), new ResolutionUtils() },
            SoundManager.Create(),
            new InactivityChecker(),
            new GameController { BoutonErreur = errorButton, IsHomeRunning = isHomeRunning },
        },
    };
}
