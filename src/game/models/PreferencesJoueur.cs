using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>The account that this device logs in with. The password lives in the secret store, never among the settings.</summary>
public static class PreferencesJoueur
{
    /// <summary>Another account than the stored one forgets that one first, password included.</summary>
    public static int no_joueur
    {
        get => Memoire.Reglages.GetInt("no_joueur");
        set
        {
            if (no_joueur != 0 && no_joueur != value) ResetAll();
            Memoire.Reglages.Set("no_joueur", value);
            Memoire.Reglages.Save();
        }
    }

    public static string mdp
    {
        get => Memoire.Secrets.GetString("mdp");
        set
        {
            Memoire.Secrets.Set("mdp", value);
            Memoire.Secrets.Save();
        }
    }

    public static string ignored_game_center
    {
        get => Memoire.Reglages.GetString("ignored_game_center");
        set
        {
            Memoire.Reglages.Set("ignored_game_center", value);
            Memoire.Reglages.Save();
        }
    }

    public static string nom_joueur => Memoire.Reglages.GetString("nom_joueur");

    /// <summary>The next login asks the server to check the push registration again.</summary>
    public static bool force_recheck_notifs_push_ios { get; set; }

    public static void ResetAll()
    {
        Memoire.Reglages.Set("no_joueur", 0);
        mdp = "";
        ignored_game_center = "";
    }
}
