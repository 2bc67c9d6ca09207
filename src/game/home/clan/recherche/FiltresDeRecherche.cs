/*
 * Holds the search's criteria as an immutable record: each Change method returns a clamped copy,
 * which the caller must store.
 */
namespace Pellomar.Game.Home.Clan;

/// <summary>What the advanced search asks for. The fewest members always stay below the most.</summary>
public sealed record FiltresDeRecherche(
    int NbFromMembers = 0, int NbToMembers = FiltresDeRecherche.MembresMax, int NbMinCoupes = 0, string? PaysChoixRecherche = null)
{
    public const int MembresMax = 50, CoupesMax = 5000, PasDesCoupes = 100;

    /// <summary>
    /// With a maximum of 20, this stops at 19. ChangeMembersTo keeps the maximum at 1 or more, so
    /// the upper bound cannot fall below 0.
    /// </summary>
    public FiltresDeRecherche ChangeMembersFrom(int sens) =>
        this with { NbFromMembers = Math.Clamp(NbFromMembers + sens, 0, NbToMembers - 1) };

    public FiltresDeRecherche ChangeMembersTo(int sens) =>
        this with { NbToMembers = Math.Clamp(NbToMembers + sens, NbFromMembers + 1, MembresMax) };

    public FiltresDeRecherche ChangeMinimumPoints(int sens) =>
        this with { NbMinCoupes = Math.Clamp(NbMinCoupes + sens * PasDesCoupes, 0, CoupesMax) };
}
