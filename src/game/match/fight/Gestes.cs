namespace Pellomar.Game.Match.Fight;

/// <summary>The states that every fighter's animation knows.</summary>
public static class Gestes
{
    public const string Repos = "repos";
    public const string Marche = "marche";
    public const string Frappe = "frappe";

    /// <summary>Its own trick; only some have one.</summary>
    public const string Special = "special";
}
