namespace Pellomar.Game.Ui;

/// <summary>The layers over the default one, from back to front. A canvas on the screen covers the world whatever its layer.</summary>
public static class CanvasLayers
{
    /// <summary>Header, navigation bar and what lies over the home's pages.</summary>
    public static readonly Layer UiHome = new("UiHome", 1);

    /// <summary>Sheets.</summary>
    public static readonly Layer SpritePopUps = new("SpritePopUps", 2);

    /// <summary>Loading screen, messages and dialogues: over every scene.</summary>
    public static readonly Layer Shell = new("Shell", 10);
}
