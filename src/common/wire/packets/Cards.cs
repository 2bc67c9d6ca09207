namespace Pellomar.Common;

/// <summary>A player drops a card.</summary>
public sealed class ClientAction_ClickStack_Packet : SerializablePacket
{
    /// <summary>Unix seconds, but in steps of 128 on the wire: nothing can rely on it.</summary>
    public double Timestamp;

    /// <summary>Its place in the hand.</summary>
    public int IdStack;
    public bool ChoixJoueur;

    /// <summary>True for the host's side.</summary>
    public bool Owner;
    public int IDAction;

    /// <summary>Named from the other side: the fighters come onto the floor that is not this one.</summary>
    public Floor Etage;

    /// <summary>Hundredths of a lane unit, from the player's own end.</summary>
    public int PosX;
    public bool Discount;
    public int NumCeJoueur;

    protected override void Transfer(PacketCodec codec)
    {
        codec.Single(ref Timestamp);
        codec.Int16(ref IdStack);
        codec.Boolean(ref ChoixJoueur);
        codec.Boolean(ref Owner);
        codec.Int32(ref IDAction);
        codec.Boolean(ref Etage, whenTrue: Floor.up);
        codec.Int32(ref PosX);
        codec.Boolean(ref Discount);
        codec.Int16(ref NumCeJoueur);
    }
}

/// <summary>One order to bring fighters onto the field.</summary>
public sealed class GameServer_InstancierFruit : ActionHistorique
{
    public float DelaiSpawn;
    public int IdFruit;

    /// <summary>True for the host's side.</summary>
    public bool Owner;
    public int NumCeJoueur;

    /// <summary>One for each fighter of the group.</summary>
    public List<ushort> ViewIDs = [];
    public int Level;

    /// <summary>-1 for a card, otherwise above 0: the number of the fighter that brings them, if there is one.</summary>
    public int Fromspell;

    /// <summary>False refuses the play.</summary>
    public bool Autorise;

    /// <summary>Hundredths of a lane unit; -1 when not given.</summary>
    public int posx;
    public int posy;
    public int vieactu;

    /// <summary>The player's own number for the play.</summary>
    public int IDAction;
    public bool ChoixJoueur;
    public Floor Etage;
    public byte typeFruit;

    /// <summary>How many of that player's next cards cost less.</summary>
    public int SyncUseSolde;

    /// <summary>The player's cards after the play: the hand, then those to come. The opponent is sent an empty list.</summary>
    public List<int>? SyncStack;

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_InstancierFruit;

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        writer.Write((float)TempsEcoule);
        writer.Write(DelaiSpawn);
        writer.Write((byte)IdFruit);
        writer.Write(Owner);
        writer.Write((short)NumCeJoueur);
        writer.Write(ViewIDs.Count > 1);
        if (ViewIDs.Count > 1) writer.WriteMiniList(ViewIDs);
        else writer.Write(ViewIDs.Single());
        writer.Write((byte)Level);
        writer.Write((short)Fromspell);
        writer.Write(Autorise);
        writer.Write(posx);
        writer.Write(posy);
        writer.Write((short)vieactu);
        writer.Write(IDAction);
        writer.Write(ChoixJoueur);
        writer.Write(Etage == Floor.bottom);
        writer.Write(typeFruit);
        writer.Write((short)SyncUseSolde);
        writer.Write(SyncStack is not null);
        if (SyncStack is not null) writer.WriteMiniList(SyncStack);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        TempsEcoule = reader.ReadSingle();
        DelaiSpawn = reader.ReadSingle();
        IdFruit = reader.ReadByte();
        Owner = reader.ReadBoolean();
        NumCeJoueur = reader.ReadInt16();
        ViewIDs = reader.ReadBoolean() ? reader.ReadMiniListUShort() : [reader.ReadUInt16()];
        Level = reader.ReadByte();
        Fromspell = reader.ReadInt16();
        Autorise = reader.ReadBoolean();
        posx = reader.ReadInt32();
        posy = reader.ReadInt32();
        vieactu = reader.ReadInt16();
        IDAction = reader.ReadInt32();
        ChoixJoueur = reader.ReadBoolean();
        Etage = reader.ReadBoolean() ? Floor.bottom : Floor.up;
        typeFruit = reader.ReadByte();
        SyncUseSolde = reader.ReadInt16();
        SyncStack = reader.ReadBoolean() ? reader.ReadMiniListInt() : null;
    }
}

/// <summary>
/// The cards of all players: host, guest, and their partners. Only a replay holds them all; during the match each player is sent their own.
/// </summary>
public sealed class GameServer_MajDeck : ActionHistorique
{
    public List<int> SyncStackHote = [];
    public List<int> SyncStackAdv = [];
    public List<int> SyncStackAlly2 = [];
    public List<int> SyncStackAdv2 = [];

    /// <summary>How many of the host's next cards cost less. The next three are the same for the other players.</summary>
    public int SyncUseSolde;
    public int SyncUseSoldeJ2;
    public int SyncUseSoldeAlly2;
    public int SyncUseSoldeAdv2;

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_MajDeck;

    protected override void Transfer(PacketCodec codec)
    {
        codec.Double(ref TempsEcoule);
        codec.List(ref SyncStackHote);
        codec.List(ref SyncStackAdv);
        codec.List(ref SyncStackAlly2);
        codec.List(ref SyncStackAdv2);
        codec.Int16(ref SyncUseSolde);
        codec.Int16(ref SyncUseSoldeJ2);
        codec.Int16(ref SyncUseSoldeAlly2);
        codec.Int16(ref SyncUseSoldeAdv2);
    }
}

/// <summary>The nectar of one player.</summary>
public sealed class GameServer_MajJauge : ActionHistorique
{
    /// <summary>Rises with each update of that side.</summary>
    public int IDAction;

    /// <summary>True for the host's side.</summary>
    public bool Owner;
    public int NumCeJoueur;
    public bool IsBoost;
    public bool IsGel;
    public int NectarActu;

    /// <summary>Seconds gathered towards the next unit.</summary>
    public float Factu;

    /// <summary>Seconds that one unit takes.</summary>
    public float GainNectar;

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_MajJauge;

    protected override void Transfer(PacketCodec codec)
    {
        codec.Int32(ref IDAction);
        codec.Single(ref TempsEcoule);
        codec.Boolean(ref Owner);
        codec.Int16(ref NumCeJoueur);
        codec.Boolean(ref IsBoost);
        codec.Boolean(ref IsGel);
        codec.Int16(ref NectarActu);
        codec.Single(ref Factu);
        codec.Single(ref GainNectar);
    }
}
