using System.Runtime.CompilerServices;

namespace Pellomar.Common;

/// <summary>
/// Reads the numbers of a record as they are at a card level. "upgrade" holds a rate for each key that grows, in ten-thousandths:
/// 11000 is a tenth more at every level. Without a key, the name of the property that asks is the key.
/// </summary>
public sealed class GrowingValues(JsonMap data, int index, int level = 0)
{
    public JsonMap Data { get; } = data;

    /// <summary>The place of the record in its list: its number when it names none.</summary>
    public int Index { get; } = index;

    /// <summary>0: the record as the server sent it.</summary>
    public int Level { get; } = level;

    private readonly JsonMap? growth = data.GetDictionary("upgrade");

    /// <summary>Grown, then cut to a whole number.</summary>
    public int Number([CallerMemberName] string key = "") => GetGrowth(key) is { } t ? (int)Calculate(Data.GetInt(key), t, Level) : Fixed(key);

    /// <summary>From tenths of a second, without rounding.</summary>
    public float Seconds(string key) => GetGrowth(key) is { } t ? Calculate(Data.GetInt(key) / 10f, t, Level) : Data.GetInt(key) / 10f;

    public int Fixed([CallerMemberName] string key = "") => Data.GetInt(key);

    /// <summary>A value at a card level. In single precision, as on every machine of the game: all must get the same.</summary>
    public static float Calculate(float value, int growth, int level) => MathF.Pow(growth / 10000f, level - 1) * value;

    private int? GetGrowth(string key) => Level >= 2 && growth?.ContainsKey(key) == true ? growth.GetInt(key) : null;
}
