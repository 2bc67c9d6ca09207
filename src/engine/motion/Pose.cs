/*
 * Poses an object's parts for one moment of a clip, blending over from the pose shown before.
 * Change freezes what is shown as the start of the blend and resets its clock, Advance moves that
 * clock, and Apply samples the clip, blends, and writes the result to the scene objects. Each Part
 * keeps the rest values its object had when first bound, and offsets are applied to those, so
 * repeated calls do not pile up.
 */
using System.Numerics;

namespace Pellomar.Engine;

/// <summary>Where the parts of one object stand: at rest, plus what the clip adds, blended from state to state.</summary>
internal sealed class Pose
{
    private struct Offsets
    {
        public float X, Y, Turn, ScaleX, ScaleY, Alpha;

        /// <summary>
        /// Scale and alpha multiply the rest values, so "no change" is 1 there; a plain default
        /// would shrink the part to nothing and hide it.
        /// </summary>
        public static readonly Offsets None = new() { ScaleX = 1, ScaleY = 1, Alpha = 1 };

        public static Offsets Lerp(in Offsets a, in Offsets b, float share) => new()
        {
            X = float.Lerp(a.X, b.X, share),
            Y = float.Lerp(a.Y, b.Y, share),
            // The short way round: a somersault must not be wound back when it is over.
            Turn = a.Turn + MathF.IEEERemainder(b.Turn - a.Turn, 360) * share,
            ScaleX = float.Lerp(a.ScaleX, b.ScaleX, share),
            ScaleY = float.Lerp(a.ScaleY, b.ScaleY, share),
            Alpha = float.Lerp(a.Alpha, b.Alpha, share),
        };
    }

    private sealed class Part(SceneObject thing)
    {
        public readonly SceneObject Thing = thing;
        public readonly Vector2 Position = thing.Position;
        public readonly Vector2 Scale = thing.Scale;
        public readonly float Rotation = thing.Rotation;
        public readonly float Alpha = (thing as Visual)?.Alpha ?? 1;
        public Offsets Before = Offsets.None;
        public Offsets Shown = Offsets.None;
        public Offsets Wanted;
    }

    private readonly List<Part> parts = [];
    private readonly Dictionary<Clip, Part?[]> bound = [];
    private float blendDuration;
    private float blendTime;

    /// <summary>Another clip takes over from what is shown now.</summary>
    public void Change(float blend)
    {
        blendDuration = blend;
        blendTime = 0;
        foreach (var part in parts) part.Before = part.Shown;
    }

    public void Advance(float seconds) => blendTime += seconds;

    public void Apply(SceneObject owner, Clip clip, float at)
    {
        // The owner is searched only when a clip is first applied; the targets are then kept, one
        // for each track.
        if (!bound.TryGetValue(clip, out var targets)) bound[clip] = targets = Bind(owner, clip);

        // Parts that this clip leaves alone want their rest, so they blend back from where the
        // last clip had them.
        foreach (var part in parts) part.Wanted = Offsets.None;
        for (var i = 0; i < targets.Length; i++)
            if (targets[i] is { } part) Add(ref part.Wanted, clip.tracks[i].Channel, Clip.Sample(clip.tracks[i].Keys, at));

        // The comparison also covers a blend of 0 seconds, which would divide by zero. In a blend
        // of 0.2 seconds, 0.05 passed gives 0.25.
        var share = blendTime >= blendDuration ? 1 : blendTime / blendDuration;
        foreach (var part in parts)
        {
            part.Shown = share >= 1 ? part.Wanted : Offsets.Lerp(part.Before, part.Wanted, share);
            ref readonly var shown = ref part.Shown;
            part.Thing.Position = part.Position + new Vector2(shown.X, shown.Y);
            part.Thing.Scale = part.Scale * new Vector2(shown.ScaleX, shown.ScaleY);
            part.Thing.Rotation = part.Rotation + shown.Turn;
            if (part.Thing is Visual visual) visual.Alpha = part.Alpha * shown.Alpha;
        }
    }

    private Part?[] Bind(SceneObject owner, Clip clip) => [.. clip.tracks.Select(track =>
    {
        // Not every build has every part: a shared motion moves those that are there.
        if (owner.Find(track.Part) is not { } thing) return null;

        // One Part per object, across tracks and clips: a second one would take an already moved
        // place for its rest.
        var part = parts.Find(part => part.Thing == thing);
        if (part is null) parts.Add(part = new(thing));
        return part;
    })];

    /// <summary>
    /// Tracks on the same channel combine: turns of 10 and 20 give 30, scales of 2 and 0.5 give 1.
    /// </summary>
    private static void Add(ref Offsets offsets, Channel channel, float value)
    {
        switch (channel)
        {
            case Channel.X: offsets.X += value; break;
            case Channel.Y: offsets.Y += value; break;
            case Channel.Turn: offsets.Turn += value; break;
            case Channel.ScaleX: offsets.ScaleX *= value; break;
            case Channel.ScaleY: offsets.ScaleY *= value; break;
            case Channel.Alpha: offsets.Alpha *= value; break;
        }
    }
}
