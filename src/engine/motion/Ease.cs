namespace Pellomar.Engine;

/// <summary>How a motion spends its time. <c>default</c> is even speed.</summary>
public readonly struct Ease
{
    private readonly Func<float, float>? curve;

    public Ease(Func<float, float> curve) => this.curve = curve;

    public float this[float share] => curve is null ? share : curve(share);

    public static readonly Ease Linear;
    public static readonly Ease InQuad = new(static t => t * t);
    public static readonly Ease InCubic = new(static t => t * t * t);
    public static readonly Ease InQuart = new(static t => t * t * t * t);
    public static readonly Ease InQuint = new(static t => t * t * t * t * t);
    public static readonly Ease InSine = new(static t => 1 - MathF.Cos(t * MathF.PI / 2));
    public static readonly Ease InExpo = new(static t => t <= 0 ? 0 : t >= 1 ? 1 : MathF.Pow(2, 10 * t - 10));
    public static readonly Ease InCirc = new(static t => 1 - MathF.Sqrt(1 - MathF.Min(1, t * t)));
    public static readonly Ease OutQuad = Out(InQuad), InOutQuad = InOut(InQuad);
    public static readonly Ease OutCubic = Out(InCubic), InOutCubic = InOut(InCubic);
    public static readonly Ease OutQuart = Out(InQuart), InOutQuart = InOut(InQuart);
    public static readonly Ease OutQuint = Out(InQuint), InOutQuint = InOut(InQuint);
    public static readonly Ease OutSine = Out(InSine), InOutSine = InOut(InSine);
    public static readonly Ease OutExpo = Out(InExpo), InOutExpo = InOut(InExpo);
    public static readonly Ease OutCirc = Out(InCirc), InOutCirc = InOut(InCirc);
    public static readonly Ease InBack = InBackBy(1.70158f), OutBack = Out(InBack), InOutBack = InOut(InBack);

    /// <summary>Does all its way in three fifths of its time: <c>InFlash</c> in the last ones, <c>OutFlash</c> in the first ones.</summary>
    public static readonly Ease InFlash = new(static t => InQuad[MathF.Max(0, 1 - (1 - t) / 0.6f)]), OutFlash = Out(InFlash);

    /// <summary>Takes a run-up; the larger the overshoot, the further.</summary>
    public static Ease InBackBy(float overshoot) => new(t => t * t * ((overshoot + 1) * t - overshoot));

    /// <summary>Shoots past its end and comes back.</summary>
    public static Ease OutBackBy(float overshoot) => Out(InBackBy(overshoot));

    private static Ease Out(Ease ease) => new(t => 1 - ease[1 - t]);

    private static Ease InOut(Ease ease) => new(t => t < 0.5f ? ease[2 * t] / 2 : 1 - ease[2 - 2 * t] / 2);
}
