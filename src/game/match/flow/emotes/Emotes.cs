/*
 * Keeps the table of emotes and the player's four favourites. An emote is its index in toutes, and
 * that number is what callers pass, what the constants name and what the settings store under fav1
 * to fav4. Page and Preferer both go through Favoris, which reads the settings anew each time and
 * checks them.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Flow;

/// <summary>The faces that players send each other, by number, and those that this player sends most.</summary>
public static class Emotes
{
    /// <summary>
    /// Twelve emotes fill three pages of four; a longer table needs more pages.
    /// </summary>
    public const int ParPage = 4, Pages = 3;
    /// <summary>
    /// Indexes into toutes, so new entries belong at its end: a changed order would also change the
    /// meaning of stored favourites.
    /// </summary>
    public const int Pleure = 0, Ricane = 2, Pompom = 6;

    /// <summary>
    /// Needs ParPage different, existing numbers, because it is returned unchecked when the stored
    /// ones fail.
    /// </summary>
    private static readonly int[] favorisDeDepart = [0, 2, 3, 7];

    private static readonly (string Dessin, _IDSon Son, float Volume)[] toutes =
    [
        ("pleure", _IDSon.PleureReine, 0.6f),
        ("bisou", _IDSon.Bisoux, 1),
        ("ricane", _IDSon.Ricane, 0.65f),
        ("colere", _IDSon.Colere, 1),
        ("siffle", _IDSon.Serpentin, 0.65f),
        ("pouce", _IDSon.Pouce, 1),
        ("pompom", _IDSon.Pompom, 1),
        ("langue", _IDSon.Langue, 1),
        ("dormir", _IDSon.Dort, 1),
        ("drapeau", _IDSon.Flag, 1),
        ("peace", _IDSon.Doigt, 1),
        ("chanteuse", _IDSon.Siffle, 1),
    ];

    /// <summary>
    /// Dessin and Sonner index the table without a check, so a number from elsewhere has to pass
    /// here first.
    /// </summary>
    public static bool Existe(int emote) => emote >= 0 && emote < toutes.Length;

    public static string Dessin(int emote, bool moi) => $"emotes/{(moi ? "bleue" : "rouge")}-{toutes[emote].Dessin}";

    public static void Sonner(int emote) => SoundManager.CallSound(toutes[emote].Son, toutes[emote].Volume);

    /// <summary>First the four favourites, then the others in their order.</summary>
    public static int[] Page(int page)
    {
        var favoris = Favoris;
        // With favourites 0, 2, 3 and 7, page 1 holds 1, 4, 5, 6 and page 2 holds 8 to 11.
        return page == 0 ? favoris : [.. Enumerable.Range(0, toutes.Length).Except(favoris).Skip((page - 1) * ParPage).Take(ParPage)];
    }

    /// <summary>Becomes the first favourite; the last one makes room.</summary>
    public static void Preferer(int emote)
    {
        // Choosing 5 with 0, 2, 3, 7 stored gives 5, 0, 2, 3.
        int[] nouveaux = [emote, .. Favoris[..^1]];
        for (var i = 0; i < ParPage; i++) Memoire.Reglages.Set($"fav{i + 1}", nouveaux[i]);
        Memoire.Reglages.Save();
    }

    private static int[] Favoris
    {
        get
        {
            var lus = Enumerable.Range(0, ParPage).Select(i => Memoire.Reglages.GetInt($"fav{i + 1}", favorisDeDepart[i])).ToArray();
            // One unknown or repeated number discards all four, so a page always has four
            // different faces.
            return lus.All(Existe) && lus.Distinct().Count() == ParPage ? lus : favorisDeDepart;
        }
    }
}
