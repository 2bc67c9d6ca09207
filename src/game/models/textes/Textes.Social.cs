/*
 * Adds the social wording to the partial class Textes, so these names must differ from those of
 * the shop and web texts; each read looks the number up afresh.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Textes
{
    public static string NomImpossible => GetTexte(2480);
    public static string OngletCourrier => GetTexte(2481);
    public static string AucuneNouvelle => GetTexte(2482);
    public static string ClassementVide => GetTexte(2483);
    public static string MesFruits => GetTexte(2484);
    public static string UnAmiDansLeJardin => GetTexte(2485);
    public static string MisAJourALInstant => GetTexte(2800);
}
