using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Params;

public static partial class ParamsJeu
{
    private const string separateur = "!|!";

    // The sections as the server sent them, for the cache.
    private static readonly JsonMap sections = [];

    private static string Fichier => Path.Combine(ParamServeur.ParamPath, "params_jeu.af");

    /// <summary>Reads the rules kept from the last run; also undoes the rules that held for one match.</summary>
    public static void FromLocalFile()
    {
        // A damaged cache is no reason to reset the game: the next login downloads everything.
        var avant = MyException.PreventResetGame;
        MyException.PreventResetGame = true;
        try
        {
            FromDictionary(Dechiffrer(File.ReadAllText(Fichier)), FromLocalDatas: true);
        }
        catch (Exception e)
        {
            if (e is not (FileNotFoundException or DirectoryNotFoundException))
                Log.Warn($"[ParamsJeu] the cache cannot be read: {e.Message}");
            ResetVersion();
        }
        finally
        {
            MyException.PreventResetGame = avant;
        }
    }

    private static void ToLocalFile()
    {
        try
        {
            var json = Json.Write(new JsonMap(sections) { ["version_client"] = ParamClient.VERSION_CLIENT });
            var cle = Vigenere.GetHashString(json);
            Files.WriteWhole(Fichier, Vigenere.CrypteVigenere(json, cle, false) + separateur + cle);
        }
        // Whatever it is, the reply that brought the rules is good without a cache.
        catch (Exception e)
        {
            Log.Warn($"[ParamsJeu] the cache was not written: {e.Message}");
        }
    }

    private static JsonMap Dechiffrer(string texte)
    {
        var fin = texte.LastIndexOf(separateur, StringComparison.Ordinal);
        if (fin < 0) throw new FormatException("it is not signed");

        var cle = texte[(fin + separateur.Length)..];
        var json = Vigenere.DecrypteVigenere(texte[..fin], cle, false);
        if (Vigenere.GetHashString(json) != cle) throw new FormatException("its signature is wrong");
        return Json.Parse(json) as JsonMap ?? throw new FormatException("it is no object");
    }

    /// <summary>Lists and maps that a section leaves out, or sends as something else, stay as they were, like their rules.</summary>
    private static void Retenir(JsonMap datas)
    {
        foreach (var (nom, valeur) in datas)
        {
            if (valeur is not JsonMap recue || (nom == "boutique" && !recue.ContainsKey("version"))) continue;

            var section = new JsonMap(recue);
            var avant = sections.GetDictionary(nom);
            if (nom == "liste_fruit")
            {
                if (recue.GetList("fruit") is not { } fruits || !fruits.OfType<JsonMap>().Any()) continue;
                section["fruit"] = Fusionner(avant.GetList("fruit"), fruits);
            }
            else if (nom != "boutique" && avant is not null)
            {
                foreach (var (cle, reste) in avant)
                    if (Demeure(cle, reste, recue)) section[cle] = reste;
            }

            sections[nom] = section;
        }
    }

    private static bool Demeure(string cle, object? reste, JsonMap recue) => (cle, reste) switch
    {
        ("niveau_de_tournoi", _) => recue.GetValueOrDefault(cle, "") is "",
        ("nectar", _) => false,
        (_, JsonMap) => recue.GetDictionary(cle) is null,
        (_, JsonList) => recue.GetList(cle) is null,
        _ => false,
    };

    private static JsonList Fusionner(JsonList? connus, JsonList recus)
    {
        var parNumero = new OrderedDictionary<int, object?>();
        foreach (var fruit in (connus ?? []).Concat(recus).OfType<JsonMap>()) parNumero[fruit.GetInt("no_fruit")] = fruit;
        return new(parNumero.Values);
    }
}
