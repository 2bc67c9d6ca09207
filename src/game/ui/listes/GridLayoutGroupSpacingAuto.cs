namespace Pellomar.Game.Ui;

/// <summary>
/// Children in equal cells, spread evenly over the room there is. With a largest gap they gather where <see cref="Layout.Alignment"/> says.
/// </summary>
public sealed class GridLayoutGroupSpacingAuto(string name = "Grille") : Layout(name)
{
    /// <summary>Fills columns downwards instead of rows to the right.</summary>
    public bool Vertical { get; set; }

    public float MaxHorizontalSpacing { get; set; } = float.MaxValue;

    public float MaxVerticalSpacing { get; set; } = float.MaxValue;

    /// <summary>0 for as many as fit.</summary>
    public int ForceNBItemByLine { get; set; }

    protected override Vector2 Content
    {
        get
        {
            var (taille, nombre) = Mesurer();
            return taille * (Vertical ? new Vector2(1, nombre) : new Vector2(nombre, 1));
        }
    }

    protected override void PlaceChildren()
    {
        var (taille, nombre) = Mesurer();
        if (nombre == 0) return;

        var (sens, travers) = Vertical ? (1, 0) : (0, 1);
        var parLigne = ForceNBItemByLine > 0 ? ForceNBItemByLine : Math.Max(1, (int)(Size[sens] / taille[sens]));
        var lignes = (nombre + parLigne - 1) / parLigne;
        var (debutLignes, ecartLignes) = Repartir(travers, taille[travers], lignes, lignes);
        for (var (i, vus) = (0, 0); i < Children.Count; i++)
        {
            if (Held(Children[i]) is not { } element) continue;

            var (ligne, rang) = (vus / parLigne, vus % parLigne);
            var (debut, ecart) = Repartir(sens, taille[sens], Math.Min(parLigne, nombre - ligne * parLigne), parLigne);
            var place = default(Vector2);
            place[sens] = debut + rang * (taille[sens] + ecart);
            place[travers] = debutLignes + ligne * (taille[travers] + ecartLignes);
            Place(element, place + (taille - element.Size) / 2);
            vus++;
        }
    }

    // A last row that is not full keeps the gaps of the others, unless it is centred.
    private (float Debut, float Ecart) Repartir(int cote, float taille, int nombre, int complet)
    {
        var alignement = cote == 0 ? Alignment.X : 1 - Alignment.Y;
        var compte = alignement == 0.5f ? nombre : complet;
        var ecart = MathF.Min((Size[cote] - compte * taille) / (compte + 1), cote == 0 ? MaxHorizontalSpacing : MaxVerticalSpacing);
        var reste = Size[cote] - nombre * taille - (nombre - 1) * ecart;
        return (alignement == 0.5f ? reste / 2 : alignement == 0 ? ecart : reste - ecart, ecart);
    }

    private (Vector2 Taille, int Nombre) Mesurer()
    {
        var (taille, nombre) = (Vector2.Zero, 0);
        for (var i = 0; i < Children.Count; i++)
            if (Held(Children[i]) is { } element) (taille, nombre) = (Vector2.Max(taille, element.Size), nombre + 1);
        return (taille, nombre);
    }
}
