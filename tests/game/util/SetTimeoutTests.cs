/*
 * Checks when and in what order SetTimeout makes its delayed calls, and which of them it leaves
 * out. Calls are added through the type and nothing runs until the Stage steps or advances. The
 * callbacks write to appels, which shows both order and count.
 */
using Pellomar.Game.Util;

namespace Pellomar.Tests.Game.Util;

public sealed class SetTimeoutTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly List<string> appels = [];

    public void Dispose() => stage.Dispose();

    private void A() => appels.Add("a");
    private void B() => appels.Add("b");
    private void C() => appels.Add("c");
    private void Fautif() => throw new InvalidOperationException("raté");

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 2)]
    [InlineData(2, 3)]
    public void A_call_waits_for_the_frames_it_asked_for(int minFrames, int images)
    {
        SetTimeout.Add(A, 0, minFrames);
        // Steps one frame fewer than expected, so the call must still be waiting; with one frame
        // expected the loop does not run. A call comes in frame minFrames + 1.
        for (var i = 1; i < images; i++) stage.Step();
        Assert.Empty(appels);

        stage.Step();
        Assert.Equal(["a"], appels);
    }

    [Fact]
    public void Adding_a_call_again_moves_it()
    {
        SetTimeout.Add(A, 1);
        stage.Advance(0.5f);
        SetTimeout.Add(A, 5);

        // The second Add counts from its own moment, so A is due at 5.5 s. Now 5.4 s have gone,
        // and the old time of 1 s has passed without a call.
        stage.Advance(4.9f);
        Assert.Empty(appels);
        stage.Advance(2);
        Assert.Equal(["a"], appels);
    }

    [Fact]
    public void Calls_run_in_the_order_of_their_places()
    {
        SetTimeout.Add(A, 1);
        SetTimeout.Add(B, 1);
        SetTimeout.Remove(A);
        SetTimeout.Add(C, 1);
        SetTimeout.Add(A, 1);

        stage.Advance(2);
        // C takes the place that A left free, ahead of B, and A added again goes to the end.
        Assert.Equal(["c", "b", "a"], appels);
    }

    [Fact]
    public void A_call_that_fails_is_logged_and_the_others_still_run()
    {
        List<string> journal = [];
        Log.Written += journal.Add;
        SetTimeout.Add(A, 0);
        SetTimeout.Add(Fautif, 0);
        SetTimeout.Add(B, 0);

        stage.Advance(1);
        // Log.Written outlives the test, so the handler goes before the assertions can fail.
        // Removal works because two delegates to the same method of the same list are equal.
        Log.Written -= journal.Add;

        Assert.Equal(["a", "b"], appels);
        Assert.Contains("raté", Assert.Single(journal));
    }

    [Fact]
    public void A_call_may_ask_for_itself_again()
    {
        void Encore()
        {
            A();
            // The new call must wait for a later frame, or a delay of 0 would never let the frame
            // end. Six frames give three calls.
            SetTimeout.Add(Encore, 0);
        }

        SetTimeout.Add(Encore, 0);
        for (var i = 0; i < 6; i++) stage.Step();
        Assert.Equal(3, appels.Count);
    }

    [Fact]
    public void The_destroyed_are_not_called_the_inactive_are()
    {
        var (mort, endormi) = (new Temoin(appels, "mort"), new Temoin(appels, "endormi"));
        var (tombe, lit) = (stage.Add(new SceneObject { mort }), stage.Add(new SceneObject { endormi }));
        SetTimeout.Add(mort.Parler, 0);
        SetTimeout.Add(endormi.Parler, 0);

        // Neither call is removed by hand. Destroying the object drops its call, while switching
        // one off leaves its call in place.
        tombe.Destroy();
        lit.Active = false;
        stage.Advance(1);

        Assert.Equal(["endormi"], appels);
    }

    [Fact]
    public void Real_time_goes_on_while_the_game_stands()
    {
        SetTimeout.Add(A, 1);
        SetTimeout.Add(B, 1, unscaled: true);
        // With the scale at 0 game time stands still, so A is never due; B counts real time.
        Time.Scale = 0;

        stage.Advance(3);
        Assert.Equal(["b"], appels);
    }

    private sealed class Temoin(List<string> appels, string nom) : Component
    {
        public void Parler() => appels.Add(nom);
    }
}
