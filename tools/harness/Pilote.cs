using Pellomar.Game.Ui;

namespace Pellomar.Harness;

/// <summary>A player for tests and scripts, who finds things as one does: by their caption, or by their name.</summary>
public static class Pilote
{
    /// <summary>All that can be read on the screen, covered or not.</summary>
    /// <param name="dans">Only in this part of it.</param>
    public static IEnumerable<string> Lire(this Stage stage, SceneObject? dans = null) =>
        (dans ?? stage.Root).AllBelow<Label>().Where(EstVu).Select(label => label.VisibleText.Trim());

    /// <summary>The element on the screen with that caption or name; of several, the last in the tree, which is the foremost.</summary>
    public static Element Voir(this Stage stage, string quoi) =>
        stage.Root.AllBelow<Element>()
            .LastOrDefault(element => element.SAppelle(quoi) && EstVu(element))
        ?? throw new InvalidOperationException($"'{quoi}' is not on the screen. There is: {string.Join(" | ", stage.Lire())}");

    /// <summary>Clicks where it is, whatever lies over it, then lets a sheet slide.</summary>
    public static Stage Cliquer(this Stage stage, string quoi, float puisAttendre = 0.6f) => stage.Cliquer(stage.Voir(quoi), puisAttendre);

    /// <inheritdoc cref="Cliquer(Stage, string, float)"/>
    public static Stage Cliquer(this Stage stage, Element element, float puisAttendre = 0.6f) =>
        stage.Click(element.Centre.X, element.Centre.Y).Advance(puisAttendre);

    /// <summary>At the left edge of the game, beside any sheet.</summary>
    public static Stage CliquerACote(this Stage stage, float puisAttendre = 0.6f) =>
        stage.Click(Math.Max(0, Screen.Width - AspectUtility.ScreenWidth) / 2 + 8, Screen.Height / 2).Advance(puisAttendre);

    /// <summary>The first element with that caption or name that a click would reach.</summary>
    public static Element? APortee(this Stage stage, string quoi) =>
        stage.Root.AllBelow<Element>().FirstOrDefault(element => element.SAppelle(quoi) && stage.Atteint(element));

    /// <summary>A click on its middle goes to it, to the button that it is part of, or to a button in it.</summary>
    public static bool Atteint(this Stage stage, Element element) =>
        element.EstVu() && stage.ClickTaker(element.Centre) is { } preneur && (EstDans(element, preneur) || EstDans(preneur, element));

    /// <summary>Turns the wheel over an element; positive notches go down the list.</summary>
    public static Stage Tourner(this Stage stage, Element element, float crans)
    {
        stage.MovePointer(element.Centre.X, element.Centre.Y);
        Input.Turn(new(0, -crans));
        return stage.Advance(0.1f);
    }

    public static bool SAppelle(this Element element, string quoi) => element.Name == quoi || (element as Label)?.VisibleText.Trim() == quoi;

    /// <summary>Its middle is on the screen, covered or not.</summary>
    public static bool EstVu(this Element element)
    {
        for (SceneObject? at = element; at is not null; at = at.Parent)
            if (!at.ActiveInTree || at.IsCulled || at.Look.Alpha <= 0) return false;

        var centre = element.Centre;
        return element.Alpha > 0 && centre == Vector2.Clamp(centre, default, Screen.Size);
    }

    private static bool EstDans(SceneObject? chose, SceneObject tout) => chose is not null && (chose == tout || EstDans(chose.Parent, tout));
}
