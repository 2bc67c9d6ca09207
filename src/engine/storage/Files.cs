namespace Pellomar.Engine;

public static class Files
{
    /// <summary>Unlike File.Exists, throws when the system cannot tell just now: what seems to be missing would be made anew.</summary>
    public static bool IsThere(string path) => new FileInfo(path).Attributes != (FileAttributes)(-1);

    /// <summary>A file did not open because another program keeps it to itself: 11 on Linux, 35 on macOS.</summary>
    public static bool IsTaken(IOException error) => error.HResult is 11 or 35 or unchecked((int)0x80070020);

    /// <summary>Removes what <see cref="WriteAtomically"/> left when it was killed. Only for a folder that nobody else writes in.</summary>
    public static void RemoveDrafts(string folder)
    {
        var everywhere = new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };
        try
        {
            // The folder may be one of the player's own: only names with a process number are ours.
            foreach (var draft in Directory.GetFiles(folder, "*.tmp", everywhere))
                if (Path.GetExtension(Path.GetFileNameWithoutExtension(draft)) is ['.', .. var process] && uint.TryParse(process, out _))
                    File.Delete(draft);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"[Files] drafts remain in {folder}: {e.Message}");
        }
    }

    /// <summary>Replaces the file whole or, when anything fails, leaves the old one as it was and throws.</summary>
    /// <param name="secret">Readable by this user alone.</param>
    public static void WriteAtomically(string path, string text, bool secret = false)
    {
        path = Path.GetFullPath(path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);

        var draft = $"{path}.{Environment.ProcessId}.tmp";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (secret && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            using (var stream = new FileStream(draft, options))
            {
                using (var writer = new StreamWriter(stream, leaveOpen: true)) writer.Write(text);
                stream.Flush(flushToDisk: true);
            }

            File.Move(draft, path, overwrite: true);
        }
        catch
        {
            File.Delete(draft);
            throw;
        }
    }
}
