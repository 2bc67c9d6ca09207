namespace Pellomar.Game.Home;

/// <summary>An icon, a caption and a value on a cream tile; two stand side by side in a sheet.</summary>
public sealed class Tuile : Image
{
    public Tuile(string icone, string legende, string valeur = "", float largeur = 440) : base(Cadres.LigneCreme, "tuile")
    {
        const float gauche = 104;
        Fill = Fill.Sliced;
        Size = new(largeur, Theme.HauteurLigne);
        Icone = Icones.Creer(icone, 68).CentreSur(Align.Left, 56, 3);
        Legende = Typo.Doux(legende).SurUneLigne(largeur - gauche - 20).AGauche().A(Align.Left, gauche, 24);
        Valeur = Typo.Brun(valeur, Theme.TexteNom).SurUneLigne(largeur - gauche - 20).AGauche().A(Align.Left, gauche, -15);
        this.Avec(Icone, Legende, Valeur);
    }

    public Image Icone { get; }

    public Label Legende { get; }

    public Label Valeur { get; }
}
