using System.Runtime.CompilerServices;
using Pellomar.Game.Ui;

namespace Pellomar.Harness;

/// <summary>
/// A player for tests and scripts: every action takes one frame, as it does with real hands. Things on the screen are found by their
/// caption or name.
/// </summary>
public static class UiDriver
{
    public static Stage MovePointer(this Stage stage, float x, float y)
    {
        Input.Move(new(x, y));
        return stage.Advance(Time.FrameDelta);
    }

    public static Stage Press(this Stage stage)
    {
        Input.Press(Input.Position);
        return stage.Advance(Time.FrameDelta);
    }

    public static Stage Release(this Stage stage)
    {
        Input.Release(Input.Position);
        return stage.Advance(Time.FrameDelta);
    }

    public static Stage Click(this Stage stage, float x, float y) => stage.MovePointer(x, y).Press().Release();

    public static Stage Drag(this Stage stage, Vector2 from, Vector2 to, int frames = 10)
    {
        stage.MovePointer(from.X, from.Y).Press();
        for (var i = 1; i <= frames; i++)
        {
            var at = Vector2.Lerp(from, to, i / (float)frames);
            stage.MovePointer(at.X, at.Y);
        }

        return stage.Release();
    }

    public static Stage Type(this Stage stage, string text)
    {
        Input.Type(text);
        return stage.Advance(Time.FrameDelta);
    }

    public static Stage Press(this Stage stage, Key key)
    {
        Input.KeyDown(key);
        Input.KeyUp(key);
        return stage.Advance(Time.FrameDelta);
    }

    /// <summary>Runs frames until it holds, and returns after how many seconds of the game that was.</summary>
    public static float WaitFor(
        this Stage stage, Func<bool> condition, float atMost = 30, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        var start = Time.UnscaledNow;
        while (!condition())
        {
            if (Time.UnscaledNow - start >= atMost)
                throw new TimeoutException($"Not within {atMost} s: {what}. On the screen: {string.Join(" | ", stage.ReadTexts())}");

            stage.Step();
        }

        return Time.UnscaledNow - start;
    }

    /// <summary>All that can be read on the screen, covered or not.</summary>
    /// <param name="within">Only in this part of it.</param>
    public static IEnumerable<string> ReadTexts(this Stage stage, SceneObject? within = null) =>
        (within ?? stage.Root).AllBelow<Label>().Where(IsOnScreen).Select(label => label.VisibleText.Trim());

    /// <summary>The element on the screen with that caption or name; of several, the last in the tree, which is the foremost.</summary>
    public static Element FindVisible(this Stage stage, string what) =>
        stage.Root.AllBelow<Element>()
            .LastOrDefault(element => element.IsNamed(what) && IsOnScreen(element))
        ?? throw new InvalidOperationException($"'{what}' is not on the screen. There is: {string.Join(" | ", stage.ReadTexts())}");

    /// <summary>Clicks where it is, whatever lies over it, then lets a sheet slide.</summary>
    public static Stage Click(this Stage stage, string what, float thenWait = 0.6f) => stage.Click(stage.FindVisible(what), thenWait);

    /// <inheritdoc cref="Click(Stage, string, float)"/>
    public static Stage Click(this Stage stage, Element element, float thenWait = 0.6f) =>
        stage.Click(element.Center.X, element.Center.Y).Advance(thenWait);

    /// <summary>At the left edge of the game, beside any sheet.</summary>
    public static Stage ClickBeside(this Stage stage, float thenWait = 0.6f) =>
        stage.Click(Math.Max(0, Screen.Width - AspectUtility.ScreenWidth) / 2 + 8, Screen.Height / 2).Advance(thenWait);

    /// <summary>The first element with that caption or name that a click would reach.</summary>
    public static Element? FindReachable(this Stage stage, string what) =>
        stage.Root.AllBelow<Element>().FirstOrDefault(element => element.IsNamed(what) && stage.CanClick(element));

    /// <summary>A click on its middle goes to it, to the button that it is part of, or to a button in it.</summary>
    public static bool CanClick(this Stage stage, Element element) =>
        element.IsOnScreen() && stage.FindClickTarget(element.Center) is { } target && (IsWithin(element, target) || IsWithin(target, element));

    /// <summary>Turns the wheel over an element; positive notches go down the list.</summary>
    public static Stage TurnWheel(this Stage stage, Element element, float notches)
    {
        stage.MovePointer(element.Center.X, element.Center.Y);
        Input.Scroll(new(0, -notches));
        return stage.Advance(0.1f);
    }

    public static bool IsNamed(this Element element, string what) => element.Name == what || (element as Label)?.VisibleText.Trim() == what;

    /// <summary>Its middle is on the screen, covered or not.</summary>
    public static bool IsOnScreen(this Element element)
    {
        for (SceneObject? at = element; at is not null; at = at.Parent)
            if (!at.ActiveInTree || at.IsCulled || at.Look.Alpha <= 0) return false;

        var centre = element.Center;
        return element.Alpha > 0 && centre == Vector2.Clamp(centre, default, Screen.Size);
    }

    private static bool IsWithin(SceneObject? thing, SceneObject whole) =>
        thing is not null && (thing == whole || IsWithin(thing.Parent, whole));
}
