using Pellomar.Game.Util;

namespace Pellomar.Trials;

/// <summary>The whole game on an empty device, with its server, in simulated time. As in a window, it logs an error and goes on.</summary>
public sealed class SimulatedGame : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("pellomar");

    public SimulatedGame(int seed = 1)
    {
        DataFolder.Path = folder.FullName;
        GameModules.ResetFully();
        Stage = new(seed) { OnError = LogAndGoOn };
        Server = new();
    }

    public Stage Stage { get; }

    public TestServer Server { get; }

    public void Dispose()
    {
        Stage.Dispose();
        Server.Dispose();
        folder.Delete(recursive: true);
    }

    private static bool LogAndGoOn(Exception error)
    {
        Log.Error(error.ToString());
        return true;
    }
}
