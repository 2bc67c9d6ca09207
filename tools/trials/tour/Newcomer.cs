using System.Runtime.CompilerServices;
using Pellomar.Game.Home;

namespace Pellomar.Trials;

/// <summary>The player of the tour. She has eyes, a pointer and a keyboard, and waits for a thing before she clicks it.</summary>
public sealed partial class Newcomer(SimulatedGame game, Album album)
{
    /// <summary>Seconds of the game.</summary>
    private const float timeout = 30, slide = 0.7f;

    public Stage Stage => game.Stage;

    public TestServer Server => game.Server;

    /// <summary>Lets the screen come to rest, and puts it into the album.</summary>
    public Newcomer Sees(string picture, float after = 0.5f)
    {
        album.Take(Stage.Advance(after), picture);
        return this;
    }

    public Newcomer Sees<TSheet>(string picture, float after = 0.8f) where TSheet : Abs_Fiche =>
        WaitsFor(IsOpen<TSheet>, what: typeof(TSheet).Name).Sees(picture, after);

    public Newcomer Waits(float seconds)
    {
        Stage.Advance(seconds);
        return this;
    }

    public Newcomer WaitsFor(Func<bool> there, float atMost = timeout, [CallerArgumentExpression(nameof(there))] string what = "")
    {
        for (var waited = 0f; !there(); waited += Time.FrameDelta)
        {
            if (waited > atMost) throw new DeadEndException($"After {atMost} s she still waits for {what}. She reads: {VisibleTexts}");
            Stage.Step();
        }

        return this;
    }

    /// <param name="caption">Or the name of an element.</param>
    public Newcomer Clicks(string caption, float then = slide) =>
        Clicks<Element>(element => element.IsNamed(caption), then, $"'{caption}'");

    /// <summary>
    /// The first such thing that takes a click, or the first button in it. She turns the wheel if it is further down a list.
    /// </summary>
    public Newcomer Clicks<T>(
        Func<T, bool>? which = null, float then = slide, [CallerArgumentExpression(nameof(which))] string what = "") where T : Element
    {
        Element? target = null;
        WaitsFor(() => (target = Reach(which ?? (_ => true))) is not null, what: $"a click on {typeof(T).Name} {what}");
        album.Proofread(Stage.Click(target!, then));
        return this;
    }

    /// <summary>A click that aims at nothing: it goes on, or closes a bubble.</summary>
    public Newcomer Taps(float then = slide)
    {
        Stage.ClickBeside(then);
        return this;
    }

    public Newcomer Types(string text)
    {
        Stage.Type(text).Advance(0.2f);
        return this;
    }

    public Newcomer Presses(Key key)
    {
        Stage.Press(key).Advance(slide);
        return this;
    }

    /// <summary>Turns the wheel in the middle of the screen; positive notches go down.</summary>
    public Newcomer Scrolls(float notches)
    {
        Stage.MovePointer(Screen.Width / 2, Screen.Height * 0.4f);
        Input.Scroll(new(0, -notches));
        return Waits(0.4f);
    }

    /// <summary>Scrolls up to a caption, in a list that builds only what is in sight.</summary>
    public Newcomer ScrollsUpTo(string caption)
    {
        for (var turns = 0; turns < 40 && Stage.FindReachable(caption) is null; turns++) Scrolls(-1);
        return this;
    }

    private string VisibleTexts => string.Join(" | ", Stage.ReadTexts().Where(text => text != ""));

    private static bool IsOpen<TSheet>() where TSheet : Abs_Fiche => RefPopUpsHome.Find<TSheet>() is { opened: true };

    private T? Reach<T>(Func<T, bool> which) where T : Element
    {
        // The game finds nothing under the pointer before it has moved once.
        Stage.MovePointer(Input.Position.X, Input.Position.Y);
        var all = Stage.Root.AllBelow<T>().Where(thing => thing.ActiveInTree && which(thing)).ToList();
        if (all.Find(Stage.CanClick) is { } found) return IsReady(found) ? found : null;

        if (all.Find(thing => Math.Abs(Distance(thing)) > 0.3f) is { } hidden)
            Stage.TurnWheel(hidden.GetAbove<ScrollView>()!, -2 * Math.Sign(Distance(hidden)));
        return null;
    }

    /// <summary>How far above the middle of its list it is, in heights of that list; 0 without a list on the screen.</summary>
    private static float Distance(Element element) =>
        element.GetAbove<ScrollView>() is { } list && list.IsOnScreen() ? (list.ToLocal(element.Center).Y - list.Rect.MidY) / list.Height : 0;

    /// <summary>She points at it: it has come to rest, and the cursor is a hand, unless it is a field to write in.</summary>
    private bool IsReady(Element element)
    {
        var place = element.Center;
        Stage.MovePointer(place.X, place.Y);
        return Vector2.Distance(place, element.Center) < 2 && (Input.IsOverClickable || element is Field);
    }
}
