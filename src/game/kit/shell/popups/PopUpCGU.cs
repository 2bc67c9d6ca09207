/*
 * Puts the terms panel up through ReferencePopups and holds one callback until the player accepts.
 * CallPopUpCGU reuses a panel that is still open, so a second call replaces the callback instead
 * of stacking another panel. The two link buttons only open a page and leave the callback pending.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Shell;

/// <summary>Asks a newcomer to accept the terms of use, before anything about them is sent.</summary>
public sealed class PopUpCGU() : ModalPanel("terms")
{
    private Action? Todoafter;

    /// <summary>
    /// A closing or destroyed panel reads as null, so CallPopUpCGU then creates a fresh one.
    /// </summary>
    public static PopUpCGU? instance { get => field is { IsDestroyed: false, IsClosing: false } ? field : null; private set; }

    public static void CallPopUpCGU(Action after)
    {
        instance ??= (PopUpCGU?)ReferencePopups.CreerPopUp(ReferencePopups.Popup.cgu);
        instance?.Todoafter = after;
    }

    public void AccepterCGU() => Desinit(() => Todoafter?.Invoke());

    protected override Panel BuildPanel() => new(
        Texts.TermsTitle,
        Texts.TermsText,
        CanvasButtons.Create(Texts.TermsOfUse, GotoCGU, "ui/button-blue", height: 80),
        CanvasButtons.Create(Texts.PrivacyPolicy, GotoPolitique, "ui/button-blue", height: 80),
        CanvasButtons.Create(Texts.TermsAccept, AccepterCGU));

    private static void GotoCGU() => ComportementsPlateforme.AfficheIFrame(ParamServeur.URL_TERMS_AND_CONDITIONS);

    private static void GotoPolitique() => ComportementsPlateforme.AfficheIFrame(ParamServeur.URL_PRIVACY_POLICIES);
}
