using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Looks;

/// <summary>Frames the battlefield on every screen: wide ones see more of it, and tall ones lift it over the hand.</summary>
public sealed class M3Camera : Component<Camera>
{
    // Hundredths of a world unit.
    private const float LargeurDecorsMin = 1536, LargeurDecorsMax = 2000, PositionPlateauBas = 1155, HauteurDecors = 4040;
    private const float PlateauBasYMax = 480;
    private const float DureeAnimFromTop = 5;
    private const float dezoom = 1.25f;

    /// <summary>Where the lower floor stands over the hand on the usual screens.</summary>
    public const float PlateauBasYMin = 338;

    private float format;

    /// <summary>The world's height at which the scenery has its middle.</summary>
    public float Milieu { get; init; }

    /// <summary>It is on its way down.</summary>
    public bool HasAnimFromTop { get; private set; }

    /// <summary>How much of the field's width is seen, in hundredths of a world unit.</summary>
    public static float GetMapWidth { get; private set; } = LargeurDecorsMin;

    /// <summary>The same on this screen, in units of a canvas 768 wide: higher on tall ones.</summary>
    public static float PlateauBas => Plateau(AspectUtility.GameRatio);

    /// <summary>What a screen of that shape shows: the width, the height, and the height of its middle, in world units.</summary>
    public static (float Largeur, float Hauteur, float Y) Cadrer(float ratio)
    {
        var largeur = LargeurDecorsMin + (int)(Math.Clamp((ratio - 0.57f) / (0.7f - 0.57f), 0, 1) * (LargeurDecorsMax - LargeurDecorsMin));
        var hauteur = largeur / ratio;
        var y = hauteur / 2 - PositionPlateauBas - (int)(largeur / Canvas.Reference.X * Plateau(ratio));
        return (largeur / 100, hauteur / 100, y / 100);
    }

    /// <summary>Comes down from the sky, a little further away, to where the match is seen.</summary>
    public void AnimFromTop()
    {
        if (HasAnimFromTop) return;

        Placer();
        HasAnimFromTop = true;
        var (y, hauteur) = (Owner.Y, Owner.ViewHeight);
        Owner.ViewHeight = hauteur * dezoom;
        Owner.Y = Milieu + HauteurDecors / 200 - Owner.ViewHeight / 2;
        Owner.MoveYTo(y, DureeAnimFromTop, Ease.OutCubic);
        Owner.Animate(static cam => cam.ViewHeight, static (cam, value) => cam.ViewHeight = value, hauteur, DureeAnimFromTop, Ease.OutCubic)
            .Then(() =>
        {
            HasAnimFromTop = false;
            Placer();
        });
    }

    protected override void OnCreate() => Placer();

    protected override void OnUpdate()
    {
        if (AspectUtility.GameRatio != format && !HasAnimFromTop) Placer();
    }

    private static float Plateau(float ratio) =>
        PlateauBasYMin + (int)(Math.Max(0, 1 - Math.Min((ratio - 0.44f) / (0.55f - 0.44f), 1)) * (PlateauBasYMax - PlateauBasYMin));

    private void Placer()
    {
        format = AspectUtility.GameRatio;
        (var largeur, Owner.ViewHeight, var y) = Cadrer(format);
        AspectUtility.SetCamera(Owner);
        GetMapWidth = largeur * 100;
        Owner.Y = Milieu + y;
    }
}
