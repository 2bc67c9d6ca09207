using System.Runtime.InteropServices;

namespace Pellomar.Engine;

/// <summary>
/// Hears Ctrl+C, the system's request to end and the end of the terminal, so that the program can close in order. Make it before anything
/// by which others can tell that the program runs. A second Ctrl+C ends the process at once.
/// </summary>
public sealed class EndSignals : IDisposable
{
    private readonly TaskCompletionSource asked = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly PosixSignalRegistration interrupted;
    private readonly PosixSignalRegistration terminated;
    private readonly PosixSignalRegistration hungUp;

    public EndSignals()
    {
        interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Take);
        terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Take);

        // Under "nohup" it stays ignored.
        hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Take);
    }

    public Task Asked => asked.Task;

    public void Dispose()
    {
        interrupted.Dispose();
        terminated.Dispose();
        hungUp.Dispose();
    }

    private void Take(PosixSignalContext signal) => signal.Cancel = asked.TrySetResult() || signal.Signal != PosixSignal.SIGINT;
}
