using Pellomar.Game.Ui;
using static Pellomar.Game.Home.Battle.EffetPotSpecial;

namespace Pellomar.Game.Home.Battle;

/// <summary>How much is made of a kind of pot when it opens.</summary>
/// <param name="Ruban">The ground of its title.</param>
/// <param name="Rosace">The colour of the large rosette that only the finest pots have.</param>
public sealed record AllureDuPot(string Ruban, CouleurEffetPot Halo, ParticleStyle? Effluve = null, uint? Rosace = null)
{
    private const string normal = "ouverture/ruban-bleu", rouge = "ouverture/ruban-rouge", dore = "cadres/ruban";

    public static AllureDuPot De(TypePot typePot) => typePot switch
    {
        TypePot.FREE_POT or TypePot.STARY_POT => new(normal, CouleurEffetPot.None),
        TypePot.EARTHEN_POT or TypePot.GOLDEN_POT => new(rouge, CouleurEffetPot.Blanc, Eclats.Effluve(Palette.Blanc, 4)),
        TypePot.GIANT_POT => new(dore, CouleurEffetPot.Blanc, Eclats.Effluve(Palette.Blanc, 4)),
        TypePot.LEGENDARY_POT => new(dore, CouleurEffetPot.Rose, Eclats.Effluve(Palette.RosePale, 9), Palette.Fuchsia),
        TypePot.GOLDEN_LEGENDARY_POT or TypePot.CHAMPION_POT =>
            new(dore, CouleurEffetPot.Jaune, Eclats.Effluve(Palette.Soleil, 12), Palette.Soleil),
        TypePot.MUSHROOM_POT => new(rouge, CouleurEffetPot.Rouge, Eclats.Effluve(Palette.LuiClair, 9), Palette.Lui),
        TypePot.CLUBS_POT => new(dore, CouleurEffetPot.None),
        TypePot.RARE_POT => new(dore, CouleurEffetPot.Rose, Eclats.Effluve(Palette.Blanc, 4)),
        _ => throw new ArgumentOutOfRangeException(nameof(typePot), typePot, "No such pot."),
    };
}
