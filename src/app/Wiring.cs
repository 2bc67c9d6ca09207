using Pellomar.Engine;
using Pellomar.Game.Ancien;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Island;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Match3;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.App;

/// <summary>The one place that knows every room of the game.</summary>
public static class Wiring
{
    /// <summary>What a real server is handed, inside the game or alone.</summary>
    public static ServerOptions Server(string folder) => new()
    {
        Folder = folder,
        Log = line => Log.Write($"[server] {line}"),
        StartReferee = RefereeProcess.Starter(TimeProvider.System, Log.Write),
    };

    /// <summary>Before the first scene.</summary>
    public static void Install() => Maison.Installer(Rooms());

    /// <summary>For a process that only decides a match: no room with anything to show listens to it.</summary>
    public static void InstallRules() => Maison.Installer([.. Rooms().TakeWhile(room => room is not SalleUi)]);

    private static Salle[] Rooms() =>
    [
        new SalleUtil(),
        new SalleParams(),
        new SalleModels(),
        new SalleWeb(),
        new SalleNet(),
        new SalleMaster(),
        new SalleClubs(),
        new SalleSession(),
        new SalleFight(),
        new SalleFlow(),
        new SalleUi(),
        new SalleShell(),
        new SalleLooks(),
        new SalleHud(),
        new SalleLancement(),
        new SalleHome(),
        new SalleDeck(),
        new SalleShop(),
        new SalleBattle(),
        new SalleIsland(),
        new SalleMatch3(),
        new SalleAncien(),
        new SalleOuverture(),
        new SalleSocial(),
        new SalleClan(),
    ];
}
