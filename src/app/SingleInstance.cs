using System.IO.Pipes;
using System.Net.Sockets;
using System.Text;
using Pellomar.Common;
using Pellomar.Engine;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.App;

/// <summary>
/// One window for each data folder, however its path is spelled: the first start locks a file in it, and a second one calls the first
/// forward and ends. A first that is disconnected closes instead, and the second goes on.
/// </summary>
internal sealed class SingleInstance : IDisposable
{
    private static readonly TimeSpan timeout = TimeSpan.FromSeconds(1);

    private FileStream? folderLock;
    private NamedPipeServerStream? calls;
    private Task nextCall = Task.CompletedTask;

    // A file of its own: nobody else can read the locked one.
    private static string AddressFile(string folder) => Path.Combine(folder, "window.pipe");

    /// <summary>
    /// Locks the folder, and lets go of the one that it had before. Calls are taken from now on; they wait for <see cref="Answer"/>. False,
    /// and nothing has changed, when another program has the folder.
    /// </summary>
    public bool Take(string folder)
    {
        FileStream? taken = null;
        var lockFile = Path.Combine(folder, "window.lock");
        try
        {
            Directory.CreateDirectory(folder);
            taken = new(lockFile, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            Files.RemoveDrafts(folder);

            var address = $"pellomar-{Environment.ProcessId}";
            if (calls is null)
            {
                calls = new(address, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
                // Before anybody can know the address: on Windows a caller who connects and hangs up before this would keep out all later
                // ones.
                nextCall = calls.WaitForConnectionAsync();
            }

            Files.WriteAtomically(AddressFile(folder), address);
        }
        catch (IOException error) when (taken is null && Files.IsTaken(error))
        {
            return false;
        }
        // Without the lock, two games could play from this folder.
        catch (IOException) when (taken is null && File.Exists(lockFile))
        {
            throw;
        }
        // The last two when the folder for temporary files is gone, or has too long a name.
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or SocketException or ArgumentException)
        {
            Log.Warn($"[SingleInstance] a second start will not find this window: {error.Message}");
        }

        LeaveFolder();
        folderLock = taken;
        return true;
    }

    /// <summary>Asks the program that has the folder to show itself, and hands it the link that this start was given.</summary>
    /// <returns>False when none answers. One that is still starting comes to the front by itself.</returns>
    public static bool Call(string folder, string? link)
    {
        try
        {
            var address = File.ReadAllText(AddressFile(folder));
            using var pipe = new NamedPipeClientStream(".", address, PipeDirection.Out, PipeOptions.CurrentUserOnly);
            // On Windows a game that still has another caller takes no second one. Elsewhere one that does not answer at once is gone.
            pipe.Connect(OperatingSystem.IsWindows() ? timeout : TimeSpan.Zero);
            pipe.Write(Encoding.UTF8.GetBytes(link ?? ""));
            return true;
        }
        catch (Exception error)
            when (error is TimeoutException or IOException or UnauthorizedAccessException or SocketException or ArgumentException)
        {
            return false;
        }
    }

    /// <summary>
    /// True when the program that has the folder closes for the one that called it: it has emptied its address, and leaves the file there. One
    /// that the player closes deletes it, and no start goes on after that.
    /// </summary>
    public static bool IsMakingRoom(string folder) => new FileInfo(AddressFile(folder)) is { Exists: true, Length: 0 };

    /// <summary>Hands the link to a program that runs in one of the folders inside this one: of several, the last to have started.</summary>
    public static bool CallAnyIn(string parent, string link) => Directory.Exists(parent) && Directory.GetDirectories(parent)
        // This also leaves out folders that are closed to us: asking for the file's time would fail there.
        .Where(folder => File.Exists(AddressFile(folder)))
        .OrderByDescending(folder => File.GetLastWriteTimeUtc(AddressFile(folder)))
        .Any(folder => Call(folder, link));

    public async Task Answer(GameWindow window)
    {
        while (calls is not null && !window.IsClosing)
        {
            try
            {
                await nextCall;
                var link = await Read(calls);
                if (link.Length == 0 && GameShell.Current is { IsDisconnected: true })
                {
                    // This game only has its error to show. The one that calls may be newer, or know a better address.
                    File.WriteAllText(AddressFile(DataFolder.Path), "");
                    window.Close();
                    return;
                }

                if (link.Length > 0) DeepLinking.Post(link);
                window.BringForward();
            }
            catch (Exception error) when (error is IOException or SocketException or UnauthorizedAccessException)
            {
                // A caller that hangs up too soon, or belongs to another user, ends only its own call. The pause is for a lasting error.
                await Task.Delay(timeout);
            }

            nextCall = calls.WaitForConnectionAsync();
        }
    }

    public void Dispose()
    {
        calls?.Dispose();
        LeaveFolder();
    }

    /// <summary>Lets another game have the folder. The address goes before the lock: afterwards it may be the other's.</summary>
    private void LeaveFolder()
    {
        if (folderLock is null) return;

        try
        {
            var folder = Path.GetDirectoryName(folderLock.Name)!;
            if (!IsMakingRoom(folder)) File.Delete(AddressFile(folder));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Then the next link waits in vain for an answer from here, before it goes on.
        }

        folderLock.Dispose();
    }

    /// <summary>Reads the link that a second start hands over. However the call ends, the pipe is free for the next one.</summary>
    private static async Task<string> Read(NamedPipeServerStream call)
    {
        try
        {
            var link = new byte[Invitation.LongestLink];
            return Encoding.UTF8.GetString(link, 0, await call.ReadAtLeastAsync(link, link.Length, throwOnEndOfStream: false));
        }
        finally
        {
            call.Disconnect();
        }
    }
}
