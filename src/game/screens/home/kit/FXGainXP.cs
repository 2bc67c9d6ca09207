namespace Pellomar.Game.Home;

/// <summary>One piece of a reward: it bursts out of where it was won, then flies into its counter.</summary>
public sealed class FXGainXP : Image
{
    private const float secondsPerUnit = 0.001f;
    private const int inFrontOfAll = 10;

    private static readonly Ease[] RandomEaseIn =
        [Ease.InQuad, Ease.InCubic, Ease.InQuart, Ease.InQuint, Ease.InExpo, Ease.InCirc, Ease.InFlash];

    /// <param name="icon">One of <see cref="Icons"/>.</param>
    public FXGainXP(string icon, float size = 72) : base(icon, "gain")
    {
        Size = new(size);
        KeepsShape = true;
        TakesInput = false;
    }

    public static Ease GetRandomEaseIn() => VisualRandom.Pick(RandomEaseIn);

    /// <summary>
    /// A piece that lies on <paramref name="from"/> and belongs to <paramref name="parent"/>, ready for <see cref="Init"/>.
    /// </summary>
    public static FXGainXP Create(string icon, Element from, Element parent)
    {
        var piece = new FXGainXP(icon);
        parent.Add(piece);
        piece.WorldPosition = from.Center;
        return piece;
    }

    /// <param name="PosTarget">Where it arrives, in its parent.</param>
    /// <param name="Index">The later in the flock, the later it sets off: by this many times a delay between the two given.</param>
    /// <param name="targetRect">Swells at the arrival.</param>
    /// <param name="amplitude">How far it bursts, in units of the canvas.</param>
    /// <param name="scaleTimerGotoDestination">Its speed: 2 halves the flight.</param>
    /// <param name="NoOverride">It stays among its parent's things, instead of flying over the whole home.</param>
    public void Init(
        Vector2 PosTarget, int Index, Element? targetRect, Action? OnAnimeComplete, float amplitude,
        float delaiDepartMin, float delaiDepartMax, float scaleTimerGotoDestination = 1, bool NoOverride = false)
    {
        if (!NoOverride)
        {
            var front = Attach(new SortGroup { IsTopLevel = true, Order = inFrontOfAll });
            front.After(1.1f, front.Destroy);
        }

        var (sin, cos) = MathF.SinCos(VisualRandom.Between(0, MathF.Tau));
        var burstPosition = Position + new Vector2(cos, sin) * MathF.Sqrt(VisualRandom.Value) * amplitude * Theme.Unit;
        var delay = Index * VisualRandom.Between(delaiDepartMin, delaiDepartMax);
        Scale = default;
        Alpha = 0;
        this.ScaleTo(1, 0.3f, Ease.OutBack).After(delay);
        this.FadeTo(1, 0.2f).After(delay);
        this.MoveTo(burstPosition, 0.5f, Ease.OutBack).After(delay).Then(Fly);

        void Fly()
        {
            var duration = Vector2.Distance(Position, PosTarget) / Theme.Unit * secondsPerUnit / scaleTimerGotoDestination;
            this.MoveXTo(PosTarget.X, duration, GetRandomEaseIn());
            this.MoveYTo(PosTarget.Y, duration, GetRandomEaseIn()).Then(Arrive);
        }

        void Arrive()
        {
            OnAnimeComplete?.Invoke();
            Destroy();
            if (!targetRect.IsAlive()) return;

            targetRect.KillTweens();
            targetRect.Scale = new(1.2f);
            targetRect.ScaleTo(1, 0.1f, Ease.OutBack);
        }
    }
}
