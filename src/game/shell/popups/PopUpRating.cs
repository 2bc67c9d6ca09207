/*
 * Offers two answers on a single panel, each with its own stored action; either one closes the
 * panel through Desinit, which accepts only the first.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Shell;

/// <summary>Asks for a kind word.</summary>
public sealed class PopUpRating() : PanneauModal("avis")
{
    private Action? TodoafterOui;
    private Action? TodoafterPlusTard;

    /// <summary>
    /// A panel that is closing counts as none: its answer is already taken, so new actions stored
    /// on it would not run.
    /// </summary>
    public static PopUpRating? instance { get => field is { IsDestroyed: false, SeFerme: false } ? field : null; private set; }

    public static void CallPopUpRating(Action afterOui, Action? After = null)
    {
        instance ??= (PopUpRating?)ReferencePopups.CreerPopUp(ReferencePopups.Popup.rating);
        instance?.TodoafterOui = afterOui;
        // Assigned even when After is null, so a second call does not keep the first call's
        // action.
        instance?.TodoafterPlusTard = After;
    }

    public void GoRate() => Desinit(TodoafterOui);

    public void GoLater() => Desinit(TodoafterPlusTard);

    protected override Panneau Dessiner() => new(
        Textes.AvisTitre,
        Textes.AvisTexte,
        Boutons.Creer(Textes.AvisPlusTard, GoLater, "ui/bouton-violet", son: _IDSon.BoutonNegatif),
        Boutons.Creer(Textes.AvisOui, GoRate, "ui/bouton-or"));
}
