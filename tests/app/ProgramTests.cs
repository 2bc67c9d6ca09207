/*
 * Runs pellomar.dll in child processes and judges it from outside, by exit codes, output, logs and
 * the files it leaves. Start launches a process on the test's own temporary data folder; Run also
 * waits for its end and collects the output, Hear reads on until a text appears, and Close sends a
 * signal and expects an orderly end. The environment and the files a test prepares must be in
 * place before Start. Dispose ends the processes first and then removes what they and the test
 * have written.
 */
using System.Diagnostics;
using System.IO.Pipes;
using System.Text;
using Pellomar.App;
using Pellomar.Game.Web;
using SkiaSharp;

namespace Pellomar.Tests.App;

/// <summary>Starts the real program, where no display is needed.</summary>
public sealed class ProgramTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    /// <summary>
    /// Start copies these into each new process, so a test must add its own variables before it
    /// calls Start. The two drivers do without a screen and a sound card.
    /// </summary>
    private readonly Dictionary<string, string> environment = new() { ["SDL_VIDEO_DRIVER"] = "offscreen", ["SDL_AUDIO_DRIVER"] = "dummy" };
    private readonly List<Process> started = [];

    /// <summary>Also ends what a red test has left running.</summary>
    public void Dispose()
    {
        // Kill does nothing to a process that has already ended. Waiting comes before the folder
        // is deleted, or a dying program could still write into it.
        foreach (var program in started)
        {
            program.Kill();
            program.WaitForExit();
            program.Dispose();
        }

        Directory.Delete(folder, recursive: true);
        // This file does not lie in the temporary folder. Left behind, it would send the games of
        // later tests to the server it names. Delete accepts that most tests never write it.
        File.Delete(ServerAddress.FilePath);
    }

    [Fact]
    public async Task It_writes_the_picture_of_a_moment_without_a_display()
    {
        var file = Path.Combine(folder, "home.png");

        var (code, output) = await Run("--at", "5", "--capture", file, "--screen", "540x960", "--seed", "7");

        Assert.True(code == 0, output);
        using var picture = SKBitmap.Decode(file);
        Assert.Equal((540, 960), (picture.Width, picture.Height));
        // Take stops the count at 1000 different colours. A picture of one plain colour would give
        // 1 and fail.
        Assert.True(picture.Pixels.Distinct().Take(1000).Count() == 1000, "The picture is empty.");
    }

    [Theory]
    [InlineData("--scene", "nowhere", "nowhere")]
    [InlineData("--screen", "1080", "1080x1920")]
    [InlineData("--at", "soon", "soon")]
    [InlineData("--speed", "0", "0.01")]
    [InlineData("--speed", "0,5", "0,5")]
    [InlineData("serve", "--key=key.pem", "--certificate")]
    [InlineData("serve", "--host=https://my.home", "my.home")]
    public async Task A_wrong_option_is_explained(string option, string value, string explained)
    {
        var (code, output) = await Run(option, value);

        Assert.Equal(1, code);
        // Run puts the error stream before the normal output, so the first line is the first error
        // if there is one.
        Assert.Contains(explained, output.Split('\n')[0]);
    }

    [Fact]
    public async Task It_starts_without_cultures_where_nothing_can_be_written_and_settings_are_damaged()
    {
        environment["DOTNET_SYSTEM_GLOBALIZATION_INVARIANT"] = "1";
        var settings = Path.Combine(folder, "reglages.json");
        // The JSON breaks off after the colon, so it cannot be parsed.
        File.WriteAllText(settings, "{ \"Pref_Son\": ");
        // A file stands where the folder of logs should be.
        File.WriteAllText(Path.Combine(folder, "logs"), "");

        var (code, output) = await Run("--at", "5", "--capture", Path.Combine(folder, "start.png"));

        Assert.True(code == 0, output);
        Assert.Contains("no log file", output);
        Assert.DoesNotContain("Exception", output);
    }

    [Fact]
    public async Task A_second_start_ends_and_the_first_closes_cleanly_when_told()
    {
        if (OperatingSystem.IsWindows()) return;

        var first = Start([]);
        var log = Path.Combine(folder, "logs", "pellomar.log");
        while (!File.Exists(log) && !first.HasExited) await Task.Delay(50, TestContext.Current.CancellationToken);

        // The same folder in another spelling: a comparison of the bare texts would take it for a
        // different one. As the option is given here, Start does not add its own.
        var (code, output) = await Run("--data-dir", folder + "/./");
        Assert.True(code == 0, output);
        Assert.False(first.HasExited);

        await Close(first);
        Assert.False(File.Exists(Path.Combine(folder, "window.pipe")), "The next link would wait for an answer from here.");
    }

    [Fact]
    public async Task A_game_that_only_has_an_error_to_show_closes_for_the_next_start()
    {
        if (OperatingSystem.IsWindows()) return;

        string[] unreachable = ["--server", "127.0.0.1:1"];
        var first = Start(unreachable);
        // Waits until the first game has come down to its error, since a second start may replace
        // it only then. It gets no signal below, so its exit code 0 shows that it left by itself.
        await Hear(first, "[DeepLinking] StopListening");
        await Hear(Start(unreachable), "the window is painted");

        await first.WaitForExitAsync(TestContext.Current.CancellationToken);
        Assert.Equal(0, first.ExitCode);
    }

    [Fact]
    public async Task An_invitation_reaches_the_first_start_although_another_has_called_and_hung_up_before_its_window_was_there()
    {
        const string link = "pellomar://friend_request?ami=ABC";
        File.WriteAllText(Path.Combine(folder, "reglages.json"), $$"""{ "{{ComportementLogin.TermsKey}}": "1" }""");
        // The game makes its pipe under its own TMPDIR, while InTmp looks in /tmp. Without this
        // line the two would miss each other where the tests run with another TMPDIR.
        environment["TMPDIR"] = "/tmp";
        var first = Start([]);
        var address = Path.Combine(folder, "window.pipe");
        while (!File.Exists(address) && !first.HasExited) await Task.Delay(10, TestContext.Current.CancellationToken);
        // Connects and hangs up without a word. The game has to survive this and go on listening
        // for the real link that follows.
        using (var caller = new NamedPipeClientStream(".", InTmp(File.ReadAllText(address)), PipeDirection.Out, PipeOptions.CurrentUserOnly))
            await caller.ConnectAsync(TestContext.Current.CancellationToken);

        Assert.Equal(0, (await Run(link)).Code);
        await Hear(first, $"OnDeepLink {link}");
    }

    [Theory]
    [InlineData(10)]
    [InlineData(150)]
    public async Task It_starts_though_the_folder_for_temporary_files_is_gone_or_has_a_very_long_name(int length)
    {
        if (OperatingSystem.IsWindows()) return;

        // Neither folder is created. With 150 letters the name alone is also longer than the path
        // of a pipe may be.
        environment["TMPDIR"] = Path.Combine(folder, new string('x', length));
        var game = Start([]);
        await Hear(game, "the window is painted");
        await Close(game);
    }

    [Fact]
    public async Task A_screen_that_is_too_small_for_the_window_does_not_make_it_small_on_others()
    {
        if (OperatingSystem.IsWindows()) return;

        const string size = """{"width":"2700","height":"4800"}""";
        var file = Path.Combine(folder, "window.json");
        File.WriteAllText(file, size);
        var game = Start([]);
        await Hear(game, "the window is painted");
        await Close(game);

        // Compares the whole text, so the test also fails if the same size is written back in
        // another form.
        Assert.Equal(size, File.ReadAllText(file));
    }

    [Fact]
    public async Task A_link_finds_the_game_that_plays_on_another_server()
    {
        const string link = "pellomar://friend_request?ami=ABC";
        // Here the test plays the running game: it opens a pipe and leaves the pipe's address
        // where a game on the server "there" would.
        var address = InTmp($"pellomar-{Guid.NewGuid():N}");
        using var game = new NamedPipeServerStream(address, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly);
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "servers", "there")).FullName, "window.pipe"), address);

        // Not awaited yet, because the program needs somebody at the other end of the pipe before
        // it can deliver its link and finish.
        var start = Run(link);
        await game.WaitForConnectionAsync(TestContext.Current.CancellationToken).WaitAsync(TimeSpan.FromMinutes(1), TestContext.Current.CancellationToken);

        using var heard = new StreamReader(game);
        // Reading to the end returns once the caller has hung up, and shows that nothing but the
        // link was sent.
        Assert.Equal(link, await heard.ReadToEndAsync(TestContext.Current.CancellationToken));
        Assert.Equal(0, (await start).Code);
    }

    [Fact]
    public async Task A_link_that_finds_no_running_game_opens_the_server_that_was_played_last_and_a_plain_start_ones_own_garden()
    {
        if (OperatingSystem.IsWindows()) return;

        // The ages are in days. "never-played" has the newest list, but an empty one, so the
        // choice must fall on "last", one day old, and not on "older" with two.
        foreach (var (server, age) in (ReadOnlySpan<(string, int)>)[("older", 2), ("last", 1), ("never-played", 0)])
        {
            var list = Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "servers", server)).FullName, "addresses.txt");
            File.WriteAllText(list, age > 0 ? $"https://{new string('a', 64)}@127.0.0.{age}:1" : "");
            // Must come after the writing, which would set the time to now again.
            File.SetLastWriteTimeUtc(list, DateTime.UtcNow.AddDays(-age));
        }

        var guest = Start(["pellomar://friend_request?ami=ABC"]);
        await Hear(guest, "the window is painted");
        Assert.True(File.Exists(Path.Combine(folder, "servers", "last", "logs", "pellomar.log")));
        Assert.False(File.Exists(Path.Combine(folder, "window.pipe")), "It still says that it plays at home.");

        // Even while that server does not answer.
        var atHome = Start([]);
        await Hear(atHome, "the window is painted");
        Assert.True(File.Exists(Path.Combine(folder, "logs", "pellomar.log")));

        // Two games are running now, one on the server "last" and one at home. A further link must
        // be handed over and not open a third.
        Assert.Contains("already running", (await Run("pellomar://friend_request?ami=DEF")).Output, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("", 1)]
    [InlineData("address ", 1, "pellomar://friend_request?ami=ABC")]
    [InlineData("", 2, "--server", "127.0.0.1:2")]
    public async Task A_file_beside_the_program_names_the_server_of_every_start_that_is_not_told_another(
        string label, int port, params string[] options)
    {
        if (OperatingSystem.IsWindows()) return;

        NameServer($"{label}https://127.0.0.1:1\r\n\r\n");
        await Hear(Start(options), "the window is painted");

        Assert.True(File.Exists(Path.Combine(folder, "servers", $"127.0.0.1_{port}", "logs", "pellomar.log")));
    }

    [Fact]
    public async Task A_file_without_an_address_leads_nowhere_and_the_player_is_told()
    {
        if (OperatingSystem.IsWindows()) return;

        NameServer("my home");

        // All that is left of the game is its dialogue.
        await Hear(Start(["pellomar://friend_request?ami=ABC"]), "[DeepLinking] StopListening");

        // The log lies in the data folder itself. The account that NameServer puts under
        // servers/elsewhere was there to be chosen, and the link must not have gone to it.
        Assert.Contains("'my home' is not an address", File.ReadAllText(Path.Combine(folder, "logs", "pellomar.log")), StringComparison.Ordinal);
        Assert.False(Directory.Exists(Path.Combine(folder, "server")));
    }

    [Fact]
    public async Task The_server_alone_shares_its_folder_with_no_other_and_closes_cleanly_when_told()
    {
        if (OperatingSystem.IsWindows()) return;

        // With port 0 the system gives each server a free port, so the second one cannot fail over
        // a port in use: only the shared folder is left as the reason.
        var server = Start(["serve", "--port", "0"]);
        await Hear(server, "address https://");

        var (code, output) = await Run("serve", "--port", "0");
        Assert.True(code == 1 && output.Contains("another server", StringComparison.Ordinal), output);
        // The refused server must not have begun a log of its own beside that of the first.
        Assert.Single(Directory.GetFiles(Path.Combine(folder, "logs")));

        await Close(server);
    }

    [Fact]
    public async Task A_server_whose_terminal_takes_nothing_starts_and_ends_all_the_same()
    {
        if (!OperatingSystem.IsLinux()) return;

        // The pipe that nobody reads is full from the start.
        var server = Start(["serve", "--host", "localhost", "--port", "0"], first: "timeout 1 head -c 65536 /dev/zero");
        var log = Path.Combine(folder, "logs", "serve.log");
        for (var tries = 0; !File.Exists(log) || !File.ReadAllText(log).Contains("address https://", StringComparison.Ordinal); tries++)
        {
            // 600 tries with pauses of 100 ms make about a minute.
            Assert.True(tries < 600, "It does not start.");
            await Task.Delay(100, TestContext.Current.CancellationToken);
        }

        await Close(server);
    }

    /// <summary>
    /// An ignored signal stays ignored across exec, so the trap in the shell reaches the server.
    /// Without it, HUP must end the server with code 0.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("trap '' HUP")]
    public async Task A_server_ends_in_order_with_its_terminal_unless_it_was_told_to_outlive_it(string? first)
    {
        if (OperatingSystem.IsWindows()) return;

        Assert.SkipWhen(first is null && IsHangupIgnored(), "The tests were started with nohup, so the server would outlive its terminal.");

        var server = Start(["serve", "--host", "localhost", "--port", "0"], first);
        await Hear(server, "address https://");
        if (first is null)
        {
            await Close(server, "HUP");
            return;
        }

        Signal(server, "HUP");
        // Code 1 means that the folder is still taken, so the first server has outlived the
        // signal.
        Assert.Equal(1, (await Run("serve", "--port", "0")).Code);
        await Close(server);
    }

    /// <summary>As an editor may save it, beside an account elsewhere: without the file, an invitation would lead there.</summary>
    private void NameServer(string text)
    {
        // Encoding.UTF8 puts a byte order mark before the text, which the program has to read
        // past.
        File.WriteAllText(ServerAddress.FilePath, text, Encoding.UTF8);
        var elsewhere = Directory.CreateDirectory(Path.Combine(folder, "servers", "elsewhere")).FullName;
        File.WriteAllText(Path.Combine(elsewhere, "addresses.txt"), "https://127.0.0.1:3");
    }

    /// <summary>A pipe's full path has room for about a hundred letters. A long TMPDIR would take them all.</summary>
    private static string InTmp(string pipe) => OperatingSystem.IsWindows() ? pipe : $"/tmp/CoreFxPipe_{pipe}";

    /// <summary>Waits until the program says that.</summary>
    private static async Task Hear(Process program, string text)
    {
        // Lines that were read are gone: a second call for the same process sees only what comes
        // later. The list is kept for the message of a failure.
        List<string> heard = [];
        while (await program.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken) is { } line)
        {
            if (line.Contains(text, StringComparison.Ordinal)) return;

            heard.Add(line);
        }

        // Reached when the output has ended without the text, as it also does when EndAfterAMinute
        // kills the program.
        heard.Add(await program.StandardError.ReadToEndAsync(TestContext.Current.CancellationToken));
        Assert.Fail($"It never says '{text}', but:\n{string.Join('\n', heard)}");
    }

    /// <summary>Kills a program that has not ended by then: whatever waits for it goes on, and the test can say what it has heard.</summary>
    private static async Task EndAfterAMinute(Process program)
    {
        try
        {
            await program.WaitForExitAsync().WaitAsync(TimeSpan.FromMinutes(1));
        }
        catch (TimeoutException)
        {
            program.Kill();
        }
    }

    private static void Signal(Process program, string signal)
    {
        // The shell's own "kill": a bare system has no program of this name.
        using var kill = Process.Start("sh", ["-c", $"kill -{signal} {program.Id}"]);
        kill.WaitForExit();
    }

    /// <summary>True under nohup: every process that is started from here then ignores the end of its terminal.</summary>
    private static bool IsHangupIgnored()
    {
        // The shell sends the signal to itself. Normally it dies of it and the code is not 0;
        // where the signal is ignored, it comes to its end with 0.
        using var shell = Process.Start("sh", ["-c", "kill -HUP $$"]);
        shell.WaitForExit();
        return shell.ExitCode == 0;
    }

    private static async Task Close(Process program, string signal = "TERM")
    {
        Signal(program, signal);
        await program.WaitForExitAsync(TestContext.Current.CancellationToken);
        // A program that a signal simply kills reports 128 plus its number, 143 for TERM. So 0
        // means that it caught the signal and shut down by itself.
        Assert.Equal(0, program.ExitCode);
    }

    private async Task<(int Code, string Output)> Run(params string[] options)
    {
        var program = Start(options);
        // Both streams are read while the program runs. If they were read after its end, a full
        // pipe would block it and it would never get there.
        var output = program.StandardOutput.ReadToEndAsync();
        var errors = program.StandardError.ReadToEndAsync();
        await program.WaitForExitAsync(TestContext.Current.CancellationToken);
        return (program.ExitCode, await errors + await output);
    }

    /// <param name="first">A shell command to run first, in the process that then becomes the program.</param>
    private Process Start(string[] options, string? first = null)
    {
        if (!options.Contains("--data-dir")) options = ["--data-dir", folder, .. options];
        string[] command = ["dotnet", Path.Combine(AppContext.BaseDirectory, "pellomar.dll"), .. options];
        // The shell gets "dotnet" as $0 and the rest as $@, so paths with spaces stay whole. exec
        // keeps the process id, and signals sent to it reach the program and not a shell around
        // it.
        if (first is not null) command = ["sh", "-c", first + "; exec \"$0\" \"$@\"", .. command];
        var start = new ProcessStartInfo(command[0], command.Skip(1))
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        foreach (var (name, value) in environment) start.Environment[name] = value;
        started.Add(Process.Start(start)!);
        // Runs beside the test without being awaited, so that a program that hangs cannot hold the
        // test up for good.
        _ = EndAfterAMinute(started[^1]);
        return started[^1];
    }
}
