using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.Versioning;
using System.Security;
using Microsoft.Win32;
using Pellomar.Common;
using Pellomar.Engine;
using SkiaSharp;

namespace Pellomar.App;

/// <summary>
/// Tells the system that invitations open this game, as there is no installer to do it. A game that has moved tells it again. On macOS only
/// an application bundle could do this.
/// </summary>
public static class LinkHandler
{
    private const string entryName = "pellomar.desktop", linkType = "x-scheme-handler/" + Invitation.Scheme;

    /// <summary>
    /// An argument of a desktop entry that holds one of these must be in quotes. No other may be: outside of a desktop environment,
    /// xdg-open does not understand them.
    /// </summary>
    private const string reserved = " \t\n\"'\\><~|&;$*?#()`", escaped = "\"`$\\";

    /// <summary>The published game is one file. Any other build has its assembly beside it, and is gone or changed tomorrow.</summary>
    private static bool IsPublished => !File.Exists(Path.Combine(AppContext.BaseDirectory, "pellomar.dll"));

    /// <param name="dataFolder">The one chosen for this start: a link must use it too, to find the running game. Null for the usual
    /// one.</param>
    public static void Register(string? dataFolder)
    {
        if (!IsPublished || Environment.ProcessPath is not { } game) return;

        string[] command = dataFolder is null ? [game] : [game, "--data-dir", Path.GetFullPath(dataFolder)];
        Try("an invitation will not open this game by itself", () =>
        {
            if (OperatingSystem.IsLinux()) RegisterEntry(command);
            else if (OperatingSystem.IsWindows()) RegisterClass(WindowsCommand(command));
        });
    }

    /// <summary>
    /// Tells the system how to open a link with this game. The link comes after "--", where nothing is taken for an option.
    /// </summary>
    /// <param name="icon">A file. Desktops that know the window by this entry show no other picture, not even the window's own.</param>
    public static string DesktopEntry(IEnumerable<string> command, string icon) =>
        $"""
        [Desktop Entry]
        Type=Application
        Name=Pellomar
        Icon={EscapeForEntry(icon)}
        Exec={string.Join(' ', command.Select(QuoteForEntry))} -- %u
        MimeType={linkType};
        NoDisplay=true

        """;

    /// <summary>
    /// Tells the system how to open a link with this game. The link comes after "--", where nothing is taken for an option.
    /// </summary>
    public static string WindowsCommand(IEnumerable<string> command) => $"{string.Join(' ', command.Select(QuoteForWindows))} -- \"%1\"";

    private static string QuoteForEntry(string text)
    {
        text = text.Replace("%", "%%");
        if (text.Any(sign => reserved.Contains(sign)))
            text = $"\"{string.Concat(text.Select(sign => escaped.Contains(sign) ? $"\\{sign}" : $"{sign}"))}\"";

        return EscapeForEntry(text);
    }

    /// <summary>Every line of a desktop entry has these escapes; those of an argument in quotes come on top.</summary>
    private static string EscapeForEntry(string text) => text.Replace(@"\", @"\\").Replace("\n", @"\n").Replace("\t", @"\t");

    /// <summary>No path holds a quote, but a backslash at the end would escape the closing one.</summary>
    private static string QuoteForWindows(string text) => $"\"{text.Replace("%", "%%")}{(text.EndsWith('\\') ? @"\" : "")}\"";

    /// <summary>What fails is told in the log, with what the player will miss.</summary>
    private static void Try(string loss, Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
            when (error is IOException or UnauthorizedAccessException or SecurityException or Win32Exception)
        {
            Log.Warn($"[LinkHandler] {loss}: {error.Message}");
        }
    }

    private static void RegisterEntry(string[] command)
    {
        var data = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        var icon = Path.Combine(data, "icons", "pellomar.png");
        var folder = Path.Combine(data, "applications");
        var file = Path.Combine(folder, entryName);
        var entry = DesktopEntry(command, icon);
        if (File.Exists(icon) && File.Exists(file) && File.ReadAllText(file) == entry) return;

        using (var choice = Process.Start(new ProcessStartInfo("xdg-mime", ["default", entryName, linkType]) { RedirectStandardError = true })!)
        {
            var complaint = choice.StandardError.ReadToEnd().Trim();
            choice.WaitForExit();
            if (choice.ExitCode != 0) throw new IOException($"xdg-mime fails: {complaint}");
        }

        Try("the desktop may show this game without its icon", () => WriteIcon(icon));

        // The next start takes it for a sign that all of this is done.
        Files.WriteAtomically(file, entry);

        // A browser in a sandbox is offered only what is in the list that this makes of the folder's entries. Nothing waits for it.
        Try(
            "an invitation in a browser that runs in a sandbox will not open this game",
            () => Process.Start("update-desktop-database", ["-q", folder]).Dispose());
    }

    private static void WriteIcon(string file)
    {
        using var pixels = Pictures.Get(SceneProgram.Icon).ToIcon(256);
        using var image = pixels.Encode(SKEncodedImageFormat.Png, quality: 100);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, image.Span);
    }

    [SupportedOSPlatform("windows")]
    private static void RegisterClass(string command)
    {
        using var scheme = Registry.CurrentUser.CreateSubKey($@"Software\Classes\{Invitation.Scheme}");
        using var open = scheme.CreateSubKey(@"shell\open\command");
        if (command.Equals(open.GetValue(null))) return;

        scheme.SetValue(null, "URL:Pellomar");
        scheme.SetValue("URL Protocol", "");
        open.SetValue(null, command);
    }
}
