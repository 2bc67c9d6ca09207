/*
 * Puts numbers, texts and raw bytes on a stream, in the byte order of the converter it was given.
 * Numbers are widened or turned into their bits, laid out in one shared scratch buffer and passed
 * to Put; texts and byte arrays reach Put without the scratch. Collect runs an operation against a
 * memory stream, which is how packets, lists and archives become byte arrays. The shared scratch
 * means that one writer must not serve two threads at once.
 */
using System.Text;

namespace Pellomar.Common;

/// <summary>Writes numbers in one byte order, and texts after their length. It owns its stream.</summary>
public sealed class EndianBinaryWriter : IDisposable
{
    /// <summary>
    /// Large enough for the widest number, eight bytes; Put sends its content on before the next
    /// number overwrites it.
    /// </summary>
    private readonly byte[] scratch = new byte[16];
    private bool disposed;

    /// <summary>Uses the byte order of a match's messages: the most significant byte first.</summary>
    public EndianBinaryWriter(Stream stream) : this(EndianBitConverter.Big, stream) { }

    public EndianBinaryWriter(EndianBitConverter bitConverter, Stream stream) : this(bitConverter, stream, Encoding.UTF8) { }

    public EndianBinaryWriter(EndianBitConverter bitConverter, Stream stream, Encoding encoding)
    {
        BitConverter = bitConverter ?? throw new ArgumentNullException(nameof(bitConverter));
        BaseStream = stream ?? throw new ArgumentNullException(nameof(stream));
        Encoding = encoding ?? throw new ArgumentNullException(nameof(encoding));
        if (!stream.CanWrite) throw new ArgumentException("Stream isn't writable", nameof(stream));
    }

    public EndianBitConverter BitConverter { get; }
    public Encoding Encoding { get; }
    public Stream BaseStream { get; }

    /// <summary>All that an operation writes.</summary>
    public static byte[] Collect(Action<EndianBinaryWriter> write)
    {
        using var bytes = new MemoryStream();
        using var writer = new EndianBinaryWriter(bytes);
        write(writer);
        // No flush is needed first, since Put writes straight to the stream.
        return bytes.ToArray();
    }

    public void Write(bool value) => Write(value ? 1 : 0, sizeof(bool));

    public void Write(byte value) => Write(value, sizeof(byte));

    public void Write(short value) => Write(value, sizeof(short));

    public void Write(ushort value) => Write(value, sizeof(ushort));

    public void Write(int value) => Write(value, sizeof(int));

    /// <summary>
    /// The prefix is needed because BitConverter alone means the property here. 1.0f has the bits
    /// 0x3F800000 and leaves as 3F 80 00 00 in big-endian order.
    /// </summary>
    public void Write(float value) => Write(System.BitConverter.SingleToInt32Bits(value));

    public void Write(double value) => Write(System.BitConverter.DoubleToInt64Bits(value), sizeof(double));

    /// <summary>As they are, without a count.</summary>
    public void Write(byte[] value)
    {
        ArgumentNullException.ThrowIfNull(value);
        Put(value);
    }

    public void Write(string value)
    {
        ArgumentNullException.ThrowIfNull(value);
        var bytes = Encoding.GetBytes(value);
        // The limit counts encoded bytes, not characters, because the length travels as a signed
        // short. Checking before the first write leaves the stream untouched on failure.
        if (bytes.Length > short.MaxValue) throw new ArgumentException("String is too long to be written like this", nameof(value));

        Write((short)bytes.Length);
        Put(bytes);
    }

    public void Flush()
    {
        ObjectDisposedException.ThrowIf(disposed, this);
        BaseStream.Flush();
    }

    public void Dispose()
    {
        if (disposed) return;

        // Must come before the flag is set, as Flush throws on a disposed writer.
        Flush();
        disposed = true;
        BaseStream.Dispose();
    }

    private void Write(long value, int count)
    {
        BitConverter.CopyBytes(value, count, scratch, 0);
        Put(scratch.AsSpan(0, count));
    }

    private void Put(ReadOnlySpan<byte> bytes)
    {
        // Each Write ends in Put, so this one check covers them all.
        ObjectDisposedException.ThrowIf(disposed, this);
        BaseStream.Write(bytes);
    }
}
