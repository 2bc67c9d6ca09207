/*
 * Shows a framed card with a title, a picture, a text and one button that calls
 * ControllerMenu.ActionPTestShare. Instance follows the page's life and is null while there is
 * none.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Ancien;

/// <summary>The older clan page knows nothing of clans: its one button tries the sharing.</summary>
public sealed class PageHomeClan : AbsPageHome
{
    public PageHomeClan() : base("clan") => _canvas.Add(Cadres.Carton(760, 760).Avec(
        Etiquette.Enseigne(Textes.PageClan).CentreSur(Align.Top, 0, -10),
        Icones.Creer("icones/amis", 260).CentreSur(Align.Center, 0, 140),
        Typo.Brun(Textes.ParleDuJardin, Theme.TexteNom).Dans(640, 150).CentreSur(Align.Center, 0, -90),
        new Bouton(Textes.EssayerLePartage, Teinte.Bleu, ControllerMenu.ActionPTestShare, 560).CentreSur(Align.Bottom, 0, 120)));

    public static PageHomeClan? Instance { get; private set; }

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy()
    {
        // Only the page that Instance points to may clear it, so a successor already created stays
        // registered.
        if (Instance == this) Instance = null;
    }
}
