using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>Where the things of the battle page stand on a screen, in units of the world from its middle.</summary>
/// <param name="Ratio">The screen's width to its height.</param>
public readonly record struct HomeCombatLayout(float fixedWidth, float fixedHeight, float OffsetTop, float OffsetBottom, float Ratio)
{
    public const float ratio_mode_large = 0.6f, ratio_mode_Top_Large = 0.575f;
    public const float WidthtArena = 4, SizePot = 2.18f, widthPot = 1.4553f, MargeBottomPot = 0.045f;
    public const float SizeJoute = 0.4f, MargeJoute = 0.15f, SizePotsLarge = 0.75f;

    public static HomeCombatLayout Current
    {
        get
        {
            var screen = MenuViewSprite.Size / Theme.WorldUnit;
            var (top, bottom) = MenuViewSprite.GetPageOffest(AbsPageHomeSprite.Battle);
            return new(screen.X, screen.Y, top / 100, bottom / 100, AspectUtility.GameRatio);
        }
    }

    /// <summary>The corner buttons stand beside the arena instead of above it.</summary>
    public bool IsLargeMode => Ratio > ratio_mode_large;

    public bool IsTopLarge => Ratio > ratio_mode_Top_Large;

    public float HeightArena => IsLargeMode ? 3.5f : 3.75f;

    public float SizeBottomAndPots => OffsetBottom + MargeBottomPot + SizePot;

    public float SizeTopPots => IsLargeMode ? 0 : 0.3f;

    public float MargePotsHauts => IsLargeMode ? 0 : 0.475f;

    public float SizeWidthPots => IsLargeMode ? 2 * widthPot : 1.2f;

    public float KeepingSizeForArena =>
        fixedHeight - SizeBottomAndPots - OffsetTop - SizeTopPots - SizeJoute - MargeJoute - MargePotsHauts;

    public float WidthPossibleArena => fixedWidth - SizeWidthPots;

    public float FinalHeightArena => KeepingSizeForArena / HeightArena;

    public float FinalWidthArena => WidthPossibleArena / WidthtArena;

    public float ScaleArena => Math.Min(FinalHeightArena, FinalWidthArena) * Shrinkage;

    public float SizeScaledArena => ScaleArena * HeightArena * Shrinkage;

    public float SizeDispo => KeepingSizeForArena - SizeScaledArena;

    public float DecalLargePots => IsLargeMode ? -0.15f : 0;

    /// <summary>The upper edge of the magic pot's row.</summary>
    public float PotRangee => SizeBottomAndPots - fixedHeight / 2;

    public float AreneImage => TopEdge - KeepingSizeForArena / 2 + SizeJoute + (IsLargeMode ? 0.325f : -0.3f);

    public float PlayButton => AreneImage - SizeScaledArena / 2 - SizeJoute - MargeJoute + (IsLargeMode ? -0.1f : 0.15f);

    public Vector2 Bonus => GetCorner(isRight: false, isFirst: true);

    public Vector2 Friends => GetCorner(isRight: false, isFirst: false);

    public Vector2 Ranking => GetCorner(isRight: true, isFirst: IsLargeMode);

    public Vector2 History => GetCorner(isRight: true, isFirst: !IsLargeMode);

    private float Shrinkage => IsTopLarge ? 0.925f : 1;

    private float TopEdge => fixedHeight / 2 - OffsetTop;

    /// <param name="isFirst">The upper one of a pair on a wide screen, the outer one on a tall screen.</param>
    private Vector2 GetCorner(bool isRight, bool isFirst)
    {
        var fromEdge = IsLargeMode ? 0.65f : isFirst ? 0.6f : 1.77f;
        var y = IsLargeMode ? AreneImage - 0.36f + (isFirst ? SizePotsLarge : -SizePotsLarge) : TopEdge - MargePotsHauts;
        return new((fixedWidth / 2 - fromEdge) * (isRight ? 1 : -1), y);
    }
}
