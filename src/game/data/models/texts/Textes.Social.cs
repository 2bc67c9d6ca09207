/*
 * Names seven text ids, looked up at each read so that a change of language shows; Texts reads the
 * same ids, so a changed text shows in both.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Textes
{
    public static string ImpossibleName => GetTexte(2480);
    public static string MailTab => GetTexte(2481);
    public static string NoNews => GetTexte(2482);
    public static string EmptyRanking => GetTexte(2483);
    public static string MesFruits => GetTexte(2484);
    public static string OneFriendInTheGarden => GetTexte(2485);
    public static string UpdatedJustNow => GetTexte(2800);
}
