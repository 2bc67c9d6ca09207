/*
 * Gives each mushroom card number a motion, a speed, a picture for its satellites and a glow
 * colour. De picks the record, and Poser turns a time into position, scale and rotation for the
 * drawing. Poser keeps nothing between calls and overwrites all three values, so whoever stops
 * calling it must put the drawing back at rest.
 */
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Match.Hud;

/// <summary>How a mushroom behaves on its button while it works: a motion of its own, and something that flies around it.</summary>
/// <param name="Rythme">Turns of the motion in a second.</param>
public sealed record AllureDeChampi(AllureDeChampi.Mouvement Geste, float Rythme, string Autour, SKColor Lueur)
{
    public enum Mouvement
    {
        /// <summary>
        /// Shakes sideways by up to 3% of the height and tilts by up to 3 degrees.
        /// </summary>
        Trembler,
        /// <summary>
        /// Uses the absolute wave, hence two hops in each turn: Rythme 2 gives four a second. It is
        /// wide and low on the ground, narrow and tall at the top.
        /// </summary>
        Sauter,
        /// <summary>
        /// The width follows the wave through zero to negative, which mirrors the drawing as if it
        /// spun upright.
        /// </summary>
        Tournoyer,
        /// <summary>
        /// Follows time directly, not the wave: Rythme 1.4 turns it 504 degrees a second.
        /// </summary>
        Rouler,
        /// <summary>
        /// The scale runs from 0.94 to 1.18.
        /// </summary>
        Gonfler,
        /// <summary>
        /// Handled by the default arm of Poser: a tilt of up to 14 degrees each way.
        /// </summary>
        Tanguer,
        /// <summary>
        /// Adding 1 to the wave keeps it from sinking below its resting place.
        /// </summary>
        Planer,
    }

    /// <summary>
    /// A number without an arm of its own still gets a look, from the last line.
    /// </summary>
    public static AllureDeChampi De(int carte) => carte switch
    {
        ChampiNom.rage => new(Mouvement.Trembler, 9, "effets/flamme", Palette.Braise),
        ChampiNom.boostnectar => new(Mouvement.Gonfler, 3, "ui/nectar-goutte", Palette.Nectar),
        ChampiNom.Toxique => new(Mouvement.Tanguer, 1, "effets/nuage-poison", Palette.Poison),
        ChampiNom.Zeus => new(Mouvement.Gonfler, 1.5f, "tirs/eclair", Palette.Citron),
        ChampiNom.eclair => new(Mouvement.Trembler, 14, "effets/etincelle", Palette.JauneFluo),
        ChampiNom.rallenti => new(Mouvement.Tanguer, 0.4f, "effets/etat-ralenti", Palette.Mauve),
        ChampiNom.discount => new(Mouvement.Sauter, 2, "ui/nectar-goutte", Palette.Or),
        ChampiNom.gelunit => new(Mouvement.Trembler, 6, "effets/flocon", Palette.Gel),
        ChampiNom.gelnectar => new(Mouvement.Planer, 0.6f, "effets/flocon", Palette.RoseClair),
        ChampiNom.tornade => new(Mouvement.Tournoyer, 2.5f, "effets/feuille", Palette.Glace),
        ChampiNom.cactusboule => new(Mouvement.Rouler, 1.4f, "effets/poussiere", Palette.Abricot),
        ChampiNom.invincible => new(Mouvement.Gonfler, 1, "effets/etat-invincible", Palette.OrClair),
        ChampiNom.docteur => new(Mouvement.Gonfler, 2, "tirs/coeur", Palette.Fraise),
        ChampiNom.superhero => new(Mouvement.Planer, 1.6f, "tirs/etoile", Palette.Ciel),
        ChampiNom.OVNI => new(Mouvement.Planer, 1, "engins/soucoupe", Palette.VertFluo),
        ChampiNom.bombe => new(Mouvement.Gonfler, 5, "effets/etincelle", Palette.Rouge),
        ChampiNom.cerise => new(Mouvement.Tanguer, 2.4f, "effets/plume", Palette.Carmin),
        ChampiNom.infirmier => new(Mouvement.Sauter, 1.2f, "tirs/coeur", Palette.MoiClair),
        ChampiNom.poseurmine => new(Mouvement.Sauter, 3.5f, "effets/poussiere", Palette.Orange),
        _ => new(Mouvement.Tanguer, 2, "effets/etincelle", Palette.Champi),
    };

    /// <summary>Puts a drawing that rests at the origin into its pose of that moment.</summary>
    public void Poser(Element dessin, float temps)
    {
        // Runs from -1 to 1. With Rythme 2 and temps 0.125 the angle is a quarter turn, so the
        // wave is at 1.
        var onde = MathF.Sin(temps * Rythme * MathF.Tau);
        var pas = dessin.Height / 10;
        (dessin.Position, dessin.Scale, dessin.Rotation) = Geste switch
        {
            Mouvement.Trembler => (new Vector2(onde * pas * 0.3f, 0), new Vector2(1.08f), onde * 3),
            Mouvement.Sauter =>
                (new(0, MathF.Abs(onde) * pas * 1.4f), new(1.08f - 0.12f * MathF.Abs(onde), 0.9f + 0.18f * MathF.Abs(onde)), 0),
            Mouvement.Tournoyer => (default, new(onde, 1.05f), 0),
            Mouvement.Rouler => (default, Vector2.One, -temps * Rythme * 360),
            Mouvement.Gonfler => (default, new(1.06f + 0.12f * onde), 0),
            Mouvement.Planer => (new(0, (1 + onde) * pas * 0.6f), Vector2.One, onde * 5),
            _ => (default, Vector2.One, onde * 14),
        };
    }
}
