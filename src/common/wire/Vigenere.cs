using System.Security.Cryptography;
using System.Text;

namespace Pellomar.Common;

/// <summary>Shifts each character along an alphabet, as far as the key says. It stops curious eyes, not attackers.</summary>
public static class Vigenere
{
    // The game, its server and every stored cache share these two alphabets.
    private static readonly string chars = Suite(' ', 95) + Suite('À', 64) + "€œŒ«»°£§µ";
    private static readonly string chars_limit = Suite('0', 10) + Suite('a', 26) + "ABCDEFGHJKLMNPQRSTUVWXYZ";

    /// <param name="limite">Letters and digits only; other characters stay as they are.</param>
    public static string CrypteVigenere(string chaine, string cle, bool limite) => Decaler(chaine, cle, limite ? chars_limit : chars, 1);

    public static string DecrypteVigenere(string chaine, string cle, bool limite) => Decaler(chaine, cle, limite ? chars_limit : chars, -1);

    public static byte[] GetHash(string inputString) => SHA256.HashData(Encoding.UTF8.GetBytes(inputString));

    public static string GetHashString(string inputString) => Convert.ToHexString(GetHash(inputString));

    private static string Decaler(string chaine, string cle, string alphabet, int sens)
    {
        if (chaine.Length > 0) ArgumentOutOfRangeException.ThrowIfZero(cle.Length);

        var decalages = cle.Select(c => alphabet.IndexOf(c) is >= 0 and var i ? i * sens : sens).ToArray();
        return string.Create(chaine.Length, (chaine, decalages, alphabet), static (sortie, entree) =>
        {
            var (chaine, decalages, alphabet) = entree;
            for (var i = 0; i < sortie.Length; i++)
            {
                var place = alphabet.IndexOf(chaine[i]);
                sortie[i] = place < 0
                    ? chaine[i]
                    : alphabet[(place + decalages[i % decalages.Length] + alphabet.Length) % alphabet.Length];
            }
        });
    }

    private static string Suite(char premier, int nombre) => string.Concat(Enumerable.Range(premier, nombre).Select(c => (char)c));
}
