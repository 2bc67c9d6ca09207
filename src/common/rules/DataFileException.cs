using System.Text.Json;

namespace Pellomar.Common;

/// <summary>A typing mistake in a data file of the game. People change these by hand.</summary>
/// <param name="fault">Goes on from the file's name.</param>
public sealed class DataFileException(string file, string fault, Exception? inner = null) : JsonException($"{file} {fault}", inner)
{
    public string File => file;
}
