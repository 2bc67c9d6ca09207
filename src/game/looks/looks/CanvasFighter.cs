using Pellomar.Game.Fight;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Game.Looks;

/// <summary>A fighter off the field, standing on a canvas.</summary>
public class CanvasFighter : Element
{
    /// <param name="animations">What it does, by its looks. It begins with the first.</param>
    public CanvasFighter(int num, float size, bool facesLeft, params ReadOnlySpan<Func<Appearance, Clip>> animations)
        : this(
            new Rig(HelperImagesFruits.GetSpriteCarteFruit(num)), Appearance.Of(RessourcesLoader.GetDrawingNumber(num)), size, facesLeft,
            animations)
    {
    }

    /// <summary>Shows somebody else whose body has the same parts.</summary>
    protected CanvasFighter(
        SceneObject rig, Appearance appearance, float size, bool facesLeft, params ReadOnlySpan<Func<Appearance, Clip>> animations)
        : base("canvas-fighter")
    {
        List<Clip> clips = [];
        foreach (var animation in animations) clips.Add(animation(appearance));

        rig.Scale = new(facesLeft ? -size : size, size);
        Pivot = Align.Bottom;
        Size = new(160 * size, 220 * size);
        Add(rig);
        Add(new SortGroup());
        var animator = new Animator(clips) { PartsRoot = rig, Phase = VisualRandom.Value };
        Add(animator);
        animator.Play(clips[0].Name);
    }

    /// <summary>Breathes.</summary>
    public static Clip Idle(Appearance appearance) => appearance.BodyType.Idle.As(AnimationStates.Idle, 1.5f, AnimationStates.Idle);
}
