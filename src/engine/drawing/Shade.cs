using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>All colour effects on one drawn thing, own and inherited, in steps coarse enough to share the filters made for them.</summary>
internal readonly record struct Shade(SKColor Tint, byte Grey, SKColor FlashColor, byte Flash)
{
    public const byte Full = 32;
    private const int maxFilters = 512;
    private static readonly Dictionary<Shade, SKColorFilter> filters = [];

    public static readonly Shade None = new(SKColors.White, 0, SKColors.White, 0);

    public Shade With(Look look) => Tinted(look.Tint) with
    {
        Grey = Math.Max(Grey, Step(look.Grey)),
        Flash = Math.Max(Flash, Step(look.Flash)),
        FlashColor = look.Flash > 0 ? look.FlashColor : FlashColor,
    };

    /// <summary>Opacity is not part of a shade: see <see cref="Inherited.Alpha"/>.</summary>
    public Shade Tinted(SKColor tint) => tint.WithAlpha(255) == SKColors.White ? this : this with
    {
        Tint = new(Mix(Tint.Red, tint.Red), Mix(Tint.Green, tint.Green), Mix(Tint.Blue, tint.Blue)),
    };

    public SKColorFilter? Filter
    {
        get
        {
            if (this == None) return null;
            if (filters.TryGetValue(this, out var filter)) return filter;

            if (filters.Count == maxFilters) Forget();
            return filters[this] = Grey == 0 && Flash == 0 ? SKColorFilter.CreateBlendMode(Tint, SKBlendMode.Modulate) : Matrix();
        }
    }

    private static void Forget()
    {
        foreach (var filter in filters.Values) filter.Dispose();
        filters.Clear();
    }

    // 64 steps a channel: a colour that glides would otherwise make a filter every frame.
    private static byte Mix(byte a, byte b)
    {
        var product = a * b / 255;
        return (byte)(product & 0xFC | product >> 6);
    }

    private static byte Step(float strength) => (byte)MathF.Round(Math.Clamp(strength, 0, 1) * Full);

    // First grey, then tint, then flash.
    public SKColorFilter Matrix()
    {
        ReadOnlySpan<float> light = [0.299f, 0.587f, 0.114f];
        ReadOnlySpan<byte> tint = [Tint.Red, Tint.Green, Tint.Blue];
        ReadOnlySpan<byte> flashed = [FlashColor.Red, FlashColor.Green, FlashColor.Blue];
        var (grey, flash) = (Grey / (float)Full, Flash / (float)Full);

        Span<float> matrix = stackalloc float[20];
        for (var row = 0; row < 3; row++)
        {
            for (var from = 0; from < 3; from++)
                matrix[row * 5 + from] = (light[from] * grey + (from == row ? 1 - grey : 0)) * tint[row] / 255f * (1 - flash);
            matrix[row * 5 + 4] = flashed[row] / 255f * flash;
        }

        matrix[18] = 1;
        return SKColorFilter.CreateColorMatrix(matrix);
    }
}
