/*
 * Makes the object that shows an effect on a fighter: pictures, particles and sometimes a looping
 * motion. Creer has Coudre assemble the parts for the status, then adds a Depart when there is an
 * Animator among them. The body's colour is a separate matter, looked up in Teintes, where the
 * order decides between effects that hold together.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Ui;
using SkiaSharp;
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Match.Looks;

/// <summary>What is put around a fighter under an effect, so that each is told apart at a glance.</summary>
public static class Habits
{
    /// <summary>The first that holds colours the body.</summary>
    public static readonly (Statut Statut, SKColor Couleur)[] Teintes =
    [
        (Statut.Gel, Palette.Gel),
        (Statut.PoisonRose, Palette.RosePale),
        (Statut.Poison, Palette.PoisonPale),
        (Statut.Ralenti, Palette.MauvePale),
    ];

    /// <summary>
    /// Directions are in degrees with 90 upwards, so flames climb within ten degrees of straight
    /// up.
    /// </summary>
    private static readonly ParticleStyle flammes = new("effets/flamme")
    {
        Rate = 18, Life = (0.4f, 0.75f), Speed = (1, 2.2f), Direction = (80, 100), Area = new(2, 0.3f),
        Scale = (0.3f, 0.6f), Sizes = [0.5f, 1, 0], StaysBehind = false,
    };

    /// <summary>
    /// Both poisons use this style and differ by the tint given to Particules. Drops below copy it,
    /// so a new picture, life, area or size curve here changes them too.
    /// </summary>
    private static readonly ParticleStyle bulles = new("effets/goutte")
    {
        Rate = 8, Life = (0.6f, 1), Speed = (0.5f, 1), Direction = (75, 105), Area = new(1.2f, 1),
        Scale = (0.25f, 0.6f), Sizes = [0.3f, 1, 1.1f, 0], StaysBehind = false,
    };

    /// <summary>
    /// Must stay below bulles: static fields are set from top to bottom, and the copy needs it to
    /// exist. Around 270 degrees, with gravity downwards, the same picture falls instead of rising.
    /// </summary>
    private static readonly ParticleStyle gouttes = bulles with
    {
        Rate = 2.5f,
        Direction = (260, 280),
        Speed = (0.3f, 0.9f),
        Gravity = new(0, -2),
        Scale = (0.3f, 0.5f),
    };

    /// <summary>
    /// Sizes start and end at 0, so no flake pops in or out.
    /// </summary>
    private static readonly ParticleStyle flocons = new("effets/flocon")
    {
        Rate = 5, Life = (0.7f, 1.1f), Speed = (0.1f, 0.4f), Direction = (240, 300), Area = new(1.8f, 1.6f),
        Scale = (0.1f, 0.2f), Spin = (-120, 120), Sizes = [0, 1, 0], StaysBehind = false,
    };

    private static readonly ParticleStyle etincelles = new("effets/etincelle")
    {
        Rate = 7, Life = (0.4f, 0.8f), Area = new(1.8f, 2), Scale = (0.2f, 0.5f), Sizes = [0, 1, 0], Spin = (-90, 90), StaysBehind = false,
    };

    /// <summary>
    /// Gives null for a status that has no look here, so callers must check.
    /// </summary>
    public static SceneObject? Creer(Statut statut, float hauteur)
    {
        var habit = Coudre(statut, hauteur, hauteur * 0.5f);
        // Only looks made with Geste have an Animator; the others, such as ice, need no restart.
        if (habit?.Get<Animator>() is { } anim) habit.Add(new Depart(anim));
        return habit;
    }

    /// <summary>
    /// Dividing by a fixed height fits a picture to the fighter: at a height of 1.9 the ice block
    /// has scale 1 and its middle at 0.95. Signs above the head keep one size and only move up with
    /// it. Negative orders go behind the body, those from 90 up in front.
    /// </summary>
    private static SceneObject? Coudre(Statut statut, float hauteur, float milieu) => statut switch
    {
        Statut.Gel => new("habit") { Image("bloc-glace", hauteur / 1.9f, milieu, 90), Particules(flocons, milieu, SKColors.White) },
        Statut.Invincible =>
            new("habit") { Image("bouclier", hauteur / 1.75f, milieu, 95), Geste(1.2f, (ScaleX, 1, 1.06f), (ScaleY, 1.06f, 1)) },
        Statut.Rage => new("habit")
        {
            Image("halo", hauteur / 1.1f, milieu, -7, teinte: Palette.HaloRage),
            Particules(flammes, 0.2f, SKColors.White, -1),
        },
        Statut.Etourdi =>
            new("habit") { Image("etourdi", 0.95f, hauteur + 0.05f, 92), Geste(0.7f, (Turn, -9, 9), (ScaleX, 1, 0.82f), (Y, 0, 0.05f)) },
        Statut.Ralenti => new("habit") { Particules(gouttes, milieu, Palette.Mauve) },
        Statut.Poison => new("habit")
        {
            Image("nuage-poison", 0.4f, hauteur + 0.1f, 92),
            Particules(bulles, milieu, Palette.Poison),
            Geste(1, (Y, 0, 0.12f), (Alpha, 0.7f, 1)),
        },
        Statut.PoisonRose => new("habit") { Particules(bulles, milieu, Palette.Fuchsia) },
        Statut.SuperHeros => new("habit")
        {
            Image("rayons", hauteur / 2.6f, milieu, -6, teinte: Palette.Citron, tour: 25),
            Image("halo", hauteur / 1.1f, milieu, -7, teinte: Palette.HaloOr),
            Particules(etincelles, milieu, SKColors.White),
        },
        Statut.Hypnose => new("habit") { Image("hypnose", 0.26f, hauteur + 0.1f, 92, tour: 160) },
        Statut.Crapaud =>
            new("habit") { Image("crapaud", 0.95f, 0, 0), Geste(0.5f, (Y, 0, 0.3f), (ScaleY, 0.85f, 1.1f), (ScaleX, 1.12f, 0.95f)) },
        _ => null,
    };

    /// <param name="tour">Degrees that it turns, a second.</param>
    private static Sprite Image(string nom, float taille, float y, int ordre, uint teinte = Palette.Blanc, float tour = 0)
    {
        // Geste finds its target by the name "image", so the two must change together.
        var image = new Sprite("effets/" + nom, "image") { Scale = new(taille), Y = y, Order = ordre, Tint = teinte };
        // At 160 degrees a second a full turn takes 2.25 seconds; 0 adds no component.
        if (tour != 0) image.Add(new TurnEverytime(tour));
        return image;
    }

    private static Particles Particules(ParticleStyle style, float y, SKColor teinte, int ordre = 93) =>
        new(style) { Y = y, Tint = teinte, Order = ordre };

    /// <summary>Moves the picture to and fro.</summary>
    private static Animator Geste(float duree, params ReadOnlySpan<(Channel Channel, float De, float A)> mouvements)
    {
        // The clip names itself as the one that follows, and so loops.
        var geste = new Clip("", duree) { Then = "" };
        // Out by the half and back by the end, so the loop closes without a jump: the poison cloud
        // goes from 0 to 0.12 and back to 0.
        foreach (var (channel, de, a) in mouvements) geste.Add("image", channel, (0, de), (0.5f, a), (1, de));
        return new(geste) { Blend = 0 };
    }

    /// <summary>Starts the motion each time it is put on.</summary>
    private sealed class Depart(Animator anim) : Component
    {
        /// <summary>
        /// The empty string is the name that Geste gave its clip.
        /// </summary>
        protected override void OnEnable() => anim.Restart("");
    }
}
