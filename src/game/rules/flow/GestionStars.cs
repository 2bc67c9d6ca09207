using Pellomar.Game.Session;

namespace Pellomar.Game.Flow;

public static class GestionStars
{
    /// <summary>A tower has fallen: a star for the side that brought it down, true for the player at this device.</summary>
    public static void AddStarTo(bool left)
    {
        if (PartieController.Stop || !MultiplayerEventsManager.IsGameServer) return;

        if (left) PartieController.StarP1++;
        else PartieController.StarP2++;
        MultiplayerEventsManager.SendScore();
        PartieController.CheckAfterStar();
        MatchEvents.WinStar(left);
    }

    /// <summary>Takes over the stars of both sides from the device that decides the match.</summary>
    public static void UpdateScore(int starP1, int starP2)
    {
        var isForMe = starP1 != PartieController.StarP1;
        var isForOpponent = starP2 != PartieController.StarP2;
        PartieController.StarP1 = starP1;
        PartieController.StarP2 = starP2;
        if (isForMe) MatchEvents.WinStar(true);
        if (isForOpponent) MatchEvents.WinStar(false);
    }
}
