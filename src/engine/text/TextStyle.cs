using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>
/// How letters look: a flat colour or a vertical gradient, an outline with round corners, a shadow. Lengths are shares of the font size.
/// Outline and shadow are to be opaque: neighbours overlap, and it would show.
/// </summary>
public sealed record TextStyle
{
    private static readonly Dictionary<string, TextStyle> named = [];

    /// <summary>The dark ink around everything in the game's drawings.</summary>
    public static readonly SKColor Ink = new(0xff20142e);

    /// <summary>Bare letters.</summary>
    public static readonly TextStyle Plain = new();

    /// <summary>White letters in a dark outline, readable on any ground.</summary>
    public static readonly TextStyle Title = new() { Outline = Ink };

    public SKColor Color { get; init; } = SKColors.White;

    /// <summary>The colour at the foot of the letters; none for a flat colour.</summary>
    public SKColor? BottomColor { get; init; }

    public SKColor? Outline { get; init; }

    public float OutlineWidth { get; init; } = 0.11f;

    public SKColor? Shadow { get; init; }

    /// <summary>Where the shadow falls, y up.</summary>
    public Vector2 ShadowOffset { get; init; } = new(0, -0.07f);

    /// <summary>Makes a style known to the tag <c>&lt;material="NAME"&gt;</c>.</summary>
    public static void Register(string name, TextStyle style) => named[name] = style;

    public static TextStyle? Named(string name) => named.GetValueOrDefault(name);
}
