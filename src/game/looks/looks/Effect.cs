using SkiaSharp;

namespace Pellomar.Game.Looks;

/// <summary>
/// A short visual effect on the field: pictures that one clip moves, each by its own name, and particles that burst from it. Copies that
/// are over wait to be shown again.
/// </summary>
/// <param name="Duration">In seconds.</param>
public sealed record Effect(float Duration)
{
    private readonly Stack<EffectCopy> pool = [];

    public IReadOnlyList<string> Images { get; init; } = [];
    public Clip? Clip { get; init; }
    public IReadOnlyList<ParticleStyle> Particles { get; init; } = [];

    /// <summary>Its place in the field's <see cref="DrawOrder"/>.</summary>
    public int Order { get; init; } = DrawOrder.Effects;

    /// <param name="parent">A floor, or whatever it goes along with.</param>
    /// <param name="image">Instead of the first picture.</param>
    public SceneObject Play(
        SceneObject parent, Vector2 place, float size = 1, SKColor? tint = null, string? image = null, bool isMirrored = false)
    {
        EffectCopy? copy = null;
        while (copy is null && pool.TryPop(out var old))
            if (!old.IsDestroyed) copy = old;

        copy ??= new(this);
        copy.Active = false;
        copy.SetParent(parent, keepWorld: false);
        copy.WorldPosition = place;
        copy.Scale = new(isMirrored ? -size : size, size);
        copy.Prepare(tint ?? SKColors.White, image);
        copy.Active = true;
        return copy;
    }

    private sealed class EffectCopy : SceneObject
    {
        private readonly List<Visual> tinted = [];
        private readonly Animator? anim;
        private readonly string? clipName;

        public EffectCopy(Effect effect) : base("effect")
        {
            Add(new SortGroup { Order = effect.Order, IsTopLevel = true });
            clipName = effect.Clip?.Name;
            foreach (var image in effect.Images) AddPart(new Sprite(image));
            foreach (var style in effect.Particles) AddPart(new Particles(style));
            if (effect.Clip is not null) Add(anim = new Animator(effect.Clip) { Blend = 0 });
            Add(new Lifetime(effect, this));
        }

        public void Prepare(SKColor tint, string? image)
        {
            foreach (var visual in tinted) visual.Tint = tint;
            if (image is not null) ((Sprite)tinted[0]).Source = image;
            if (clipName is not null) anim!.Restart(clipName);
        }

        private void AddPart(Visual visual)
        {
            tinted.Add(visual);
            Add(visual);
        }
    }

    private sealed class Lifetime(Effect effect, EffectCopy copy) : Component
    {
        private float remaining;

        protected override void OnEnable() => remaining = effect.Duration;

        protected override void OnUpdate()
        {
            remaining -= Time.Delta;
            if (remaining > 0) return;

            copy.Active = false;
            effect.pool.Push(copy);
        }
    }
}
