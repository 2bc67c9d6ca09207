/*
 * Starts tweens on scene objects with one call, through extension methods that pack the moving
 * value into a Vector4 and tell how to read and write it. Tween.Start hands each new tween to the
 * current stage's motions, so it runs without a further call, and its starting value is read in
 * Tween.Begin, not here. Shaken works differently: it animates a share from 0 to 1 and pushes the
 * object by what changed since the last step.
 */
using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>What can be moved with one call: <c>card.MoveTo(place, 0.3f, Ease.OutCubic).Then(Play)</c>.</summary>
public static class Tweens
{
    public static Tween MoveTo(this SceneObject thing, Vector2 end, float duration, Ease ease = default) =>
        Start(thing, static it => new(it.Position, 0, 0), static (it, v) => it.Position = new(v.X, v.Y), new(end, 0, 0), duration, ease);

    /// <summary>
    /// WorldPosition is both read and written, so the start, the end and the steps between are
    /// measured alike.
    /// </summary>
    public static Tween MoveWorldTo(this SceneObject thing, Vector2 end, float duration, Ease ease = default) =>
        Start(thing, static it => new(it.WorldPosition, 0, 0), static (it, v) => it.WorldPosition = new(v.X, v.Y), new(end, 0, 0), duration,
            ease);

    /// <summary>
    /// Writes X alone, so a tween of Y can run beside it; MoveTo writes both coordinates at every
    /// step.
    /// </summary>
    public static Tween MoveXTo(this SceneObject thing, float end, float duration, Ease ease = default) =>
        Start(thing, static it => new(it.X), static (it, v) => it.X = v.X, new(end), duration, ease);

    public static Tween MoveYTo(this SceneObject thing, float end, float duration, Ease ease = default) =>
        Start(thing, static it => new(it.Y), static (it, v) => it.Y = v.X, new(end), duration, ease);

    /// <summary>
    /// Goes straight to Tween.Start because the helper below cannot pass on "relative". Tween.Begin
    /// adds the way to the position it reads: from (100, 50), a way of (20, 0) ends at (120, 50).
    /// </summary>
    public static Tween MoveBy(this SceneObject thing, Vector2 way, float duration, Ease ease = default) =>
        Tween.Start(new(
            thing, static it =>
                new(((SceneObject)it).Position, 0, 0), static (it, v) =>
                    ((SceneObject)it).Position = new(v.X, v.Y), new(way, 0, 0), duration, ease, relative: true));

    /// <summary>
    /// Blends the plain numbers and does not look for the short way round: from 350 to 10 it turns
    /// back by 340 degrees.
    /// </summary>
    public static Tween RotateTo(this SceneObject thing, float degrees, float duration, Ease ease = default) =>
        Start(thing, static it => new(it.Rotation), static (it, v) => it.Rotation = v.X, new(degrees), duration, ease);

    public static Tween ScaleTo(this SceneObject thing, Vector2 end, float duration, Ease ease = default) =>
        Start(thing, static it => new(it.Scale, 0, 0), static (it, v) => it.Scale = new(v.X, v.Y), new(end, 0, 0), duration, ease);

    /// <summary>
    /// Both axes end at the same number, even if they start from different ones.
    /// </summary>
    public static Tween ScaleTo(this SceneObject thing, float end, float duration, Ease ease = default) =>
        thing.ScaleTo(new Vector2(end), duration, ease);

    public static Tween FadeTo(this Visual thing, float alpha, float duration, Ease ease = default) =>
        Start(thing, static it => new(it.Alpha), static (it, v) => it.Alpha = v.X, new(alpha), duration, ease);

    /// <summary>Fades the whole branch as one; <see cref="FadeTo"/> leaves what is inside as it is.</summary>
    public static Tween FadeAllTo(this SceneObject thing, float alpha, float duration, Ease ease = default) =>
        Start(thing, static it => new(it.Look.Alpha), static (it, v) => it.Look.Alpha = v.X, new(alpha), duration, ease);

    public static Tween SizeTo(this Element thing, Vector2 end, float duration, Ease ease = default) =>
        Start(thing, static it => new(it.Size, 0, 0), static (it, v) => it.Size = new(v.X, v.Y), new(end, 0, 0), duration, ease);

    /// <summary>
    /// Red, green, blue and alpha are blended separately, as numbers from 0 to 255.
    /// </summary>
    public static Tween TintTo(this Visual thing, SKColor end, float duration, Ease ease = default) =>
        Start(thing, static it => ToVector(it.Tint), static (it, v) => it.Tint = ToColor(v), ToVector(end), duration, ease);

