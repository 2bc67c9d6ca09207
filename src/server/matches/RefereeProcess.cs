using System.ComponentModel;
using System.Diagnostics;
using System.Text;
using System.Threading.Channels;

namespace Pellomar.Server;

/// <summary>
/// A referee in a process of its own, since a match's state is static. With a clock that is not the system's, the match moves in step:
/// moving the clock runs it up to the new time.
/// </summary>
public sealed class RefereeProcess : IReferee
{
    private static readonly TimeSpan moment = TimeSpan.FromMilliseconds(1);

    private readonly Action kill;
    private readonly Channel<RefereeLine> outbox = Channel.CreateUnbounded<RefereeLine>();
    private readonly StreamReader output;
    private readonly Action<RefereeLine?> heard;
    private readonly TimeProvider time;
    private readonly ITimer? stepper;

    /// <param name="command">The program and its arguments.</param>
    public RefereeProcess(
        IReadOnlyList<string> command, RefereeOrder order, Action<RefereeLine?> heard, TimeProvider time, Action<string> log)
    {
        this.heard = heard;
        this.time = time;
        var process = Process.Start(new ProcessStartInfo(command[0], command.Skip(1))
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            StandardInputEncoding = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false),
            CreateNoWindow = true,
            Environment =
            {
                // A referee lives for minutes and sleeps most of them: only its very hottest code is worth compiling twice.
                ["DOTNET_TieredPGO"] = "0",
                ["DOTNET_TC_CallCountThreshold"] = "0x4000",
                // Its heap is small: no extra thread to collect it, and no nursery as large as the processor's cache.
                ["DOTNET_gcConcurrent"] = "0",
                ["DOTNET_GCgen0size"] = "0x400000",
                ["DOTNET_EnableDiagnostics"] = "0",
                ["DOTNET_SYSTEM_GLOBALIZATION_INVARIANT"] = "1",
                ["DOTNET_SYSTEM_GLOBALIZATION_PREDEFINED_CULTURES_ONLY"] = "0",
            },
        })!;
        Id = process.Id;
        kill = process.Kill;
        output = process.StandardOutput;
        var name = $"[referee {Id}]";
        process.ErrorDataReceived += (_, line) =>
        {
            if (line.Data is not null) log($"{name} {line.Data}");
        };
        process.BeginErrorReadLine();

        var stepped = time != TimeProvider.System;
        Tell(stepped ? order with { SteppedFrom = Now } : order);
        if (stepped) stepper = time.CreateTimer(_ => Step(), null, moment, Timeout.InfiniteTimeSpan);
        else new Thread(Listen) { IsBackground = true, Name = name }.Start();
        _ = Task.Run(() => Speak(process));
    }

    /// <summary>The process id.</summary>
    public int Id { get; }

    private double Now => (time.GetUtcNow() - DateTimeOffset.UnixEpoch).TotalSeconds;

    /// <summary>Starts the game that lies beside this server as a referee, in the way that this program was started.</summary>
    public static StartReferee Starter(TimeProvider time, Action<string> log)
    {
        var game = Path.Combine(AppContext.BaseDirectory, "pellomar");
        string[] command = Environment.ProcessPath is { } host && Path.GetFileNameWithoutExtension(host) == "dotnet"
            ? [host, game + ".dll", "referee"]
            : [OperatingSystem.IsWindows() ? game + ".exe" : game, "referee"];
        return (order, heard) => new RefereeProcess(command, order, heard, time, log);
    }

    public void Tell(RefereeLine line) => outbox.Writer.TryWrite(line);

    /// <summary>Kills the referee: it has nothing left to say, and may not even have begun to listen.</summary>
    public void Dispose()
    {
        stepper?.Dispose();
        outbox.Writer.TryComplete();
        try
        {
            kill();
        }
        // The process has already ended.
        catch (Exception error) when (error is InvalidOperationException or Win32Exception) { }
    }

    private async Task Speak(Process process)
    {
        try
        {
            await foreach (var line in outbox.Reader.ReadAllAsync()) await process.StandardInput.WriteLineAsync(line.ToLine());
        }
        // The process has ended. Its output tells that too.
        catch (IOException) { }

        await process.WaitForExitAsync();

        // The input is ours to close since we have used it. Not earlier: the referee would take that for the end of its server.
        await process.StandardInput.BaseStream.DisposeAsync();
        process.Dispose();
    }

    /// <summary>On a thread of its own: a pipe is read by blocking, and fifty matches would starve the pool.</summary>
    private void Listen()
    {
        while (Hear()) { }
    }

    private void Step()
    {
        Tell(new RefereeStep(Now));
        if (!outbox.Reader.Completion.IsCompleted && Hear()) stepper!.Change(moment, Timeout.InfiniteTimeSpan);
    }

    /// <summary>Passes the referee's lines on, up to the end of a step; false when the process has ended.</summary>
    private bool Hear()
    {
        while (output.ReadLine() is { } text)
        {
            var line = RefereeLine.Parse(text);
            if (line is RefereeStepped) return true;
            if (line is not null) heard(line);
        }

        output.Dispose();
        heard(null);
        return false;
    }
}
