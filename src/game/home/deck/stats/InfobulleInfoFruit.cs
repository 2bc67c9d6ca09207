/*
 * Lays out a pop-up from a list of facts and plays its opening and closing. The constructor does
 * all the layout and leaves the bubble inactive, at scale zero and transparent, which is where
 * Show starts and Hide returns. Its rows may own bubbles too, so Hide and both mode methods pass
 * down through them.
 */
namespace Pellomar.Game.Home.Deck;

/// <summary>The bubble over a row: a title, a text, and more rows, two on a line.</summary>
public sealed class InfobulleInfoFruit : Element
{
    /// <summary>Over the sheet, and over what catches the clicks beside it.</summary>
    public const int Plan = 10;

    private const float MaxWidth = 916, MinWidth = 640, marge = 28, ecart = 12;

    private readonly List<ItemInfoFruit> items;
    private readonly Bulle bulle;

    public InfobulleInfoFruit(InfoFruit[] infosFruit) : base("infobulle")
    {
        // The order of TypeInfo matters: only types above texte become rows.
        items = [.. infosFruit.Where(info => info.Type > TypeInfo.texte).Select(info => new ItemInfoFruit { Imbrique = true }.Init(info))];
        // Two rows of 424 and a gap of 12 make 860, which is 916 less both margins.
        var largeur = items.Count > 1 ? MaxWidth : MinWidth;
        var contenu = new Column(ecart);
        if (Dit(TypeInfo.titre) is { } titre) contenu.Add(Typo.Brun(titre, Theme.TexteNom).SurUneLigne(largeur - 2 * marge));
        if (Dit(TypeInfo.texte) is { } texte) contenu.Add(Typo.Doux(texte, Theme.TexteCorps).Paragraphe(largeur - 2 * marge));
        if (items.Count > 0) contenu.Add(new Grid(Math.Min(2, items.Count), ecart).Avec([.. items]));

        bulle = new(largeur, contenu.Height + 2 * marge);
        bulle.Cadre.Add(contenu);
        this.Avec(bulle).Add(new SortGroup { Order = Plan });
        Active = false;
        Scale = default;
        Look.Alpha = 0;

        string? Dit(TypeInfo type) => Array.Find(infosFruit, info => info.Type == type)?.Valeur;
    }

    public bool Ouverte { get; private set; }

    public void Show()
    {
        // Its point stays on its row; the bubble moves towards the middle of the screen.
        var jeu = bulle.Cadre.Width / 2 - 70;
        // Needs a parent. At a width of 916 jeu is 388, which keeps the point 70 from the frame's
        // edge.
        bulle.Cadre.X = Math.Clamp(Parent!.FromScreen(Screen.Size / 2).X, -jeu, jeu);
        Active = Ouverte = true;
        this.KillTweens();
        this.ScaleTo(1, 0.3f, Ease.OutBack);
        this.FadeAllTo(1, 0.2f);
    }

    public void Hide()
    {
        if (!Ouverte) return;

        // Falls at once, while Active waits for the shrink to end.
        Ouverte = false;
        foreach (var item in items) item.HideInfo();
        this.KillTweens();
        this.ScaleTo(0, 0.25f, Ease.InBack).Then(() => Active = false);
        this.FadeAllTo(0, 0.15f).After(0.1f);
    }

    public void ModeAmical() => items.ForEach(item => item.ModeAmical());

    public void ModeNormal() => items.ForEach(item => item.ModeNormal());
}