    /// <summary>Hops to a place, as high and as often as told.</summary>
    public static Tween JumpTo(this SceneObject thing, Vector2 end, float height, float duration, int jumps = 1) =>
        Start(thing, static it => new(it.Position, 0, 0),
            (it, v) => it.Position = new(v.X, v.Y + height * MathF.Abs(MathF.Sin(v.Z * jumps * MathF.PI))), new(end, 1, 0), duration,
            default);

    /// <summary>
    /// Shakes the place and calms down. It adds to what else moves the object, and takes all of it back: several may run at once.
    /// </summary>
    public static Tween Shake(
        this SceneObject thing, Vector2 strength, float duration, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        Shaken(duration, vibrato, randomness, fadeOut, thing, (it, way) => it.Position += way * strength);

    /// <summary>Shakes the turn, by up to this many degrees.</summary>
    public static Tween ShakeRotation(
        this SceneObject thing, float strength, float duration, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        Shaken(duration, vibrato, randomness, fadeOut, thing, (it, way) => it.Rotation += way.X * strength);

    public static void KillTweens(this IDestroyable thing) => Stage.Current.Motions.Kill(thing);

    /// <summary>
    /// The object must not be null: to Motions.Complete, null means every running motion, as in
    /// Stage.CompleteTweens.
    /// </summary>
    public static void CompleteTweens(this IDestroyable thing) => Stage.Current.Motions.Complete(thing);

    /// <summary>Changes any other value of an object, told how to read and write it.</summary>
    public static Tween Animate<T>(this T thing, Func<T, float> read, Action<T, float> write, float end, float duration,
        Ease ease = default) where T : class, IDestroyable =>
        Start(thing, it => new(read(it)), (it, v) => write(it, v.X), new(end), duration, ease);

    /// <summary>
    /// Tween keeps its subject as a plain object, so the typed accessors are wrapped in casts. T
    /// must be a class: a struct would be boxed, and writes would change only a copy.
    /// </summary>
    private static Tween Start<T>(T thing, Func<T, Vector4> read, Action<T, Vector4> write, Vector4 end, float duration, Ease ease) where T
        : class =>
        Tween.Start(new(thing, it => read((T)it), (it, v) => write((T)it, v), end, duration, ease));

    // Swings this many times a second from side to side, each time in a direction turned a little by chance.
    private static Tween Shaken(
        float duration, int vibrato, float randomness, bool fadeOut, SceneObject thing, Action<SceneObject, Vector2> push)
    {
        // A vibrato of 10 over 0.5 seconds gives 5 swings. A very short shake still counts as one,
        // which keeps the divisions and indexes below valid.
        var swings = Math.Max(1, (int)(vibrato * duration));
        // The first and last entries stay zero, so the shake starts and ends with no offset. With
        // a single swing there is nothing between them, and the object does not move.
        var directions = new Vector2[swings + 1];
        for (var (i, angle) = (1, VisualRandom.Between(0, MathF.Tau)); i < swings; i++)
        {
            // Half a turn leads to the other side, give or take up to "randomness" degrees; at 0
            // the object swings along one straight line.
            angle += MathF.PI + VisualRandom.Between(-randomness, randomness) * (MathF.PI / 180);
            // With 5 swings and fading, the lengths are 0.8, 0.6, 0.4 and 0.2.
            directions[i] = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (fadeOut ? 1 - (float)i / swings : 1);
        }

        // The offset that this shake has put on the object so far. It lives as long as the tween
        // and is not reset when a round begins again, because the object still carries it.
        var away = Vector2.Zero;
        return Tween.Start(new(thing, static _ => default, (it, v) =>
        {
            var at = v.X * swings;
            // At the end the share is 1 and "at" equals the number of swings, so without the limit
            // the next index would lie past the array. Halfway through 5 swings, 2.5 gives swing
            // 2, blended halfway to entry 3.
            var swing = Math.Min((int)at, swings - 1);
            var next = Vector2.Lerp(directions[swing], directions[swing + 1], at - swing);
            // Pushes only the difference, which leaves other movements of the object alone and
            // makes the pushes add up to zero at the end.
            push((SceneObject)it, next - away);
            away = next;
        }, new(1), duration, default));
    }

    private static Vector4 ToVector(SKColor color) => new(color.Red, color.Green, color.Blue, color.Alpha);

    private static SKColor ToColor(Vector4 v)
    {
        // An ease that passes 1 can overshoot: from 200 to 250, a share of 1.2 gives 260. Casting
        // that to a byte would not give a usable value, so it is limited first; the cast then
        // drops the fraction.
        v = Vector4.Clamp(v, Vector4.Zero, new(255));
        return new((byte)v.X, (byte)v.Y, (byte)v.Z, (byte)v.W);
    }
}
