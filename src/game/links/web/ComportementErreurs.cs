/*
 * Turns an error that stops the game into a dialog and decides what its button does. The overloads
 * all lead to the one that takes an outcome, which logs, disconnects, notes the time, settles the
 * id and outcome, may send a report, and then calls Display. Display takes its words from
 * GetDialogTexts and hands Continue to the button, which quits, does nothing, opens the store,
 * shows the dialog again or restarts. PreventResetGame is the latch between errors: while it is
 * set, a further one is logged and goes no further.
 */
using System.Globalization;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ModelPrincipal;

namespace Pellomar.Game.Web;

/// <summary>Where every error ends that the game cannot go on from: it disconnects, says what happened, and starts again.</summary>
public static class ComportementErreurs
{
    /// <summary>
    /// When the last error passed the latch, whatever its outcome; Continue reads it only for
    /// JEU_FERME.
    /// </summary>
    private static int time_maintenance;

    /// <inheritdoc cref="MyException.PreventResetGame"/>
    public static bool PreventResetGame { get => MyException.PreventResetGame; set => MyException.PreventResetGame = value; }

    /// <summary>The web service answers, and the match does not.</summary>
    public static void ShowPopupGameServerError() => ResetGameFromError(RetourServeur.GAME_SERVER_ERROR, null, -1);

    public static void ResetGameFromError(int IDError) => ResetGameFromError(null, IDError);

    /// <summary>
    /// With ERREUR, the id alone picks the dialog: one without an arm of its own in GetDialogTexts
    /// gets the general error text.
    /// </summary>
    public static void ResetGameFromError(string? message, int IDError) => ResetGameFromError(RetourServeur.ERREUR, message, IDError);

    public static void ResetGameFromError(RetourServeur cas, string? message_debug, int IDError)
    {
        // Logged ahead of the latch, so that errors which open no dialog still leave a trace.
        Log.Error($"[ComportementErreur] ResetGameFromError : cas:{cas} - internetReachability:{DeviceInfo.IsNetworkReachable}"
            + $" - message:{message_debug}");
        if (PreventResetGame) return;

        // Set before disconnecting, so that an error raised by the disconnection itself stops at
        // the check above instead of opening a second dialog.
        PreventResetGame = true;
        GameShell.Current?.Disconnect();
        time_maintenance = GetTimeStamp();
        // -1 stands for no id. It is replaced before the report and the dialog, which both use the
        // id: ShowPopupGameServerError passes -1, and the player sees UNDEFINED's number.
        if (IDError == -1) IDError = ListeErreurs.UNDEFINED;
        // Changed before the report and the dialog, so a club timeout is shown as a missing reply,
        // and its button restarts.
        if (IDError == ListeErreurs.CLUB_TIMEOUT) cas = RetourServeur.NO_INTERNET;

        // What may be a fault of ours goes into the report.
        if (cas is <= RetourServeur.WRONG_XML or RetourServeur.ERREUR or RetourServeur.GAME_SERVER_ERROR)
            MyException.Report(message_debug, IDError, resetGame: false, cas);
        Display(cas, IDError, message_debug);
    }

    internal static void Forget() => time_maintenance = 0;

    private static void Display(RetourServeur outcome, int id, string? detail = null)
    {
        var (title, text, button) = GetDialogTexts(outcome, id);
        // A null detail simply removes {fichier} from the text. The button keeps the outcome and
        // id as they were settled here.
        WebScreens.Current?.ShowError(
            title,
            text.Replace("{id_erreur}", id.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal)
                .Replace("{fichier}", detail, StringComparison.Ordinal),
            button,
            () => Continue(outcome, id));
    }

