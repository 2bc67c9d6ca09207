using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;
using Pellomar.Engine;

namespace Pellomar.App;

/// <summary>One window for each data folder: a second start calls the first one forward and ends.</summary>
internal sealed class FirstWindow : IDisposable
{
    private readonly NamedPipeServerStream calls =
        new(Name, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);

    // Pipe names are short on some systems, folders are not.
    private static string Name =>
        "pellomar-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(DataFolder.Path))))[..16];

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

    /// <summary>Takes calls from now on; they wait for <see cref="Answer"/>.</summary>
    public static FirstWindow? Open()
    {
        try
        {
            return new();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"[FirstWindow] a second start will open a second window: {error.Message}");
            return null;
        }
    }

    public async Task Answer(GameWindow window)
    {
        while (!window.IsClosing)
        {
            await calls.WaitForConnectionAsync();
            calls.Disconnect();
            window.BringForward();
        }
    }

    public void Dispose() => calls.Dispose();
}
