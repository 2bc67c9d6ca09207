using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Shop;

/// <summary>What the shop tells the other pages. Each listens from its <see cref="GameModule.Wire"/>.</summary>
public static class ShopHooks
{
    /// <summary>The player has just become a VIP.</summary>
    public static Action? VipBought { get; set; }
}
