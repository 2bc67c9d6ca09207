/*
 * Shows the subject and text of one letter, in a scroller fitted to the text.
 * AfficherFicheLectureMessage stores the letter and opens the sheet; Remplir reads it back.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Ancien;

/// <summary>One letter of the support.</summary>
public sealed class GestionFicheLectureMessage : Fiche<GestionFicheLectureMessage>
{
    private const float hauteurMin = 200, hauteurMax = 900;

    private readonly Label TxtSujet = Typo.Brun(taille: Theme.TexteSection).Paragraphe().Brut();
    private readonly Label TxtContenu = Typo.Brun().Paragraphe().AGauche().Brut();
    private readonly Defilement scroller;
    private Message? datas;

    public GestionFicheLectureMessage() : base(Textes.Courrier)
    {
        scroller = new(new Column { TxtContenu }) { Width = Theme.LargeurContenu };
        Corps.Avec(Icones.Creer("icones/message", 140), TxtSujet, scroller);
    }

    public static void AfficherFicheLectureMessage(Message lettre)
    {
        // Stored before opening, since Remplir takes no argument; nothing happens without an
        // instance.
        instance?.datas = lettre;
        instance?.AfficherFiche();
    }

    protected override void Remplir()
    {
        TxtSujet.Text = datas?.sujet ?? "";
        TxtContenu.Text = datas?.message ?? "";
        // Measured after the text is set: 120 gives 200, 500 stays 500, 1500 gives 900 and the
        // rest scrolls.
        scroller.Height = Math.Clamp(TxtContenu.TextHeight, hauteurMin, hauteurMax);
        scroller.Aller(0);
    }
}
