/*
 * Opens the sheets about players, clans, friends and past matches on top of the sample home page.
 * Scenes that need no special data give SampleHome.Sheet an opener; the others use
 * SampleHome.Page, whose "before" step fills the sample data that the "then" step reads. InClan is
 * the short form for scenes on the clan page with a lively clan. The openers are passed as
 * delegates because they read static models, which must be filled by the time they run.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Web;

namespace Pellomar.Gallery.Scenes;

/// <summary>The sheets about people.</summary>
public static class SocialScenes
{
    public static SceneObject PlayerName() => SampleHome.Sheet(GestionFicheChangementPseudo.AfficherFicheCreerPseudo);

    public static SceneObject OtherName() => SampleHome.Sheet(GestionFicheChangementPseudo.AfficherFicheChangementPseudo);

    /// <summary>
    /// First throws when nobody matches, so the sample clan must keep at least one Elder.
    /// </summary>
    public static SceneObject Profile() => InClan(static () =>
        GestionFicheJoueur.AfficherFicheJoueur(new() { no_joueur = MyClan().joueurs!.First(j => j.rang == RangDeClub.Elder).no_joueur }));

    public static SceneObject ProfileWithoutClan() =>
        SampleHome.Sheet(static () => GestionFicheJoueur.AfficherFicheJoueur(new() { no_joueur = ModelJoueur.IDJoueur }));

    public static SceneObject ClanSheet() => InClan(static () => GestionFicheClub.OpenWithDetails(MyClan()));

    /// <summary>
    /// The ranking is read in the callback, once it has been fetched. Index 0 needs at least one
    /// clan in it.
    /// </summary>
    public static SceneObject OtherClanSheet() => SampleHome.Sheet(static () => ActionsMenu.GetClassement(2, static () =>
    {
        var first = ModelClassement.ClassementClubMondial.Elements[0];
        GestionFicheClub.OpenWithDetails(new() { no_club = first.no_club, ClubIA = first.ia });
    }));

    /// <summary>
    /// Opens the profile directly, without ReadClanNews, so notifications are not marked as opened
    /// here as they are for Invitations.
    /// </summary>
    public static SceneObject News() => SampleHome.Page(then: GestionFicheJoueur.ShowMyProfile, before: OtherPlayers.Inbox);

    public static SceneObject Invitations() => SampleHome.Page(then: ReadClanNews, before: OtherPlayers.Inbox);

    public static SceneObject ClanMessages() => SampleHome.Page(then: ReadClanNews, before: static () =>
    {
        OtherPlayers.LivelyClan();
        ComportementLogin.LogIn();
    });

    public static SceneObject Ranking() => SampleHome.Sheet(static () => GestionFicheClassement.AfficherFicheClassement());

    public static SceneObject Friends() => SampleHome.Page(then: GestionFicheAmis.AfficherFichePotos, before: static () => OtherPlayers.Friends());

    /// <summary>
    /// Same sheet as Friends; only the missing preparation makes it empty.
    /// </summary>
    public static SceneObject WithoutFriends() => SampleHome.Sheet(GestionFicheAmis.AfficherFichePotos);

    public static SceneObject MatchHistory() => SampleHome.Page(then: GestionFicheHisto.AfficherFicheHisto, before: static () =>
    {
        OtherPlayers.LivelyClan();
        OtherPlayers.History();
    });

    /// <summary>
    /// The index [^1] takes the last match and throws on an empty history, hence the preparation
    /// before and the read inside the callback.
    /// </summary>
    public static SceneObject MatchDetails() => SampleHome.Page(
        then: static () => MenuViewSprite.GetHistoriqueParties(
            static () => GestionFicheInfosCombat.AfficherFicheInfosCombat(ModelHistoriqueParties.historique[^1])),
        before: static () => OtherPlayers.History());

    public static SceneObject Support() => SampleHome.Page(then: HomeCombat_Chat.CallChat, before: OtherPlayers.Inbox);

    /// <summary>
    /// Converts the current static clan info anew on each call, so call it only after the clan is
    /// filled.
    /// </summary>
    private static ResultatRechercheClub MyClan() => ModelInfoClub.ToResultatRechercheClub();

    private static SceneObject InClan(Action open) =>
        SampleHome.Page(AbsPageHomeSprite.Clan, open, before: static () => OtherPlayers.LivelyClan());

    // Otherwise unread news from the game's makers would be shown first.
    private static void ReadClanNews()
    {
        ModelNotifsInternes.ValideOuvertureNotifs(2);
        GestionFicheJoueur.ShowMyProfile();
    }
}
