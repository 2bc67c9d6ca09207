/*
 * Describes the particle effects of an opening and makes sources from them. Confettis and Feuilles
 * are fixed styles, while the methods build one from a colour, a count or a rate. Petales and
 * Effluve start from another style through "with", so a change to Feuilles or Ambiance reaches
 * them wherever they do not set their own value. Creer wraps a style in a source that stays quiet
 * until Play is called on it.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>What flies about when something is won. Lengths are hundreds of the home's pixels.</summary>
public static class Eclats
{
    private const string etincelle = "effets/etincelle", petale = "effets/petale", feuille = "effets/feuille";

    /// <summary>
    /// Has both a burst and a rate: 36 pieces at once, then 16 a second, so a source of it has to
    /// be stopped. The directions form a fan of 80 degrees around 90.
    /// </summary>
    public static readonly ParticleStyle Confettis = new("effets/confetti")
    {
        Burst = 36,
        Rate = 16,
        Life = (1.8f, 2.8f),
        Speed = (5, 15),
        Direction = (50, 130),
        Gravity = new(0, -7),
        Drag = 2,
        Scale = (0.8f, 1.4f),
        Rotation = (0, 360),
        Spin = (-420, 420),
        Confetti = true,
        Colors = [Palette.Jaune, Palette.Fraise, Palette.Ciel, Palette.VertPomme, Palette.Blanc, Palette.Orange],
    };

    /// <summary>The plant that closed the pot, as it bursts.</summary>
    public static readonly ParticleStyle Feuilles = new(feuille)
    {
        Burst = 14,
        Life = (0.7f, 1.1f),
        Speed = (7, 15),
        Direction = (25, 155),
        Gravity = new(0, -13),
        Drag = 2,
        Scale = (0.5f, 0.9f),
        Rotation = (0, 360),
        Spin = (-400, 400),
        Sizes = [1, 1, 1, 0],
    };

    /// <summary>A source that waits to be played.</summary>
    public static Particles Creer(ParticleStyle style) => new(style with { StaysBehind = false }) { PlaysAtOnce = false };

    /// <summary>Around a card as it appears.</summary>
    public static ParticleStyle Gerbe(uint couleur, int nombre) => new(etincelle)
    {
        Burst = nombre,
        Life = (0.6f, 1.2f),
        Speed = (9, 21),
        Drag = 3.2f,
        Gravity = new(0, -1.5f),
        Scale = (0.5f, 1.3f),
        Spin = (-200, 200),
        Sizes = [0.4f, 1, 0.8f, 0],
        Colors = [Palette.Blanc, couleur, couleur],
    };

    /// <summary>
    /// Rotation, Spin and Sizes still come from Feuilles, so petals also keep their full size until
    /// they shrink at the end of their life. The full circle of directions replaces the fan of 25
    /// to 155.
    /// </summary>
    public static ParticleStyle Petales(int nombre) => Feuilles with
    {
        Picture = petale,
        Burst = nombre,
        Life = (1.2f, 2),
        Speed = (8, 18),
        Direction = (0, 360),
        Drag = 3,
        Gravity = new(0, -3),
        Scale = (0.8f, 1.3f),
    };

    /// <summary>Twinkles all over the screen.</summary>
    public static ParticleStyle Ambiance(uint couleur, float parSeconde) => new(etincelle)
    {
        Rate = parSeconde,
        Life = (1.2f, 2.2f),
        Speed = (0.2f, 0.7f),
        Direction = (70, 110),
        Area = new(11, 15),
        Scale = (0.3f, 0.75f),
        Sizes = [0, 1, 0.6f, 1, 0],
        Colors = [couleur],
    };

    /// <summary>Rises from a special pot.</summary>
    public static ParticleStyle Effluve(uint couleur, float parSeconde) =>
        Ambiance(couleur, parSeconde) with { Area = new(4.6f, 1.5f), Speed = (0.8f, 1.8f), Life = (0.9f, 1.5f), Scale = (0.25f, 0.55f) };
}
