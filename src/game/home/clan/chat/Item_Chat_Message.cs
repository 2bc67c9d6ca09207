/*
 * Shows a written message as a bubble whose picture, side and colours depend on whether the player
 * is the author. The constructor fixes these once, while Ecrire fills in the name, rank and text
 * and then measures the bubble to fit.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>What a member has written: the player's own in blue at the right, the others' in cream at the left.</summary>
public sealed class Item_Chat_Message : Abs_Chat_item
{
    /// <summary>
    /// The text gets 860 - 2 * 28 - 20 = 784, and the name shares that width with the 250 of the
    /// date.
    /// </summary>
    private const float largeur = 860, marge = 28, queue = 20, enTete = 68, largeurTexte = largeur - 2 * marge - queue, largeurDate = 250;

    private readonly Label NomJoueur = Typo.Brun().SurUneLigne(largeurTexte - largeurDate).AGauche();
    private readonly Label DateMessage = Typo.Doux().SurUneLigne(largeurDate).ADroite();
    private readonly Label ContenuMessage = Typo.Brun().Paragraphe(largeurTexte).AGauche().Brut();

    public Item_Chat_Message(ModelChatClub monChat) : base(monChat, "cadres/bulle-autre", largeur)
    {
        // The others' bubble has its tail at the left, so its content begins at 48 instead of 28.
        var gauche = EstDeMoi ? marge : marge + queue;
        if (EstDeMoi) FondItem.Source = "cadres/bulle-moi";
        FondItem.X = (EstDeMoi ? 1 : -1) * (Theme.LargeurPage - largeur) / 2;
        FondItem.Avec(
            NomJoueur.En(EstDeMoi ? Palette.LectureBleue : Palette.LectureViolette).A(Align.TopLeft, gauche, -16),
            DateMessage.En(Discret).A(Align.TopLeft, gauche + largeurTexte - largeurDate, -21),
            ContenuMessage.A(Align.TopLeft, gauche, -enTete + 4));
        Presenter(() => (monChat.no_auteur, monChat.nom_auteur));
    }

    private uint Discret => EstDeMoi ? Palette.LectureBleue : Palette.LectureDouce;

    protected override void Ecrire()
    {
        var membre = ModelInfoClub.GetJoueurByID(monChat.no_auteur);
        // An author who is not found among the clan's members is shown without a rank.
        var rang = membre is null ? "" : ModelTexte.GetTexte(ModelTexte.ClubTexte_Rangs[(int)membre.rang]);
        NomJoueur.Text = $"{Auteur}  <size=82%>{Typo.Colorer(rang, Discret)}</size>";
        ContenuMessage.Text = monChat.texte_auteur ?? "";
        // Measured after the text is set, since its height counts; a short or empty message still
        // gets at least TexteSection.
        Mesurer(enTete + Math.Max(Theme.TexteSection, ContenuMessage.TextHeight) + Theme.Ecart);
    }

    protected override void Dater() => DateMessage.Text = Age;
}
