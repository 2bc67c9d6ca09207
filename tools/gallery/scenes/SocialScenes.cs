using Pellomar.Game.Home;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Web;

namespace Pellomar.Gallery.Scenes;

/// <summary>The sheets about people.</summary>
public static class SocialScenes
{
    public static SceneObject Nom() => Vitrine.Fiche(GestionFicheChangementPseudo.AfficherFicheCreerPseudo);

    public static SceneObject AutreNom() => Vitrine.Fiche(GestionFicheChangementPseudo.AfficherFicheChangementPseudo);

    public static SceneObject Profil() => DansUnClan(static () =>
        GestionFicheJoueur.AfficherFicheJoueur(new() { no_joueur = MonClan().joueurs!.First(j => j.rang == RangDeClub.Elder).no_joueur }, null));

    public static SceneObject ProfilSansClan() =>
        Vitrine.Fiche(static () => GestionFicheJoueur.AfficherFicheJoueur(new() { no_joueur = ModelJoueur.IDJoueur }, null));

    public static SceneObject FicheDuClan() => DansUnClan(static () => GestionFicheClub.Consulter(MonClan()));

    public static SceneObject FicheDUnClan() => Vitrine.Fiche(static () => ActionsMenu.GetClassement(2, static () =>
    {
        var premier = ModelClassement.ClassementClubMondial.Elements[0];
        GestionFicheClub.Consulter(new() { no_club = premier.no_club, ClubIA = premier.ia });
    }));

    public static SceneObject Nouvelles() => Vitrine.Accueil(puis: GestionFicheJoueur.AfficherMonProfil, avant: Company.Inbox);

    public static SceneObject Invitations() => Vitrine.Accueil(puis: LireLesClans, avant: Company.Inbox);

    public static SceneObject MessagesDuClan() => Vitrine.Accueil(puis: LireLesClans, avant: static () =>
    {
        Company.LivelyClan();
        ComportementLogin.Entrer();
    });

    public static SceneObject Classement() => Vitrine.Fiche(static () => GestionFicheClassement.AfficherFicheClassement());

    public static SceneObject Amis() => Vitrine.Accueil(puis: GestionFicheAmis.AfficherFichePotos, avant: static () => Company.Friends());

    public static SceneObject SansAmis() => Vitrine.Fiche(GestionFicheAmis.AfficherFichePotos);

    public static SceneObject Historique() => Vitrine.Accueil(puis: GestionFicheHisto.AfficherFicheHisto, avant: static () =>
    {
        Company.LivelyClan();
        Company.History();
    });

    public static SceneObject DetailsDuMatch() => Vitrine.Accueil(
        puis: static () => MenuViewSprite.GetHistoriqueParties(
            static () => GestionFicheInfosCombat.AfficherFicheInfosCombat(ModelHistoriqueParties.historique[^1])),
        avant: static () => Company.History());

    public static SceneObject Support() => Vitrine.Accueil(puis: HomeCombat_Chat.CallChat, avant: Company.Inbox);

    private static ResultatRechercheClub MonClan() => ModelInfoClub.ToResultatRechercheClub();

    private static SceneObject DansUnClan(Action ouvrir) =>
        Vitrine.Accueil(AbsPageHomeSprite.Clan, ouvrir, avant: static () => Company.LivelyClan());

    // Unread words of the game's makers would come first.
    private static void LireLesClans()
    {
        ModelNotifsInternes.ValideOuvertureNotifs(2);
        GestionFicheJoueur.AfficherMonProfil();
    }
}
