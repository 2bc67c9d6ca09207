using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>
/// The last season's result and reward, until the player has collected them. The server sends them only once, so the settings keep them
/// across restarts.
/// </summary>
public static class ModelRecompenseChampionatEnAttente
{
    /// <summary>A season's reward waits.</summary>
    public static bool status { get; private set; }
    public static JsonMap? resultat_transaction_offre { get; private set; }

    /// <summary>The championship step that earned the pot; 0 without a pot.</summary>
    public static int palier_pot { get; private set; }
    public static TypePot type_pot { get; private set; }
    public static int coupes_avant { get; private set; }

    // The public id is drawn by chance, so that it also tells one server from another.
    private static string Key => $"fin_de_saison_{ModelJoueur.IDJPublic}";

    /// <summary>Empty once it is collected.</summary>
    private static string StoredReward
    {
        get => DeviceStore.Settings.GetString(Key);
        set
        {
            DeviceStore.Settings.Set(Key, value);
            DeviceStore.Settings.Save();
        }
    }

    public static void FromPHP_recompenseChampionnat(JsonMap? recompense)
    {
        if (recompense is null) return;

        if (recompense.GetBool("recompense")) StoredReward = Json.Write(recompense);
        else recompense = Json.TryParse(StoredReward) as JsonMap;
        Clear();
        status = recompense is not null;
        if (!status) return;

        resultat_transaction_offre = recompense.GetDictionary("resultat_transaction");
        coupes_avant = recompense.GetInt("coupes_avant");
        // Only looked at: the same reply may bring another pot that is being opened.
        if (resultat_transaction_offre.GetList("lots_a_livrer") is not { Count: > 0 }) return;

        palier_pot = resultat_transaction_offre.GetInt("emplacement");
        type_pot = (TypePot)resultat_transaction_offre.GetInt("type_de_pot");
    }

    /// <summary>Makes the pot the one being opened; false when it brings no card or was opened already.</summary>
    public static bool GetPotRecompense(bool deleteUsed = true)
    {
        if (!status || resultat_transaction_offre is not { } result) return false;
        if (deleteUsed)
        {
            resultat_transaction_offre = null;
            palier_pot = 0;
            StoredReward = "";
        }

        From_Pots_Ouverture.GenereListeNouveauxFruits([result]);
        From_Pots_Ouverture.FromResultatTransaction(result);
        return From_Pots_Ouverture.fruits_a_livrer is { Count: > 0 };
    }

    public static void RecompenseOK()
    {
        Clear();
        StoredReward = "";
    }

    private static void Clear()
    {
        status = false;
        resultat_transaction_offre = null;
        palier_pot = 0;
        type_pot = TypePot.NONE;
        coupes_avant = 0;
    }
}
