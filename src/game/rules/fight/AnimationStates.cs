namespace Pellomar.Game.Fight;

/// <summary>The states of a fighter's animation.</summary>
public static class AnimationStates
{
    public const string Idle = "repos";
    public const string Walk = "marche";
    public const string Strike = "frappe";

    // Only some have these.
    public const string SecondStrike = "seconde-frappe";
    public const string JumpForward = "saut-avant";
    public const string JumpBack = "saut-arriere";
    public const string Transformation = "transformation";
    public const string Incantation = "incantation";
    public const string Plant = "pose";
    public const string Fart = "prout";
    public const string Catch = "reception";

    // After the match.
    public const string Joy = "joie";
    public const string Tenderness = "tendresse";
}
