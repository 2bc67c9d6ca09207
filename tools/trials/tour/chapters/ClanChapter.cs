using Pellomar.Game.Home;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>She looks around, founds a clan and leaves it; on the weekend she is in a lively one.</summary>
public static class ClanChapter
{
    public static void Play(Newcomer she)
    {
        she.GoesTo(AbsPageHomeSprite.Clan);
        Search(she);
        FoundAndLeave(she);

        // Granted, not played: the clan, her rank in it, and last week's chest.
        TestClient[] mates = [];
        she.ComesBack(after: TimeSpan.FromDays(2), meanwhile: () => mates = Company.LivelyClan(chest: true)).Settles();
        she.GoesTo(AbsPageHomeSprite.Clan).Sees("clan-chat", after: 1);
        FillTheChest(she);
        Lead(she);
        Chat(she);
        AskForCards(she, mates);
    }

    private static void Search(Newcomer she)
    {
        she.Sees("clan-search").Clicks<ItemClubRejoindre>().Sees<GestionFicheClub>("a-clan").Closes();
        she.Clicks(Texts.SearchShow).Sees("clan-filters");
        she.Clicks(Texts.SearchChoose).Sees<GestionSelectionPays>("countries").Closes().Closes();
    }

    private static void FoundAndLeave(Newcomer she)
    {
        she.Clicks(Texts.CreateAClan).Clicks("field").Types("Les Reinettes").Presses(Key.Enter);
        she.Clicks("emblem+").Clicks("emblem+").Clicks("background+").Sees("clan-form");
        she.Clicks(Texts.CreateTheClan).Sees("clan-founded", after: 2);
        she.Clicks<Button>(IsAboutTheClan).Clicks(Texts.LeaveClan);
        she.Sees<GestionFicheDialogue>("leave-the-clan").Clicks(Texts.LeaveClanYes);
    }

    private static void FillTheChest(Newcomer she)
    {
        she.Clicks(Texts.SeasonCollect).Harvests("clan-pot");
        she.Clicks("weekend-pot").Sees<GestionFicheResumePotsClub>("clan-pot-by-arena").Closes();
        she.Clicks("ranking").Sees<GestionFicheInfosPots>("clan-pot-stars").Closes();
    }

    private static void Lead(Newcomer she)
    {
        she.Clicks<Button>(IsAboutTheClan).Sees<GestionFicheClub>("my-clan");
        she.Clicks("message").Clicks("field").Types("Sixth pot!").Sees<GestionFicheMessageClan>("clan-message").Closes();
        she.Clicks<Item_Joueur>(row => row.Member?.rang == RangDeClub.Elder).Sees<GestionFicheJoueur>("a-member").Closes();
        she.Clicks("pencil").Sees("clan-charter").Closes().Closes();
    }

    private static void Chat(Newcomer she)
    {
        she.Clicks("field").Types("Hello! Who needs pears?").Sees("clan-typing").Clicks(Texts.Send);
        she.Clicks(Texts.VipGiftButton).Sees("clan-gift", after: 0).Waits(3);
        she.ScrollsUpTo("icon-play").Clicks("icon-play").Sees<GestionFicheInfosCombat>("shared-match").Closes();
        she.Scrolls(-100).Sees("clan-chronicle");
    }

    private static void AskForCards(Newcomer she, TestClient[] mates)
    {
        she.Clicks(Texts.AskForCards).Sees<FicheDemandeCartes>("ask-for-cards", after: 2).Scrolls(-100);
        she.Clicks<CarteDeck>().Clicks(Texts.Ask).Sees("cards-asked", after: 1);

        var wanted = ModelInfoClub.info_club_chat[^1];
        she.ComesBack(after: TimeSpan.FromMinutes(10), meanwhile: () => Array.ForEach(mates[..3], Give));
        she.IsMetBy<GestionFicheNotifDon>("cards-received").Settles();

        void Give(TestClient mate)
        {
            mate.Change(player => player.AddCards(CardId.Fighter(wanted.info_demande!.no_carte), 1));
            mate.Act(ClanEvents.Give, ("ID_chat_event", wanted.id_chat_event), ("quantite_donnee", 1));
        }
    }

    private static bool IsAboutTheClan(Button button) => button.Name == "icon-info" && button.GetAbove<GestionItemsChat>() is null;
}
