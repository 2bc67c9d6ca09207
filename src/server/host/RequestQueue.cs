using System.Threading.Channels;

namespace Pellomar.Server;

/// <summary>
/// Where requests wait for the core without holding a thread. Those that have gathered while the disk was busy share its next write; one
/// that comes alone waits for nobody.
/// </summary>
internal sealed class RequestQueue : IAsyncDisposable
{
    // The master needs the core too: it gets its turn after this many.
    private const int maxAtOnce = 32;

    private readonly Channel<(RawRequest RawRequest, TaskCompletionSource<Reply> Reply)> waiting =
        Channel.CreateUnbounded<(RawRequest, TaskCompletionSource<Reply>)>(new() { SingleReader = true });

    /// <summary>How many requests of each account are waiting, by its password: nobody else can take its places.</summary>
    private readonly Dictionary<string, int> places = [];

    private readonly ServerCore core;
    private readonly Task serving;

    public RequestQueue(ServerCore core)
    {
        this.core = core;
        serving = Task.Run(Serve);
    }

    public async Task<Reply> Ask(RawRequest rawRequest)
    {
        if (rawRequest.Form.Password is not { Length: > 0 } password) return await TakeTurn(rawRequest);
        if (!Enter(password)) return Refusal.Later("too many requests").Reply;

        try
        {
            return await TakeTurn(rawRequest);
        }
        finally
        {
            Leave(password);
        }
    }

    /// <summary>Ends the queue. Requests that wait are still answered.</summary>
    public async ValueTask DisposeAsync()
    {
        waiting.Writer.Complete();
        await serving.ConfigureAwait(false);
    }

    private bool Enter(string password)
    {
        lock (places)
        {
            var waiting = places.GetValueOrDefault(password);
            if (waiting >= core.Limits.Requests) return false;

            places[password] = waiting + 1;
            return true;
        }
    }

    private void Leave(string password)
    {
        lock (places)
            if (--places[password] == 0) places.Remove(password);
    }

    private async Task<Reply> TakeTurn(RawRequest rawRequest)
    {
        using var turn = await core.Limits.RequestTurn(rawRequest.Sender);
        return await Queue(rawRequest);
    }

    private async Task<Reply> Queue(RawRequest rawRequest)
    {
        var reply = new TaskCompletionSource<Reply>(TaskCreationOptions.RunContinuationsAsynchronously);
        return waiting.Writer.TryWrite((rawRequest, reply)) ? await reply.Task : Refusal.Broken.Reply;
    }

    private async Task Serve()
    {
        List<TaskCompletionSource<Reply>> taken = [];
        while (await waiting.Reader.WaitToReadAsync())
        {
            taken.Clear();
            var replies = Answer();
            foreach (var (place, reply) in taken.Index()) reply.SetResult(replies.ElementAtOrDefault(place) ?? Refusal.Broken.Reply);
        }

        List<Reply> Answer()
        {
            try
            {
                return core.HandleTogether(Take());
            }
            // The core has logged it, unless it was the log that failed. Either way the next ones must be served.
            catch (Exception)
            {
                return [];
            }
        }

        IEnumerable<RawRequest> Take()
        {
            while (taken.Count < maxAtOnce && waiting.Reader.TryRead(out var next))
            {
                taken.Add(next.Reply);
                yield return next.RawRequest;
            }
        }
    }
}
