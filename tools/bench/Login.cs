/*
 * Times how the client takes in a login reply. The reply is fetched once from a test server, then
 * its text is parsed and given to the models 30 times, so neither server nor transport is in the
 * median that is returned.
 */
using System.Diagnostics;
using Pellomar.Game.Models;
using Pellomar.Server;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Bench;

/// <summary>A first login: one reply with all rules, from its text to filled models and a written cache.</summary>
internal static class Login
{
    private const int rounds = 30;

    private static readonly string[] sections =
    [
        "version_param_pot", "version_arene_et_club", "version_combat_client", "version_fruit_general", "version_boutique",
        "version_ile_aux_champis",
    ];

    public static double Milliseconds()
    {
        var folder = Directory.CreateTempSubdirectory("pellomar-bench");
        // Set before server and client exist, so that the data folder is already the temporary one
        // when they start.
        DataFolder.Path = folder.FullName;
        using var server = new TestServer();
        var client = server.NewClient();
        var reply = client.Post(Service.Login,
            client.Fill(requestKind: null, [("xml_id", 1), .. sections.Select(field => (field, (object)0))])).Text;

        var times = new List<double>();
        for (var i = 0; i < rounds; i++)
        {
            var start = Stopwatch.GetTimestamp();
            // Parsing is part of the timed work, and it gives each round a fresh map.
            ModelPrincipal.UpdateModels(ActionsServeur.LOGIN, (JsonMap)Json.Parse(reply)!, 1);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        folder.Delete(recursive: true);
        return times.Order().ElementAt(rounds / 2);
    }
}
