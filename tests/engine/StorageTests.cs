/*
 * Tests what is kept on disk: settings, secrets, the data folder and the log, mostly by causing
 * the failures they must survive. Each test works in its own temporary folder, and a second store
 * opened on the same path shows what really reached the disk. The log and the console are static,
 * so tests that redirect them put the old state back. Terminal and Full take the place of the
 * console, one blocking its writer and one failing at each line.
 */
using System.Collections.Concurrent;

namespace Pellomar.Tests.Engine;

public sealed class StorageTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("pellomar");
    private readonly List<string> log = [];

    /// <summary>
    /// The event is static, so Dispose must unsubscribe; otherwise messages of later tests would
    /// land in this list too.
    /// </summary>
    public StorageTests() => Log.Written += log.Add;

    private string In(string name) => Path.Combine(folder.FullName, name);

    /// <summary>
    /// Opens a fresh store each time, so two calls act like two runs of the game.
    /// </summary>
    private void SaveAccount(int account)
    {
        var settings = new SettingsStore(In("settings.json"));
        settings.Set("account", account);
        settings.Save();
    }

    [Fact]
    public void Settings_come_back_with_their_types()
    {
        var settings = new SettingsStore(In("settings.json"));
        settings.Set("name", "Zoé \"the\" pear");
        settings.Set("wins", 12);
        settings.Set("music", false);
        // Values that are set live in memory until Save, so a second store does not see them yet.
        Assert.False(new SettingsStore(In("settings.json")).Has("wins"));
        settings.Save();

        var read = new SettingsStore(In("settings.json"));
        // Anonymous types compare by value, so one assertion covers the four readings. The default
        // for music is the opposite of what was saved, and a name read as a number falls back to
        // 7.
        Assert.Equal(
            new { Name = "Zoé \"the\" pear", Wins = 12, Music = false, NoNumber = 7 },
            new
            {
                Name = read.GetString("name"),
                Wins = read.GetInt("wins"),
                Music = read.GetBool("music", true),
                NoNumber = read.GetInt("name", 7),
            });
    }

    [Fact]
    public void Only_a_change_is_written()
    {
        SaveAccount(42);
        var settings = new SettingsStore(In("settings.json"));
        // With the file gone after loading, a needless write would show itself by bringing it
        // back. Setting the same 42 and removing an absent key are no changes, so Save succeeds
        // without writing.
        File.Delete(In("settings.json"));

        settings.Set("account", 42);
        settings.Remove("music");
        Assert.True(settings.Save());
        Assert.False(File.Exists(In("settings.json")));

        settings.Remove("account");
        Assert.True(settings.Save());
        Assert.Equal("{}", File.ReadAllText(In("settings.json")));
    }

    /// <summary>
    /// An entry counts when its end can be seen: a 42 without its closing quote, or at the very end
    /// of the text, is dropped, because digits may be missing. The last row is valid JSON, yet its
    /// unquoted number is reported as damage as well, though the value is read.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("""["passe", "secret"]""", 0)]
    [InlineData("""{"passe": "secre""", 0)]
    [InlineData("""{"passe":"secret","account":"42""", 0)]
    [InlineData("""{"passe":"secret","account":42""", 0)]
    [InlineData("""{"account":"42","passe":"secre""", 42)]
    [InlineData("{\"passe\":\"secre\0\0\0\0\",\"account\":\"42\"}", 42)]
    [InlineData("""{"account": 42, "passe": "secret"}""", 42)]
    public void Of_a_damaged_file_the_whole_entries_are_read_and_it_stays_until_the_damage_is_accepted(string text, int account)
    {
        File.WriteAllText(In("settings.json"), text);
        // An earlier damaged file already has this name, so the new one must go to "damaged-2" and
        // leave it alone.
        File.WriteAllText(In("settings.json.damaged"), "older");

        var settings = new SettingsStore(In("settings.json"));

        // The damage is logged once, without quoting the contents, which may hold a password.
        Assert.DoesNotContain("secre", Assert.Single(log));
        // Until the damage is accepted, Save refuses and the file keeps its text.
        Assert.Equal((account, StoreTrouble.Damaged, false), (settings.GetInt("account"), settings.Trouble, settings.Save()));
        Assert.Equal(text, File.ReadAllText(In("settings.json")));

        settings.AcceptDamage();

        var next = new SettingsStore(In("settings.json"));
        Assert.Equal((account, StoreTrouble.None), (next.GetInt("account"), next.Trouble));
        Assert.Equal(("older", text), (File.ReadAllText(In("settings.json.damaged")), File.ReadAllText(In("settings.json.damaged-2"))));
    }

    [Theory]
    [InlineData("{ torn")]
    [InlineData(null)]
    public void The_last_good_copy_takes_the_place_of_a_file_that_is_damaged_or_gone(string? text)
    {
        SaveAccount(41);
        SaveAccount(42);
        if (text is null) File.Delete(In("settings.json"));
        else File.WriteAllText(In("settings.json"), text);

        // The copy holds the latest save, 42, and not the one before it. Opening the store is
        // enough to put the file back; no Save is needed.
        Assert.Equal(42, new SettingsStore(In("settings.json")).GetInt("account"));
        Assert.Contains("42", File.ReadAllText(In("settings.json")));
        if (text is not null) Assert.Equal(text, File.ReadAllText(In("settings.json.damaged")));
    }

    [Fact]
    public void A_file_that_is_out_of_reach_for_a_moment_loses_nothing_and_then_gets_what_was_changed()
    {
        SaveAccount(42);
        // The file now says 43 while the good copy still says 42, so the value read shows which of
        // the two was used.
        File.WriteAllText(In("settings.json"), """{"account": "43", "name": "Zoé", "music": "True"}""");
        SettingsStore settings;
        using (File.Open(In("settings.json"), FileMode.Open, FileAccess.Read, FileShare.None))
        {
            settings = new(In("settings.json"));
            Assert.Equal((42, StoreTrouble.OutOfReach), (settings.GetInt("account"), settings.Trouble));

            settings.Set("music", false);
            settings.Set("wins", 1);
            // Setting and then removing wins must leave no trace in what is written later.
            settings.Remove("wins");
            Assert.False(settings.Save());
        }

        // Save reads the file that is back in reach and applies just the changes to it: account
        // stays 43 instead of the 42 held in memory, and music becomes False.
        Assert.True(settings.Save());
        Assert.Equal("""{"account":"43","name":"Zo\u00E9","music":"False"}""", File.ReadAllText(In("settings.json")));
    }

    [Fact]
    public void A_file_on_a_disk_that_is_away_is_not_taken_for_a_missing_one()
    {
        // Only an administrator may make a link there.
        if (OperatingSystem.IsWindows()) return;

        // The link exists but its target folder does not, which must be told apart from having no
        // settings at all.
        File.CreateSymbolicLink(In("settings.json"), In("away/settings.json"));

        Assert.Equal(StoreTrouble.OutOfReach, new SettingsStore(In("settings.json")).Trouble);
    }

    [Fact]
    public void Only_our_own_drafts_are_swept_away()
    {
        Directory.CreateDirectory(In("params"));
        // The first name has a number before ".tmp", as drafts do, and lies in a subfolder; the
        // second has none and must stay.
        foreach (var name in (string[])["params/rules.4711.tmp", "letter.tmp"]) File.WriteAllText(In(name), "");

        Files.RemoveDrafts(folder.FullName);

        Assert.Equal(["letter.tmp"], folder.EnumerateFiles("*", SearchOption.AllDirectories).Select(left => left.Name));
    }

    [Fact]
    public void A_log_that_finds_no_room_stops_nobody_and_comes_back()
    {
        var (console, toConsole) = (Console.Out, Log.ToConsole);
        using var full = new Full();
        Console.SetOut(full);
        Log.ToConsole = true;
        Log.OpenFile(In("game.log"));

        // The large file cannot make way for a new one.
        Directory.CreateDirectory(In("game.log.old/taken"));
        // This line alone fills the log, so the next one needs a new file. The old one cannot be
        // moved onto a folder that is not empty, and "lost" is dropped without an exception.
        Log.Write(new('x', Log.LargestFile));
        Log.Write("lost");
        Directory.Delete(In("game.log.old"), recursive: true);
        Log.Write("kept");

        Log.CloseFile();
        Log.ToConsole = toConsole;
        Console.SetOut(console);
        Assert.EndsWith("kept", File.ReadLines(In("game.log")).Last());
    }

    [Fact]
    public void A_paused_terminal_holds_up_nobody_and_then_takes_in_order_what_found_room()
    {
        var (output, errors, toConsole) = (Console.Out, Console.Error, Log.ToConsole);
        var terminal = new Terminal();
        Console.SetOut(terminal);
        Console.SetError(terminal);
        Log.ToConsole = true;

        Log.Write("first");
        Log.Warn("second");
        // This line fills the backlog that waits for the terminal, so "lost" finds no room. Once
        // the terminal goes on, the first three arrive in order.
        Log.Write(new('x', Log.LargestFile));
        Log.Write("lost");
        var takenWhilePaused = terminal.Taken.Count;
        terminal.GoOn();
        List<string> taken = [terminal.Next(), terminal.Next(), terminal.Next()[..1]];
        Log.Write("last");
        taken.Add(terminal.Next());

        Log.ToConsole = toConsole;
        Console.SetOut(output);
        Console.SetError(errors);
        // The assertions wait until the console is restored, so a failure here leaves nothing
        // redirected for other tests.
        Assert.Equal(0, takenWhilePaused);
        Assert.Equal(["first", "warning: second", "x", "last"], taken);
    }

    [Fact]
    public void A_log_begins_with_its_title_and_does_not_grow_for_ever()
    {
        Log.OpenFile(In("game.log"), "Game 1.2");
        // Thirty lines of a tenth each make three times the limit, so the log must start anew on
        // the way, and the title must head the new file as well.
        for (var i = 0; i < 30; i++) Log.Write(new('x', Log.LargestFile / 10));
        Log.CloseFile();

        Assert.All(folder.GetFiles(), file => Assert.InRange(file.Length, 1, Log.LargestFile * 1.2));
        Assert.StartsWith("Game 1.2, 20", File.ReadLines(In("game.log")).First());
    }

    [Fact]
    public void A_log_that_goes_on_keeps_the_last_runs_until_it_is_full_and_nothing_sent_passes_for_a_line()
    {
        for (var run = 1; run <= 3; run++)
        {
            Log.OpenFile(In("serve.log"), $"Run {run}", append: true);
            Log.Write("a name\n2030-01-01 00:00:00.000Z forged\r\u2028forged");
            // The second run fills the log, so the third moves it to "serve.log.old" with both
            // earlier titles and begins a new one.
            if (run == 2) Log.Write(new('x', Log.LargestFile));
            Log.CloseFile();
        }

        Assert.Equal(["Run 1", "Run 2"], Titles("serve.log.old"));
        Assert.Equal(["Run 3"], Titles("serve.log"));
        Assert.DoesNotContain(File.ReadLines(In("serve.log")), line => line.StartsWith("2030", StringComparison.Ordinal));

        IEnumerable<string> Titles(string file) =>
            File.ReadLines(In(file)).Where(line => line.StartsWith("Run", StringComparison.Ordinal)).Select(line => line.Split(',')[0]);
    }

    [Fact]
    public void A_file_that_cannot_be_replaced_stays_as_it_was_until_there_is_another_try()
    {
        var settings = new SettingsStore(In("taken"));
        settings.Set("wins", 1);
        // A folder with something in it now bears the file's name, so the finished draft cannot be
        // moved into place.
        Directory.CreateDirectory(In("taken/by a folder"));

        Assert.False(settings.Save());

        Assert.Single(log);
        Assert.Equal(1, settings.GetInt("wins"));
        // The failed save has cleaned up its draft, and the value is still held for the next try.
        Assert.Equal(["taken"], folder.EnumerateFileSystemInfos().Select(left => left.Name));

        Directory.Delete(In("taken"), recursive: true);
        Assert.True(settings.Save());
        Assert.Equal(1, new SettingsStore(In("taken")).GetInt("wins"));
    }

    [Fact]
    public void Secrets_are_for_this_user_alone()
    {
        // The file exists beforehand with ordinary rights, so saving has to narrow them, for each
        // file it leaves in the folder.
        File.WriteAllText(In("secrets.json"), "{}");
        var secrets = new SecretStore(In("secrets.json"));
        secrets.Set("mdp", "secret");
        secrets.Save();

        Assert.Equal("secret", new SecretStore(In("secrets.json")).GetString("mdp"));
        if (!OperatingSystem.IsWindows())
            foreach (var file in folder.GetFiles()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, file.UnixFileMode);
    }

    [Fact]
    public void A_new_data_folder_is_for_this_user_alone_and_a_chosen_one_stays_as_it_is()
    {
        if (OperatingSystem.IsWindows()) return;

        const UnixFileMode own = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        const UnixFileMode shared = own | UnixFileMode.GroupRead | UnixFileMode.GroupExecute;
        // Not while it is made: a strict umask would take the group's right away.
        Directory.CreateDirectory(In("shared")).UnixFileMode = shared;

        // Open creates "new" with the owner's rights alone, but "shared" is there already and
        // keeps its group rights.
        foreach (var (name, mode) in new[] { ("new", own), ("shared", shared) })
        {
            DataFolder.Path = In(name);
            DataFolder.Open();
            Assert.Equal(mode, File.GetUnixFileMode(In(name)));
        }
    }

    public void Dispose()
    {
        Log.Written -= log.Add;
        folder.Delete(recursive: true);
    }

    /// <summary>A console whose output is paused until <see cref="GoOn"/>.</summary>
    private sealed class Terminal : StringWriter
    {
        private static readonly TimeSpan timeout = TimeSpan.FromSeconds(10);
        private readonly TaskCompletionSource goesOn = new();

        public BlockingCollection<string> Taken { get; } = [];

        public void GoOn() => goesOn.TrySetResult();

        /// <summary>
        /// The lines may come from another thread, so this waits for one, and a missing line gives
        /// a wrong text instead of a hang.
        /// </summary>
        public string Next() => Taken.TryTake(out var line, timeout) ? line : "nothing";

        public override void WriteLine(string? value)
        {
            // Blocks the writer until GoOn. After the timeout it opens the terminal itself, so
            // that later lines do not each wait ten seconds.
            if (!goesOn.Task.Wait(timeout)) GoOn();
            Taken.Add(value!);
        }
    }

    private sealed class Full : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("No space left on device");
    }
}
