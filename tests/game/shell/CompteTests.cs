/*
 * Starts the game on settings or secrets that are cut short or locked, and checks that an account
 * is neither lost nor replaced without the player's word. The constructor signs a player up with
 * both stores in a temporary directory; a test spoils one file, and Demarrer reads them again and
 * loads the first scene. The player's answers are then given through NativeDialogs and PopUpCGU.
 */
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Shell;

/// <summary>The whole game starts on a device whose files have suffered, and have no copies.</summary>
public sealed class CompteTests : Modeles, IDisposable
{
    private const string reglages = "reglages.json", secrets = "secrets.json";

    private readonly Stage stage = new();
    private readonly DirectoryInfo dossier = Directory.CreateTempSubdirectory("pellomar");
    private readonly int compte;

    public CompteTests()
    {
        // The server first: it empties the device's memory.
        var serveur = Serveur;
        Lire();
        compte = serveur.SignUp(Someone.InArena(1));
        Memoire.Reglages.Save();
        foreach (var copie in dossier.GetFiles("*.copy")) copie.Delete();
    }

    [Fact]
    public void An_account_that_is_whole_in_a_torn_file_is_logged_in_without_a_word()
    {
        // The cut comes after no_joueur, so the account survives, but the accepted conditions are
        // lost and have to be accepted again.
        Couper(reglages, avant: "AcceptedConditions");

        Demarrer();
        PopUpCGU.instance!.AccepterCGU();
        stage.Advance(5);

        Assert.Equal((null, compte), (NativeDialogs.Affiche, ModelJoueur.IDJoueur));
        Assert.Equal(compte, new SettingsStore(Fichier(reglages)).GetInt("no_joueur"));
    }

    [Theory]
    [InlineData(reglages, "no_joueur")]
    [InlineData(secrets, "mdp")]
    public void A_torn_account_is_given_up_by_the_player_alone(string nom, string cle)
    {
        Couper(nom, avant: cle);
        var avant = Contenus();

        Demarrer();
        stage.Advance(60);
        Assert.Equal((Textes.CompteAbimeTitre, 0), (NativeDialogs.Affiche?.Titre, Serveur.Line.Count(Service.Login)));
        // A minute without an answer must change nothing: no login, and both files as they were.
        Assert.Equal(avant, Contenus());

        NativeDialogs.Repondre(oui: true);
        stage.Advance(3);
        // When only the secrets are torn, the accepted conditions are still in the settings, so
        // the pop-up may be missing.
        PopUpCGU.instance?.AccepterCGU();
        stage.Advance(5);
        Assert.True(NativeDialogs.Affiche is null && PreferencesJoueur.no_joueur > compte);
        Assert.True(File.Exists(Fichier(nom) + ".damaged"));
    }

    [Theory]
    [InlineData(reglages)]
    [InlineData(secrets)]
    public void An_account_that_is_out_of_reach_for_a_moment_is_there_at_the_next_try(string nom)
    {
        // FileShare.None keeps the game from opening the file until the block ends. The first
        // retry happens inside it and has to bring the question back.
        using (File.Open(Fichier(nom), FileMode.Open, FileAccess.Read, FileShare.None))
        {
            Demarrer();
            NativeDialogs.Repondre(oui: true);
            stage.Advance(60);
            Assert.Equal((Textes.CompteIllisibleTitre, 0), (NativeDialogs.Affiche?.Titre, Serveur.Line.Count(Service.Login)));
        }

        NativeDialogs.Repondre(oui: true);
        stage.Advance(5);

        Assert.Equal((compte, true), (ModelJoueur.IDJoueur, GameController.IsReady));
    }

    void IDisposable.Dispose()
    {
        stage.Dispose();
        Costumier.EstLa = false;
        // An explicit interface method cannot be called by its simple name, so this runs the
        // inherited Dispose and does not recurse. The directory goes last, after the stage that
        // used its files.
        Dispose();
        dossier.Delete(recursive: true);
    }

    private string Fichier(string nom) => Path.Combine(dossier.FullName, nom);

    private string[] Contenus() => [File.ReadAllText(Fichier(reglages)), File.ReadAllText(Fichier(secrets))];

    private void Couper(string nom, string avant)
    {
        var texte = File.ReadAllText(Fichier(nom));
        // If the key is missing, IndexOf gives -1 and the range throws, so a test cannot go on
        // with an uncut file.
        File.WriteAllText(Fichier(nom), texte[..texte.IndexOf(avant, StringComparison.Ordinal)]);
    }

    private void Lire()
    {
        Memoire.Reglages = new(Fichier(reglages));
        Memoire.Secrets = new(Fichier(secrets));
    }

    private void Demarrer()
    {
        Lire();
        stage.Scenes.Load(ScenesDuJeu.Depart);
        stage.Advance(3);
    }
}
