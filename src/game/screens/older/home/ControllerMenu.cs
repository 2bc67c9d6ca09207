using Pellomar.Game.Web;

namespace Pellomar.Game.Older;

/// <summary>What the buttons of the older home do.</summary>
public static class ControllerMenu
{
    private const string sampleUrl = "https://pellomar.example/";

    public static MenuView? vue { get; private set; }

    /// <param name="instance">Null when the view goes.</param>
    public static void Init(MenuView? instance) => vue = instance;

    public static void LaunchJeu() => ActionsJeu.AfficheJeu();

    public static void LaunchJeuOffline() => ActionsJeu.AfficheJeuOffline();

    public static void ActionPTestShare() => ComportementShare.ShareURLUsingShareSheet("texte du message a partager", sampleUrl);
}
