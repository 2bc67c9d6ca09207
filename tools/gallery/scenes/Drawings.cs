/*
 * Shows the pictures of a folder, sorted by name, as a grid with a label under each. The scene
 * methods choose only the folder and the number of columns; Sheet works out the size and place of
 * each picture from them.
 */
namespace Pellomar.Gallery.Scenes;

/// <summary>Every drawing of a folder on one sheet.</summary>
public static class Drawings
{
    public static SceneObject AllEffects() => Sheet("effects", 7);

    public static SceneObject AllShots() => Sheet("shots", 4);

    public static SceneObject AllMachines() => Sheet("vehicles", 3);

    public static SceneObject AllTowers() => Sheet("towers", 3);

    public static SceneObject AllFruits() => Sheet("fruits", 8);

    public static SceneObject AllMushrooms() => Sheet("mushrooms", 4);

    public static SceneObject AllWidgets() => Sheet("ui", 8);

    public static SceneObject AllEmotes() => Sheet("emotes", 5);

    public static SceneObject AllArenas() => Sheet("terrain", 2);

    /// <summary>
    /// Keeps the visible width at 7.68 units whatever the screen: an aspect of 0.5 gives a height
    /// of 15.36.
    /// </summary>
    private static float ViewHeight => 7.68f / Screen.Aspect;

    private static SceneObject Sheet(string folder, int columns)
    {
        const float width = 7.6f;
        var cell = width / columns;
        var sheet = new SceneObject(folder) { new Camera { ViewHeight = ViewHeight, Background = new(0xff7fb4a8) } };
        var names = Pictures.In(folder).Order().ToList();
        for (var i = 0; i < names.Count; i++)
        {
            var sprite = new Sprite(names[i]);
            var area = sprite.Picture.Area;
            // Makes the longer side fill 80% of the cell at 100 pixels per unit. In a cell of 1.9,
            // a side of 380 pixels gets scale 0.4 and measures 1.52.
            var fit = cell * 80 / Math.Max(area.Width, area.Height);
            // Distance from pivot to picture middle, with y turned round. Subtracting it below
            // centres the picture in its cell wherever its pivot lies.
            var middle = new Vector2(area.MidX - sprite.Picture.Pivot.X, sprite.Picture.Pivot.Y - area.MidY) * fit / 100;
            // The integer division i / columns gives the row, so it must come before the
            // multiplication by cell.
            var place = new Vector2((i % columns + 0.5f) * cell - width / 2, (ViewHeight - cell * 1.2f) / 2 - i / columns * cell * 1.15f);
            sprite.Position = place - middle;
            sprite.Scale = new(fit);
            sheet.Add(sprite);
            sheet.Add(new Label(sprite.Name, 15) { Position = place - new Vector2(0, cell * 0.5f) });
        }

        return sheet;
    }
}
