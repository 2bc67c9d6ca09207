/*
 * Shares the small steps for sheets about other people. AssertNothingIsOpen also demands that
 * clicks and navigation are free, since a closed sheet may leave them blocked.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Ui;

namespace Pellomar.Tests.Game.Screens.Home.Social;

/// <summary>Margaux's home, with sheets about other people.</summary>
public abstract class AmongOthers : AtHome
{
    protected static void AssertNothingIsOpen()
    {
        Assert.Equal(0, Abs_Fiche.NbPopUps);
        Assert.True(MyClickRaycaster.IsOpen);
        Assert.False(HomeNavigation.CantCLickonItem);
    }

    /// <summary>
    /// Skips hidden items, which AllBelow may also return.
    /// </summary>
    protected Stage ClickFirst<T>(Abs_Fiche sheet) where T : Element =>
        Stage.Click(sheet.parentFiche.AllBelow<T>().First(item => item.ActiveInTree), thenWait: 1);

    protected Stage Close() => Stage.Click("close", thenWait: 1);
}
