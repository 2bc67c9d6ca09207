using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>Who may join.</summary>
public enum TypeDeClub { Ouvert, Ferme, Prive }

/// <summary>The player's clan: members, chat and chest, as the clan's connection tells them.</summary>
public static partial class ModelInfoClub
{
    private const string summaryKey = "infosClub", lastReadKey = "LastChatItem";

    private const float chatSaveDelay = 3;

    public static CustomEvent OnChange { get; } = new();
    public static CustomEvent OnAddJoueur { get; } = new();
    public static CustomEvent OnAddChat { get; } = new();
    public static CustomEvent OnClearJoueurs { get; } = new();

    public static int club_no;
    public static string? club_nom;
    public static string? club_iso_pays;
    public static int club_logo_fond;
    public static int club_logo_icone;
    public static string? club_description;
    public static int club_coupes_min;
    public static int club_coupes_somme;
    public static TypeDeClub club_type;

    /// <summary>The highest cups first.</summary>
    public static List<ModelJoueurClub> info_club_joueur { get; } = [];

    /// <summary>The newest last.</summary>
    public static List<ModelChatClub> info_club_chat { get; } = [];

    public static int MembresEnLigne => info_club_joueur.Count(j => j.en_ligne);

    public static ModelJoueurClub? GetJoueurByID(int no_joueur) => info_club_joueur.Find(j => j.no_joueur_club == no_joueur);

    /// <summary>The master connection has joined the room of the player's clan.</summary>
    public static bool HasJoinedRoom { get; set; }

    public static ModelJoueurClub? GetMoi() => GetJoueurByID(ModelJoueur.IDJoueur);

    public static ModelChatClub? GetItemChatByID(int id_chat) => info_club_chat.Find(c => c.id_chat_event == id_chat);

    public static bool VideoPartagee(string? no_partie) =>
        info_club_chat.Exists(c => c.type_message == TypeDeMessage.partage_video && c.info_duel?.no_partie == no_partie);

    /// <summary>Marks the chat as read, up to its last item.</summary>
    public static void SaveLastChatItem()
    {
        if (!HasJoinedRoom) return;
        DeviceStore.Settings.Set(lastReadKey, info_club_chat.LastOrDefault()?.heure_message ?? 0);

        // The game stands still while it writes: not at each line of a lively chat, but once that pauses.
        SetTimeout.Add(DeviceStore.Save, chatSaveDelay);
    }

    public static int GetUnreadChat() => info_club_chat.Count(IsUnread);

    /// <summary>The place of the last item read before the first new one; -1 without a new one, or when all are new.</summary>
    public static int GetLastMessageRead() => Math.Max(info_club_chat.FindIndex(IsUnread), 0) - 1;

    /// <summary>Keeps the clan's name and badge for the next start, when the connection has yet to bring them.</summary>
    public static void SaveState()
    {
        DeviceStore.Settings.Set(summaryKey, Json.Write(new JsonMap
        {
            ["club_no"] = ModelJoueur.no_clan,
            ["club_nom"] = club_nom,
            ["club_logo_fond"] = club_logo_fond,
            ["club_logo_icone"] = club_logo_icone,
        }));
        DeviceStore.Settings.Save();
    }

    public static void FromPreviousState()
    {
        if (Json.TryParse(DeviceStore.Settings.GetString(summaryKey)) is not JsonMap summary || summary.GetInt("club_no") != ModelJoueur.no_clan)
            return;

        club_no = ModelJoueur.no_clan;
        club_nom = summary.GetString("club_nom");
        club_logo_fond = summary.GetInt("club_logo_fond");
        club_logo_icone = summary.GetInt("club_logo_icone");
    }

    /// <summary>
    /// Forgets the clan's data, for a reset of the master connection. Its name and badge stay, unless the player has changed clans.
    /// </summary>
    public static void ResetTout()
    {
        Clear();
        FromPreviousState();
        OnChange.Invoke();
    }

    public static void Forget()
    {
        Clear();
        club_type = TypeDeClub.Ouvert;
        EmptyChest();
        foreach (var customEvent in new[] { OnChange, OnAddJoueur, OnAddChat, OnClearJoueurs }) customEvent.RemoveAllListeners();
    }

    /// <summary>The player's own clan, as the search shows others.</summary>
    public static ResultatRechercheClub ToResultatRechercheClub() => new()
    {
        HasInfos = true,
        no_club = club_no,
        nom = club_nom,
        logo_fond = club_logo_fond,
        logo_icone = club_logo_icone,
        description = club_description,
        coupe_min = club_coupes_min,
        coupe_somme = club_coupes_somme,
        type = club_type,
        iso_pays = club_iso_pays,
        nombre_de_membre = info_club_joueur.Count,
        joueurs = info_club_joueur.ConvertAll(j => new ResultatRechercheClub_InfoJoueur
        {
            no_joueur = j.no_joueur_club,
            nom = j.display_pseudo,
            rang = j.rang,
            coupes = j.display_coupes,
            dons = j.fruit_envoye,
        }),
    };

    private static bool IsUnread(ModelChatClub item) => item.heure_message > DeviceStore.Settings.GetInt(lastReadKey);

    private static void Clear()
    {
        club_no = club_logo_fond = club_logo_icone = club_coupes_min = club_coupes_somme = 0;
        club_nom = club_iso_pays = club_description = null;
        club_type = TypeDeClub.Ferme;
        clubs_pot_incremente = EtatPotDeClub.undefined;
        info_club_joueur.Clear();
        info_club_chat.Clear();
    }
}
