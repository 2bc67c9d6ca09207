namespace Pellomar.Game.Net;

public enum ResponseStatus : byte
{
    Default,
    Success,
    Timeout,
    Error,
    Unauthorized,
    Invalid,
    Failed,
    NotConnected,
    NotHandled,
}

public interface IMessage
{
    /// <summary>Set when an answer is wanted.</summary>
    int? AckRequestId { get; }

    /// <summary>Set when this is the answer.</summary>
    int? AckResponseId { get; set; }
    byte Flags { get; }
    ResponseStatus Status { get; set; }

    byte[] ToBytes();
}

/// <summary>A message to send. Its frame is: flags, opcode, length, data, and then the numbers that the flags announce.</summary>
public sealed class Message(short opCode, byte[] data) : IMessage
{
    internal const byte HasRequestId = 1, HasResponseId = 2;

    public Message(short opCode) : this(opCode, []) { }

    public short OpCode { get; } = opCode;
    public byte[] Data { get; private set; } = data;
    public int? AckRequestId { get; set; }
    public int? AckResponseId { get; set; }
    public byte Flags { get; init; }
    public ResponseStatus Status { get; set; }

    public Message SetBinary(byte[] data)
    {
        Data = data;
        return this;
    }

    public byte[] ToBytes() => EndianBinaryWriter.Collect(writer =>
    {
        writer.Write((byte)(Flags | (AckRequestId is null ? 0 : HasRequestId) | (AckResponseId is null ? 0 : HasResponseId)));
        writer.Write(OpCode);
        writer.Write(Data.Length);
        writer.Write(Data);
        if (AckRequestId is { } request) writer.Write(request);
        if (AckResponseId is not { } response) return;

        writer.Write(response);
        writer.Write((byte)Status);
    });
}
