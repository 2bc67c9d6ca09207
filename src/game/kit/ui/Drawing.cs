namespace Pellomar.Game.Ui;

/// <summary>Takes drawings apart into their named groups.</summary>
public static class Drawing
{
    /// <summary>Where a part belongs, in the world, when the whole drawing stands on its pivot.</summary>
    public static Vector2 GetPosition(Picture whole, Picture part) =>
        new Vector2(part.Pivot.X - whole.Pivot.X, whole.Pivot.Y - part.Pivot.Y) / 100;

    /// <summary>The named groups of a drawing as sprites, each in its place and ready to turn around its own pivot.</summary>
    public static SceneObject Assemble(string drawing, params ReadOnlySpan<string> parts)
    {
        var whole = Pictures.Get(drawing);
        var assembled = new SceneObject(drawing[(drawing.LastIndexOf('/') + 1)..]);
        foreach (var part in parts)
        {
            var sprite = new Sprite($"{drawing}#{part}");
            sprite.Position = GetPosition(whole, sprite.Picture);
            assembled.Add(sprite);
        }

        return assembled;
    }
}
