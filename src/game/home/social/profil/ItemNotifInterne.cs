/*
 * Turns the three kinds of notification into rows through the GenererItem overloads, which choose
 * emblem, texts and buttons and leave the layout to one private constructor. Only an invitation to
 * a clan has an answer to send: its buttons raise the screen overlay and call ActionsClub, and the
 * callbacks end in Recharger, which lowers the overlay and asks for the invitations again. A row
 * keeps no state of its own after it is built, apart from its frame.
 */
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>
/// One notification, as high as its words: a clan's invitation or answer, a message of the clan, or one of the game's makers.
/// </summary>
public sealed class ItemNotifInterne : Element
{
    private const float largeur = Theme.LargeurContenu - 12, marge = 28, entete = 132, hauteurBouton = 88;
    private const float largeurTitre = 480, gaucheDuTitre = 124;

    /// <summary>
    /// The frame that holds the content. It is kept because the clan's row adds a click zone to it
    /// after construction, and because the pop-in scales it while the row itself keeps its full
    /// size.
    /// </summary>
    private readonly Image ParentItem;

    /// <summary>
    /// An empty author gives the title more height, 96 instead of 64, as the line below it stays
    /// blank.
    /// </summary>
    private ItemNotifInterne(Element embleme, Label titre, string auteur, string? texte, int heure, Bouton[] boutons, float retard = 0)
        : base("notification")
    {
        // Built first, since its measured height decides the size of the row. A null text counts
        // as empty.
        var sujet = Typo.Brun(texte ?? "").Paragraphe(largeur - 2 * marge).AGauche().Brut();
        var pied = boutons.Length > 0 ? hauteurBouton + Theme.Ecart : 0;
        // With a text 100 high and no buttons this gives 132 + 100 + 0 + 28 + 6 = 266; buttons add
        // their height and one gap.
        Size = new(largeur, entete + sujet.TextHeight + pied + marge + 6);
        Add(ParentItem = Cadres.Ligne(largeur, Height).Avec(
            embleme.CentreSur(Align.TopLeft, marge + 40, -70),
            titre.Dans(largeurTitre, auteur == "" ? 96 : 64).AGauche().Brut().A(Align.TopLeft, gaucheDuTitre, auteur == "" ? -22 : -16),
            Typo.Doux(auteur).SurUneLigne(largeur - gaucheDuTitre - marge).AGauche().Brut().A(Align.TopLeft, gaucheDuTitre, -78),
            Typo.Doux(Dates.IlYA(heure)).SurUneLigne(240).ADroite().A(Align.TopRight, -marge, -30),
            sujet.A(Align.TopLeft, marge, -entete),
            new Row(Theme.Ecart).Avec(boutons).A(Align.Bottom, 0, marge)));
        // The frame starts at scale zero, so it stays invisible until the delay has passed.
        ParentItem.Scale = default;
        ParentItem.ScaleTo(1, 0.35f, Ease.OutBackBy(1.05f)).After(retard);
    }

    public static ItemNotifInterne GenererItem(ReponseClub reponse)
    {
        var invitation = reponse.TypeReponse == ReponseClub.Type.invitation;
        var titre = Typo.Blanc(invitation ? Textes.Invitation : Textes.Repondre, Theme.TexteNom);
        var phrase = invitation ? Textes.InvitationDeClan : Textes.MessageDeClanRecu;
        // An answer from a clan needs no reply, so only an invitation gets buttons.
        Bouton[] boutons = !invitation ? [] :
        [
            new(Textes.Refuser, Teinte.Rouge, () => ClickSurRefuser(reponse.NumClub), 320, hauteurBouton),
            new(Textes.Accepter, Teinte.Vert, () => ClickSurAccepter(reponse.NumClub), 320, hauteurBouton),
        ];
        var ligne = new ItemNotifInterne(
            new Fagnon(96).UpdateFagnon(reponse.LogoClub_Fond, reponse.LogoClub_Icone),
            titre.En(invitation ? Palette.Accent : Palette.Blanc),
            auteur: reponse.NomClub ?? "",
            phrase.Avec("name", reponse.NomAuteur).Avec("club", reponse.NomClub),
            reponse.Heure,
            boutons);
        // The buttons take the lowest 28 + 88 = 116 of an invitation. The zone that opens the clan
        // is shorter by just that and hangs from the top, so it does not cover them.
        var ClickNomInvites = new Element("voir-le-clan").De(largeur, ligne.Height - (invitation ? hauteurBouton + marge : 0));
        ligne.ParentItem.Add(ClickNomInvites.A(Align.Top).Cliquable(() => GestionFicheJoueur.CloseMessagerieForClub(reponse.NumClub)));
        return ligne;
    }

    /// <summary>
    /// Emblem and clan name come from ModelInfoClub, not from the message: the row shows them as
    /// they stand when it is built.
    /// </summary>
    public static ItemNotifInterne GenererItem(MessageDeClub message) => new(
        new Fagnon(96).UpdateFagnon(ModelInfoClub.club_logo_fond, ModelInfoClub.club_logo_icone),
        Typo.Brun(message.Titre ?? "", Theme.TexteNom),
        auteur: $"{message.NomAuteur} · {ModelInfoClub.club_nom}",
        message.Texte,
        message.Heure,
        boutons: []);

    /// <param name="rang">The lower a row is, the later it pops in.</param>
    public static ItemNotifInterne GenererItem(MessageAdmin message, int rang) => new(
        Icones.Creer("icones/message", 84),
        Typo.Brun(message.Titre ?? "", Theme.TexteNom),
        auteur: "",
        message.Texte,
        message.Heure,
        message is { Bouton: { Length: > 0 } legende, Link: { Length: > 0 } lien }
            ? [new(Typo.SansBalises(legende), Teinte.Bleu, () => Device.OpenLink(ParamServeur.PublicPage(lien)), 480, hauteurBouton)]
            : [],
        retard: 0.15f + 0.05f * rang);

    /// <summary>
    /// The overlay stays up until RetourAccepter runs, which keeps a second answer from being
    /// pressed meanwhile.
    /// </summary>
    private static void ClickSurAccepter(int club)
    {
        ScreenLoader.ShowOverlay();
        ActionsClub.AccepterInviteJoueur(club, RetourAccepter);
    }

    private static void ClickSurRefuser(int club)
    {
        ScreenLoader.ShowOverlay();
        ActionsClub.RefuserInviteJoueur(club, Recharger);
    }

    /// <summary>
    /// Whatever the result, the overlay goes down, the list is asked for again and the player is
    /// told. Only action_ok goes on to switch the clan page to its joined state.
    /// </summary>
    private static void RetourAccepter(ResultatServiceAccepterInviteJoueur resultat, int attente)
    {
        Recharger();
        MotsDuClan.Dire(MotsDuClan.Pour(resultat), attente);
        if (resultat != ResultatServiceAccepterInviteJoueur.action_ok) return;

        HomeClanSprite.RefreshEtatClub();
        HomeClanSprite.InitModeClanQuandJoin();
    }

    /// <summary>
    /// Shared end of both answers: a refusal comes here directly, an acceptance through
    /// RetourAccepter.
    /// </summary>
    private static void Recharger()
    {
        ScreenLoader.HideOverlay();
        GestionFicheJoueur.AskRefreshInvites();
    }
}
