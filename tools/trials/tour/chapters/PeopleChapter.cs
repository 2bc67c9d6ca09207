/*
 * Goes through the social sheets from the home screen, closing each before the next is opened,
 * then watches a recorded match and comes home. The other side of the friendship is played by
 * OtherPlayers, whose friend sends a challenge that the player turns down.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Session;

namespace Pellomar.Trials;

/// <summary>The player's profile and letters, friends, the rankings, and the first match once more, as a replay.</summary>
public static class PeopleChapter
{
    public static void Play(Newcomer user)
    {
        user.Clicks("profile").Clicks(Texts.InboxTab).Sees<GestionFicheJoueur>("inbox");
        user.Clicks(Texts.ClansTab).Sees("inbox-of-the-clan").Clicks(Texts.Profile).Sees("profile").Closes();
        user.Clicks("level").Sees("level").Clicks(Texts.Close);

        user.Clicks("friends").Sees<GestionFicheAmis>("no-friends").Closes();
        // Asked for only after the empty list has been pictured; the sheet is then opened a second
        // time to show the friend.
        var friend = OtherPlayers.Friends()[0];
        user.Waits(1).Clicks("friends").Sees<GestionFicheAmis>("friends");
        user.Clicks<ItemPoto>().Sees<GestionFicheJoueur>("a-friend").Closes().Closes();
        friend.Act(FriendDuelEvents.Challenge, ("invite", ModelJoueur.IDJoueur), ("version", MasterEvents.Version));
        user.Sees("a-challenge", after: 1.5f).Clicks<Button>(IsTheBannersNo);

        user.Clicks("ranking").Sees<GestionFicheClassement>("ranking");
        user.Clicks(Texts.CountryRanking).Sees("ranking-of-the-country").Clicks(Texts.ClanRanking).Sees("ranking-of-clans").Closes();

        user.Clicks("history").Sees<GestionFicheHisto>("history").Clicks(Texts.Watch);
        // Waits until TempEcoule is past 35, so the picture shows a replay well under way and not
        // its opening.
        user.WaitsFor(() => Newcomer.IsInMatch).Clicks("speed").WaitsFor(() => MultiplayerEventsManager.TempEcoule > 35).Sees("replay");
        user.Clicks("exit").WaitsFor(() => Newcomer.IsHome).Settles();
    }

    /// <summary>
    /// Colour alone could match another red button, so the button must also sit inside the
    /// AfficheNotifTop.
    /// </summary>
    private static bool IsTheBannersNo(Button button) => button.Color == ButtonColor.Red && button.GetAbove<AfficheNotifTop>() is not null;
}
