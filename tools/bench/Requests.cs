using System.Diagnostics;
using System.Net;
using Pellomar.Server;

namespace Pellomar.Bench;

/// <summary>Requests that change a player, through the real port, beside bare commits of as many bytes on the same disk.</summary>
internal static class Requests
{
    private const int rounds = 11;

    // Rounds that do not count: the runtime still optimises the code.
    private const int warmUp = 20;
    private const int perRound = 40;

    /// <param name="players">They all ask at once.</param>
    public static List<double> Ratios(int players) => Task.Run(() => Measure(players)).Result;

    private static async Task<List<double>> Measure(int players)
    {
        var folder = Directory.CreateTempSubdirectory("pellomar-bench");
        try
        {
            using var core = new ServerCore(new() { Folder = folder.FullName });
            await using var host = await WebHost.StartAsync(core, new(IPAddress.Loopback, 0));
            using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false })
            {
                BaseAddress = new(host.Address, WebHost.ServicesPath),
            };
            var identities = Enumerable.Range(0, players).Select(_ => core.Transact(LogIn)).ToList();
            // A player's record and the reply that is stored with it.
            var bytes = core.Transact(work => Documents.Write(work.Players[1])).Length + (await Ask(http, identities[0], 0)).Length;

            using var bare = new Database(Path.Combine(folder.FullName, "bare.db"));
            bare.Script("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; CREATE TABLE rows (id INTEGER PRIMARY KEY, body TEXT)");

            // In turns, so that a disk that is slow for a while is slow for both.
            List<double> ratios = [];
            for (var round = 0; round < warmUp + rounds; round++)
            {
                var start = Stopwatch.GetTimestamp();
                for (var i = 0; i < players * perRound; i++)
                    bare.Transact(() => bare.Execute($"INSERT OR REPLACE INTO rows VALUES ({i % players}, {$"{round} {i}".PadRight(bytes)})"));
                var commits = Stopwatch.GetElapsedTime(start);

                start = Stopwatch.GetTimestamp();
                await Task.WhenAll(identities.Select(identity => AskMany(http, identity, first: 1 + round * perRound)));
                ratios.Add(commits / Stopwatch.GetElapsedTime(start));
            }

            return ratios[warmUp..];
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>Makes a player who is logged in, and returns the fields with which their requests begin.</summary>
    public static string LogIn(Work work)
    {
        var (player, password) = Accounts.Create(work);
        var session = Accounts.NewSecret();
        Accounts.OpenSession(work, player, session);
        return FormattableString.Invariant($"no_joueur={player.Id}&mdp={password}&session={session}&uid=1");
    }

    private static async Task AskMany(HttpClient http, string identity, int first)
    {
        for (var i = first; i < first + perRound; i++) await Ask(http, identity, i);
    }

    private static async Task<string> Ask(HttpClient http, string identity, int i)
    {
        using var form = new StringContent(FormattableString.Invariant(
            $"{identity}&lid={i}&xml_id={i}&service_demande={MenuRequest.ChooseLanguage:D}&langue={(i % 2 == 0 ? "fr" : "en")}"));
        using var reply = await http.PostAsync(Service.Menu.Script, form);
        var text = await reply.Content.ReadAsStringAsync();
        return text.Contains("\"status\":\"OK\"", StringComparison.Ordinal) ? text : throw new InvalidOperationException($"Refused: {text}");
    }
}
