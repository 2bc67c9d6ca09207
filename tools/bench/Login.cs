using System.Diagnostics;
using Pellomar.Game.Models;
using Pellomar.Game.Web;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Bench;

/// <summary>A first login: one reply with all rules, from its text to filled models and a written cache.</summary>
internal static class Login
{
    private const int rounds = 30;

    public static double Milliseconds()
    {
        var folder = Directory.CreateTempSubdirectory("pellomar-bench");
        DataFolder.Path = folder.FullName;
        var reply = Json.Write(ReponseLocale.Repondre(ActionsServeur.LOGIN, xml_id: 1));

        var times = new List<double>();
        for (var i = 0; i < rounds; i++)
        {
            var start = Stopwatch.GetTimestamp();
            ModelPrincipal.UpdateModels(ActionsServeur.LOGIN, (JsonMap)Json.Parse(reply)!, 1);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        folder.Delete(recursive: true);
        return times.Order().ElementAt(rounds / 2);
    }
}
