using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Shop;

/// <summary>What the shop tells the other pages. Each listens from its <see cref="Salle.Brancher"/>.</summary>
public static class LiensDeLaBoutique
{
    /// <summary>The player has just become a VIP.</summary>
    public static Action? VipAchete { get; set; }
}
