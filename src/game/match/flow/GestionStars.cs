using Pellomar.Game.Match.Session;

namespace Pellomar.Game.Match.Flow;

public static class GestionStars
{
    /// <summary>A tower has fallen: a star for the side that brought it down, true for the player at this device.</summary>
    public static void AddStarTo(bool left)
    {
        if (PartieController.Stop || !MultiplayerEventsManager.IsGameServer) return;

        if (left) PartieController.StarP1++;
        else PartieController.StarP2++;
        PartieController.CheckAfterStar();
        EvenementsDePartie.GagnerEtoile(left);
    }
}
