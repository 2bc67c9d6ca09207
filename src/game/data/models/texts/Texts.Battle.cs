/*
 * Names three pot texts, fetched from the language in use at each read.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Texts
{
    public static string BonusPots => GetTexte(2380);
    public static string PotCards => GetTexte(2381);
    public static string PotFlowers => GetTexte(2382);
}
