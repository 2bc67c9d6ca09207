/*
 * Pins down the bytes of packets, archives, envelopes and message frames, so that a change of the
 * wire format shows up here. One table pairs packets with their bytes in hex; it is used for
 * writing, reading back and cutting short, and its events also fill the archive test. Hex turns
 * the readable text into bytes, and On gives the actions the common values that the header
 * constant spells out.
 */
using Pellomar.Game.Net;

namespace Pellomar.Tests.Common;

public sealed class WireTests
{
    /// <summary>
    /// Must stand above packets: static fields are set in the order of the text, and On reads this
    /// one while that table is built.
    /// </summary>
    private static readonly InfoAbsIA state = new(9, 3, true, false, 500, 1, -2, 0.5f, 0, 0, 2, 77, -1, 4, Floor.up);

    /// <summary>
    /// These 45 bytes begin with the time 1 as a float and the ViewID 101 as 0065, the values that
    /// On sets.
    /// </summary>
    private const string header =
        "3F800000 0065 00 00 09 03 01 01F4 3F800000 C0000000 3F000000 00000000 00000000 40000000 0000004D FFFF 04 00";

    /// <summary>
    /// Numbers go out with the high byte first, so 258 is 0102. A string has its length in UTF-8
    /// bytes before it: "é" is 0002 C3A9. A single ViewID follows a 00; several follow a 01 and a
    /// count of one byte. In the last two rows, the byte 01 or 00 before the ViewID's part tells
    /// whether the whole header or a few fields follow.
    /// </summary>
    private static readonly (SerializablePacket Packet, string Bytes)[] packets =
    [
        (new GameServer_DeadIAs { Timestamp = 1, liste = [5, 7] }, "3F800000 00000002 00000005 00000007"),
        (new GameServer_DataPartie { json_string = "é", json_version = "" }, "0002 C3A9 0000"),
        (new GameServer_FinPartie { TempsEcoule = 1, Etat = -1, EtoileJ1 = 2, EtoileJ2 = 3 }, "3F800000 FFFF 0002 0003"),
        (new GameServer_FinPartieResultat { resultat = "{}" }, "00000000 0002 7B7D"),
        (new GameServer_InstancierFruit
        {
            IdFruit = 9,
            Owner = true,
            ViewIDs = [101],
            Level = 3,
            Fromspell = -1,
            posx = 2,
            posy = -1,
            IDAction = 6,
        },
            "00000000 00000000 09 01 0000 00 0065 03 FFFF 00 00000002 FFFFFFFF 0000 00000006 00 01 00 0000 00"),
        (new GameServer_InstancierFruit { ViewIDs = [1, 2, 3], Autorise = true, Etage = Floor.up, SyncUseSolde = 2, SyncStack = [8] },
            "00000000 00000000 00 00 0000 01 03 0001 0002 0003 00 0000 01 00000000 00000000 0000 00000000 00 00 00 0002 01 01 00000008"),
        (new GameServer_InstancierTour { DelaiSpawn = 1, IdTour = 2, Owner = true, ViewID = 101, Level = 4 },
            "00000000 3F800000 02 01 0065 04 01"),
        (new GameServer_StartPouvoir
        {
            TempEcouleStart = 2,
            TempsEcoule = 1,
            ViewID = 4,
            PouvoirID = 5,
            PouvoirNiv = 6,
            Owner = true,
            IDAction = 7,
        },
            "40000000 3F800000 0004 0005 0006 00 01 00000007 01"),
        (new GameServer_InstancierAbsInvoc { ViewID = 1, Quantite = 2, Degats = 3, PositionCible = 4, Type = 5 },
            "00000000 00 0001 0002 0003 00000004 0005 01"),
        (new GameServer_LancerProjectileAbsInvoc { InvocID = 1, IDCible = -1, IDProjectile = 3 }, "00000000 0001 FFFF 0003 01"),
        (new GameServer_MajJauge { IDAction = 1, NumCeJoueur = 1, IsGel = true, NectarActu = 7, Factu = 1, GainNectar = 2 },
            "00000001 00000000 00 0001 00 01 0007 3F800000 40000000"),
        (new GameServer_MajSlotSpell { IdSlot = 4, LastUsed = 1, TempsEcoule = 2 }, "0004 3FF0000000000000 4000000000000000"),
        (new GameServer_MajDeck { TempsEcoule = 1, SyncStackAdv = [3], SyncUseSoldeAlly2 = 2 },
            "3FF0000000000000 00000000 00000001 00000003 00000000 00000000 0000 0000 0002 0000"),
        (new GameServer_Score { ScoreJ1 = 1, ScoreJ2 = 2 }, "00000000 0001 0002"),
        (new GameServer_AfficheEmote { Owner = true, IdEmote = 3, TempsEcoule = 1 }, "01 0000 0003 3F800000"),
        (new ClientAction_ClickStack_Packet { IdStack = 2, Owner = true, IDAction = 3, Etage = Floor.up, PosX = 4, NumCeJoueur = 1 },
            "00000000 0002 00 01 00000003 01 00000004 00 0001"),
        (new ClientAction_Ping { Client_StartTime = 1, Server_ResponseTimeStamp = 2 }, "3FF0000000000000 0000000000000000 00000002"),
        (new GameServerMatchDetailsPacket { SpawnId = 1, MachineId = "a", AssignedPort = 2, GamePort = 3 },
            "00000001 0001 61 00000002 0000 00000003"),
        (On(new GameServer_ActionFruit_InfosFruit()), header),
        (On(new GameServer_ActionFruit_ChangeEtat { Etat = 3, Cible = -1 }), $"{header} 03 FFFFFFFF"),
        (On(new GameServer_ActionFruit_Hit { VieApres = -2, NivPouvoir = -666, IDFrom = 9 }), $"{header} FFFE 00 FF FFFF 0009"),
        (On(new GameServer_ActionFruit_LanceProjectile { IDProjectile = 258 }), $"{header} 0102"),
        (On(new GameServer_ActionFruit_Repousse { Perc = 1, DureeEtourdi = 2 }), $"{header} 3F800000 00000000 40000000"),
        (On(new GameServer_ActionFruit_Fonction { IdFunction = 93, int3 = 1, SendAllDatas = true }),
            $"5D 00000000 00000000 00000000 00000001 01 {header}"),
        (new GameServer_ActionFruit_Fonction { IdFunction = 93, int0 = 1, ViewID = 101, IDAction = 2, posy = 1 },
            "5D 00000001 00000000 00000000 00000000 00 00000000 0065 00000002 00000000 3F800000"),
    ];

