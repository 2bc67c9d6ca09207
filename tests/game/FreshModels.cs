using Pellomar.App;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using static Pellomar.Game.Models.ModelPrincipal;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Tests.Game;

/// <summary>
/// Every model forgotten, an empty device, and a server of its own, whose clock runs only with a stage. All of that, and the stage that runs
/// at the end, is taken care of: a test has nothing to put back.
/// </summary>
public abstract class FreshModels : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("pellomar");

    protected FreshModels()
    {
        DataFolder.Path = folder.FullName;
        Wiring.Install();
        GameModules.ResetFully();
        Server = new();
    }

    protected TestServer Server { get; }

    /// <summary>Those that the game comes with. The type's own name stands for the tests of a match here.</summary>
    protected static Pellomar.Server.Rules Rules => Pellomar.Server.Rules.Default;

    protected static int Now => GetTimeStamp();

    protected void WaitFor(int seconds) => Server.Clock.Advance(TimeSpan.FromSeconds(seconds));

    /// <summary>Lets the machine sleep, and the stage with it. The game learns of it afterwards, as from its window.</summary>
    protected static void Sleep(int seconds)
    {
        Clock = new SceneClock { Start = Clock.GetUtcNow().AddSeconds(seconds - Time.UnscaledNow) };
        Stage.Current.Add(new SceneObject("watch") { new InactivityChecker() });
        Device.SleepDuration = TimeSpan.FromSeconds(seconds);
        Stage.Current.TellPause(true);
        Device.SleepDuration = default;
        Stage.Current.TellPause(false);
    }

    /// <summary>A new player, with the game's own rules.</summary>
    protected static void LogIn() => ComportementLogin.LogIn();

    protected static JsonMap Map(string json) => (JsonMap)Json.Parse(json)!;

    protected static RetourServeur Receive(ActionsServeur service, string json) => UpdateModels(service, Map($$"""{"xml_id": 7, {{json}}}"""), 7);

    public virtual void Dispose()
    {
        if (Stage.Exists) Stage.Current.Dispose();
        Server.Dispose();
        folder.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }
}
