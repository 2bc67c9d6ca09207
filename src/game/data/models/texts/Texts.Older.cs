/*
 * Gives names to the texts 2620 to 2633 and 2900 to 2904, looked up at each read. They come from
 * the loaded document alone, so it must hold these numbers: for a missing one GetTexte returns a
 * marker such as "!!NOT DEFINED 2900", which would stand on the screen as a caption.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Texts
{
    public static string NothingHere => GetTexte(2620);
    public static string TrySharing => GetTexte(2621);
    public static string OldHomeLevelUp => GetTexte(2622);
    public static string FormOk => GetTexte(2623);
    public static string OldHomeNewClan => GetTexte(2624);
    public static string NameField => GetTexte(2625);
    public static string LogoField => GetTexte(2626);
    public static string DescriptionField => GetTexte(2627);
    public static string CupsField => GetTexte(2628);
    public static string OpenField => GetTexte(2629);
    public static string OldHomeStartMatch => GetTexte(2630);
    public static string OldHomeWriteToUs => GetTexte(2631);
    public static string SubjectField => GetTexte(2632);
    public static string MessageField => GetTexte(2633);
    public static string WaitingForPlayers => GetTexte(2900);
    public static string TellOfTheGarden => GetTexte(2901);
    public static string OldHomeMushroomBed => GetTexte(2902);
    public static string NewBoard => GetTexte(2903);
    public static string OtherScenery => GetTexte(2904);
}
