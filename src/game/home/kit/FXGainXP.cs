namespace Pellomar.Game.Home;

/// <summary>One piece of a reward: it bursts out of where it was won, then flies into its counter.</summary>
public sealed class FXGainXP : Image
{
    private const float secondesParUnite = 0.001f;
    private const int devantTout = 10;

    private static readonly Ease[] RandomEaseIn =
        [Ease.InQuad, Ease.InCubic, Ease.InQuart, Ease.InQuint, Ease.InExpo, Ease.InCirc, Ease.InFlash];

    /// <param name="icone">One of <see cref="Icones"/>.</param>
    public FXGainXP(string icone, float taille = 72) : base(icone, "gain")
    {
        Size = new(taille);
        KeepsShape = true;
        TakesInput = false;
    }

    public static Ease GetRandomEaseIn() => VisualRandom.Of(RandomEaseIn);

    /// <summary>
    /// A piece that lies on <paramref name="depuis"/> and belongs to <paramref name="parent"/>, ready for <see cref="Init"/>.
    /// </summary>
    public static FXGainXP Creer(string icone, Element depuis, Element parent)
    {
        var piece = new FXGainXP(icone);
        parent.Add(piece);
        piece.WorldPosition = depuis.Centre;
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
            var devant = With(new SortGroup { AmongAll = true, Order = devantTout });
            devant.After(1.1f, devant.Destroy);
        }

        var (sin, cos) = MathF.SinCos(VisualRandom.Between(0, MathF.Tau));
        var eclat = Position + new Vector2(cos, sin) * MathF.Sqrt(VisualRandom.Unit) * amplitude * Theme.Unite;
        var delai = Index * VisualRandom.Between(delaiDepartMin, delaiDepartMax);
        Scale = default;
        Alpha = 0;
        this.ScaleTo(1, 0.3f, Ease.OutBack).After(delai);
        this.FadeTo(1, 0.2f).After(delai);
        this.MoveTo(eclat, 0.5f, Ease.OutBack).After(delai).Then(Voler);

        void Voler()
        {
            var duree = Vector2.Distance(Position, PosTarget) / Theme.Unite * secondesParUnite / scaleTimerGotoDestination;
            this.MoveXTo(PosTarget.X, duree, GetRandomEaseIn());
            this.MoveYTo(PosTarget.Y, duree, GetRandomEaseIn()).Then(Arriver);
        }

        void Arriver()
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
