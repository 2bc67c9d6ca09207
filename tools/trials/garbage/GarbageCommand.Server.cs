using System.Text;
using Pellomar.Game.Home;
using Pellomar.Game.Web;
using Pellomar.Server;
using static Pellomar.Common.CustomOpCodes;

namespace Pellomar.Trials;

// The attacker: a clan mate of the game's player, with an account and a session, on real sockets.
public sealed partial class GarbageCommand
{
    /// <summary>How many are sent between two actions of the game.</summary>
    private const int burst = 50;

    private const string islandFields = "cr_datass";

    private static readonly string[] identity = ["xml_id", "uid", "lid", "no_joueur", "mdp", "session"];

    private int formsServed;

    private TestClient Attacker => mates[0];

    private static byte[] Encode(JsonMap fields)
    {
        var form = new RequestForm();
        foreach (var (name, value) in fields) form.With(name, value as string ?? Json.Write(value));
        return Encoding.UTF8.GetBytes(form.Body);
    }

    private void SendForms(int due) => Attack(async attacker =>
    {
        for (var i = 0; i < Math.Min(due, burst); i++)
        {
            var (service, recorded) = mutator.AnyKind(tap.Forms, form => (form.Service, Unfold(form.Fields).GetString("service_demande")));
            var reply = await attacker.Post(service, new ByteArrayContent(Note($"form to {service.Key}", SpoilForm(recorded))));
            if ((Json.TryParse(reply) as JsonMap).GetValue("status") is "OK") formsServed++;

            // A spoiled login may have opened another session.
            if (service.IsLogin) Attacker.Ask(Service.Login, requestKind: null);
        }
    });

    /// <summary>The fields of a recorded form. The island sends its own as one JSON text, with a scrambled copy.</summary>
    private static JsonMap Unfold(JsonMap form) => Json.TryParse(form.GetString(islandFields)) as JsonMap ?? new(form);

    /// <summary>The attacker's own next form. Its identity is seldom what is spoiled: such a form reaches no service.</summary>
    private byte[] SpoilForm(JsonMap recorded)
    {
        var own = Attacker.Fields(requestKind: null);
        var fields = Unfold(recorded);
        foreach (var name in identity) fields.Remove(name);
        return mutator.OneIn(10)
            ? mutator.Either(Sign(fields), mutator.Value, Encode)
            : mutator.Either(fields, mutator.Value, spoiled => Encode(Sign(spoiled)));

        JsonMap Sign(JsonMap form)
        {
            foreach (var name in identity) form[name] = own[name];
            if (!recorded.ContainsKey(islandFields)) return form;

            var plain = Json.Write(form);
            var outer = new JsonMap(recorded)
            {
                [islandFields] = plain,
                ["cr_datas"] = Vigenere.CrypteVigenere(plain, own["xml_id"], limite: false),
            };
            foreach (var name in identity.Where(outer.ContainsKey)) outer[name] = own[name];
            return outer;
        }
    }

    private void SendEvents(int due) => Attack(async attacker =>
    {
        // Recording these would have started a duel.
        (string Name, string Text)[] consents =
        [
            (ClanEvents.AcceptDuel, """{"ID_chat_event": 20}"""),
            (FriendDuelEvents.Accept, Json.Write(new JsonMap { ["no_joueur_inviteur"] = account.Id })),
            (MasterEvents.Duel, Json.Write(new JsonMap
            {
                ["version"] = MasterEvents.Version,
                ["no_joueur_inviteur"] = Attacker.Id,
                ["no_joueur_invite"] = account.Id,
                ["ID_chat_event"] = 20,
            })),
        ];
        var isKnown = false;
        for (var i = 0; i < Math.Min(due, burst); i++)
        {
            var (name, text) = mutator.AnyKind(tap.Emitted.Concat(consents), emitted => emitted.Name);
            if (name == MasterEvents.Identity) await attacker.ConnectAnonymously();
            else if (!isKnown) await attacker.Connect();

            try
            {
                await attacker.Send(Note($"event {name}", SpoilEvent(name, text)));

                // A namespace that does not exist is refused, once all before it is done.
                await attacker.Send(Encoding.UTF8.GetBytes($"{SocketIOPackets.Connect}/probe,"));
                await attacker.Expect($"{SocketIOPackets.ConnectError}/probe,");
                isKnown = name != MasterEvents.Identity;
            }
            // The master may hang up on nonsense.
            catch (Exception error) when (RemotePlayer.IsCut(error))
            {
                isKnown = false;
            }
        }
    });

