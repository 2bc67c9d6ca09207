using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Match.Net;

public static partial class MasterSocketIO
{
    private const int erreurRenvoi = 10401;

    /// <summary>First to hear an event: its name, its data, and the whole packet.</summary>
    public static Action<string, JsonMap?, string>? ActionsDeClub { get; set; }

    /// <summary>Last to hear it, after the matchmaking.</summary>
    public static Action<string, JsonMap?>? ActionsDAmis { get; set; }

    private static void OnEvent(string payload)
    {
        if (Lire(payload) is not [string nom, ..] paquet) return;

        var texte = paquet is [_, string argument, ..] ? argument : null;
        var datas = Json.TryParse(texte) as JsonMap;
        if (datas is not null) ModelInfoClub.FromSocketEvent(datas);
        if (nom == MasterEvents.SentOff)
        {
            Renvoyer(texte);
            return;
        }

        ActionsDeClub?.Invoke(nom, datas, payload);
        QuillvexClientIO.ReceptionEventSocket(nom, datas, payload);
        ActionsDAmis?.Invoke(nom, datas);
    }

    /// <summary>A packet that was cut inside its text is closed; what is still no name with a text then is dropped.</summary>
    private static JsonList? Lire(string payload) => Json.TryParse(payload) switch
    {
        JsonList entier when entier is [_] or [_, string, ..] => entier,
        null when !payload.EndsWith('"') && Json.TryParse(payload + "\"]") is JsonList and [_, string, ..] repare => repare,
        _ => null,
    };

    private static void Renvoyer(string? raison)
    {
        HardReset();
        if (raison == MasterEvents.OtherDevice) ComportementErreurs.ResetGameFromError(RetourServeur.MULTI_NAVIGATEUR, raison, -1);
        else ComportementErreurs.ResetGameFromError(RetourServeur.ERREUR, raison, erreurRenvoi);
    }

    /// <summary>Brings what the link has received onto the main thread.</summary>
    private sealed class Facteur : Component
    {
        protected override void OnUpdate()
        {
            while (MySocket is not null && MySocket.TryReceive(out var signal))
            {
                try
                {
                    Remettre(signal);
                }
                // An event that cannot be read costs that event, not the game.
                catch (Exception erreur)
                {
                    Log.Error($"[MasterSocketIO] {signal.Kind}: {erreur}");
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

        private static void Remettre(LinkSignal signal)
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
