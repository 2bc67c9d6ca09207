using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;
using Pellomar.Engine;

namespace Pellomar.App;

/// <summary>One window for each data folder: a second start brings the first one forward and ends.</summary>
internal static class FirstWindow
{
    // Pipe names are short on some systems, folders are not.
    private static string Name => "pellomar-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(DataFolder.Path))))[..16];

    /// <summary>False when there was none to call.</summary>
    public static bool Call()
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", Name, PipeDirection.Out, PipeOptions.CurrentUserOnly);
            pipe.Connect(TimeSpan.Zero);
            return true;
        }
        catch (Exception error) when (error is TimeoutException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Answers later starts for as long as the game runs.</summary>
    public static async Task Answer(GameWindow window, CancellationToken end)
    {
        try
        {
            while (!end.IsCancellationRequested)
            {
                await using var pipe = new NamedPipeServerStream(Name, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
                await pipe.WaitForConnectionAsync(end);
                window.BringForward();
            }
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"[FirstWindow] a second start will open a second window: {error.Message}");
        }
    }
}
