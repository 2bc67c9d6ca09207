using System.Diagnostics;
using Microsoft.Extensions.Time.Testing;
using Pellomar.Game.Models;
using Pellomar.Game.Session;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>
/// A referee in its own process, a stage for its players in this one, and a relay between them. In simulated time all three move in
/// step, as fast as the machine can; but the transport measures and repeats by the real clock, so a slow or lossy line needs real time.
/// </summary>
public sealed class RefereedMatch : IDisposable
{
    private const string noRewards = """{"recompense": [{}, {}]}""";

    private readonly TimeProvider previousClock = ModelPrincipal.Clock;
    private readonly FakeTimeProvider? clock;
    private readonly IReferee referee;
    private readonly Stopwatch stopwatch = new();
    private readonly TaskCompletionSource<int> port = new();
    private volatile RefereeResult? result;
    private int frames;

    public RefereedMatch(RefereeOrder order, bool inRealTime = false)
    {
        clock = inRealTime ? null : new(new DateTimeOffset(2030, 6, 1, 12, 0, 0, TimeSpan.Zero));
        ModelPrincipal.Clock = clock ?? TimeProvider.System;
        Stage = new(order.Seed);
        referee = RefereeProcess.Starter(ModelPrincipal.Clock, Log.Write)(order, Receive);
        clock?.Advance(TimeSpan.FromSeconds(Time.FrameDelta));
        DirectPort = port.Task.GetAwaiter().GetResult();
        Relay = new(DirectPort, ModelPrincipal.Clock, order.Seed);
        stopwatch.Start();
    }

    public Stage Stage { get; }
    public UdpRelay Relay { get; }

    /// <summary>The referee's own, for players whose line is good.</summary>
    public int DirectPort { get; }
    public RefereeResult? Result => result;

    public Action? AfterFrame { get; set; }

    public void Step()
    {
        frames++;
        clock?.Advance(TimeSpan.FromSeconds(Time.FrameDelta));
        Relay.Pump();
        while (clock is null && stopwatch.Elapsed.TotalSeconds < frames * (double)Time.FrameDelta)
        {
            Task.Delay(1).Wait();
            Relay.Pump();
        }

        Stage.Step();
        Relay.Pump();
        AfterFrame?.Invoke();
    }

    public void Advance(float seconds) => RunUntil(() => false, seconds);

    /// <summary>False when it has not happened within that time.</summary>
    public bool RunUntil(Func<bool> condition, float seconds = 300)
    {
        for (var left = (int)(seconds / Time.FrameDelta); left > 0 && !condition(); left--) Step();
        return condition();
    }

    public void Dispose()
    {
        Stage.Dispose();
        MultiplayerEventsManager.Reset();
        referee.Dispose();
        Relay.Dispose();
        ModelPrincipal.Clock = previousClock;
    }

    private void Receive(RefereeLine? line)
    {
        switch (line)
        {
            case RefereeReady ready:
                port.SetResult(ready.Port);
                break;
            case RefereeResult ended:
                result = ended;
                referee.Tell(new RefereeRewards(noRewards));
                break;
            case null:
                port.TrySetException(new IOException("The referee has ended before it was ready."));
                break;
        }
    }
}
