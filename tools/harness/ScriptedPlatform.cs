/*
 * Implements the game's account, push and social interfaces in memory, and runs each callback
 * before the call that received it returns. Sign-in state lives in the objects: the game service
 * gives out its id and alias only while connected, and the social network keeps a token that
 * logging in, logging out and a Delete query replace. Push events start with the caller of
 * Register or Touch and go straight to the subscribers.
 */
using Pellomar.Game.Web;

namespace Pellomar.Harness;

/// <summary>A game service on which that player signs in whenever asked to.</summary>
public sealed class ScriptedGameService(string account, string alias) : IGameService
{
    public bool IsAvailable => true;
    public bool IsConnected { get; private set; }
    public string? Id => IsConnected ? account : null;
    public string? Alias => IsConnected ? alias : null;

    public void Authenticate(Action<bool, string?> done)
    {
        IsConnected = true;
        done(true, null);
    }

    public void SignOut(Action<bool, string?> done)
    {
        IsConnected = false;
        done(true, null);
    }
}

/// <summary>A push service that gives the device an id when it is told to.</summary>
public sealed class ScriptedPush : IPushService
{
    public event Action<string, string>? Registered;

    public event Action<int>? Tapped;

    /// <summary>The notifications on screen.</summary>
    public HashSet<int> Shown { get; } = [];

    /// <summary>
    /// Without a subscriber the id is dropped, not kept for later, so subscribe first.
    /// </summary>
    public void Register(string id) => Registered?.Invoke(nameof(ScriptedPush), id);

    public void Touch(int notification) => Tapped?.Invoke(notification);

    public bool Init() => true;

    public void Hide(int notification) => Shown.Remove(notification);

    public void HideAll() => Shown.Clear();
}

/// <summary>A social network with one user and their friends, all known by their ids.</summary>
public sealed class ScriptedSocialNetwork(string user, params string[] friends) : ISocialNetwork
{
    public bool IsAvailable => true;
    public bool IsInitialized { get; private set; }
    public SocialToken? Token { get; private set; }

    /// <summary>The user grants all permissions but this one.</summary>
    public string? Declines { get; set; }
    public int FriendQueries { get; private set; }

    public void Init(Action done)
    {
        IsInitialized = true;
        done();
    }

    public void LogIn(IReadOnlyList<string> permissions, Action done)
    {
        // Grants add up: holding "a" and asking for "b" yields both. The filter covers the union,
        // so a permission declined later also disappears from earlier grants at the next log-in.
        Token = new(user, "token", [.. permissions.Union(Token?.Permissions ?? []).Where(permission => permission != Declines)]);
        done();
    }

    public void LogOut() => Token = null;

    public void Query(HttpMethod method, string node, IReadOnlyDictionary<string, string> parameters, Action<SocialReply> done)
    {
        // Tested first because the next branch needs a "fields" parameter, which a deletion may
        // lack.
        if (method == HttpMethod.Delete)
        {
            // Takes back all permissions but leaves a token, unlike LogOut.
            Token = new(user, "token", []);
            done(new(new() { ["success"] = true }));
        }
        else if (parameters["fields"].StartsWith("friends", StringComparison.Ordinal))
        {
            FriendQueries++;
            done(new(new() { ["friends"] = new JsonMap { ["data"] = new JsonList(friends.Select(Profile)) } }));
        }
        else
        {
            // The user's profile answers to "me"; other nodes must be listed friends, or the reply
            // carries an error.
            done(node == "me" ? new(Profile(user)) : friends.Contains(node) ? new(Profile(node)) : new(null, "unknown user"));
        }
    }

    private static JsonMap Profile(string id) => new() { ["id"] = id, ["first_name"] = "ami", ["last_name"] = id, ["locale"] = "fr_FR" };
}
