/*
 * Connects the social sheets to the rest of the game: Brancher fills the delegates in Liens,
 * through which callers can open a sheet or read its state without naming its class.
 */
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>The sheets about people: profiles, rankings, friends, mail, past matches.</summary>
public sealed class SalleSocial : Salle
{
    public override IEnumerable<string> Images => ["emotes/bleue-pouce", "emotes/bleue-peace", "boutique/gemmes-3"];

    public override void Brancher()
    {
        // Added with +=, whereas the links are assigned: a second Brancher would subscribe this
        // handler twice but only overwrite the links.
        ActionsClub.Exclu += GestionFicheClub.FermerMonClub;
        Liens.AfficherFicheCreerPseudo = GestionFicheChangementPseudo.AfficherFicheCreerPseudo;
        Liens.AfficherFicheChangementPseudo = GestionFicheChangementPseudo.AfficherFicheChangementPseudo;
        Liens.FichePseudoOuverte = static () => GestionFicheChangementPseudo.isOpened;
        Liens.AfficherMonProfil = GestionFicheJoueur.AfficherMonProfil;
        Liens.NbNotifsActu = static () => GestionFicheJoueur.NbNotifsActu;
        Liens.RouvrirClassement = static () => GestionFicheClassement.AfficherFicheClassement(reinit: true);
        Liens.RouvrirAmis = GestionFicheAmis.AfficherFichePotos;
        Liens.AfficherFichePotos = GestionFicheAmis.AfficherFichePotos;
        // A lambda because a method with an optional parameter does not convert to a delegate
        // without one.
        Liens.AfficherFicheClassement = static () => GestionFicheClassement.AfficherFicheClassement();
        Liens.AfficherFicheHisto = GestionFicheHisto.AfficherFicheHisto;
        Liens.CallChat = HomeCombat_Chat.CallChat;
    }
}
