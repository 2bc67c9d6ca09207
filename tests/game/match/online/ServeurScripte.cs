using System.Net;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Trials;
using static Pellomar.Common.CustomOpCodes;

namespace Pellomar.Tests.Game.Match.Online;

/// <summary>
/// A game server that lets the game's own client in as the guest, answers its pings, and else says only what a test tells it to.
/// </summary>
public sealed class ServeurScripte : IDisposable
{
    private readonly Stage stage = new();
    private readonly ServerSocketTrelk socket = new(IPAddress.Loopback, port: 0) { Admits = _ => true };
    private readonly List<IIncommingMessage> entendu = [];
    private readonly int debut;
    private IPeer? joueur;
    private int enveloppes;

    /// <param name="dejaJoue">Seconds for which the match has run when the player comes.</param>
    public ServeurScripte(RefereeOrder ordre, int dejaJoue = 0, int no_joueur = 2)
    {
        ModelPrincipal.Horloge = new HorlogeDeScene();
        debut = (int)Heure - dejaJoue;
        socket.Connected += (peer, _) =>
        {
            joueur = peer;
            peer.MessageReceived += message => Entendre(message, ordre);
        };
        HeadlessClient.Join(socket.Port, RefereeOrders.GuestTicket, no_joueur);
        Avancer(1.5f);
    }

    /// <summary>Seconds by which its clock is ahead of the device's.</summary>
    public int Avance { get; set; } = 1000;

    /// <summary>Not even pings are answered.</summary>
    public bool Muet { get; set; }

    public bool JoueurConnecte => joueur is { IsConnected: true };

    /// <summary>The time of the match, as the server counts it.</summary>
    public double Temps => Heure - debut;

    private double Heure => ModelPrincipal.GetTimeStampSec() + Avance;

    public List<IIncommingMessage> Recus(CustomOpCodes opCode) => entendu.FindAll(message => message.OpCode == (short)opCode);

    /// <summary>Stamped with the server's time, unless it has one.</summary>
    public ServeurScripte Dire(ActionHistorique evenement)
    {
        if (evenement.TempsEcoule == 0) evenement.TempsEcoule = Temps;
        return Dire(evenement.OpCode, evenement.ToBytes());
    }

    public ServeurScripte Dire(CustomOpCodes opCode, byte[] corps, int? enveloppe = null)
    {
        var pli = new ServerEnvelope(mustvalidate: enveloppe is not null, enveloppe ?? ++enveloppes, corps);
        joueur!.SendMessage(MessageHelper.Create((short)opCode, pli.ToBytes()), DeliveryMethod.AllCostDelivery);
        return this;
    }

    public void Raccrocher() => joueur!.Disconnect("cut");

    public void Avancer(float secondes)
    {
        for (var reste = (int)MathF.Round(secondes * 60); reste > 0; reste--)
        {
            socket.Receive();
            socket.Flush(Time.FrameDelta);
            stage.Step();
        }
    }

    public void Dispose()
    {
        socket.Dispose();
        stage.Dispose();
        MultiplayerEventsManager.Reset();
    }

    private void Entendre(IIncommingMessage message, RefereeOrder ordre)
    {
        entendu.Add(message);
        switch ((CustomOpCodes)message.OpCode)
        {
            case ClientAction_SendIDJ:
                Dire(GameServerAction_DataPartie, new GameServer_DataPartie { json_string = ordre.SetUp, json_version = "{}" }.ToBytes());
                break;
            case ClientAction_ValideDataPartie:
                Dire(GameServerAction_StartGame, EndianBinaryWriter.Collect(vers => vers.Write(debut + 184)));
                break;
            case CustomOpCodes.ClientAction_Ping when !Muet:
                var ping = message.Deserialize(new ClientAction_Ping());
                ping.Server_ResponseTime = Heure;
                joueur!.SendMessage(message.OpCode, ping);
                break;
        }
    }
}
