namespace Pellomar.Game.Home;

/// <summary>An icon and an amount in a dark pill, with a green "+" if more can be had.</summary>
public sealed class Compteur : Element
{
    /// <param name="plus">What a click on it does.</param>
    public Compteur(string icone, float largeur = 240, Action? plus = null) : base("compteur")
    {
        const float gauche = 76;
        var droite = plus is null ? 20 : 62;
        Size = new(largeur, Theme.HauteurCompteur);
        Icone = Icones.Creer(icone, 76).CentreSur(Align.Left, 36);
        Legende = Typo.Blanc().SurUneLigne(largeur - gauche - droite).A(Align.Left, gauche, 1);
        this.Avec(new Image("cadres/compteur") { Fill = Fill.Sliced }.FillParent(left: 24), Icone, Legende);
        if (plus is null) return;

        var signe = Bouton.Carre("ui/icone-plus", Teinte.Vert, null, 54).CentreSur(Align.Right, -30);
        signe.IsOutOfReach = true;
        this.Avec(signe).Cliquable(plus);
    }

    /// <summary>Where rewards fly to.</summary>
    public Image Icone { get; }

    public Label Legende { get; }

    /// <summary>Shown at once, and never below zero: gains that have yet to fly in are left out, and may have been spent already.</summary>
    public long Valeur
    {
        get;
        set
        {
            field = Math.Max(value, 0);
            Legende.Text = Typo.Nombre(field);
        }
    }
}
