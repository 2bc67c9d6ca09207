using Pellomar.Game.Models;

namespace Pellomar.Game.Web;

/// <summary>A desktop has no share sheet: what is to be shared goes to the clipboard.</summary>
public static class ComportementShare
{
    /// <summary>The shell tells the player.</summary>
    public static event Action? Copied;

    /// <summary>
    /// What newcomers need to play on this server; empty for the game's own. Without "https://", which would make a second link of the
    /// address: the page is the one to open.
    /// </summary>
    private static string TextForNewcomers =>
        ParamServeur.SharedAddress is { } address ? Texts.ShareWithNewcomers.Replace("{adresse}", address.Replace("https://", "")) : "";

    public static void ShareTextUsingShareSheet(string texte)
    {
        Clipboard.Text = texte;
        Copied?.Invoke();
    }

    /// <summary>
    /// Shares a link, with what newcomers need. One to the game's own server is not shared: nobody else can open it, and its address
    /// changes with the next start.
    /// </summary>
    public static void ShareURLUsingShareSheet(string texte, string url)
    {
        if (ComportementLogin.IsOwnServer && new Uri(url).IsLoopback) WebScreens.Current?.ShowLongMessage(Texts.GardenNotShareable);
        else ShareTextUsingShareSheet($"{texte} {TextForNewcomers} {url}".Trim());
    }
}
