namespace Pellomar.Game.Ui;

/// <summary>
/// Frames a scene on every screen. Of the battlefield wide ones see more, and tall ones lift it over the hand; of the home they see
/// exactly its canvas.
/// </summary>
public sealed class M3Camera : Component<Camera>
{
    // Hundredths of a world unit.
    private const float LargeurDecorsMin = 1536, LargeurDecorsMax = 2000, PositionPlateauBas = 1155, HauteurDecors = 4040;
    private const float PlateauBasYMax = 480;
    private const float DureeAnimFromTop = 5;
    private const float dezoom = 1.25f;

    // What the forbidden zones gain, in world units, between the narrowest field and the widest.
    private const float _minScreen = 1536, _maxScreen = 2240;
    private const float MinWidthSizeBottomZoneInterdite = 3.25f, MaxWidthSizeBottomZoneInterdite = 5.6f;
    private const float MinWidthSizeTallZoneInterdite = 5.94f, MaxWidthSizeTallZoneInterdite = 8.69f;

    /// <summary>Where the lower floor stands over the hand on the usual screens.</summary>
    public const float PlateauBasYMin = 338;

    private Vector2 ecran;

    /// <summary>The framing of a match; otherwise that of the home.</summary>
    public bool ModeJeu { get; init; } = true;

    /// <summary>The world's height at which the scenery has its middle.</summary>
    public float Milieu { get; init; }

    /// <summary>The camera is on its way down.</summary>
    public bool HasAnimFromTop { get; private set; }

    /// <summary>How much of the field's width is seen, in hundredths of a world unit.</summary>
    public static float GetMapWidth { get; private set; } = LargeurDecorsMin;

    /// <summary>The same on this screen, in units of a canvas 768 wide: higher on tall ones.</summary>
    public static float PlateauBas => Plateau(AspectUtility.GameRatio);

    /// <summary>How far a tall screen lifts the lower floor.</summary>
    public static int PlateauBasYActu => (int)(PlateauBas - PlateauBasYMin);

    public static float ProportionsMapTall => Elargissement * (MaxWidthSizeTallZoneInterdite - MinWidthSizeTallZoneInterdite);

    public static float ProportionsMapUp => Elargissement * (MaxWidthSizeBottomZoneInterdite - MinWidthSizeBottomZoneInterdite);

    /// <summary>What the home's camera sees, in canvas units: a hundred are one of the world, and the middle is its origin.</summary>
    public static Vector2 CanvasHome => MyCanvasScaler.Elargie(MyCanvasScaler.TailleEntreLesBandes);

    private static float Elargissement => GetMapWidth switch
    {
        < 1542 => 0,
        >= 2235 => 1,
        var largeur => (largeur - _minScreen) / (_maxScreen - _minScreen),
    };

    public static Camera CreerHome() =>
        new() { Tag = "MainCamera", Background = Palette.Violet, Contents = { new M3Camera { ModeJeu = false } } };

    /// <summary>Sizes the forbidden zones for a field that wide, in hundredths of a world unit.</summary>
    public static void CalculeProportions(float width = LargeurDecorsMin) => GetMapWidth = width;

    /// <summary>In world units.</summary>
    public static float GetZoneTallInterditeSize() => ProportionsMapTall + MinWidthSizeTallZoneInterdite;

    /// <summary>In world units.</summary>
    public static float GetZoneBottomInterditeSize() => ProportionsMapUp + MinWidthSizeBottomZoneInterdite;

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
            .Then(Arriver);
    }

    /// <summary>Ends the way down at once, where the match is seen.</summary>
    public void CancelAnimeFromTop()
    {
        if (!HasAnimFromTop) return;

        Owner.KillTweens();
        Arriver();
    }

    protected override void OnCreate() => Placer();

    protected override void OnUpdate()
    {
        if (Screen.Size != ecran && !HasAnimFromTop) Placer();
    }

    private static float Plateau(float ratio) =>
        PlateauBasYMin + (int)(Math.Max(0, 1 - Math.Min((ratio - 0.44f) / (0.55f - 0.44f), 1)) * (PlateauBasYMax - PlateauBasYMin));

    private void Arriver()
    {
        HasAnimFromTop = false;
        Placer();
    }

    private void Placer()
    {
        ecran = Screen.Size;
        AspectUtility.SetCamera(Owner);
        var (largeur, hauteur, y) = Cadrer(AspectUtility.GameRatio);
        CalculeProportions(largeur * 100);
        if (!ModeJeu)
        {
            CalculHome();
            return;
        }

        Owner.ViewHeight = hauteur;
        Owner.Y = Milieu + y - 2 * AspectUtility.SafeZoneBottom / 100;
    }

    private void CalculHome()
    {
        Owner.ViewHeight = CanvasHome.Y / 100;
        Owner.Y = 0;
    }
}