    /// <summary>
    /// The arms are tried in order. Ids come first, so a refused certificate gets its own text
    /// under any outcome; for JEU_FERME, the short maintenance must precede the general arm.
    /// </summary>
    private static (string Title, string Text, string Button) GetDialogTexts(RetourServeur outcome, int id) => outcome switch
    {
        _ when id == ListeErreurs.CERTIFICATE_REFUSED => (Texts.UnknownServerTitle, Texts.UnknownServerText, Texts.TryAgain),
        _ when id == ListeErreurs.SERVER_UNREACHABLE => NoReply,
        _ when id == ListeErreurs.NO_KEYRING => (Texts.KeyringTitle, Texts.KeyringText, Texts.TryAgain),
        _ when id == ListeErreurs.UNREADABLE_SAVE =>
            (Texts.UnreadableSaveTitle, $"{Texts.UnreadableSaveText}\n\n{Path.GetFullPath(DataFolder.Path)}", Texts.QuitGame),
        _ when id == ListeErreurs.UNREADABLE_RULES => (Texts.UnreadableRulesTitle, Texts.UnreadableRulesText, Texts.QuitGame),
        _ when id == ListeErreurs.NO_SERVER_ADDRESS => (Texts.NoServerAddressTitle, Texts.NoServerAddressText, Texts.QuitGame),
        _ when id == ServerReply.DiskFull => (Texts.ErrorTitle, Texts.DiskFull, Texts.ErrorButton),
        RetourServeur.SESSION_LOST => (Texts.SessionTitle, Texts.SessionText, Texts.SessionButton),
        RetourServeur.JEU_FERME when IsMaintenanceShort => (Texts.ShortMaintenanceTitle, Texts.ShortMaintenanceText, Texts.Ok),
        RetourServeur.JEU_FERME when EtatJeu == ServerReply.NobodyNew =>
            (Texts.NobodyNewTitle, Texts.NobodyNewText, Texts.ErrorButton),
        RetourServeur.JEU_FERME => (Texts.MaintenanceTitle, Texts.MaintenanceText, Texts.MaintenanceButton),
        RetourServeur.MULTI_NAVIGATEUR => (Texts.OtherDeviceTitle, Texts.OtherDeviceText, Texts.OtherDeviceButton),
        RetourServeur.WRONG_VERSION => (Texts.VersionTitle, Texts.VersionText, IsStorePageKnown ? Texts.VersionButton : Texts.ErrorButton),
        RetourServeur.GAME_SERVER_ERROR => (Texts.SilentMatchTitle, Texts.SilentMatchText, Texts.TryAgain),
        RetourServeur.NO_INTERNET => NoReply,
        RetourServeur.JOUEUR_SUSPENDU => (Texts.SuspendedTitle, Texts.SuspendedText, Texts.Close),
        _ => (Texts.ErrorTitle, Texts.ErrorText, Texts.ErrorButton),
    };

    /// <summary>
    /// The labels in GetDialogTexts promise what happens here, so change the two together.
    /// </summary>
    private static void Continue(RetourServeur outcome, int id)
    {
        switch (outcome)
        {
            case RetourServeur.JOUEUR_SUSPENDU:
                return;

            case RetourServeur.ERREUR
                when id is ListeErreurs.UNREADABLE_SAVE or ListeErreurs.UNREADABLE_RULES or ListeErreurs.NO_SERVER_ADDRESS:
                Device.Quit();
                return;

            // Refused at its very first request, the game knows no page yet: it can only try again.
            case RetourServeur.WRONG_VERSION when IsStorePageKnown:
                // The game runs on behind the store, so the latch is released for later errors.
                PreventResetGame = false;
                ComportementsPlateforme.OpenMyAppInStore();
                // The action is Restart, not Continue, which would open the store again at the
                // second press.
                WebScreens.Current?.ShowError(Texts.VersionTitle, Texts.VersionText, Texts.ErrorButton, Restart);
                return;

            // Pressed too soon: the server is still closed.
            case RetourServeur.JEU_FERME when GetTempsPasseFrom(time_maintenance) < (IsMaintenanceShort ? 15 : 30):
                // The time is not renewed, so waiting counts from the error itself: in a short
                // maintenance, a press after 10 shows the dialog again, and one after 15 restarts.
                Display(outcome, id);
                return;

            default:
                Restart();
                return;
        }
    }

    /// <summary>The server's fault or the network's, as far as the device can tell.</summary>
    private static (string Title, string Text, string Button) NoReply => DeviceInfo.IsNetworkReachable
        ? (Texts.SilentServerTitle, Texts.SilentServerText + ServerName, Texts.SilentServerButton)
        : (Texts.NetworkTitle, Texts.NetworkText, Texts.TryAgain);

    /// <summary>The server's address, below the text: it may be mistyped. Empty for the game's own server, which has none.</summary>
    private static string ServerName => ParamServeur.SharedAddress is { } address ? $"\n\n{new Uri(address).Authority}" : "";

    private static bool IsMaintenanceShort => EtatJeu == 1;

    /// <summary>
    /// Decides both the button's label and its action: without an address, WRONG_VERSION falls
    /// through to a restart.
    /// </summary>
    private static bool IsStorePageKnown => ParamServeur.URL_GOOLE_PLAY_STORE is not null;

    private static void Restart() => GameShell.Current?.ResetGame();
}
