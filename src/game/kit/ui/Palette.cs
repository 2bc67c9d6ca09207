/*
 * Holds colours as packed 32-bit numbers, with alpha in the top byte, then red, green and blue:
 * Cream, 0xfffff0d2, is alpha 255, red 255, green 240, blue 210. Drawing code takes them by name,
 * as Panel does with Brown for its text and PopupsManager with Shadow behind its windows. All
 * eight digits matter: with six, alpha would be 0 and the colour invisible. Being constants, the
 * values are compiled into the code that uses them, so a separately built assembly sees a change
 * only after a rebuild.
 */
namespace Pellomar.Game.Ui;

/// <summary>
/// Every colour that the code names, as 0xAARRGGBB; each passes for an SKColor. "Own" is this player's side, "Opponent" the other.
/// </summary>
public static class Palette
{
    public const uint Ink = 0xff20142e;
    public const uint Cream = 0xfffff0d2;
    public const uint LightCream = 0xfffff4e0;
    public const uint Brown = 0xff4a2a12;
    public const uint LightBrown = 0xff5a2d0c;
    public const uint Violet = 0xff2e1d57;
    public const uint Lavender = 0xffe9dcff;
    public const uint LilacGray = 0xffdcd6e8;
    public const uint DullGray = 0xffb9aec6;
    /// <summary>
    /// Same tint as ThinOverlay, at 0xb0 = 176 of 255, about 69% opaque against 56%.
    /// </summary>
    public const uint Overlay = 0xb0140a26;
    public const uint ThinOverlay = 0x90140a26;
    /// <summary>
    /// The red, green and blue of Ink at about 31%; Panel parts its buttons with it.
    /// </summary>
    public const uint VeryThinOverlay = 0x5020142e;
    public const uint Shadow = 0x66000000;
    public const uint White = 0xffffffff;
    public const uint HazyWhite = 0xddffffff;
    public const uint FaintWhite = 0xaaffffff;
    /// <summary>
    /// Invisible, yet its channels stay white: a channel-by-channel blend to White changes only the
    /// opacity and passes through no grey.
    /// </summary>
    public const uint TransparentWhite = 0x00ffffff;
    public const uint Nectar = 0xfff255c0;
    /// <summary>
    /// The four shades of this side have counterparts of the same suffix under Opponent, so a
    /// change to one set calls for a look at the other.
    /// </summary>
    public const uint Own = 0xff4db4ff;
    public const uint OwnLight = 0xff9be8ff;
    public const uint OwnPale = 0xffb8f4ff;
    public const uint OwnBright = 0xff2f9bff;
    public const uint Opponent = 0xffff5a4d;
    public const uint OpponentLight = 0xffffa9a0;
    public const uint OpponentPale = 0xffffc3b0;
    public const uint OpponentBright = 0xfff0433a;
    public const uint Alert = 0xffff7a66;
    public const uint Forbidden = 0xffff4a4a;
    public const uint Rare = 0xff4aa8ff;
    public const uint Gold = 0xffffc93c;
    public const uint LightGold = 0xffffe58a;
    public const uint PaleGold = 0xfffff3a0;
    public const uint Ivory = 0xfffff7c2;
    public const uint Straw = 0xffffdf8a;
    public const uint Mushroom = 0xffa45cff;
    public const uint Red = 0xffe8344a;
    public const uint Carmine = 0xffe8283a;
    public const uint Salmon = 0xffffa28a;
    public const uint Peach = 0xffffb07a;
    public const uint Apricot = 0xffffc27a;
    public const uint Orange = 0xffff9a2e;
    public const uint LightOrange = 0xffffab2e;
    public const uint BrightOrange = 0xffff8a24;
    public const uint Ember = 0xfff9602a;
    public const uint Yellow = 0xffffd83a;
    public const uint Lemon = 0xffffe23a;
    public const uint Sun = 0xfffff08a;
    public const uint NeonYellow = 0xfff4fd2f;
    public const uint Green = 0xffa4dc3c;
    public const uint AppleGreen = 0xff8be04e;
    public const uint NeonGreen = 0xff85fa22;
    public const uint DarkGreen = 0xff4fae1c;
    public const uint FirGreen = 0xff1c5a38;
    public const uint Poison = 0xff7ede3a;
    public const uint PalePoison = 0xffa8e88a;
    public const uint Turquoise = 0xff3afbed;
    public const uint Ice = 0xff8fe4f0;
    public const uint Hoarfrost = 0xffa8e8ff;
    public const uint Frost = 0xff9fd8ff;
    public const uint Sky = 0xff6cc3ff;
    public const uint Blue = 0xff5a78e8;
    public const uint Plum = 0xff9a4ad0;
    public const uint Blackcurrant = 0xff9a5ae0;
    public const uint Mauve = 0xffb06cff;
    public const uint PaleMauve = 0xffc6a2ff;
    public const uint Pink = 0xfff25a9c;
    public const uint LightPink = 0xffff8ad8;
    public const uint PalePink = 0xffff9af0;
    public const uint Strawberry = 0xffff7aa8;
    public const uint Fuchsia = 0xffff5ae0;
    public const uint Magenta = 0xfff03ad0;
    /// <summary>
    /// Takes its channels from Yellow, not Gold, at 0xa0 = 160 of 255, about 63% opaque.
    /// </summary>
    public const uint GoldHalo = 0xa0ffd83a;
    public const uint RageHalo = 0x90ff4a2a;
    /// <summary>
    /// Mauve at half opacity; a change to Mauve has to be repeated here by hand.
    /// </summary>
    public const uint MauveHalo = 0x80b06cff;

