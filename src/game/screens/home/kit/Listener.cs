using Pellomar.Game.Util;

namespace Pellomar.Game.Home;

/// <summary>Listens to an event of the models for as long as its owner lives, shown or not.</summary>
public sealed class Listener : Component
{
    private readonly CustomEvent customEvent;
    private readonly Action react;

    public Listener(CustomEvent customEvent, Action react)
    {
        this.customEvent = customEvent;
        this.react = react;
        customEvent.AddListener(OnEvent);
    }

    protected override void OnDestroy() => customEvent.RemoveListener(OnEvent);

    // OnDestroy is not called on what was never shown: by this method the event knows whose listener it is, and drops it.
    private void OnEvent() => react();
}