    /// <summary>
    /// The tests get row numbers and look the packets up, so a new row in the table is tested
    /// without further work.
    /// </summary>
    public static TheoryData<int> Packets => [.. Enumerable.Range(0, packets.Length)];

    [Theory]
    [MemberData(nameof(Packets))]
    public void A_packet_has_its_bytes_and_comes_back_from_them(int which)
    {
        var (packet, bytes) = (packets[which].Packet, Hex(packets[which].Bytes));
        // FromBytes fills an instance that it is given, so each reading starts from a fresh one of
        // the same type.
        SerializablePacket Read(byte[] from) =>
            SerializablePacket.FromBytes(from, (SerializablePacket)Activator.CreateInstance(packet.GetType())!);

        Assert.Equal(bytes, packet.ToBytes());
        // A byte too many, the 42, is left unread. The packets are compared by their text.
        Assert.Equal(packet.ToString(), Read([.. bytes, 42]).ToString());
        // With its last byte missing, no packet may pass as complete, whichever field comes last.
        Assert.Throws<EndOfStreamException>(() => Read(bytes[..^1]));
    }

    [Fact]
    public void A_short_header_is_followed_at_once_by_the_fields_of_its_action_and_is_never_written()
    {
        // The byte 01 after the ViewID marks the short header, which ends there after 7 bytes. The
        // next two bytes, 0010, are already VieApres, 16.
        var hit = SerializablePacket.FromBytes(Hex("3F800000 0065 01  0010 05 00 FFFF FFFF"), new GameServer_ActionFruit_Hit());

        Assert.Equal(
            new { isHistory = true, ViewID = 101, VieApres = 16, IDPouvoir = 5, NivPouvoir = -1 },
            new { hit.isHistory, hit.ViewID, hit.VieApres, hit.IDPouvoir, hit.NivPouvoir });
        // Writing takes the full header again: 45 bytes and 8 for the hit, although only 15 were
        // read.
        Assert.Equal(53, hit.ToBytes().Length);
    }

    [Fact]
    public void What_does_not_fit_the_wire_is_not_written()
    {
        // The longest string that fits has 32767 bytes; the 4 more are two lengths of 2 bytes, the
        // second for the empty version.
        Assert.Equal(4 + short.MaxValue, new GameServer_DataPartie { json_string = new('a', short.MaxValue) }.ToBytes().Length);
        // 16384 letters of 2 bytes each make 32768, one more than the length can say.
        Assert.Throws<ArgumentException>(new GameServer_DataPartie { json_string = new('é', 16384) }.ToBytes);
        // Without a ViewID there is nothing to write in its place. Below, 256 of them are one too
        // many for a count of one byte.
        Assert.Throws<InvalidOperationException>(new GameServer_InstancierFruit().ToBytes);
        Assert.Throws<OverflowException>(new GameServer_InstancierFruit { ViewIDs = [.. new ushort[256]] }.ToBytes);
    }

