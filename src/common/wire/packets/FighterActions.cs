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

    protected override void Transfer(PacketCodec codec)
    {
        base.Transfer(codec);
        codec.Byte(ref Etat);
        codec.Int32(ref Cible);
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

    protected override void Transfer(PacketCodec codec)
    {
        base.Transfer(codec);
        codec.Int16(ref IDProjectile);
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

    protected override void Transfer(PacketCodec codec)
    {
        base.Transfer(codec);
        codec.Single(ref Perc);
        codec.Single(ref MultiplicateurSpeed);
        codec.Single(ref DureeEtourdi);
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

    protected override void Transfer(PacketCodec codec)
    {
        codec.Byte(ref IdFunction);
        codec.Int32(ref int0);
        codec.Int32(ref int1);
        codec.Int32(ref int2);
        codec.Int32(ref int3);
        codec.Boolean(ref SendAllDatas);
        if (SendAllDatas)
        {
            base.Transfer(codec);
            return;
        }

        codec.Single(ref TempsEcoule);
        codec.Int16(ref ViewID);
        codec.Int32(ref IDAction);
        codec.Single(ref posx);
        codec.Single(ref posy);
    }
}
