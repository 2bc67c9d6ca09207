namespace Pellomar.Game.Home;

/// <summary>A title, a text, and a row of buttons. A text too long for the screen scrolls.</summary>
public abstract class FicheDeDialogue<T> : Fiche<T> where T : FicheDeDialogue<T>, new()
{
    private const float largeur = Theme.LargeurContenu - 48, hauteurMin = 150, hauteurMax = 1100, air = 12;

    private readonly Label TxtTexte = Typo.Brun(taille: Theme.TexteNom).Paragraphe(largeur);
    private readonly Defilement fenetre;

    protected FicheDeDialogue()
    {
        fenetre = new(new Element("texte") { TxtTexte });
        Corps.Avec(fenetre, Boutons);
    }

    protected Row Boutons { get; } = new(Theme.GrandEcart);

    /// <param name="sauts">False keeps the lines as they are written, if that leaves them readable.</param>
    protected void Ecrire(string titre, string texte, bool sauts = true, bool aGauche = false)
    {
        Titre = titre;
        TxtTexte.Text = texte;
        TxtTexte.Alignment = aGauche ? Align.Left : Align.Center;
        TxtTexte.FontSize = aGauche ? Theme.TexteCorps : Theme.TexteNom;
        TxtTexte.MinFontSize = sauts ? 0 : Theme.TexteCorps;
        TxtTexte.Wraps = sauts;
        if (TxtTexte.IsCut) TxtTexte.Wraps = true;

        var hauteur = Math.Max(hauteurMin, TxtTexte.TextHeight + 2 * air);
        fenetre.Vue.Content.Height = hauteur;
        fenetre.De(Theme.LargeurContenu, Math.Min(hauteur, hauteurMax)).Aller(0);
        fenetre.Libre = hauteur > hauteurMax;
    }
}
