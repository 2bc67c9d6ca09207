using System.Numerics;
using Pellomar.Engine;
using Xunit;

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
        thing.CompleteTweens();
        stage.Advance(1);
        Assert.Equal((new Vector2(3), 1), (thing.Scale, ended));
    }

    [Fact]
    public void Loops_go_to_and_fro_and_shakes_come_home()
    {
        using var stage = new Stage();
        var thing = stage.Add(new SceneObject());

        thing.MoveXTo(1, 0.5f).Loop(2, backAndForth: true);
        stage.Advance(0.75f);
        Assert.Equal(0.5f, thing.X, 0.05);
        stage.Advance(1);
        Assert.Equal(0, thing.X);

        thing.Shake(new(2, 2), 0.5f);
        stage.Advance(0.1f);
        Assert.NotEqual(Vector2.Zero, thing.Position);
        stage.Advance(1);
        Assert.Equal(Vector2.Zero, thing.Position);
    }

    [Fact]
    public void A_sequence_runs_its_parts_in_turn_each_round()
    {
        using var stage = new Stage();
        var calls = 0;
        var thing = stage.Add(new SceneObject());
        var sequence = new Sequence(thing).Add(thing.MoveXTo(1, 0.5f)).Together(thing.MoveYTo(2, 0.25f)).Pause(0.5f).Call(() => calls++).Add(thing.MoveXTo(0, 0.5f)).Start();
        sequence.Loop(2);

        stage.Advance(0.75f);
        Assert.Equal((new Vector2(1, 2), 0), (thing.Position, calls));
        stage.Advance(0.75f);
        Assert.Equal((0, 1), (thing.X, calls));
        stage.Advance(2);
        Assert.Equal(2, calls);
        Assert.True(sequence.IsDone);
    }
}
