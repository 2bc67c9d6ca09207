using System.Net;
using System.Threading.RateLimiting;

namespace Pellomar.Server;

/// <summary>How much one peer may take: far more than any player needs, and too little to be in the others' way.</summary>
/// <param name="Connections">Of one address, at once.</param>
/// <param name="Links">Of one address to the master, at once: with long polling a link holds no connection.</param>
/// <param name="Turns">Requests of one address, at once, at the server's gate, which all share. Its other requests wait.</param>
/// <param name="Requests">Of one account, waiting for their answers.</param>
/// <param name="Unread">Characters that one link may have waiting to be read.</param>
/// <param name="Events">Of one player to the master, however often they connect.</param>
/// <param name="Replies">Of one player: events by which the game answers others without asking its player.</param>
/// <param name="Challenges">Of one player to another.</param>
/// <param name="Accounts">New ones, for one address. Null lets nobody new in.</param>
/// <param name="Letters">To whoever runs the server, from one address, however many accounts it has.</param>
/// <param name="LoggedRefusals">Lines in the log about what one address was refused or has made fail, and as many again about players who
/// come from there and go.</param>
public sealed record LimitNumbers(
    int Connections, int Links, int Turns, int Requests, int Unread, Allowance Events, Allowance Replies, Allowance Challenges,
    Allowance? Accounts, Allowance Letters, Allowance LoggedRefusals)
{
    private static readonly Allowance unlimited = new(int.MaxValue, PerMinute: 1);

    /// <summary>For trials and tests in which one machine is a crowd, or hours pass in a minute.</summary>
    public static LimitNumbers None { get; } =
        new(int.MaxValue, int.MaxValue, int.MaxValue, int.MaxValue, int.MaxValue, unlimited, unlimited, unlimited, unlimited, unlimited, unlimited);
}

/// <summary>How many at once, and how fast what was spent comes back.</summary>
public sealed record Allowance(int AtOnce, int PerMinute);

/// <summary>
/// Holds each peer to the <see cref="LimitNumbers"/>. None of it takes the server's gate, and a peer that has its whole share again is
/// forgotten.
/// </summary>
public sealed class Limits(LimitNumbers numbers) : IDisposable
{
    private readonly PartitionedRateLimiter<(Resource Resource, object Peer)> limiter =
        PartitionedRateLimiter.Create(((Resource Resource, object Peer) key) => key.Resource switch
        {
            Resource.Connections => AtOnce(key, numbers.Connections),
            Resource.Links => AtOnce(key, numbers.Links),
            Resource.RequestTurns => AtOnce(key, numbers.Turns, maxWaiting: int.MaxValue),
            Resource.EventTurns => AtOnce(key, 1, maxWaiting: int.MaxValue),
            Resource.Events => Allow(key, numbers.Events),
            Resource.Replies => Allow(key, numbers.Replies),
            Resource.Challenges => Allow(key, numbers.Challenges),
            Resource.Accounts when numbers.Accounts is { } accounts => Allow(key, accounts),
            Resource.Letters => Allow(key, numbers.Letters),
            _ => Allow(key, numbers.LoggedRefusals),
        });

    private enum Resource
    {
        Connections, Links, RequestTurns, EventTurns, Events, Replies, Challenges, Accounts, Letters, LoggedRefusals, LoggedVisits,
    }

    public bool TakesNewPlayers => numbers.Accounts is not null;

    public int Requests => numbers.Requests;

    public int Unread => numbers.Unread;

    /// <summary>Takes one of the peer's places until the lease is disposed of. When none is free, the lease is not acquired.</summary>
    public RateLimitLease Connect(IPAddress peer) => limiter.AttemptAcquire((Resource.Connections, peer));

    /// <inheritdoc cref="Connect"/>
    public RateLimitLease Link(IPAddress peer) => limiter.AttemptAcquire((Resource.Links, peer));

    /// <summary>
    /// To be held by a request that goes to the server's gate for a peer. While the peer has too many there, the request waits here: it
    /// holds no thread, and delays only its own address.
    /// </summary>
    /// <param name="peer">Null for this process itself, which has no limits.</param>
    public Task<IDisposable?> RequestTurn(IPAddress? peer) => Turn(Resource.RequestTurns, peer);

    /// <summary>
    /// To be held by an event to the master that goes to the server's gate. There is one for each address: requests share a write to the
    /// disk, but a second event could only hold a thread at the gate.
    /// </summary>
    public Task<IDisposable?> EventTurn(IPAddress peer) => Turn(Resource.EventTurns, peer);

    /// <param name="peer">A player; or a connection that has not identified itself yet.</param>
    public bool AllowEvent(object peer) => Take(Resource.Events, peer);

    public bool AllowReply(int player) => Take(Resource.Replies, player);

    public bool AllowChallenge(int challenger, int invited) => Take(Resource.Challenges, (challenger, invited));

    /// <param name="peer">Null for this process itself, which has no limits.</param>
    public bool AllowAccount(IPAddress? peer) => Take(Resource.Accounts, peer);

    /// <inheritdoc cref="AllowAccount"/>
    public bool AllowLetter(IPAddress? peer) => Take(Resource.Letters, peer);

    /// <inheritdoc cref="AllowAccount"/>
    public bool AllowLoggedRefusal(IPAddress? peer) => Take(Resource.LoggedRefusals, peer);

    public bool AllowLoggedVisit(IPAddress peer) => Take(Resource.LoggedVisits, peer);

    public void Dispose() => limiter.Dispose();

    private static RateLimitPartition<(Resource Resource, object Peer)> AtOnce(
        (Resource Resource, object Peer) key, int count, int maxWaiting = 0) =>
        RateLimitPartition.GetConcurrencyLimiter(key, _ => new() { PermitLimit = count, QueueLimit = maxWaiting });

    private static RateLimitPartition<(Resource Resource, object Peer)> Allow((Resource Resource, object Peer) key, Allowance allowance) =>
        RateLimitPartition.GetTokenBucketLimiter(key, _ => new()
        {
            TokenLimit = allowance.AtOnce,
            TokensPerPeriod = 1,
            ReplenishmentPeriod = TimeSpan.FromMinutes(1) / allowance.PerMinute,
        });

    private async Task<IDisposable?> Turn(Resource resource, IPAddress? peer)
    {
        if (peer is null) return null;

        try
        {
            return await limiter.AcquireAsync((resource, peer));
        }
        // The server has ended, and some link has not heard of it yet.
        catch (ObjectDisposedException)
        {
            return null;
        }
    }

    private bool Take(Resource resource, object? peer)
    {
        if (peer is null) return true;

        try
        {
            using var lease = limiter.AttemptAcquire((resource, peer));
            return lease.IsAcquired;
        }
        // The server has ended, and some link has not heard of it yet.
        catch (ObjectDisposedException)
        {
            return false;
        }
    }
}
