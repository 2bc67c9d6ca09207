/*
 * Draws the coloured light behind a pot. SetColor tints the three images or hides the whole
 * element, and on each update Pulsation turns the rosette and makes it and the halo breathe; the
 * glow only takes the tint.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>The light behind a special pot: a halo, a glow, and a rosette that turns and breathes.</summary>
public sealed class EffetPotSpecial : Element
{
    /// <summary>
    /// HALO_DURATION is half a breath, so a full one takes 3.6 s.
    /// </summary>
    private const float HALO_MIN_ALPHA = 0.65f, ROSACE_MIN_SCALE = 0.95f, ROSACE_MAX_SCALE = 1.2f, HALO_DURATION = 1.8f;
    private const float RotationRosace = -20;

    private readonly Image halo = Cadres.Halo(520), glow = Cadres.Halo(330), rosace = Icones.Creer("effets/rayons", 430);

    public EffetPotSpecial() : base("effet-pot") => this.Avec(halo, rosace, glow).Add(new Pulsation());

    public enum CouleurEffetPot { Rouge, Jaune, Rose, Blanc, None }

    public void SetColor(CouleurEffetPot couleur)
    {
        uint? teinte = couleur switch
        {
            CouleurEffetPot.Rouge => Palette.Alerte,
            CouleurEffetPot.Jaune => Palette.Jaune,
            CouleurEffetPot.Rose => Palette.RoseClair,
            CouleurEffetPot.Blanc => Palette.BlancLeger,
            CouleurEffetPot.None => null,
            _ => throw new ArgumentOutOfRangeException(nameof(couleur)),
        };
        // None hides the element and leaves the old tint in place; an unknown value has already
        // thrown, with nothing changed.
        Active = teinte is not null;
        if (teinte is { } choisie) halo.Tint = glow.Tint = rosace.Tint = choisie;
    }

    private sealed class Pulsation : Component<EffetPotSpecial>
    {
        protected override void OnUpdate()
        {
            // In real time: hurrying a reward does not hurry the breath.
            var souffle = 1 - MathF.Abs(Time.UnscaledNow / HALO_DURATION % 2 - 1);
            // The turning follows game time, unlike the breath: 20 degrees a second, a full turn
            // in 18 s.
            Owner.rosace.Rotation += RotationRosace * Time.Delta;
            // At 0.9 s into a breath souffle is 0.5, which gives a scale of 1.075.
            Owner.rosace.Scale = new(float.Lerp(ROSACE_MIN_SCALE, ROSACE_MAX_SCALE, souffle));
            Owner.halo.Alpha = Owner.rosace.Alpha = float.Lerp(HALO_MIN_ALPHA, 1, souffle);
        }
    }
}
