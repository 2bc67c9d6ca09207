using Pellomar.App;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using static Pellomar.Game.Models.ModelPrincipal;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Tests.Game;

/// <summary>Every model forgotten, an empty device, and a clock that stands still.</summary>
public abstract class Modeles : IDisposable
{
    private readonly DirectoryInfo dossier = Directory.CreateTempSubdirectory("pellomar");
    private readonly Montre montre = new();

    protected Modeles()
    {
        DataFolder.Path = dossier.FullName;
        Wiring.Install();
        Maison.Oublier();
        Horloge = montre;
    }

    protected static int Maintenant => GetTimeStamp();

    protected void Attendre(int secondes) => montre.Heure = montre.Heure.AddSeconds(secondes);

    /// <summary>A new player, with the game's own rules.</summary>
    protected static void Connecter()
    {
        Assert.Equal(RetourServeur.SUCCESS, ReponseLocale.Demander(ActionsServeur.INIT));
        Assert.Equal(RetourServeur.SUCCESS, ReponseLocale.Demander(ActionsServeur.LOGIN));
    }

    protected static JsonMap Map(string json) => (JsonMap)Json.Parse(json)!;

    protected static RetourServeur Recevoir(ActionsServeur service, string json) => UpdateModels(service, Map($$"""{"xml_id": 7, {{json}}}"""), 7);

    public void Dispose()
    {
        dossier.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }

    private sealed class Montre : TimeProvider
    {
        public DateTimeOffset Heure { get; set; } = DateTimeOffset.FromUnixTimeSeconds(1_800_000_000);

        public override DateTimeOffset GetUtcNow() => Heure;
    }
}
