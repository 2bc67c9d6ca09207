using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>What to do about the platform account: 0 nothing, 1 to 3 ask the player, -1 start again.</summary>
public static class FromSyncGameCenter
{
    public static int action { get; private set; }
    public static int nouveau_no_joueur { get; private set; }

    /// <summary>The password of the account to switch to, on its way to the secret store.</summary>
    public static string? nouveau_mdp { get; private set; } = "";
    public static string? nom_du_joueur { get; private set; } = "";

    public static RetourServeur PaseDatas(JsonMap jsonobject)
    {
        if (jsonobject.GetDictionary("CLIENT__sync_game_center") is not { } sync) return RetourServeur.ACTION_NON_VALIDE;

        action = sync.GetInt("action");
        nouveau_no_joueur = sync.GetInt("nouveau_no_joueur");
        nouveau_mdp = sync.GetString("nouveau_mdp");
        nom_du_joueur = sync.GetString("nom_du_joueur");
        if (action == 0 && sync.GetString("joueur_nom") is { Length: > 0 } name) ModelJoueur._nom = name;
        return RetourServeur.SUCCESS;
    }

    public static void Reset()
    {
        action = 0;
        nouveau_no_joueur = 0;
        nouveau_mdp = "";
        nom_du_joueur = "";
    }
}
