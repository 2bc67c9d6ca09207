namespace Pellomar.Game.Models;

public static class ClanLogo
{
    /// <summary>A clan's badge, sent as [background, icon]; 0 for what is missing.</summary>
    public static (int Background, int Icon) GetLogo(this JsonMap? map, string key) =>
        map.GetListInt(key) is { } logo ? (logo.ElementAtOrDefault(0), logo.ElementAtOrDefault(1)) : default;
}
