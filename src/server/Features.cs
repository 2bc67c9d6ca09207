/*
 * Builds the set of features that a ServerCore hands to the schema when it opens the database,
 * then starts one by one and, where they are disposable, disposes in the same sequence.
 */
namespace Pellomar.Server;

/// <summary>The one place that knows every feature of the server. Their hooks run in this order.</summary>
internal static class Features
{
    /// <summary>
    /// ServerCore.Get looks a feature up by type with Single, so a type that is missing, listed
    /// twice or also matched by a listed subclass makes that lookup throw.
    /// </summary>
    public static Feature[] Create() =>
    [
        new LoginService(),

        new TextsService(),

        new MenuService(),
        new CardsService(),

        new PotsService(),

        new ShopService(),
        new VipService(),
        new IslandService(),

        new MatchService(),

        new RewardsService(),
        new SeasonsService(),

        new Master(),
        new Referees(),
        new Matchmaker(),
        new Duels(),
        new Archives(),

        new Clans(),
        new BotPlayers(),
        new ClanService(),
        new ClanAdmission(),
        new ClanRanks(),
        new ClanChat(),
        new ClanDuels(),
        new ClanChest(),
        new Donations(),

        new Friends(),
        new FriendDuels(),
        new Rankings(),
        new Notifications(),
        new Mailbox(),

        new PlatformService(),
    ];
}
