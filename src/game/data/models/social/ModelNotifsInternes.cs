/*
 * Keeps three kinds of inbox news in memory and counts those that came after the player last
 * opened their kind. ModelNotifsInternes.FromDictionary hands each list it finds to FromList,
 * where the records are built from their JSON objects. The lists are static and shared, while the
 * time of the last opening is held per kind in the device settings. ValideOuvertureNotifs moves
 * that time on; the counts are worked out again at each read, so they follow without being reset.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>An invitation to a clan, or its refusal of the player.</summary>
public sealed record ReponseClub(
    string? NomAuteur, string? NomClub, int NumClub, int LogoClub_Fond, int LogoClub_Icone, ReponseClub.Type TypeReponse, int Heure) : INotif
{
    public enum Type { invitation, refus }

    public static ReponseClub FromDictionary(JsonMap data)
    {
        var (background, icon) = data.GetLogo("logo_club");
        // Whatever is not exactly "invitation" becomes a refusal.
        return new(
            data.GetString("nom_inviteur"), data.GetString("nom_club"), data.GetInt("no_club"), background, icon,
            data.GetString("type_invit") == "invitation" ? Type.invitation : Type.refus, data.GetInt("heure"));
    }
}

/// <summary>From the leaders of the player's clan.</summary>
public sealed record MessageDeClub(string? NomAuteur, string? Titre, string? Texte, int Heure) : INotif
{
    public static MessageDeClub FromDictionary(JsonMap data) =>
        new(data.GetString("nom_auteur"), data.GetString("titre"), data.GetString("texte"), data.GetInt("heure"));
}

/// <summary>From the makers of the game, with a button that opens a link.</summary>
public sealed class MessageAdmin : INotif
{
    public string? Titre { get; init; }
    public string? Texte { get; init; }
    public string? Bouton { get; init; }
    public string? Link { get; init; }
    public int Heure { get; init; }

    public static MessageAdmin FromDictionary(JsonMap data) => new()
    {
        Titre = data.GetString("titre"),
        Texte = data.GetString("texte"),
        Bouton = data.GetString("bouton_txt"),
        Link = data.GetString("bouton_lien"),
        Heure = data.GetInt("heure"),
    };
}

public interface INotif
{
    /// <summary>
    /// CountNew compares it with marks taken from ModelPrincipal.GetTimeStamp, so both must use the
    /// same clock and unit.
    /// </summary>
    int Heure { get; }
}

/// <summary>The three kinds of news in the player's inbox: 0 answers of clans, 1 messages of the clan, 2 messages of the game.</summary>
public static class ModelNotifsInternes
{
    /// <summary>
    /// The index is the kind's id, shared with marks, the switch in FromList and the New counts.
    /// Another kind needs an entry at the same place in both arrays, a case, and wider range checks
    /// below.
    /// </summary>
    private static readonly string[] keys = ["invite_club", "message_club", "message_admin"];
    private static readonly string[] marks = ["notifs_ReponsesClub", "notifs_MessagesDeClub", "notifs_MessagesAdmin"];

    public static List<ReponseClub> ReponsesClub { get; } = [];
    public static List<MessageDeClub> MessagesDeClub { get; } = [];
    public static List<MessageAdmin> MessagesAdmin { get; } = [];

    public static int NewReponsesClub => CountNew(ReponsesClub, 0);
    public static int NewMessagesDeClub => CountNew(MessagesDeClub, 1);
    public static int NewMessagesAdmin => CountNew(MessagesAdmin, 2);

    public static void FromDictionary(JsonMap? dictionary)
    {
        // A kind whose list is absent keeps the entries it has.
        for (var id = 0; id < keys.Length; id++)
            if (dictionary.GetList(keys[id]) is { } list) FromList(id, list);
    }

    public static void FromList(int id, JsonList liste)
    {
        // Entries that are not JSON objects are left out.
        var notifications = liste.OfType<JsonMap>();
        switch (id)
        {
            case 0: ReponsesClub.ReplaceWith(notifications.Select(ReponseClub.FromDictionary)); break;
            case 1: MessagesDeClub.ReplaceWith(notifications.Select(MessageDeClub.FromDictionary)); break;
            case 2: MessagesAdmin.ReplaceWith(notifications.Select(MessageAdmin.FromDictionary)); break;
        }
    }

    /// <summary>When the player last opened this kind.</summary>
    public static int GetLastReadNotif(int type) => type is >= 0 and < 3 ? DeviceStore.Settings.GetInt(marks[type]) : 0;

    public static void ValideOuvertureNotifs(int type)
    {
        if (type is < 0 or >= 3) return;
        // From now on, news dated up to this moment no longer counts as new.
        DeviceStore.Settings.Set(marks[type], ModelPrincipal.GetTimeStamp());
        DeviceStore.Settings.Save();
    }

    /// <summary>Removes the first answer of that clan, once the player has accepted or refused it.</summary>
    public static void RemoveInvite(int no_club)
    {
        if (ReponsesClub.Find(r => r.NumClub == no_club) is { } reply) ReponsesClub.Remove(reply);
    }

    /// <summary>
    /// Empties the same list objects, so references to them stay valid. The marks in the settings
    /// are not touched.
    /// </summary>
    public static void Forget()
    {
        ReponsesClub.Clear();
        MessagesDeClub.Clear();
        MessagesAdmin.Clear();
    }

    private static int CountNew(IEnumerable<INotif> notifications, int type)
    {
        var lastRead = GetLastReadNotif(type);
        // Strictly later: with a mark of 1000, news of 1000 counts as read and news of 1001 as
        // new.
        return notifications.Count(n => n.Heure > lastRead);
    }
}
