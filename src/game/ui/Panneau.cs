namespace Pellomar.Game.Ui;

/// <summary>The room that a dialogue's text may take, in canvas units.</summary>
public sealed record Limites(int MinWidth, int MaxWidth, int MinHeight = 130, int MaxHeight = 600);

/// <summary>How the buttons of a dialogue stand.</summary>
public enum DispositionDesBoutons
{
    /// <summary>Two side by side, more of them one below the other.</summary>
    SelonLeNombre,
    Colonne,

    /// <summary>All side by side and parted by a line, the first on the right.</summary>
    PartsEgales,
}

/// <summary>
/// A framed question under a wooden sign, as large as its text needs within limits. A text too long for them shrinks, and when that is not
/// enough it scrolls: the buttons never leave the screen.
/// </summary>
public sealed class Panneau : Element
{
    private const float maxTextSize = 32, minTextSize = 22;
    private const float margeCote = 52, margeHaut = 106, margeBas = 48, sousLeTexte = 28, ecart = 18, hauteurBouton = 88;

    // The drawings are made for a screen 1080 wide; the sign and its flowers reach beyond the frame.
    private const float echelleDuDessin = 768 / 1080f, debord = 60;

    private readonly Image cadre = new("cadres/fiche") { Fill = Fill.Sliced, Scale = new(echelleDuDessin) };
    private readonly Label titre = new(size: 56) { MinFontSize = 28 };
    private readonly Label corps = new() { Font = Fonts.Title, Style = TextStyle.Plain with { Color = Palette.Brun } };
    private readonly Image enseigne;
    private readonly ScrollView fenetre;
    private readonly Element rangee = new("boutons") { Anchors = Align.Bottom, Pivot = Align.Bottom, Y = margeBas };
    private readonly Image SeparateurVertical = new() { Tint = Palette.VoileTresFin, Size = new(3, hauteurBouton), TakesInput = false };
    private readonly IReadOnlyList<Image> boutons;

    public Panneau(string? titre, string? texte, params IReadOnlyList<Image> boutons) : base("panneau")
    {
        this.boutons = boutons;
        enseigne = new Image("cadres/enseigne")
        {
            Fill = Fill.Sliced,
            Height = 128,
            Anchors = Align.Top,
            Y = -14,
            Scale = new(echelleDuDessin),
            Contents = { Rameau(Align.Left), Rameau(Align.Right), this.titre.FillParent(56, 24, 56, 14) },
        };
        fenetre = new ScrollView(corps) { Anchors = Align.Top };
        Add(cadre);
        Add(fenetre);
        Add(enseigne);
        Add(rangee);
        rangee.Add(SeparateurVertical);
        foreach (var bouton in boutons) rangee.Add(bouton);

        Titre = titre ?? "";
        Texte = texte ?? "";
        CheckSize();
    }

    public string Titre { get => titre.Text; set => titre.Text = value; }

    public string Texte { get => corps.Text; set => corps.Text = value; }

    public Limites Limites { get; set; } = new(MinWidth: 520, MaxWidth: 590, MaxHeight: 620);

    public DispositionDesBoutons Disposition { get; set; }

    /// <summary>The largest scale, 1 at most, at which all of it is seen on a canvas of that size.</summary>
    public float EchelleDans(Vector2 canvas) => MathF.Min(1, MathF.Min(canvas.X / Width, canvas.Y / (Height + 2 * debord)));

    /// <summary>To be called when the texts, the limits or the buttons that are active have changed.</summary>
    public void CheckSize()
    {
        corps.FontSize = maxTextSize;
        corps.Wraps = false;
        var largeur = Math.Clamp(MathF.Ceiling(corps.TextWidth), Limites.MinWidth, Limites.MaxWidth);
        corps.Wraps = true;
        fenetre.Width = largeur;
        while (corps.TextHeight > Limites.MaxHeight && corps.FontSize > minTextSize) corps.FontSize--;

        var hauteur = Math.Clamp(corps.TextHeight, Limites.MinHeight, Limites.MaxHeight);
        fenetre.Height = MathF.Min(corps.TextHeight, hauteur);
        fenetre.IsElastic = corps.TextHeight > hauteur;
        fenetre.Offset = default;
        fenetre.Y = -margeHaut - hauteur / 2;

        Ranger(largeur);
        Size = new(largeur + 2 * margeCote, margeHaut + hauteur + sousLeTexte + rangee.Height + margeBas);
        cadre.Size = Size / echelleDuDessin;
        enseigne.Active = Titre != "";
        enseigne.Width = largeur * 0.92f / echelleDuDessin;
    }

    private static Image Rameau(Vector2 bord)
    {
        var cote = bord == Align.Left ? 1 : -1;
        return new("cadres/rameau") { Anchors = bord, Position = new(-6 * cote, 22), Scale = new(cote, 1) };
    }

    private void Ranger(float largeur)
    {
        var vus = boutons.Where(bouton => bouton.Active).ToList();
        var enColonne = Disposition == DispositionDesBoutons.Colonne
            || (Disposition == DispositionDesBoutons.SelonLeNombre && vus.Count > 2);
        var (colonnes, lignes) = enColonne ? (1, vus.Count) : (vus.Count, Math.Min(1, vus.Count));
        if (Disposition == DispositionDesBoutons.PartsEgales) vus.Reverse();

        var pas = new Vector2((largeur + ecart) / Math.Max(1, colonnes), hauteurBouton + ecart);
        rangee.Size = new(largeur, MathF.Max(0, lignes * pas.Y - ecart));
        foreach (var (i, bouton) in vus.Index())
        {
            var rang = i - (vus.Count - 1) / 2f;
            bouton.Size = new(colonnes == 1 ? largeur * 0.8f : pas.X - ecart, hauteurBouton);
            bouton.Position = enColonne ? new(0, -rang * pas.Y) : new(rang * pas.X, 0);
        }

        SeparateurVertical.Active = Disposition == DispositionDesBoutons.PartsEgales && vus.Count > 1;
        SeparateurVertical.X = largeur / 2 + ecart / 2 - pas.X;
    }
}
