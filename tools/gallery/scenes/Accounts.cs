using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Gallery.Scenes;

/// <summary>What a phone's services would ask of the player, with scripted ones in their place.</summary>
public static class Accounts
{
    /// <summary>The game service knows another garden of the same player.</summary>
    public static SceneObject AccountFound()
    {
        var server = TestServer.Current;
        server.LogIn(SamplePlayer.InArena(2));
        server.Network.Next(Service.GameServiceLink).Answer(new() { ["action"] = 2, ["nom_du_joueur"] = "Basile" });
        ModelPrincipal.compte_link_game_center = "another-one";
        Platform.GameService = new ScriptedGameService("this-one", "Mirabelle");
        return Asking(() => ComportementsPlateforme.ConnectGameCenter(null));
    }

    /// <summary>The player connects the social network, but does not share the list of friends.</summary>
    public static SceneObject FriendsDeclined()
    {
        var server = TestServer.Current;
        server.LogIn(SamplePlayer.InArena(2));
        server.Network.Next(Service.Friends, FriendsRequest.LinkSocialNetwork).Answer([]);
        Platform.SocialNetwork = new ScriptedSocialNetwork("100001", "100002") { Declines = "user_friends" };
        return Asking(() => FacebookController.ConnectFB(
            () => FacebookController.GetFriends(null, askPermGetFriends: true, Texts.FriendsSocialConnection, force: true), force: true));
    }

    private static SceneObject Asking(Action begin)
    {
        NativeDialogs.CloseDialogs();
        begin();
        return new("accounts") { LoadingLayout.Create(0, out _), DialogManager.Create(1) };
    }
}
