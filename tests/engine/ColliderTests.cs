/*
 * Checks which boxes touch, what their listeners are told and what is found at a point. Ear writes
 * "+" or "-" and the other object's name for an enter or exit, and can run a callback in the
 * middle of an enter. Touches are worked out as the stage steps, so the tests move or switch
 * things first and read the list afterwards.
 */
namespace Pellomar.Tests.Engine;

public class ColliderTests
{
    private sealed class Ear : Component
    {
        public readonly List<string> Heard = [];
        public Action<Collider>? Entered { get; init; }

        protected override void OnTriggerEnter(Collider other)
        {
            Heard.Add("+" + other.Owner.Name);
            Entered?.Invoke(other);
        }

        protected override void OnTriggerExit(Collider other) => Heard.Add("-" + other.Owner.Name);
    }

    [Fact]
    public void Enter_and_exit_are_told_once_and_again_after_switching_off_and_on()
    {
        using var stage = new Stage();
        var ear = new Ear();
        var box = new Collider(2, 2);
        var still = stage.Add(new SceneObject("still") { box });
        stage.Step();
        still.Add(ear);
        var mover = stage.Add(new SceneObject("mover") { new Collider(1, 1) }, at: new(1, 0));

        stage.Advance(0.1f);
        Assert.Equal(["+mover"], ear.Heard);

        // Switching off and on between frames forgets the touch: the next frame tells a second
        // enter, with no exit before it.
        box.Enabled = false;
        box.Enabled = true;
        stage.Advance(0.1f);
        Assert.Equal(["+mover", "+mover"], ear.Heard);

        mover.X = 5;
        stage.Advance(0.1f);
        Assert.Equal(["+mover", "+mover", "-mover"], ear.Heard);
    }

    [Fact]
    public void Listeners_may_destroy_what_touches_them()
    {
        using var stage = new Stage();
        // DestroyNow takes effect inside the callback, while the same step still has touches to
        // tell. The two small boxes also overlap each other, so destroyed ones take part in more
        // than one pair.
        var ear = new Ear { Entered = other => other.Owner.DestroyNow() };
        stage.Add(new SceneObject("mine") { new Collider(4, 4), ear });
        stage.Add(new SceneObject("a") { new Collider(), new Ear() });
        stage.Add(new SceneObject("b") { new Collider(), new Ear() });

        stage.Step();

        // Sorted, because the order in which the two touches are told is not part of the rule.
        Assert.Equal(["+a", "+b"], ear.Heard.Order());
    }

    [Theory]
    [InlineData(1, 0, 2.9f, 0, true)]
    [InlineData(-1, 0, 2.9f, 0, false)]     // mirrored: the box lies on the other side
    [InlineData(1, 45, 2.2f, 2.2f, true)]   // turned: its end points up to the right
    [InlineData(1, 45, 2.9f, 0, false)]
    public void Boxes_follow_offset_turn_and_mirrored_parents(float mirror, float turn, float x, float y, bool touches)
    {
        using var stage = new Stage();
        var ear = new Ear();
        // The offset of half its length makes the box run from 0 to 3 along its object's x axis.
        // Turned by 45 degrees its end lies near (2.12, 2.12), where the dot at 2.2 still reaches
        // it with its lower left corner at 2.1.
        stage.Add(new SceneObject { Scale = new(mirror, 1), Rotation = turn }).Add(new SceneObject
        {
            new Collider(3, 0.5f) { Offset = new(1.5f, 0) },
            ear,
        });
        stage.Add(new SceneObject("dot") { new Collider(0.2f, 0.2f) }, at: new(x, y));

        stage.Step();

        Assert.Equal(touches, ear.Heard.Count == 1);
    }

    [Fact]
    public void Boxes_at_a_point_come_from_near_to_far()
    {
        using var stage = new Stage();
        // The far box is added first, so the order of adding cannot give the expected result; the
        // smaller z counts as nearer.
        stage.Add(new SceneObject("far") { new Collider() }).Position3 = new(0, 0, 3);
        stage.Add(new SceneObject("near") { new Collider() }).Position3 = new(0.2f, 0, 1);
        stage.Add(new SceneObject("beside") { new Collider() }, at: new(2, 0));
        List<Collider> found = [];

        stage.FindColliders(default, found);

        Assert.Equal(["near", "far"], found.Select(box => box.Owner.Name));
    }
}
