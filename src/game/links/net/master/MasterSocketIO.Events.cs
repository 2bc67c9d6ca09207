using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Net;

public static partial class MasterSocketIO
{
    private const int kickedError = 10401;

    /// <summary>First to hear an event: its name, its data, and the whole packet.</summary>
    public static Action<string, JsonMap?, string>? ClanActions { get; set; }

    /// <summary>Last to hear an event, after the matchmaking: its name and its data.</summary>
    public static Action<string, JsonMap?>? FriendActions { get; set; }

    private static void OnEvent(string payload)
    {
        if (Read(payload) is not [string name, ..] packet) return;

        var text = packet is [_, string argument, ..] ? argument : null;
        var data = Json.TryParse(text) as JsonMap;
        if (data is not null) ModelInfoClub.FromSocketEvent(data);
        if (name == MasterEvents.Kicked)
        {
            HandleKick(text);
            return;
        }

        ClanActions?.Invoke(name, data, payload);
        QuillvexClientIO.ReceptionEventSocket(name, data, payload);
        FriendActions?.Invoke(name, data);
    }

    /// <summary>Reads a packet: a name and perhaps a text, which is closed if it was cut off. Null for anything else.</summary>
    private static JsonList? Read(string payload) => Json.TryParse(payload) switch
    {
        JsonList whole when whole is [_] or [_, string, ..] => whole,
        null when !payload.EndsWith('"') && Json.TryParse(payload + "\"]") is JsonList and [_, string, ..] repaired => repaired,
        _ => null,
    };

    private static void HandleKick(string? reason)
    {
        HardReset();
        if (reason == MasterEvents.OtherDevice) ComportementErreurs.ResetGameFromError(RetourServeur.MULTI_NAVIGATEUR, reason, -1);
        else ComportementErreurs.ResetGameFromError(RetourServeur.ERREUR, reason, kickedError);
    }

    /// <summary>Brings what the link has received onto the main thread.</summary>
    private sealed class MessagePump : Component
    {
        protected override void OnUpdate()
        {
            while (MySocket is not null && MySocket.TryReceive(out var signal))
            {
                try
                {
                    Deliver(signal);
                }
                // An event that cannot be read costs that event, not the game.
                catch (Exception error)
                {
                    Log.Error($"[MasterSocketIO] {signal.Kind}: {error}");
                }
            }
        }

        /// <summary>The stage ends, and the program with it.</summary>
        protected override void OnDestroy()
        {
            IgnoreErrors = true;
            MySocket?.Dispose();
            MySocket = null;
        }

        private static void Deliver(LinkSignal signal)
        {
            switch (signal.Kind)
            {
                case LinkSignalKind.Connected:
                    OnConnect();
                    break;
                case LinkSignalKind.Event:
                    OnEvent(signal.Payload);
                    break;
                case LinkSignalKind.Disconnected:
                    OnDisconnect(signal.Payload);
                    break;
                default:
                    OnError(signal.Payload);
                    break;
            }
        }
    }
}
