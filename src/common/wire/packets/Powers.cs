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

    protected override void Transfer(PacketCodec codec)
    {
        codec.Single(ref TempEcouleStart);
        codec.Single(ref TempsEcoule);
        codec.Int16(ref ViewID);
        codec.Int16(ref PouvoirID);
        codec.Int16(ref PouvoirNiv);
        codec.Boolean(ref Autorise);
        codec.Boolean(ref Owner);
        codec.Int32(ref IDAction);
        codec.Boolean(ref Etage);
    }
}

/// <summary>When a mushroom was last cast.</summary>
public sealed class GameServer_MajSlotSpell : ActionHistorique
{
    public int IdSlot;
    public double LastUsed;

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_MajSlotSpell;

    protected override void Transfer(PacketCodec codec)
    {
        codec.Int16(ref IdSlot);
        codec.Double(ref LastUsed);
        codec.Double(ref TempsEcoule);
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

    protected override void Transfer(PacketCodec codec)
    {
        codec.Single(ref TempsEcoule);
        codec.Boolean(ref Owner);
        codec.Int16(ref ViewID);
        codec.Int16(ref Quantite);
        codec.Int16(ref Degats);
        codec.Int32(ref PositionCible);
        codec.Int16(ref Type);
        codec.Boolean(ref Etage);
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

    protected override void Transfer(PacketCodec codec)
    {
        codec.Single(ref TempsEcoule);
        codec.Int16(ref InvocID);
        codec.Int16(ref IDCible);
        codec.Int16(ref IDProjectile);
        codec.Boolean(ref Etage);
    }
}
