using System.IO.Pipes;
using System.Text;
using Pellomar.Common;
using Pellomar.Engine;
using Pellomar.Game.Web;

namespace Pellomar.App;

/// <summary>
/// One window for each data folder, however its path is spelled: the first start locks a file in it, and a second one calls the first
/// forward and ends.
/// </summary>
internal sealed class FirstWindow : IDisposable
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(1);

    private FileStream? folderLock;
    private NamedPipeServerStream? calls;

    private static string LockFile => DataFolder.File("window.lock");

    // Apart from the lock, which nobody else can read.
    private static string AddressFile(string folder) => Path.Combine(folder, "window.pipe");

    /// <summary>Null when another program has the folder. Calls are taken from now on; they wait for <see cref="Answer"/>.</summary>
    public static FirstWindow? Claim()
    {
        var first = new FirstWindow();
        try
        {
            Directory.CreateDirectory(DataFolder.Path);
            first.folderLock = new(LockFile, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            Files.RemoveDrafts(DataFolder.Path);

            var address = $"pellomar-{Environment.ProcessId}";
            first.calls = new(
                address, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
            Files.WriteWhole(AddressFile(DataFolder.Path), address);
        }
        catch (IOException) when (first.folderLock is null && File.Exists(LockFile))
        {
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"[FirstWindow] a second start will not find this window: {error.Message}");
        }

        return first;
    }

    /// <summary>Asks the program that has the folder to show itself, and hands it the link that this start was given.</summary>
    /// <returns>False when none answers. One that is still starting comes to the front by itself.</returns>
    public static bool Call(string folder, string? link)
    {
        try
        {
            var address = File.ReadAllText(AddressFile(folder));
            using var pipe = new NamedPipeClientStream(".", address, PipeDirection.Out, PipeOptions.CurrentUserOnly);
            pipe.Connect(patience);
            pipe.Write(Encoding.UTF8.GetBytes(link ?? ""));
            return true;
        }
        catch (Exception error) when (error is TimeoutException or IOException or UnauthorizedAccessException or ArgumentException)
        {
            return false;
        }
    }

    /// <summary>Hands the link to a program that runs in one of the folders inside this one: of several, the last to have started.</summary>
    public static bool CallAnyIn(string parent, string link) => Directory.Exists(parent) && Directory.GetDirectories(parent)
        .OrderByDescending(folder => File.GetLastWriteTimeUtc(AddressFile(folder)))
        .Any(folder => Call(folder, link));

    public async Task Answer(GameWindow window)
    {
        while (calls is not null && !window.IsClosing)
        {
            await calls.WaitForConnectionAsync();
            var link = new byte[Invitation.LongestLink];
            var length = await calls.ReadAtLeastAsync(link, link.Length, throwOnEndOfStream: false);
            calls.Disconnect();
            if (length > 0) DeepLinking.Poster(Encoding.UTF8.GetString(link, 0, length));
            window.BringForward();
        }
    }

    public void Dispose()
    {
        calls?.Dispose();
        folderLock?.Dispose();
    }
}