    // The home's text colours: on cream, then on violet.
    public const uint BodyText = 0xff4a2610;
    public const uint SoftText = 0xff8a5a30;
    public const uint BlueText = 0xff1f5fa8;
    public const uint Placeholder = 0xffb08e66;
    public const uint VioletText = 0xff6a35c2;
    public const uint Gain = 0xff2f8a22;
    public const uint Caption = 0xffd9c8fb;
    public const uint Accent = 0xffffe56e;
    public const uint TooExpensive = 0xffff6a5a;

    public const uint SheetOverlay = 0xcc160c2c;
    public const uint UpperNight = 0xff1f1240;
    public const uint LightNight = 0xff55249a;
    /// <summary>
    /// Black at 45%, slightly denser than Shadow at 40%.
    /// </summary>
    public const uint Well = 0x73000000;
    public const uint Signal = 0xffd9922a;
    public const uint PureRed = 0xffff0000;
    public const uint PureYellow = 0xffffff00;

    public const uint BrightGain = 0xff11fe00;
    public const uint CardGlow = 0xffff45fa;
    public const uint PaleCardGlow = 0xffffa1f2;
    public const uint ReadyGauge = 0xffd4facc;
    public const uint FillingGauge = 0xffcce3fa;
    public const uint CountText = 0xfff698ff;
    public const uint CollectionBackground = 0xff31205e;

    public const uint BloodRed = 0xffc7000a;
    /// <summary>
    /// About 70% opaque, while RoadCloud is about 35%, so what lies beneath shows through both.
    /// </summary>
    public const uint RoadNight = 0xb30c2a94;
    public const uint RoadCloud = 0x5990d0ff;
    /// <summary>
    /// Equal channels give a neutral grey: 148 here, and a darker 128 for ClosedTier.
    /// </summary>
    public const uint ClosedArena = 0xff949494;
    public const uint ClosedTier = 0xff808080;

    // What the names of pots shimmer in.
    public const uint GoldenName = 0xffffbd00;
    public const uint AzureName = 0xff8ce3ff;
    public const uint GreenName = 0xff8afa5e;
    public const uint CoralName = 0xffff6661;
    public const uint PinkName = 0xffff8cff;

    public const uint CommonBanner = 0xff80502a;
    public const uint RareBanner = 0xff1f5296;
    public const uint LegendaryBanner = 0xffb0601a;
    public const uint MushroomBanner = 0xff50288e;
    /// <summary>
    /// The text colours do not follow the banner hues: this one is pink while RareBanner is blue.
    /// </summary>
    public const uint RareText = 0xffffb0f4;
    public const uint LegendaryText = 0xfffffd01;
    public const uint MushroomText = 0xffffa094;
}
