/*
 * Looks at the drawn figures instead of the fight's numbers: the angle of a ninja after its jump
 * and the boomerang in a thrower's hand. Watch turns the views on and runs a scene in a match
 * without towers; FindFigure then fetches the rig below a fighter, and Show moves the match on
 * frame by frame with the pose applied.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Looks;
using Pellomar.Game.Session;

namespace Pellomar.Tests.Game.Rules;

/// <summary>What is seen of the fighters' own tricks.</summary>
public sealed class TricksTests : OnField
{
    [Theory]
    [InlineData(null)]
    [InlineData(Status.Stunned)]
    [InlineData(Status.Frozen)]
    public void A_ninja_stands_upright_after_a_somersault_however_it_ends(Status? effect) => Watch(match =>
    {
        var ninja = Spawn(FruitNom.PruneNinjasol, mine: true, x: 1);
        var figure = FindFigure(ninja).Whole;
        match.Stage.WaitFor(() => ninja.Get<Animator>()!.State == AnimationStates.JumpForward, atMost: 12);
        Show(match, frames: 20);
        // The effect strikes 20 frames into the jump, in mid-turn. With null the somersault runs
        // to its end undisturbed.
        if (effect == Status.Stunned) ninja.ParalizeMe(3, lightning: false);
        if (effect == Status.Frozen) ninja.FreezeMe(3);
        Show(match, frames: 21);

        for (var frame = 0; frame < 10; frame++)
        {
            Show(match, frames: 1);
            // The remainder brings the angle into the range from -180 to 180, so a finished turn
            // counts as upright: 350 becomes -10 and passes.
            Assert.InRange(MathF.IEEERemainder(figure.Rotation, 360), -25, 25);
        }
    });

    [Fact]
    public void A_boomerang_is_in_the_hand_or_in_the_air_never_both() => Watch(match =>
    {
        var thrower = Spawn(FruitNom.BananeSlip, mine: true, x: 3);
        var target = SpawnDummy(OnGround, mine: false, x: 6);
        var inHand = FindFigure(thrower).Boomerang!;

        match.Stage.WaitFor(() => LostLife(target) > 0, atMost: 12);
        Assert.False(inHand.Active);
        match.Stage.WaitFor(() => thrower.Get<Animator>()!.State == AnimationStates.Catch, atMost: 12);
        Assert.True(inHand.Active);

        match.Stage.WaitFor(() => !inHand.Active, atMost: 12);
        // The stun comes while the boomerang is away for a second time. It must be back in the
        // hand within 0.1 seconds, without a catch.
        thrower.ParalizeMe(3, lightning: false);
        match.Stage.WaitFor(() => inHand.Active, atMost: 0.1f);
    });

    private static Rig FindFigure(Abs_IA unit) => (Rig)unit.Owner.Find("scaling-parent/figure/rig")!;

    private static void Show(HeadlessMatch match, int frames)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            // The step comes before the pose, so the figure shows the state of the frame just
            // played when its rotation is read.
            match.Stage.Step();
            match.Stage.Pose();
        }
    }

    private static void Watch(Action<HeadlessMatch> scene)
    {
        // Set before the match starts, so that the fighters spawned in it have figures to look at.
        ViewFactory.IsEnabled = true;
        using var match = StartWithoutTowers();
        scene(match);
    }
}
