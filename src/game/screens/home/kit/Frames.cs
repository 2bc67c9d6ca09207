using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>Backgrounds that things lie on: rows, wells, panels, shelves. All stretch to any size.</summary>
public static class Frames
{
    /// <summary>The pictures of a row: anyone's, this player's, the first place's.</summary>
    public const string CreamRow = "frames/row", MyRow = "frames/row-mine", GoldRow = "frames/row-gold";

    /// <summary>Any drawing with stretching margins.</summary>
    public static Image Create(string image, float width, float height) => new(image) { Fill = Fill.Sliced, Size = new(width, height) };

    /// <summary>A row of a list, or a tile on cream.</summary>
    public static Image Row(float width = Theme.ContentWidth, float height = Theme.RowHeight, string image = CreamRow) =>
        Create(image, width, height);

    /// <summary>A dark well on a page.</summary>
    public static Image Well(float width, float height) => Create("frames/well", width, height);

    /// <summary>A well in a sheet.</summary>
    public static Image CreamWell(float width, float height) => Create("frames/well-cream", width, height);

    /// <summary>A cream card with a gold edge: an offer, a request.</summary>
    public static Image Box(float width, float height) => Create("ui/frame-cream", width, height);

    /// <summary>A violet panel with a gold edge.</summary>
    public static Image Panel(float width, float height) => Create("ui/panel", width, height);

    /// <summary>A wooden shelf.</summary>
    public static Image Plank(float width, float height = 56) => Create("frames/plank", width, height);

    /// <summary>A light that fades to its edge.</summary>
    public static Image Halo(float size, uint color = Palette.White) =>
        new("effects/glow") { Size = new(size), Tint = color, TakesInput = false };

    /// <summary>Rays that turn behind a prize. Large ones are expensive to draw: a page has one at most.</summary>
    public static Image Rays(float size, uint color = Palette.White) =>
        new("effects/rays") { Size = new(size), Tint = color, TakesInput = false, Contents = { new TurnEverytime(-20) } };
}
