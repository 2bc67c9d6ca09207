/*
 * Checks the order of events within a frame: a component's life, delayed calls, routines, awaited
 * work, errors and changes of parent. Witness writes its steps to a list that the test hands in,
 * and the tests compare that list after stepping the stage. Creation and enabling happen as an
 * object is added or activated, the other steps while the stage runs. Advance splits its time into
 * frames of a sixtieth of a second, so 0.1 s makes six.
 */
namespace Pellomar.Tests.Engine;

public class FrameTests
{
    private sealed class Witness(List<string> log, string name = "") : Component
    {
        /// <summary>
        /// Runs inside OnCreate, so a test can change the object or plan calls while it is still
        /// being set up.
        /// </summary>
        public Action? Created { get; init; }
        protected override void OnCreate() { Note("create"); Created?.Invoke(); }
        protected override void OnEnable() => Note("enable");
        protected override void OnStart() => Note("start");
        protected override void OnUpdate() => Note("update");
        protected override void OnLateUpdate() => Note("late");
        protected override void OnFrameEnd() => Note("end");
        protected override void OnDisable() => Note("disable");
        protected override void OnDestroy() => Note("destroy");
        public void Note(string step) => log.Add(name + step);

        /// <summary>
        /// Notes a number before each wait, so the first appears as soon as the routine is started
        /// outside a frame.
        /// </summary>
        public IEnumerator<Wait> Count(int times, float pause)
        {
            for (var i = 1; i <= times; i++)
            {
                Note($"{i}");
                yield return Wait.For(pause);
            }
        }
    }

    [Fact]
    public void A_component_takes_its_steps_in_order()
    {
        using var stage = new Stage();
        List<string> log = [];
        var thing = stage.Add(new SceneObject { new Witness(log) });

        stage.Step();
        // Destroy only marks the object: it goes through one more update, late update and frame
        // end before it is disabled and destroyed.
        thing.Destroy();
        stage.Step();

        Assert.Equal(["create", "enable", "start", "update", "late", "end", "update", "late", "end", "disable", "destroy"], log);
    }

    [Fact]
    public void A_component_that_is_switched_off_and_on_again_is_updated_once_in_the_next_frame()
    {
        using var stage = new Stage();
        List<string> log = [];
        var witness = new Witness(log);
        stage.Add(new SceneObject { witness });
        stage.Step();
        log.Clear();

        witness.Enabled = false;
        witness.Enabled = true;
        stage.Step();

        // Switching back on repeats neither create nor start, and leaves a single update in the
        // next frame.
        Assert.Equal(["disable", "enable", "update", "late", "end"], log);
    }

    [Fact]
    public void Creation_waits_for_the_first_activation_and_may_end_it()
    {
        using var stage = new Stage();
        List<string> log = [];
        var thing = new SceneObject("shy") { Active = false };
        thing.Add(new Witness(log) { Created = () => thing.Active = false });
        thing.Add(new Witness(log, "second "));
        stage.Add(thing);
        Assert.Empty(log);

        thing.Active = true;
        // The first component switches the object off during its own creation, so the second is
        // not created and nothing is enabled.
        Assert.Equal(["create"], log);

        thing.Active = true;
        // The second activation creates only what is still missing. The components are enabled
        // once all of them have been created.
        Assert.Equal(["create", "second create", "enable", "second enable"], log);
    }

    [Fact]
    public void Delayed_calls_come_to_sleeping_objects_but_not_to_destroyed_ones()
    {
        using var stage = new Stage();
        List<string> log = [];
        var witness = new Witness([]);
        var thing = stage.Add(new SceneObject { witness });
        void Call() => log.Add("call");
        void Other() => log.Add("other");

        witness.After(0.5f, Call);
        witness.After(0.25f, Call);
        witness.After(0.25f, Other);
        // Cancelling goes by the method handed over, so the two waiting for Call stay.
        witness.Cancel(Other);
        thing.Active = false;
        stage.Advance(0.25f);
        Assert.Equal(["call"], log);

        // The remaining call is due 0.25 s later, but the object is gone by then.
        thing.Destroy();
        stage.Advance(1);
        Assert.Equal(["call"], log);
    }

    [Fact]
    public void An_object_waits_apart_from_its_components_and_from_its_own_end()
    {
        using var stage = new Stage();
        List<string> log = [];
        var witness = new Witness([]);
        var thing = stage.Add(new SceneObject { witness });

        thing.Destroy(after: 1);
        thing.After(0.5f, () => log.Add("dropped"));
        witness.After(0.5f, () => log.Add("component"));
        // Drops the object's own waiting call but neither its planned end nor its component's
        // call. CancelAll on the component below likewise leaves the object's new call alone.
        thing.CancelAll();
        thing.After(0.5f, () => log.Add("object"));
        witness.CancelAll();
        stage.Advance(1);

        Assert.Equal(["object"], log);
        Assert.True(thing.IsDestroyed);
    }

