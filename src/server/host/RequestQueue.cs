using System.Threading.Channels;

namespace Pellomar.Server;

/// <summary>
/// Where requests wait for the core without holding a thread. Those that have gathered while the disk was busy share its next write; one
/// that comes alone waits for nobody.
/// </summary>
internal sealed class RequestQueue : IAsyncDisposable
{
    // The master needs the core too: it gets its turn after so many.
    private const int mostAtOnce = 32;

    private readonly Channel<(Submission Submission, TaskCompletionSource<Reply> Reply)> waiting =
        Channel.CreateUnbounded<(Submission, TaskCompletionSource<Reply>)>(new() { SingleReader = true });

    private readonly Task serving;

    public RequestQueue(ServerCore core) => serving = Task.Run(() => Serve(core));

    public async Task<Reply> Ask(Submission submission)
    {
        var reply = new TaskCompletionSource<Reply>(TaskCreationOptions.RunContinuationsAsynchronously);
        return waiting.Writer.TryWrite((submission, reply)) ? await reply.Task : Refusal.Broken.Reply;
    }

    /// <summary>Those that wait are still answered.</summary>
    public async ValueTask DisposeAsync()
    {
        waiting.Writer.Complete();
        await serving.ConfigureAwait(false);
    }

    private async Task Serve(ServerCore core)
    {
        List<TaskCompletionSource<Reply>> taken = [];
        while (await waiting.Reader.WaitToReadAsync())
        {
            taken.Clear();
            foreach (var (place, reply) in core.HandleTogether(Take()).Index()) taken[place].SetResult(reply);
        }

        IEnumerable<Submission> Take()
        {
            while (taken.Count < mostAtOnce && waiting.Reader.TryRead(out var next))
            {
                taken.Add(next.Reply);
                yield return next.Submission;
            }
        }
    }
}
