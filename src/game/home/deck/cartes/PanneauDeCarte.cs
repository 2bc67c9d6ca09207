using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

/// <summary>A chosen card on a panel, under its name and over one or two buttons. Its middle is the card's.</summary>
public class PanneauDeCarte : Element
{
    private const float bord = 22, placeDuNom = 82, ecart = 8, hautDInfo = 96, hautDUtiliser = 80;

    private readonly FaceDeCarte face;
    private readonly Label texteNom;

    public PanneauDeCarte(float largeur, Action info, Action utiliser) : base("panneau")
    {
        face = new(largeur);
        Size = face.Size;
        Fond = Cadres.Panneau(largeur + 2 * bord, 0).A(Align.Top, 0, placeDuNom);
        texteNom = Typo.Blanc(taille: Theme.TexteLegende).Dans(largeur + 8, 50).A(Align.Top, 0, placeDuNom - 24);
        boutonInfoUpgrade = new Bouton("", Teinte.Bleu, info, largeur, hautDInfo).CentreSur(Align.Bottom, 0, -ecart - hautDInfo / 2);
        boutonUtilise = new Bouton("", Teinte.Or, utiliser, largeur, hautDUtiliser)
            .CentreSur(Align.Bottom, 0, -2 * ecart - hautDInfo - hautDUtiliser / 2);
        this.Avec(Fond, face, texteNom, boutonInfoUpgrade, boutonUtilise).Add(new SortGroup { Order = 20 });

        // A click on the panel itself is none on the card that holds it.
        Add(new ZoneDeClic(static () => { }));
    }

    public Image Fond { get; }

    protected Bouton boutonInfoUpgrade { get; }

    private Bouton boutonUtilise { get; }

    public PanneauDeCarte Montrer(ModelFruitJoueur carte)
    {
        face.Montrer(carte);
        texteNom.Text = carte.nom;
        return this;
    }

    /// <summary>With enough copies the first button names the price of the next level.</summary>
    public void Proposer(Amelioration suite, bool avecUtiliser) => Proposer(
        suite.AssezDeCopies ? suite.SurBouton(Textes.CarteAmeliorer) : Textes.CarteInfo,
        suite.AssezDeCopies ? Teinte.Vert : Teinte.Bleu,
        avecUtiliser ? Textes.CarteUtiliser : null);

    /// <param name="second">Null for no second button.</param>
    /// <param name="canUse">False makes the second button grey.</param>
    public void Proposer(string premier, Teinte teinte, string? second, bool canUse = true)
    {
        boutonInfoUpgrade.Texte = premier;
        boutonInfoUpgrade.Teinte = teinte;
        boutonUtilise.Texte = second ?? "";
        boutonUtilise.Active = second is not null;
        boutonUtilise.Disponible = canUse;
        Fond.Height = placeDuNom + Height + ecart + hautDInfo + (boutonUtilise.Active ? ecart + hautDUtiliser : 0) + bord;
    }
}

internal static class Pointeur
{
    public static bool EstSousLePointeur(this Element element)
    {
        var point = element.FromScreen(Input.Position);
        return element.Rect.Contains(point.X, point.Y);
    }
}
