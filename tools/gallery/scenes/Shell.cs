/*
 * Sets up the loading screen, dialogs, passing messages and overlays, which the game drives
 * through static classes. Dialogue and Question make their game call while the scene is being
 * built. Waiter, Asker and Announcer put theirs off until OnStart, so that the whole tree, with
 * the object that shows the result, exists first.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using SkiaSharp;

namespace Pellomar.Gallery.Scenes;

/// <summary>What outlasts every scene.</summary>
public static class Shell
{
    public static SceneObject LoadingScreen()
    {
        // These values are static, so both are set on every call, before the layout is created;
        // otherwise an earlier scene's progress would carry over.
        ScreenLoader.StepActuLoading = 0;
        ScreenLoader.ProgressActu = 0.6f;
        var screen = LoadingLayout.Create(0, out var line);
        line.Text = Texts.Loading;
        return screen;
    }

    public static SceneObject Dialogue()
    {
        // Also static: cleared before the error is raised, so that a value left from earlier has
        // no say.
        ComportementErreurs.PreventResetGame = false;
        ComportementErreurs.ResetGameFromError(RetourServeur.ERREUR, null, 5);
        return new("dialog") { LoadingScreen(), DialogManager.Create(1) };
    }

    /// <summary>The messages that the shop, the clan and a match show for a moment.</summary>
    [ShownAt(1)]
    public static SceneObject Message()
    {
        var scene = new SceneObject("message") { LoadingScreen(), AffichageInfos.Create(1) };
        scene.Add(new Announcer());
        return scene;
    }

    public static SceneObject Question()
    {
        var page = SampleHome.Page();
        NativeDialogs.AfficheDialogueOuiNon("", Texts.QuitQuestion, Texts.Yes, Texts.No, null, forceAffichage: true);
        return page;
    }

    public static SceneObject Conditions() =>
        new("terms") { SampleHome.Page(), ReferencePopups.Create(1), MyWebView.Create(2), new Asker() };

    public static SceneObject WaitingOverlay() => new("waiting") { SampleHome.Page(), ScreenLoader.Create(1), new Waiter() };

    private sealed class Waiter : Component
    {
        protected override void OnStart()
        {
            ScreenLoader.ShowOverlay();
            ScreenLoader.AfficheErrReseau();
        }
    }

    private sealed class Asker : Component
    {
        /// <summary>
        /// The callback is empty: an answer leads nowhere and the scene stays.
        /// </summary>
        protected override void OnStart() => PopUpCGU.CallPopUpCGU(() => { });
    }

    private sealed class Announcer : Component
    {
        protected override void OnStart() => AffichageInfos.AfficheMessage(Texts.NotEnoughNectar, new SKColor(0xffff6a5a));

        protected override void OnUpdate()
        {
            // A press runs the start again, which shows the message once more without reopening
            // the scene.
            if (Input.WentDown) OnStart();
        }
    }
}
