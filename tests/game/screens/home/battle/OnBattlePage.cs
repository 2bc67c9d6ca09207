/*
 * Gives tests a home opened on the battle page, with helpers to change the player, tap through a
 * pot's opening and check that no lock remains.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Battle;

/// <summary>Margaux's battle page.</summary>
public abstract class OnBattlePage : AtHome
{
    /// <summary>Enters, and waits until Play and the arena listen.</summary>
    protected Stage Arrive(Action<Player>? player = null) => EnterHome(player: player).Advance(1);

    protected void BecomeVip()
    {
        // VIP time ends one day (86400 seconds) from now on the server; the refresh and the view
        // update then carry it to the model and the page.
        Server.Change(player => player.VipUntil = ModelPrincipal.GetTimeStamp() + 86400);
        Server.Refresh();
        GameController.UpdateView();
        Assert.True(ModelJoueur.IsVIP);
    }

    /// <summary>Taps through the opening that has begun.</summary>
    protected void Collect()
    {
        // Without this check the loop would pass silently when no opening has begun.
        Assert.True(AnimationOuverturePot.IsInProgress);
        for (var taps = 0; taps < 300 && AnimationOuverturePot.IsInProgress; taps++) ClickBeside();
        Stage.Advance(2);
    }

    protected static void AssertEverythingResponds() =>
        Assert.Equal((true, 0, false), (MyClickRaycaster.IsOpen, Abs_Fiche.NbPopUps, HomeNavigation.CantCLickonItem));
}
