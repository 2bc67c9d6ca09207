using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>Where a download is kept: a folder for each file, and in it a file for each version.</summary>
public sealed record PlaceEnCache(string fileFolder, string filePath, string version)
{
    public const string SansVersion = "no_version";

    /// <summary>Null for an address that names no file, or would lead out of the cache.</summary>
    public static PlaceEnCache? De(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var adresse)) return null;

        var coupe = adresse.AbsolutePath.LastIndexOf('/') + 1;
        var (nom, extension) = Couper(adresse.AbsolutePath[coupe..], ".");
        var version = adresse.Query;
        if (version.Length == 0) (nom, version) = Couper(nom, "_E");
        version ??= SansVersion;

        nom = Nettoyer(nom);
        var fichier = Nettoyer(extension is null ? version : $"{version}.{extension}");
        if (!EstUnNom(nom) || !EstUnNom(fichier)) return null;

        var racine = Path.GetFullPath(ParamServeur.DataPath);
        var dossier = Path.GetFullPath(racine + Nettoyer(adresse.AbsolutePath[..coupe]) + nom);
        return dossier.StartsWith(racine + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? new(dossier, Path.Combine(dossier, fichier), version)
            : null;
    }

    private static (string Avant, string? Apres) Couper(string texte, string marque) =>
        texte.Split(marque, 2) is [var avant, var apres] ? (avant, apres) : (texte, null);

    private static string Nettoyer(string texte) => string.Concat(texte.Where(signe => signe is not ('?' or '=' or '&')));

    private static bool EstUnNom(string texte) => texte.Trim('.').Length > 0 && texte.AsSpan().IndexOfAny(@"/\:") < 0;
}

/// <summary>A file that is asked for.</summary>
public sealed class WWWLoadElement(string url)
{
    public string url { get; } = url;

    /// <summary>Without one the file is downloaded each time, and never kept.</summary>
    public PlaceEnCache? Place { get; } = PlaceEnCache.De(url);

    /// <summary>Takes null for a file that was only preloaded.</summary>
    public Action<Telechargement?>? onComplete { get; set; }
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
        if (PlaceEnCache.De(url) is not { } place || !Directory.Exists(place.fileFolder)) return;

        try
        {
            if (all_versions) Directory.Delete(place.fileFolder, recursive: true);
            else File.Delete(place.filePath);
        }
        catch (Exception erreur) when (erreur is IOException or UnauthorizedAccessException)
        {
            MyException.Declarer($"[WWWLoadElement] RemoveFromCache {url} erreur suppression {erreur.Message}", resetGame: false);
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
