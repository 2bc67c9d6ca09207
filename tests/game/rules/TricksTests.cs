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
        WaitUntil(match, () => ninja.Get<Animator>()!.State == AnimationStates.JumpForward);
        Show(match, frames: 20);
        if (effect == Status.Stunned) ninja.ParalizeMe(3, lightning: false);
        if (effect == Status.Frozen) ninja.FreezeMe(3);
        Show(match, frames: 21);

        for (var frame = 0; frame < 10; frame++)
        {
            Show(match, frames: 1);
            Assert.InRange(MathF.IEEERemainder(figure.Rotation, 360), -25, 25);
        }
    });

    [Fact]
    public void A_boomerang_is_in_the_hand_or_in_the_air_never_both() => Watch(match =>
    {
        var thrower = Spawn(FruitNom.BananeSlip, mine: true, x: 3);
        var target = SpawnDummy(OnGround, mine: false, x: 6);
        var inHand = FindFigure(thrower).Boomerang!;

        WaitUntil(match, () => LostLife(target) > 0);
        Assert.False(inHand.Active);
        WaitUntil(match, () => thrower.Get<Animator>()!.State == AnimationStates.Catch);
        Assert.True(inHand.Active);

        WaitUntil(match, () => !inHand.Active);
        thrower.ParalizeMe(3, lightning: false);
        WaitUntil(match, () => inHand.Active, atMost: 0.1f);
    });

    private static Rig FindFigure(Abs_IA unit) => (Rig)unit.Owner.Find("scaling-parent/figure/rig")!;

    private static void Show(HeadlessMatch match, int frames)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            match.Stage.Step();
            match.Stage.Pose();
        }
    }

    private static void Watch(Action<HeadlessMatch> scene)
    {
        ViewFactory.IsEnabled = true;
        using var match = StartWithoutTowers();
        scene(match);
    }
}
