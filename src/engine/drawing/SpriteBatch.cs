using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>Arrays for drawing many copies at once. The call takes whole arrays, so there is one set for each power of two.</summary>
internal sealed class SpriteBatch
{
    private static readonly SpriteBatch?[] sets = new SpriteBatch[32];

    private SpriteBatch(int count)
    {
        Pieces = new SKRect[count];
        Places = new SKRotationScaleMatrix[count];
        Colors = new SKColor[count];
    }

    public SKRect[] Pieces { get; }

    public SKRotationScaleMatrix[] Places { get; }

    public SKColor[] Colors { get; }

    public static SpriteBatch For(int count)
    {
        var power = count <= 1 ? 0 : int.Log2(count - 1) + 1;
        return sets[power] ??= new(1 << power);
    }

    /// <summary>Clears the rest of the arrays, so that it draws nothing.</summary>
    public void HideAfter(int count)
    {
        Array.Clear(Pieces, count, Pieces.Length - count);
        Array.Clear(Places, count, Places.Length - count);
        Array.Clear(Colors, count, Colors.Length - count);
    }
}
