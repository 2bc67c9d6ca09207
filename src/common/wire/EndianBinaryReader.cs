using System.Text;

namespace Pellomar.Common;

/// <summary>Reads what <see cref="EndianBinaryWriter"/> writes; too few bytes are an <see cref="EndOfStreamException"/>.</summary>
public sealed class EndianBinaryReader : IDisposable
{
    private readonly byte[] scratch = new byte[16];
    private bool disposed;

    /// <summary>Uses the byte order of a match's messages: the most significant byte first.</summary>
    public EndianBinaryReader(Stream stream) : this(EndianBitConverter.Big, stream) { }

    public EndianBinaryReader(EndianBitConverter bitConverter, Stream stream) : this(bitConverter, stream, Encoding.UTF8) { }

    public EndianBinaryReader(EndianBitConverter bitConverter, Stream stream, Encoding encoding)
    {
        BitConverter = bitConverter ?? throw new ArgumentNullException(nameof(bitConverter));
        BaseStream = stream ?? throw new ArgumentNullException(nameof(stream));
        Encoding = encoding ?? throw new ArgumentNullException(nameof(encoding));
        if (!stream.CanRead) throw new ArgumentException("Stream isn't readable", nameof(stream));
    }

    public EndianBitConverter BitConverter { get; }
    public Encoding Encoding { get; }
    public Stream BaseStream { get; }

    /// <summary>How many bytes there are still to read, as far as the stream can tell.</summary>
    public long Remaining => BaseStream.CanSeek ? BaseStream.Length - BaseStream.Position : long.MaxValue;

    public byte ReadByte() => Take(sizeof(byte))[0];

    public bool ReadBoolean() => ReadByte() != 0;

    public short ReadInt16() => BitConverter.ToInt16(Take(sizeof(short)), 0);

    public ushort ReadUInt16() => (ushort)ReadInt16();

    public int ReadInt32() => BitConverter.ToInt32(Take(sizeof(int)), 0);

    public float ReadSingle() => BitConverter.ToSingle(Take(sizeof(float)), 0);

    public double ReadDouble() => BitConverter.ToDouble(Take(sizeof(double)), 0);

    /// <summary>Fewer when the stream ends first.</summary>
    public byte[] ReadBytes(int count)
    {
        ObjectDisposedException.ThrowIf(disposed, this);
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        var bytes = new byte[Math.Min(count, Remaining)];
        Array.Resize(ref bytes, BaseStream.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false));
        return bytes;
    }

    public string ReadString()
    {
        var bytes = new byte[CheckCount(ReadInt16(), sizeof(byte))];
        Fill(bytes);
        return Encoding.GetString(bytes);
    }

    /// <summary>A count that was read is believed only when that many items of that size can still follow.</summary>
    public int CheckCount(int count, int itemSize) => count >= 0 && (long)count * itemSize <= Remaining
        ? count
        : throw new EndOfStreamException($"A count of {count} with {Remaining} bytes left to read.");

    public void Dispose()
    {
        disposed = true;
        BaseStream.Dispose();
    }

    private byte[] Take(int count)
    {
        Fill(scratch.AsSpan(0, count));
        return scratch;
    }

    private void Fill(Span<byte> bytes)
    {
        ObjectDisposedException.ThrowIf(disposed, this);
        var missing = bytes.Length - BaseStream.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false);
        if (missing > 0) throw new EndOfStreamException($"End of stream reached with {missing} bytes left to read.");
    }
}
