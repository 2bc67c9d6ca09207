/*
 * Packs numbers into byte arrays and reads them back, with long as the common form between the
 * typed methods and the byte loops. The typed overloads widen a value or take its bits, one shared
 * method per direction checks the bounds, and the subclasses differ only in which end their loops
 * start from. Reading narrows the long again, which restores the sign. EndianBinaryWriter defaults
 * to Big, while ServerEnvelope uses Little for its header.
 */
namespace Pellomar.Common;

/// <summary>Converts numbers to bytes and back, in one byte order. A match's messages use <see cref="Big"/>.</summary>
public abstract class EndianBitConverter
{
    /// <summary>
    /// The converters hold no state, so one instance of each can be shared.
    /// </summary>
    public static EndianBitConverter Big { get; } = new BigEndianBitConverter();
    public static EndianBitConverter Little { get; } = new LittleEndianBitConverter();

    public void CopyBytes(bool value, byte[] buffer, int index) => CopyBytes(value ? 1 : 0, sizeof(bool), buffer, index);

    public void CopyBytes(short value, byte[] buffer, int index) => CopyBytes(value, sizeof(short), buffer, index);

    public void CopyBytes(ushort value, byte[] buffer, int index) => CopyBytes(value, sizeof(ushort), buffer, index);

    public void CopyBytes(int value, byte[] buffer, int index) => CopyBytes(value, sizeof(int), buffer, index);

    public void CopyBytes(float value, byte[] buffer, int index) => CopyBytes(BitConverter.SingleToInt32Bits(value), buffer, index);

    public void CopyBytes(double value, byte[] buffer, int index) =>
        CopyBytes(BitConverter.DoubleToInt64Bits(value), sizeof(double), buffer, index);

    /// <summary>Stores the low bytes of a value.</summary>
    public void CopyBytes(long value, int count, byte[] buffer, int index)
    {
        if (buffer is null) throw new ArgumentNullException(nameof(buffer), "Byte array must not be null");
        // Subtracting avoids the overflow that index + count could cause. With 16 bytes and a
        // count of 8, the last index allowed is 8; a buffer shorter than the count allows none.
        if (index < 0 || index > buffer.Length - count)
            throw new ArgumentOutOfRangeException(nameof(index), "Buffer not big enough for value");

        CopyBytesImpl(value, count, buffer, index);
    }

    /// <summary>
    /// Any byte other than zero reads as true, not just the 1 that CopyBytes stores.
    /// </summary>
    public bool ToBoolean(byte[] value, int startIndex) => CheckedFromBytes(value, startIndex, sizeof(bool)) != 0;

    /// <summary>
    /// The bytes FF FE arrive as 65534, and the cast to 16 bits makes that -2.
    /// </summary>
    public short ToInt16(byte[] value, int startIndex) => (short)CheckedFromBytes(value, startIndex, sizeof(short));

    public int ToInt32(byte[] value, int startIndex) => (int)CheckedFromBytes(value, startIndex, sizeof(int));

    /// <summary>
    /// Eight bytes fill the whole long, so the sign is already in place.
    /// </summary>
    public long ToInt64(byte[] value, int startIndex) => CheckedFromBytes(value, startIndex, sizeof(long));

    public float ToSingle(byte[] value, int startIndex) => BitConverter.Int32BitsToSingle(ToInt32(value, startIndex));

    public double ToDouble(byte[] value, int startIndex) => BitConverter.Int64BitsToDouble(ToInt64(value, startIndex));

    /// <summary>Without a sign: that comes when the caller narrows the value.</summary>
    public long CheckedFromBytes(byte[] value, int startIndex, int count)
    {
        ArgumentNullException.ThrowIfNull(value);
        ArgumentOutOfRangeException.ThrowIfNegative(startIndex);
        // A value of exactly count bytes passes only with a start of 0.
        ArgumentOutOfRangeException.ThrowIfGreaterThan(startIndex, value.Length - count);
        return FromBytes(value, startIndex, count);
    }

    protected abstract long FromBytes(byte[] buffer, int startIndex, int count);

    protected abstract void CopyBytesImpl(long value, int count, byte[] buffer, int index);
}

/// <summary>The most significant byte first.</summary>
public sealed class BigEndianBitConverter : EndianBitConverter
{
    protected override long FromBytes(byte[] buffer, int startIndex, int count)
    {
        long value = 0;
        // Each step moves the earlier bytes up by eight bits: 01 02 gives 1, then 256 + 2 = 258.
        for (var i = 0; i < count; i++) value = (value << 8) | buffer[startIndex + i];
        return value;
    }

    protected override void CopyBytesImpl(long value, int count, byte[] buffer, int index)
    {
        // Fills from the end, since the lowest byte goes last: 258 in two bytes stores 02, then 01
        // before it. Bytes of the value above the count are dropped.
        for (var i = count - 1; i >= 0; i--, value >>= 8) buffer[index + i] = (byte)value;
    }
}

/// <summary>The least significant byte first.</summary>
public sealed class LittleEndianBitConverter : EndianBitConverter
{
    protected override long FromBytes(byte[] buffer, int startIndex, int count)
    {
        long value = 0;
        // Starts at the last byte, the most significant one here, so 02 01 gives 258.
        for (var i = count - 1; i >= 0; i--) value = (value << 8) | buffer[startIndex + i];
        return value;
    }

    protected override void CopyBytesImpl(long value, int count, byte[] buffer, int index)
    {
        for (var i = 0; i < count; i++, value >>= 8) buffer[index + i] = (byte)value;
    }
}