    [Fact]
    public void An_archive_keeps_its_versions_and_every_kind_of_event()
    {
        // Takes just those packets of the table that are events; the others cannot be part of an
        // archive.
        var archive = new ReplayArchive(3, 4, [.. packets.Select(row => row.Packet).OfType<ActionHistorique>()]);
        var read = ReplayArchive.FromBytes(archive.ToBytes());

        Assert.Equal((3, 4), (read.version_fruits, read.version_combat));
        Assert.Equal(archive.Records.Select(record => $"{record}"), read.Records.Select(record => $"{record}"));
    }

    /// <summary>
    /// After two versions of 4 bytes, each event starts with its type in 2 bytes. The first row
    /// ends within a version. An event that breaks off must be reported as InvalidDataException
    /// too, even where its last number is as large as 7FFFFFFF. The last two rows hold types that
    /// cannot be read.
    /// </summary>
    [Theory]
    [InlineData("000000", "cut")]
    [InlineData("00000001 00000001 0019 00000000 00", "cut")]
    [InlineData("00000001 00000001 0017 0000000000000000 7FFFFFFF", "cut")]
    [InlineData("00000001 00000001 0009 00000000 FFFF", "cut")]
    [InlineData("00000001 00000001 000D", "type non supporté: GameServerAction_Error")]
    [InlineData("00000001 00000001 001B", "type non supporté: 27")]
    public void A_damaged_archive_is_refused(string bytes, string reason) =>
        Assert.Contains(reason, Assert.Throws<InvalidDataException>(() => ReplayArchive.FromBytes(Hex(bytes))).Message);

    [Fact]
    public void The_number_of_an_envelope_is_the_one_that_travels_backwards() =>
        Assert.Equal(Hex("01 2A010000 07"), new ServerEnvelope(mustvalidate: true, 298, [7]).ToBytes());

    [Fact]
    public void A_frame_carries_its_data_and_the_numbers_of_question_and_answer()
    {
        // The parts are flags, the code 30 as 001E, the length 4, and 1234 as 000004D2.
        Assert.Equal(Hex("00 001E 00000004 000004D2"), MessageHelper.Create(30, 1234).ToBytes());

        var frame = new Message(-1, [9]) { AckRequestId = 5, AckResponseId = 6, Status = ResponseStatus.Failed }.ToBytes();
        // The extra byte in front, together with start 1, shows that a frame may begin inside a
        // larger buffer.
        var read = (IncommingMessage)MessageHelper.FromBytes([0, .. frame], start: 1, peer: null)!;
        Assert.Equal(Hex("03 FFFF 00000001 09 00000005 00000006 06"), frame);
        // Question and answer change sides: the 5 that the sender wrote as AckRequestId is the
        // number that the receiver has to answer, so it arrives as AckResponseId, and the 6 the
        // other way round.
        Assert.Equal(
            new { OpCode = -1, AckResponseId = (int?)5, AckRequestId = (int?)6, Status = ResponseStatus.Failed },
            new { OpCode = (int)read.OpCode, read.AckResponseId, read.AckRequestId, read.Status });
    }

    /// <summary>
    /// In turn: half a length, 2 bytes promised and 1 there, a huge length, a negative one, and an
    /// answer whose status byte is missing. Each must give null and not an exception.
    /// </summary>
    [Theory]
    [InlineData("00 001E 0000")]
    [InlineData("00 001E 00000002 01")]
    [InlineData("00 001E 7FFFFFFF")]
    [InlineData("00 001E FFFFFFFF")]
    [InlineData("02 001E 00000000 00000001")]
    public void A_frame_that_promises_more_than_it_holds_is_no_message(string bytes) =>
        Assert.Null(MessageHelper.FromBytes(Hex(bytes), 0, null));

    /// <summary>
    /// The spaces only help the reader, and FromHexString would refuse them.
    /// </summary>
    private static byte[] Hex(string text) => Convert.FromHexString(text.Replace(" ", "", StringComparison.Ordinal));

    /// <summary>
    /// Changes the given action and returns the same one, so it can be used inside the table.
    /// </summary>
    private static GameServer_ActionFruitBase On(GameServer_ActionFruitBase action)
    {
        action.TempsEcoule = 1;
        action.ViewID = 101;
        action.InfoAbsIA = state;
        return action;
    }
}
