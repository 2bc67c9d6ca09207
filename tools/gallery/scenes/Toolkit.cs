using System.Numerics;
using Pellomar.Engine;
using Pellomar.Game;
using SkiaSharp;

namespace Pellomar.Gallery.Scenes;

/// <summary>What screens are made of. Press, hold, drag.</summary>
public static class Toolkit
{
    private static readonly SKColor violet = new(0xff4c3380);
    private static readonly TextStyle brown = TextStyle.Plain with { Color = new(0xff5a2d0c) };

    /// <summary>On a canvas: at rest, beating, disabled; a counter tells the clicks.</summary>
    public static SceneObject Buttons()
    {
        var clicks = 0;
        var counter = new Label("0", 90) { Position = new(0, 380) };
        void Count()
        {
            counter.Text = $"{++clicks}";
            counter.Scale = new(1.3f);
            counter.ScaleTo(1, 0.3f, Ease.OutBack);
        }

        var colours = new Grid(columns: 2, spacing: 26) { Position = new(0, 130) };
        foreach (var (colour, text) in new[] { ("vert", "Jouer"), ("bleu", "Partager"), ("rouge", "Refuser"), ("or", "Ouvrir"), ("violet", "Choisir"), ("gris", "Fermé") })
            colours.Add(Boutons.Creer(text, Count, $"ui/bouton-{colour}"));
        colours.Children[^1].Get<Clickable>()!.clickable = false;

        var beating = Boutons.Creer("Continuer", Count, "ui/bouton-or", 420, 130);
        beating.Position = new(0, -140);
        (beating.Get<Clickable>()!.vibre, beating.Get<Clickable>()!.InScale) = (true, 1.05f);

        var round = new Row(24) { Position = new(0, -330) };
        foreach (var icon in new[] { "reglages", "musique", "son", "infos", "fermer" }) round.Add(Boutons.Rond($"ui/icone-{icon}", Count));

        var sizes = new Row(20) { Position = new(0, -450) };
        foreach (var height in new[] { 48, 64, 80, 110 }) sizes.Add(Boutons.Creer($"{height}", Count, "ui/bouton-bleu", height * 1.7f, height));
        return new Canvas("Buttons") { new Image { Tint = violet }.FillParent(), counter, colours, beating, round, sizes };
    }
}
