using System.CommandLine;
using System.CommandLine.Parsing;
using System.Globalization;
using System.Numerics;
using System.Runtime;
using Pellomar.Common;
using Pellomar.Engine;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.App;

/// <summary>A program that shows scenes in a window, or writes pictures of them: the game itself and its gallery.</summary>
public sealed class SceneProgram(string title, string firstScene)
{
    private const string logo = "ui/logo";

    /// <summary>The drawing by which the desktop shows the game.</summary>
    public const string Icon = logo + "#apple";

    private readonly Option<string> scene = Choice("--scene", "NAME", "start in this scene", firstScene, Scene);
    private readonly Option<float?> at =
        Choice<float?>("--at", "SECONDS", "the moment of the scene to capture", null, text => Number(text, 0, 100_000));
    private readonly Option<string?> capture =
        Choice("--capture", "FILE.png", "write a picture of that moment and end; needs no display", null, Place);
    private readonly Option<float> speed = Choice("--speed", "N", "run N times as fast", 1f, text => Number(text, 0.01f, 100));
    private readonly Option<int?> seed = new("--seed") { HelpName = "N", Description = "fix every random draw" };
    private readonly Option<Vector2?> screen = ScreenOption();
    private readonly Option<string?> data =
        Choice("--data-dir", "DIR", $"where accounts, settings and logs are kept [default: {DataFolder.Path}]", null, Place);
    private readonly Option<string?> log = Choice("--log", "FILE", "where to write the log", null, Place);
    private readonly Option<ServerAddress?> server =
        Choice<ServerAddress?>("--server", "ADDRESS", "play on that server, with a separate account for it", null, ServerAddress.Parse);
    private readonly Argument<string?> link = new("LINK")
    {
        Description = "an invitation from a friend or a clan; a running game picks it up",
        Arity = ArgumentArity.ZeroOrOne,
        CustomParser = ReadLink,
    };

    /// <summary>What --help says of the program.</summary>
    public string? Description { get; init; }

    /// <summary>The moment of a scene to capture when none is given.</summary>
    public Func<string, float> ShownAt { get; init; } = static _ => 0;

    /// <summary>It plays on a real server: its own, or that of --server.</summary>
    public bool HasServer { get; init; }

    /// <summary>A second start brings the first window forward.</summary>
    public bool IsSingleInstance { get; init; }

    /// <summary>Called before the first scene.</summary>
    public Action<Runner>? Prepare { get; init; }

    /// <summary>Commands that do their work without a window.</summary>
    public IReadOnlyList<Command> Tools { get; init; } = [];

    /// <summary>The program's own options: each takes effect while it is parsed.</summary>
    public IReadOnlyList<Option> Options { get; init; } = [];

    public static Option<Vector2?> ScreenOption() =>
        Choice<Vector2?>("--screen", "WxH", "size of the game's screen, if not 1080x1920", null, text => Size(text));

    public int Run(string[] args)
    {
        var root = new RootCommand(Description ?? title) { scene, at, capture, speed, seed, screen, data, log };
        data.Recursive = true;
        log.Recursive = true;
        if (HasServer) root.Add(server);
        if (HasServer) root.Add(link);
        foreach (var option in Options) root.Add(option);
        foreach (var tool in Tools) root.Add(tool);
        root.SetAction(Start);
        var options = root.Parse(args);
        // Not for a window: it would close with the console, and at a Ctrl+C that is meant for another program there.
        if (options.Action != root.Action || options.GetValue(capture) is not null) WindowsConsole.Attach();
        return options.Invoke();
    }

    private static Option<T> Choice<T>(string name, string value, string description, T fallback, Func<string, T> read) => new(name)
    {
        HelpName = value,
        Description = description,
        DefaultValueFactory = _ => fallback,
        CustomParser = result =>
        {
            try
            {
                return read(result.Tokens[0].Value);
            }
            catch (FormatException error)
            {
                result.AddError($"{name}: {error.Message}");
                return fallback;
            }
        },
    };

    private static string Scene(string text) => Scenes.Exists(text)
        ? text
        : throw new FormatException(
            $"no scene is called '{text}'. The scenes are: {string.Join(", ", Scenes.Known.Select(known => known.Name).Order())}.");

    private static string? ReadLink(ArgumentResult result)
    {
        var text = result.Tokens[0].Value;
        if (text.Contains("://", StringComparison.Ordinal)) return Invitation.ToLink(text);

        result.AddError($"'{text}' is not an option, a command or a link.");
        return null;
    }

    private static string? Place(string text) => text.Length > 0 ? text : throw new FormatException("it needs a path.");

    private static float Number(string text, float min, float max) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && number >= min && number <= max
            ? number
            : throw new FormatException(FormattableString.Invariant($"'{text}' is not a number from {min} to {max}."));

    private static Vector2 Size(string text) => text.Split('x') is [var width, var height]
        ? new(Number(width, 100, 8000), Number(height, 100, 8000))
        : throw new FormatException($"'{text}' is not a size such as 1080x1920.");

    /// <summary>
    /// Lets the runtime note which methods a start uses. At the next start it compiles them in the background, before they are called.
    /// </summary>
    private static void CompileAhead()
    {
        ProfileOptimization.SetProfileRoot(DataFolder.Path);
        ProfileOptimization.StartProfile("start.jit");
    }

