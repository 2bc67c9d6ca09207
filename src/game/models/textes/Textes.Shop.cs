/*
 * Gives the shop's wording names in code: each property asks ModelTexte.GetTexte for its number on
 * every read and keeps no copy of the result.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Textes
{
    public static string PasEnVente => GetTexte(1161);
    public static string MagasinFictifTitre => GetTexte(2440);
    public static string MagasinFictifQuestion => GetTexte(2441);
    public static string MagasinFictifPrendre => GetTexte(2442);
    public static string PrixEnEuros => GetTexte(2443);
    public static string ArgentFictif => GetTexte(2444);
    public static string CarteRecue => GetTexte(2445);
}
