namespace Pellomar.Common;

/// <summary>
/// Writes the fields of a packet, or reads them: the packet names them once for both. A method is named after what travels, which may be
/// narrower than the field.
/// </summary>
public readonly struct PacketCodec(EndianBinaryWriter? writer, EndianBinaryReader? reader)
{
    public void Boolean(ref bool value)
    {
        writer?.Write(value);
        if (reader is not null) value = reader.ReadBoolean();
    }

    /// <param name="whenTrue">The floor that travels as true: the bottom one, in all that the server sends.</param>
    public void Boolean(ref Floor value, Floor whenTrue = Floor.bottom)
    {
        writer?.Write(value == whenTrue);
        if (reader is not null) value = reader.ReadBoolean() ? whenTrue : whenTrue.Other;
    }

    public void Byte(ref byte value)
    {
        writer?.Write(value);
        if (reader is not null) value = reader.ReadByte();
    }

    public void Byte(ref int value)
    {
        writer?.Write((byte)value);
        if (reader is not null) value = reader.ReadByte();
    }

    public void Int16(ref int value)
    {
        writer?.Write((short)value);
        if (reader is not null) value = reader.ReadInt16();
    }

    public void Int32(ref int value)
    {
        writer?.Write(value);
        if (reader is not null) value = reader.ReadInt32();
    }

    public void Single(ref float value)
    {
        writer?.Write(value);
        if (reader is not null) value = reader.ReadSingle();
    }

    public void Single(ref double value)
    {
        writer?.Write((float)value);
        if (reader is not null) value = reader.ReadSingle();
    }

    public void Double(ref double value)
    {
        writer?.Write(value);
        if (reader is not null) value = reader.ReadDouble();
    }

    public void String(ref string value)
    {
        writer?.Write(value);
        if (reader is not null) value = reader.ReadString();
    }

    public void List(ref List<int> value)
    {
        writer?.Write(value);
        if (reader is not null) value = reader.ReadListInt();
    }
}
