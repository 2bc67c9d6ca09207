namespace Pellomar.Game.Web;

/// <summary>The platform's own accounts for players.</summary>
public interface IGameService
{
    bool IsAvailable { get; }
    bool IsConnected { get; }
    string? Id { get; }
    string? Alias { get; }

    /// <param name="done">Takes success and an error text.</param>
    void Authenticate(Action<bool, string?> done);

    /// <inheritdoc cref="Authenticate"/>
    void SignOut(Action<bool, string?> done);
}

public interface IPushService
{
    /// <summary>The provider's name, and this device's id with it.</summary>
    event Action<string, string> Registered;

    /// <summary>The player has touched the notification of that number.</summary>
    event Action<int> Tapped;

    /// <summary>False when it cannot start; otherwise <see cref="Registered"/> may follow.</summary>
    bool Init();

    void Hide(int notification);

    void HideAll();
}

public sealed record SocialToken(string User, string Value, IReadOnlyList<string> Permissions);

/// <summary>Without <paramref name="Result"/> the query has failed, or was cancelled.</summary>
public sealed record SocialReply(JsonMap? Result, string? Error = null);

public interface ISocialNetwork
{
    bool IsAvailable { get; }
    bool IsInitialized { get; }

    /// <summary>Null while nobody is signed in.</summary>
    SocialToken? Token { get; }

    void Init(Action done);

    void LogIn(IReadOnlyList<string> permissions, Action done);

    void LogOut();

    void Query(HttpMethod method, string node, IReadOnlyDictionary<string, string> parameters, Action<SocialReply> done);
}

/// <summary>Counts what players do.</summary>
public interface IAttribution
{
    /// <param name="onDeferredLink">For the link that led to the installation.</param>
    void Start(string appToken, Action<string> onDeferredLink);

    void Track(string eventToken, (string Currency, float Amount)? revenue = null);

    void SetPushToken(string id);
}

/// <summary>
/// The services that a phone has and a desktop lacks. By default they are not available; tests and the gallery put their own here.
/// </summary>
public static class Platform
{
    public static IGameService GameService { get; set; } = new NoService();

    public static IPushService Push { get; set; } = new NoService();

    public static ISocialNetwork SocialNetwork { get; set; } = new NoService();

    public static IAttribution Attribution { get; set; } = new LoggedAttribution();

    internal static void Forget()
    {
        GameService = new NoService();
        Push = new NoService();
        SocialNetwork = new NoService();
        Attribution = new LoggedAttribution();
    }

    private sealed class NoService : IGameService, IPushService, ISocialNetwork
    {
        private const string absent = "not available";

        public event Action<string, string> Registered { add { } remove { } }

        public event Action<int> Tapped { add { } remove { } }

        public bool IsAvailable => false;
        public bool IsConnected => false;
        public bool IsInitialized => false;
        public string? Id => null;
        public string? Alias => null;
        public SocialToken? Token => null;

        public void Authenticate(Action<bool, string?> done) => done(false, absent);

        public void SignOut(Action<bool, string?> done) => done(true, null);

        public bool Init() => false;

        public void Hide(int notification) { }

        public void HideAll() { }

        public void Init(Action done) => done();

        public void LogIn(IReadOnlyList<string> permissions, Action done) => done();

        public void LogOut() { }

        public void Query(HttpMethod method, string node, IReadOnlyDictionary<string, string> parameters, Action<SocialReply> done) =>
            done(new(null, absent));
    }

    /// <summary>Nothing leaves the machine.</summary>
    private sealed class LoggedAttribution : IAttribution
    {
        public void Start(string appToken, Action<string> onDeferredLink) { }

        public void Track(string eventToken, (string Currency, float Amount)? revenue) => Log.Write($"[Attribution] {eventToken} {revenue}");

        public void SetPushToken(string id) => Log.Write("[Attribution] new push token");
    }
}
