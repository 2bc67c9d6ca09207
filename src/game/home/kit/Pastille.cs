namespace Pellomar.Game.Home;

/// <summary>A round badge with a number or a sign.</summary>
public sealed class Pastille : Image
{
    /// <summary>New, can grow, tells more; the rosettes of this player's level and of another's.</summary>
    public const string Rouge = "ui/pastille", Verte = "cadres/pastille-verte", Bleue = "cadres/pastille-bleue";

    /// <inheritdoc cref="Rouge"/>
    public const string Niveau = "icones/niveau-bleu", NiveauAdverse = "icones/niveau-rouge";

    private readonly Label legende;

    public Pastille(string image = Rouge, float taille = 60) : base(image, "pastille")
    {
        Size = new(taille);
        KeepsShape = true;
        TakesInput = false;
        Add(legende = Typo.Blanc(taille: taille * 0.52f).SurUneLigne(taille * 0.8f).A(Align.Center, 0, 1));
    }

    public string Texte { get => legende.Text; set => legende.Text = value; }

    /// <summary>Below 0 the badge is hidden; 0 is a badge without a number.</summary>
    public int Nombre
    {
        set
        {
            Active = value >= 0;
            Texte = value > 99 ? "99+" : value > 0 ? Typo.Nombre(value) : "";
        }
    }

    /// <summary>A hidden one on the upper right corner of something.</summary>
    public static Pastille Sur(Element porteur, string image = Rouge)
    {
        var pastille = new Pastille(image) { Nombre = -1 }.CentreSur(Align.TopRight, -12, -10);
        porteur.Add(pastille);
        return pastille;
    }
}
