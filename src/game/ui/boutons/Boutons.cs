using Pellomar.Game.Audio;
using SkiaSharp;

namespace Pellomar.Game.Ui;

/// <summary>The usual buttons of a canvas.</summary>
public static class Boutons
{
    /// <summary>A wide one with a caption, which shrinks to fit.</summary>
    public static Image Creer(
        string legende,
        Action auClic,
        string image = "ui/bouton-vert",
        float largeur = 260,
        float hauteur = 96,
        _IDSon son = _IDSon.BoutonPositif)
    {
        var texte = new Label(legende, hauteur * 0.42f) { MinFontSize = 14 }.FillParent(26, hauteur * 0.14f, 26, hauteur * 0.06f);
        return new(image) { Fill = Fill.Sliced, Size = new(largeur, hauteur), Contents = { texte, Clic(auClic, son) } };
    }

    /// <summary>A round one with a picture.</summary>
    public static Image Rond(string icone, Action auClic, float taille = 96, _IDSon son = _IDSon.BoutonPositif) => new("ui/bouton-rond")
    {
        Size = new(taille),
        Contents =
        {
            new Image(icone) { Size = new(taille * 0.56f), Position = new Vector2(0, taille * 0.03f), KeepsShape = true },
            Clic(auClic, son),
        },
    };

    /// <summary>All of its parent, as a plain area; it does not move under the finger.</summary>
    public static Image Zone(Action auClic, SKColor couleur, _IDSon son = _IDSon.FermeturePopUp)
    {
        var clic = Clic(auClic, son);
        clic.animeScale = false;
        return new Image { Tint = couleur, Contents = { clic } }.FillParent();
    }

    public static Clickable Clic(Action auClic, _IDSon son = _IDSon.BoutonPositif)
    {
        var clic = new Clickable { SonClick = son, Outscale = 0.94f };
        clic.AddClickListener(auClic);
        return clic;
    }
}
