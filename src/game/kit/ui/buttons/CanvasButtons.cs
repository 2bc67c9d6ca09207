using Pellomar.Game.Audio;
using SkiaSharp;

namespace Pellomar.Game.Ui;

/// <summary>The usual buttons of a canvas.</summary>
public static class CanvasButtons
{
    /// <summary>A wide one with a caption, which shrinks to fit.</summary>
    public static Image Create(
        string caption,
        Action onClick,
        string image = "ui/button-green",
        float width = 260,
        float height = 96,
        _IDSon sound = _IDSon.BoutonPositif)
    {
        var text = new Label(caption, height * 0.42f) { MinFontSize = 14 }.FillParent(26, height * 0.14f, 26, height * 0.06f);
        return new(image) { Fill = Fill.Sliced, Size = new(width, height), Contents = { text, Click(onClick, sound) } };
    }

    /// <summary>A round one with a picture.</summary>
    public static Image Round(string icon, Action onClick, float size = 96, _IDSon sound = _IDSon.BoutonPositif) => new("ui/button-round")
    {
        Size = new(size),
        Contents =
        {
            new Image(icon) { Size = new(size * 0.56f), Position = new Vector2(0, size * 0.03f), KeepsShape = true },
            Click(onClick, sound),
        },
    };

    /// <summary>A plain area that fills its parent; it does not move under the finger.</summary>
    public static Image CreateClickArea(Action onClick, SKColor color, _IDSon sound = _IDSon.FermeturePopUp)
    {
        var click = Click(onClick, sound);
        click.animeScale = false;
        return new Image { Tint = color, Contents = { click } }.FillParent();
    }

    public static Clickable Click(Action onClick, _IDSon sound = _IDSon.BoutonPositif)
    {
        var click = new Clickable { SonClick = sound, Outscale = 0.94f };
        click.AddClickListener(onClick);
        return click;
    }
}
