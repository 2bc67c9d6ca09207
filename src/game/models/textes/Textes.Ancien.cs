/*
 * Names texts by id for the screens, among them the captions of form fields. Each property looks
 * its text up again at every read, so it follows a change of language, while a string already
 * copied into a label does not. LocaleParser.callbacks runs after each accepted document and is
 * the moment to read them again.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Textes
{
    public static string RienIci => GetTexte(2620);
    public static string EssayerLePartage => GetTexte(2621);
    public static string NiveauSuperieurAncien => GetTexte(2622);
    public static string FormulaireOk => GetTexte(2623);
    public static string FonderUnClanAncien => GetTexte(2624);
    public static string ChampNom => GetTexte(2625);
    public static string ChampLogo => GetTexte(2626);
    public static string ChampDescription => GetTexte(2627);
    public static string ChampCoupes => GetTexte(2628);
    public static string ChampOuvert => GetTexte(2629);
    public static string LancerUnePartieAncien => GetTexte(2630);
    public static string EcrireAuSupportAncien => GetTexte(2631);
    public static string ChampSujet => GetTexte(2632);
    public static string ChampMessage => GetTexte(2633);
    /// <summary>
    /// The ids go on at 2900 from here, not at 2634.
    /// </summary>
    public static string EnAttenteDeJoueurs => GetTexte(2900);
    public static string ParleDuJardin => GetTexte(2901);
    public static string PotagerAncien => GetTexte(2902);
    public static string NouveauPlateau => GetTexte(2903);
    public static string AutreDecor => GetTexte(2904);
}
