/*
 * Draws the coloured light behind a pot. SetColor gives one tint to all three pictures, or
 * switches the whole effect off, and the Pulsation component moves the rays and the halo at each
 * update through its Owner. The glow stays still and only takes the tint.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>The light behind a special pot: a halo, a glow, and rays that turn and breathe.</summary>
public sealed class EffetPotSpecial : Element
{
    private const float HALO_MIN_ALPHA = 0.65f, ROSACE_MIN_SCALE = 0.95f, ROSACE_MAX_SCALE = 1.2f, HALO_DURATION = 1.8f;
    private const float RotationRosace = -20;

    private readonly Image halo = Frames.Halo(520), glow = Frames.Halo(330), rays = Icons.Create("effects/rays", 430);

    public EffetPotSpecial() : base("pot-effect") => this.With(halo, rays, glow).Add(new Pulsation());

    public enum CouleurEffetPot { Rouge, Jaune, Rose, Blanc, None }

    public void SetColor(CouleurEffetPot couleur)
    {
        uint? tint = couleur switch
        {
            CouleurEffetPot.Rouge => Palette.Alert,
            CouleurEffetPot.Jaune => Palette.Yellow,
            CouleurEffetPot.Rose => Palette.LightPink,
            CouleurEffetPot.Blanc => Palette.FaintWhite,
            CouleurEffetPot.None => null,
            _ => throw new ArgumentOutOfRangeException(nameof(couleur)),
        };
        // None is the one colour without a tint, and it hides the effect.
        Active = tint is not null;
        if (tint is { } chosen) halo.Tint = glow.Tint = rays.Tint = chosen;
    }

    private sealed class Pulsation : Component<EffetPotSpecial>
    {
        /// <summary>
        /// The breath is a triangle wave: 0 at 0 s, 1 at 1.8 s, 0 again at 3.6 s. The rays thus
        /// grow from 0.95 to 1.2 and back, brightening as they grow.
        /// </summary>
        protected override void OnUpdate()
        {
            // In real time: hurrying a reward does not hurry the breath.
            var breath = 1 - MathF.Abs(Time.UnscaledNow / HALO_DURATION % 2 - 1);
            Owner.rays.Rotation += RotationRosace * Time.Delta;
            Owner.rays.Scale = new(float.Lerp(ROSACE_MIN_SCALE, ROSACE_MAX_SCALE, breath));
            Owner.halo.Alpha = Owner.rays.Alpha = float.Lerp(HALO_MIN_ALPHA, 1, breath);
        }
    }
}
