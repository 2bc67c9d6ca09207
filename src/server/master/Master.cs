using System.Collections.Concurrent;
using System.Net;

namespace Pellomar.Server;

/// <summary>
/// Knows who is connected, hands each event to the feature that has asked for it, and carries the answers. Each event is one
/// transaction: a handler that throws has changed nothing, and has sent nothing.
/// </summary>
public sealed class Master : Feature, IDisposable
{
    private const int secondsToIdentify = 10;
    private const string accountRefused = "compte_refuse";

    private static readonly TimeSpan betweenRounds = TimeSpan.FromSeconds(10);

    private readonly Dictionary<string, Action<MasterEvent>> handlers = [];
    private readonly HashSet<string> replies = [];
    private readonly Dictionary<IConnection, Alarm> strangers = [];
    private readonly ConcurrentDictionary<IConnection, int> players = [];
    private readonly Dictionary<int, IConnection> connections = [];
    private ITimer? rounds;

    /// <summary>A player has logged in by this event, but does not count as connected yet: the moment to catch up.</summary>
    public event Action<MasterEvent>? Arriving;

    /// <summary>The player is connected. When a second device takes over, this comes again without a <see cref="Left"/>.</summary>
    public event Action<Player, Work>? Arrived;

    public event Action<Player, Work>? Left;

    /// <summary>Read under the server's gate.</summary>
    public IReadOnlyCollection<int> Online => connections.Keys;

    public bool IsOnline(int player) => connections.ContainsKey(player);

    /// <summary>The host name by which the player has reached this machine; null when not connected.</summary>
    public string? HostOf(int player) => connections.GetValueOrDefault(player)?.Host;

    /// <summary>Where the player connects from, by <see cref="PeerAddress"/>; null when not connected.</summary>
    public IPAddress? AddressOf(int player) => connections.GetValueOrDefault(player)?.Address;

    public void On(string name, Action<MasterEvent> handler) => handlers.Add(name, handler);

    /// <summary>
    /// An event by which the game answers other players without asking its own: it does not count against that player's limit.
    /// </summary>
    public void OnReply(string name, Action<MasterEvent> handler)
    {
        replies.Add(name);
        On(name, handler);
    }

    /// <summary>Sends an event once the transaction is stored. Whoever is not connected by then never hears of it.</summary>
    public void Send(Work work, int player, string name, JsonMap data) => Send(work, [player], name, data);

    /// <summary>Sends one event to several players: it is written once, and takes memory once however many have not read it yet.</summary>
    /// <inheritdoc cref="Send(Work, int, string, JsonMap)"/>
    public void Send(Work work, IReadOnlyList<int> listeners, string name, JsonMap data)
    {
        var packet = Packet(name, Json.Write(data));
        work.AfterCommit(() =>
        {
            foreach (var player in listeners) connections.GetValueOrDefault(player)?.Send(packet);
        });
    }

    /// <summary>For a transport, which may call this, <see cref="Receive"/> and <see cref="Disconnect"/> from any thread.</summary>
    public void Connect(IConnection connection)
    {
        lock (Core.Gate) strangers[connection] = new(Core, secondsToIdentify, _ => Kick(connection, "sans_identite"));
    }

    public void Receive(IConnection connection, string name, string text)
    {
        // The limits come before the server's gate, which a flood would keep from all others. The game reopens a link that was cut off.
        var isKnown = players.TryGetValue(connection, out var player);
        if (isKnown && replies.Contains(name))
        {
            // Other players have made the game send this. That is no reason to hang up, unless it goes on without end.
            if (Core.Limits.AllowReply(player)) Take("a reply");
            else if (!Core.Limits.AllowEvent(connection)) CutOff(connection);
        }
        else if (!Core.Limits.AllowEvent(isKnown ? player : connection)) CutOff(connection);
        else if (isKnown || name == MasterEvents.Identity) Take("an event");

        void Take(string what) => Core.TryTransact(what, work => Hear(connection, name, text, work), connection.Address);
    }

    public void Disconnect(IConnection connection) => Core.TryTransact("a leave", work =>
    {
        if (Forget(connection) is { } player) Leave(work.Players[player], connection, work);
    }, connection.Address);

    public void Dispose()
    {
        rounds?.Dispose();
        lock (Core.Gate)
        {
            foreach (var connection in strangers.Keys.Concat(players.Keys).ToList())
            {
                Forget(connection);
                connection.Close();
            }
        }
    }