    [Fact]
    public void Routines_wait_in_scaled_time_and_end_with_their_owners_activity()
    {
        using var stage = new Stage();
        List<string> log = [];
        var witness = new Witness(log);
        var thing = stage.Add(new SceneObject { witness });
        log.Clear();

        witness.Run(witness.Count(3, 0));
        // A wait of zero does not cost a frame: the whole count runs within the call to Run.
        Assert.Equal(["1", "2", "3"], log);

        log.Clear();
        Time.Scale = 2;
        var routine = witness.Run(witness.Count(9, 1));
        stage.Advance(0.5f);
        // At double speed 0.5 s of stage time is the full second the routine waits for. The filter
        // drops the update notes that the same witness writes in between.
        Assert.Equal(["1", "2"], log.Where(line => char.IsDigit(line[0])));

        thing.Active = false;
        thing.Active = true;
        // Switching the object off ends the routine for good; switching it on again does not
        // revive it.
        Assert.True(routine.IsDone);
    }

    [Fact]
    public void A_routine_started_within_a_frame_waits_for_the_next_and_ends_with_its_component()
    {
        using var stage = new Stage();
        List<int> frames = [];
        var witness = new Witness([]);
        // The delay of zero moves the start of the routine into the first frame, as the stage is
        // already working through it.
        stage.Add(new SceneObject { witness, new Witness([]) { Created = () => witness.After(0, () => witness.Run(Frames())) } });

        stage.Advance(0.1f);
        witness.Destroy();
        stage.Step();

        // Each frame stands here once, so the routine was not resumed in the frame that started
        // it. There is no 7, as destroying the component stops it before the next frame's turn.
        Assert.Equal([1, 2, 3, 4, 5, 6], frames);

        IEnumerator<Wait> Frames()
        {
            while (true)
            {
                frames.Add(Time.Frame);
                yield return Wait.Frame;
            }
        }
    }

    [Fact]
    public void Awaited_work_goes_on_within_a_frame_and_its_errors_are_reported()
    {
        using var stage = new Stage();
        List<string> log = [];
        stage.Add(new SceneObject { new Witness(log) });
        stage.OnError = error =>
        {
            log.Add(error.Message);
            return true;
        };
        Load();
        Assert.Equal(["create", "enable"], log);

        stage.Step();
        // The rest of the method after the await runs early in the frame, ahead of the component's
        // start.
        Assert.Equal(["create", "enable", "loaded", "start"], log.Take(4));
        stage.Step();
        Assert.Contains("too bad", log);

        // With async void there is no task to hold the exception; .NET hands it to the
        // synchronization context the method began in, and the stage reports it from there.
        async void Load()
        {
            await Task.Yield();
            log.Add("loaded");
            throw new InvalidOperationException("too bad");
        }
    }

    [Fact]
    public void What_fails_while_it_is_waited_for_fails_once()
    {
        using var stage = new Stage();
        var errors = 0;
        // Counts the error and returns true, since the number is at least 1 after the increment.
        stage.OnError = _ => ++errors > 0;
        var witness = new Witness([]);
        stage.Add(new SceneObject { witness });

        var routine = witness.Run(Until(static () => throw new InvalidOperationException()));
        var tween = Tween.Number(0, 1, 1, static _ => throw new InvalidOperationException());
        stage.Advance(0.5f);

        // Half a second is some thirty frames, yet the two failures are reported once each. The
        // tween is done before its full second because its setter threw.
        Assert.Equal((2, true, true), (errors, routine.IsDone, tween.IsDone));

        static IEnumerator<Wait> Until(Func<bool> condition)
        {
            yield return Wait.Until(condition);
        }
    }

    [Fact]
    public void A_change_of_parent_can_keep_the_place_on_screen()
    {
        using var stage = new Stage();
        var mirrored = stage.Add(new SceneObject { Scale = new(-2, 2), Rotation = 30 }, at: new(5, 1));
        var thing = new SceneObject { Rotation = 20, Scale = new(-1, 1) };
        stage.Add(thing, at: new(1, 2));
        var corner = thing.ToWorld(new Vector2(1, 1));

        thing.SetParent(mirrored);

        Assert.Equal(1, thing.WorldPosition.X, 4);
        // The position alone would miss a wrong turn or size, so a second point of the object is
        // compared too.
        Assert.Equal(0, (thing.ToWorld(new Vector2(1, 1)) - corner).Length(), 4);
        // Object and new parent are both mirrored; the two mirrorings cancel out, which leaves a
        // local x scale of 0.5.
        Assert.True(thing.Scale.X > 0);
    }
}
