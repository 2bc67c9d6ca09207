/*
 * Holds the choice of ribbon, halo colour, vapour and rays for each kind of pot. OpeningHeader
 * takes the ribbon from it, and OpeningPot applies the rest in its Prepare.
 */
using Pellomar.Game.Ui;
using static Pellomar.Game.Home.Battle.EffetPotSpecial;

namespace Pellomar.Game.Home.Battle;

/// <summary>The effects with which a kind of pot opens.</summary>
/// <param name="Ribbon">The picture behind its title.</param>
/// <param name="RaysColor">The colour of the large rays that only the finest pots have.</param>
public sealed record PotStyle(string Ribbon, CouleurEffetPot Halo, ParticleStyle? Vapor = null, uint? RaysColor = null)
{
    private const string normal = "opening/ribbon-blue", red = "opening/ribbon-red", golden = "frames/ribbon";

    /// <summary>
    /// A missing Vapor means no particles, a missing RaysColor hides the large rays, and None turns
    /// the halo effect off: CLUBS_POT, for example, has a golden ribbon and nothing more. A type
    /// without an arm here throws, so a new kind of pot needs one.
    /// </summary>
    public static PotStyle Of(TypePot type) => type switch
    {
        TypePot.FREE_POT or TypePot.STARY_POT => new(normal, CouleurEffetPot.None),
        TypePot.EARTHEN_POT or TypePot.GOLDEN_POT => new(red, CouleurEffetPot.Blanc, RewardParticles.Vapor(Palette.White, 4)),
        TypePot.GIANT_POT => new(golden, CouleurEffetPot.Blanc, RewardParticles.Vapor(Palette.White, 4)),
        TypePot.LEGENDARY_POT => new(golden, CouleurEffetPot.Rose, RewardParticles.Vapor(Palette.PalePink, 9), Palette.Fuchsia),
        TypePot.GOLDEN_LEGENDARY_POT or TypePot.CHAMPION_POT =>
            new(golden, CouleurEffetPot.Jaune, RewardParticles.Vapor(Palette.Sun, 12), Palette.Sun),
        TypePot.MUSHROOM_POT => new(red, CouleurEffetPot.Rouge, RewardParticles.Vapor(Palette.OpponentLight, 9), Palette.Opponent),
        TypePot.CLUBS_POT => new(golden, CouleurEffetPot.None),
        TypePot.RARE_POT => new(golden, CouleurEffetPot.Rose, RewardParticles.Vapor(Palette.White, 4)),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "No such pot."),
    };
}
