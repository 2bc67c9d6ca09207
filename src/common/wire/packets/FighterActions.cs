namespace Pellomar.Common;

/// <summary>Only tells how a fighter is: nothing happens to it.</summary>
public sealed class GameServer_ActionFruit_InfosFruit : GameServer_ActionFruitBase
{
    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_ActionFruit_InfosFruit;
}

/// <summary>A fighter enters another state.</summary>
public sealed class GameServer_ActionFruit_ChangeEtat : GameServer_ActionFruitBase
{
    public int Etat;

    /// <summary>The number of its target; -1 without one.</summary>
    public int Cible;

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_ActionFruit_ChangeEtat;

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        base.ToBinaryWriter(writer);
        writer.Write((byte)Etat);
        writer.Write(Cible);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        base.FromBinaryReader(reader);
        Etat = reader.ReadByte();
        Cible = reader.ReadInt32();
    }
}

/// <summary>A fighter is hurt, healed or bewitched. Neither a power 0 nor a level 0 can travel: they arrive as -1.</summary>
public sealed class GameServer_ActionFruit_Hit : GameServer_ActionFruitBase
{
    private const int specialLevel = -666;

    public int VieApres;

    /// <summary>-1 for none, like the three that follow.</summary>
    public int IDPouvoir = -1;
    public int NivPouvoir = -1;
    public int IDProjectile = -1;

    /// <summary>The kind of fighter that struck.</summary>
    public int IDFrom = -1;

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_ActionFruit_Hit;

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        base.ToBinaryWriter(writer);
        writer.Write((short)VieApres);
        writer.Write((byte)Math.Max(0, IDPouvoir));
        writer.Write(NivPouvoir == specialLevel ? byte.MaxValue : (byte)Math.Max(0, NivPouvoir));
        writer.Write((short)IDProjectile);
        writer.Write((short)IDFrom);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        base.FromBinaryReader(reader);
        VieApres = reader.ReadInt16();
        IDPouvoir = OrNone(reader.ReadByte());
        var level = reader.ReadByte();
        NivPouvoir = level == byte.MaxValue ? specialLevel : OrNone(level);
        IDProjectile = reader.ReadInt16();
        IDFrom = reader.ReadInt16();
    }

    private static int OrNone(byte value) => value == 0 ? -1 : value;
}

/// <summary>A fighter shoots at its target.</summary>
public sealed class GameServer_ActionFruit_LanceProjectile : GameServer_ActionFruitBase
{
    public int IDProjectile;

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_ActionFruit_LanceProjectile;

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        base.ToBinaryWriter(writer);
        writer.Write((short)IDProjectile);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        base.FromBinaryReader(reader);
        IDProjectile = reader.ReadInt16();
    }
}

/// <summary>A fighter is pushed back.</summary>
public sealed class GameServer_ActionFruit_Repousse : GameServer_ActionFruitBase
{
    /// <summary>The share of its way that it loses, in percent.</summary>
    public float Perc;
    public float MultiplicateurSpeed;
    public float DureeEtourdi;

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_ActionFruit_Repousse;

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        base.ToBinaryWriter(writer);
        writer.Write(Perc);
        writer.Write(MultiplicateurSpeed);
        writer.Write(DureeEtourdi);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        base.FromBinaryReader(reader);
        Perc = reader.ReadSingle();
        MultiplicateurSpeed = reader.ReadSingle();
        DureeEtourdi = reader.ReadSingle();
    }
}

/// <summary>A fighter does a special act. On the wire, its own fields come before those of the base.</summary>
public sealed class GameServer_ActionFruit_Fonction : GameServer_ActionFruitBase
{
    public int IdFunction;
    public int int0;
    public int int1;
    public int int2;
    public int int3;

    /// <summary>The fighter's whole state follows; else only its place.</summary>
    public bool SendAllDatas;

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_ActionFruit_Fonction;

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        writer.Write((byte)IdFunction);
        writer.Write(int0);
        writer.Write(int1);
        writer.Write(int2);
        writer.Write(int3);
        writer.Write(SendAllDatas);
        if (SendAllDatas)
        {
            base.ToBinaryWriter(writer);
            return;
        }

        writer.Write((float)TempsEcoule);
        writer.Write((short)ViewID);
        writer.Write(IDAction);
        writer.Write(posx);
        writer.Write(posy);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        IdFunction = reader.ReadByte();
        int0 = reader.ReadInt32();
        int1 = reader.ReadInt32();
        int2 = reader.ReadInt32();
        int3 = reader.ReadInt32();
        SendAllDatas = reader.ReadBoolean();
        if (SendAllDatas)
        {
            base.FromBinaryReader(reader);
            return;
        }

        TempsEcoule = reader.ReadSingle();
        ViewID = reader.ReadInt16();
        IDAction = reader.ReadInt32();
        posx = reader.ReadSingle();
        posy = reader.ReadSingle();
    }
}
