namespace Pellomar.Game.Web;

/// <summary>A desktop has no share sheet: what is to be shared goes to the clipboard.</summary>
public static class ComportementShare
{
    /// <summary>The shell tells the player.</summary>
    public static event Action? Copie;

    public static void ShareTextUsingShareSheet(string texte)
    {
        Clipboard.Text = texte;
        Copie?.Invoke();
    }

    public static void ShareURLUsingShareSheet(string texte, string url) => ShareTextUsingShareSheet($"{texte} {url}".Trim());
}
