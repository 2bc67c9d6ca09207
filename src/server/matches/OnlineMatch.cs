namespace Pellomar.Server;

/// <summary>A match that a referee runs. A bot is always the guest.</summary>
public sealed class OnlineMatch(TypeDePartie kind, Side host, Side guest)
{
    public TypeDePartie Kind => kind;

    public Side Host => host;

    public Side Guest => guest;

    public IEnumerable<Side> People => new[] { host, guest }.Where(side => side.Player is not null);

    /// <summary>The bot goes easy on its opponent.</summary>
    public bool IsGentle { get; init; }

    /// <summary>The chat item of a clan's duel, as both players have named it; otherwise 0.</summary>
    public int ChatItem { get; init; }

    /// <summary>Its number in the history, once it is over.</summary>
    public int? Number { get; internal set; }

    /// <summary>Unix seconds; null while the referee waits for the players.</summary>
    public int? StartedAt { get; internal set; }

    /// <summary>Null until the referee listens.</summary>
    internal int? Port { get; set; }

    public Side SideOf(int player) => host.Player == player ? host : guest;

    public Side OpponentOf(Side side) => side == host ? guest : host;

    internal JsonMap SetUp() => guest.Player is null
        ? new(MatchSetup.AgainstBot(host.Seat, guest.Seat)) { ["niaise"] = IsGentle }
        : new() { ["type"] = $"{kind}", ["joueur"] = new JsonList { host.Seat, guest.Seat } };

    /// <summary>Where that player joins the match, in the form of the master's event.</summary>
    internal JsonMap Address(int player, string? hostName) =>
        new() { ["game_server_ip"] = hostName, ["game_server_port"] = Port, ["ticket"] = SideOf(player).Ticket };

    /// <summary>The running match, as the web service tells it to a game that starts again.</summary>
    internal JsonMap Running(int player, string hostName) => new()
    {
        ["etat"] = true,
        ["ip_serv"] = hostName,
        ["port_serv"] = Port,
        ["ticket"] = SideOf(player).Ticket,
        ["heure_debut_officielle"] = StartedAt ?? 0,
        ["type_de_partie"] = $"{kind}",
        ["joueurs"] = new JsonList(new[] { host, guest }
            .Select(side => new JsonMap(side.Summary()) { ["deck_de_combat"] = DeckOrder.Hide(side.Seat.GetDictionary("deck")) })),
    };

    internal JsonList Summaries() => [host.Summary(), guest.Summary()];
}
