using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>Which language the game speaks.</summary>
public static class ControllerChargement
{
    private const string cleLangue = "langue", parDefaut = "en";

    /// <summary>The language that the player chose once, else the device's.</summary>
    public static string LangueDeDepart =>
        Memoire.Reglages.GetString(cleLangue) is { Length: >= 2 } choisie ? choisie[..2] : LanguageHelper.SystemLanguageISO2();

    /// <summary>English in place of a language that the game does not have.</summary>
    /// <param name="maj">The player chose it: it stays for the next runs.</param>
    public static void ChangeLangue(string langue, bool maj = false)
    {
        ModelJoueur.Langue = ModelLangue.IsLangueDispo(langue) ? langue.ToLowerInvariant() : parDefaut;
        LocaleParser.LoadLocale(ModelJoueur.Langue);
        if (!maj) return;

        Memoire.Reglages.Set(cleLangue, ModelJoueur.Langue);
        Memoire.Reglages.Save();
    }
}
