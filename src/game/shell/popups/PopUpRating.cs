using Pellomar.Game.Models;

namespace Pellomar.Game.Shell;

/// <summary>Asks for a kind word.</summary>
public static class PopUpRating
{
    public static void CallPopUpRating(Action afterOui, Action? After = null) => PopupsManager.InstancierPopUp(new()
    {
        titre = Textes.AvisTitre,
        texte = Textes.AvisTexte,
        boutons = [new(Textes.AvisPlusTard, After), new(Textes.AvisOui, afterOui)],
    });
}
