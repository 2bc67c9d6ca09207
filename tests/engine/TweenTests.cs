/*
 * Moves scene objects with tweens, sequences and a bare number, and checks values and callbacks at
 * chosen moments. Each test owns a Stage whose time passes only through Advance or Step, so the
 * expected values follow from the durations and the time passed. Positions read in mid-motion are
 * compared with a tolerance, ends mostly exactly.
 */
namespace Pellomar.Tests.Engine;

public class TweenTests
{
    [Fact]
    public void A_tween_reads_its_start_when_the_delay_ends_and_outlives_sleep()
    {
        using var stage = new Stage();
        var ended = 0;
        var thing = stage.Add(new SceneObject());
        thing.MoveXTo(10, 1).After(1).Then(() => ended++);

        // Set after the tween is made but before its delay ends, so the way is 4 to 10: half a
        // second into the move it stands at 7. A start read at creation would give 5.
        thing.X = 4;
        thing.Active = false;
        stage.Advance(1.5f);
        Assert.Equal(7, thing.X, 0.2);

        stage.Advance(1);
        Assert.Equal((10, 1), (thing.X, ended));
    }

    [Fact]
    public void Killed_stops_completed_jumps_and_both_are_done()
    {
        using var stage = new Stage();
        var ended = 0;
        var thing = stage.Add(new SceneObject());

        var killed = thing.MoveXTo(10, 1).Then(() => ended++);
        stage.Advance(0.5f);
        thing.KillTweens();
        stage.Advance(1);
        Assert.Equal(5, thing.X, 0.2);
        Assert.True(killed.IsDone);
        Assert.Equal(0, ended);

        thing.ScaleTo(3, 1, Ease.OutBack).Then(() => ended++);
        // Jumps to the end and runs the callback once; the Advance that follows shows that it is
        // not run again.
        thing.CompleteTweens();
        stage.Advance(1);
        Assert.Equal((new Vector2(3), 1), (thing.Scale, ended));
    }

    [Fact]
    public void Loops_go_to_and_fro_and_shakes_come_home()
    {
        using var stage = new Stage();
        var thing = stage.Add(new SceneObject());

        // The second round is the way back: 0.75 s is halfway through it, hence 0.5, and it ends
        // at 0.
        thing.MoveXTo(1, 0.5f).Loop(2, backAndForth: true);
        stage.Advance(0.75f);
        Assert.Equal(0.5f, thing.X, 0.05);
        stage.Advance(1);
        Assert.Equal(0, thing.X);

        thing.Shake(new(2, 2), 0.5f);
        stage.Advance(0.1f);
        Assert.NotEqual(Vector2.Zero, thing.Position);
        // Begins while the first shake holds the object off its place, so taking that position as
        // home would leave it displaced.
        thing.Shake(new(2, 2), 0.5f);
        stage.Advance(1);
        Assert.Equal(0, thing.Position.Length(), 1e-4);
    }

    [Fact]
    public void A_sequence_runs_its_parts_in_turn_each_round()
    {
        using var stage = new Stage();
        var calls = 0;
        var thing = stage.Add(new SceneObject());
        // One round lasts 1.5 s: both moves start at 0, the pause runs from 0.5 to 1, then comes
        // the call and the way back. At 0.75 s there is no call yet.
        var sequence = new Sequence(thing).Add(thing.MoveXTo(1, 0.5f)).Together(thing.MoveYTo(2, 0.25f)).Pause(0.5f).Call(() => calls++)
            .Add(thing.MoveXTo(0, 0.5f)).Start();
        sequence.Loop(2);

        stage.Advance(0.75f);
        Assert.Equal((new Vector2(1, 2), 0), (thing.Position, calls));
        stage.Advance(0.75f);
        Assert.Equal((0, 1), (MathF.Round(thing.X, 4), calls));
        stage.Advance(2);
        Assert.Equal(2, calls);
        Assert.True(sequence.IsDone);
    }

    [Theory]
    [InlineData(0.03f)]
    [InlineData(0.5f)]
    [InlineData(5)]
    public void A_looping_sequence_makes_all_calls_however_long_a_frame_is(float frame)
    {
        using var stage = new Stage();
        var (ends, calls) = (0, 0);
        var thing = stage.Add(new SceneObject());
        new Sequence(thing).Add(thing.MoveXTo(1, 0.1f).Then(() => ends++)).Add(thing.MoveXTo(3, 0.1f)).Call(() => calls++).Start().Loop(5);

        // Five rounds take 1 s. A frame of 5 makes a single step, which has to deliver all of
        // them.
        for (var time = 0f; time < 1.1f; time += frame) stage.Step(frame);

        Assert.Equal((3, 5, 5), (thing.X, ends, calls));
    }

    [Fact]
    public void A_sequence_finds_its_way_back()
    {
        using var stage = new Stage();
        var thing = stage.Add(new SceneObject());
        new Sequence(thing).Add(thing.MoveXTo(1, 0.5f)).Add(thing.MoveXTo(3, 0.5f)).Start().Loop(2, backAndForth: true);

        foreach (var expected in new[] { 0.5f, 2, 2, 0.5f })
        {
            // The first stride is 0.25 s, the others 0.5 s, so X is read in the middle of each
            // move: at 0.25, 0.75, 1.25 and 1.75 s.
            stage.Advance(expected == 0.5f && thing.X == 0 ? 0.25f : 0.5f);
            Assert.Equal(expected, thing.X, 0.1);
        }

        stage.Advance(0.5f);
        Assert.Equal(0, thing.X);
    }

    [Fact]
    public void A_running_number_can_get_another_end_and_be_killed_by_its_own_last_step()
    {
        using var stage = new Stage();
        var (value, ended) = (0f, false);
        Motion? count = null;
        var number = Tween.Number(0, 10, 1, now =>
        {
            value = now;
            if (now == 2) count!.Kill();
        });
        count = number.Then(() => ended = true);

        stage.Advance(0.5f);
        // The number goes on from about 5 towards 2. Counting from 0 to the new end would make it
        // leap to about 1.
        number.ChangeEnd(new(2));
        stage.Step();
        Assert.Equal(4.9, value, 0.1);

        stage.Advance(1);
        Assert.Equal((2, false), (value, ended));
    }
}
