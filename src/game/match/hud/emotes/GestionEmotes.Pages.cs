/*
 * Builds the faces, arrows and tabs of the emote panel and moves between its pages. Arrows, tabs
 * and swipes all go through ChangePage, which records the new page at once and starts Tourner to
 * slide the old faces out and the new ones in. One set of images serves all pages: Remplir gives
 * it new pictures and keeps their numbers in currentEmotes, from which a tap finds its emote.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

// The pages of the menu, and the ways from one to the other.
public sealed partial class GestionEmotes
{
    private const float yGrille = 44, yOnglets = -84, pasOnglets = 110;

    private readonly Image[] ImagesEmotes = new Image[Emotes.ParPage];
    private readonly Element grille = new("grille") { Y = yGrille };
    private readonly Image ElementFond = new("ui/bouton-or", "page montree") { Fill = Fill.Sliced, Size = new(104, 72), Y = yOnglets - 2 };
    private readonly Image[] fleches = new Image[2];
    private int[] currentEmotes = [];
    private Routine? pageTurn;
    private int CurrentPage;

    /// <summary>
    /// Page 1 lies in the middle: pages 0, 1 and 2 stand at -110, 0 and 110.
    /// </summary>
    private static float XOnglet(int page) => (page - 1) * pasOnglets;

    private void CreerLesPages()
    {
        for (var i = 0; i < ImagesEmotes.Length; i++)
        {
            // The lambda needs a copy of its own, since the loop variable is shared and would have
            // its final value by the time of a tap.
            var lequel = i;
            // Centres four faces: -201, -67, 67 and 201.
            ImagesEmotes[i] = new("", $"emote {i + 1}") { Size = new(130), KeepsShape = true, X = (i - 1.5f) * 134 };
            ImagesEmotes[i].Add(Boutons.Clic(() => CallButtonFunction(lequel)));
            grille.Add(ImagesEmotes[i]);
        }

        panneau.Add(grille);
        panneau.Add(ElementFond);
        panneau.Add(fleches[0] = Fleche(sens: -1));
        panneau.Add(fleches[1] = Fleche(sens: 1));
        for (var page = 0; page < Emotes.Pages; page++) panneau.Add(Onglet(page));
    }

    private Image Fleche(int sens)
    {
        var fleche = Boutons.Rond("ui/icone-retour", () => ChangePage(CurrentPage + sens), 68);
        fleche.Position = new(sens * 312, yGrille);
        // One icon serves both arrows: it is mirrored when sens is 1.
        fleche.Children[0].Scale = new(-sens, 1);
        return fleche;
    }

    private Element Onglet(int page) => new($"page {page + 1}")
    {
        Size = new(pasOnglets, 72),
        Position = new(XOnglet(page), yOnglets),
        Contents =
        {
            page == 0 ? new Image("ui/etoile") { Size = new(42), Y = 2 } : new Label($"{page}", 36) { Y = 2 },
            Boutons.Clic(() => ChangePage(page)),
        },
    };

    private void InitFavori()
    {
        // A turn left waiting would otherwise refill and shift the grid after this reset.
        pageTurn?.Stop();
        CurrentPage = 0;
        foreach (var element in (Element[])[grille, ElementFond, .. fleches]) element.KillTweens();
        grille.X = 0;
        grille.Look.Alpha = 1;
        ElementFond.X = XOnglet(0);
        fleches[0].Look.Alpha = 0;
        fleches[1].Look.Alpha = 1;
        Remplir();
    }

    private void ChangePage(int page)
    {
        // Refuses steps beyond either end, so arrows and swipes may ask for the neighbouring page
        // unchecked.
        if (page == CurrentPage || page is < 0 or >= Emotes.Pages) return;

        var sens = Math.Sign(page - CurrentPage);
        // Set before the turn begins, because Remplir reads it halfway through and a quick second
        // tap must count from the new page.
        CurrentPage = page;
        ElementFond.MoveXTo(XOnglet(page), 0.2f, Ease.OutCubic);
        fleches[0].FadeAllTo(page > 0 ? 1 : 0, 0.2f);
        fleches[1].FadeAllTo(page < Emotes.Pages - 1 ? 1 : 0, 0.2f);
        pageTurn?.Stop();
        pageTurn = Run(Tourner(sens));
    }

    private IEnumerator<Wait> Tourner(int sens)
    {
        grille.KillTweens();
        // Starts at 0.08 and lasts 0.14, so it ends with the slide at 0.22, just before the
        // pictures are swapped at 0.225.
        grille.FadeAllTo(0, 0.14f).After(0.08f);
        grille.MoveXTo(-sens * 164, 0.22f, Ease.InBack);
        yield return Wait.For(0.225f);

        Remplir();
        grille.KillTweens();
        // The new faces enter from the side opposite to the exit: going forward, the old leave to
        // the left and the new come from the right.
        grille.X = sens * 225;
        grille.MoveXTo(0, 0.22f, Ease.OutBack);
        grille.FadeAllTo(1, 0.22f);
    }

    private void Remplir()
    {
        currentEmotes = Emotes.Page(CurrentPage);
        for (var i = 0; i < ImagesEmotes.Length; i++) ImagesEmotes[i].Source = Emotes.Dessin(currentEmotes[i], moi: true);
    }
}
