/*
 * Lets the drawing code share its colours by name; there is no state and nothing to call. Being
 * constants, the values are compiled into the code that uses them, so an assembly built apart
 * keeps the old ones until it is rebuilt. The top byte is opacity, from 00 for unseen to ff for
 * solid. Some entries repeat the colour bytes of another at a lower opacity, and such a pair must
 * be changed together to stay alike.
 */
namespace Pellomar.Game.Ui;

/// <summary>
/// Every colour that the code names, as 0xAARRGGBB; each passes for an SKColor. "Moi" is this player's side, "Lui" the other.
/// </summary>
public static class Palette
{
    public const uint Encre = 0xff20142e;
    public const uint Creme = 0xfffff0d2;
    public const uint CremeClaire = 0xfffff4e0;
    public const uint Brun = 0xff4a2a12;
    public const uint BrunClair = 0xff5a2d0c;
    public const uint Violet = 0xff2e1d57;
    public const uint Lavande = 0xffe9dcff;
    /// <summary>
    /// Ressort multiplies a pressed button's tint by this, channel by channel over 255. A red of
    /// 200 becomes 200 * 220 / 255 = 172, so a lighter value here makes the press harder to see.
    /// </summary>
    public const uint GrisLilas = 0xffdcd6e8;
    public const uint GrisEteint = 0xffb9aec6;
    /// <summary>
    /// Opacity 176 of 255, about 69%. VoileFin has the same colour bytes at 144, about 56%.
    /// </summary>
    public const uint Voile = 0xb0140a26;
    public const uint VoileFin = 0x90140a26;
    /// <summary>
    /// The colour bytes of Encre at 80 of 255, about 31%; Panneau parts its buttons with it.
    /// </summary>
    public const uint VoileTresFin = 0x5020142e;
    /// <summary>
    /// Black at 102 of 255, which is 40%.
    /// </summary>
    public const uint Ombre = 0x66000000;
    public const uint Blanc = 0xffffffff;
    public const uint BlancVoile = 0xddffffff;
    public const uint BlancLeger = 0xaaffffff;
    /// <summary>
    /// Unseen, yet its colour bytes stay white: a fade between this and Blanc changes opacity
    /// alone, where a fade from transparent black could pass through grey.
    /// </summary>
    public const uint BlancTransparent = 0x00ffffff;
    public const uint Nectar = 0xfff255c0;
    public const uint Moi = 0xff4db4ff;
    public const uint MoiClair = 0xff9be8ff;
    public const uint MoiPale = 0xffb8f4ff;
    public const uint MoiVif = 0xff2f9bff;
    public const uint Lui = 0xffff5a4d;
    public const uint LuiClair = 0xffffa9a0;
    public const uint LuiPale = 0xffffc3b0;
    public const uint LuiVif = 0xfff0433a;
    public const uint Alerte = 0xffff7a66;
    public const uint Interdit = 0xffff4a4a;
    public const uint Rare = 0xff4aa8ff;
    public const uint Or = 0xffffc93c;
    public const uint OrClair = 0xffffe58a;
    public const uint OrPale = 0xfffff3a0;
    public const uint Ivoire = 0xfffff7c2;
    public const uint Paille = 0xffffdf8a;
    public const uint Champi = 0xffa45cff;
    public const uint Rouge = 0xffe8344a;
    public const uint Carmin = 0xffe8283a;
    public const uint Saumon = 0xffffa28a;
    public const uint Peche = 0xffffb07a;
    public const uint Abricot = 0xffffc27a;
    public const uint Orange = 0xffff9a2e;
    public const uint OrangeClair = 0xffffab2e;
    public const uint OrangeVif = 0xffff8a24;
    public const uint Braise = 0xfff9602a;
    public const uint Jaune = 0xffffd83a;
    public const uint Citron = 0xffffe23a;
    public const uint Soleil = 0xfffff08a;
    public const uint JauneFluo = 0xfff4fd2f;
    public const uint Vert = 0xffa4dc3c;
    public const uint VertPomme = 0xff8be04e;
    public const uint VertFluo = 0xff85fa22;
    public const uint VertFonce = 0xff4fae1c;
    public const uint VertSapin = 0xff1c5a38;
    public const uint Poison = 0xff7ede3a;
    public const uint PoisonPale = 0xffa8e88a;
    public const uint Turquoise = 0xff3afbed;
    public const uint Glace = 0xff8fe4f0;
    public const uint Givre = 0xffa8e8ff;
    public const uint Gel = 0xff9fd8ff;
    public const uint Ciel = 0xff6cc3ff;
    public const uint Bleu = 0xff5a78e8;
    public const uint Prune = 0xff9a4ad0;
    public const uint Cassis = 0xff9a5ae0;
    public const uint Mauve = 0xffb06cff;
    public const uint MauvePale = 0xffc6a2ff;
    public const uint Rose = 0xfff25a9c;
    public const uint RoseClair = 0xffff8ad8;
    public const uint RosePale = 0xffff9af0;
    public const uint Fraise = 0xffff7aa8;
    public const uint Fuchsia = 0xffff5ae0;
    public const uint Magenta = 0xfff03ad0;
    /// <summary>
    /// Jaune at 160 of 255, about 63%, so what lies beneath still shows through.
    /// </summary>
    public const uint HaloOr = 0xa0ffd83a;
    public const uint HaloRage = 0x90ff4a2a;
    /// <summary>
    /// Mauve at 128 of 255, about half.
    /// </summary>
    public const uint HaloMauve = 0x80b06cff;

