/*
 * Describes a clan found by a search, in two stages. FromDictionary builds the short entry from a
 * search row; GetInfosClub later fetches the rest through ClanQueries, and FromDictionaryInfos
 * merges it into the same object before setting HasInfos. ResultatsRechercheClub holds the entries
 * of the last search in one shared list.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>A clan that the player looks at; its members come when they are asked for.</summary>
public sealed class ResultatRechercheClub
{
    /// <summary>The server plays this clan itself.</summary>
    public bool ClubIA { get; set; }

    /// <summary>The details and members are there.</summary>
    public bool HasInfos { get; set; }
    public int no_club { get; set; }
    public string? nom { get; set; }
    public int logo_fond { get; set; }
    public int logo_icone { get; set; }
    public string? description { get; set; }
    public int coupe_min { get; set; }
    public int coupe_somme { get; set; }
    public TypeDeClub type { get; set; }
    public int nombre_de_membre { get; set; }
    public string? iso_pays { get; set; }

    /// <summary>The highest cups first.</summary>
    public List<ResultatRechercheClub_InfoJoueur>? joueurs { get; set; }

    /// <summary>
    /// HasInfos and joueurs stay unset here, which is what makes GetInfosClub ask the server.
    /// </summary>
    public static ResultatRechercheClub FromDictionary(JsonMap dico)
    {
        var (background, icon) = dico.GetLogo("logo");
        return new()
        {
            no_club = dico.GetInt("no_club"),
            nom = dico.GetString("nom"),
            logo_fond = background,
            logo_icone = icon,
            description = dico.GetString("description"),
            coupe_min = dico.GetInt("coupe_min"),
            coupe_somme = dico.GetInt("coupe_somme"),
            type = ModelInfoClub.GetTypeFromServeur(dico.GetString("ouvert")),
            nombre_de_membre = dico.GetInt("nombre_de_membre"),
            ClubIA = dico.GetInt("type") == 1,
        };
    }

    /// <summary>Asks for the details once. Look at <see cref="HasInfos"/> afterwards: the clan may be gone.</summary>
    public void GetInfosClub(Action? after)
    {
        if (HasInfos)
        {
            after?.Invoke();
            return;
        }

        ClanQueries.FindClan?.Invoke(no_club, ClubIA, reply =>
        {
            // A reply without this block leaves the entry and HasInfos as they were, yet the
            // callback still runs, and a later call asks again.
            if (reply.GetDictionary("CLIENT__service_club", "info_club_light") is { } info) FromDictionaryInfos(info);
            after?.Invoke();
        });
    }

    public void FromDictionaryInfos(JsonMap dico)
    {
        no_club = dico.GetInt("club_no", no_club);
        nom = dico.GetString("club_nom", nom);
        description = dico.GetString("club_description", description);
        coupe_min = dico.GetInt("club_coupes_min", coupe_min);
        coupe_somme = dico.GetInt("club_coupes_somme", coupe_somme);
        type = ModelInfoClub.GetTypeFromServeur(dico.GetString("club_ouvert"));
        var logo = dico.GetListInt("club_logo") ?? [];
        // The list holds the background, then the icon; a shorter one keeps the old value, so [5]
        // changes only the background.
        if (logo.Count > 0) logo_fond = logo[0];
        if (logo.Count > 1) logo_icone = logo[1];
        iso_pays = dico.GetString("club_iso_pays");
        // Only ever switches on: a clan marked by its search row stays marked. It must precede the
        // loop below, which reads it.
        ClubIA |= dico.GetInt("type") == 1;

        var members = dico.GetRecords("info_club_joueur_light", ResultatRechercheClub_InfoJoueur.FromDictionary) ?? [];
        // The player can sit in a clan run by the server without being a bot, so that one entry
        // stays unmarked.
        foreach (var member in members) member.JoueurIA = ClubIA && member.no_joueur != ModelJoueur.IDJoueur;
        joueurs = [.. members.OrderByDescending(j => j.coupes)];
        // Fills only an unknown count: 0 with 12 members received becomes 12, while 30 stays 30.
        if (nombre_de_membre == 0) nombre_de_membre = joueurs.Count;
        HasInfos = true;
    }
}

/// <summary>The clans that the last search found.</summary>
public static class ResultatsRechercheClub
{
    public static List<ResultatRechercheClub> Resultats { get; } = [];

    public static void FromListRecherche(JsonList liste) =>
        Resultats.ReplaceWith(liste.OfType<JsonMap>().Select(ResultatRechercheClub.FromDictionary));

    public static void Forget() => Resultats.Clear();
}
