using System.Runtime.CompilerServices;
using Pellomar.Game.Flow;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Trials;

// What she does in more than one chapter.
public sealed partial class Newcomer
{
    private const float longestMatch = 400;

    public static bool IsHome => GameController.IsReady && GameController.VueActuelle == GameController.Scenes.Home;

    public static bool IsInMatch => !IsHome && PartieView.Instance is not null && !PartieController.Stop;

    public Newcomer GoesTo(int page) => Clicks($"nav {page}").WaitsFor(() => MenuViewSprite.PageActu == page).Waits(0.5f);

    public Newcomer Closes() => Clicks("close");

    public Newcomer FollowsTheFinger(float then = slide)
    {
        WaitsFor(() => GestionDoigtTuto.HasDoigtTuto).Waits(1.5f);
        var tip = Stage.Find("arm")!.WorldPosition;
        Stage.Click(tip.X, tip.Y).Advance(then);
        return this;
    }

    /// <summary>Taps through a pot's rewards.</summary>
    /// <param name="picture">Of their summary.</param>
    public Newcomer Harvests(string? picture = null)
    {
        WaitsFor(() => AnimationOuverturePot.IsInProgress).TapsUntil(() => MenuViewSprite.AnimeOuverturePot.IsAtSummary);
        if (picture is not null) Sees(picture, after: 3);
        return TapsUntil(() => !AnimationOuverturePot.IsInProgress).Waits(2);
    }

    public Newcomer TapsUntil(Func<bool> done, [CallerArgumentExpression(nameof(done))] string what = "")
    {
        for (var taps = 0; taps < 200 && !done(); taps++) Taps(then: 0.4f);
        return WaitsFor(done, atMost: 0, what);
    }

    /// <summary>Plays her cards as a lesson shows them, or else as she likes, until the match is over or something is to be seen.</summary>
    public Newcomer Fights(Func<bool>? until = null)
    {
        var hand = Stage.Add(new SceneObject("pupil") { new Pupil { Restless = !ModelJoueur.is_tuto } });
        WaitsFor(() => PartieController.Stop || until?.Invoke() == true, longestMatch, "the end of the match");
        hand.DestroyNow();
        Input.Cancel();
        return this;
    }

    /// <summary>Goes from the end of a match to the home.</summary>
    public Newcomer LeavesTheField(string? picture = null)
    {
        WaitsFor(() => Stage.ReadTexts().Contains(Texts.TouchToContinue));
        if (picture is not null) Sees(picture, after: 0.7f);
        return Taps().WaitsFor(() => IsHome);
    }

    /// <summary>Shuts the laptop. When it wakes, the game starts again and learns what has happened meanwhile.</summary>
    public Newcomer ComesBack(TimeSpan after, Action? meanwhile = null)
    {
        Stage.TellPause(true);
        Server.Clock.Advance(after);
        meanwhile?.Invoke();
        Stage.TellPause(false);
        return WaitsFor(() => !IsHome).WaitsFor(() => IsHome);
    }

    /// <summary>A sheet that comes by itself, perhaps after others.</summary>
    public Newcomer IsMetBy<TSheet>(string picture) where TSheet : Abs_Fiche => Settles(upTo: IsOpen<TSheet>).Sees<TSheet>(picture);

    /// <summary>Closes what the home puts before her by itself: an offer, the bonus of a match, the road to a new arena.</summary>
    /// <param name="picture">Of each of them.</param>
    /// <param name="upTo">Stops her before the end.</param>
    public Newcomer Settles(string? picture = null, Func<bool>? upTo = null)
    {
        for (var closed = 0; closed < 10; closed++)
        {
            Waits(1.5f).WaitsFor(() => !Stage.Root.AllBelow<FXGainXP>().Any());
            Waits(0.1f).WaitsFor(() => MyClickRaycaster.IsOpen && HomeCombatDefile.instance is { CantClose: false });
            if (!HomeNavigation.CantCLickonItem || upTo?.Invoke() == true) return this;

            if (picture is not null) Sees(picture);
            Clicks(Abs_Fiche.NbPopUps > 0 ? "close" : "close-road");
        }

        throw new DeadEndException($"The home never lets her go. She reads: {VisibleTexts}");
    }
}
