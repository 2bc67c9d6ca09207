/*
 * Shows a request to join the clan and lets the player accept or refuse it. Ecrire chooses the
 * sentence, the buttons and the height from the type of message, so the same entry serves for the
 * open request and for its outcome. Both buttons send the entry's id_chat_event through
 * ActionsClub, and both answers come back to DoMajDemande, which refreshes the entry or tells the
 * player why nothing happened.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>Somebody asks to join, or has had the answer. Every member sees the buttons; the action knows who may use them.</summary>
public sealed class Item_Chat_DemandeARejoindre : Abs_Chat_item
{
    private const float marge = 36, largeurBouton = 400;
    /// <summary>
    /// One number for each of the two mismatches reported through Avis.Desaccord, so that they can
    /// be told apart.
    /// </summary>
    private const int erreurJoueur = 10125, erreurItem = 10126;

    private readonly Label info = Typo.Brun().Dans(640, 88).AGauche();
    private readonly Label DateMessage = Typo.Doux().SurUneLigne(230).ADroite();
    private readonly Row ParentDemande;

    public Item_Chat_DemandeARejoindre(ModelChatClub monChat) : base(monChat, "ui/cadre-creme")
    {
        ParentDemande = new(Theme.Ecart)
        {
            Bouton.Carre("ui/icone-infos", Teinte.Bleu, () => AfficherProfil(monChat.no_auteur)),
            new Bouton(Textes.Refuser, Teinte.Rouge, DoRefuser, largeurBouton),
            new Bouton(Textes.Accepter, Teinte.Vert, DoAccepter, largeurBouton),
        };
        FondItem.Avec(
            Icones.Creer("icones/amis", 64).CentreSur(Align.TopLeft, marge + 28, -62),
            info.A(Align.TopLeft, marge + 76, -18),
            DateMessage.A(Align.TopRight, -marge, -43),
            ParentDemande.A(Align.Bottom, 0, 30));
    }

    protected override void Ecrire()
    {
        var texte = monChat.type_message switch
        {
            TypeDeMessage.demande_a_rejoindre => Textes.ChatVeutRejoindre,
            TypeDeMessage.a_accepte => Textes.ChatDemandeAcceptee,
            _ => Textes.ChatDemandeRefusee,
        };
        // The author is the one who asks and fills "name"; the reader's name goes into "byname".
        info.Text = texte.Avec("name", Typo.Colorer(Auteur, Palette.LectureViolette)).Avec("byname", Lecteur);
        ParentDemande.Active = monChat.type_message == TypeDeMessage.demande_a_rejoindre;
        // Without its row of buttons the entry needs 130 instead of 240. The row's state must be
        // set first, since it decides the height.
        Mesurer(ParentDemande.Active ? 240 : 130);
    }

    protected override void Dater() => DateMessage.Text = Age;

    // None of the server's answers means "full": it could only refuse with one that restarts the game.
    private void DoAccepter()
    {
        // The test is >=, so a clan that is exactly full is stopped here and no request leaves.
        // Refusing needs no such test, as it adds nobody.
        if (ModelInfoClub.info_club_joueur.Count >= ParamsJeu.taille_max_club) Avis.Dire(Textes.ClanPlein);
        else ActionsClub.AccepterUneDemandeARejoindre(monChat.id_chat_event, DoMajDemande);
    }

    private void DoRefuser() => ActionsClub.RefuserUneDemandeARejoindre(monChat.id_chat_event, DoMajDemande);

    /// <summary>
    /// Serves both accepting and refusing, so a new result must make sense for either.
    /// </summary>
    private void DoMajDemande(ResultatServiceAccepterDemande resultat)
    {
        switch (resultat)
        {
            case ResultatServiceAccepterDemande.action_ok: MajItem(Maj: true); break;
            // Another action is still under way: the click is dropped without a message and the
            // entry stays as it is.
            case ResultatServiceAccepterDemande.autre_action_en_cours: break;
            case ResultatServiceAccepterDemande.action_impossible: Avis.Dire(Textes.ActionImpossible); break;
            case ResultatServiceAccepterDemande.rang_trop_faible: Avis.Dire(Textes.RangInsuffisant); break;
            case ResultatServiceAccepterDemande.joueur_non_trouve: Avis.Desaccord(resultat, erreurJoueur); break;
            case ResultatServiceAccepterDemande.item_chat_non_trouve: Avis.Desaccord(resultat, erreurItem); break;
            case ResultatServiceAccepterDemande.joueur_deja_dans_un_club: Avis.Dire(Textes.JoueurDejaEnClan); break;
            // A result without a case of its own throws, so a value added to the enum must be
            // given one here.
            default: throw Avis.Inconnu(resultat);
        }
    }
}
