/*
 * Gives account and garden messages by name, each looked up again when read; the ids lie in
 * separate runs, so a neighbour's number does not tell the next one.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Texts
{
    public static string UnreadableAccountTitle => GetTexte(2730);
    public static string UnreadableAccountText => GetTexte(2731);
    public static string DamagedAccountTitle => GetTexte(2732);
    public static string DamagedAccountText => GetTexte(2733);
    public static string LostKeyTitle => GetTexte(2890);
    public static string LostKeyText => GetTexte(2891);
    public static string GardenNotFoundTitle => GetTexte(1121);
    public static string GardenUnknownToServer => GetTexte(1122);
    public static string GardenMissingFromFolder => GetTexte(1123);
    public static string NewGarden => GetTexte(2734);
}
