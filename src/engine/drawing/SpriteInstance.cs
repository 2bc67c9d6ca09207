using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>
/// One of many copies of a picture: the place of its middle, y up; the size of one unit of its drawing; degrees counter-clockwise.
/// </summary>
public readonly record struct SpriteInstance(Vector2 At, float Scale, float Angle, SKColor Tint);
