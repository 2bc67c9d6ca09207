using System.Collections;

namespace Pellomar.Engine;

/// <summary>What a clip changes of a part, measured from the part's rest.</summary>
public enum Channel
{
    X,
    Y,
    Turn,
    ScaleX,
    ScaleY,
    Alpha,
}

/// <summary>
/// A named motion of an object's parts, with calls at certain moments. Moments are shares of the length, from 0 to 1:
/// <code>
/// new Clip("strike", 0.4f) { Then = "idle" }
/// {
///     { "front-arm", Channel.Turn, (0, 0), (0.3f, -50), (0.5f, 70), (1, 0) },
///     { 0.5f, static it => it.Get&lt;Fighter&gt;()!.Strike() },
/// }
/// </code>
/// </summary>
public sealed class Clip(string name, float length) : IEnumerable
{
    internal readonly record struct Track(string Part, Channel Channel, (float At, float Value)[] Keys);

    internal readonly List<Track> tracks = [];
    internal readonly List<(float At, Action<SceneObject> Call)> calls = [];

    public string Name { get; } = name;

    /// <summary>In seconds, at speed 1.</summary>
    public float Length { get; } = length > 0
        ? length
        : throw new ArgumentOutOfRangeException(nameof(length), $"The clip '{name}' has no length.");

    /// <summary>The state that follows by itself; a clip that names itself repeats; without one it stays at its end.</summary>
    public string? Then { get; init; }

    public bool Loops => Then == Name;

    /// <summary>The same motion under another name, at another length, or with another successor.</summary>
    public Clip As(string name, float? length = null, string? then = null)
    {
        var copy = new Clip(name, length ?? Length) { Then = then ?? (Loops ? name : Then) };
        copy.tracks.AddRange(tracks);
        copy.calls.AddRange(calls);
        return copy;
    }

    public void Add(string part, Channel channel, params (float At, float Value)[] keys) => tracks.Add(new(part, channel, keys));

    public void Add(float at, Action<SceneObject> call)
    {
        calls.Add((at, call));
        calls.Sort(static (a, b) => a.At.CompareTo(b.At));
    }

    public void Add(Clip other)
    {
        tracks.AddRange(other.tracks);
        foreach (var (at, call) in other.calls) Add(at, call);
    }

    IEnumerator IEnumerable.GetEnumerator() => tracks.GetEnumerator();

    // Keys are joined by soft curves: limbs don't stop dead.
    internal static float Sample((float At, float Value)[] keys, float at)
    {
        if (at <= keys[0].At) return keys[0].Value;

        for (var i = 1; i < keys.Length; i++)
        {
            if (at > keys[i].At) continue;

            var (before, after) = (keys[i - 1], keys[i]);
            var share = (at - before.At) / (after.At - before.At);
            return before.Value + (after.Value - before.Value) * share * share * (3 - 2 * share);
        }

        return keys[^1].Value;
    }
}
