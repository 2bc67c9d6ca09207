/*
 * Finds out how much slower clan searches and rankings get when a server holds 2000 clans instead
 * of 4. Each Place owns a server core in a temporary folder, logs in one player and creates its
 * clans before anything is timed. Ratios lets both places answer the same query in turns, drops
 * the warm-up rounds and keeps the list with the higher median. Requests go straight to the core's
 * Handle, so no network time is in the figures.
 */
using System.Diagnostics;
using Pellomar.Server;

namespace Pellomar.Bench;

/// <summary>A search for clans and their ranking on a server with very many of them, beside one with a few.</summary>
internal static class ClanSearches
{
    private const int many = 2000, few = 4, members = 5;
    /// <summary>
    /// Of 51 rounds the first 20 are run but not counted. The 31 that remain are an odd number, so
    /// their median has as many values below it as above.
    /// </summary>
    private const int rounds = 31, warmUp = 20, perRound = 20;

    /// <summary>The ratios of the search or of the ranking, whichever are worse.</summary>
    public static List<double> Ratios()
    {
        using var crowded = new Place(many);
        using var quiet = new Place(few);
        return new[]
        {
            Compare(Service.Clans, "service_demande=recherche_de_club&ouvert=nonprive"),
            Compare(Service.Rankings, "service_demande=&classement_demande=2"),
        }.MaxBy(Ground.Median)!;

        // Each ratio is the crowded server's time over the quiet one's for 20 equal requests: 1
        // means that the number of clans costs nothing.
        List<double> Compare(Service service, string query)
        {
            // In turns, so that a machine that is slow for a while is slow for both.
            List<double> ratios = [];
            for (var round = 0; round < warmUp + rounds; round++) ratios.Add(crowded.Time(service, query) / quiet.Time(service, query));
            return ratios[warmUp..];
        }
    }

    private sealed class Place : IDisposable
    {
        private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("pellomar-bench");
        private readonly ServerCore core;
        private readonly string identity;
        /// <summary>
        /// Goes up before each request, so no two requests to this place carry the same lid or
        /// xml_id.
        /// </summary>
        private int asked;

        public Place(int clans)
        {
            core = new(new() { Folder = folder.FullName, Log = _ => { } });
            identity = core.Transact(Requests.LogIn);
            core.Transact(work =>
            {
                for (var clan = 0; clan < clans; clan++) CreateClan(work, clan);
            });
        }

        public double Time(Service service, string query)
        {
            var start = Stopwatch.GetTimestamp();
            for (var i = 0; i < perRound; i++) Ask(service, query);
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        public void Dispose()
        {
            // The core goes first, as it works in the folder that is deleted next.
            core.Dispose();
            folder.Delete(recursive: true);
        }

        private static void CreateClan(Work work, int number)
        {
            var people = Enumerable.Range(0, members).Select(_ => Accounts.Create(work).Player).ToList();
            // Spreads the clans over the ranking: clan 1 has players with 7 to 11 cups, clan 571
            // with 3997 to 4001, and clan 572 starts low again at 4.
            foreach (var (place, player) in people.Index()) player.AddCups(number * 7 % 4000 + place);

            var clans = work.Core.Get<Clans>();
            var clan = clans.CreateClan(people[0], $"Orchard {number}", new(1, 1, "All fruits welcome!", "GB", MinCups: 0, Charter.Open));
            // The first player is already handed to CreateClan, so only the other four are
            // enrolled here.
            clans.Update(work, clan, room => people[1..].ForEach(player => room.Enrol(player)));
        }

        private void Ask(Service service, string query)
        {
            asked++;
            var form = Form.Parse(FormattableString.Invariant($"{identity}&lid={asked}&xml_id={asked}&{query}"));
            var reply = core.Handle(service.Script, form, new("http://127.0.0.1"));
            // A refusal could be quicker than a real answer and would spoil the ratio unnoticed,
            // so it ends the run.
            if (!reply.Text.Contains("\"status\":\"OK\"", StringComparison.Ordinal))
                throw new InvalidOperationException($"Refused: {reply.Text}");
        }
    }
}
