using System.Collections.Concurrent;
using System.Diagnostics;
using Pellomar.Common;
using Pellomar.Engine;
using Pellomar.Game.Session;
using Pellomar.Game.Util;

namespace Pellomar.App;

/// <summary>
/// The game without a window, as the referee of one match. A server starts it and speaks to it in <see cref="RefereeLine"/>s; it ends
/// with its match, or when its input closes.
/// </summary>
public sealed class RefereeCommand
{
    public const string Name = "referee";

    private readonly BlockingCollection<RefereeLine> heard = [];
    private int frames;
    private int lateFrames;

    public static int Run()
    {
        // Its output belongs to the server, and it keeps nothing on the disk.
        Log.ToConsole = false;
        Log.Written += Console.Error.WriteLine;
        DeviceStore.Forget();
        Wiring.InstallRules();
        try
        {
            var order = RefereeLine.Parse(Console.ReadLine()) as RefereeOrder
                ?? throw new InvalidDataException("A referee is started by a server: the first line of its input must be an order.");
            new RefereeCommand().Referee(order);
            return 0;
        }
        catch (Exception error)
        {
            Log.Error($"[Referee] {error}");
            return 1;
        }
    }

    private void Referee(RefereeOrder order)
    {
        using var referee = new Referee(order, Say);
        MyException.ErrorSink = (_, message, _) => referee.Abandon(message ?? "");
        new Thread(Listen) { IsBackground = true }.Start();
        if (order.SteppedFrom is null) KeepPace(referee);
        else KeepStep(referee);
    }

    private void Listen()
    {
        while (Console.ReadLine() is { } text)
            if (RefereeLine.Parse(text) is { } line) heard.Add(line);

        heard.CompleteAdding();
    }

    private void Say(RefereeLine line) =>
        Console.WriteLine((line is RefereeResult result ? result with { Frames = frames, LateFrames = lateFrames } : line).ToLine());

    /// <summary>Runs the match in real time, and makes up for late frames: its clock is that of the players.</summary>
    private void KeepPace(Referee referee)
    {
        // A wait on the collection would spin before it sleeps, which costs more than the frame.
        using var sleep = new ManualResetEventSlim(initialState: false, spinCount: 0);
        var watch = Stopwatch.StartNew();
        while (!referee.IsOver && !heard.IsCompleted)
        {
            var early = ++frames * (double)Time.FrameDelta - watch.Elapsed.TotalSeconds;
            if (early > 0) sleep.Wait((int)Math.Ceiling(early * 1000));
            if (watch.Elapsed.TotalSeconds > (frames + 1.0) * Time.FrameDelta) lateFrames++;

            if (heard.TryTake(out var line) && line is RefereeRewards rewards) referee.Reward(rewards.Json);
            referee.Step();
        }
    }

    private void KeepStep(Referee referee)
    {
        foreach (var line in heard.GetConsumingEnumerable())
        {
            if (line is RefereeRewards rewards) referee.Reward(rewards.Json);
            if (line is not RefereeStep step) continue;

            for (; !referee.IsOver && referee.Now + Time.FrameDelta / 2 < step.Until; frames++) referee.Step();
            if (referee.IsOver) return;

            Say(new RefereeStepped());
        }
    }
}
