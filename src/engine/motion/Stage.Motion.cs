namespace Pellomar.Engine;

public sealed partial class Stage
{
    internal Motions Motions => field ??= new(this);

    internal ComponentList<Animator> Animators => field ??= new(this);

    /// <summary>Jumps every running motion to its end.</summary>
    public void CompleteTweens() => Motions.Complete(null);

    /// <summary>
    /// Prepares the stage to be drawn: lays out new things, and puts the parts of animated objects where their clips want them. Rules must
    /// never read the place of a part, so that a match takes the same course drawn or headless.
    /// </summary>
    public void Pose()
    {
        Loop.ShowNew();
        Animators.Call(static animator => animator.Pose());
    }

    partial void StepMotion()
    {
        Motions.Step();
        Animators.Call(static animator => animator.Advance());
    }
}
