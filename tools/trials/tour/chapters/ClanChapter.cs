/*
 * Leads the player through the clan page in two halves, parted by two simulated days. In the first
 * she searches, then founds a clan and leaves it. In the second the server has put her into a clan
 * with other members, where she collects from the chest, looks at the people, writes in the chat
 * and asks for cards. The steps share one screen, so a step has to leave the page clear for the
 * next.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>The player looks around, founds a clan and leaves it; on the weekend she is in a lively one.</summary>
public static class ClanChapter
{
    public static void Play(Newcomer user)
    {
        user.GoesTo(AbsPageHomeSprite.Clan);
        Search(user);
        CreateAndLeave(user);

        // Granted, not played: the clan, her rank in it, and last week's chest.
        TestClient[] mates = [];
        // The delegate runs inside ComesBack, while the game is paused, so mates is filled before
        // AskForCards needs it.
        user.ComesBack(after: TimeSpan.FromDays(2), meanwhile: () => mates = OtherPlayers.LivelyClan(chest: true)).Settles();
        user.GoesTo(AbsPageHomeSprite.Clan).Sees("clan-chat", after: 1);
        FillTheChest(user);
        Lead(user);
        Chat(user);
        AskForCards(user, mates);
    }

    private static void Search(Newcomer user)
    {
        user.Sees("clan-search").Clicks<ItemClubRejoindre>().Sees<GestionFicheClub>("a-clan").Closes();
        user.Clicks(Texts.SearchShow).Sees("clan-filters");
        user.Clicks(Texts.SearchChoose).Sees<GestionSelectionPays>("countries").Closes().Closes();
    }

    private static void CreateAndLeave(Newcomer user)
    {
        user.Clicks(Texts.CreateAClan).Clicks("field").Types("Les Reinettes").Presses(Key.Enter);
        user.Clicks("emblem+").Clicks("emblem+").Clicks("background+").Sees("clan-form");
        user.Clicks(Texts.CreateTheClan).Sees("clan-founded", after: 2);
        user.Clicks<Button>(IsAboutTheClan).Clicks(Texts.LeaveClan);
        user.Sees<GestionFicheDialogue>("leave-the-clan").Clicks(Texts.LeaveClanYes);
    }

    private static void FillTheChest(Newcomer user)
    {
        user.Clicks(Texts.SeasonCollect).Harvests("clan-pot");
        user.Clicks("weekend-pot").Sees<GestionFicheResumePotsClub>("clan-pot-by-arena").Closes();
        user.Clicks("ranking").Sees<GestionFicheInfosPots>("clan-pot-stars").Closes();
    }

    private static void Lead(Newcomer user)
    {
        user.Clicks<Button>(IsAboutTheClan).Sees<GestionFicheClub>("my-clan");
        user.Clicks("message").Clicks("field").Types("Sixth pot!").Sees<GestionFicheMessageClan>("clan-message").Closes();
        user.Clicks<Item_Joueur>(row => row.Member?.rang == RangDeClub.Elder).Sees<GestionFicheJoueur>("a-member").Closes();
        // Two sheets are open here: the charter goes first, then the clan's own sheet from the
        // start of this method.
        user.Clicks("pencil").Sees("clan-charter").Closes().Closes();
    }

    private static void Chat(Newcomer user)
    {
        user.Clicks("field").Types("Hello! Who needs pears?").Sees("clan-typing").Clicks(Texts.Send);
        user.Clicks(Texts.VipGiftButton).Sees("clan-gift", after: 0).Waits(3);
        // The chat builds only what is in sight, so she scrolls up, by at most 40 notches, before
        // she looks for the icon.
        user.ScrollsUpTo("icon-play").Clicks("icon-play").Sees<GestionFicheInfosCombat>("shared-match").Closes();
        user.Scrolls(-100).Sees("clan-chronicle");
    }

    private static void AskForCards(Newcomer user, TestClient[] mates)
    {
        user.Clicks(Texts.AskForCards).Sees<FicheDemandeCartes>("ask-for-cards", after: 2).Scrolls(-100);
        user.Clicks<CarteDeck>().Clicks(Texts.Ask).Sees("cards-asked", after: 1);

        // Her own request is the newest entry of the chat. It is kept before she goes away, since
        // later events could take the last place.
        var wanted = ModelInfoClub.info_club_chat[^1];
        // The first three mates give one card each, so 3 in all; with fewer than three mates the
        // range would throw.
        user.ComesBack(after: TimeSpan.FromMinutes(10), meanwhile: () => Array.ForEach(mates[..3], Give));
        user.IsMetBy<GestionFicheNotifDon>("cards-received").Settles();

        void Give(TestClient mate)
        {
            // The mate is granted one card of the wanted kind first, so that there is one to give.
            mate.Change(player => player.AddCards(CardId.Fighter(wanted.info_demande!.no_carte), 1));
            mate.Act(ClanEvents.Give, ("ID_chat_event", wanted.id_chat_event), ("quantite_donnee", 1));
        }
    }

    /// <summary>
    /// Items of the chat can carry the same icon, so a button inside one of them is ruled out.
    /// </summary>
    private static bool IsAboutTheClan(Button button) => button.Name == "icon-info" && button.GetAbove<GestionItemsChat>() is null;
}
