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
    private static readonly Allowance plenty = new(int.MaxValue, PerMinute: 1);

    /// <summary>For trials and tests in which one machine is a crowd, or hours pass in a minute.</summary>
    public static LimitNumbers None { get; } =
        new(int.MaxValue, int.MaxValue, int.MaxValue, int.MaxValue, int.MaxValue, plenty, plenty, plenty, plenty, plenty, plenty);
}

/// <summary>How many at once, and how fast what was spent comes back.</summary>
public sealed record Allowance(int AtOnce, int PerMinute);

/// <summary>
/// Holds each peer to the <see cref="LimitNumbers"/>. None of it takes the server's gate, and a peer that has its whole share again is
/// forgotten.
/// </summary>
public sealed class Limits(LimitNumbers numbers) : IDisposable
{
    private readonly PartitionedRateLimiter<(Share Share, object Peer)> shares =
        PartitionedRateLimiter.Create(((Share Share, object Peer) taker) => taker.Share switch
        {
            Share.Connections => AtOnce(taker, numbers.Connections),
            Share.Links => AtOnce(taker, numbers.Links),
            Share.RequestTurns => AtOnce(taker, numbers.Turns, mostWaiting: int.MaxValue),
            Share.EventTurns => AtOnce(taker, 1, mostWaiting: int.MaxValue),
            Share.Events => Allow(taker, numbers.Events),
            Share.Replies => Allow(taker, numbers.Replies),
            Share.Challenges => Allow(taker, numbers.Challenges),
            Share.Accounts when numbers.Accounts is { } accounts => Allow(taker, accounts),
            Share.Letters => Allow(taker, numbers.Letters),
            _ => Allow(taker, numbers.LoggedRefusals),
        });

    private enum Share
    {
        Connections, Links, RequestTurns, EventTurns, Events, Replies, Challenges, Accounts, Letters, LoggedRefusals, LoggedVisits,
    }

    public bool TakesNewPlayers => numbers.Accounts is not null;

    public int Requests => numbers.Requests;

    public int Unread => numbers.Unread;

    /// <summary>Takes one of the peer's places until the lease is disposed of. When none is free, the lease is not acquired.</summary>
    public RateLimitLease Connect(IPAddress peer) => shares.AttemptAcquire((Share.Connections, peer));

    /// <inheritdoc cref="Connect"/>
    public RateLimitLease Link(IPAddress peer) => shares.AttemptAcquire((Share.Links, peer));

    /// <summary>
    /// To be held by a request that goes to the server's gate for a peer. While the peer has too many there, the request waits here: it
    /// holds no thread, and delays only its own address.
    /// </summary>
    /// <param name="peer">Null for this process itself, which has no limits.</param>
    public Task<IDisposable?> RequestTurn(IPAddress? peer) => Turn(Share.RequestTurns, peer);

    /// <summary>
    /// To be held by an event to the master that goes to the server's gate. There is one for each address: requests share a write to the
    /// disk, but a second event could only hold a thread at the gate.
    /// </summary>
    public Task<IDisposable?> EventTurn(IPAddress peer) => Turn(Share.EventTurns, peer);

    /// <param name="peer">A player; or a connection that has not identified itself yet.</param>
    public bool AllowEvent(object peer) => Take(Share.Events, peer);

    public bool AllowReply(int player) => Take(Share.Replies, player);

    public bool AllowChallenge(int challenger, int invited) => Take(Share.Challenges, (challenger, invited));

    /// <param name="peer">Null for this process itself, which has no limits.</param>
    public bool AllowAccount(IPAddress? peer) => Take(Share.Accounts, peer);

    /// <inheritdoc cref="AllowAccount"/>
    public bool AllowLetter(IPAddress? peer) => Take(Share.Letters, peer);

    /// <inheritdoc cref="AllowAccount"/>
    public bool AllowLoggedRefusal(IPAddress? peer) => Take(Share.LoggedRefusals, peer);

    public bool AllowLoggedVisit(IPAddress peer) => Take(Share.LoggedVisits, peer);

    public void Dispose() => shares.Dispose();

    private static RateLimitPartition<(Share Share, object Peer)> AtOnce(
        (Share Share, object Peer) taker, int count, int mostWaiting = 0) =>
        RateLimitPartition.GetConcurrencyLimiter(taker, _ => new() { PermitLimit = count, QueueLimit = mostWaiting });

    private static RateLimitPartition<(Share Share, object Peer)> Allow((Share Share, object Peer) taker, Allowance allowance) =>
        RateLimitPartition.GetTokenBucketLimiter(taker, _ => new()
        {
            TokenLimit = allowance.AtOnce,
            TokensPerPeriod = 1,
            ReplenishmentPeriod = TimeSpan.FromMinutes(1) / allowance.PerMinute,
        });

    private async Task<IDisposable?> Turn(Share share, IPAddress? peer)
    {
        if (peer is null) return null;

        try
        {
            return await shares.AcquireAsync((share, peer));
        }
        // The server has ended, and some link has not heard of it yet.
        catch (ObjectDisposedException)
        {
            return null;
        }
    }

    private bool Take(Share share, object? peer)
    {
        if (peer is null) return true;

        try
        {
            using var lease = shares.AttemptAcquire((share, peer));
            return lease.IsAcquired;
        }
        // The server has ended, and some link has not heard of it yet.
        catch (ObjectDisposedException)
        {
            return false;
        }
    }
}
