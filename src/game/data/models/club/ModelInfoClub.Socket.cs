/*
 * Applies the clan part of a socket message to the shared clan state, then tells the listeners.
 * FromSocketEvent passes the sections to helpers that update fields or lists and return News
 * flags; these are combined, the members are sorted again, and the clan-wide events go out last,
 * so their listeners find the whole message applied. Items raise their own OnDelete, and most
 * changes, earlier, while the message is still being read. An unknown word throws halfway: what
 * was applied before it stays, and the clan-wide events are not raised.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>Every event of the master connection may bring news of the clan; they come here before anybody else acts on the event.</summary>
public static partial class ModelInfoClub
{
    /// <summary>
    /// Powers of two, so that kinds combine: a new member gives Club | PlayerAdded, which is 3 and
    /// raises OnChange, then OnAddJoueur.
    /// </summary>
    [Flags]
    private enum News { None = 0, Club = 1, PlayerAdded = 2, ChatAdded = 4, PlayersRemoved = 8 }

    public static void FromSocketEvent(JsonMap? args)
    {
        if (args.GetDictionary("CLUB_SERVER__service_room") is not { } room) return;

        var news = FromInfoClub(room.GetDictionary("info_club"));
        if (room.GetDictionary("chat_ID_unique") is { } chat) news |= UpdateOrAddChat(chat);
        if (room.GetDictionary("joueur_unique") is { } player) news |= UpdateOrAddJoueur(player);
        NotifDemandeCarte.FromDictionary(room.GetDictionary("notif_immediate"));
        news |= FromChest(room);

        if (room.GetListInt("suppression_chat_ids") is { } deleted && Remove(info_club_chat, c => deleted.Contains(c.id_chat_event)))
            news |= News.Club;

        if (news == News.None) return;
        // An update may have changed a member's cups, so the order is restored before the
        // clan-wide listeners read the list.
        info_club_joueur.ReplaceWith(info_club_joueur.OrderByDescending(j => j.display_coupes));
        if (news.HasFlag(News.Club)) OnChange.Invoke();
        if (news.HasFlag(News.PlayerAdded)) OnAddJoueur.Invoke();
        if (news.HasFlag(News.ChatAdded)) OnAddChat.Invoke();
        if (news.HasFlag(News.PlayersRemoved)) OnClearJoueurs.Invoke();
    }

    /// <summary>Requests for cards refresh together, one frame later: donations come in bursts.</summary>
    public static void ItemDemandeFruitUpdated() => SetTimeout.Add(DoItemDemandeFruitUpdated, 0);

    /// <summary>
    /// FindAll makes a new list, so a listener may change the chat during the loop.
    /// </summary>
    private static void DoItemDemandeFruitUpdated()
    {
        foreach (var item in info_club_chat.FindAll(c => c.type_message == TypeDeMessage.demande_fruit)) item.OnChange.Invoke();
    }

    /// <summary>A list of members or chat items is complete: whatever it leaves out is gone. Without a list everything stays.</summary>
    private static News FromInfoClub(JsonMap? dico)
    {
        if (dico is null) return News.None;

        // A missing number is read as -1, below the minimum, and Update then keeps the old value.
        // A clan number of 0 is refused as well, while 0 cups are accepted.
        var hasChanged = Update(ref club_no, dico.GetInt("club_no", -1), minimum: 1);
        hasChanged |= Update(ref club_nom, dico.GetString("club_nom"));
        hasChanged |= Update(ref club_iso_pays, dico.GetString("club_iso_pays"));
        hasChanged |= Update(ref club_description, dico.GetString("club_description"));
        hasChanged |= Update(ref club_coupes_min, dico.GetInt("club_coupes_min", -1));
        hasChanged |= Update(ref club_coupes_somme, dico.GetInt("club_coupes_somme", -1));

        if (dico.GetString("clubs_pot_incremente") is { Length: > 0 } pot)
        {
            // Compared by hand: Update takes an int or a string by reference, and this is an enum
            // behind a property.
            var state = GetEtatPotDeClubFromServer(pot);
            hasChanged |= state != clubs_pot_incremente;
            clubs_pot_incremente = state;
        }

        if (dico.GetListInt("club_logo") is [var background, var icon, ..])
        {
            // The lowest possible minimum lets any number through, since the pattern has already
            // made sure that both are present.
            hasChanged |= Update(ref club_logo_fond, background, int.MinValue);
            hasChanged |= Update(ref club_logo_icone, icon, int.MinValue);
        }

        if (dico.GetString("club_ouvert") is { } open)
        {
            var type = GetTypeFromServeur(open);
            hasChanged |= type != club_type;
            club_type = type;
        }

        var news = hasChanged ? News.Club : News.None;
        if (dico.GetRecords("info_club_joueur", j => j) is { } players)
        {
            foreach (var player in players) news |= UpdateOrAddJoueur(player);
            // Updates come first, removals second. With members 5 and 8 here, and 8 and 9 in the
            // message, 9 is added, 8 updated and 5 removed. An empty list removes everybody.
            var present = players.ConvertAll(j => j.GetInt("no_joueur_club"));
            if (Remove(info_club_joueur, j => !present.Contains(j.no_joueur_club))) news |= News.PlayersRemoved;
        }

        if (dico.GetRecords("info_club_chat", c => c) is { } items)
        {
            foreach (var item in items) news |= UpdateOrAddChat(item);
            var present = items.ConvertAll(c => c.GetInt("ID_chat_event"));
            Remove(info_club_chat, c => !present.Contains(c.id_chat_event));
        }

        return news;
    }

    private static News FromChest(JsonMap room)
    {
        var sum = room.GetInt("somme_etoiles", -1);
        // 0 is a valid total, so a missing one is read as -1 instead.
        if (sum != -1)
        {
            clubs_pot_somme = sum;
            MajClubsPotValue();
        }

        var period = room.GetString("periode_club");
        if (period is not null) mode_weekend = period == "WE";

        var state = room.GetString("club_etat_coffre");
        if (state is not null) clubs_pot_incremente = GetEtatPotDeClubFromServer(state);

        var start = room.GetInt("pot_club_debut");
        if (start > 0) clubs_pot_debut = start;

        var end = room.GetInt("pot_club_fin");
        if (end > 0) clubs_pot_fin = end;

        // Presence counts, not difference: a value that repeats the old one still gives Club.
        return sum != -1 || period is not null || state is not null || start > 0 || end > 0 ? News.Club : News.None;
    }

    private static News UpdateOrAddJoueur(JsonMap infos) =>
        UpdateOrAdd(info_club_joueur, infos, "no_joueur_club") ? News.Club | News.PlayerAdded : News.Club;

    private static News UpdateOrAddChat(JsonMap infos) =>
        UpdateOrAdd(info_club_chat, infos, "ID_chat_event") ? News.Club | News.ChatAdded : News.Club;

    /// <summary>True when it is new.</summary>
    private static bool UpdateOrAdd<T>(List<T> list, JsonMap infos, string key) where T : ClanItem, new()
    {
        var id = infos.GetInt(key);
        var element = list.Find(e => e.Id == id);
        var isNew = element is null;
        element ??= new();
        // Filled before it enters the list, so a new item whose map throws is not added half-read.
        element.UpdateInfos(infos);
        if (isNew) list.Add(element);
        return isNew;
    }

    private static bool Remove<T>(List<T> list, Predicate<T> hasLeft) where T : ClanItem
    {
        // Collected first, because removing from a list while enumerating it throws.
        var departed = list.FindAll(hasLeft);
        foreach (var element in departed)
        {
            element.OnDelete.Invoke();
            list.Remove(element);
        }

        return departed.Count > 0;
    }

    private static bool Update(ref int value, int newer, int minimum = 0)
    {
        if (newer < minimum || newer == value) return false;
        value = newer;
        return true;
    }

    private static bool Update(ref string? value, string? newer)
    {
        // An empty text counts as missing, so a message cannot blank a name or a description.
        if (string.IsNullOrEmpty(newer) || newer == value) return false;
        value = newer;
        return true;
    }
}
