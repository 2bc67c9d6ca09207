using static Pellomar.Game.ModelPrincipal;
using static Pellomar.Game.ParamServeur;

namespace Pellomar.Tests.Game;

/// <summary>Every model forgotten, an empty device, and a clock that stands still.</summary>
public abstract class Modeles : IDisposable
{
    private readonly DirectoryInfo dossier = Directory.CreateTempSubdirectory("pellomar");
    private readonly Montre montre = new();

    protected Modeles()
    {
        DataFolder.Path = dossier.FullName;
        Memoire.Reinitialiser();
        (Horloge, _deltaTime, must_show_popup_rating, compte_link_game_center) = (montre, 0, false, null);
        ComportementErreurs.PreventResetGame = MasterSocketIO.IsClubConnected = false;
        Quillvexs_Client.type_de_partie = TypeDePartie.none;
        Action[] oublis =
        [
            ParamsJeu.Reinitialiser, ParamServeur.Reinitialiser, LocaleParser.Reinitialiser, ModelLangue.Reinitialiser, ModelPays.Reinitialiser,
            ModelJoueur.Reinitialiser, ModelFruitsJoueur.Reinitialiser, ModelDecksJoueur.Reinitialiser, ModelHistoriqueParties.Reinitialiser,
            ModelPots.Reinitialiser, From_Pots_Ouverture.Reinitialiser, ModelRecompenseEnAttente.Reinitialiser,
            ModelRecompenseChampionatEnAttente.RecompenseOK, ModelPartieEnCours.Reset, ModelPaiements.Reinitialiser,
            FromValidePaiementMobile.Reinitialiser, ModelInfoClub.Reinitialiser, NotifDemandeCarte.Reinitialiser,
            ResultatsRechercheClub.Reinitialiser, ModelClassement.Reinitialiser, ModelAmis.Reinitialiser, Messagerie.Reinitialiser,
            ModelNotifsInternes.Reinitialiser, SharedObjects.Reinitialiser, PreferencesJoueur.ResetAll,
            FromServicesMenu.Reinitialiser, FromServicesAmis.Reinitialiser, FromUpgradeCarte.Reinitialiser, FromSyncGameCenter.Reset,
            ParamsPartie.Reset,
        ];
        foreach (var oublier in oublis) oublier();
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
