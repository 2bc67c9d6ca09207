namespace Pellomar.Common;

/// <summary>A mushroom is cast: asked for by a player, and answered by the referee.</summary>
public sealed class GameServer_StartPouvoir : ActionHistorique
{
    /// <summary>When it starts to work.</summary>
    public double TempEcouleStart;

    /// <summary>The number of its slot.</summary>
    public int ViewID;
    public int PouvoirID;
    public int PouvoirNiv;
    public bool Autorise;

    /// <summary>True for the host's side.</summary>
    public bool Owner;
    public int IDAction;
    public Floor Etage;

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_StartPouvoirChampi;

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        writer.Write((float)TempEcouleStart);
        writer.Write((float)TempsEcoule);
        writer.Write((short)ViewID);
        writer.Write((short)PouvoirID);
        writer.Write((short)PouvoirNiv);
        writer.Write(Autorise);
        writer.Write(Owner);
        writer.Write(IDAction);
        writer.Write(Etage);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        TempEcouleStart = reader.ReadSingle();
        TempsEcoule = reader.ReadSingle();
        ViewID = reader.ReadInt16();
        PouvoirID = reader.ReadInt16();
        PouvoirNiv = reader.ReadInt16();
        Autorise = reader.ReadBoolean();
        Owner = reader.ReadBoolean();
        IDAction = reader.ReadInt32();
        Etage = reader.ReadFloor();
    }
}

/// <summary>When a mushroom was last cast.</summary>
public sealed class GameServer_MajSlotSpell : ActionHistorique
{
    public int IdSlot;
    public double LastUsed;

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_MajSlotSpell;

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        writer.Write((short)IdSlot);
        writer.Write(LastUsed);
        writer.Write(TempsEcoule);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        IdSlot = reader.ReadInt16();
        LastUsed = reader.ReadDouble();
        TempsEcoule = reader.ReadDouble();
    }
}

/// <summary>A power sends something over the field.</summary>
public sealed class GameServer_InstancierAbsInvoc : ActionHistorique
{
    /// <summary>True for the host's side.</summary>
    public bool Owner;
    public int ViewID;
    public int Quantite;
    public int Degats;
    public int PositionCible;
    public int Type;
    public Floor Etage;

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_InstancierAbsInvoc;

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        writer.Write((float)TempsEcoule);
        writer.Write(Owner);
        writer.Write((short)ViewID);
        writer.Write((short)Quantite);
        writer.Write((short)Degats);
        writer.Write(PositionCible);
        writer.Write((short)Type);
        writer.Write(Etage);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        TempsEcoule = reader.ReadSingle();
        Owner = reader.ReadBoolean();
        ViewID = reader.ReadInt16();
        Quantite = reader.ReadInt16();
        Degats = reader.ReadInt16();
        PositionCible = reader.ReadInt32();
        Type = reader.ReadInt16();
        Etage = reader.ReadFloor();
    }
}

/// <summary>Something that a power has sent over the field shoots.</summary>
public sealed class GameServer_LancerProjectileAbsInvoc : ActionHistorique
{
    public int InvocID;
    public int IDCible;
    public int IDProjectile;
    public Floor Etage;

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_ProjectileAbsInvoc;

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        writer.Write((float)TempsEcoule);
        writer.Write((short)InvocID);
        writer.Write((short)IDCible);
        writer.Write((short)IDProjectile);
        writer.Write(Etage);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        TempsEcoule = reader.ReadSingle();
        InvocID = reader.ReadInt16();
        IDCible = reader.ReadInt16();
        IDProjectile = reader.ReadInt16();
        Etage = reader.ReadFloor();
    }
}
