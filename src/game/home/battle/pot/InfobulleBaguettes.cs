/*
 * Holds the bubble that explains the wands and the click zone that closes it. OpenInfobulle and
 * CloseInfobulle switch the two together; CompteurDeBaguettes uses both, and the zone calls the
 * second when clicked.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>Tells where wands come from, what they are for and how they are lost. A click anywhere closes it.</summary>
public sealed class InfobulleBaguettes : Element
{
    /// <summary>
    /// Two vignettes of 364 with margins of 28 fill 784 of the 800, which leaves 16 between them.
    /// </summary>
    private const float largeur = 800, colonne = 364;

    /// <summary>
    /// It hangs from the counter, away from the middle of the page: at twice Taille it still covers
    /// the page when its centre is up to half of Taille off.
    /// </summary>
    private readonly Element InfobulleCloser = Disposition.Zone(MenuViewSprite.Taille.X * 2, MenuViewSprite.Taille.Y * 2);
    private readonly Bulle bulle = new(largeur, 470) { Scale = default, Active = false, IsOutOfReach = true };

    public InfobulleBaguettes() : base("infobulle-baguettes")
    {
        InfobulleCloser.Active = false;
        InfobulleCloser.Add(new ZoneDeClic(CloseInfobulle));
        bulle.Cadre.X = -78;
        bulle.Cadre.Avec(
            Typo.Brun(Textes.Baguettes, Theme.TexteSection).SurUneLigne(largeur - 80).A(Align.Top, 0, -24),
            Vignette("icones/page-combat", Textes.BaguettesEnPartie).A(Align.TopLeft, 28, -100),
            Vignette("pots/04", Textes.BaguettesUsage).A(Align.TopRight, -28, -100),
            new Row(Theme.Ecart)
            {
                Icones.Creer("emotes/bleue-pleure", 84),
                Typo.Brun(Textes.SiTuPerds, Theme.TexteLegende),
                Icones.Creer(Icones.Baguette, 60),
                Typo.Brun(Textes.TuEnPerds, Theme.TexteLegende).En(Palette.Rouge),
            }.A(Align.Bottom, 0, 26));
        this.Avec(InfobulleCloser, bulle);
    }

    public void OpenInfobulle()
    {
        InfobulleCloser.Active = bulle.Active = true;
        // Stops a closing still under way, which would otherwise shrink the bubble again.
        bulle.KillTweens();
        bulle.ScaleTo(1, 0.225f, Ease.OutBackBy(2));
    }

    public void CloseInfobulle()
    {
        // Goes at once, so the page takes clicks again while the bubble is still shrinking.
        InfobulleCloser.Active = false;
        bulle.KillTweens();
        bulle.Rentrer(0.175f);
    }

    private static Image Vignette(string icone, string texte) => Cadres.CreuxCreme(colonne, 244).Avec(
        Icones.Creer(icone, 124).A(Align.Top, 0, -14),
        Typo.Brun(texte, 30).Dans(colonne - 32, 92).A(Align.Bottom, 0, 12));
}
