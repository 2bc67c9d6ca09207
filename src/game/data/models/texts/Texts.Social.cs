/*
 * Names seven social texts by id, looked up at each read; Textes holds the same ids under partly
 * different names, so keep both in step.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Texts
{
    public static string InvalidName => GetTexte(2480);
    public static string InboxTab => GetTexte(2481);
    public static string NoNews => GetTexte(2482);
    public static string EmptyRanking => GetTexte(2483);
    public static string MyFruit => GetTexte(2484);
    public static string OneFriendInTheGarden => GetTexte(2485);
    public static string UpdatedJustNow => GetTexte(2800);
}
