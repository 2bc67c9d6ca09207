/*
 * Runs two strips of waves leftwards through a masked box, each jumping behind the other as it
 * leaves. OnUpdate alone changes X, while RepositionneVagues tweens only the height, so filling
 * does not disturb the flow.
 */
namespace Pellomar.Game.Match.Hud;

/// <summary>Nectar in a box of 100 by 100: two strips of waves follow each other through it.</summary>
public sealed class Vague : Component
{
    /// <summary>
    /// Strips lie longueur apart but are drawn 1 wider, so they overlap at the seam.
    /// </summary>
    private const float cote = 100, longueur = 108.74f, speed = 40;

    public required Image Vague1 { get; init; }
    public required Image Vague2 { get; init; }

    public static Vague Creer()
    {
        var vague = new Vague { Vague1 = Bande(0), Vague2 = Bande(longueur) };
        var boite = new Image("", "vague")
        {
            Size = new(cote),
            Tint = Ui.Palette.Violet,
            Contents = { new Mask(), vague.Vague1, vague.Vague2 },
        };
        return boite.With(vague);

        static Image Bande(float x) => new("ui/vague") { Size = new(longueur + 1, cote), X = x };
    }

    /// <param name="value">How full the box is, from 0 to 1.</param>
    public void RepositionneVagues(float value)
    {
        foreach (var bande in (Image[])[Vague1, Vague2])
        {
            bande.KillTweens();
            // Full is 0, half is -48 and empty -96, which leaves a crest of 4 in the box.
            bande.MoveYTo((1 - value) * cote * -0.96f, 1, Ease.OutCubic);
        }
    }

    protected override void OnUpdate()
    {
        Vague1.X -= speed * Time.Delta;
        Vague2.X -= speed * Time.Delta;
        // Measured from the other strip, not from the edge, so long frames open no gap.
        if (Vague1.X <= -cote) Vague1.X = Vague2.X + longueur;
        if (Vague2.X <= -cote) Vague2.X = Vague1.X + longueur;
    }
}