    private static string Packet(string name, string text) => SocketIOPackets.Event + SocketIOPackets.Payload(name, text);

    private void Hear(IConnection connection, string name, string text, Work work)
    {
        if (!players.TryGetValue(connection, out var id))
        {
            if (name == MasterEvents.Identity && strangers.ContainsKey(connection)) Identify(connection, text, work);
        }
        else if (work.Players[id].IsSuspended) KickSuspended(id, connection, work);
        else handlers.GetValueOrDefault(name)?.Invoke(new(work.Players[id], work, name, text));
    }

    private void Identify(IConnection connection, string text, Work work)
    {
        var claim = Json.TryParse(text) as JsonMap;
        var id = claim.GetValue("no_joueur") is long and > 0 and <= int.MaxValue and var number ? (int)number : 0;
        var hasPassword = Accounts.HasPassword(work, id, claim.GetValue("mdp") as string);
        if (!hasPassword || work.Players[id].IsSuspended)
        {
            Core.LogRefusal(connection.Address, $"player {id} was not let in: {(hasPassword ? "suspended" : "wrong password")}");
            Kick(connection, accountRefused);
            return;
        }

        // Reconnecting again and again is a flood too: the player's whole clan hears of it each time.
        if (!Core.Limits.AllowEvent(id))
        {
            CutOff(connection);
            return;
        }

        // The latest login counts, not the latest connection: a game that comes back by itself must not send off the device on which its
        // player is now. An older game does not name its session.
        if (claim.GetValue("session") is string session && !Accounts.HasSession(work, id, session))
        {
            Kick(connection, MasterEvents.OtherDevice);
            return;
        }

        if (connections.TryGetValue(id, out var first)) Kick(first, MasterEvents.OtherDevice);
        Arriving?.Invoke(new(work.Players[id], work, MasterEvents.Identity, text));
        Forget(connection);
        players[connection] = id;
        connections[id] = connection;
        rounds ??= Core.Options.Clock.CreateTimer(_ => KickAllSuspended(), null, betweenRounds, Timeout.InfiniteTimeSpan);
        Arrived?.Invoke(work.Players[id], work);
        LogVisit(work.Players[id], connection, work, $"has come from {connection.Address}");
    }

    private void Leave(Player player, IConnection connection, Work work)
    {
        Left?.Invoke(player, work);
        LogVisit(player, connection, work, "has gone");
    }

    /// <summary>The player's name comes last, where it cannot pass for another part of the line.</summary>
    private void LogVisit(Player player, IConnection connection, Work work, string what)
    {
        var line = $"player {player.Id} {what}";
        var name = player.DisplayName;
        work.AfterCommit(() =>
        {
            if (Core.Limits.AllowLoggedVisit(connection.Address)) Core.Options.Log($"{line}, {connections.Count} here: {name}");
        });
    }

    /// <summary>Whoever runs the server suspends players in its database, while they are connected too.</summary>
    private void KickAllSuspended()
    {
        if (!players.IsEmpty)
        {
            Core.TryTransact("a round", work =>
            {
                // Without reading all that they own.
                foreach (var (id, connection) in connections.ToList())
                    if (work.Db.Scalar<bool>($"SELECT record ->> 'is_suspended' FROM players WHERE id = {id}")) KickSuspended(id, connection, work);
            });
        }

        rounds?.Change(betweenRounds, Timeout.InfiniteTimeSpan);
    }

    private void KickSuspended(int suspended, IConnection connection, Work work)
    {
        Core.LogRefusal(connection.Address, $"player {suspended} was sent off: suspended");
        Kick(connection, accountRefused);
        Leave(work.Players[suspended], connection, work);
    }

    private void CutOff(IConnection connection)
    {
        Core.LogRefusal(connection.Address, "a link was cut off: too many events");
        connection.Close();
    }

    private void Kick(IConnection connection, string reason)
    {
        Forget(connection);
        connection.Send(Packet(MasterEvents.Kicked, reason));
        connection.Close();
    }

    /// <returns>Whose it was.</returns>
    private int? Forget(IConnection connection)
    {
        if (strangers.Remove(connection, out var alarm)) alarm.Dispose();
        return players.TryRemove(connection, out var player) && connections.Remove(player) ? player : null;
    }
}
