using System.Globalization;

namespace Pellomar.Engine;

/// <summary>Notes by name: "A4" is 440 Hz, "C#5" and "Bb3" have their signs before the octave.</summary>
internal static class Pitch
{
    private const string keys = "C D EF G A B";

    /// <summary>The pitch of a note in Hz; null when the text names none.</summary>
    public static float? Of(string note)
    {
        if (note.Length is < 2 or > 3 || note[0] == ' ' || keys.IndexOf(note[0], StringComparison.Ordinal) is not (>= 0 and var key)
            || !char.IsAsciiDigit(note[^1]))
            return null;

        var sign = note.Length == 2 ? 0 : note[1] switch { '#' => 1, 'b' => -1, _ => 100 };
        if (sign == 100) return null;

        return Above(440, key + sign - 9 + 12 * (note[^1] - '0' - 4));
    }

    /// <summary>A note, or a number of Hz.</summary>
    public static float Read(string text) => Of(text) ?? float.Parse(text, CultureInfo.InvariantCulture);

    public static float Above(float pitch, float halfTones) => pitch * MathF.Pow(2, halfTones / 12);
}
