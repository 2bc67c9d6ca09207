using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>Drawings taken apart.</summary>
public static class Dessin
{
    /// <summary>The named groups of a drawing as sprites, each in its place and ready to turn around its own pivot. Its middle is at (0, 0).</summary>
    public static SceneObject Monter(string dessin, params ReadOnlySpan<string> parties)
    {
        var tout = Pictures.Get(dessin).Area;
        var monte = new SceneObject(dessin[(dessin.LastIndexOf('/') + 1)..]);
        foreach (var partie in parties)
        {
            var sprite = new Sprite($"{dessin}#{partie}");
            sprite.Position = new((sprite.Picture.Pivot.X - tout.MidX) / 100, (tout.MidY - sprite.Picture.Pivot.Y) / 100);
            monte.Add(sprite);
        }

        return monte;
    }
}
