using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Shell;

/// <summary>
/// Web pages: the terms, the support mailbox. They open in the player's own browser while a panel holds the game still. A page there can
/// send nothing back: it counts as done when the player returns to the game.
/// </summary>
public sealed class MyWebView : Component<Canvas>
{
    private static MyWebView? Instance;

    private Action? OnAutoClose;
    private Element? cadre;
    private bool isAskedFor, parti;

    public static bool IsOpen => Instance?.cadre is not null;

    public static Canvas Creer(int plan) => Ecrans.Creer("pages", plan, new MyWebView());

    /// <param name="onAutoClose">Called when the page is done, but not when the player closes the panel.</param>
    public static void AfficheWebView(string url, Action? onAutoClose = null) => Instance?._AfficheWebView(url, onAutoClose);

    public static void CloseWebView()
    {
        Instance?.Retirer();
        // The click that closes it must not reach a sprite behind.
        SetTimeout.Add(DoClose, 0.1f);
    }

    public static void ResetAll()
    {
        Instance?.Retirer();
        DoClose();
    }

    protected override void OnCreate() => Instance ??= this;

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }

    protected override void OnFocus(bool focused)
    {
        if (cadre is null || !isAskedFor) return;

        if (!focused) parti = true;
        else if (parti) Terminer();
    }

    protected override void OnLateUpdate()
    {
        if (cadre is not null && NativeDialogs.Affiche is null && Input.IsPressed(Key.Back)) ComportementsPlateforme.CloseIFrame();
    }

    private static void DoClose() => MyClickRaycaster.EnabledIFrame = true;

    private void _AfficheWebView(string url, Action? onAutoClose)
    {
        Retirer();
        SetTimeout.Remove(DoClose);
        MyClickRaycaster.EnabledIFrame = false;
        OnAutoClose = onAutoClose;

        // Before it opens: behind the browser's warning nobody would read this.
        if (ParamServeur.IsWarnedOf(url)) Montrer(Textes.PageWebAvertie, Boutons.Creer(Textes.PageWebOuvrir, () => Ouvrir(url)));
        else Ouvrir(url);
    }

    private void Ouvrir(string url)
    {
        isAskedFor = true;
        Montrer(
            Device.OpenLink(url) ? Textes.PageWebOuverte : Textes.PageWebSansNavigateur,
            Boutons.Creer(Textes.PageWebCopier, () => ComportementShare.ShareTextUsingShareSheet(url), "ui/bouton-bleu"));
    }

    private void Montrer(string texte, Image bouton)
    {
        cadre?.Destroy();
        var panneau = new Panneau(
            Textes.PageWebTitre,
            texte,
            bouton,
            Boutons.Creer(Textes.PageWebFermer, ComportementsPlateforme.CloseIFrame, "ui/bouton-rouge", son: _IDSon.FermeturePopUp));
        cadre = new Element("page") { new Image { Tint = Palette.Voile }.FillParent(), panneau }.FillParent();
        Owner.Add(cadre);
        panneau.Ouvrir(panneau.EchelleDans(Owner.Size));
    }

    private void Terminer()
    {
        var fini = OnAutoClose;
        ComportementsPlateforme.CloseIFrame();
        fini?.Invoke();
    }

    private void Retirer()
    {
        cadre?.Destroy();
        cadre = null;
        OnAutoClose = null;
        isAskedFor = parti = false;
    }
}
