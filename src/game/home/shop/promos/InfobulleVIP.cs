/*
 * Opens and closes a bubble by scaling it between 0 and 1. While it is open, Fermeur lies around
 * it, twice the size of the view, and turns a click into HideMe. LastOpen is shared by all
 * bubbles, so opening one briefly holds back the others too.
 */
namespace Pellomar.Game.Home.Shop;

/// <summary>Says more of one privilege. A click anywhere closes it.</summary>
public sealed class InfobulleVIP : Element
{
    private const float largeur = 620, hauteur = 190, duree = 0.175f, entreDeux = 0.4f;

    private readonly Element Fermeur = Disposition.Zone(MenuViewSprite.Taille.X * 2, MenuViewSprite.Taille.Y * 2);
    /// <summary>
    /// The default scale is zero: the bubble is there but unseen until ShowMe.
    /// </summary>
    private readonly Bulle ParentInfobulle = new(largeur, hauteur) { Scale = default, IsOutOfReach = true };
    private readonly Label texteInfo = Typo.Brun().Dans(largeur - 64, hauteur - 40);

    public InfobulleVIP() : base("infobulle-vip")
    {
        Fermeur.Active = false;
        Fermeur.Add(new ZoneDeClic(HideMe));
        ParentInfobulle.Cadre.Avec(texteInfo).X = 72 - largeur / 2;
        this.Avec(Fermeur, ParentInfobulle);
    }

    /// <summary>When any of them was last opened.</summary>
    public static float LastOpen { get; internal set; } = -1;

    public InfobulleVIP Init(string texte)
    {
        texteInfo.Text = texte;
        LastOpen = -1;
        return this;
    }

    public void ShowMe()
    {
        // Up to and including 0.4 s after an opening, a new one is ignored.
        if (Time.Now - LastOpen <= entreDeux) return;

        LastOpen = Time.Now;
        Fermeur.Active = true;
        // A closing still under way would otherwise pull against the opening.
        ParentInfobulle.KillTweens();
        ParentInfobulle.ScaleTo(1, duree, Ease.OutBack).After(0.15f);
    }

    public void HideMe()
    {
        // Taken away at once, so clicks are no longer caught while the bubble shrinks.
        Fermeur.Active = false;
        ParentInfobulle.KillTweens();
        ParentInfobulle.ScaleTo(0, duree, Ease.InBack);
    }
}
