/*
 * Holds the reward of the last match and moves it through its states. FromPHP_recompense fills the
 * static fields from a reply; RecompenseOK then either ends the reward or leaves the bonus open in
 * A_VALIDER, and the next block from the server, or Forget, replaces whatever is left. The two
 * word tables turn the server's strings into enum values.
 */
namespace Pellomar.Game.Models;

/// <summary>Nothing; to be shown; shown, with a bonus that waits for the player's yes.</summary>
public enum RecompenseStatus { NONE, A_LIVRER, A_VALIDER }

public enum RecompenseResultat { GAGNE, PERDU, EGALITE, ABANDON }

/// <summary>The reward of the last match, until the home screen has shown it.</summary>
public static class ModelRecompenseEnAttente
{
    public static RecompenseStatus status { get; private set; }
    public static RecompenseResultat resultat_en_attente { get; private set; } = RecompenseResultat.EGALITE;
    public static int coupe { get; private set; }
    public static int etoile { get; private set; }
    public static int droplets { get; private set; }
    public static int magic_point { get; private set; }

    /// <summary>Magic points above the player's cap.</summary>
    public static int magic_point_gaspillage { get; private set; }
    public static int validation__baguettes_a_recuperer { get; private set; }
    public static int validation__baguettes_a_gagner { get; private set; }
    public static int validation__cout_gem { get; private set; }

    public static void FromPHP_recompense(JsonMap? recompense)
    {
        // Null means that the reply said nothing about a reward, so the one on hold stays; an
        // empty map, by contrast, clears it.
        if (recompense is null) return;
        status = GetStatusFromServer(recompense.GetString("status"));
        // With an empty map the reads below give their defaults, so one path both fills and clears
        // the fields, and no arena change is announced.
        if (status == RecompenseStatus.NONE) recompense = [];

        coupe = recompense.GetInt("coupe");
        etoile = recompense.GetInt("etoile");
        droplets = recompense.GetInt("droplets");
        magic_point = recompense.GetInt("magic_point");
        magic_point_gaspillage = recompense.GetInt("magic_points_graspillage");
        resultat_en_attente = GetResultFromServer(recompense.GetString("resultat_en_attente"));
        validation__baguettes_a_recuperer = recompense.GetInt("validation__baguettes_a_recuperer");
        validation__baguettes_a_gagner = recompense.GetInt("validation__baguettes_a_gagner");
        validation__cout_gem = recompense.GetInt("validation__cout_gem");

        var (before, after) = (recompense.GetInt("arene_avant"), recompense.GetInt("arene_apres"));
        if (before > 0 && after > 0) ModelJoueur.SetPassageArene(before, after);
    }

    /// <summary>The home screen has shown it; a bonus that gems can buy stays.</summary>
    public static void RecompenseOK()
    {
        // Only a reward in A_LIVRER moves on, so a second call cannot drop a bonus that is already
        // in A_VALIDER.
        if (status != RecompenseStatus.A_LIVRER) return;

        coupe = etoile = droplets = 0;
        status = RecompenseStatus.A_VALIDER;
        // GAGNE with a cost of 5 gems stays in A_VALIDER and keeps its magic points; EGALITE, or a
        // cost of 0, goes on to NONE.
        if (resultat_en_attente != RecompenseResultat.EGALITE && validation__cout_gem > 0) return;

        status = RecompenseStatus.NONE;
        magic_point = magic_point_gaspillage = 0;
        validation__baguettes_a_recuperer = validation__baguettes_a_gagner = validation__cout_gem = 0;
    }

    public static RecompenseStatus GetStatusFromServer(string? word) => word switch
    {
        "a_livrer" => RecompenseStatus.A_LIVRER,
        "a_valider_client" => RecompenseStatus.A_VALIDER,
        _ => RecompenseStatus.NONE,
    };

    /// <summary>
    /// An unknown or missing word counts as EGALITE, for which RecompenseOK keeps no bonus.
    /// </summary>
    public static RecompenseResultat GetResultFromServer(string? word) => word switch
    {
        "gagne" => RecompenseResultat.GAGNE,
        "perdu" => RecompenseResultat.PERDU,
        "abandon" => RecompenseResultat.ABANDON,
        _ => RecompenseResultat.EGALITE,
    };

    public static void Forget() => FromPHP_recompense([]);
}
