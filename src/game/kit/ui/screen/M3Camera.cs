namespace Pellomar.Game.Ui;

/// <summary>
/// Frames a scene on every screen. A wide one shows more of the battlefield, and a tall one raises it above the cards in hand; of the home,
/// each shows exactly its canvas.
/// </summary>
public sealed class M3Camera : Component<Camera>
{
    // Hundredths of a world unit.
    private const float LargeurDecorsMin = 1536, LargeurDecorsMax = 2000, PositionPlateauBas = 1155, HauteurDecors = 4040;
    private const float PlateauBasYMax = 480;
    private const float DureeAnimFromTop = 5;
    private const float zoomOut = 1.25f;

    // The narrowest and the widest field, in hundredths of a world unit, and the size of each forbidden zone on them, in world units.
    private const float _minScreen = 1536, _maxScreen = 2240;
    private const float MinWidthSizeBottomZoneInterdite = 3.25f, MaxWidthSizeBottomZoneInterdite = 5.6f;
    private const float MinWidthSizeTallZoneInterdite = 5.94f, MaxWidthSizeTallZoneInterdite = 8.69f;

    /// <summary>The <see cref="LowerFloorY"/> of the usual screens.</summary>
    public const float PlateauBasYMin = 338;

    private Vector2 screen;

    /// <summary>The framing of a match; otherwise that of the home.</summary>
    public bool ModeJeu { get; init; } = true;

    /// <summary>The world's height at which the scenery has its middle.</summary>
    public float Middle { get; init; }

    /// <summary>The camera is on its way down.</summary>
    public bool HasAnimFromTop { get; private set; }

    /// <summary>How much of the field's width is seen, in hundredths of a world unit.</summary>
    public static float GetMapWidth { get; private set; } = LargeurDecorsMin;

    /// <summary>
    /// How far above the lower edge of this screen the lower floor stands, in units of a canvas 768 wide: more on tall screens.
    /// </summary>
    public static float LowerFloorY => GetLowerFloorY(AspectUtility.GameRatio);

    /// <summary>How far a tall screen lifts the lower floor.</summary>
    public static int PlateauBasYActu => (int)(LowerFloorY - PlateauBasYMin);

    public static float ProportionsMapTall => Widening * (MaxWidthSizeTallZoneInterdite - MinWidthSizeTallZoneInterdite);

    public static float ProportionsMapUp => Widening * (MaxWidthSizeBottomZoneInterdite - MinWidthSizeBottomZoneInterdite);

    /// <summary>What the home's camera sees, in canvas units: a hundred are one of the world, and the middle is its origin.</summary>
    public static Vector2 HomeCanvasSize => MyCanvasScaler.Widen(MyCanvasScaler.SizeBetweenBars);

    private static float Widening => GetMapWidth switch
    {
        < 1542 => 0,
        >= 2235 => 1,
        var width => (width - _minScreen) / (_maxScreen - _minScreen),
    };

    public static Camera CreateHome() =>
        new() { Tag = "MainCamera", Background = Palette.Violet, Contents = { new M3Camera { ModeJeu = false } } };

    /// <summary>Sizes the forbidden zones for a field that wide, in hundredths of a world unit.</summary>
    public static void CalculeProportions(float width = LargeurDecorsMin) => GetMapWidth = width;

    /// <summary>In world units.</summary>
    public static float GetZoneTallInterditeSize() => ProportionsMapTall + MinWidthSizeTallZoneInterdite;

    /// <summary>In world units.</summary>
    public static float GetZoneBottomInterditeSize() => ProportionsMapUp + MinWidthSizeBottomZoneInterdite;

    /// <summary>What a screen of that shape shows: the width, the height, and the height of its middle, in world units.</summary>
    public static (float Width, float Height, float Y) GetFraming(float ratio)
    {
        var width = LargeurDecorsMin + (int)(Math.Clamp((ratio - 0.57f) / (0.7f - 0.57f), 0, 1) * (LargeurDecorsMax - LargeurDecorsMin));
        var height = width / ratio;
        var y = height / 2 - PositionPlateauBas - (int)(width / Canvas.Reference.X * GetLowerFloorY(ratio));
        return (width / 100, height / 100, y / 100);
    }

    /// <summary>Comes down from the sky, a little further away, to where the match is seen.</summary>
    public void AnimFromTop()
    {
        if (HasAnimFromTop) return;

        UpdateFraming();
        HasAnimFromTop = true;
        var (y, height) = (Owner.Y, Owner.ViewHeight);
        Owner.ViewHeight = height * zoomOut;
        Owner.Y = Middle + HauteurDecors / 200 - Owner.ViewHeight / 2;
        Owner.MoveYTo(y, DureeAnimFromTop, Ease.OutCubic);
        Owner.Animate(static cam => cam.ViewHeight, static (cam, value) => cam.ViewHeight = value, height, DureeAnimFromTop, Ease.OutCubic)
            .Then(Arrive);
    }

    /// <summary>Ends the way down at once, where the match is seen.</summary>
    public void CancelAnimeFromTop()
    {
        if (!HasAnimFromTop) return;

        Owner.KillTweens();
        Arrive();
    }

    protected override void OnCreate() => UpdateFraming();

    protected override void OnUpdate()
    {
        if (Screen.Size != screen && !HasAnimFromTop) UpdateFraming();
    }

    private static float GetLowerFloorY(float ratio) =>
        PlateauBasYMin + (int)(Math.Max(0, 1 - Math.Min((ratio - 0.44f) / (0.55f - 0.44f), 1)) * (PlateauBasYMax - PlateauBasYMin));

    private void Arrive()
    {
        HasAnimFromTop = false;
        UpdateFraming();
    }

    private void UpdateFraming()
    {
        screen = Screen.Size;
        AspectUtility.SetCamera(Owner);
        var (width, height, y) = GetFraming(AspectUtility.GameRatio);
        CalculeProportions(width * 100);
        if (!ModeJeu)
        {
            CalculHome();
            return;
        }

        Owner.ViewHeight = height;
        Owner.Y = Middle + y - 2 * AspectUtility.SafeZoneBottom / 100;
    }

    private void CalculHome()
    {
        Owner.ViewHeight = HomeCanvasSize.Y / 100;
        Owner.Y = 0;
    }
}
