/*
 * Names three home screen texts by id, two of them about the training match.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Textes
{
    public static string LanguetteVip => GetTexte(2050);
    public static string MatchDEntrainement => GetTexte(2051);
    public static string MatchDEntrainementSortie => GetTexte(2052);
}
