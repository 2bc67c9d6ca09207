using Pellomar.Game.Home.Clan;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>The sheets about people: profiles, rankings, friends, mail, past matches.</summary>
public sealed class SocialModule : GameModule
{
    public override IEnumerable<string> Images => ["emotes/blue-thumb", "emotes/blue-peace", "shop/gems-3"];

    public override void Wire()
    {
        ActionsClub.Expelled += GestionFicheClub.CloseMyClan;
        HomeHooks.ShowNameCreation = GestionFicheChangementPseudo.AfficherFicheCreerPseudo;
        HomeHooks.ShowNameChange = GestionFicheChangementPseudo.AfficherFicheChangementPseudo;
        HomeHooks.IsNameSheetOpen = static () => GestionFicheChangementPseudo.isOpened;
        HomeHooks.ShowMyProfile = GestionFicheJoueur.ShowMyProfile;
        HomeHooks.CountNotifications = static () => GestionFicheJoueur.NbNotifsActu;
        HomeHooks.ReopenRanking = static () => GestionFicheClassement.AfficherFicheClassement(reinit: true);
        HomeHooks.ShowFriends = GestionFicheAmis.AfficherFichePotos;
        HomeHooks.ShowRanking = static () => GestionFicheClassement.AfficherFicheClassement();
        HomeHooks.ShowHistory = GestionFicheHisto.AfficherFicheHisto;
        HomeHooks.ShowSupport = HomeCombat_Chat.CallChat;
    }
}
