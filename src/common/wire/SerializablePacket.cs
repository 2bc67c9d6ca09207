using System.Collections;
using System.Globalization;

namespace Pellomar.Common;

public interface ISerializablePacket
{
    void FromBinaryReader(EndianBinaryReader reader);
    byte[] ToBytes();
}

/// <summary>The body of a message. A number that is wider in memory than on the wire silently loses its high bytes.</summary>
public abstract class SerializablePacket : ISerializablePacket
{
    /// <summary>Fills that packet; bytes after its last field are ignored.</summary>
    public static T FromBytes<T>(byte[] data, T packet) where T : ISerializablePacket
    {
        using var reader = new EndianBinaryReader(new MemoryStream(data));
        packet.FromBinaryReader(reader);
        return packet;
    }

    public byte[] ToBytes() => EndianBinaryWriter.Collect(ToBinaryWriter);

    public virtual void ToBinaryWriter(EndianBinaryWriter writer) => Transfer(new(writer, null));

    public virtual void FromBinaryReader(EndianBinaryReader reader) => Transfer(new(null, reader));

    /// <summary>Names each field, in the order of the wire. A packet that is not read as it is written overrides both methods above.</summary>
    protected virtual void Transfer(PacketCodec codec) =>
        throw new NotImplementedException($"{GetType().Name} names no fields: override Transfer.");

    /// <summary>Every field on one line, for whoever debugs.</summary>
    public override string ToString() =>
        $"{GetType().Name} {string.Join(" ", GetType().GetFields().Select(field => $"{field.Name}:{Text(field.GetValue(this))}"))}";

    private static string? Text(object? value) =>
        value is IList list ? $"[{string.Join(",", list.Cast<object>())}]" : Convert.ToString(value, CultureInfo.InvariantCulture);
}

/// <summary>Something that happens at a moment of a match, and so has its place in a replay.</summary>
public abstract class ActionHistorique : SerializablePacket
{
    /// <summary>Seconds since the start of the match. Each kind writes it at its own place and width.</summary>
    public double TempsEcoule;

    /// <summary>The packet's type, on the wire and in an archive.</summary>
    public abstract CustomOpCodes OpCode { get; }
}
