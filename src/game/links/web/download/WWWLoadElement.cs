using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>Where a download is kept: a folder for each file, and in it a file for each version.</summary>
public sealed record CachePlace(string fileFolder, string filePath, string version)
{
    public const string NoVersion = "no_version";

    /// <summary>Null for an address that names no file, or would lead out of the cache.</summary>
    public static CachePlace? Of(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address)) return null;

        var nameStart = address.AbsolutePath.LastIndexOf('/') + 1;
        var (name, extension) = Split(address.AbsolutePath[nameStart..], ".");
        var version = address.Query;
        if (version.Length == 0) (name, version) = Split(name, "_E");
        version ??= NoVersion;

        name = Clean(name);
        var file = Clean(extension is null ? version : $"{version}.{extension}");
        if (!IsName(name) || !IsName(file)) return null;

        var root = Path.GetFullPath(ParamServeur.DataPath);
        var folder = Path.GetFullPath(root + Clean(address.AbsolutePath[..nameStart]) + name);
        return folder.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? new(folder, Path.Combine(folder, file), version)
            : null;
    }

    private static (string Before, string? After) Split(string text, string mark) =>
        text.Split(mark, 2) is [var before, var after] ? (before, after) : (text, null);

    private static string Clean(string text) => string.Concat(text.Where(character => character is not ('?' or '=' or '&')));

    private static bool IsName(string text) => text.Trim('.').Length > 0 && text.AsSpan().IndexOfAny(@"/\:") < 0;
}

/// <summary>A file that is asked for.</summary>
public sealed class WWWLoadElement(string url)
{
    public string url { get; } = url;

    /// <summary>Where the file is cached; null when it is downloaded each time and never kept.</summary>
    public CachePlace? Place { get; } = CachePlace.Of(url);

    /// <summary>Takes null for a file that was only preloaded.</summary>
    public Action<Download?>? onComplete { get; set; }
    public Action<string>? onError { get; set; }
    public Action<float>? onProgress { get; set; }
    public bool save_to_disk { get; init; }
    public bool force_reload { get; set; }

    /// <summary>The file only has to be on the disk: it is not read from there.</summary>
    public bool for_preload { get; init; }

    /// <summary>Failures of the web so far.</summary>
    public int nb_retry { get; set; }

    public static void RemoveFromCache(string url, bool all_versions)
    {
        if (CachePlace.Of(url) is not { } place || !Directory.Exists(place.fileFolder)) return;

        try
        {
            if (all_versions) Directory.Delete(place.fileFolder, recursive: true);
            else File.Delete(place.filePath);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            MyException.Report($"[WWWLoadElement] RemoveFromCache {url} erreur suppression {error.Message}", resetGame: false);
        }
    }

    /// <summary>Nobody is told of it any more.</summary>
    public void Dispose()
    {
        onComplete = null;
        onError = null;
        onProgress = null;
    }
}
