/*
 * Shows how many seats of a game server are taken. StartView has MultiplayUtilities reset the
 * counts, then starts ShowPlayerCount, which reads them from the shared A2S and schedules itself
 * again. Without an A2S the lobby still runs, but shows no count.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Older;

/// <summary>Where a hosted game server waited between two matches.</summary>
public sealed class MultiplayLobby : AbsView
{
    private const float VerificationDelay = 0.1f;

    private readonly TextPlate places = TextPlate.Cream("", Theme.SectionText);

    public static MultiplayLobby? Instance { get; private set; }

    /// <summary>The whole scene: the two queens doze beside the count of the seats that are taken.</summary>
    public static SceneObject Create()
    {
        var lobby = new MultiplayLobby();
        var canvas = MenuViewSprite.CreateCanvas("lobby", out var screen);
        screen.With(new Image("backgrounds/battle").FillParent(), new Column(Theme.BigGap)
        {
            TextPlate.Signboard(Texts.WaitingForPlayers),
            Icons.Create("home/island", 760),
            new Row(Theme.BigGap) { Icons.Create("emotes/blue-sleep", 220), lobby.places, Icons.Create("emotes/red-sleep", 220) },
        });
        // The view joins the canvas after its plate has been placed on the screen.
        canvas.Add(lobby);
        return canvas;
    }

    public override void StartView()
    {
        Log.Write("[MultiplayLobby] StartView");
        // The reset comes before the first count, which therefore reads 0 of 2 when an A2S is set.
        MultiplayUtilities.PartieEnded();
        ShowPlayerCount();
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

    private void ShowPlayerCount()
    {
        // Null as long as no A2S has been set; the plate is then hidden, and appears at a later
        // round once there is one.
        var server = MultiplayUtilities.A2S?._ServerInfo._Data;
        places.Active = server is not null;
        if (server is not null) places.Text = $"{TextPresets.Number(server.Players)} / {TextPresets.Number(server.MaxPlayers)}";
        // Nothing announces a change of the counts, so they are polled.
        After(VerificationDelay, ShowPlayerCount);
    }
}

public static class MultiplayUtilities
{
    public static BaseA2S? A2S { get; set; }

    /// <summary>Announces that both seats of this game server are free.</summary>
    public static void PartieEnded()
    {
        Log.Write(A2S is null ? "PartieEnded A2S null" : "PartieEnded");
        // Both calls are skipped when A2S is null; the log line above tells which case it was.
        A2S?.SetPlayers(0);
        A2S?.SetMaxPlayers(2);
    }
}
