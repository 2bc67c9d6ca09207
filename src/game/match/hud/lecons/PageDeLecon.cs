/*
 * Shows the lesson page named by TutoPopUp.Ouverte, which is polled at each update. When it
 * changes, Composer builds the whole panel anew and Ouvrir puts it in place of the last one;
 * Page.Aucune closes the window. The button calls TutoPopUp.Close, so the page is closed through
 * that state and not directly.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using static Pellomar.Game.Match.Flow.TutoPopUp;

namespace Pellomar.Game.Match.Hud;

/// <summary>The open page of a lesson: a title, a moving picture, a sentence and a button.</summary>
public sealed class PageDeLecon() : FenetreDeLecon(Palette.Voile)
{
    private Page vue;

    public static Element Creer() => new PageDeLecon().Monter("pages");

    protected override void OnUpdate()
    {
        if (vue == Ouverte) return;

        // Noted before opening, so a page is built once per change; otherwise each update would
        // restart its animation.
        vue = Ouverte;
        if (vue == Page.Aucune) Fermer();
        else Ouvrir(Composer(vue));
    }

    private static Image Composer(Page page)
    {
        // Pages without an arm of their own get the team lesson, so a new page needs its arm above
        // the last one.
        var (titre, texte, bouton, image) = page switch
        {
            Page.JouerTesCartes => (Textes.TutoCartesTitre, Textes.TutoCartesTexte, Textes.TutoCharge, Vignettes.Jouer()),
            Page.TP => (Textes.TutoEtageTitre, Textes.TutoEtageTexte, Textes.Compris, Vignettes.Passage()),
            Page.Defense => (Textes.TutoAttaqueTitre, Textes.TutoAttaqueTexte, Textes.TutoCharge, Vignettes.Defense()),
            Page.Nectar => (Textes.TutoNectarTitre, Textes.TutoNectarTexte, Textes.Compris, Vignettes.Nectar()),
            Page.Champi => (Textes.TutoChampisTitre, Textes.TutoChampisTexte, Textes.Compris, Vignettes.Champis()),
            _ => (Textes.TutoEquipeTitre, Textes.TutoEquipeTexte, Textes.Compris, Vignettes.Equipe()),
        };
        // The title reaches down to 302 - 35 = 267 and the sentence up to -158 + 65 = -93, so 84
        // puts the picture almost midway.
        image.Y = 84;
        return new("ui/panneau", "page")
        {
            Fill = Fill.Sliced,
            Size = new(680, 740),
            Y = 20,
            Contents =
            {
                new Label(titre, 50, "titre")
                {
                    // Leaves 40 on either side within the panel's 680.
                    Size = new(600, 70),
                    MinFontSize = 24,
                    Y = 302,
                    Style = TextStyle.Title with { Color = Palette.OrClair },
                },
                image,
                new Label(texte, 31, "texte")
                {
                    Size = new(590, 130),
                    MinFontSize = 20,
                    Y = -158,
                    Font = Fonts.Body,
                    Style = TextStyle.Plain with { Color = Palette.Creme },
                },
                Bouton(bouton, Close, y: -284),
            },
        };
    }
}
