/*
 * Starts the game with torn, locked or empty account files and checks that an account is neither
 * lost nor replaced without the player's consent. The constructor signs a player up and leaves two
 * files without copies; each test then damages or locks them and calls Start. Start creates the
 * stores anew from the disk before it loads the first scene, as a new launch would. The tests
 * answer the dialogues and compare the player, the login requests and the files.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Kit.Shell;

/// <summary>The whole game starts on a device whose files have suffered, and have no copies.</summary>
public sealed class AccountTests : FreshModels
{
    private const string settings = "reglages.json", secrets = "secrets.json";

    private readonly Stage stage = new();
    /// <summary>
    /// Accounts made later have a higher number, which is how the tests recognise a new one.
    /// </summary>
    private readonly int account;

    public AccountTests()
    {
        // The server first: it empties the device's memory.
        var server = Server;
        // The stores must point at the files before SignUp, so that the account is written there.
        Read();
        account = server.SignUp(SamplePlayer.InArena(1));
        DeviceStore.Settings.Save();
        // A copy could repair a damaged file and hide the case under test.
        foreach (var copy in Directory.GetFiles(DataFolder.Path, "*.copy")) File.Delete(copy);
    }

    [Fact]
    public void An_account_that_is_whole_in_a_torn_file_is_logged_in_without_a_word()
    {
        // The account number stands before the cut and must be recovered. The accepted terms are
        // lost with the rest, so they are asked for again.
        Truncate(settings, before: "AcceptedConditions");

        Start();
        PopUpCGU.instance!.AccepterCGU();
        stage.Advance(5);

        Assert.Equal((null, account), (NativeDialogs.Current, ModelJoueur.IDJoueur));
        // A new store reads the file itself, which proves that the number is on the disk and not
        // only in memory.
        Assert.Equal(account, new SettingsStore(DataFolder.File(settings)).GetInt("no_joueur"));
    }

    [Theory]
    [InlineData(settings, "no_joueur")]
    [InlineData(secrets, "mdp")]
    public void A_torn_account_is_given_up_by_the_player_alone(string name, string key)
    {
        Truncate(name, before: key);
        // Taken after the cut, to show that the game writes nothing to either file until the
        // player has answered.
        var before = Contents();

        Start();
        stage.Advance(60);
        Assert.Equal((Texts.DamagedAccountTitle, 0), (NativeDialogs.Current?.Title, Server.Network.Count(Service.Login)));
        Assert.Equal(before, Contents());

        NativeDialogs.Reply(yes: true);
        stage.Advance(3);
        // The terms may or may not be asked for here, so a missing window is accepted.
        PopUpCGU.instance?.AccepterCGU();
        stage.Advance(5);
        Assert.True(NativeDialogs.Current is null && PreferencesJoueur.no_joueur > account);
        // The damaged file is set aside under another name, not deleted.
        Assert.True(File.Exists(DataFolder.File(name) + ".damaged"));
    }

    [Theory]
    [InlineData(settings)]
    [InlineData(secrets)]
    public void An_account_that_is_out_of_reach_for_a_moment_is_there_at_the_next_try(string name)
    {
        // The lock ends with this block, so the next answer is the first try that can succeed.
        using (Lock(name))
        {
            Start();
            // This try meets the same lock, so the same dialogue must come back and no login may
            // be sent.
            NativeDialogs.Reply(yes: true);
            stage.Advance(60);
            Assert.Equal((Texts.UnreadableAccountTitle, 0), (NativeDialogs.Current?.Title, Server.Network.Count(Service.Login)));
        }

        NativeDialogs.Reply(yes: true);
        stage.Advance(5);

        Assert.Equal((account, true), (ModelJoueur.IDJoueur, GameController.IsReady));
    }

    [Fact]
    public void An_account_of_which_there_is_a_copy_plays_on_while_its_file_is_locked()
    {
        File.Copy(DataFolder.File(settings), DataFolder.File(settings) + ".copy");
        // Held until the end of the test; the game has to manage with the copy alone.
        using var locked = Lock(settings);

        Start();
        stage.Advance(5);

        Assert.Equal((null, account), (NativeDialogs.Current, ModelJoueur.IDJoueur));
    }

    [Fact]
    public void No_account_is_made_while_it_could_not_be_kept()
    {
        // Valid but empty files, with no secrets beside them, stand for a device that has no
        // account yet.
        foreach (var name in (string[])[settings, settings + ".copy"]) File.WriteAllText(DataFolder.File(name), "{}");
        File.Delete(DataFolder.File(secrets));
        using (Lock(settings))
        {
            Start();
            stage.Advance(60);
            // Although no account is found, none may be requested while its number could not be
            // written down.
            Assert.Equal((Texts.UnreadableAccountTitle, 0), (NativeDialogs.Current?.Title, Server.Network.Count(Service.Login)));
        }

        NativeDialogs.Reply(yes: true);
        stage.Advance(3);
        PopUpCGU.instance!.AccepterCGU();
        stage.Advance(5);
        Assert.True(ModelJoueur.IDJoueur > account);
        Assert.Equal(ModelJoueur.IDJoueur, new SettingsStore(DataFolder.File(settings)).GetInt("no_joueur"));
    }

    /// <summary>
    /// Shares the file with nobody, so other attempts to open it fail until the stream is disposed.
    /// </summary>
    private FileStream Lock(string name) => File.Open(DataFolder.File(name), FileMode.Open, FileAccess.Read, FileShare.None);

    private string[] Contents() => [File.ReadAllText(DataFolder.File(settings)), File.ReadAllText(DataFolder.File(secrets))];

    private void Truncate(string name, string before)
    {
        // Keeps what stands before the first occurrence of the key, so the JSON breaks off in the
        // middle. If the key is missing, IndexOf gives -1 and the range throws.
        var text = File.ReadAllText(DataFolder.File(name));
        File.WriteAllText(DataFolder.File(name), text[..text.IndexOf(before, StringComparison.Ordinal)]);
    }

    private void Read()
    {
        DeviceStore.Settings = new(DataFolder.File(settings));
        DeviceStore.Secrets = new(DataFolder.File(secrets));
    }

    private void Start()
    {
        Read();
        stage.Scenes.Load(GameScenes.Start);
        stage.Advance(3);
    }
}
