namespace Pellomar.Game.Net;

public interface IMessageFactory
{
    IMessage Create(short opCode);
    IMessage Create(short opCode, byte[] data);

    /// <summary>Null, and a line in the log, for anything that is not a frame.</summary>
    /// <param name="buffer">It ends where the datagram ends.</param>
    IIncommingMessage? FromBytes(byte[] buffer, int start, IPeer? peer);
}

public sealed class MessageFactory : IMessageFactory
{
    public IMessage Create(short opCode) => new Message(opCode);

    public IMessage Create(short opCode, byte[] data) => new Message(opCode, data);

    public IIncommingMessage? FromBytes(byte[] buffer, int start, IPeer? peer)
    {
        try
        {
            using var frame = new EndianBinaryReader(new MemoryStream(buffer, start, buffer.Length - start));
            var flags = frame.ReadByte();
            var opCode = frame.ReadInt16();
            var data = frame.ReadBytes(frame.CheckCount(frame.ReadInt32(), sizeof(byte)));
            var isAnswer = (flags & Message.HasResponseId) != 0;

            // The two numbers swap roles on their way: what the sender asks with is what we answer with.
            return new IncommingMessage(opCode, data, peer)
            {
                AckResponseId = (flags & Message.HasRequestId) != 0 ? frame.ReadInt32() : null,
                AckRequestId = isAnswer ? frame.ReadInt32() : null,
                Status = isAnswer ? (ResponseStatus)frame.ReadByte() : ResponseStatus.Default,
            };
        }
        catch (Exception error) when (error is EndOfStreamException or ArgumentException)
        {
            (peer?.ReportError ?? Log.Error)($"WS Failed parsing an incoming message {error.Message}");
            return null;
        }
    }
}
