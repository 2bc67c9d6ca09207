/*
 * Tests delayed calls against a Stage whose frames and seconds pass only when a test moves them
 * with Step or Advance. The callbacks append to the shared calls list, so its content shows which
 * calls ran and in what order. Stage and list are built anew for every case, and Dispose ends the
 * stage.
 */
using Pellomar.Game.Util;

namespace Pellomar.Tests.Game.Base.Util;

public sealed class SetTimeoutTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly List<string> calls = [];

    public void Dispose() => stage.Dispose();

    private void A() => calls.Add("a");
    private void B() => calls.Add("b");
    private void C() => calls.Add("c");
    private void Fail() => throw new InvalidOperationException("raté");

    /// <summary>
    /// A call added with a delay of 0 runs on step minFrames + 1. With minFrames 2, two steps leave
    /// the list empty and the third one fills it.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 2)]
    [InlineData(2, 3)]
    public void A_call_waits_for_the_frames_it_asked_for(int minFrames, int frames)
    {
        SetTimeout.Add(A, 0, minFrames);
        for (var i = 1; i < frames; i++) stage.Step();
        Assert.Empty(calls);

        stage.Step();
        Assert.Equal(["a"], calls);
    }

    [Fact]
    public void Adding_a_call_again_moves_it()
    {
        SetTimeout.Add(A, 1);
        stage.Advance(0.5f);
        // Added again at 0.5 s, the call is now due at 5.5 s. At 5.4 s nothing has run, though the
        // first delay ended at 1 s, and by 7.4 s it has run once, not twice.
        SetTimeout.Add(A, 5);

        stage.Advance(4.9f);
        Assert.Empty(calls);
        stage.Advance(2);
        Assert.Equal(["a"], calls);
    }

    [Fact]
    public void Calls_run_in_the_order_of_their_slots()
    {
        SetTimeout.Add(A, 1);
        SetTimeout.Add(B, 1);
        SetTimeout.Remove(A);
        // Removing A frees the first slot, which C takes ahead of B; A then comes back behind
        // both. Order therefore follows slots, not the time of adding.
        SetTimeout.Add(C, 1);
        SetTimeout.Add(A, 1);

        stage.Advance(2);
        Assert.Equal(["c", "b", "a"], calls);
    }

    [Fact]
    public void A_call_that_fails_is_logged_and_the_others_still_run()
    {
        List<string> log = [];
        Log.Written += log.Add;
        SetTimeout.Add(A, 0);
        SetTimeout.Add(Fail, 0);
        SetTimeout.Add(B, 0);

        stage.Advance(1);
        // Log.Written is static and would keep feeding this list. The second log.Add makes a new
        // delegate, but delegates with the same target and method are equal, so this does
        // unsubscribe.
        Log.Written -= log.Add;

        Assert.Equal(["a", "b"], calls);
        Assert.Contains("raté", Assert.Single(log));
    }

    [Fact]
    public void A_call_may_ask_for_itself_again()
    {
        void Again()
        {
            A();
            SetTimeout.Add(Again, 0);
        }

        SetTimeout.Add(Again, 0);
        for (var i = 0; i < 6; i++) stage.Step();
        // Six steps give three calls: a call that adds itself back waits for a later step instead
        // of looping inside the current one.
        Assert.Equal(3, calls.Count);
    }

    [Fact]
    public void The_destroyed_are_not_called_the_inactive_are()
    {
        var (onDestroyed, onInactive) = (new CallRecorder(calls, "mort"), new CallRecorder(calls, "endormi"));
        var (destroyedObject, inactiveObject) = (stage.Add(new SceneObject { onDestroyed }), stage.Add(new SceneObject { onInactive }));
        SetTimeout.Add(onDestroyed.Record, 0);
        SetTimeout.Add(onInactive.Record, 0);

        // Nothing removes the call by hand; destroying the object that holds the component is
        // enough to drop it.
        destroyedObject.Destroy();
        inactiveObject.Active = false;
        stage.Advance(1);

        Assert.Equal(["endormi"], calls);
    }

    [Fact]
    public void Real_time_goes_on_while_the_game_stands()
    {
        SetTimeout.Add(A, 1);
        SetTimeout.Add(B, 1, unscaled: true);
        Time.Scale = 0;

        stage.Advance(3);
        Assert.Equal(["b"], calls);
    }

    private sealed class CallRecorder(List<string> calls, string name) : Component
    {
        public void Record() => calls.Add(name);
    }
}
