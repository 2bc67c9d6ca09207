using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Hud;

/// <summary>How a mushroom behaves on its button while it works: a motion of its own, and something that flies around it.</summary>
/// <param name="Rhythm">Turns of the motion in a second.</param>
public sealed record MushroomStyle(MushroomStyle.Mouvement Gesture, float Rhythm, string Around, SKColor GlowColor)
{
    public enum Mouvement
    {
        Shake,
        Jump,
        Spin,
        Roll,
        Swell,
        Sway,
        Hover,
    }

    public static MushroomStyle Of(int card) => card switch
    {
        ChampiNom.rage => new(Mouvement.Shake, 9, "effets/flamme", Palette.Ember),
        ChampiNom.boostnectar => new(Mouvement.Swell, 3, "ui/nectar-goutte", Palette.Nectar),
        ChampiNom.Toxique => new(Mouvement.Sway, 1, "effets/nuage-poison", Palette.Poison),
        ChampiNom.Zeus => new(Mouvement.Swell, 1.5f, "tirs/eclair", Palette.Lemon),
        ChampiNom.eclair => new(Mouvement.Shake, 14, "effets/etincelle", Palette.NeonYellow),
        ChampiNom.rallenti => new(Mouvement.Sway, 0.4f, "effets/etat-ralenti", Palette.Mauve),
        ChampiNom.discount => new(Mouvement.Jump, 2, "ui/nectar-goutte", Palette.Gold),
        ChampiNom.gelunit => new(Mouvement.Shake, 6, "effets/flocon", Palette.Frost),
        ChampiNom.gelnectar => new(Mouvement.Hover, 0.6f, "effets/flocon", Palette.LightPink),
        ChampiNom.tornade => new(Mouvement.Spin, 2.5f, "effets/feuille", Palette.Ice),
        ChampiNom.cactusboule => new(Mouvement.Roll, 1.4f, "effets/poussiere", Palette.Apricot),
        ChampiNom.invincible => new(Mouvement.Swell, 1, "effets/etat-invincible", Palette.LightGold),
        ChampiNom.docteur => new(Mouvement.Swell, 2, "tirs/coeur", Palette.Strawberry),
        ChampiNom.superhero => new(Mouvement.Hover, 1.6f, "tirs/etoile", Palette.Sky),
        ChampiNom.OVNI => new(Mouvement.Hover, 1, "engins/soucoupe", Palette.NeonGreen),
        ChampiNom.bombe => new(Mouvement.Swell, 5, "effets/etincelle", Palette.Red),
        ChampiNom.cerise => new(Mouvement.Sway, 2.4f, "effets/plume", Palette.Carmine),
        ChampiNom.infirmier => new(Mouvement.Jump, 1.2f, "tirs/coeur", Palette.OwnLight),
        ChampiNom.poseurmine => new(Mouvement.Jump, 3.5f, "effets/poussiere", Palette.Orange),
        _ => new(Mouvement.Sway, 2, "effets/etincelle", Palette.Mushroom),
    };

    /// <summary>Puts a drawing that rests at the origin into its pose of that moment.</summary>
    public void Pose(Element drawing, float time)
    {
        var wave = MathF.Sin(time * Rhythm * MathF.Tau);
        var step = drawing.Height / 10;
        (drawing.Position, drawing.Scale, drawing.Rotation) = Gesture switch
        {
            Mouvement.Shake => (new Vector2(wave * step * 0.3f, 0), new Vector2(1.08f), wave * 3),
            Mouvement.Jump =>
                (new(0, MathF.Abs(wave) * step * 1.4f), new(1.08f - 0.12f * MathF.Abs(wave), 0.9f + 0.18f * MathF.Abs(wave)), 0),
            Mouvement.Spin => (default, new(wave, 1.05f), 0),
            Mouvement.Roll => (default, Vector2.One, -time * Rhythm * 360),
            Mouvement.Swell => (default, new(1.06f + 0.12f * wave), 0),
            Mouvement.Hover => (new(0, (1 + wave) * step * 0.6f), Vector2.One, wave * 5),
            _ => (default, Vector2.One, wave * 14),
        };
    }
}
