using System.IO.Pipelines;

namespace Pellomar.Server;

/// <summary>
/// Lets the other connections go first when the next bytes of this one are there already. Otherwise each one that never stops
/// sending would keep a thread to itself, and honest requests would wait for seconds.
/// </summary>
internal sealed class FairTransport(IDuplexPipe transport) : PipeReader, IDuplexPipe
{
    public PipeReader Input => this;

    public PipeWriter Output => transport.Output;

    public override async ValueTask<ReadResult> ReadAsync(CancellationToken cancellationToken = default)
    {
        var read = transport.Input.ReadAsync(cancellationToken);
        if (read.IsCompleted) await Task.Yield();
        return await read;
    }

    public override bool TryRead(out ReadResult result) => transport.Input.TryRead(out result);

    public override void AdvanceTo(SequencePosition consumed) => transport.Input.AdvanceTo(consumed);

    public override void AdvanceTo(SequencePosition consumed, SequencePosition examined) => transport.Input.AdvanceTo(consumed, examined);

    public override void CancelPendingRead() => transport.Input.CancelPendingRead();

    public override void Complete(Exception? exception = null) => transport.Input.Complete(exception);
}
