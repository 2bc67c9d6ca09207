namespace Pellomar.Engine;

/// <summary>A pitch that glides, written "880" or "880>220".</summary>
internal readonly record struct Slide(float From, float To)
{
    public static Slide Read(string text)
    {
        var ends = text.Split('>');
        return new(Pitch.Read(ends[0]), Pitch.Read(ends[^1]));
    }

    /// <summary>The pitch at that share of the way, from 0 to 1. It glides by ratios, as the ear hears it.</summary>
    public float At(float share) => From == To ? From : From * MathF.Pow(To / From, share);
}
