using Pellomar.Game.Shell;

namespace Pellomar.Game.Home.Clan;

/// <summary>The pictures of banners in the order of the picker, where two backgrounds have changed places.</summary>
public static class GetterFagnon
{
    public static int getNbFonds => HelperImageFagnons.BackgroundCount;

    /// <summary>Without the last one, which is blank and would leave a hole in the carousel.</summary>
    public static int getNbIcones => HelperImageFagnons.IconCount - 1;

    /// <summary>From a background's number to its place in the picker, and back.</summary>
    public static int SwapPlaces(int background) => background switch { 19 => 29, 29 => 19, _ => background };

    public static string? GetFondByIndex(int index) => HelperImageFagnons.GetFagnonFond(SwapPlaces(index));

    public static string? GetIconeByIndex(int index) => HelperImageFagnons.GetFagnonIcone(index);
}
