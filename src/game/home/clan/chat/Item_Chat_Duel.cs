/*
 * Follows a duel through its stages in one chat entry, and also shows a shared match. Ecrire sets
 * the icon, the title and the one button that suits the stage, while Dater writes the names, the
 * score and the age. Accepting and cancelling go through ActionsClub, and their answers are
 * handled by static methods that need no entry. The entry also takes part in freeing the clan page
 * through HomeClanSprite: after an answer, or when the player's last waiting challenge leaves the
 * chat.
 */
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>A duel from its challenge to its result, or a match that a member shares.</summary>
public sealed class Item_Chat_Duel : Abs_Chat_item
{
    private const float gauche = 160, largeurBouton = 270, marge = 36;
    /// <summary>
    /// Two numbers for the same result, joueur_non_trouve, so that a report tells cancelling from
    /// accepting.
    /// </summary>
    private const int erreurAnnuler = 10127, erreurAccepter = 10128;

    private readonly Image icone = Icones.Creer("", 104).CentreSur(Align.Left, 88, 3);
    private readonly Label Titre = Typo.Blanc(taille: Theme.TexteNom).AGauche(), joueurs = Typo.Or().AGauche();
    private readonly Bouton BoutonRejoindre, BoutonAnnuler, BoutonInfos;

    public Item_Chat_Duel(ModelChatClub monChat) : base(monChat, "ui/panneau")
    {
        BoutonRejoindre = new(Textes.Accepter, Teinte.Vert, CallAccepterDuel, largeurBouton);
        BoutonAnnuler = new(Textes.Annuler, Teinte.Rouge, CallAnnulerDuel, largeurBouton);
        BoutonInfos = Bouton.Carre("ui/icone-jouer", Teinte.Bleu, CallInfosCeDuel);
        FondItem.Avec(icone, Titre.A(Align.Left, gauche, 28), joueurs.A(Align.Left, gauche, -22));
        // The three buttons share the same place at the right edge, which works because Ecrire
        // never activates more than one of them.
        foreach (var bouton in (Bouton[])[BoutonRejoindre, BoutonAnnuler, BoutonInfos])
            FondItem.Add(bouton.CentreSur(Align.Right, -marge - bouton.Width / 2, 2));
        Mesurer(168);
    }

    private bool EstUnDefi => monChat.type_message == TypeDeMessage.demande_duel;

    /// <summary>
    /// Frees the page only for an entry of the player's own, and only if the chat holds no other
    /// open challenge by the same author.
    /// </summary>
    public override void DestroyMe()
    {
        base.DestroyMe();

        // An old duel of the player's that drops out of the chat does not free the one that waits.
        if (EstDeMoi && !ModelInfoClub.info_club_chat.Exists(AutreDefi)) HomeClanSprite.DoDebloqueForClanForDuel();
    }

    protected override void Ecrire()
    {
        var type = monChat.type_message;
        // The texts get what the button leaves free: a challenge reserves the 270 of the wide
        // button, the other stages the width of the square one, even when it is hidden.
        var place = Theme.LargeurPage - gauche - marge - Theme.Ecart - (EstUnDefi ? largeurBouton : BoutonInfos.Width);
        icone.Source = type == TypeDeMessage.partage_video ? "icones/historique" : "icones/page-combat";
        joueurs.SurUneLigne(place);
        Titre.SurUneLigne(place).Text = type switch
        {
            TypeDeMessage.demande_duel => Textes.ChatQuiVeutUnDuel,
            TypeDeMessage.accepte_duel => Textes.DuelAccepte,
            TypeDeMessage.commence_duel => Textes.DuelEnCours,
            TypeDeMessage.resultat_duel => Textes.DuelResultat,
            _ => Textes.ChatPartagePartie.Avec("nom", Auteur),
        };
        // A challenge offers joining to the others and cancelling to its author, never both.
        BoutonRejoindre.Active = EstUnDefi && !EstDeMoi;
        BoutonAnnuler.Active = EstUnDefi && EstDeMoi;
        // An accepted duel that has not begun has no button at all, and without info_duel there
        // would be nothing to open.
        BoutonInfos.Active = !EstUnDefi && type != TypeDeMessage.accepte_duel && monChat.info_duel is not null;
    }