    // The home's letters: on cream, then on violet.
    public const uint Lecture = 0xff4a2610;
    public const uint LectureDouce = 0xff8a5a30;
    public const uint LectureBleue = 0xff1f5fa8;
    public const uint Invite = 0xffb08e66;
    public const uint LectureViolette = 0xff6a35c2;
    public const uint Gain = 0xff2f8a22;
    public const uint Legende = 0xffd9c8fb;
    public const uint Accent = 0xffffe56e;
    public const uint TropCher = 0xffff6a5a;

    /// <summary>
    /// Opacity 204 of 255, which is 80%: denser than Voile.
    /// </summary>
    public const uint VoileDeFiche = 0xcc160c2c;
    public const uint NuitHaute = 0xff1f1240;
    public const uint NuitClaire = 0xff55249a;
    /// <summary>
    /// Black at 115 of 255, about 45%, slightly denser than Ombre.
    /// </summary>
    public const uint Creux = 0x73000000;
    public const uint Signal = 0xffd9922a;
    public const uint RougePur = 0xffff0000;
    public const uint JaunePur = 0xffffff00;

    public const uint GainVif = 0xff11fe00;
    public const uint Appel = 0xffff45fa;
    public const uint AppelPale = 0xffffa1f2;
    public const uint JaugePrete = 0xffd4facc;
    public const uint JaugeEnRoute = 0xffcce3fa;
    public const uint Compte = 0xfff698ff;
    public const uint FondDeCollection = 0xff31205e;

    public const uint RougeSang = 0xffc7000a;
    /// <summary>
    /// Opacity 179 of 255, about 70%; the result depends on what is drawn beneath.
    /// </summary>
    public const uint NuitDeLaRoute = 0xb30c2a94;
    /// <summary>
    /// Thinner still, at 89 of 255, about 35%.
    /// </summary>
    public const uint NuageDeLaRoute = 0x5990d0ff;
    /// <summary>
    /// A neutral grey, its three channels equal at 148; PalierFerme is darker, at 128. Unequal
    /// channels would give it a hue.
    /// </summary>
    public const uint AreneFermee = 0xff949494;
    public const uint PalierFerme = 0xff808080;

    // What the names of pots shimmer in.
    public const uint NomDore = 0xffffbd00;
    public const uint NomAzur = 0xff8ce3ff;
    public const uint NomVert = 0xff8afa5e;
    public const uint NomCorail = 0xffff6661;
    public const uint NomRose = 0xffff8cff;

    public const uint BandeauCommun = 0xff80502a;
    public const uint BandeauRare = 0xff1f5296;
    public const uint BandeauLegendaire = 0xffb0601a;
    public const uint BandeauChampi = 0xff50288e;
    public const uint MentionRare = 0xffffb0f4;
    public const uint MentionLegendaire = 0xfffffd01;
    public const uint MentionChampi = 0xffffa094;
}
