namespace Pellomar.Game.Match3;

/// <summary>The beam of a row or column piece: it shoots through its own cell and off the board.</summary>
public sealed class Superfx : Component<Image>
{
    private const float _sizemax = 10, _speedScale = 1.2f;

    public static Image Create(Coord origin, Coord sens, int couleur) => new("match3/beam")
    {
        Pivot = Align.Left,
        Size = new(M3View._taillePiece),
        Position = Effects.Middle((Vector2)origin - (Vector2)sens / 2),
        Rotation = float.RadiansToDegrees(MathF.Atan2(-sens.Y, sens.X)),
        Scale = new(0.1f, 1),
        Tint = RecuperationSpritePiece.Tint(couleur),
        TakesInput = false,
        Contents = { new Superfx() },
    };

    protected override void OnCreate() => Owner.ScaleTo(new Vector2(_sizemax, 1), _speedScale).Then(Owner.Destroy);
}
