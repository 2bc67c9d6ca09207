using System.Net;
using System.Threading.RateLimiting;

namespace Pellomar.Server;

/// <summary>How much one peer may take: far more than whoever plays, and too little to be in the others' way.</summary>
/// <param name="Connections">Of one address, at once.</param>
/// <param name="Links">Of one address to the master, at once: by long polling they hold no connection.</param>
/// <param name="Requests">Of one account, waiting for their answers.</param>
/// <param name="Events">Of one player to the master, however often he connects.</param>
/// <param name="Accounts">New ones, for one address.</param>
/// <param name="LoggedRefusals">Of one address.</param>
public sealed record LimitNumbers(
    int Connections, int Links, int Requests, Allowance Events, Allowance Accounts, Allowance LoggedRefusals)
{
    private static readonly Allowance plenty = new(int.MaxValue, PerMinute: 1);

    /// <summary>For trials and tests in which one machine is a crowd, or hours pass in a minute.</summary>
    public static LimitNumbers None { get; } = new(int.MaxValue, int.MaxValue, int.MaxValue, plenty, plenty, plenty);
}

/// <summary>So many at once; what is spent comes back by and by.</summary>
public sealed record Allowance(int AtOnce, int PerMinute);

/// <summary>Counts by those numbers. None of it takes the server's gate, and whoever has his whole share again is forgotten.</summary>
public sealed class Limits(LimitNumbers numbers) : IDisposable
{
    private readonly PartitionedRateLimiter<(Share Share, object Peer)> shares =
        PartitionedRateLimiter.Create(((Share Share, object Peer) taker) => taker.Share switch
        {
            Share.Connections => AtOnce(taker, numbers.Connections),
            Share.Links => AtOnce(taker, numbers.Links),
            Share.Events => Allow(taker, numbers.Events),
            Share.Accounts => Allow(taker, numbers.Accounts),
            _ => Allow(taker, numbers.LoggedRefusals),
        });

    private enum Share { Connections, Links, Events, Accounts, LoggedRefusals }

    public int Requests => numbers.Requests;

    /// <summary>A place, until the lease is disposed of; one that is not acquired is none.</summary>
    public RateLimitLease Connect(IPAddress peer) => shares.AttemptAcquire((Share.Connections, peer));

    /// <inheritdoc cref="Connect"/>
    public RateLimitLease Link(IPAddress peer) => shares.AttemptAcquire((Share.Links, peer));

    /// <param name="peer">A player; or the connection of somebody who has not said yet who he is.</param>
    public bool AllowEvent(object peer) => Take(Share.Events, peer);

    /// <param name="peer">Null for this process itself, which has no limits.</param>
    public bool AllowAccount(IPAddress? peer) => Take(Share.Accounts, peer);

    /// <inheritdoc cref="AllowAccount"/>
    public bool AllowLoggedRefusal(IPAddress? peer) => Take(Share.LoggedRefusals, peer);

    public void Dispose() => shares.Dispose();

    private static RateLimitPartition<(Share Share, object Peer)> AtOnce((Share Share, object Peer) taker, int count) =>
        RateLimitPartition.GetConcurrencyLimiter(taker, _ => new() { PermitLimit = count });

    private static RateLimitPartition<(Share Share, object Peer)> Allow((Share Share, object Peer) taker, Allowance allowance) =>
        RateLimitPartition.GetTokenBucketLimiter(taker, _ => new()
        {
            TokenLimit = allowance.AtOnce,
            TokensPerPeriod = 1,
            ReplenishmentPeriod = TimeSpan.FromMinutes(1) / allowance.PerMinute,
        });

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
