namespace Pellomar.Engine;

public sealed partial class Stage
{
    internal Motions Motions => field ??= new(this);

    /// <summary>The animators that run, in the order in which they were enabled.</summary>
    internal List<Animator> Animators { get; } = [];

    /// <summary>Jumps every running motion to its end.</summary>
    public void CompleteTweens() => Motions.Complete(null);

    /// <summary>
    /// Puts the parts of animated objects where their clips want them. Only a picture needs that: rules must never read the place of
    /// a part, so that a match takes the same course whether somebody looks or not.
    /// </summary>
    public void Pose()
    {
        foreach (var animator in Animators) animator.Pose();
    }

    partial void StepMotion()
    {
        Motions.Step();
        for (var i = 0; i < Animators.Count; i++) Guard(Animators[i], static animator => animator.Advance());
    }
}
