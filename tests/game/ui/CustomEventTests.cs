/*
 * Pins down how CustomEvent holds and calls its listeners: duplicates, priority, changes made
 * during a raise, exceptions and destroyed targets. Listeners append to appels, and the order and
 * number of its entries are the result. xUnit builds a new instance for a test, so event and list
 * start empty.
 */
using Pellomar.Game.Util;

namespace Pellomar.Tests.Game.Ui;

public class CustomEventTests
{
    private readonly CustomEvent evenement = new();
    private readonly List<string> appels = [];

    private void A() => appels.Add("a");
    private void B() => appels.Add("b");

    [Fact]
    public void Each_listener_is_held_once_and_may_go_first()
    {
        evenement.AddListeners(A, B, A);
        evenement.AddListenerPrioritaire(B);

        evenement.Invoke();
        Assert.Equal(["b", "a"], appels);
    }

    [Fact]
    public void What_a_listener_changes_counts_after_the_raise()
    {
        evenement.AddListener(() =>
        {
            evenement.RemoveListener(A);
            // This raise inside a raise must call nobody, or the listener would call itself
            // without end. A, just removed, is still called in the running raise and is gone in
            // the second, hence a single "a".
            evenement.Invoke();
        });
        evenement.AddListener(A);

        evenement.Invoke();
        evenement.Invoke();
        Assert.Equal(["a"], appels);
    }

    [Fact]
    public void Clearing_ends_the_raise()
    {
        // Unlike the removal of one listener, clearing takes effect at once: A is next in line and
        // is not reached even in the first raise.
        evenement.AddListeners(evenement.RemoveAllListeners, A);

        evenement.Invoke();
        evenement.Invoke();
        Assert.Empty(appels);
    }

    [Fact]
    public void An_error_reaches_the_caller_and_leaves_the_event_usable()
    {
        void Fautif() => throw new InvalidOperationException();
        evenement.AddListeners(A, Fautif);

        Assert.Throws<InvalidOperationException>(evenement.Invoke);
        evenement.RemoveListener(Fautif);
        // Had the exception left the event marked as being raised, this call would do nothing and
        // the second "a" would be missing.
        evenement.Invoke();
        Assert.Equal(["a", "a"], appels);
    }

    [Fact]
    public void A_destroyed_screen_is_not_called()
    {
        using var stage = new Stage();
        var ecran = new Ecran { Appels = appels };
        var objet = stage.Add(new SceneObject { ecran });
        evenement.AddListener(ecran.Montrer);
        objet.Destroy();
        // The frame lets the destruction take effect. The listener itself is never removed, so the
        // event has to notice that its target is gone.
        stage.Step();

        evenement.Invoke();
        Assert.Empty(appels);
    }

    private sealed class Ecran : Component
    {
        public required List<string> Appels { get; init; }

        public void Montrer() => Appels.Add("ecran");
    }
}
