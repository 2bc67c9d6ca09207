namespace Pellomar.Game.Ui;

/// <summary>Drawings taken apart.</summary>
public static class Dessin
{
    /// <summary>Where a part belongs, in the world, when the whole drawing stands on its pivot.</summary>
    public static Vector2 Place(Picture entier, Picture partie) =>
        new Vector2(partie.Pivot.X - entier.Pivot.X, entier.Pivot.Y - partie.Pivot.Y) / 100;

    /// <summary>The named groups of a drawing as sprites, each in its place and ready to turn around its own pivot.</summary>
    public static SceneObject Monter(string dessin, params ReadOnlySpan<string> parties)
    {
        var entier = Pictures.Get(dessin);
        var monte = new SceneObject(dessin[(dessin.LastIndexOf('/') + 1)..]);
        foreach (var partie in parties)
        {
            var sprite = new Sprite($"{dessin}#{partie}");
            sprite.Position = Place(entier, sprite.Picture);
            monte.Add(sprite);
        }

        return monte;
    }
}
