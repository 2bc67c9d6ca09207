/*
 * Matches answers to requests on top of a transport that subclasses supply. A request gets a
 * number and leaves its callback in _acks; a received datagram is parsed and goes either to the
 * callback its number names or to MessageReceived. The tick of BTimer ends requests whose deadline
 * has passed, so a peer stays tied to that timer until it is disposed.
 */
namespace Pellomar.Game.Net;

/// <summary>How a message is to travel; see <see cref="OssivarTopology.Channel"/>.</summary>
public enum DeliveryMethod
{
    Unreliable,
    Reliable,
    ReliableSequenced,
    ReliableFragmented,
    StateUpdate,
    AllCostDelivery,
}

public delegate void ResponseCallback(ResponseStatus status, IIncommingMessage response);

public delegate void PeerActionHandler(IPeer peer);

public interface IMsgDispatcher
{
    void SendMessage(short opCode, ISerializablePacket packet);
    void SendMessage(short opCode, int value);
}

/// <summary>The other end of a connection. What is sent to one that is no longer connected is dropped.</summary>
public interface IPeer : IMsgDispatcher, IDisposable
{
    event Action<IIncommingMessage>? MessageReceived;
    event PeerActionHandler? Disconnected;

    bool IsConnected { get; }

    /// <summary>Is told of each message that cannot be read.</summary>
    Action<string> ReportError { get; }

    void SendMessage(IMessage message, DeliveryMethod method);
    void Disconnect(string reason);
}

/// <summary>Turns datagrams into messages, and brings answers to whoever waits for them.</summary>
public abstract class BasePeer : IPeer
{
    public const int DefaultTimeoutSecs = 60;

    /// <summary>
    /// By the number given to the request. It has no lock, and the timer's tick changes it too.
    /// </summary>
    private readonly Dictionary<int, (ResponseCallback Callback, long Deadline)> _acks = [];
    /// <summary>
    /// Kept so that Dispose leaves the same timer that the constructor joined.
    /// </summary>
    private readonly BTimer timer = BTimer.Instance;
    private int _nextAckId = 1;

    protected BasePeer() => timer.OnTick += HandleAckDisposalTick;

    public event Action<IIncommingMessage>? MessageReceived;
    public event PeerActionHandler? Disconnected;

    public abstract bool IsConnected { get; }

    public Action<string> ReportError { get; init; } = Log.Error;

    public abstract void SendMessage(IMessage message, DeliveryMethod method);

    public abstract void Disconnect(string reason);

    public void SendMessage(short opCode, ISerializablePacket packet) =>
        SendMessage(MessageHelper.Create(opCode, packet), DeliveryMethod.Reliable);

    public void SendMessage(short opCode, int value) => SendMessage(MessageHelper.Create(opCode, value), DeliveryMethod.Reliable);

    /// <summary>Sends a message that wants an answer.</summary>
    public void SendMessage(Message message, ResponseCallback callback, int timeoutSecs = DefaultTimeoutSecs)
    {
        message.AckRequestId = _nextAckId;
        // Stored before sending, so that an answer finds its callback however soon it comes. A
        // request made at tick 100 with 60 seconds ends at tick 160, which is 59 to 60 seconds
        // later, as tick 100 may be nearly over.
        _acks[_nextAckId++] = (callback, BTimer.CurrentTick + timeoutSecs);
        SendMessage(message, DeliveryMethod.Reliable);
    }

    public void HandleDataReceived(byte[] buffer, int start)
    {
        try
        {
            var message = MessageHelper.FromBytes(buffer, start, this) ?? throw new InvalidDataException("it is no frame");
            // An answer never reaches MessageReceived, even when nobody waits for it any more.
            if (message.AckRequestId is { } ackId) TriggerAck(ackId, message.Status, message);
            else HandleMessage(message);
        }
        // Whatever one datagram does, the next ones must be read.
        catch (Exception error)
        {
            ReportError($"Failed parsing an incomming message: {error.Message}");
        }
    }

    public virtual void HandleMessage(IIncommingMessage message) => MessageReceived?.Invoke(message);

    public void TriggerAck(int ackId, ResponseStatus status, IIncommingMessage message)
    {
        // Removed before the call, so that a callback runs once at most: an answer that comes
        // after its time-out finds no entry and is dropped.
        if (_acks.Remove(ackId, out var ack)) ack.Callback(status, message);
    }

    /// <summary>
    /// The callback gets a made-up message instead of null; its own Status is Timeout, whatever
    /// status is passed.
    /// </summary>
    public void CancelAck(int ackId, ResponseStatus status) =>
        TriggerAck(ackId, status, new IncommingMessage(opCode: -1, "Time out".ToBytes(), this) { Status = ResponseStatus.Timeout });

    public void NotifyDisconnectEvent() => Disconnected?.Invoke(this);

    public virtual void Dispose()
    {
        // Requests still waiting get no time-out after this.
        timer.OnTick -= HandleAckDisposalTick;
        GC.SuppressFinalize(this);
    }

    private void HandleAckDisposalTick(long tick)
    {
        if (_acks.Count == 0) return;

        // Copied to a list first, since each CancelAck removes an entry and its callback may add
        // one by sending again. Each has its own guard, so that a callback that fails does not
        // hold up the others.
        foreach (var ackId in _acks.Keys.Where(id => _acks[id].Deadline <= tick).ToList())
            BTimer.Guard(() => CancelAck(ackId, ResponseStatus.Timeout));
    }
}