    /// <summary>The attacker acts through their own account, and aims at the game what the game has aimed at them.</summary>
    private byte[] SpoilEvent(string name, string text)
    {
        var data = Json.TryParse(text.Replace(account.Password, Attacker.Password, StringComparison.Ordinal)) as JsonMap;
        if (name == MasterEvents.Identity) data!["no_joueur"] = (long)Attacker.Id;
        if (name == FriendDuelEvents.Challenge) data!["invite"] = (long)account.Id;
        return mutator.Either(new JsonMap { [name] = data ?? (object)text }, mutator.Value, spoiled =>
        {
            var argument = spoiled.GetValueOrDefault(name);
            object?[] packet = [name, argument is JsonMap ? Json.Write(argument) : argument];
            return Encoding.UTF8.GetBytes(SocketIOPackets.Event + Json.Write(packet));
        });
    }

    /// <summary>One burst, and then the game must still be served.</summary>
    private void Attack(Func<RemotePlayer, Task> attack)
    {
        Attacker.Ask(Service.Login, requestKind: null);
        server.Core.Transact(work =>
        {
            var player = work.Players[Attacker.Id];
            var clan = work.Players[account.Id].Clan;
            Enrich(player);
            if (player.Clan == clan) return;

            server.Core.Get<Clans>().Update(work, player.Clan, room => room.Remove(room.Clan.Find(player.Id)!));
            server.Core.Get<Clans>().Update(work, clan, room => room.Enrol(player, Rank.Elder));
        });

        var before = Belongings();
        using var port = new LoopbackPort(server.Core);
        using var attacker = new RemotePlayer(Attacker) { Server = port.Address };
        try
        {
            Task.Run(() => attack(attacker)).GetAwaiter().GetResult();
        }
        catch (Exception error) when (error is OperationCanceledException or HttpRequestException)
        {
            (error is OperationCanceledException ? hangs : crashes).Add($"after {latest}: {error.Message}");
        }

        if (Belongings() != before) disturbances.Add($"by {latest} the player has {Belongings()} in place of {before}");
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Clan);
        Do(mutator.Any(GameActions.Requests));
        Look();

        string Belongings() => server.Read(player => $"{(player.Name, player.Clan, player.Gems, player.Flowers, player.Cups, player.Xp)}");
    }

    /// <summary>One match between the two.</summary>
    private void SendPackets(int due)
    {
        UdpRelay? line = null;
        ProtocolClient? seat = null;
        var goal = sent + Math.Min(due, 10 * burst);
        Meet(address =>
        {
            line ??= new(address.GetInt("game_server_port"), server.Clock)
            {
                Inject = datagram => sent < goal && mutator.OneIn(20) ? Note("datagram", mutator.Bytes(datagram)) : null,
            };
            if (seat is null or { IsDisconnected: true }) seat = new(line.Port, address.GetString("ticket")!, Attacker.Id);
            if (seat.IsConnected && sent < goal && RandomPlayer.IsPlaying && mutator.OneIn(2)) seat.Send(new Frame(SpoilPlay(seat)));
            line.Pump();
        });
        seat?.Dispose();
        line?.Dispose();
    }

    private byte[] SpoilPlay(ProtocolClient seat)
    {
        var (opCode, body) = mutator.AnyKind(plays, play => play.OpCode);
        SerializablePacket? packet = opCode switch
        {
            ClientAction_ClicStack => new ClientAction_ClickStack_Packet(),
            ClientAction_ClicPouvoirChampi => new GameServer_StartPouvoir(),
            CustomOpCodes.ClientAction_Ping => new Common.ClientAction_Ping(),
            ClientAction_SendEmote => new GameServer_AfficheEmote(),
            _ => null,
        };
        if (packet is not null) SerializablePacket.FromBytes(body, packet);

        // A play under an old number would only get its old answer.
        packet?.GetType().GetField(nameof(seat.IDAction))?.SetValue(packet, ++seat.IDAction);
        return Note($"packet {opCode}", mutator.Packet(body, packet, spoiled => Frame.Of(opCode, spoiled)));
    }
}
