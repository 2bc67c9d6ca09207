/*
 * Plays the logo's entrance and exit. Creer builds the canvas with the logo and this component,
 * OnStart plays the animation once, and TchouTchou replays it on the registered instance. Tchou
 * resets the look, runs the tweens and switches the owner off at the end.
 */
using Pellomar.Engine;
using SkiaSharp;

namespace Pellomar.Game;

/// <summary>The logo that opens the game, and every new start of it: it stands a moment, then flies off over the loading screen.</summary>
public sealed class AssetsBundleLoader : Component
{
    private static readonly SKColor violet = new(0xff2e1d57);
    private static AssetsBundleLoader? instance;

    public required Image Logo { get; init; }

    public static Canvas Creer(int plan)
    {
        var logo = new Image("ui/logo");
        return new("logo", plan)
        {
            Match = 0,
            Contents =
            {
                new Image { Tint = violet }.FillParent(),
                new Image("effets/rayons") { Size = new(1900), Alpha = 0.12f },
                logo,
                new AssetsBundleLoader { Logo = logo },
            },
        };
    }

    public static void TchouTchou()
    {
        if (instance is null) return;

        // The last run ended by switching the owner off, so it must be on again before the routine
        // starts. Stopping the old routine keeps two runs from moving the same logo.
        instance.Owner.Active = true;
        instance.StopRoutines();
        instance.Run(instance.Tchou());
    }

    /// <summary>
    /// The first one created stays registered until it is destroyed.
    /// </summary>
    protected override void OnCreate() => instance ??= this;

    protected override void OnStart() => TchouTchou();

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }

    private IEnumerator<Wait> Tchou()
    {
        // A tween still running would overwrite the starting values set below.
        Owner.KillTweens();
        Logo.KillTweens();
        (Owner.Look.Alpha, Logo.Alpha, Logo.Scale) = (1, 1, new(0.5f));
        yield return Logo.ScaleTo(0.56f, 0.6f, Ease.OutBack).Unscaled();

        SoundManager.CallSound(_IDSon.Accel, 0.45f);
        Logo.ScaleTo(1.6f, 0.45f, Ease.InCubic).Unscaled();
        Logo.FadeTo(0, 0.3f).After(0.15f).Unscaled();
        // This fade ends last, at 0.55 against 0.45 for the logo's two tweens, so waiting for it
        // covers all three.
        yield return Owner.FadeAllTo(0, 0.3f).After(0.25f).Unscaled();
        Owner.Active = false;
    }
}
