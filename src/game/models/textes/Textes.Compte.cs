/*
 * Names the texts for an account or garden that cannot be read, found or opened, as pairs of title
 * and explanation where the property names say so.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Textes
{
    public static string CompteIllisibleTitre => GetTexte(2730);
    public static string CompteIllisibleTexte => GetTexte(2731);
    public static string CompteAbimeTitre => GetTexte(2732);
    public static string CompteAbimeTexte => GetTexte(2733);
    public static string ClePerdueTitre => GetTexte(2890);
    public static string ClePerdueTexte => GetTexte(2891);
    /// <summary>
    /// One title with two explanations: the ids 1121 to 1123 belong together, far from the others.
    /// </summary>
    public static string JardinIntrouvableTitre => GetTexte(1121);
    public static string JardinInconnuDuServeur => GetTexte(1122);
    public static string JardinAbsentDuDossier => GetTexte(1123);
    public static string NouveauJardin => GetTexte(2734);
}
