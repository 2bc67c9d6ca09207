namespace Pellomar.Common;

/// <summary>Where the referee of a match listens.</summary>
public sealed class GameServerMatchDetailsPacket : SerializablePacket
{
    public int SpawnId;

    /// <summary>The address of the referee's machine.</summary>
    public string MachineId = "";
    public int AssignedPort;
    public string SpawnCode = "";
    public int GamePort;

    protected override void Transfer(PacketCodec codec)
    {
        codec.Int32(ref SpawnId);
        codec.String(ref MachineId);
        codec.Int32(ref AssignedPort);
        codec.String(ref SpawnCode);
        codec.Int32(ref GamePort);
    }
}

/// <summary>Asks for the time of the referee, who sends it back filled in.</summary>
public sealed class ClientAction_Ping : SerializablePacket
{
    public double Client_StartTime;

    /// <summary>In unix seconds.</summary>
    public double Server_ResponseTime;

    /// <summary>By the clock of the transport; 0 when the referee gives none.</summary>
    public int Server_ResponseTimeStamp;

    protected override void Transfer(PacketCodec codec)
    {
        codec.Double(ref Client_StartTime);
        codec.Double(ref Server_ResponseTime);
        codec.Int32(ref Server_ResponseTimeStamp);
    }
}

/// <summary>Who plays, and by which rules.</summary>
public sealed class GameServer_DataPartie : SerializablePacket
{
    /// <summary>The set-up of the match.</summary>
    public string json_string = "";

    /// <summary>Sections of the rules that hold for this match alone.</summary>
    public string json_version = "";

    protected override void Transfer(PacketCodec codec)
    {
        codec.String(ref json_string);
        codec.String(ref json_version);
    }
}
