using Pellomar.Game.Params;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>Orders for referees, as a server would give them. The host is player 1, a guest who is a person player 2.</summary>
public static class RefereeOrders
{
    public const string HostTicket = "hote", GuestTicket = "invite";

    /// <summary>
    /// Two neighbours among the game's bots lend their profiles; their cards are drawn at random. The rules must have been read.
    /// </summary>
    public static RefereeOrder AtRandom(int seed, bool twoPeople)
    {
        var random = new Random(seed);
        var bots = GameData.Read<JsonList>("bots").Cast<JsonMap>().ToList();
        var first = random.Next(bots.Count - 1);
        var (host, guest) = new CardStatistics().Deal(bots[first], bots[first + 1], random);
        return From(host, guest, twoPeople) with { Seed = seed };
    }

    /// <summary>From two profiles in the shape of a bot's.</summary>
    public static RefereeOrder From(JsonMap host, JsonMap guest, bool twoPeople)
    {
        var setUp = new JsonMap
        {
            ["type"] = twoPeople ? "normal" : "ia",
            ["joueur"] = new JsonList { Person(host, 1), twoPeople ? Person(guest, 2) : 0 },
            ["profil_ia"] = twoPeople ? null : guest,
        };
        return new(Json.Write(setUp), twoPeople ? [HostTicket, GuestTicket] : [HostTicket])
        {
            VersionFruits = ParamsJeu.version_fruits_general,
            VersionCombat = ParamsJeu.version_combat,
            MessagesPerSecond = MatchNumbers.Of(Rules.Default).Referees.MessagesPerSecond,
        };
    }

    private static JsonMap Person(JsonMap profile, int id) =>
        new(profile) { ["no_joueur"] = id, ["nom_joueur"] = profile.GetString("nom"), ["type"] = 1 };
}
