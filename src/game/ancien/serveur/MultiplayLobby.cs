using Pellomar.Game.Shell;

namespace Pellomar.Game.Ancien;

/// <summary>Where a hosted game server waited between two matches.</summary>
public sealed class MultiplayLobby : AbsView
{
    public static MultiplayLobby? Instance { get; private set; }

    public override void StartView()
    {
        Log.Write("[MultiplayLobby] StartView");
        MultiplayUtilities.PartieEnded();
    }

    protected override void OnCreate()
    {
        Log.Write("[MultiplayLobby] Retour au Lobby");
        Instance = this;
        GameController.OnViewAwake(this);
        GC.Collect();
    }

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }
}

public static class MultiplayUtilities
{
    public static BaseA2S? A2S { get; set; }

    /// <summary>The server tells that both its seats are free.</summary>
    public static void PartieEnded()
    {
        Log.Write(A2S is null ? "PartieEnded A2S null" : "PartieEnded");
        A2S?.SetPlayers(0);
        A2S?.SetMaxPlayers(2);
    }
}
