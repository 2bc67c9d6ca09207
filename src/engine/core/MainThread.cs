using System.Collections.Concurrent;

namespace Pellomar.Engine;

/// <summary>Awaited work goes on where the game runs: on the main thread, at the start of a frame.</summary>
internal sealed class MainThread(Stage stage) : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> queue = [];

    public override void Post(SendOrPostCallback d, object? state) => queue.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state) =>
        throw new NotSupportedException("Post the work: waiting for the main thread would block both.");

    public void Pump()
    {
        for (var count = queue.Count; count > 0 && queue.TryDequeue(out var item); count--)
            stage.Guard(item, static item => item.Work(item.State));
    }
}
