using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Looks;

// The death of a flyer. Its pieces belong to the floor from then on: the fighter itself is already out of sight.
public partial class FruitView
{
    /// <summary>A fall's splash is measured on the drawing, which the field shows at about half its size.</summary>
    private const float stainScale = 0.5f;

    private SceneObject? maBall;

    public void Fall(Action onLanded)
    {
        var fall = appearance.FallStyle;
        var duration = 0f;
        foreach (var parts in fall.GetFallingParts(drawing))
            duration = Math.Max(duration, FaisTomber(Detach(parts, DrawOrder.Shots), fall, onLanded));

        if (fall.LostParts.Length > 0) PopUnPoufSurMoi(0.8f);
        if (fall.Balloon is { } balloon) ReleaseBalloon(balloon);
        DecomposeOmbres(duration);
    }

    /// <summary>A copy of some parts, where they are now, that turns about its own middle.</summary>
    private SceneObject Detach(string[] parts, int order)
    {
        var image = new Sprite(FallStyle.Image(drawing, parts)) { Order = order };
        var (whole, frame) = (Pictures.Get(drawing), image.Picture.Area);
        var middle = new Vector2(frame.MidX - whole.Pivot.X, whole.Pivot.Y - frame.MidY) / 100;
        image.Position = Drawing.GetPosition(whole, image.Picture) - middle;

        var piece = new SceneObject("falling-part") { image };
        Ground.Add(piece);
        piece.Scale = Scale;
        piece.WorldPosition = figure.ToWorld(middle);
        return piece;
    }

    /// <summary>Seconds until it lands.</summary>
    private float FaisTomber(SceneObject piece, FallStyle fall, Action onGround)
    {
        var floor = Fighter.FloorFruit;
        var ground = new Vector2(piece.WorldPosition.X, Owner.WorldPosition.Y - Altitude);
        var duration = VisualRandom.Between(fall.Duration.Min, fall.Duration.Max);
        piece.Look.Grey = 0.3f;
        piece.Children[0].ShakeRotation(9, fall.Delay + duration / 2);
        piece.RotateTo(-Facing * fall.Tilt, fall.TiltDuration, Ease.InExpo);
        piece.MoveWorldTo(ground + new Vector2(0, 0.3f), duration, fall.Easing).After(fall.Delay).Then(() =>
        {
            piece.Destroy();
            if (fall.GetsUp && !PartieController.Stop) ControllerCombat.PopunPouf(ground - new Vector2(0, 0.5f), fall.SplashSize);
            else ControllerCombat.InstancieExplosionAtPos(ground, appearance.SplashColor, floor, fall.SplashSize * stainScale);
            if (!fall.GetsUp) onGround();
        });
        return fall.Delay + duration;
    }

    private void ReleaseBalloon(string balloon)
    {
        maBall = Detach([balloon], DrawOrder.Effects);
        maBall.MoveWorldTo(maBall.WorldPosition with { Y = 25 }, 12, Ease.OutQuad).Then(maBall.Destroy);
    }

    private void DecomposeOmbres(float duration)
    {
        if (Body.Shadow is null) return;

        var stain = Detach(["shadow"], DrawOrder.Stains);
        stain.Y -= Altitude;
        stain.Destroy(after: duration);
    }
}
