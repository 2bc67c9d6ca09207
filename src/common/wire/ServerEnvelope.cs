namespace Pellomar.Common;

/// <summary>What a referee puts around everything it sends, except its answers to pings.</summary>
/// <param name="mustvalidate">The player is to acknowledge it.</param>
/// <param name="id_action">Rises from 1 through the match. It is the protocol's only little-endian number.</param>
public readonly record struct ServerEnvelope(bool mustvalidate, int id_action, byte[] Body)
{
    private const int size = sizeof(bool) + sizeof(int);

    public static ServerEnvelope FromBytes(byte[] data) =>
        new(EndianBitConverter.Little.ToBoolean(data, 0), EndianBitConverter.Little.ToInt32(data, sizeof(bool)), data[size..]);

    public byte[] ToBytes()
    {
        var data = new byte[size + Body.Length];
        EndianBitConverter.Little.CopyBytes(mustvalidate, data, 0);
        EndianBitConverter.Little.CopyBytes(id_action, data, sizeof(bool));
        Body.CopyTo(data, size);
        return data;
    }
}
