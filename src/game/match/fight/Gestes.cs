/*
 * Names the animation states as compile-time text, so code that starts a motion and code that
 * looks it up by name can share one spelling. A changed value changes the text itself, so whatever
 * matches it as text must follow.
 */
namespace Pellomar.Game.Match.Fight;

/// <summary>The states of a fighter's animation.</summary>
public static class Gestes
{
    public const string Repos = "repos";
    public const string Marche = "marche";
    public const string Frappe = "frappe";

    // Only some have these.
    public const string SecondeFrappe = "seconde-frappe";
    public const string SautAvant = "saut-avant";
    public const string SautArriere = "saut-arriere";
    public const string Transformation = "transformation";
    public const string Incantation = "incantation";
    public const string Pose = "pose";
    public const string Prout = "prout";
    public const string Reception = "reception";

    // After the match.
    public const string Joie = "joie";
    public const string Tendresse = "tendresse";
}
