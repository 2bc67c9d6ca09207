using Pellomar.Game.Home;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.App;

/// <summary>The one place that knows every room of the game.</summary>
public static class Wiring
{
    /// <summary>Before the first scene.</summary>
    public static void Install() => Maison.Installer(
        new SalleUtil(),
        new SalleParams(),
        new SalleModels(),
        new SalleWeb(),
        new SalleNet(),
        new SalleMaster(),
        new SalleSession(),
        new SalleFlow(),
        new SalleUi(),
        new SalleShell(),
        new SalleLooks(),
        new SalleHud(),
        new SalleHome());
}
