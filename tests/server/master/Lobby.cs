using System.Net;
using Microsoft.Extensions.Time.Testing;
using Pellomar.Server;

namespace Pellomar.Tests.Server;

/// <summary>A server in memory whose referees say what the test tells them to, and players who speak to it without a game.</summary>
public sealed class Lobby : IDisposable
{
    public Lobby(string? folder = null, Rules? rules = null) => Core = new(new()
    {
        Folder = folder,
        Rules = rules ?? Rules.Default,
        Clock = Clock,
        Seed = 1,
        Log = Log.Add,
        StartReferee = (order, heard) =>
        {
            Referees.Add(new(order, heard));
            return Referees[^1];
        },
    });

    public FakeTimeProvider Clock { get; } = new(new DateTimeOffset(2030, 1, 7, 12, 0, 0, TimeSpan.Zero));

    public ServerCore Core { get; }

    public List<ScriptedReferee> Referees { get; } = [];

    public List<string> Log { get; } = [];

    /// <summary>A new player, logged in and known to the master.</summary>
    public Caller Enter(int cups = 0, string? from = null)
    {
        var session = Accounts.NewSecret();
        return Core.Transact(work =>
        {
            var (player, password) = Accounts.Create(work);
            player.Cups = cups;
            Accounts.OpenSession(work, player, session);
            return new Caller(Core, player.Id, password, session);
        }).Connect(from is null ? null : IPAddress.Parse(from));
    }

    /// <summary>The player searches, and the referee is listening.</summary>
    public ScriptedReferee BotMatch(Caller player)
    {
        player.Search(forceBot: true);
        return Referees[^1].Listen();
    }

    public void Wait(double seconds) => Clock.Advance(TimeSpan.FromSeconds(seconds));

    public void Dispose() => Core.Dispose();
}
