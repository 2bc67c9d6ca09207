/*
 * Gives each mushroom card its motion, its satellites and its glow, and turns them into poses. Of
 * picks the style by card number, and Pose works out position, scale and rotation from the time
 * alone. As Pose keeps no state, it can be called at any moment, but whoever stops calling it must
 * put the drawing back to rest.
 */
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Hud;

/// <summary>How a mushroom behaves on its button while it works: a motion of its own, and something that flies around it.</summary>
/// <param name="Rhythm">Turns of the motion in a second.</param>
public sealed record MushroomStyle(MushroomStyle.MovementKind Movement, float Rhythm, string Around, SKColor GlowColor)
{
    public enum MovementKind
    {
        /// <summary>
        /// Trembles sideways by 0.3 of a step and tilts 3 degrees each way, at a steady scale of
        /// 1.08.
        /// </summary>
        Shake,
        /// <summary>
        /// The absolute sine keeps it at or above its rest, with two hops in a turn. It is 1.08
        /// wide and 0.9 high on the ground, 0.96 and 1.08 at the top.
        /// </summary>
        Jump,
        /// <summary>
        /// The width follows the sine from 1 to -1, so the flat drawing narrows, mirrors and seems
        /// to turn about its upright axis.
        /// </summary>
        Spin,
        /// <summary>
        /// Does without the sine: the angle grows steadily, by 504 degrees a second for a rhythm of
        /// 1.4.
        /// </summary>
        Roll,
        /// <summary>
        /// Scales between 0.94 and 1.18 without moving.
        /// </summary>
        Swell,
        /// <summary>
        /// Has no arm in Pose and uses the last one, 14 degrees each way. A new kind without an arm
        /// would sway too.
        /// </summary>
        Sway,
        /// <summary>
        /// 1 + wave runs from 0 to 2, so it rises by up to 1.2 steps and does not sink below its
        /// rest.
        /// </summary>
        Hover,
    }

    /// <summary>
    /// A card without an arm gets the plain sway with sparks.
    /// </summary>
    public static MushroomStyle Of(int card) => card switch
    {
        ChampiNom.rage => new(MovementKind.Shake, 9, "effects/flame", Palette.Ember),
        ChampiNom.boostnectar => new(MovementKind.Swell, 3, "ui/nectar-drop", Palette.Nectar),
        ChampiNom.Toxique => new(MovementKind.Sway, 1, "effects/poison-cloud", Palette.Poison),
        ChampiNom.Zeus => new(MovementKind.Swell, 1.5f, "shots/bolt", Palette.Lemon),
        ChampiNom.eclair => new(MovementKind.Shake, 14, "effects/spark", Palette.NeonYellow),
        ChampiNom.rallenti => new(MovementKind.Sway, 0.4f, "effects/status-slowed", Palette.Mauve),
        ChampiNom.discount => new(MovementKind.Jump, 2, "ui/nectar-drop", Palette.Gold),
        ChampiNom.gelunit => new(MovementKind.Shake, 6, "effects/snowflake", Palette.Frost),
        ChampiNom.gelnectar => new(MovementKind.Hover, 0.6f, "effects/snowflake", Palette.LightPink),
        ChampiNom.tornade => new(MovementKind.Spin, 2.5f, "effects/leaf", Palette.Ice),
        ChampiNom.cactusboule => new(MovementKind.Roll, 1.4f, "effects/dust", Palette.Apricot),
        ChampiNom.invincible => new(MovementKind.Swell, 1, "effects/status-invincible", Palette.LightGold),
        ChampiNom.docteur => new(MovementKind.Swell, 2, "shots/heart", Palette.Strawberry),
        ChampiNom.superhero => new(MovementKind.Hover, 1.6f, "shots/star", Palette.Sky),
        ChampiNom.OVNI => new(MovementKind.Hover, 1, "vehicles/saucer", Palette.NeonGreen),
        ChampiNom.bombe => new(MovementKind.Swell, 5, "effects/spark", Palette.Red),
        ChampiNom.cerise => new(MovementKind.Sway, 2.4f, "effects/feather", Palette.Carmine),
        ChampiNom.infirmier => new(MovementKind.Jump, 1.2f, "shots/heart", Palette.OwnLight),
        ChampiNom.poseurmine => new(MovementKind.Jump, 3.5f, "effects/dust", Palette.Orange),
        _ => new(MovementKind.Sway, 2, "effects/spark", Palette.Mushroom),
    };

    /// <summary>Puts a drawing that rests at the origin into its pose of that moment.</summary>
    public void Pose(Element drawing, float time)
    {
        // Runs from -1 to 1, Rhythm times a second: a rhythm of 2 reaches 1 after 0.125 seconds.
        var wave = MathF.Sin(time * Rhythm * MathF.Tau);
        // Ties the motion to the drawing's size: at a height of 80 a step is 8, and a jump rises
        // 11.2.
        var step = drawing.Height / 10;
        (drawing.Position, drawing.Scale, drawing.Rotation) = Movement switch
        {
            MovementKind.Shake => (new Vector2(wave * step * 0.3f, 0), new Vector2(1.08f), wave * 3),
            MovementKind.Jump =>
                (new(0, MathF.Abs(wave) * step * 1.4f), new(1.08f - 0.12f * MathF.Abs(wave), 0.9f + 0.18f * MathF.Abs(wave)), 0),
            MovementKind.Spin => (default, new(wave, 1.05f), 0),
            MovementKind.Roll => (default, Vector2.One, -time * Rhythm * 360),
            MovementKind.Swell => (default, new(1.06f + 0.12f * wave), 0),
            MovementKind.Hover => (new(0, (1 + wave) * step * 0.6f), Vector2.One, wave * 5),
            _ => (default, Vector2.One, wave * 14),
        };
    }
}
