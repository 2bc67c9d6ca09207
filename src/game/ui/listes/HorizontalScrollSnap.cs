namespace Pellomar.Game.Ui;

/// <summary>
/// Pages side by side on a canvas, each as large as this element. The finger pulls them, and they always come to rest on one.
/// </summary>
public sealed class HorizontalScrollSnap : Element
{
    private const float duree = 0.2f;

    // A drag this short and this long turns the page without being half way.
    private const float dureeDuGeste = 0.25f, longueurDuGeste = 60;

    private readonly Element rangee = new Element("pages").FillParent();
    private readonly IReadOnlyList<Element> pages;
    private (float Doigt, float Rangee, float Heure) depart;

    public HorizontalScrollSnap(params IReadOnlyList<Element> pages) : base("pager")
    {
        this.pages = pages;
        foreach (var page in pages) rangee.Add(page.FillParent());
        Add(rangee);
        Geste = With(new ScrollRectHome { ScrollsnapBeginDrag = Saisir, ScrollsnapDrag = Tirer, ScrollsnapEndDrag = Lacher });
        Add(new MiseEnPlace());
    }

    /// <summary>Switch it off to hold the pages still.</summary>
    public ScrollRectHome Geste { get; }

    /// <summary>Room between two pages.</summary>
    public float Ecart { get; init; }

    public int CurrentPage { get; private set; }

    public Action<int>? OnPageChange { get; set; }

    /// <summary>Told the page under the screen, with its fraction.</summary>
    public Action<float>? OnScroll { get; set; }

    private float Pas => MathF.Max(1, Width + Ecart);

    private float Doigt => FromScreen(Input.Position).X;

    /// <summary>A page that is not there is ignored.</summary>
    public void AffichePage(int page)
    {
        if (page < 0 || page >= pages.Count) return;

        rangee.KillTweens();
        rangee.MoveXTo(-page * Pas, duree, Ease.OutCubic).OnStep(Annoncer);
        if (page == CurrentPage) return;

        CurrentPage = page;
        OnPageChange?.Invoke(page);
    }

    /// <summary>After a change of size; the page stays.</summary>
    public void UpdateLayout()
    {
        foreach (var (i, page) in pages.Index()) page.X = i * Pas;
        rangee.KillTweens();
        rangee.X = -CurrentPage * Pas;
    }

    private void Saisir()
    {
        rangee.KillTweens();
        depart = (Doigt, rangee.X, Time.UnscaledNow);
    }

    private void Tirer()
    {
        rangee.X = Math.Clamp(depart.Rangee + Doigt - depart.Doigt, -(pages.Count - 1) * Pas, 0);
        Annoncer();
    }

    private void Lacher()
    {
        var chemin = rangee.X - depart.Rangee;
        var vif = Time.UnscaledNow - depart.Heure < dureeDuGeste && MathF.Abs(chemin) > longueurDuGeste;
        var page = vif ? CurrentPage - MathF.Sign(chemin) : (int)MathF.Round(-rangee.X / Pas);
        AffichePage(Math.Clamp(page, 0, pages.Count - 1));
    }

    private void Annoncer() => OnScroll?.Invoke(-rangee.X / Pas);

    private sealed class MiseEnPlace : Component<HorizontalScrollSnap>
    {
        protected override void OnEnable() => Owner.UpdateLayout();
    }
}
