/*
 * Base of the lesson windows: a veil and at most one open content above the match. A derived class
 * calls Monter once to get the element that holds both, then Ouvrir and Fermer as its lesson
 * changes.
 */
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Match.Hud;

/// <summary>What a lesson puts in front of the match: it darkens all else, and keeps the pointer from it.</summary>
public abstract class FenetreDeLecon(SKColor ombre) : Component
{
    private readonly Image voile = new Image("", "voile") { Tint = ombre, Alpha = 0, Active = false }.FillParent();
    private Element? ouverte;

    protected Element Monter(string nom) => new Element(nom) { voile, this }.FillParent();

    protected void Ouvrir(Element contenu)
    {
        Fermer();
        ouverte = contenu;
        // Fermer may just have started a fade that ends by switching the veil off; left running,
        // it would uncover the match behind the new content.
        voile.KillTweens();
        voile.Active = true;
        voile.TakesInput = true;
        voile.FadeTo(1, 0.25f);
        Owner.Add(contenu);
        contenu.Look.Alpha = 0;
        contenu.FadeAllTo(1, 0.25f).After(0.15f);
        contenu.Jaillir(duree: 0.25f).After(0.125f);
    }

    protected void Fermer()
    {
        if (ouverte is not { } contenu) return;

        ouverte = null;
        contenu.IsOutOfReach = true;
        contenu.KillTweens();
        contenu.FadeAllTo(0, 0.25f);
        contenu.ScaleTo(0, 0.25f, Ease.InBack).Then(contenu.Destroy);
        // The match takes the pointer again at once, while the window is still fading.
        voile.TakesInput = false;
        voile.FadeTo(0, 0.25f).After(0.15f).Then(() => voile.Active = false);
    }

    protected static Image Bouton(string legende, Action auClic, float y)
    {
        var bouton = Boutons.Creer(legende, auClic, largeur: 300, hauteur: 100);
        bouton.Name = "suite";
        bouton.Y = y;
        bouton.Get<Clickable>()!.vibre = true;
        return bouton;
    }
}
