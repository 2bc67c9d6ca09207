namespace Pellomar.Server;

/// <summary>One side of an online match: a person or a bot, as they were when it began.</summary>
public sealed class Side
{
    /// <summary>Added to a bot's number wherever it stands beside those of players: the client finds its own side by number.</summary>
    public const int BotIds = 1_000_000_000;

    private const int person = 1, bot = 2;

    private Side(int? player, JsonMap seat)
    {
        Player = player;
        Seat = seat;
    }

    /// <summary>Null for a bot.</summary>
    public int? Player { get; }

    /// <summary>As the set-up holds it: a player's seat, or a bot's profile.</summary>
    public JsonMap Seat { get; }

    public int Cups => Seat.GetInt("coupes");

    /// <summary>Known once the match is over.</summary>
    public int Stars { get; internal set; }

    /// <inheritdoc cref="Stars"/>
    public Outcome Outcome { get; internal set; } = Outcome.Draw;

    /// <summary>What the player shows the referee to get into the match.</summary>
    internal string Ticket { get; } = Accounts.NewSecret();

    /// <summary>The player has been in the match, so they can reach it.</summary>
    internal bool HasJoined { get; set; }

    /// <summary>The player could not get into the match. It goes on and counts, but does not keep them from the next one.</summary>
    internal bool HasGivenUp { get; set; }

    internal bool HadSecondChance { get; set; }

    public static Side Of(Player player) => new(player.Id, MatchSetup.Seat(player));

    public static Side OfBot(JsonMap profile) => new(null, profile);

    /// <summary>Between friends all cards and towers have the same level, and nobody brings reinforcements.</summary>
    public Side Friendly(Rules rules)
    {
        var level = rules.Section("combat").GetInt("niveau_de_tournoi");
        var seat = new JsonMap(Seat) { ["niveau"] = level, ["deck"] = Bots.Relevel(Seat.GetDictionary("deck"), (_, _, _) => level) };
        seat.Remove("renforts");
        return new(Player, seat);
    }

    /// <summary>As histories, chats and rejoining clients read a participant.</summary>
    public JsonMap Summary() => new()
    {
        ["type"] = Player is null ? bot : person,
        ["no_joueur"] = Player ?? BotIds + Seat.GetInt("no_joueur"),
        ["nom_joueur"] = Seat.GetString(Player is null ? "nom" : "nom_joueur"),
        ["club_no"] = Seat.GetInt("no_club"),
        ["club_nom"] = Seat.GetString("nom_club", ""),
        ["club_logo"] = Seat.GetValue(Player is null ? "club_logo" : "logo_club") ?? new JsonList { 0, 0 },
        ["coupes_joueur"] = Cups,
        ["niveau_joueur"] = Seat.GetInt("niveau"),
        ["arene_joueur"] = Seat.GetInt("arene"),
        ["deck_de_combat"] = Seat.GetValue("deck"),
        ["resultat_etoiles"] = Stars,
    };
}
