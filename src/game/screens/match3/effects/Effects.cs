using Pellomar.Game.Home;

namespace Pellomar.Game.Match3;

internal static class Effects
{
    /// <summary>The middle of a cell, among the pieces.</summary>
    public static Vector2 Middle(Vector2 place) => Case._getposcase(place + new Vector2(0.5f));
}

/// <summary>The ring of two mega pieces, which runs ahead of their wave.</summary>
public sealed class Vaguefx : Component<Image>
{
    private const float _speed = 1.5f, _scalefinal = 11;

    public static Image Create(Coord origin) => new("match3/ripple")
    {
        Size = new(M3View._taillePiece),
        Position = Effects.Middle(origin),
        Scale = default,
        TakesInput = false,
        Contents = { new Vaguefx() },
    };

    protected override void OnCreate() => Owner.ScaleTo(_scalefinal, _speed).After(0.15f).Then(Owner.Destroy);
}

/// <summary>The juice of a piece that bursts.</summary>
public sealed class ExploScale : Component<Image>
{
    /// <summary>The factor by which it grows in a frame of the usual length.</summary>
    private const float Speed = 1.02f;

    public static Image Create(int couleur, Vector2 piece) => new("effects/splash")
    {
        Size = new(90),
        KeepsShape = true,
        Position = piece + new Vector2(35, -39),
        Tint = RecuperationSpritePiece.Tint(couleur),
        TakesInput = false,
        Contents = { new ExploScale() },
    };

    protected override void OnCreate() => Owner.FadeTo(0, 0.3f, Ease.InQuad).Then(Owner.Destroy);

    protected override void OnUpdate() => Owner.Scale *= MathF.Pow(Speed, Time.Delta / Time.FrameDelta);
}

/// <summary>The pulse of the glow behind a special piece.</summary>
public sealed class GlowFX : Component
{
    private const float _maxScale = 1.02f, _minScale = 0.98f, _timeScale = 0.2f;

    protected override void OnEnable()
    {
        Owner.Scale = new(_minScale);
        Owner.ScaleTo(_maxScale, _timeScale).Loop(backAndForth: true);
    }

    protected override void OnDisable() => Owner.KillTweens();
}

/// <summary>The heart of a mega effect swells, then trembles.</summary>
public sealed class Mega_vrombissement : Component
{
    private const float _time = 0.05f, _min = 0.97f, _max = 1.03f;

    protected override void OnCreate()
    {
        Owner.Scale = default;
        Owner.ScaleTo(_min, 0.15f).Then(Vrombi);
    }

    private void Vrombi()
    {
        Owner.Scale = new(VisualRandom.Between(_min, _max));
        After(_time, Vrombi);
    }
}

/// <summary>The point that a piece of the first colour leaves. It spins to its target; without one it fades where it is.</summary>
public sealed class StackPoint(Element? Target) : Component<Image>
{
    private const float _speedrota = 540, flight = 0.5f;

    public static Image Create(Element? cible = null)
    {
        var point = Icons.Create(Icons.Star, M3View._taillePiece / 2f);
        point.Add(new StackPoint(cible));
        return point;
    }

    protected override void OnStart()
    {
        if (Target is null) Owner.FadeTo(0, flight, Ease.InQuad);
        else Owner.SetParent(Target);

        Owner.MoveTo(Vector2.Zero, flight).Then(Owner.Destroy);
    }

    protected override void OnUpdate() => Owner.Rotation += _speedrota * Time.Delta;
}
