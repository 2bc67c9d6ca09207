using System.Security.Cryptography;
using System.Text;

namespace Pellomar.Common;

/// <summary>Shifts each character along an alphabet, as far as the key says. It stops curious eyes, not attackers.</summary>
public static class Vigenere
{
    // The game, its server and every stored cache share these two alphabets.
    private static readonly string chars = Range(' ', 95) + Range('À', 64) + "€œŒ«»°£§µ";
    private static readonly string chars_limit = Range('0', 10) + Range('a', 26) + "ABCDEFGHJKLMNPQRSTUVWXYZ";

    /// <param name="limite">Letters and digits only; other characters stay as they are.</param>
    public static string CrypteVigenere(string chaine, string cle, bool limite) => Shift(chaine, cle, limite ? chars_limit : chars, 1);

    public static string DecrypteVigenere(string chaine, string cle, bool limite) => Shift(chaine, cle, limite ? chars_limit : chars, -1);

    public static byte[] GetHash(string inputString) => SHA256.HashData(Encoding.UTF8.GetBytes(inputString));

    public static string GetHashString(string inputString) => Convert.ToHexString(GetHash(inputString));

    private static string Shift(string text, string key, string alphabet, int direction)
    {
        if (text.Length > 0) ArgumentOutOfRangeException.ThrowIfZero(key.Length);

        var offsets = key.Select(c => alphabet.IndexOf(c) is >= 0 and var i ? i * direction : direction).ToArray();
        return string.Create(text.Length, (text, offsets, alphabet), static (output, input) =>
        {
            var (text, offsets, alphabet) = input;
            for (var i = 0; i < output.Length; i++)
            {
                var place = alphabet.IndexOf(text[i]);
                output[i] = place < 0
                    ? text[i]
                    : alphabet[(place + offsets[i % offsets.Length] + alphabet.Length) % alphabet.Length];
            }
        });
    }

    private static string Range(char first, int count) => string.Concat(Enumerable.Range(first, count).Select(c => (char)c));
}
