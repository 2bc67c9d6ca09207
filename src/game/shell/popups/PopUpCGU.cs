/*
 * Asks for consent through one panel at a time: CallPopUpCGU creates it or reuses the open one,
 * and accepting runs the stored action before the panel fades, while the two page buttons leave it
 * open.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Shell;

/// <summary>Asks a newcomer to accept the terms of use, before anything about them is sent.</summary>
public sealed class PopUpCGU() : PanneauModal("conditions")
{
    private Action? Todoafter;

    /// <summary>
    /// Null once the panel starts to close, even while it still fades, so that a call made from the
    /// answer itself gets a new panel.
    /// </summary>
    public static PopUpCGU? instance { get => field is { IsDestroyed: false, SeFerme: false } ? field : null; private set; }

    public static void CallPopUpCGU(Action after)
    {
        instance ??= (PopUpCGU?)ReferencePopups.CreerPopUp(ReferencePopups.Popup.cgu);
        // On a panel already open this replaces the earlier action, which then does not run.
        instance?.Todoafter = after;
    }

    public void AccepterCGU() => Desinit(() => Todoafter?.Invoke());

    protected override Panneau Dessiner() => new(
        Textes.CguTitre,
        Textes.CguTexte,
        Boutons.Creer(Textes.CguConditions, GotoCGU, "ui/bouton-bleu", hauteur: 80),
        Boutons.Creer(Textes.CguConfidentialite, GotoPolitique, "ui/bouton-bleu", hauteur: 80),
        Boutons.Creer(Textes.CguAccepter, AccepterCGU));

    private static void GotoCGU() => ComportementsPlateforme.AfficheIFrame(ParamServeur.URL_TERMS_AND_CONDITIONS);

    private static void GotoPolitique() => ComportementsPlateforme.AfficheIFrame(ParamServeur.URL_PRIVACY_POLICIES);
}
