/*
 * Opens the settings and the sheets behind them, then idles past the inactivity limit, reconnects
 * and reads the support's reply.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Web;

namespace Pellomar.Trials;

/// <summary>The settings and what lies behind them; then the player leaves the game alone for a while.</summary>
public static class SettingsChapter
{
    public static void Play(Newcomer user)
    {
        user.Clicks("settings-button").Sees<GestionFicheSettings>("settings");
        // The button is found by the name of the player's current language, so the click works
        // whichever language is set.
        user.Clicks(ModelLangue.GetNameByIso2(ModelJoueur.Langue)).Sees<GestionFicheChoixLangue>("languages").Closes();
        user.Clicks(Texts.ChangeName).Sees<GestionFicheChangementPseudo>("another-name").Closes();
        user.Clicks(Texts.ContactUs).Sees("support", after: 1).Closes();
        user.Presses(Key.Back).Sees<GestionFicheQuitterJeu>("quit").Clicks(Texts.No);

        OtherPlayers.Inbox();
        user.Sees("asleep", after: InactivityChecker.TIME_BEFORE_DECO + 1).Clicks(Texts.InactiveButton, then: 0);
        // Home must be seen to go first; otherwise the second wait could be met by the old home
        // screen.
        user.WaitsFor(() => !Newcomer.IsHome).WaitsFor(() => Newcomer.IsHome).Settles();
        user.Clicks("settings-button").Clicks(Texts.SupportHasReplied).Sees("support-letters", after: 1).Closes();
    }
}
