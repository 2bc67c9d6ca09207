namespace Pellomar.Game.Home;

/// <summary>A pill that fills from the left, with words on it and an icon at its start.</summary>
public sealed class Jauge : Element
{
    /// <summary>Filling, ready, on the way to a prize.</summary>
    public const string Bleue = "cadres/jauge-bleue", Verte = "cadres/jauge-verte", Or = "cadres/jauge-or";

    private readonly Image plein;
    private float part;

    public Jauge(float largeur, string couleur = Bleue, string icone = "", float tailleIcone = 60) : base("jauge")
    {
        Size = new(largeur, Theme.HauteurJauge);
        plein = new Image(couleur) { Fill = Fill.Sliced, FillAmount = 0 }.De(Height, Height).A(Align.Left);
        Icone = Icones.Creer(icone, tailleIcone).CentreSur(Align.Left, 8, 2);
        Icone.Active = icone != "";

        var gauche = icone == "" ? 12 : tailleIcone / 2 + 4;
        Legende = Typo.Blanc(taille: Theme.TexteLegende).SurUneLigne(largeur - gauche - 12).A(Align.Left, gauche, 1);
        this.Avec(new Image("cadres/jauge-fond") { Fill = Fill.Sliced }.FillParent(), plein, Icone, Legende);
    }

    public Image Icone { get; }

    public Label Legende { get; }

    public string Couleur { get => plein.Source; set => plein.Source = value; }

    /// <summary>From 0 to 1, at once.</summary>
    public float Part
    {
        get => part;
        set
        {
            plein.KillTweens();
            Poser(Borner(value));
        }
    }

    public Motion Remplir(float jusqua, float duree = 0.3f)
    {
        plein.KillTweens();
        return Tween.Number(part, Borner(jusqua), duree, Poser, Ease.OutQuad, plein);
    }

    /// <summary>"18/50", and filled that far.</summary>
    public Jauge Montrer(long valeur, long sur, bool anime = false)
    {
        var jusqua = sur > 0 ? (float)valeur / sur : 1;
        Legende.Text = $"{Typo.Nombre(valeur)}/{Typo.Nombre(sur)}";
        if (anime) Remplir(jusqua);
        else Part = jusqua;
        return this;
    }

    private static float Borner(float part) => float.IsNaN(part) ? 0 : Math.Clamp(part, 0, 1);

    // Shorter than it is high, the pill is cut instead of squeezed.
    private void Poser(float valeur)
    {
        part = valeur;
        plein.Width = Math.Max(Height, part * Width);
        plein.FillAmount = Math.Min(1, part * Width / Height);
    }
}
