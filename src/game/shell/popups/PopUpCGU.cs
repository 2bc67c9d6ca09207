using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Shell;

/// <summary>Asks a newcomer to accept the terms of use, before anything of him is sent.</summary>
public static class PopUpCGU
{
    private const string accepte = "AcceptedConditions";

    /// <summary>There are terms, and this player has not accepted them yet.</summary>
    public static bool Attendu => ParamServeur.URL_TERMS_AND_CONDITIONS is not null && Memoire.Reglages.GetInt(accepte) == 0;

    public static void CallPopUpCGU(Action after) => PopupsManager.InstancierPopUp(new DataPopup
    {
        forceOnTop = true,
        titre = Textes.CguTitre,
        texte = Textes.CguTexte,
        boutons =
        [
            new(Textes.CguConditions, () => MyWebView.AfficheWebView(ParamServeur.URL_TERMS_AND_CONDITIONS), closeOnClick: false),
            new(Textes.CguConfidentialite, () => MyWebView.AfficheWebView(ParamServeur.URL_PRIVACY_POLICIES), closeOnClick: false),
            new(Textes.CguAccepter, () => AccepterCGU(after)),
        ],
    });

    private static void AccepterCGU(Action after)
    {
        Memoire.Reglages.Set(accepte, 1);
        Memoire.Reglages.Save();
        after();
    }
}
