namespace Pellomar.Game.Models;

public static class LogoDeClub
{
    /// <summary>A clan's badge, sent as [background, icon]; 0 for what is missing.</summary>
    public static (int Fond, int Icone) GetLogo(this JsonMap? dico, string cle) =>
        dico.GetListInt(cle) is { } logo ? (logo.ElementAtOrDefault(0), logo.ElementAtOrDefault(1)) : default;
}
