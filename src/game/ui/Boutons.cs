/*
 * Builds the buttons as images that each carry a Touche, which scales its owner as the pointer
 * moves and presses, and on a click plays the sound and then runs the action.
 */
using System.Numerics;
using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>Gives way under the finger, sounds, and acts when it is let go.</summary>
public sealed class Touche(Action auClic, _IDSon son = _IDSon.BoutonPositif) : Component
{
    protected override void OnPointerEnter() => Grandir(1.04f, 0.1f);
    protected override void OnPointerExit() => Grandir(1, 0.1f);
    protected override void OnPointerDown() => Grandir(0.92f, 0.06f);
    /// <summary>
    /// Sizes are absolute, not factors of the current one: from 0.92 the release goes back to 1,
    /// even if the pointer is still over the button.
    /// </summary>
    protected override void OnPointerUp() => Grandir(1, 0.25f);

    protected override void OnClick()
    {
        SoundManager.CallSound(son);
        auClic();
    }

    private void Grandir(float taille, float duree)
    {
        // A quick press and release would otherwise leave two scalings working on the same button.
        Owner.KillTweens();
        Owner.ScaleTo(taille, duree, Ease.OutBack);
    }
}

/// <summary>
/// Contents follow the button's size: at 96, a caption starts at 96 * 0.42, about 40, and a round
/// button's picture measures about 54.
/// </summary>
public static class Boutons
{
    /// <summary>A wide button with a caption, which shrinks to fit.</summary>
    public static Image Creer(string legende, Action auClic, string image = "ui/bouton-vert", float largeur = 260, float hauteur = 96) => new(image)
    {
        Fill = Fill.Sliced,
        Size = new(largeur, hauteur),
        Contents = { new Label(legende, hauteur * 0.42f) { MinFontSize = 14 }.FillParent(18, hauteur * 0.14f, 18, hauteur * 0.06f), new Touche(auClic) },
    };

    /// <summary>A round button with a picture.</summary>
    public static Image Rond(string icone, Action auClic, float taille = 96) => new("ui/bouton-rond")
    {
        Size = new(taille),
        Contents = { new Image(icone) { Size = new(taille * 0.56f), Position = new Vector2(0, taille * 0.03f), KeepsShape = true }, new Touche(auClic) },
    };
}
