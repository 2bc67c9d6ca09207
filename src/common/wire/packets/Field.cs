/*
 * Each packet lists its fields once in Transfer, which the codec runs both to write and to read.
 * The order and width of those calls are the wire layout, so a change to them must reach both ends
 * together.
 */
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

    protected override void Transfer(PacketCodec codec)
    {
        codec.Single(ref TempsEcoule);
        codec.Single(ref DelaiSpawn);
        // A byte holds only 0 to 255; the same limit applies to Level below.
        codec.Byte(ref IdTour);
        codec.Boolean(ref Owner);
        codec.Int16(ref ViewID);
        codec.Byte(ref Level);
        // Etage goes as a Boolean, which leaves room for two floors only.
        codec.Boolean(ref Etage);
    }
}

/// <summary>Fighters that have left the field.</summary>
public sealed class GameServer_DeadIAs : SerializablePacket
{
    public double Timestamp;
    public List<int> liste = [];

    protected override void Transfer(PacketCodec codec)
    {
        // Held as a double but passed through Single, so no more than a float's precision arrives.
        codec.Single(ref Timestamp);
        codec.List(ref liste);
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

    protected override void Transfer(PacketCodec codec)
    {
        codec.Boolean(ref Owner);
        codec.Int16(ref NumCeJoueur);
        codec.Int16(ref IdEmote);
        // The time comes last here, not first as in the tower's packet.
        codec.Single(ref TempsEcoule);
    }
}
