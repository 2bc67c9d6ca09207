using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.Versioning;
using System.Security;
using Microsoft.Win32;
using Pellomar.Common;
using Pellomar.Engine;

namespace Pellomar.App;

/// <summary>
/// Tells the system that invitations open this game: there is no installer that could. A game that has moved says so anew. On macOS only an
/// application bundle could do it.
/// </summary>
public static class LinkHandler
{
    private const string entryName = "pellomar.desktop", linkType = "x-scheme-handler/" + Invitation.Scheme;

    /// <summary>An argument of a desktop entry that has one of these must be in quotes. No other may be: a bare xdg-open takes none.</summary>
    private const string reserved = " \t\n\"'\\><~|&;$*?#()`", escaped = "\"`$\\";

    /// <summary>It is one file. Any other build has its assembly beside it, and is gone or changed tomorrow.</summary>
    private static bool IsPublished => !File.Exists(Path.Combine(AppContext.BaseDirectory, "pellomar.dll"));

    /// <param name="dataFolder">Chosen for this start, where a link must look for the running game too; null for the usual one.</param>
    public static void Register(string? dataFolder)
    {
        if (!IsPublished || Environment.ProcessPath is not { } game) return;

        string[] command = dataFolder is null ? [game] : [game, "--data-dir", Path.GetFullPath(dataFolder)];
        try
        {
            if (OperatingSystem.IsLinux()) RegisterEntry(DesktopEntry(command));
            else if (OperatingSystem.IsWindows()) RegisterClass(WindowsCommand(command));
        }
        catch (Exception error)
            when (error is IOException or UnauthorizedAccessException or SecurityException or Win32Exception)
        {
            Log.Warn($"[LinkHandler] an invitation will not open this game by itself: {error.Message}");
        }
    }

    /// <summary>What follows "--" is never an option, whatever a link holds.</summary>
    public static string DesktopEntry(IEnumerable<string> command) =>
        $"""
        [Desktop Entry]
        Type=Application
        Name=Pellomar
        Exec={string.Join(' ', command.Select(QuoteForEntry))} -- %u
        MimeType={linkType};
        NoDisplay=true

        """;

    /// <inheritdoc cref="DesktopEntry"/>
    public static string WindowsCommand(IEnumerable<string> command) => $"{string.Join(' ', command.Select(QuoteForWindows))} -- \"%1\"";

    private static string QuoteForEntry(string text)
    {
        text = text.Replace("%", "%%");
        if (text.Any(sign => reserved.Contains(sign)))
            text = $"\"{string.Concat(text.Select(sign => escaped.Contains(sign) ? $"\\{sign}" : $"{sign}"))}\"";

        // Besides, each line of such a file has its own escapes.
        return text.Replace(@"\", @"\\").Replace("\n", @"\n").Replace("\t", @"\t");
    }

    /// <summary>No path holds a quote. A last backslash would take the quote after it for its own.</summary>
    private static string QuoteForWindows(string text) => $"\"{text.Replace("%", "%%")}{(text.EndsWith('\\') ? @"\" : "")}\"";

    private static void RegisterEntry(string entry)
    {
        var file = Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            "applications",
            entryName);
        if (File.Exists(file) && File.ReadAllText(file) == entry) return;

        using (var choice = Process.Start(new ProcessStartInfo("xdg-mime", ["default", entryName, linkType]) { RedirectStandardError = true })!)
        {
            var complaint = choice.StandardError.ReadToEnd().Trim();
            choice.WaitForExit();
            if (choice.ExitCode != 0) throw new IOException($"xdg-mime fails: {complaint}");
        }

        // Last: the next start takes it for a sign that all is done.
        Files.WriteWhole(file, entry);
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
