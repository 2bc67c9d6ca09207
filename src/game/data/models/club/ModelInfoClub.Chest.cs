/*
 * Holds the state of the clan's chest and derives its level and progress from the total of stars.
 * FromChest stores the total, the dates and the period sent by the server, while
 * RecupInfoPotLastWeekend adds the total up from the members instead. After either,
 * MajClubsPotValue must run, since the level, current and target values do not follow the total by
 * themselves.
 */
using Pellomar.Game.Params;

namespace Pellomar.Game.Models;

public enum EtatPotDeClub { undefined, en_cours, termine_WE, termine_semaine }

/// <summary>The weekly chest: the members' stars fill it step by step.</summary>
public static partial class ModelInfoClub
{
    private const int day = 86400;

    public static EtatPotDeClub clubs_pot_incremente { get; private set; }
    public static int clubs_pot_somme { get; private set; }

    /// <summary>Stars inside the step that is being filled, which holds <see cref="clubs_pot_target"/>.</summary>
    public static int clubs_pot_current { get; private set; }
    public static int clubs_pot_target { get; private set; }
    public static int clubs_pot_level { get; private set; }
    public static int clubs_pot_max_level { get; private set; }
    public static int clubs_pot_debut { get; private set; }
    public static int clubs_pot_fin { get; private set; }
    public static bool mode_weekend { get; private set; } = true;

    public static void MajClubsPotValue()
    {
        // Levels count from 0: with 5 entries in the table the highest is 4.
        clubs_pot_max_level = ParamsJeu.club_s_pots.Count - 1;
        (clubs_pot_level, clubs_pot_current, clubs_pot_target) = ChestProgress.Of(ParamsJeu.club_s_pots, clubs_pot_somme);
    }

    public static void RecupInfoPotLastWeekend()
    {
        clubs_pot_somme = info_club_joueur.Sum(j => j.pot_club_etoile);
        MajClubsPotValue();
    }

    /// <summary>The member takes part in the chest.</summary>
    public static bool WasJoueurInClanForWE(int no_joueur) =>
        mode_weekend || (GetJoueurByID(no_joueur)?.membre_du_club_depuis is { } from && (from >= day * 6 || from < clubs_pot_fin));

    /// <summary>
    /// ResetTout does not call this, so the total and the dates outlast a reset of the connection.
    /// Forget does, after Clear has set the state to undefined.
    /// </summary>
    private static void EmptyChest()
    {
        clubs_pot_somme = clubs_pot_current = clubs_pot_target = clubs_pot_level = clubs_pot_max_level = clubs_pot_debut = clubs_pot_fin = 0;
        mode_weekend = true;
    }
}
