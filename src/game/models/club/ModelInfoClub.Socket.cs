/*
 * Merges the clan's news from a socket event into the static state of the clan, then tells the
 * listeners. FromSocketEvent hands each part of the room's block to a helper, which returns flags
 * for what it brought. The class's own events wait until everything is merged and the members are
 * sorted, so listeners read a finished state. Members and chat lines are updated in place and keep
 * their identity; a removed one gets its OnDelete during the merge.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>Every event of the master connection may bring news of the clan; they come here before anybody else acts on the event.</summary>
public static partial class ModelInfoClub
{
    /// <summary>
    /// Each value is its own bit, so news adds up with |: a new member gives Club and JoueurAjoute,
    /// 1 + 2 = 3.
    /// </summary>
    [Flags]
    private enum Nouvelles { Aucune = 0, Club = 1, JoueurAjoute = 2, ChatAjoute = 4, JoueursRetires = 8 }

    public static void FromSocketEvent(JsonMap? args)
    {
        if (args.GetDictionary("CLUB_SERVER__service_room") is not { } room) return;

        // The full lists come first because they remove whoever they leave out; a single line or
        // member merged before them could be dropped again by the same message.
        var nouvelles = FromInfoClub(room.GetDictionary("info_club"));
        if (room.GetDictionary("chat_ID_unique") is { } chat) nouvelles |= UpdateOrAddChat(chat);
        if (room.GetDictionary("joueur_unique") is { } joueur) nouvelles |= UpdateOrAddJoueur(joueur);
        // This one has its own handling and adds no flag, so alone it raises none of the events
        // below.
        NotifDemandeCarte.FromDictionary(room.GetDictionary("notif_immediate"));
        nouvelles |= FromCoffre(room);

        // Deletions follow the additions, so a chat line that is both added and deleted by one
        // message ends up gone.
        if (room.GetListInt("suppression_chat_ids") is { } supprimes && Retirer(info_club_chat, c => supprimes.Contains(c.id_chat_event)))
            nouvelles |= Nouvelles.Club;

        if (nouvelles == Nouvelles.Aucune) return;
        // Highest cups first, members with equal cups keeping their order. It must precede the
        // events, whose listeners may read the list.
        info_club_joueur.Remplir(info_club_joueur.OrderByDescending(j => j.display_coupes));
        // Each event is raised at most once per message, however many members or lines it brought.
        if (nouvelles.HasFlag(Nouvelles.Club)) OnChange.Invoke();
        if (nouvelles.HasFlag(Nouvelles.JoueurAjoute)) OnAddJoueur.Invoke();
        if (nouvelles.HasFlag(Nouvelles.ChatAjoute)) OnAddChat.Invoke();
        if (nouvelles.HasFlag(Nouvelles.JoueursRetires)) OnClearJoueurs.Invoke();
    }

    /// <summary>Requests for cards refresh together, one frame later: donations come in bursts.</summary>
    public static void ItemDemandeFruitUpdated() => SetTimeout.Add(DoItemDemandeFruitUpdated, 0);

    private static void DoItemDemandeFruitUpdated()
    {
        // FindAll makes a separate list, so a listener may change the chat during the loop.
        foreach (var item in info_club_chat.FindAll(c => c.type_message == TypeDeMessage.demande_fruit)) item.OnChange.Invoke();
    }

    /// <summary>A list that is there holds everybody: whoever it leaves out is gone. Without a list nobody leaves.</summary>
    private static Nouvelles FromInfoClub(JsonMap? dico)
    {
        if (dico is null) return Nouvelles.Aucune;

        // A missing number reads as -1, below the minimum, and leaves the field alone; here the
        // minimum of 1 turns 0 away too.
        var modifie = Prendre(ref club_no, dico.GetInt("club_no", -1), minimum: 1);
        // The operator |= always runs its right side. With || the fields after the first change
        // would not be taken.
        modifie |= Prendre(ref club_nom, dico.GetString("club_nom"));
        modifie |= Prendre(ref club_iso_pays, dico.GetString("club_iso_pays"));
        modifie |= Prendre(ref club_description, dico.GetString("club_description"));
        modifie |= Prendre(ref club_coupes_min, dico.GetInt("club_coupes_min", -1));
        modifie |= Prendre(ref club_coupes_somme, dico.GetInt("club_coupes_somme", -1));

        if (dico.GetString("clubs_pot_incremente") is { Length: > 0 } pot)
        {
            var etat = GetEtatPotDeClubFromServer(pot);
            modifie |= etat != clubs_pot_incremente;
            clubs_pot_incremente = etat;
        }


        // The pattern needs at least two numbers and ignores the rest; a shorter list leaves the
        // badge as it was.
        if (dico.GetListInt("club_logo") is [var fond, var icone, ..])
        {
            // The pattern has already proved that the value was sent, so the minimum lets every
            // number through, negative ones included.
            modifie |= Prendre(ref club_logo_fond, fond, int.MinValue);
            modifie |= Prendre(ref club_logo_icone, icone, int.MinValue);
        }

        if (dico.GetString("club_ouvert") is { } ouvert)
        {
            var type = GetTypeFromServeur(ouvert);
            modifie |= type != club_type;
            club_type = type;
        }

        var nouvelles = modifie ? Nouvelles.Club : Nouvelles.Aucune;
        if (dico.GetRecords("info_club_joueur", j => j) is { } joueurs)
        {
            foreach (var joueur in joueurs) nouvelles |= UpdateOrAddJoueur(joueur);
            // With members 4, 7 and 9 known and a list of 4 and 9, member 7 is removed. A list
            // that arrives empty removes everybody.
            var presents = joueurs.ConvertAll(j => j.GetInt("no_joueur_club"));
            if (Retirer(info_club_joueur, j => !presents.Contains(j.no_joueur_club))) nouvelles |= Nouvelles.JoueursRetires;
        }

        if (dico.GetRecords("info_club_chat", c => c) is { } items)
        {
            foreach (var item in items) nouvelles |= UpdateOrAddChat(item);
            var presents = items.ConvertAll(c => c.GetInt("ID_chat_event"));
            Retirer(info_club_chat, c => !presents.Contains(c.id_chat_event));
        }

        return nouvelles;
    }

    private static Nouvelles FromCoffre(JsonMap room)
    {
        // Here -1 means not sent, so a sum of 0 is a real value and is stored.
        var somme = room.GetInt("somme_etoiles", -1);
        if (somme != -1)
        {
            clubs_pot_somme = somme;
            MajClubsPotValue();
        }

        var periode = room.GetString("periode_club");
        // "WE" switches the weekend mode on, any other text switches it off, and no text keeps the
        // current mode.
        if (periode is not null) mode_weekend = periode == "WE";

        var etat = room.GetString("club_etat_coffre");
        if (etat is not null) clubs_pot_incremente = GetEtatPotDeClubFromServer(etat);

        var debut = room.GetInt("pot_club_debut");
        if (debut > 0) clubs_pot_debut = debut;

        var fin = room.GetInt("pot_club_fin");
        if (fin > 0) clubs_pot_fin = fin;

        // Unlike the fields of FromInfoClub, a value that was sent counts as news even when it
        // equals the old one.
        return somme != -1 || periode is not null || etat is not null || debut > 0 || fin > 0 ? Nouvelles.Club : Nouvelles.Aucune;
    }

    /// <summary>
    /// Club is returned for a known member too: UpdateInfos does not say whether anything differed,
    /// so each update counts as a change.
    /// </summary>
    private static Nouvelles UpdateOrAddJoueur(JsonMap infos) =>
        UpdateOrAdd(info_club_joueur, infos, "no_joueur_club") ? Nouvelles.Club | Nouvelles.JoueurAjoute : Nouvelles.Club;

    private static Nouvelles UpdateOrAddChat(JsonMap infos) =>
        UpdateOrAdd(info_club_chat, infos, "ID_chat_event") ? Nouvelles.Club | Nouvelles.ChatAjoute : Nouvelles.Club;

    /// <summary>True when it is new.</summary>
    private static bool UpdateOrAdd<T>(List<T> liste, JsonMap infos, string cle) where T : ElementClub, new()
    {
        var id = infos.GetInt(cle);
        var element = liste.Find(e => e.Id == id);
        var nouveau = element is null;
        element ??= new();
        // Filled before it joins the list, so the list does not hold a blank element.
        element.UpdateInfos(infos);
        if (nouveau) liste.Add(element);
        return nouveau;
    }

    private static bool Retirer<T>(List<T> liste, Predicate<T> parti) where T : ElementClub
    {
        // The leavers are collected first, because removing from a list while looping over it
        // throws.
        var partis = liste.FindAll(parti);
        foreach (var element in partis)
        {
            // Listeners are told while the element is still in the list.
            element.OnDelete.Invoke();
            liste.Remove(element);
        }

        return partis.Count > 0;
    }

    /// <summary>
    /// True only when the field changed. With a minimum of 0 and a field of 5: -1 and 5 give false,
    /// 0 and 6 are stored.
    /// </summary>
    private static bool Prendre(ref int champ, int valeur, int minimum = 0)
    {
        if (valeur < minimum || valeur == champ) return false;
        champ = valeur;
        return true;
    }

    /// <summary>
    /// Empty text counts as not sent, so a message cannot blank a field this way.
    /// </summary>
    private static bool Prendre(ref string? champ, string? valeur)
    {
        if (string.IsNullOrEmpty(valeur) || valeur == champ) return false;
        champ = valeur;
        return true;
    }
}
