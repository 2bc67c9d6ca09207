using System.Runtime.CompilerServices;
using Pellomar.Game.Home;
using Pellomar.Game.Hud;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>Plays the whole game for hours: waits, plays at random, and taps its way home.</summary>
public sealed class RandomPlayer(Stage stage, Random random)
{
    /// <summary>Seconds of the game: beyond any match with its sudden death.</summary>
    public const float LongestMatch = 330;

    private const int framesBetweenPlays = 40, framesBetweenTaps = 20;

    private int frames;

    /// <summary>The home is shown, connected, and waits for nothing.</summary>
    public static bool IsHome =>
        GameController.IsReady && GameController.VueActuelle == GameController.Scenes.Home && !GameController.IsDeco
        && Stage.Current.Scenes.Current == GameScenes.Home
        && MasterSocketIO.IsSocketConnected && !ControllerExternalData.IsBusy && !LancementPartieClient.enCoursJeu
        && NativeDialogs.Current is null && MyClickRaycaster.EnabledOverlay && MyClickRaycaster.EnabledOverlayTransparent;

    public static bool IsPlaying => MultiplayerEventsManager.PartieStarted && !MultiplayerEventsManager.PartieFinie;

    public Action? AfterFrame { get; set; }

    /// <summary>The game's rules, but with towers that fall at the first blows: a match takes half a minute.</summary>
    public static Rules ShortMatches()
    {
        var sections = GameData.ReadRules();
        foreach (var tower in sections.GetList("combat", "cheval")!.Cast<JsonMap>())
        {
            tower["pv"] = 30L;
            tower["degat"] = 1L;
        }

        return new(sections);
    }

    public void Step()
    {
        frames++;
        InactivityChecker.ResetInactiveTime();
        stage.Step();
        AfterFrame?.Invoke();
    }

    public void Wait(float seconds) => RunUntil(() => false, seconds);

    /// <summary>Runs the game until something is there; false when it has not come within that many seconds of the game.</summary>
    /// <param name="meanwhile">Before each frame.</param>
    public bool RunUntil(Func<bool> there, float seconds, Action? meanwhile = null)
    {
        for (var left = seconds / Time.FrameDelta; left > 0 && !there(); left--)
        {
            meanwhile?.Invoke();
            Step();
        }

        return there();
    }

    public void WaitFor(Func<bool> there, Action? meanwhile = null, [CallerArgumentExpression(nameof(there))] string what = "")
    {
        if (!RunUntil(there, LongestMatch, meanwhile))
            throw new TimeoutException($"Waited in vain for {what}. On the screen: {string.Join(" | ", stage.ReadTexts())}");
    }

    /// <summary>To be called for each frame: plays now and then while there is a match, and taps through its end.</summary>
    public void Play()
    {
        if (IsPlaying && !ParamsPartie.isReplay && random.Next(framesBetweenPlays) == 0)
        {
            HeadlessClient.PlayAtRandom(random);
            if (random.Next(4) == 0) MultiplayerEventsManager.SendEmote(QuelJoueur: true, emote: 1);
        }

        if (IsPlaying || GameController.VueActuelle != GameController.Scenes.Jeu || frames % framesBetweenTaps != 0) return;

        GestionTransition.CallContinue();
        stage.Click(Screen.Width / 2, Screen.Height / 2);
    }

    /// <summary>Presses Play, and waits for the match.</summary>
    public void Launch()
    {
        Abs_Fiche.CloseAndEraseAllFiches();
        ViewManager.AfficheJeu();
        WaitFor(() => IsPlaying);
    }
}
