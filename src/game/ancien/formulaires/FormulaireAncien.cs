using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Ancien;

/// <summary>
/// Fields in a frame, over a veil of their own. It is hidden until it is asked for, and neither slides nor counts as a sheet.
/// </summary>
public abstract class FormulaireAncien : Component<Element>
{
    private readonly Column champs = new(Theme.Ecart);

    protected FormulaireAncien(string titre)
    {
        var cadre = new CadreDeFiche { Titre = titre };
        cadre.Corps.Avec(
            champs,
            new Row(Theme.GrandEcart)
            {
                new Bouton(Textes.Annuler, Teinte.Rouge, MasquerFormulaire),
                new Bouton(Textes.FormulaireOk, Teinte.Vert, Envoyer),
            });
        Fenetre = new Image(name: "formulaire") { Tint = Palette.VoileDeFiche, Active = false }.FillParent().Avec(cadre);
        new Element(GetType().Name).FillParent().Avec(Fenetre).Add(this);
    }

    protected Element Fenetre { get; }

    /// <summary>A new one, over the home that is shown; null without a home.</summary>
    public static T? Creer<T>() where T : FormulaireAncien, new()
    {
        if (RefPopUpsHome.instance is not { } accueil) return null;

        var formulaire = new T();
        accueil.Canvasparent.Add(formulaire.Owner);
        return formulaire;
    }

    public virtual void MasquerFormulaire() => Fenetre.Active = false;

    protected abstract void Envoyer();

    /// <summary>One more line, under the others.</summary>
    protected T Ligne<T>(string legende, T saisie) where T : Element
    {
        champs.Add(new Row(Theme.Ecart) { Typo.Brun(legende).SurUneLigne(280).AGauche(), saisie });
        return saisie;
    }

    protected Champ Ligne(string legende) => Ligne(legende, new Champ("", largeur: 600) { Name = $"champ {legende}" });
}
