using Pellomar.Game.Audio;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>What makes any element answer the pointer, or draw the eye.</summary>
public static class Reactions
{
    /// <summary>Makes it a button: it swells under the pointer, gives way, sounds and acts.</summary>
    public static T WhenClicked<T>(this T element, Action onClick, _IDSon sound = _IDSon.BoutonPositif) where T : Element
    {
        element.TakesInput = true;
        element.Add(new BoutonSpriteTuned { OnClick = onClick, SonAuClick = (sound, 1) });
        return element;
    }

    /// <summary>Pulses for as long as it is shown: for what can be collected. A button has <see cref="BoutonSprite.vibre"/>.</summary>
    public static T Pulse<T>(this T item) where T : SceneObject
    {
        item.Add(new Sway { Period = 0.9f, Stretch = new(0.03f) });
        return item;
    }

    /// <summary>Bobs as an island does. Give it its place first.</summary>
    public static T Float<T>(this T item) where T : SceneObject
    {
        item.Add(new Sway { Period = 4, Travel = new(0, 8) });
        return item;
    }
}
