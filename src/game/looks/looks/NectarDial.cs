using SkiaSharp;

namespace Pellomar.Game.Looks;

/// <summary>The dial beside a producer: it fills, slice by slice, until the next drop of nectar.</summary>
public sealed class NectarDial : SceneObject
{
    private const string drawing = "effects/nectar-dial";
    private const float size = 1.15f;

    private readonly Sprite[] parts = [.. Enumerable.Range(1, 8).Select(static i => new Sprite($"{drawing}#part-{i}") { Order = 81 })];

    public NectarDial() : base("dial")
    {
        Add(new Sprite($"{drawing}#background") { Order = 80 });
        foreach (var part in parts) Add(part);
        Add(new Sprite($"{drawing}#drop") { Order = 82 });
    }

    /// <param name="progress">From 0 to 1; null hides it.</param>
    /// <param name="facing">Its bearer's: it turns clockwise on both sides.</param>
    public void Show(float? progress, SKColor sideColor, float facing)
    {
        Active = progress is not null;
        Scale = new(size * facing, size);
        var last = progress is { } fraction and < 1 ? (int)(fraction * parts.Length) : 0;
        for (var i = 0; i < parts.Length; i++)
        {
            parts[i].Active = i <= last;
            parts[i].Tint = sideColor;
        }
    }
}
