namespace Pellomar.Server;

/// <summary>Where a player's device wants to be notified.</summary>
public sealed class PushAddress : IPlayerPart
{
    public static string Key => "push";

    public string? Id { get; set; }
}

/// <summary>What the client tells of its platform's services.</summary>
public sealed class PlatformService : Feature
{
    private const int pushIdLasts = 15 * 86400;
    private const int consistent = 0;

    protected override void Map(Routes routes)
    {
        routes.Map(Service.GameServiceLink, "1", Link);
        routes.Map(Service.Push, "1", KeepPushId);
    }

    // The id is the client's bare word, which we cannot check with any platform: it never opens or links an account.
    private static JsonMap Link(Request request) => new() { ["action"] = consistent };

    private static JsonMap KeepPushId(Request request)
    {
        request.Player.Part<PushAddress>().Id = request.Form.Text("notif_id", maxLength: 4096);
        return new() { ["next_maj_notif"] = request.Now + pushIdLasts };
    }
}
