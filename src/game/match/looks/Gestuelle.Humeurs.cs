/*
 * Builds the clips that a fighter plays once the match is over. Each public method hands a pose,
 * keyed from 0 to 1, to Humeur, which gives it a name and a length and adds the beating wings for
 * the builds that have them. The poses are shared, so an edit to one reaches every build.
 */
using Pellomar.Game.Match.Fight;
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Match.Looks;

// How fighters feel when the match is over.
public static partial class Gestuelle
{
    /// <summary>Leaps with both arms up, again and again.</summary>
    public static Clip Joie(Apparence apparence) =>
        Humeur(apparence, bond, Gestes.Joie, apparence.Carrure is Carrure.Lourd ? 1.15f : 0.9f);

    /// <summary>Leans towards somebody who needs it.</summary>
    public static Clip Tendresse(Apparence apparence) => Humeur(apparence, penchant, Gestes.Tendresse, 2.4f);

    private static Clip Humeur(Apparence apparence, Clip clip, string nom, float duree)
    {
        var humeur = clip.As(nom, duree, nom);
        if (PendantLaFrappe(apparence.Carrure) is { } ailes) humeur.Add(ailes);
        return humeur;
    }

    /// <summary>
    /// The body squashes to 0.84 just before it leaves the ground at 0.2, is highest at 0.44, and
    /// squashes again after landing at 0.68. With a length of 0.9 the top comes at about 0.4.
    /// </summary>
    private static readonly Clip bond = new("", 1)
    {
        { Tout, Y, (0.2f, 0), (0.32f, 0.34f), (0.44f, 0.45f), (0.56f, 0.34f), (0.68f, 0) },
        { Buste, ScaleY, (0, 1), (0.18f, 0.84f), (0.3f, 1.1f), (0.56f, 1.02f), (0.72f, 0.86f), (0.86f, 1.03f), (1, 1) },
        { Buste, ScaleX, (0, 1), (0.18f, 1.1f), (0.3f, 0.95f), (0.56f, 1), (0.72f, 1.08f), (0.86f, 0.98f), (1, 1) },
        { BrasAvant, Turn, (0, 10), (0.18f, -10), (0.36f, 62), (0.56f, 50), (0.8f, 5), (1, 10) },
        { BrasArriere, Turn, (0, -10), (0.18f, 10), (0.36f, -62), (0.56f, -50), (0.8f, -5), (1, -10) },
        { JambeAvant, Turn, (0.2f, 0), (0.42f, 24), (0.66f, 0) },
        { JambeArriere, Turn, (0.2f, 0), (0.42f, -24), (0.66f, 0) },
        { "ombre", ScaleX, (0.2f, 1.05f), (0.44f, 0.7f), (0.68f, 1.05f) },
    };

    /// <summary>
    /// The figure leans the whole time, between 7 and 12 degrees; first and last keys agree, so a
    /// repeat shows no jump.
    /// </summary>
    private static readonly Clip penchant = new("", 1)
    {
        { Tout, Turn, (0, -7), (0.5f, -12), (1, -7) },
        { Buste, ScaleY, (0, 1), (0.25f, 1.03f), (0.5f, 1), (0.75f, 1.03f), (1, 1) },
        { BrasAvant, Turn, (0, 22), (0.5f, 34), (1, 22) },
        { BrasArriere, Turn, (0, 6), (0.5f, -4), (1, 6) },
    };
}
