namespace Pellomar.Game;

/// <summary>Asks for a kind word.</summary>
public static class PopUpRating
{
    public static void CallPopUpRating(Action afterOui, Action? After = null) => PopupsManager.InstancierPopUp(new()
    {
        titre = ModelTexte.GetTexte(798),
        texte = ModelTexte.GetTexte(799),
        boutons = [new(ModelTexte.GetTexte(801), After), new(ModelTexte.GetTexte(800), afterOui)],
    });
}
