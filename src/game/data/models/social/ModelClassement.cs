/*
 * Reads the server's leaderboards and keeps them in four static rankings. A reply's list holds a
 * map per ranking, and FromList picks it by id, the same id that HasData takes: 0 and 1 for
 * players, 2 and 3 for clans, world before country. The generic Classement parses the rows and
 * leaves each to the reader given at construction, ReadPlayer or ReadClub, which find their values
 * by position and not by name.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>A leaderboard of players or of clans, the first rank first.</summary>
public sealed class Classement<T>(Func<JsonList, T> read)
{
    public string? ISO2 { get; private set; }
    public int HeureMaj { get; private set; }
    public List<T> Elements { get; } = [];
    public bool HasItem => Elements.Count > 0;

    /// <summary>The rows come as a JSON text inside the reply; one that cannot be read leaves the ranking empty.</summary>
    public void FromDictionary(JsonMap ranking)
    {
        // The country and the time are taken before the rows are parsed, so they change even when
        // the ranking ends up empty.
        ISO2 = ranking.GetString("iso2");
        HeureMaj = ranking.GetInt("heure_maj");
        var rows = Json.TryParse(ranking.GetString("json")) as JsonList ?? [];
        // An entry that is not itself a list is skipped, and the rows after it move up one place.
        Elements.ReplaceWith(rows.OfType<JsonList>().Select(read));
    }

    public void Clear()
    {
        ISO2 = null;
        HeureMaj = 0;
        Elements.Clear();
    }
}

public sealed record ElementClassement(
    int no_joueur, string nom_joueur, int coupes_joueur, int no_club, string nom_club, int club_logo_fond, int club_logo_icone, bool ia);

public sealed record ElementClassementClub(
    int no_club, string nom_club, int club_logo_fond, int club_logo_icone, int nombre_membres, int coupes_club, bool ia);

/// <summary>The four rankings: players of the world and of the country, clans of the world and of the country.</summary>
public static class ModelClassement
{
    public static Classement<ElementClassement> ClassementJoueurMondial { get; } = new(ReadPlayer);
    public static Classement<ElementClassement> ClassementJoueurLocal { get; } = new(ReadPlayer);
    public static Classement<ElementClassementClub> ClassementClubMondial { get; } = new(ReadClub);
    public static Classement<ElementClassementClub> ClassementClubLocal { get; } = new(ReadClub);

    public static bool HasData(int id) => id switch
    {
        0 => ClassementJoueurMondial.HasItem,
        1 => ClassementJoueurLocal.HasItem,
        2 => ClassementClubMondial.HasItem,
        3 => ClassementClubLocal.HasItem,
        _ => false,
    };

    /// <summary>
    /// A shorter list is allowed: with two maps, only the player rankings change and the clan ones
    /// keep their rows.
    /// </summary>
    public static void FromListAll(JsonList liste)
    {
        for (var id = 0; id < 4; id++) FromList(id, liste);
    }

    /// <summary>Reads one ranking from its own place in the list; without it the ranking stays as it was.</summary>
    public static void FromList(int id, JsonList liste)
    {
        // An id outside the list, even a negative one, yields null here and ends the call.
        if (liste.ElementAtOrDefault(id) is not JsonMap ranking) return;
        switch (id)
        {
            case 0: ClassementJoueurMondial.FromDictionary(ranking); break;
            case 1: ClassementJoueurLocal.FromDictionary(ranking); break;
            case 2: ClassementClubMondial.FromDictionary(ranking); break;
            case 3: ClassementClubLocal.FromDictionary(ranking); break;
        }
    }

    public static void Forget()
    {
        ClassementJoueurMondial.Clear();
        ClassementJoueurLocal.Clear();
        ClassementClubMondial.Clear();
        ClassementClubLocal.Clear();
    }

    private static ElementClassement ReadPlayer(JsonList row)
    {
        // The logo is a nested list that takes up a single position, so the flag after it is at 6,
        // not 7.
        var (background, icon) = ReadLogo(row, 5);
        return new(
            ReadInteger(row, 0), ReadText(row, 1), ReadInteger(row, 2), ReadInteger(row, 3),
            ReadText(row, 4), background, icon, ReadInteger(row, 6) == 1);
    }

    private static ElementClassementClub ReadClub(JsonList row)
    {
        var (background, icon) = ReadLogo(row, 2);
        return new(ReadInteger(row, 0), ReadText(row, 1), background, icon, ReadInteger(row, 3), ReadInteger(row, 4), ReadInteger(row, 5) == 1);
    }

    private static int ReadInteger(JsonList row, int position) => TypeFromServer.GetInt(row.ElementAtOrDefault(position));

    private static string ReadText(JsonList row, int position) => TypeFromServer.GetString(row.ElementAtOrDefault(position), "")!;

    /// <summary>
    /// Takes background, then icon: [3, 7] gives (3, 7), while a missing logo or a list of one
    /// gives (0, 0).
    /// </summary>
    private static (int Background, int Icon) ReadLogo(JsonList row, int position) =>
        row.ElementAtOrDefault(position) is JsonList { Count: >= 2 } logo ? (ReadInteger(logo, 0), ReadInteger(logo, 1)) : (0, 0);
}
