using Pellomar.App;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using static Pellomar.Game.Models.ModelPrincipal;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Tests.Game;

/// <summary>Every model forgotten, an empty device, and a server of its own, whose clock runs only with a stage.</summary>
public abstract class Modeles : IDisposable
{
    private readonly DirectoryInfo dossier = Directory.CreateTempSubdirectory("pellomar");

    protected Modeles()
    {
        DataFolder.Path = dossier.FullName;
        Wiring.Install();
        Maison.Oublier();
        Serveur = new();
    }

    protected TestServer Serveur { get; }

    protected static int Maintenant => GetTimeStamp();

    protected void Attendre(int secondes) => Serveur.Clock.Advance(TimeSpan.FromSeconds(secondes));

    /// <summary>The machine sleeps, and the stage with it: as its window tells afterwards.</summary>
    protected static void Sommeiller(int secondes)
    {
        Horloge = new HorlogeDeScene { Debut = Horloge.GetUtcNow().AddSeconds(secondes - Time.UnscaledNow) };
        Stage.Current.Add(new SceneObject("veille") { new InactivityChecker() });
        Device.Slept = TimeSpan.FromSeconds(secondes);
        Stage.Current.TellPause(true);
        Device.Slept = default;
        Stage.Current.TellPause(false);
    }

    /// <summary>A new player, with the game's own rules.</summary>
    protected static void Connecter() => ComportementLogin.Entrer();

    protected static JsonMap Map(string json) => (JsonMap)Json.Parse(json)!;

    protected static RetourServeur Recevoir(ActionsServeur service, string json) => UpdateModels(service, Map($$"""{"xml_id": 7, {{json}}}"""), 7);

    public void Dispose()
    {
        Serveur.Dispose();
        dossier.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }
}
