/*
 * Holds the advanced search's criteria as an immutable record, where each Change method takes a
 * direction, clamps the result and returns a new copy.
 */
namespace Pellomar.Game.Home.Clan;

/// <summary>What the advanced search asks for. The fewest members always stay below the most.</summary>
public sealed record SearchFilters(
    int NbFromMembers = 0, int NbToMembers = SearchFilters.MaxMembers, int NbMinCoupes = 0, string? PaysChoixRecherche = null)
{
    public const int MaxMembers = 50, MaxCups = 5000, CupsStep = 100;

    /// <summary>
    /// The bound moves with the other end: with 50 as the most, the fewest stops at 49. That gap
    /// also keeps Clamp's lower limit from passing its upper one, which would throw.
    /// </summary>
    public SearchFilters ChangeMembersFrom(int direction) =>
        this with { NbFromMembers = Math.Clamp(NbFromMembers + direction, 0, NbToMembers - 1) };

    public SearchFilters ChangeMembersTo(int direction) =>
        this with { NbToMembers = Math.Clamp(NbToMembers + direction, NbFromMembers + 1, MaxMembers) };

    public SearchFilters ChangeMinimumPoints(int direction) =>
        this with { NbMinCoupes = Math.Clamp(NbMinCoupes + direction * CupsStep, 0, MaxCups) };
}
