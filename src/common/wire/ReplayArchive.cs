namespace Pellomar.Common;

/// <summary>A whole match as its referee told it, with the versions of the rules that it was played by.</summary>
public sealed record ReplayArchive(int version_fruits, int version_combat, List<ActionHistorique> Records)
{
    /// <exception cref="InvalidDataException">It is cut, or holds something that is not an event of a match.</exception>
    public static ReplayArchive FromBytes(byte[] bytes)
    {
        using var reader = new EndianBinaryReader(new MemoryStream(bytes));
        try
        {
            var archive = new ReplayArchive(reader.ReadInt32(), reader.ReadInt32(), []);
            while (reader.Remaining > 0) archive.Records.Add(DatasHelper.GetPacketFromType(reader));
            return archive;
        }
        catch (EndOfStreamException error)
        {
            throw new InvalidDataException($"The replay is cut: {error.Message}", error);
        }
    }

    public byte[] ToBytes() => EndianBinaryWriter.Collect(writer =>
    {
        writer.Write(version_fruits);
        writer.Write(version_combat);
        foreach (var record in Records)
        {
            writer.Write((short)record.OpCode);
            record.ToBinaryWriter(writer);
        }
    });
}
