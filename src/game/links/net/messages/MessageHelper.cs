/*
 * Encodes text, numbers and packets as bytes and hands them with the opcode to one shared factory,
 * which also parses received frames. Payloads go back through Deserialize, where the caller
 * supplies the packet instance and so decides the type.
 */
using System.Text;

namespace Pellomar.Game.Net;

/// <summary>Turns values into messages, and messages back into values.</summary>
public static class MessageHelper
{
    private static readonly MessageFactory factory = new();

    public static IMessage Create(short opCode) => factory.Create(opCode);

    public static IMessage Create(short opCode, byte[] data) => factory.Create(opCode, data);

    public static IMessage Create(short opCode, string text) => Create(opCode, text.ToBytes());

    public static IMessage Create(short opCode, int value) => Create(opCode, EndianBinaryWriter.Collect(writer => writer.Write(value)));

    public static IMessage Create(short opCode, ISerializablePacket packet) => Create(opCode, packet.ToBytes());

    /// <inheritdoc cref="IMessageFactory.FromBytes"/>
    public static IIncommingMessage? FromBytes(byte[] buffer, int start, IPeer? peer) => factory.FromBytes(buffer, start, peer);

    public static T Deserialize<T>(byte[] data, T packet) where T : ISerializablePacket => SerializablePacket.FromBytes(data, packet);
}

public static class SerializationExtensions
{
    /// <summary>
    /// UTF-8, because AsString of a received message decodes with the same encoding.
    /// </summary>
    public static byte[] ToBytes(this string text) => Encoding.UTF8.GetBytes(text);
}
