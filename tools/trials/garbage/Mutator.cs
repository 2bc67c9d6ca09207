using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Pellomar.Trials;

/// <summary>
/// Spoils real messages, at random: their bytes, which tries the parsers, or one of their values, which gets past the parsers and tries
/// whoever believes it.
/// </summary>
public sealed class Mutator(Random random)
{
    private static readonly long[] numbers =
        [0, 1, -1, 2, 3, 7, 99, 255, 256, 1000, 32_767, 65_535, 1_000_000_001, int.MaxValue, int.MinValue, 1L << 32, long.MaxValue];

    private static readonly double[] fractions = [0.5, -0.5, 1e-30, 1e9, -1e9, 1e30, double.MaxValue, double.PositiveInfinity, double.NaN];

    private static readonly string[] texts =
    [
        "", " ", "x", "OK", "-", "1,2", ",,,", "1e999", "NaN", "true", "null", "{", "{}", "[]", "\0", "a\nb", "%zz", "{0}{nom}",
        "<b><size=", "../../x", "'; DROP TABLE players; --", "\u202e\U0001F34E\u0301", "\ud83c", new('9', 40), new('W', 300), new('w', 5000),
    ];

    /// <summary>What was changed in the latest message, for whoever must mend the fault.</summary>
    public string Last { get; private set; } = "";

    public bool OneIn(int chances) => random.Next(chances) == 0;

    public T Any<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    /// <summary>Each kind is as likely as the next, however many there are of it.</summary>
    public T AnyKind<T, TKind>(IEnumerable<T> choices, Func<T, TKind> kind) => Any([.. Any([.. choices.GroupBy(kind)])]);

    /// <summary>Now and then the bytes of a message, otherwise a value in it.</summary>
    public byte[] Either<T>(T message, Action<T> spoilValue, Func<T, byte[]> write)
    {
        if (OneIn(4)) return Bytes(write(message));

        spoilValue(message);
        return write(message);
    }

    /// <summary>A message of a match: one of its fields, the bytes of its body, or those of its whole frame.</summary>
    /// <param name="packet">The body as it is read; null for one without fields.</param>
    /// <param name="frame">Puts a body into its frame.</param>
    public byte[] Packet(byte[] body, SerializablePacket? packet, Func<byte[], byte[]> frame) =>
        OneIn(10) ? Bytes(frame(body)) : frame(packet is null ? Bytes(body) : Either(packet, Field, spoiled => spoiled.ToBytes()));

    public byte[] Bytes(byte[] bytes)
    {
        var at = random.Next(bytes.Length + 1);
        var end = Math.Min(at + 1 + random.Next(8), bytes.Length);
        var noise = new byte[Math.Max(end - at, 1)];
        random.NextBytes(noise);
        (string How, byte[] Bytes) spoiled = random.Next(6) switch
        {
            0 => ("cut", bytes[..at]),
            1 => ("dropped", [.. bytes[..at], .. bytes[end..]]),
            2 => ("repeated", [.. bytes[..end], .. bytes[at..]]),
            3 => ("full", [.. bytes[..at], .. noise.Select(_ => byte.MaxValue), .. bytes[end..]]),
            4 => ("noise", [.. bytes[..at], .. noise, .. bytes[end..]]),
            _ => ("one bit", [.. bytes.Select((value, place) => (byte)(place == at ? value ^ (1 << (noise[0] % 8)) : value))]),
        };
        Last = $"bytes {at} to {end} of {bytes.Length}: {spoiled.How}";
        return spoiled.Bytes;
    }

    /// <summary>Walks down into a document, even through texts that hold one, and changes or removes what it finds.</summary>
    public void Value(JsonMap document) => Spoil(document, path: "");

    /// <summary>Changes one field.</summary>
    public void Field(SerializablePacket packet)
    {
        var field = Any(packet.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance));
        var path = $"{packet.GetType().Name}.{field.Name}";
        var value = field.GetValue(packet);
        if (value is IList { Count: > 0 } list)
        {
            var place = random.Next(list.Count);
            if (list.Count > 1 && OneIn(3)) list.RemoveAt(place);
            else if (OneIn(3)) list.Add(list[place]);
            else list[place] = Alike(list[place]);
        }
        else field.SetValue(packet, value = value is string text ? $"{Spoil(text, path)}" : Alike(value));

        if (value is not string) Last = FormattableString.Invariant($"{path} = {(value is IList ? Json.Write(value) : value)}");
    }

    /// <summary>Another value of the same type.</summary>
    private object? Alike(object? value) => value switch
    {
        bool flag => !flag,
        byte => (byte)Number(0),
        ushort number => (ushort)Number(number),
        int number => (int)Number(number),
        float => (float)Fraction(),
        double => Fraction(),
        Enum => Enum.ToObject(value.GetType(), random.Next(3)),
        _ => value,
    };

    private long Number(long near) => OneIn(3) ? near + random.Next(-3, 4) : OneIn(4) ? random.Next(100) : Any(numbers);

    private double Fraction() => OneIn(2) ? Any(fractions) : Number(0);

    private object? Spoil(object? value, string path)
    {
        var goesDown = path == "" || !OneIn(8);
        switch (value)
        {
            case JsonMap { Count: > 0 } map when goesDown:
                // A part with more in it is worth more tries.
                var key = Any([.. map.SelectMany(entry => Enumerable.Repeat(entry.Key, (int)Math.Sqrt(Json.Write(entry.Value).Length)))]);
                Last = $"{path}/{key} removed";
                if (OneIn(10)) map.Remove(key);
                else map[key] = Spoil(map[key], $"{path}/{key}");
                return map;
            case JsonList { Count: > 0 } list when goesDown:
                var place = random.Next(list.Count);
                Last = $"{path}/{place} removed or repeated";
                if (OneIn(10)) list.RemoveAt(place);
                else if (OneIn(10)) list.Add(list[place]);
                else list[place] = Spoil(list[place], $"{path}/{place}");
                return list;
            case string text when goesDown && Json.TryParse(text) is (JsonMap or JsonList) and var inner:
                return Json.Write(Spoil(inner, path));
        }

        var other = Other(value);
        Last = $"{path} = {string.Concat(Json.Write(other).Take(40))}";
        return other;
    }

    /// <summary>Mostly of the same kind: one of another kind is soon refused.</summary>
    private object? Other(object? value) => (OneIn(4) ? Any<object?>([0L, "", 0.5, true, null]) : value) switch
    {
        long number => Number(number),
        string text when long.TryParse(text, CultureInfo.InvariantCulture, out var number) => Number(number),
        string => Any(texts),
        double => Fraction(),
        bool flag => !flag,
        _ => Any<object?>([null, new JsonMap(), new JsonList(), new JsonList { null }, new JsonList { new JsonMap() }]),
    };
}
