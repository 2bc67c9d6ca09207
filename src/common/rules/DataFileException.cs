using System.Text.Json;

namespace Pellomar.Common;

/// <summary>A file that comes with the game cannot be read, or has a typing mistake: people change some of them by hand.</summary>
/// <param name="fault">The rest of the message, after the file's name.</param>
public sealed class DataFileException(string file, string fault, Exception? inner = null) : JsonException($"{file} {fault}", inner)
{
    public string File => file;
}
