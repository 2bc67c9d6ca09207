namespace Pellomar.Game.Shell;

/// <summary>The two pictures of a clan's banner. A negative number has none, and one beyond the last has the first.</summary>
public static class HelperImageFagnons
{
    /// <summary>Background 0 is the empty banner of those without a clan.</summary>
    public const int BackgroundCount = 31;

    /// <summary>The first emblem and the last are blank.</summary>
    public const int IconCount = 35;

    private static readonly Vector3[] places =
    [
        new(1.9f, -5.9f, 90), new(1.4f, -3.7f, 91), new(2.8f, -3.7f, 100.9f), new(-0.2f, -3.7f, 114.5f), new(1.7f, -1.3f, 90),
        new(1.7f, -2.3f, 90), new(2.5f, -5.75f, 94.7f), new(2.5f, -1.3f, 94.7f), new(2.5f, -1.3f, 94.7f), new(14.3f, -1.3f, 114.6f),
        new(3.2f, 9.6f, 96.3f), new(1.8f, -1.3f, 92.7f), new(8.3f, -1.3f, 103.9f), new(2.6f, 2.2f, 90), new(7, 5.5f, 100.8f),
        new(1.7f, -2.3f, 94.7f), new(2.1f, 4.25f, 90), new(2.4f, -0.7f, 91.2f), new(0.8f, -1.7f, 93.9f), new(5.7f, 8.5f, 101.7f),
        new(1.9f, -6.4f, 101.7f), new(3.3f, -4.8f, 97.7f), new(0, -7, 97.7f), new(2.2f, 0.9f, 90), new(7.6f, -4.2f, 101.7f),
        new(1.9f, -5.3f, 94.8f), new(0.3f, -5.3f, 99.6f), new(9, 5.5f, 107.3f), new(3.9f, -8.8f, 98), new(1.7f, -2.3f, 89.6f),
        new(-9.1f, -2.3f, 113.2f), new(3.7f, 2.3f, 98.8f), new(2.9f, -1.5f, 89.5f), new(1.5f, -9.4f, 92.3f), new(0, 0, 0),
    ];

    public static string? GetFagnonFond(int id) => GetPicture("background", id, BackgroundCount);

    public static string? GetFagnonIcone(int id) => GetPicture("emblem", id, IconCount);

    /// <summary>Where the rectangle of an emblem's picture lies on the banner (x, y), and how wide it is (z).</summary>
    public static Vector3 getVectIcone(int ID) => places[ID is >= 0 and < IconCount ? ID : 0];

    private static string? GetPicture(string part, int id, int count) => id < 0 ? null : $"banners/{part}-{(id < count ? id : 0):00}";
}
