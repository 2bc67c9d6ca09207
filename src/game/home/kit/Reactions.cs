using Pellomar.Game.Audio;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>What makes any element answer the pointer, or draw the eye.</summary>
public static class Reactions
{
    /// <summary>Makes it a button: it swells under the pointer, gives way, sounds and acts.</summary>
    public static T Cliquable<T>(this T element, Action auClic, _IDSon son = _IDSon.BoutonPositif) where T : Element
    {
        element.TakesInput = true;
        element.Add(new BoutonSpriteTuned { OnClick = auClic, SonAuClick = (son, 1) });
        return element;
    }

    /// <summary>Pulses for as long as it is shown: for what can be collected. A button has <see cref="BoutonSprite.vibre"/>.</summary>
    public static T Battre<T>(this T chose) where T : SceneObject
    {
        chose.Add(new Bercement { Periode = 0.9f, Souffle = new(0.03f) });
        return chose;
    }

    /// <summary>Bobs as an island does. Give it its place first.</summary>
    public static T Flotter<T>(this T chose) where T : SceneObject
    {
        chose.Add(new Bercement { Periode = 4, Trajet = new(0, 8) });
        return chose;
    }
}
