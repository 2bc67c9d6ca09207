using System.Buffers.Binary;

namespace Pellomar.Common;

/// <summary>Writes as matches travel: the most significant byte first.</summary>
public sealed class EndianBinaryWriter(Stream stream) : BinaryWriter(stream)
{
    public override void Write(int value) => base.Write(BinaryPrimitives.ReverseEndianness(value));
}

/// <inheritdoc cref="EndianBinaryWriter"/>
public sealed class EndianBinaryReader(Stream stream) : BinaryReader(stream)
{
    public override int ReadInt32() => BinaryPrimitives.ReverseEndianness(base.ReadInt32());
}
