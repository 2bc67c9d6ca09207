using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Ancien;

/// <summary>One letter of the support.</summary>
public sealed class GestionFicheLectureMessage : Fiche<GestionFicheLectureMessage>
{
    private readonly Label TxtSujet = Typo.Brun(taille: Theme.TexteSection).Paragraphe().Brut();
    private readonly Label TxtContenu = Typo.Brun().Paragraphe().AGauche().Brut();
    private Message? datas;

    public GestionFicheLectureMessage() : base(Textes.Courrier) =>
        Corps.Avec(TxtSujet, new Defilement(new Column { TxtContenu }).De(Theme.LargeurContenu, 600));

    public static void AfficherFicheLectureMessage(Message lettre)
    {
        instance?.datas = lettre;
        instance?.AfficherFiche();
    }

    protected override void Remplir()
    {
        TxtSujet.Text = datas?.sujet ?? "";
        TxtContenu.Text = datas?.message ?? "";
    }
}
