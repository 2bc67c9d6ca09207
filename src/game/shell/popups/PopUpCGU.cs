namespace Pellomar.Game;

/// <summary>Asks a newcomer to accept the terms of use, before anything of him is sent.</summary>
public static class PopUpCGU
{
    private const string accepte = "AcceptedConditions";

    /// <summary>There are terms, and this player has not accepted them yet.</summary>
    public static bool Attendu => ParamServeur.URL_TERMS_AND_CONDITIONS is not null && Memoire.Reglages.GetInt(accepte) == 0;

    public static void CallPopUpCGU(Action after) => PopupsManager.InstancierPopUp(new DataPopup
    {
        forceOnTop = true,
        titre = ModelTexte.GetTexte(830),
        texte = ModelTexte.GetTexte(831),
        boutons =
        [
            new(ModelTexte.GetTexte(832), () => MyWebView.AfficheWebView(ParamServeur.URL_TERMS_AND_CONDITIONS), closeOnClick: false),
            new(ModelTexte.GetTexte(833), () => MyWebView.AfficheWebView(ParamServeur.URL_PRIVACY_POLICIES), closeOnClick: false),
            new(ModelTexte.GetTexte(829), () => AccepterCGU(after)),
        ],
    });

    private static void AccepterCGU(Action after)
    {
        Memoire.Reglages.Set(accepte, 1);
        Memoire.Reglages.Save();
        after();
    }
}
