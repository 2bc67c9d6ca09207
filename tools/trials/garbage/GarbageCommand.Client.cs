using System.Text;
using Pellomar.Game.Home;
using Pellomar.Game.Shell;
using Pellomar.Server;
using static Pellomar.Common.CustomOpCodes;

namespace Pellomar.Trials;

// The game gets what its server never says.
public sealed partial class GarbageCommand
{
    private const int pages = 5;

    private static byte[] Write(object? json) => Encoding.UTF8.GetBytes(Json.Write(json));

    /// <summary>One action of the game, of whose replies one is spoiled on its way.</summary>
    private void SpoilReplies(int due)
    {
        var isJourney = mutator.OneIn(6);
        var spared = isJourney ? mutator.Any([0, 1, 1, 1, 2]) : 0;
        tap.Tamper = (post, body) => spared-- == 0 && Json.TryParse(Encoding.UTF8.GetString(body)) is JsonMap reply
            ? Note($"reply to {post.Service.Key} {post.Form.RequestKind}", mutator.Either(reply, mutator.Value, Write))
            : body;
        Guard(mutator.Any(isJourney ? GameActions.Journeys : GameActions.Requests));
        randomPlayer.Wait(0.7f);
        Look();
        ComeHome();
        tap.Tamper = null;
        Do(() => MenuViewSprite.AfficheUnePage(sent % pages), seconds: 0.4f);
        Look();

        // Rules that were spoiled are kept, and would be blamed on all that follows.
        if (isJourney) Do(GameActions.StartWithoutRules);
    }

    /// <summary>Sends spoiled events of the master, some of them while an action of the player waits for its answer.</summary>
    private void SpoilEvents(int due)
    {
        for (var i = 0; i < Math.Min(due, burst); i++)
        {
            var (name, data) = mutator.AnyKind(tap.Heard.Select(Read), heard => heard.Name);
            var spoiled = mutator.Either(data, mutator.Value, changed => Write(new[] { name, Json.Write(changed) }));
            MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Clan);
            tap.Slip(Encoding.UTF8.GetString(Note($"event {name}", spoiled)));
            Do(mutator.OneIn(2) ? mutator.Any(GameActions.InAClan) : () => { }, seconds: 0.1f);
            if (mutator.OneIn(5)) Look();
        }

        Do(GameController.ResetGame);

        static (string Name, JsonMap Data) Read(string packet) =>
            Json.Parse(packet) is JsonList and [string name, string text] ? (name, Json.TryParse(text) as JsonMap ?? []) : ("", []);
    }

    /// <summary>One match. A spoiled message goes ahead of the true one, whose envelope then looks like a repetition.</summary>
    private void SpoilPackets(int due)
    {
        var goal = sent + due;
        middleman.FromReferee = (opCode, body) =>
            sent < goal && mutator.OneIn(Chances(opCode)) ? Note($"packet {opCode}", SpoilNews(opCode, body)) : null;
        PlayOnline();
        middleman.FromReferee = null;

        // The game may have given its match up.
        WaitForTheReferees();
        ComeHome();

        // What brings something onto the field is rare, and has the most to go wrong.
        static int Chances(CustomOpCodes opCode) =>
            opCode is GameServerAction_InstancierFruit or GameServerAction_InstancierTour or GameServerAction_StartPouvoirChampi ? 1 : 3;
    }

    private byte[] SpoilNews(CustomOpCodes opCode, byte[] body)
    {
        if (mutator.OneIn(20)) Look();
        if (opCode == CustomOpCodes.ClientAction_Ping)
            return mutator.Packet(
                body, SerializablePacket.FromBytes(body, new Common.ClientAction_Ping()), spoiled => Frame.Of(opCode, spoiled));

        var envelope = ServerEnvelope.FromBytes(body);
        SerializablePacket? packet = opCode switch
        {
            GameServerAction_DataPartie => new GameServer_DataPartie(),
            CustomOpCodes.GameServer_DeadIAs => new Common.GameServer_DeadIAs(),
            _ => DatasHelper.Create(opCode),
        };
        if (packet is not null) SerializablePacket.FromBytes(envelope.Body, packet);
        return mutator.Packet(envelope.Body, packet, spoiled => Frame.Of(opCode, (envelope with { Body = spoiled }).ToBytes()));
    }

    /// <summary>One replay.</summary>
    private void SpoilArchives(int due)
    {
        tap.Tamper = (post, body) => post.Is(Service.Match, "demande_replay")
            ? Note("archive", mutator.Either(ReplayArchive.FromBytes(body), SpoilRecords, archive => archive.ToBytes()))
            : body;
        Watch();
        tap.Tamper = null;

        void SpoilRecords(ReplayArchive archive)
        {
            for (var i = 0; i < 5; i++) mutator.Field(mutator.AnyKind(archive.Records, record => record.OpCode));
        }
    }
}
