/*
 * Checks the rules by which CustomEvent holds and calls its listeners. Listeners write into the
 * shared calls list, so its content shows who was called, how often and in what order.
 */
using Pellomar.Game.Util;

namespace Pellomar.Tests.Game.Kit.Ui;

public class CustomEventTests
{
    private readonly CustomEvent customEvent = new();
    private readonly List<string> calls = [];

    private void A() => calls.Add("a");
    private void B() => calls.Add("b");

    [Fact]
    public void Each_listener_is_held_once_and_may_go_first()
    {
        customEvent.AddListeners(A, B, A);
        // B is already held, so it moves to the front and is not added again.
        customEvent.AddListenerPrioritaire(B);

        customEvent.Invoke();
        Assert.Equal(["b", "a"], calls);
    }

    [Fact]
    public void What_a_listener_changes_counts_after_the_raise()
    {
        customEvent.AddListener(() =>
        {
            customEvent.RemoveListener(A);
            // An Invoke from within a raise starts no second one, or this listener would call
            // itself without end. The removed A is still called in the first raise and missing in
            // the second.
            customEvent.Invoke();
        });
        customEvent.AddListener(A);

        customEvent.Invoke();
        customEvent.Invoke();
        Assert.Equal(["a"], calls);
    }

    [Fact]
    public void Clearing_ends_the_raise()
    {
        // Unlike a single removal, clearing takes effect at once: A, next in line, is not reached.
        customEvent.AddListeners(customEvent.RemoveAllListeners, A);

        customEvent.Invoke();
        customEvent.Invoke();
        Assert.Empty(calls);
    }

    [Fact]
    public void An_error_reaches_the_caller_and_leaves_the_event_usable()
    {
        void Fail() => throw new InvalidOperationException();
        customEvent.AddListeners(A, Fail);

        // The failed raise must not leave the event marked as busy, or the next Invoke would do
        // nothing.
        Assert.Throws<InvalidOperationException>(customEvent.Invoke);
        customEvent.RemoveListener(Fail);
        customEvent.Invoke();
        Assert.Equal(["a", "a"], calls);
    }

    [Fact]
    public void A_destroyed_screen_is_not_called()
    {
        using var stage = new Stage();
        var screen = new PlainScreen { Calls = calls };
        var thing = stage.Add(new SceneObject { screen });
        customEvent.AddListener(screen.Show);
        // The listener is never removed by hand; destroying its object is enough once a step has
        // passed.
        thing.Destroy();
        stage.Step();

        customEvent.Invoke();
        Assert.Empty(calls);
    }

    private sealed class PlainScreen : Component
    {
        public required List<string> Calls { get; init; }

        public void Show() => Calls.Add("ecran");
    }
}
