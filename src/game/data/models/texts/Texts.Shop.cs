/*
 * Names the shop's texts, looked up at each read; all but NotForSale, which has 1161, lie in the
 * run 2440 to 2445.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Texts
{
    public static string NotForSale => GetTexte(1161);
    public static string PlayMoneyStoreTitle => GetTexte(2440);
    public static string PlayMoneyStoreQuestion => GetTexte(2441);
    public static string PlayMoneyStoreTake => GetTexte(2442);
    public static string PriceInEuros => GetTexte(2443);
    public static string PlayMoney => GetTexte(2444);
    public static string CardReceived => GetTexte(2445);
}
