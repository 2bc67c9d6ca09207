/*
 * Names three home screen texts, fetched from the language in use at each read.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Texts
{
    public static string VipFlap => GetTexte(2050);
    public static string TrainingMatch => GetTexte(2051);
    public static string TrainingMatchExit => GetTexte(2052);
}
