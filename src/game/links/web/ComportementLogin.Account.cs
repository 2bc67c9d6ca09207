using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

public static partial class ComportementLogin
{
    /// <summary>
    /// Gives a player's account a new password, or null. Only the game's own server offers that: whoever holds its folder holds its
    /// accounts anyway, so a copy of the folder is all that a player has to keep.
    /// </summary>
    public static Func<int, string?>? RenewPassword { get; set; }

    /// <summary>The account is on the game's own server, which no other game can reach.</summary>
    public static bool IsOwnServer => RenewPassword is not null;

    /// <summary>
    /// Called before the device's account is given up, since it may be another server's. True when it has led to another folder, where
    /// nothing needs to be given up.
    /// </summary>
    public static Func<bool>? ChangeFolder { get; set; }

    /// <summary>For a password that is missing or refused. True when the device holds one that opens its account again.</summary>
    internal static bool RecoverAccount()
    {
        if (RenewPassword?.Invoke(PreferencesJoueur.no_joueur) is not { } password) return false;

        PreferencesJoueur.mdp = password;
        return true;
    }

    /// <summary>
    /// For an account that its server does not know. A backup may bring it back, there or in this folder: only the player gives it up.
    /// </summary>
    internal static void OfferToGiveUpAccount() => OfferNewAccount(
        Texts.GardenNotFoundTitle, RenewPassword is null ? Texts.GardenUnknownToServer : WithFolder(Texts.GardenMissingFromFolder));

    /// <summary>
    /// False, with a word to the player, when the device's account cannot be read: a login would make a new one in its place. Its files
    /// stay as they are until the player has decided.
    /// </summary>
    private static bool IsAccountReadable()
    {
        if (!PreferencesJoueur.IsAccountOutOfReach && !PreferencesJoueur.IsAccountDamaged) DeviceStore.AcceptDamage();

        if (PreferencesJoueur.IsAccountOutOfReach)
        {
            GameShell.Current?.Disconnect();
            WebScreens.Current?.ShowError(
                Texts.UnreadableAccountTitle, WithFolder(Texts.UnreadableAccountText), Texts.TryAgain, Restart);
            return false;
        }

        if (PreferencesJoueur.IsAccountDamaged)
        {
            OfferNewAccount(Texts.DamagedAccountTitle, WithFolder(Texts.DamagedAccountText));
            return false;
        }

        if (PreferencesJoueur.IsPasswordLost || PreferencesJoueur.IsPasswordOutOfReach) RecoverAccount();
        if (!PreferencesJoueur.IsPasswordLost) return true;

        OfferNewAccount(Texts.LostKeyTitle, Texts.LostKeyText);
        return false;
    }

    private static void OfferNewAccount(string title, string text)
    {
        GameShell.Current?.Disconnect();
        WebScreens.Current?.Ask(
            title, text, yes: (Texts.NewGarden, GiveUpAccount), no: (Texts.QuitGame, Device.Quit), force: true);
    }

    private static void GiveUpAccount()
    {
        if (ChangeFolder?.Invoke() == true)
        {
            PreferencesJoueur.ForgetKeyring();
        }
        else
        {
            DeviceStore.AcceptDamage();
            PreferencesJoueur.ResetAll();
        }

        Restart();
    }

    private static void Restart() => GameShell.Current?.ResetGame();

    private static string WithFolder(string text) => text.Replace("{dossier}", Path.GetFullPath(DataFolder.Path), StringComparison.Ordinal);
}
