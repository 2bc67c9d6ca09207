/*
 * Shows a whole drawing above a grid of its parts, each loaded by the drawing's path, a # and the
 * part's name.
 */
namespace Pellomar.Gallery.Scenes;

public static class PictureScenes
{
    private static readonly string[] parts = ["shadow", "leg-back", "leg-front", "arm-back", "body", "face", "arm-front"];

    /// <summary>A drawing, its parts each on their pivot, and a picture that does not exist.</summary>
    public static SceneObject DrawingParts()
    {
        var scene = new SceneObject("pictures")
        {
            new Sprite("terrain/1-sky") { Order = -10 },
            new Sprite("fruits/03") { Position = new(-2.3f, 4.5f) },
            new Sprite("fruits/nowhere") { Position = new(2.3f, 4.5f) },
        };
        for (var i = 0; i < parts.Length; i++)
        {
            var place = new SceneObject { new Sprite($"fruits/03#{parts[i]}"), new Sprite("effects/spark") { Scale = new(0.3f) } };
            // Four to a row: part 5 falls in column 1 of the second row, at x = 1.9 - 2.8 = -0.9
            // and y = -2.4.
            place.Position = new(i % 4 * 1.9f - 2.8f, i < 4 ? 1 : -2.4f);
            scene.Add(place);
        }

        return scene;
    }
}
