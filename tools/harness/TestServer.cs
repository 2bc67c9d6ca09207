using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Harness;

/// <summary>
/// The real server for tests, gallery and trials: in memory, reached by a plain call, on the game's own clock. Making one plugs it into
/// the game and gives the game an empty device, so that nothing touches a real player's account.
/// </summary>
public sealed class TestServer : IDisposable
{
    private static TestServer? current;

    private readonly ServerOptions options;
    private ServerCore? core;

    /// <param name="folder">For one that must outlive a <see cref="Restart"/>.</param>
    /// <param name="limits">None by itself: in the game's time hours pass in a minute.</param>
    public TestServer(string? folder = null, bool hasFreeStore = true, int seed = 1, Rules? rules = null, LimitNumbers? limits = null)
    {
        options = new()
        {
            Folder = folder,
            Rules = rules ?? Rules.Default,
            Clock = Clock,
            Seed = seed,
            HasFreeStore = hasFreeStore,
            Limits = limits ?? LimitNumbers.None,
            Log = line => Log.Write($"[server] {line}"),
            StartReferee = (order, heard) => StartReferee!(order, heard),
        };
        StartReferee = RefereeProcess.Starter(Clock, Log.Write);
        Network = new(this);

        var language = DeviceStore.Settings.GetString("langue");
        DeviceStore.Forget();
        if (language.Length > 0) SetLanguage(language);

        current?.Dispose();
        current = this;
        PlugIn();
    }

    public static Uri Origin { get; } = new("http://127.0.0.1:5080/");

    /// <summary>The server in use, or a new one.</summary>
    public static TestServer Current
    {
        get
        {
            current?.PlugIn();
            return current ?? new();
        }
    }

    public StageClock Clock { get; } = new();

    public TestNetwork Network { get; }

    /// <summary>A real process that moves in step with <see cref="Clock"/>, unless a test puts another in.</summary>
    public StartReferee StartReferee { get; set; }

    /// <summary>The game's latest link to the master. Disposing of it cuts it.</summary>
    public MemoryLink? MasterLink { get; private set; }

    /// <summary>What the master says stays on its way to the game: the player acts on what was true a moment ago.</summary>
    public bool NewsIsLate { get; set; }

    public ServerCore Core => core ??= new(options);

    /// <summary>The language that the device is set to, for the next account.</summary>
    public static void SetLanguage(string language) => DeviceStore.Settings.Set("langue", language);

    /// <summary>Gives the device a new account, in any state, with the terms accepted. The game's next start logs it in.</summary>
    /// <param name="become">See <see cref="SamplePlayer"/>.</param>
    public int SignUp(Action<Player>? become = null)
    {
        var (id, password) = CreateAccount(become);
        PreferencesJoueur.no_joueur = id;
        PreferencesJoueur.mdp = password;
        DeviceStore.Settings.Set(ComportementLogin.TermsKey, 1);
        return id;
    }

    /// <summary>A new account, logged in before the call returns: the models are filled and requests pass.</summary>
    /// <inheritdoc cref="SignUp"/>
    public int LogIn(Action<Player>? become = null)
    {
        var id = SignUp(become);
        ModelJoueur.ResetStatic();
        ComportementLogin.LogIn();
        return id;
    }

    /// <summary>Changes the device's player on the server. The game learns of it by its next reply, or by <see cref="Refresh"/>.</summary>
    public void Change(Action<Player> change) => Core.Transact(work => change(work.Players[PreferencesJoueur.no_joueur]));

    public T Read<T>(Func<Player, T> read) => Core.Transact(work => read(work.Players[PreferencesJoueur.no_joueur]));

    /// <summary>The models hold the server's truth before the call returns.</summary>
    public void Refresh() => ControllerExternalData.SendActionAndWait(new PHP_Menu_Affiche());

    /// <summary>Another player, who asks the server without a game.</summary>
    public TestClient NewClient(Action<Player>? become = null)
    {
        var (id, password) = CreateAccount(become);
        var client = new TestClient(this, id, password);
        client.Ask(Service.Login, requestKind: null);
        return client;
    }

    /// <summary>Only what is on the disk remains.</summary>
    public void Restart()
    {
        core?.Dispose();
        core = null;
    }

    public void Dispose()
    {
        Restart();
        if (current == this) current = null;
    }

    private (int Id, string Password) CreateAccount(Action<Player>? become) => Core.Transact(work =>
    {
        var (player, password) = Accounts.Create(work, ControllerChargement.StartLanguage);
        become?.Invoke(player);
        return (player.Id, password);
    });

    private void PlugIn()
    {
        ModelPrincipal.Clock = Clock;
        MasterSocketIO.OpenLink = (_, _) => new DelayedLink(MasterLink = new(Core.Get<Master>()), this);
        ParamServeur.SetURLBase(new Uri(Origin, WebHost.ServicesPath).AbsoluteUri);
        if (ControllerExternalData.CreateHandler != Network.NewHandler) ControllerExternalData.CreateHandler = Network.NewHandler;
    }

    private sealed class DelayedLink(MemoryLink link, TestServer server) : IMasterLink
    {
        public void Emit(string name, string text) => link.Emit(name, text);

        public bool TryReceive(out LinkSignal signal)
        {
            signal = default;
            return !server.NewsIsLate && link.TryReceive(out signal);
        }

        public void Dispose() => link.Dispose();
    }
}
