namespace Pellomar.Game.Home;

/// <summary>The measures of the home, in its pixels: those of a screen 1080 wide. No home is narrower, nor lower than 1640.</summary>
public static class Theme
{
    /// <summary>Pixels in one unit of the home's canvas, and in one unit of the world, which is a hundred of those.</summary>
    public const float Unit = 1080f / MenuViewSprite.MIN_WIDTH_CANVAS, WorldUnit = 100 * Unit;

    public const float Margin = 32, Gap = 16, BigGap = 32;

    /// <summary>What a page has between its margins on the narrowest screen.</summary>
    public const float PageWidth = 1016;

    public const float SheetWidth = 1000, ContentWidth = 896;

    /// <summary>A sheet with more in it shrinks on the lowest screens.</summary>
    public const float MaxContentHeight = 1340;

    public const float HeaderHeight = 229, ReducedHeaderHeight = 121, BarHeight = 170;
    public const float ButtonHeight = 96, BigButtonHeight = 140, TabHeight = 92, RowHeight = 116, RowStep = 125;
    public const float CounterHeight = 64, GaugeHeight = 44;
    public const float DeckCardWidth = 206, SheetCardWidth = 156;

    public const float PlayText = 80, TitleText = 56, SectionText = 48, ButtonText = 40, NameText = 38, BodyText = 34;
    public const float CaptionText = 28;

    /// <summary>The smallest size that a text shrinks to: only for a word that would otherwise be cut.</summary>
    public const float MinText = 22;
}
