/*
 * Keeps the emotes in one table and lays them out in pages of four. Page 0 holds the favourites,
 * read from the device settings fav1 to fav4; the later pages are the table without them. Drawing
 * and PlaySound index the table directly, so a number must satisfy Exists first.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Util;

namespace Pellomar.Game.Flow;

/// <summary>The emotes that players send each other, by number, and this player's favourites.</summary>
public static class Emotes
{
    public const int PerPage = 4, Pages = 3;
    public const int Crying = 0, Laughing = 2, Pompom = 6;

    private static readonly int[] defaultFavorites = [0, 2, 3, 7];

    /// <summary>
    /// The index is the emote's number: the constants above, the default favourites and the saved
    /// ones depend on this order.
    /// </summary>
    private static readonly (string Drawing, _IDSon Sound, float Volume)[] all =
    [
        ("cry", _IDSon.PleureReine, 0.6f),
        ("kiss", _IDSon.Bisoux, 1),
        ("laugh", _IDSon.Ricane, 0.65f),
        ("anger", _IDSon.Colere, 1),
        ("whistle", _IDSon.Serpentin, 0.65f),
        ("thumb", _IDSon.Pouce, 1),
        ("pompom", _IDSon.Pompom, 1),
        ("tongue", _IDSon.Langue, 1),
        ("sleep", _IDSon.Dort, 1),
        ("flag", _IDSon.Flag, 1),
        ("peace", _IDSon.Doigt, 1),
        ("singer", _IDSon.Siffle, 1),
    ];

    public static bool Exists(int emote) => emote >= 0 && emote < all.Length;

    public static string Drawing(int emote, bool isMine) => $"emotes/{(isMine ? "blue" : "red")}-{all[emote].Drawing}";

    public static void PlaySound(int emote) => SoundManager.CallSound(all[emote].Sound, all[emote].Volume);

    /// <summary>First the four favourites, then the others in their order.</summary>
    public static int[] GetPage(int page)
    {
        var favorites = Favorites;
        // With favourites 0, 2, 3, 7, page 1 is 1, 4, 5, 6 and page 2 is 8 to 11.
        return page == 0 ? favorites : [.. Enumerable.Range(0, all.Length).Except(favorites).Skip((page - 1) * PerPage).Take(PerPage)];
    }

    /// <summary>Makes an emote the first favourite; the last one makes room.</summary>
    public static void AddFavorite(int emote)
    {
        // Adding 5 to 0, 2, 3, 7 stores 5, 0, 2, 3.
        int[] newFavorites = [emote, .. Favorites[..^1]];
        for (var i = 0; i < PerPage; i++) DeviceStore.Settings.Set($"fav{i + 1}", newFavorites[i]);
        DeviceStore.Settings.Save();
    }

    private static int[] Favorites
    {
        get
        {
            var read = Enumerable.Range(0, PerPage).Select(i => DeviceStore.Settings.GetInt($"fav{i + 1}", defaultFavorites[i])).ToArray();
            // One unknown or repeated number discards the whole saved set.
            return read.All(Exists) && read.Distinct().Count() == PerPage ? read : defaultFavorites;
        }
    }
}
