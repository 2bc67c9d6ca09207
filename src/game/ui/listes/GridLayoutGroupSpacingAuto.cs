namespace Pellomar.Game.Ui;

/// <summary>
/// Children in equal cells, spread evenly over the room there is; a hidden one keeps its cell. They are placed when the grid appears,
/// changes its size or gains or loses a child, and when asked: in between they may swell and move as they like.
/// </summary>
public sealed class GridLayoutGroupSpacingAuto : Element
{
    private bool _mustRecalculateLayout;
    private (Vector2 Taille, int Enfants) rangee;

    public GridLayoutGroupSpacingAuto(string name = "Grille") : base(name) => Add(new Veille());

    /// <summary>Fills columns downwards instead of rows to the right.</summary>
    public bool Vertical { get; set; }

    /// <summary>Where the children gather when a largest gap leaves room, and a last row that is not full.</summary>
    public Vector2 Alignment { get; set; } = Align.Center;

    /// <summary>Negative for no limit.</summary>
    public float MaxHorizontalSpacing { get; set; } = -1;

    /// <summary>Negative for no limit.</summary>
    public float MaxVerticalSpacing { get; set; } = -1;

    /// <summary>Below 1 for as many as fit.</summary>
    public int ForceNBItemByLine { get; set; }

    /// <summary>The children glide to their places.</summary>
    public bool Animate { get; set; }

    public Ease AnimationEasing { get; set; }

    public float AnimationDuration { get; set; } = 0.1f;

    /// <param name="alignment">One of <see cref="Align"/>.</param>
    public void SetAlign(Vector2 alignment)
    {
        Alignment = alignment;
        ForceRecalculateLayout();
    }

    /// <summary>Before the next picture.</summary>
    public void ForceRecalculateLayout() => _mustRecalculateLayout = true;

    /// <summary>At once.</summary>
    public void Arrange()
    {
        _mustRecalculateLayout = false;
        rangee = (Size, Children.Count);
        var enfants = Children.OfType<Element>().ToList();
        if (enfants.Count == 0) return;

        var cellule = enfants.Select(Encombrement).Aggregate(Vector2.Max);
        var (sens, travers) = Vertical ? (1, 0) : (0, 1);
        var parLigne = ForceNBItemByLine > 0 ? ForceNBItemByLine : Math.Max(1, (int)(Size[sens] / Math.Max(1, cellule[sens])));
        var lignes = (enfants.Count + parLigne - 1) / parLigne;
        var (debutLignes, ecartLignes) = Repartir(travers, cellule[travers], lignes, lignes);
        foreach (var (i, enfant) in enfants.Index())
        {
            var (ligne, rang) = Math.DivRem(i, parLigne);
            var (debut, ecart) = Repartir(sens, cellule[sens], Math.Min(parLigne, enfants.Count - ligne * parLigne), parLigne);
            var coin = default(Vector2);
            coin[sens] = debut + rang * (cellule[sens] + ecart);
            coin[travers] = debutLignes + ligne * (cellule[travers] + ecartLignes);
            Poser(enfant, coin + (cellule - Encombrement(enfant)) / 2);
        }
    }

    private static Vector2 Encombrement(Element enfant) => enfant.Size * Vector2.Abs(enfant.Scale);

    private void Poser(Element enfant, Vector2 coin)
    {
        var taille = Encombrement(enfant);
        var place = new Vector2(coin.X + enfant.Pivot.X * taille.X, -coin.Y - (1 - enfant.Pivot.Y) * taille.Y);
        enfant.ChangeAnchors(Align.TopLeft);
        if (Animate) enfant.MoveTo(place, AnimationDuration, AnimationEasing);
        else enfant.Position = place;
    }

    // A last row that is not full keeps the gaps of the others, unless it is centred.
    private (float Debut, float Ecart) Repartir(int cote, float taille, int nombre, int complet)
    {
        var alignement = cote == 0 ? Alignment.X : 1 - Alignment.Y;
        var compte = alignement == 0.5f ? nombre : complet;
        var ecart = (Size[cote] - compte * taille) / (compte + 1);
        var limite = cote == 0 ? MaxHorizontalSpacing : MaxVerticalSpacing;
        if (limite >= 0) ecart = MathF.Min(ecart, limite);
        var reste = Size[cote] - nombre * taille - (nombre - 1) * ecart;
        return (alignement == 0.5f ? reste / 2 : alignement == 0 ? ecart : reste - ecart, ecart);
    }

    private sealed class Veille : Component<GridLayoutGroupSpacingAuto>
    {
        protected override void OnEnable() => Owner.ForceRecalculateLayout();

        protected override void OnLateUpdate()
        {
            if (Owner._mustRecalculateLayout || Owner.rangee != (Owner.Size, Owner.Children.Count)) Owner.Arrange();
        }
    }
}
