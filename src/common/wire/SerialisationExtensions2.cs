/*
 * Writes lists as a count followed by the items, and reads them back through one shared Read. The
 * count takes four bytes in the plain form and one in the mini form. Nothing on the wire tells the
 * forms or item widths apart, so reader and writer must use matching methods.
 */
namespace Pellomar.Common;

/// <summary>Lists on the wire. A short list has a count of one byte.</summary>
public static class SerialisationExtensions2
{
    public static void Write(this EndianBinaryWriter writer, List<int> list)
    {
        writer.Write(list.Count);
        foreach (var item in list) writer.Write(item);
    }

    public static List<int> ReadListInt(this EndianBinaryReader reader) => Read(reader, reader.ReadInt32(), sizeof(int), reader.ReadInt32);

    public static void WriteMiniList(this EndianBinaryWriter writer, List<ushort> list)
    {
        // With 256 items the cast throws before anything is written; unchecked, the count would
        // wrap to 0 and the items would be read as later fields.
        writer.Write(checked((byte)list.Count));
        foreach (var item in list) writer.Write(item);
    }

    public static void WriteMiniList(this EndianBinaryWriter writer, List<int> list)
    {
        writer.Write(checked((byte)list.Count));
        foreach (var item in list) writer.Write(item);
    }

    public static List<ushort> ReadMiniListUShort(this EndianBinaryReader reader) =>
        Read(reader, reader.ReadByte(), sizeof(ushort), reader.ReadUInt16);

    public static List<int> ReadMiniListInt(this EndianBinaryReader reader) => Read(reader, reader.ReadByte(), sizeof(int), reader.ReadInt32);

    public static byte[] ToBytes(this List<int> list) => EndianBinaryWriter.Collect(writer => writer.Write(list));

    /// <summary>Replaces the items of that list.</summary>
    public static List<int> FromBytes(this List<int> list, byte[] bytes)
    {
        using var reader = new EndianBinaryReader(new MemoryStream(bytes));
        // A negative count gives an empty list here, whereas ReadListInt throws. Reading finishes
        // before Clear, so cut input leaves the list unchanged.
        var items = Read(reader, Math.Max(0, reader.ReadInt32()), sizeof(int), reader.ReadInt32);
        list.Clear();
        list.AddRange(items);
        return list;
    }

    private static List<T> Read<T>(EndianBinaryReader reader, int count, int itemSize, Func<T> item)
    {
        // Checked before allocating: 5 ints need 20 bytes, so with 16 left this throws.
        var list = new List<T>(reader.CheckCount(count, itemSize));
        while (list.Count < count) list.Add(item());
        return list;
    }
}
