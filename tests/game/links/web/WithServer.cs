using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Tests.Game.Links.Web;

/// <summary>The web client on a stage, with the real server; in place of the shell, one that only logs in again and counts.</summary>
public abstract class WithServer : FreshModels, IGameShell
{
    private readonly IGameShell? shell;

    protected WithServer()
    {
        // Not in the field's initialiser: that runs before the base has wired the modules, when this is the first test of all.
        shell = GameShell.Current;
        GameShell.Current = this;
    }

    public bool IsDisconnected { get; private set; }

    protected Stage Stage { get; } = new();

    protected TestNetwork Line => Server.Network;

    protected int Resets { get; private set; }

    protected int Logins { get; private set; }

    protected bool HasBanner { get; private set; }

    protected static string? Dialog => NativeDialogs.Current?.Title;

    public void ResetGame()
    {
        Resets++;
        Disconnect();
        Start();
    }

    public void Disconnect()
    {
        IsDisconnected = true;
        GameModules.Disconnect();
    }

    public void HideLoader() { }

    public void ShowNetworkError(bool visible) => HasBanner = visible;

    public override void Dispose()
    {
        base.Dispose();
        GameShell.Current = shell;
        GC.SuppressFinalize(this);
    }

    protected void Start()
    {
        foreach (var (_, act) in new WebModule().Reset) act();
        ComportementLogin.Start(_ =>
        {
            Logins++;
            IsDisconnected = false;
        });
    }

    /// <summary>Long enough for a few requests and one re-post.</summary>
    protected void WaitASecond() => Stage.Advance(1);
}