    protected override void Dater()
    {
        // A challenge names its author alone, since nobody has answered yet. Later stages name
        // both players, or again the author if info_duel is missing.
        var noms = !EstUnDefi && monChat.info_duel is { } duel
            ? $"{Typo.SansBalises(duel.j1?.nom_joueur)} {Entre(duel)} {Typo.SansBalises(duel.j2?.nom_joueur)}"
            : Auteur;
        // The age shares this label with the names, so the whole line is composed again here
        // rather than in Ecrire.
        joueurs.Text = $"{noms}  {Discret(Age)}";

        // Between the names stands the star count once there is a result, for example "2 - 1", and
        // until then the word from DuelContre.
        string Entre(ModelInfoDuel duel) => monChat.type_message == TypeDeMessage.resultat_duel
            ? Typo.Colorer($"{Typo.Nombre(duel.etoilesJ1)} - {Typo.Nombre(duel.etoilesJ2)}", Palette.Blanc)
            : Discret(Textes.DuelContre);

        static string Discret(string texte) => $"<size=82%>{Typo.Colorer(texte, Palette.Legende)}</size>";
    }

    private static void AnnulerDuelComplete(ResultatServicesClub resultat)
    {
        switch (resultat)
        {
            case ResultatServicesClub.action_ok: HomeClanSprite.DoDebloqueForClanForDuel(); break;
            case ResultatServicesClub.autre_action_en_cours: break;
            case ResultatServicesClub.action_impossible: Avis.Dire(Textes.ActionImpossible); break;
            case ResultatServicesClub.joueur_non_trouve: Avis.Desaccord(resultat, erreurAnnuler); break;
            default: throw Avis.Inconnu(resultat);
        }
    }

    private static void AccepterDuelComplete(ResultatServicesAccepterDuel resultat)
    {
        switch (resultat)
        {
            // A challenge that can no longer be found frees the page just as a success does, since
            // there is nothing left to wait for.
            case ResultatServicesAccepterDuel.action_ok or ResultatServicesAccepterDuel.chat_item_non_trouve:
                HomeClanSprite.DoDebloqueForClanForDuel();
                break;
            case ResultatServicesAccepterDuel.autre_action_en_cours: break;
            case ResultatServicesAccepterDuel.action_impossible: Avis.Dire(Textes.ActionImpossible); break;
            case ResultatServicesAccepterDuel.joueur_non_trouve: Avis.Desaccord(resultat, erreurAccepter); break;
            case ResultatServicesAccepterDuel.demande_en_attente: Avis.Dire(Textes.DuelDejaEnAttente); break;
            case ResultatServicesAccepterDuel.duel_plein: Avis.Dire(Textes.DuelTropTard); break;
            default: throw Avis.Inconnu(resultat);
        }
    }

    /// <summary>
    /// Leaves out this very entry, so that it does not count as its own successor while it is being
    /// destroyed.
    /// </summary>
    private bool AutreDefi(ModelChatClub entree) =>
        entree != monChat && entree.type_message == TypeDeMessage.demande_duel && entree.no_auteur == monChat.no_auteur;

    /// <summary>
    /// While BloqueControlsForDuel is set the || stops there, so Avis.TropNouveau is not asked and
    /// cannot hold the cancelling back.
    /// </summary>
    private void CallAnnulerDuel()
    {
        // Whoever could lock the page with a challenge must be able to free it.
        if (HomeClanSprite.BloqueControlsForDuel || !Avis.TropNouveau()) ActionsClub.AnnulerDuel(monChat.id_chat_event, AnnulerDuelComplete);
    }

    private void CallAccepterDuel()
    {
        if (!Avis.TropNouveau()) ActionsClub.AccepterDuel(monChat.id_chat_event, AccepterDuelComplete);
    }

    private void CallInfosCeDuel()
    {
        // Tells the sheet whether the duel is still being played; a result or a shared match
        // passes false.
        var enCours = monChat.type_message == TypeDeMessage.commence_duel;
        if (monChat.info_duel is { } duel) GestionFicheInfosCombat.AfficherFicheInfosCombat(duel, enCours);
    }
}
