namespace Pellomar.Game;

/// <summary>Asks for a kind word, when the server thinks that it is time, until the player has gone to write one.</summary>
public static class PopUpRating
{
    private const string donne = "Reviewed";

    /// <returns>Whether it was shown.</returns>
    public static bool AffichePopupRating()
    {
        if (!ModelPrincipal.must_show_popup_rating || Memoire.Reglages.GetInt(donne) == 1) return false;

        PopupsManager.InstancierPopUp(new()
        {
            titre = ModelTexte.GetTexte(798),
            texte = ModelTexte.GetTexte(799),
            boutons = [new(ModelTexte.GetTexte(801)), new(ModelTexte.GetTexte(800), Noter)],
        });
        return true;
    }

    private static void Noter()
    {
        Memoire.Reglages.Set(donne, 1);
        Memoire.Reglages.Save();
        MyWebView.AfficheWebView(ParamServeur.URL_GOOLE_PLAY_STORE);
    }
}
