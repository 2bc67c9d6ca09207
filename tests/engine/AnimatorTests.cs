/*
 * Checks how an animator turns passing time into calls, changes of state and poses. The tests
 * build one fighter through the same helper, let the stage's time run, then read the log or the
 * leg's rotation. xUnit makes a new instance per test case, so the log starts empty.
 */
namespace Pellomar.Tests.Engine;

public class AnimatorTests
{
    private readonly List<string> log = [];

    private Animator Fighter(Stage stage)
    {
        // Times inside a clip are shares of its length: the hit at 0.5 of 0.4 s falls at 0.2 s.
        var animator = new Animator(
            new Clip("idle", 1) { Then = "idle" },
            new Clip("walk", 0.5f) { { 0, _ => log.Add("left") }, { 0.5f, _ => log.Add("right") },
                { "leg", Channel.Turn, (0, 0), (0.5f, 40), (1, 0) } }.As("walk", then: "walk"),
            new Clip("strike", 0.4f) { { 0.5f, _ => log.Add("hit") } }.As("strike", then: "idle"));
        stage.Add(new SceneObject("fighter") { new SceneObject("leg") { Rotation = 5 }, animator });
        return animator;
    }

    [Theory]
    [InlineData(0.01f)]
    [InlineData(0.4f)]
    [InlineData(3)]
    public void Calls_come_once_per_pass_whatever_the_length_of_a_frame(float frame)
    {
        using var stage = new Stage();
        var animator = Fighter(stage);

        animator.Play("walk");
        // The bound lies just under 6 so that rounding in the sum adds no extra frame. Six seconds
        // hold twelve passes; a thirteenth call may fall on the closing edge.
        for (var time = 0f; time < 5.999f; time += frame) stage.Step(frame);

        Assert.InRange(log.Count(line => line == "right"), 12, 13);
        Assert.InRange(log.Count(line => line == "left"), 12, 13);
    }

    [Fact]
    public void A_strike_falls_back_to_idle_and_can_be_struck_again()
    {
        using var stage = new Stage();
        var animator = Fighter(stage);

        animator.Play("strike");
        Assert.Equal(0.4f, animator.Length);
        stage.Advance(0.3f);
        // Playing the running strike does not restart it: 0.3 + 0.2 s passes its end at 0.4 s,
        // with one hit.
        animator.Play("strike");
        stage.Advance(0.2f);
        Assert.Equal(("idle", 1), (animator.State, log.Count));

        animator.Play("strike");
        stage.Advance(0.3f);
        Assert.Equal(["hit", "hit"], log);
    }

    [Fact]
    public void Parts_follow_the_clip_from_their_rest_only_when_somebody_looks()
    {
        using var stage = new Stage();
        var animator = Fighter(stage);
        var leg = animator.Owner.Find("leg")!;

        animator.Play("walk");
        stage.Advance(0.25f);
        Assert.Equal(5, leg.Rotation);

        stage.Pose();
        // The clip's value is added to the rest: 5 + 40 halfway through the pass.
        Assert.Equal(45, leg.Rotation, 0.5);
    }
}
