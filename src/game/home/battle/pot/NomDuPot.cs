/*
 * Loops a label's tint and size through the steps chosen for its pot type. Animer first stops the
 * label's tweens and puts it back to white at full size, then asks Etapes for the steps. A type
 * without steps leaves the label plain, so one label can pass from a shimmering pot to an ordinary
 * one.
 */
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Home.Battle;

/// <summary>The name of a fine pot shimmers in the colours of its kind.</summary>
public static class NomDuPot
{
    private const float pas = 1.25f, speedGeant = 2.35f, speedMush = 0.8f;

    public static void Animer(Label nom, TypePot type)
    {
        nom.KillTweens();
        nom.Tint = SKColors.White;
        nom.Scale = Vector2.One;
        if (Etapes(type) is not { Length: > 0 } etapes) return;

        var boucle = new Sequence(nom);
        // Tint and size change together within a step, and the steps follow each other: a
        // GIANT_POT round takes 2 x 2.35 = 4.7.
        foreach (var (couleur, duree, taille) in etapes)
            boucle.Add(nom.TintTo(couleur, duree, Ease.OutQuad)).Together(nom.ScaleTo(taille, duree, Ease.OutQuad));
        boucle.Start().Loop();
    }

    private static Etape[] Etapes(TypePot type) => type switch
    {
        TypePot.EARTHEN_POT or TypePot.GOLDEN_POT => [new(Palette.Blanc), new(Palette.NomCorail)],
        TypePot.GIANT_POT => [new(Palette.Blanc, speedGeant), new(Palette.NomDore, speedGeant, Taille: 1.125f)],
        TypePot.LEGENDARY_POT => [new(Palette.Blanc), new(Palette.NomDore)],
        TypePot.GOLDEN_LEGENDARY_POT => [new(Palette.NomAzur), new(Palette.NomDore)],
        TypePot.MUSHROOM_POT => [new(Palette.NomVert, speedMush), new(Palette.Blanc, speedMush), new(Palette.NomCorail, speedMush)],
        TypePot.RARE_POT => [new(Palette.Blanc), new(Palette.NomRose)],
        _ => [],
    };

    private readonly record struct Etape(uint Couleur, float Duree = pas, float Taille = 1);
}
