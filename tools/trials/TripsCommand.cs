using System.CommandLine;
using System.Globalization;
using Pellomar.Game.Home;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Shell;

namespace Pellomar.Trials;

/// <summary>Goes from home into a match and back, again and again, and prints what stays behind.</summary>
public static class TripsCommand
{
    // The first trips fill pools and caches.
    private const int warmUp = 5;
    private const long tolerated = 2 << 20;

    public static Command Create()
    {
        var count = new Argument<int>("COUNT") { Description = "how many times", DefaultValueFactory = _ => 50 };
        var command = new Command("trips", "go home, match, home as fast as the machine can, and print what grows") { count };
        command.SetAction(options => Run(options.GetValue(count)));
        return command;
    }

    private static int Run(int count)
    {
        DataFolder.Path = Directory.CreateTempSubdirectory("pellomar").FullName;
        using var stage = new Stage();
        using var renderer = new Renderer();
        using var server = new TestServer();
        server.SignUp(Someone.InArena(1));
        stage.Scenes.Load(ScenesDuJeu.Depart);
        Until(() => MenuViewSprite.Instance.IsAlive() && GameController.IsReady);

        (int Objects, long Bytes) first = default, last = default;
        Console.WriteLine("trip   objects   memory (kB)");
        for (var trip = 0; trip <= count; trip++)
        {
            if (trip > 0)
            {
                LancementPartieClient.AfficheJeuOffline();
                Until(() => MultiplayerEventsManager.PartieStarted);
                stage.Advance(5);
                renderer.Capture(stage, 0.25f).Dispose();
                LancementPartieClient.FinPartieEntrainement();
                Until(() => MenuViewSprite.Instance.IsAlive() && GameController.IsReady);
            }

            stage.Advance(2);
            renderer.Capture(stage, 0.25f).Dispose();
            last = (stage.Root.AllBelow<SceneObject>().Count(), GC.GetTotalMemory(forceFullCollection: true));
            if (trip == Math.Min(warmUp, count)) first = last;
            if (trip % 10 == 0 || trip == warmUp || trip == count)
                Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{trip,4} {last.Objects,9} {last.Bytes / 1024,13}"));
        }

        var grows = last.Objects > first.Objects || last.Bytes > first.Bytes + tolerated;
        Console.WriteLine(grows ? "Something grows." : "Nothing grows.");
        return grows ? 1 : 0;

        void Until(Func<bool> there)
        {
            for (var frames = 0; !there(); frames++)
            {
                if (frames > 60 * 60) throw new TimeoutException("A minute has passed, and the next scene is not there.");
                stage.Step();
            }
        }
    }
}
