/*
 * Carries one received frame as an opcode and raw bytes, and decodes the bytes only when a caller
 * asks for text, a number or a packet, so a payload of the wrong shape shows up at that call.
 * Respond sends the reply through the peer the message came with, and does not send when there is
 * none.
 */
using System.Text;

namespace Pellomar.Game.Net;

public interface IIncommingMessage
{
    /// <summary>Always 0: the flags of the frame are not kept.</summary>
    byte Flags { get; }
    short OpCode { get; }
    IPeer? Peer { get; }

    /// <summary>The request of this side that it answers.</summary>
    int? AckRequestId { get; }
    bool IsExpectingResponse { get; }
    ResponseStatus Status { get; }

    void Respond(ResponseStatus status);
    byte[] AsBytes();
    string AsString();
    int AsInt();
    T Deserialize<T>(T packet) where T : ISerializablePacket;
}

/// <summary>A message that has come.</summary>
public sealed class IncommingMessage(short opCode, byte[] data, IPeer? peer = null) : IIncommingMessage
{
    public byte Flags => 0;
    public short OpCode => opCode;
    public IPeer? Peer => peer;

    /// <summary>The number to answer with, when the sender wants an answer.</summary>
    public int? AckResponseId { get; init; }
    public int? AckRequestId { get; init; }
    public int SequenceChannel { get; set; }
    public ResponseStatus Status { get; init; }
    public bool IsExpectingResponse => AckResponseId is not null;
    public bool HasData => data.Length > 0;

    public void Respond(ResponseStatus status) => Respond(MessageHelper.Create(OpCode), status);

    public void Respond(IMessage message, ResponseStatus status)
    {
        message.Status = status;
        // The number the sender asked with wins over one already set on the reply. With neither, a
        // Message leaves its status out of the frame.
        message.AckResponseId = AckResponseId ?? message.AckResponseId;
        Peer?.SendMessage(message, DeliveryMethod.Reliable);
    }

    /// <summary>
    /// The array itself, not a copy: a change to it shows in later reads.
    /// </summary>
    public byte[] AsBytes() => data;

    public string AsString() => Encoding.UTF8.GetString(data);

    public string AsString(string defaultText) => HasData ? AsString() : defaultText;

    /// <summary>
    /// Takes the first four bytes, most significant first: 0, 0, 1, 2 gives 258.
    /// </summary>
    public int AsInt() => EndianBitConverter.Big.ToInt32(data, 0);

    public T Deserialize<T>(T packet) where T : ISerializablePacket => MessageHelper.Deserialize(data, packet);

    public override string ToString() => AsString(GetType().FullName!);
}
