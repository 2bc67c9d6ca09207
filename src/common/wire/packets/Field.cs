namespace Pellomar.Common;

/// <summary>A side's next tower comes.</summary>
public sealed class GameServer_InstancierTour : ActionHistorique
{
    public float DelaiSpawn;
    public int IdTour;

    /// <summary>True for the host's side.</summary>
    public bool Owner;
    public int ViewID;
    public int Level;
    public Floor Etage;

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_InstancierTour;

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        writer.Write((float)TempsEcoule);
        writer.Write(DelaiSpawn);
        writer.Write((byte)IdTour);
        writer.Write(Owner);
        writer.Write((short)ViewID);
        writer.Write((byte)Level);
        writer.Write(Etage);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        TempsEcoule = reader.ReadSingle();
        DelaiSpawn = reader.ReadSingle();
        IdTour = reader.ReadByte();
        Owner = reader.ReadBoolean();
        ViewID = reader.ReadInt16();
        Level = reader.ReadByte();
        Etage = reader.ReadFloor();
    }
}

/// <summary>Fighters that have left the field.</summary>
public sealed class GameServer_DeadIAs : SerializablePacket
{
    public double Timestamp;
    public List<int> liste = [];

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        writer.Write((float)Timestamp);
        writer.Write(liste);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        Timestamp = reader.ReadSingle();
        liste = reader.ReadListInt();
    }
}

/// <summary>A player shows an emote.</summary>
public sealed class GameServer_AfficheEmote : ActionHistorique
{
    /// <summary>True for the host's side.</summary>
    public bool Owner;
    public int NumCeJoueur;
    public int IdEmote;

    public override CustomOpCodes OpCode => CustomOpCodes.ClientAction_SendEmote;

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        writer.Write(Owner);
        writer.Write((short)NumCeJoueur);
        writer.Write((short)IdEmote);
        writer.Write((float)TempsEcoule);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        Owner = reader.ReadBoolean();
        NumCeJoueur = reader.ReadInt16();
        IdEmote = reader.ReadInt16();
        TempsEcoule = reader.ReadSingle();
    }
}
