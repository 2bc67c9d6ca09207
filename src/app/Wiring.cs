using Pellomar.Engine;
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Hud;
using Pellomar.Game.Island;
using Pellomar.Game.Looks;
using Pellomar.Game.Match3;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Older;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.App;

/// <summary>The one place that knows every module of the game.</summary>
public static class Wiring
{
    /// <summary>The options of a real server, inside the game or alone.</summary>
    public static ServerOptions Server(string folder) => new()
    {
        Folder = folder,
        Log = line => Log.Write($"[server] {line}"),
        StartReferee = RefereeProcess.Starter(TimeProvider.System, Log.Write),
    };

    /// <summary>Installs every module; to be called before the first scene.</summary>
    public static void Install() => GameModules.Install(Modules());

    /// <summary>For a process that only decides a match: no module with anything to show listens to it.</summary>
    public static void InstallRules() => GameModules.Install([.. Modules().TakeWhile(module => module is not UiModule)]);

    private static GameModule[] Modules() =>
    [
        new UtilModule(),
        new ParamsModule(),
        new ModelsModule(),
        new WebModule(),
        new NetModule(),
        new MasterModule(),
        new ClansModule(),
        new SessionModule(),
        new FightModule(),
        new FlowModule(),
        new UiModule(),
        new ShellModule(),
        new LooksModule(),
        new HudModule(),
        new LaunchModule(),
        new HomeModule(),
        new DeckModule(),
        new ShopModule(),
        new BattleModule(),
        new IslandModule(),
        new Match3Module(),
        new OlderModule(),
        new SocialModule(),
        new ClanModule(),
    ];
}
