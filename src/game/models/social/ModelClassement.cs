/*
 * Stores the four leaderboards and turns the server's rows into records. ModelClassement picks a
 * ranking by its id, 0 to 3, which is also its place in the server's list. The ranking then parses
 * its own rows with the reader given to it at construction, Joueur or Club. The ranking objects
 * live as long as the program and are refilled or emptied in place, so a screen may keep a
 * reference to one.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>A leaderboard of players or of clans, the first rank first.</summary>
public sealed class Classement<T>(Func<JsonList, T> lire)
{
    /// <summary>
    /// Null until a reply is read, and again after Vider.
    /// </summary>
    public string? ISO2 { get; private set; }
    public int HeureMaj { get; private set; }
    public List<T> Elements { get; } = [];
    public bool HasItem => Elements.Count > 0;

    /// <summary>The rows come as a JSON text inside the reply; one that cannot be read leaves the ranking empty.</summary>
    public void FromDictionary(JsonMap classement)
    {
        ISO2 = classement.GetString("iso2");
        HeureMaj = classement.GetInt("heure_maj");
        var lignes = Json.TryParse(classement.GetString("json")) as JsonList ?? [];
        // Items that are not lists are dropped; the order of the others is the rank, as no rank
        // number is stored.
        Elements.Remplir(lignes.OfType<JsonList>().Select(lire));
    }

    public void Vider()
    {
        ISO2 = null;
        HeureMaj = 0;
        Elements.Clear();
    }
}

/// <summary>
/// Built by position in Joueur, so two int fields swapped here would still compile and mix up the
/// values.
/// </summary>
public sealed record ElementClassement(
    int no_joueur, string nom_joueur, int coupes_joueur, int no_club, string nom_club, int club_logo_fond, int club_logo_icone, bool ia);

/// <summary>
/// Its order differs from the server's row, where the member count and the cups come after the
/// logo; Club does the mapping.
/// </summary>
public sealed record ElementClassementClub(
    int no_club, string nom_club, int club_logo_fond, int club_logo_icone, int nombre_membres, int coupes_club, bool ia);

/// <summary>The four rankings: players of the world and of the country, clans of the world and of the country.</summary>
public static class ModelClassement
{
    public static Classement<ElementClassement> ClassementJoueurMondial { get; } = new(Joueur);
    public static Classement<ElementClassement> ClassementJoueurLocal { get; } = new(Joueur);
    public static Classement<ElementClassementClub> ClassementClubMondial { get; } = new(Club);
    public static Classement<ElementClassementClub> ClassementClubLocal { get; } = new(Club);

    /// <summary>
    /// The ids must match those of FromList; an unknown one has no data.
    /// </summary>
    public static bool HasData(int id) => id switch
    {
        0 => ClassementJoueurMondial.HasItem,
        1 => ClassementJoueurLocal.HasItem,
        2 => ClassementClubMondial.HasItem,
        3 => ClassementClubLocal.HasItem,
        _ => false,
    };

    /// <summary>
    /// A list shorter than four fills the rankings it has and leaves the others as they were.
    /// </summary>
    public static void FromListAll(JsonList liste)
    {
        for (var id = 0; id < 4; id++) FromList(id, liste);
    }

    /// <summary>Reads one ranking from its own place in the list; without it the ranking stays as it was.</summary>
    public static void FromList(int id, JsonList liste)
    {
        if (liste.ElementAtOrDefault(id) is not JsonMap classement) return;
        switch (id)
        {
            case 0: ClassementJoueurMondial.FromDictionary(classement); break;
            case 1: ClassementJoueurLocal.FromDictionary(classement); break;
            case 2: ClassementClubMondial.FromDictionary(classement); break;
            case 3: ClassementClubLocal.FromDictionary(classement); break;
        }
    }

    public static void Reinitialiser()
    {
        ClassementJoueurMondial.Vider();
        ClassementJoueurLocal.Vider();
        ClassementClubMondial.Vider();
        ClassementClubLocal.Vider();
    }

    /// <summary>
    /// Row: player number, name, cups, clan number, clan name, [background, icon], flag. So [42,
    /// "abc", 3100, 7, "def", [3, 12], 1] gives 3100 cups, logo 3 and 12, and ia true.
    /// </summary>
    private static ElementClassement Joueur(JsonList ligne)
    {
        var (fond, icone) = Logo(ligne, 5);
        return new(
            Entier(ligne, 0), Texte(ligne, 1), Entier(ligne, 2), Entier(ligne, 3), Texte(ligne, 4), fond, icone, Entier(ligne, 6) == 1);
    }

    /// <summary>
    /// Row: clan number, name, [background, icon], members, cups, flag. The logo is at 2 here and
    /// at 5 in a player's row.
    /// </summary>
    private static ElementClassementClub Club(JsonList ligne)
    {
        var (fond, icone) = Logo(ligne, 2);
        return new(Entier(ligne, 0), Texte(ligne, 1), fond, icone, Entier(ligne, 3), Entier(ligne, 4), Entier(ligne, 5) == 1);
    }

    /// <summary>
    /// A row that is too short passes null on to TypeFromServer instead of throwing for the index.
    /// </summary>
    private static int Entier(JsonList ligne, int position) => TypeFromServer.GetInt(ligne.ElementAtOrDefault(position));

    private static string Texte(JsonList ligne, int position) => TypeFromServer.GetString(ligne.ElementAtOrDefault(position), "")!;

    /// <summary>
    /// A logo that is missing, is no list or has fewer than two items becomes (0, 0).
    /// </summary>
    private static (int Fond, int Icone) Logo(JsonList ligne, int position) =>
        ligne.ElementAtOrDefault(position) is JsonList { Count: >= 2 } logo ? (Entier(logo, 0), Entier(logo, 1)) : (0, 0);
}