    private static async Task SetIcon(GameWindow window)
    {
        await Pictures.ReadAhead(Icon);
        window.SetIcon(Pictures.Get(Icon));
    }

    private int Start(ParseResult options)
    {
        var isCapture = options.GetValue(capture) is not null;
        // A capture has nothing to close in order: a signal ends it on the spot.
        using var signals = isCapture ? null : new EndSignals();
        if (options.GetValue(data) is { } folder) DataFolder.Path = folder;
        DataFolder.Open();
        var invitation = HasServer ? options.GetValue(link) : null;
        AccountFolder? entered;
        try
        {
            entered = AccountFolder.Enter(options.GetValue(server), invitation, IsSingleInstance && !isCapture);
        }
        catch (Exception error)
        {
            return Fail(error);
        }

        using var account = entered;
        if (account is null) return 0;

        Fonts.ReadAhead();
        if (account.Window is not null) CompileAhead();
        // A start waits longest for its first drawing: most of the work of reading one is done only once.
        _ = Pictures.ReadAhead(logo);
        if (invitation is not null) DeepLinking.Post(invitation);
        var logFile = options.GetValue(log) ?? DataFolder.File("logs", "pellomar.log");
        Log.OpenFile(logFile, $"{title} {ParamClient.VERSION_CLIENT_COMPLETE}");
        try
        {
            using var builtIn = HasServer ? Connect(options, account, isCapture) : null;
            return Show(options, logFile, account.Window, builtIn, signals?.Asked) ? 0 : 1;
        }
        catch (Exception error)
        {
            return Fail(error);
        }
        finally
        {
            Log.CloseFile();
        }
    }

    private int Fail(Exception error)
    {
        WindowsConsole.Attach();
        var speaksForItself = error is PlatformNotSupportedException or IOException or UnauthorizedAccessException;
        Log.Error(speaksForItself ? error.Message : $"{title} cannot go on: {error}");
        return 1;
    }

    /// <returns>The game's own server, unless it plays on another.</returns>
    private BuiltInServer? Connect(ParseResult options, AccountFolder account, bool isCapture)
    {
        account.Open(isCapture);
        if (account.Address is { } remote)
        {
            ParamServeur.SharedAddress = $"{remote}";
            ServerLink.Connect(remote.Origin, remote.NewHandler, isCapture);
            return null;
        }

        var folder = DataFolder.File("server");
        var builtIn = new BuiltInServer(() =>
        {
            if (account.Mistake is { } mistake)
            {
                Log.Error(mistake);
                throw new ServerFailure(RetourServeur.ERREUR, ServerAddress.FilePath, ListeErreurs.NO_SERVER_ADDRESS);
            }

            var settings = Wiring.Server(folder);
            return settings with
            {
                Seed = options.GetValue(seed) ?? settings.Seed,
                HasFreeStore = true,

                // A capture may use the folder while a game has it.
                KeepsBackup = !isCapture,
            };
        });
        ServerLink.Connect(builtIn.Origin, builtIn.NewHandler, isCapture);
        ComportementLogin.RenewPassword = builtIn.RenewPassword;
        ComportementLogin.SessionOpened += builtIn.TellOfBackup;
        return builtIn;
    }

    private bool Show(ParseResult options, string logFile, SingleInstance? first, BuiltInServer? builtIn, Task? end)
    {
        if (options.GetValue(screen) is { } size) Screen.Size = size;
        var picture = options.GetValue(capture);
        using var stage = new Stage(options.GetValue(seed) ?? Environment.TickCount);
        if (picture is null && options.GetValue(seed) is null) VisualRandom.Seed(Environment.TickCount);
        var lastWindow = new SettingsStore(first is null ? null : DataFolder.File("window.json"));
        lastWindow.AcceptDamage();
        var lastSize = (lastWindow.GetInt("width"), lastWindow.GetInt("height"));
        using var window = new GameWindow(title, mayBeOffscreen: picture is not null, lastSize) { Bars = Palette.Violet };
        using var sound = picture is null ? new SoundOutput() : null;
        using var runner = new Runner(stage, window) { Speed = options.GetValue(speed) };
        var startSize = window.Size;
        if (picture is null) Log.Write($"the window is painted by {(window.Graphics is null ? "software" : "the graphics driver")}");
        if (Device.Missing.Count > 0) Log.Warn($"running without {string.Join(" and ", Device.Missing)}; the log is {logFile}");

        Prepare?.Invoke(runner);
        if (picture is not null)
            return runner.Capture(options.GetValue(scene)!, options.GetValue(at) ?? ShownAt(options.GetValue(scene)!), picture);

        _ = first?.Answer(window);
        window.Painted += GoOn;
        runner.Run(options.GetValue(scene)!, end);
        // Only when the player has changed it: a size made to fit this screen would be too small on a larger one.
        if (window.Size != startSize)
        {
            lastWindow.Set("width", window.Size.Width);
            lastWindow.Set("height", window.Size.Height);
            lastWindow.Save();
        }

        DeviceStore.Save();
        return true;

        // What the first picture does not need starts only after it, and leaves it the processors until then.
        void GoOn()
        {
            window.Painted -= GoOn;
            builtIn?.Start();
            var icon = SetIcon(window);
            // After the icon, which it shows to the desktop, too.
            if (first is not null) _ = icon.ContinueWith(_ => LinkHandler.Register(options.GetValue(data)), TaskScheduler.Default);
        }
    }
}
