/*
 * Gives the tests about other players their shared steps for clicking in a sheet, closing it and
 * checking that nothing is left open.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Ui;

namespace Pellomar.Tests.Game.Home.Social;

/// <summary>Margaux's home, with sheets about other people.</summary>
public abstract class ParmiLesAutres : AlAccueil
{
    protected static void AssertRienNEstOuvert()
    {
        Assert.Equal(0, Abs_Fiche.NbPopUps);
        Assert.True(MyClickRaycaster.Ouvert);
        Assert.False(HomeNavigation.CantCLickonItem);
    }

    /// <summary>
    /// Inactive elements are skipped; First throws when the sheet has no active T.
    /// </summary>
    protected Stage CliquerSurLePremier<T>(Abs_Fiche fiche) where T : Element =>
        Stage.Click(fiche.parentFiche.AllBelow<T>().First(chose => chose.ActiveInTree), thenWait: 1);

    protected Stage Fermer() => Stage.Click("fermer", thenWait: 1);
}
