namespace Pellomar.Game.Home;

/// <summary>A few words on a plate that is as wide as they are.</summary>
public sealed class Etiquette : Image
{
    private readonly Label legende;
    private readonly float marge, largeurMin, largeurMax;

    private Etiquette(string image, Label legende, float hauteur, float marge, float largeurMin, float largeurMax) : base(image)
    {
        this.legende = legende;
        this.marge = marge;
        this.largeurMin = largeurMin;
        this.largeurMax = largeurMax;
        Fill = Fill.Sliced;
        TakesInput = false;
        Height = hauteur;
        Add(legende.SurUneLigne(largeurMax - 2 * marge));
        Texte = legende.Text;
    }

    public Label Legende => legende;

    public string Texte
    {
        get => legende.Text;
        set
        {
            legende.Text = value;
            Width = Math.Clamp(legende.TextWidth + 2 * marge, largeurMin, largeurMax);
        }
    }

    /// <summary>Small and red: "New", "Limited offer".</summary>
    public static Etiquette Rouge(string texte, float largeurMax = 420) =>
        new("cadres/etiquette", Typo.Blanc(texte, Theme.TexteLegende).A(Align.Center, 0, 1), 52, 18, 64, largeurMax);

    /// <summary>A dark pill: an arena's number, a threshold, a line of the chat that nobody wrote.</summary>
    public static Etiquette Sombre(string texte, float largeurMax = Theme.LargeurContenu) =>
        new("cadres/compteur", Typo.Blanc(texte, Theme.TexteLegende).A(Align.Center, 0, 1), 64, 28, 96, largeurMax);

    /// <summary>A cream plate: the name of a building, a time.</summary>
    public static Etiquette Creme(string texte, float taille = Theme.TexteCorps, float largeurMax = 520) =>
        new("cadres/infobulle", Typo.Brun(texte, taille).A(Align.Center, 0, 1), Math.Max(80, taille * 2), 30, 120, largeurMax);

    /// <summary>A bare wooden sign.</summary>
    public static Etiquette Bois(string texte, float largeurMax = 640) =>
        new("cadres/enseigne", Typo.Blanc(texte, Theme.TexteNom).A(Align.Center, 0, 6), 92, 44, 260, largeurMax);

    /// <summary>The wooden sign between two sprigs: the title of a sheet, or of a section of a page.</summary>
    public static Etiquette Enseigne(string texte, float taille = Theme.TexteSection, float largeurMax = 720)
    {
        var enseigne = new Etiquette("cadres/enseigne", Typo.Blanc(texte, taille).A(Align.Center, 0, 7), taille * 2.15f, 76, 480, largeurMax);
        var gauche = Icones.Creer("cadres/rameau", 130).CentreSur(Align.Left, -16, 26);
        var droite = Icones.Creer("cadres/rameau", 130).CentreSur(Align.Right, 16, 26);
        droite.Scale = new(-1, 1);
        return enseigne.Avec(gauche, droite);
    }

    /// <summary>The gold ribbon of an offer or a prize.</summary>
    public static Etiquette Ruban(string texte, float largeurMax = 900) =>
        new("cadres/ruban", Typo.Blanc(texte, Theme.TexteSection).A(Align.Center, 0, 12), 130, 100, 560, largeurMax);
}
