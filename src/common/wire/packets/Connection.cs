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

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        writer.Write(SpawnId);
        writer.Write(MachineId);
        writer.Write(AssignedPort);
        writer.Write(SpawnCode);
        writer.Write(GamePort);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        SpawnId = reader.ReadInt32();
        MachineId = reader.ReadString();
        AssignedPort = reader.ReadInt32();
        SpawnCode = reader.ReadString();
        GamePort = reader.ReadInt32();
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

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        writer.Write(Client_StartTime);
        writer.Write(Server_ResponseTime);
        writer.Write(Server_ResponseTimeStamp);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        Client_StartTime = reader.ReadDouble();
        Server_ResponseTime = reader.ReadDouble();
        Server_ResponseTimeStamp = reader.ReadInt32();
    }
}

/// <summary>Who plays, and by which rules.</summary>
public sealed class GameServer_DataPartie : SerializablePacket
{
    /// <summary>The set-up of the match.</summary>
    public string json_string = "";

    /// <summary>Sections of the rules that hold for this match alone.</summary>
    public string json_version = "";

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        writer.Write(json_string);
        writer.Write(json_version);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        json_string = reader.ReadString();
        json_version = reader.ReadString();
    }
}
