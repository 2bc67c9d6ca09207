/*
 * Keeps the recipes that Effet.Jouer turns into reusable copies on the field; the caller gives
 * place, size, tint and perhaps another first picture. A clip moves each picture by the last piece
 * of its path, so "effets/halo" answers to "halo", and key times are fractions of the clip's
 * length, not seconds. The effect's own duration decides when its copy is switched off and kept
 * for the next call, so it must be no shorter than the clip and the longest particle life. The
 * particle styles stand before the effects because static fields are set in textual order and the
 * effects read them.
 */
using Pellomar.Game.Ui;
using SkiaSharp;
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Match.Looks;

/// <summary>All short visual effects of the battlefield.</summary>
public static class Effets
{
    /// <summary>
    /// Drops thrown upwards in a fan and pulled back down: one that leaves straight up at speed 6
    /// under gravity -14 turns after 6 / 14, about 0.43 s. The last size is 0, so a drop dwindles
    /// away instead of blinking out. Eclaboussure takes the style as it is, and its 0.85 s just
    /// outlast the longest life of 0.8 s; Jus takes a weaker copy.
    /// </summary>
    private static readonly ParticleStyle jus = new("effets/goutte")
    {
        Burst = 10, Duration = 0, Life = (0.45f, 0.8f), Speed = (2.5f, 6), Direction = (20, 160), Gravity = new(0, -14),
        Scale = (0.25f, 0.75f), Sizes = [1, 1, 0.6f, 0],
    };

    /// <summary>
    /// Sparks that start fast and are braked by drag, with no gravity set. The longest life equals
    /// the whole 0.45 s of Impact, so a longer one here would be cut short there unless Impact's
    /// duration grows too.
    /// </summary>
    private static readonly ParticleStyle etoiles = new("effets/etincelle")
    {
        Burst = 4, Duration = 0, Life = (0.25f, 0.45f), Speed = (2, 4.5f), Drag = 4, Scale = (0.25f, 0.6f), Sizes = [1, 0],
        Rotation = (0, 90),
    };

    /// <summary>
    /// Hearts that drift almost straight up, within 20 degrees of the vertical. They are born
    /// scattered over an area rather than at one point, and their size starts at 0, so that they
    /// swell into view and shrink away.
    /// </summary>
    private static readonly ParticleStyle coeurs = new("tirs/coeur")
    {
        Burst = 4, Duration = 0, Life = (0.8f, 1.3f), Speed = (0.7f, 1.4f), Direction = (70, 110), Area = new(1, 0.6f), Drag = 0.8f,
        Scale = (0.16f, 0.34f), Sizes = [0, 1, 1, 0],
    };

    /// <summary>
    /// Gravity is weak and drag brakes the fall, so the leaves flutter where drops would plunge.
    /// Spin runs from -500 to 500, which lets them turn either way.
    /// </summary>
    private static readonly ParticleStyle feuilles = new("effets/feuille")
    {
        Burst = 7, Duration = 0, Life = (0.5f, 0.9f), Speed = (2, 4), Direction = (25, 155), Gravity = new(0, -7), Drag = 1.5f,
        Scale = (0.15f, 0.3f), Rotation = (0, 360), Spin = (-500, 500), Sizes = [1, 1, 0],
    };

    /// <summary>
    /// Made of a smoke picture, tumbling slowly and fading through the three colours while it
    /// grows, then shrinks to nothing. The longest life of 1.3 s is exactly Explosion's duration,
    /// so the two must be changed together. Souffle takes a smaller, shorter-lived copy through
    /// "with", which leaves this style as it is.
    /// </summary>
    private static readonly ParticleStyle gravats = new("effets/bouffee-1")
    {
        Burst = 16, Duration = 0, Life = (0.6f, 1.3f), Speed = (1, 5), Direction = (10, 170), Drag = 2.5f, Area = new(2, 1.5f),
        Scale = (0.3f, 0.9f), Rotation = (0, 360), Spin = (-60, 60), Sizes = [0.4f, 1, 1.1f, 0],
        Colors = [SKColors.White, Palette.BlancVoile, Palette.BlancTransparent],
    };

    /// <summary>Smoke that falls apart.</summary>
    public static readonly Effet Pouf = new(0.42f)
    {
        Images = ["effets/bouffee-1", "effets/bouffee-2", "effets/bouffee-3", "effets/bouffee-4"],
        Geste = new("", 0.42f)
        {
            Images(4),
            { "bouffee-1", ScaleX, (0, 0.3f), (0.2f, 1.15f) }, { "bouffee-1", ScaleY, (0, 0.3f), (0.2f, 1.05f) },
            { "bouffee-2", ScaleX, (0.25f, 0.8f), (0.5f, 1) }, { "bouffee-2", ScaleY, (0.25f, 0.8f), (0.5f, 1) },
        },
    };

    /// <summary>The juice of a burst fruit.</summary>
    public static readonly Effet Eclaboussure = new(0.85f)
    {
        Images = ["effets/eclaboussure"],
        Eclats = [jus],
        Geste = new("", 0.3f)
        {
            { "eclaboussure", ScaleX, (0, 0.2f), (0.35f, 0.85f), (1, 0.95f) },
            { "eclaboussure", ScaleY, (0, 0.1f), (0.35f, 0.85f), (1, 0.3f) },
            { "eclaboussure", Alpha, (0.5f, 1), (1, 0) },
        },
    };

    /// <summary>The fighter itself, thrown back by its last blow, until it goes up in smoke.</summary>
    public static readonly Effet Chute = new(0.62f)
    {
        Images = ["fruits/01", "effets/bouffee-1", "effets/bouffee-2", "effets/bouffee-3", "effets/bouffee-4"],
        Geste = new("", 0.62f)
        {
            Images(4, 0.42f),
            { "01", X, (0, 0), (0.25f, -0.8f), (0.5f, -1.25f) },
            { "01", Y, (0, 0), (0.22f, 0.7f), (0.5f, 0.35f) },
            { "01", Turn, (0, 0), (0.5f, 80) },
            { "01", ScaleX, (0, 1.12f), (0.2f, 1), (0.5f, 0.5f) },
            { "01", ScaleY, (0, 0.88f), (0.2f, 1), (0.5f, 0.5f) },
            { "01", Alpha, (0.47f, 1), (0.5f, 0) },
            { "bouffee-1", ScaleX, (0.42f, 0.4f), (0.55f, 1.1f) }, { "bouffee-1", ScaleY, (0.42f, 0.4f), (0.55f, 1) },
            { "bouffee-1", X, (0, -1.6f) }, { "bouffee-2", X, (0, -1.65f) }, { "bouffee-3", X, (0, -1.7f) }, { "bouffee-4", X, (0, -1.7f) },
            { "bouffee-1", Y, (0, 0.9f) }, { "bouffee-2", Y, (0, 0.95f) }, { "bouffee-3", Y, (0, 1) }, { "bouffee-4", Y, (0, 1) },
        },
    };

    /// <summary>A blow that lands.</summary>
    public static readonly Effet Impact = new(0.45f)
    {
        Images = ["effets/impact-jaune"],
        Eclats = [etoiles],
        Geste = new("", 0.2f)
        {
            { "impact-jaune", ScaleX, (0, 0.2f), (0.35f, 0.46f), (1, 0.2f) },
            { "impact-jaune", ScaleY, (0, 0.2f), (0.35f, 0.46f), (1, 0.2f) },
            { "impact-jaune", Turn, (0, -20), (1, 15) }, { "impact-jaune", Alpha, (0.5f, 1), (1, 0) },
        },
    };

    /// <summary>A comic word: it springs over the life bars, which it never hides, trembles and rises away.</summary>
    public static readonly Effet Mot = new(0.95f)
    {
        Images = ["effets/mot-pow"],
        Plan = Plans.Barres - 1,
        Geste = new("", 0.95f)
        {
            { "mot-pow", ScaleX, (0, 0), (0.12f, 0.28f), (0.2f, 0.2f), (0.28f, 0.23f), (1, 0.23f) },
            { "mot-pow", ScaleY, (0, 0), (0.12f, 0.28f), (0.2f, 0.2f), (0.28f, 0.23f), (1, 0.23f) },
            { "mot-pow", Turn, (0, -14), (0.12f, 8), (0.2f, -5), (0.28f, 0) },
            { "mot-pow", Y, (0, 0.9f), (0.12f, 1.85f), (0.7f, 1.95f), (1, 2.25f) },
            { "mot-pow", Alpha, (0.7f, 1), (1, 0) },
        },
    };

    /// <summary>A splash where a shot lands.</summary>
    public static readonly Effet Jus = new(0.6f)
    {
        Images = ["effets/eclaboussure"],
        Eclats = [jus with { Burst = 5, Life = (0.3f, 0.5f), Speed = (1.5f, 4), Scale = (0.15f, 0.45f) }],
        Geste = new("", 0.22f)
        {
            { "eclaboussure", ScaleX, (0, 0.2f), (0.4f, 0.8f), (1, 0.9f) },
            { "eclaboussure", ScaleY, (0, 0.2f), (0.4f, 0.8f), (1, 0.6f) },
            { "eclaboussure", Alpha, (0.4f, 1), (1, 0) },
        },
    };

    /// <summary>
    /// Only the height springs, so the ruin shoots up from the ground at full width. In a clip of 7
    /// s the keys mean 1.2 times its height at 0.14 s, settled at 0.28 s, solid until 5.6 s and
    /// gone at 7 s. Its plan of -32 puts it over Poussiere, which lies at -40.
    /// </summary>
    public static readonly Effet Ruine = new(7)
    {
        Images = ["tours/ruine"],
        Plan = -32,
        Geste = new("", 7) { { "ruine", ScaleY, (0, 0.1f), (0.02f, 1.2f), (0.04f, 1) }, { "ruine", Alpha, (0.8f, 1), (1, 0) } },
    };

    /// <summary>
    /// Particles alone, without picture or clip, so a copy has no Animator. Jouer must get no image
    /// for it: that would replace the first visual's source, and the first visual here is not a
    /// Sprite.
    /// </summary>
    public static readonly Effet Coeurs = new(1.4f) { Eclats = [coeurs] };

    /// <summary>
    /// It pops up to 1.15 at 0.21 s, settles at 0.35 s and sways 8 degrees to each side while it
    /// rises by 2. It arrives at 0.83 of 1.75 s, about 1.45 s, and only then shrinks to nothing. No
    /// Alpha track is needed, since a size of 0 hides it before the copy is put away.
    /// </summary>
    public static readonly Effet GrosCoeur = new(1.8f)
    {
        Images = ["tirs/coeur"],
        Geste = new("", 1.75f)
        {
            { "coeur", Y, (0, 0), (0.83f, 2) },
            { "coeur", ScaleX, (0, 0), (0.12f, 1.15f), (0.2f, 1), (0.83f, 1), (1, 0) },
            { "coeur", ScaleY, (0, 0), (0.12f, 1.15f), (0.2f, 1), (0.83f, 1), (1, 0) },
            { "coeur", Turn, (0, -8), (0.25f, 8), (0.5f, -8), (0.75f, 8) },
        },
    };

    /// <summary>A fighter comes onto the field.</summary>
    public static readonly Effet Eclosion = new(0.5f)
    {
        Images = ["effets/onde", "effets/halo"],
        Geste = new("", 0.45f)
        {
            { "onde", ScaleX, (0, 0.1f), (1, 0.95f) }, { "onde", ScaleY, (0, 0.1f), (1, 0.95f) }, { "onde", Alpha, (0.3f, 1), (1, 0) },
            { "halo", ScaleX, (0, 0.3f), (0.4f, 0.9f), (1, 0.7f) },
            { "halo", ScaleY, (0, 0.5f), (0.4f, 1.1f), (1, 1.4f) },
            { "halo", Alpha, (0, 0), (0.25f, 0.7f), (1, 0) },
            { "halo", Y, (0, 0.7f), (1, 0.9f) },
        },
    };

    /// <summary>
    /// Particles alone, as with Coeurs, so it takes no image either. A tint given to Jouer does
    /// reach the leaves, because a copy tints its particles along with its pictures. The duration
    /// leaves 0.05 s after the longest-lived leaf.
    /// </summary>
    public static readonly Effet Feuilles = new(0.95f) { Eclats = [feuilles] };

    /// <summary>
    /// A ring that spreads more in width than in height, as it lies on the ground. It stays nearly
    /// solid for the first 0.2 s and fades over the other 0.3 s. These factors are multiplied by
    /// the size given to Jouer: Costumier.Onde passes twice its own size, so for size 1 the ring
    /// ends at 3.2 by 2.6.
    /// </summary>
    public static readonly Effet Onde = new(0.5f)
    {
        Images = ["effets/onde"],
        Geste = new("", 0.5f)
        {
            { "onde", ScaleX, (0, 0.2f), (1, 1.6f) },
            { "onde", ScaleY, (0, 0.2f), (1, 1.3f) },
            { "onde", Alpha, (0, 1), (0.4f, 0.9f), (1, 0) },
        },
    };

    /// <summary>The same in the air, where it spreads to all sides.</summary>
    public static readonly Effet OndeDuCiel = new(0.5f)
    {
        Images = ["effets/onde"],
        Geste = new("", 0.5f)
        {
            { "onde", ScaleX, (0, 0.2f), (1, 1.3f) },
            { "onde", ScaleY, (0, 0.5f), (1, 3.2f) },
            { "onde", Alpha, (0, 1), (0.4f, 0.9f), (1, 0) },
        },
    };

    /// <summary>A column of light in the colour of its side: a fighter leaves this floor, or comes to it.</summary>
    public static readonly Effet Passage = new(0.6f)
    {
        Images = ["effets/halo", "effets/onde"],
        Eclats = [etoiles],
        Geste = new("", 0.55f)
        {
            { "halo", ScaleX, (0, 0.2f), (0.3f, 0.95f), (1, 0.1f) },
            { "halo", ScaleY, (0, 0.8f), (0.4f, 2.2f), (1, 2.8f) },
            { "halo", Alpha, (0, 0), (0.25f, 1), (1, 0) },
            { "halo", Y, (0, 0.8f), (1, 1) },
            { "onde", ScaleX, (0, 0.2f), (1, 0.9f) }, { "onde", ScaleY, (0, 0.2f), (1, 0.9f) }, { "onde", Alpha, (0.4f, 1), (1, 0) },
        },
    };

    /// <summary>
    /// The flash is over long before the effect is: the clip takes 0.4 s, with the burst at its
    /// widest after 0.14 s, while the rubble smoke may last for the full 1.3 s. The changed stars
    /// keep the drag, sizes and rotation of their style and differ only in number, speed, scale and
    /// life.
    /// </summary>
    public static readonly Effet Explosion = new(1.3f)
    {
        Images = ["effets/impact-rouge", "effets/halo"],
        Eclats = [gravats, etoiles with { Burst = 12, Speed = (4, 9), Scale = (0.4f, 0.9f), Life = (0.4f, 0.7f) }],
        Geste = new("", 0.4f)
        {
            { "impact-rouge", ScaleX, (0, 0.3f), (0.35f, 1.5f), (1, 0.9f) },
            { "impact-rouge", ScaleY, (0, 0.3f), (0.35f, 1.5f), (1, 0.9f) },
            { "impact-rouge", Turn, (0, -25), (1, 20) },
            { "impact-rouge", Alpha, (0.45f, 1), (1, 0) },
            { "halo", ScaleX, (0, 1), (1, 3.4f) },
            { "halo", ScaleY, (0, 1), (1, 3) },
            { "halo", Alpha, (0, 0.9f), (1, 0) },
        },
    };

    /// <summary>A small blast: a tart, a fireball, a rocket.</summary>
    public static readonly Effet Souffle = new(0.9f)
    {
        Images = ["effets/impact-rouge"],
        Eclats = [gravats with { Burst = 7, Speed = (0.8f, 3), Area = new(0.6f), Scale = (0.2f, 0.5f), Life = (0.4f, 0.8f) }, etoiles],
        Geste = new("", 0.3f)
        {
            { "impact-rouge", ScaleX, (0, 0.3f), (0.35f, 0.85f), (1, 0.5f) },
            { "impact-rouge", ScaleY, (0, 0.3f), (0.35f, 0.85f), (1, 0.5f) },
            { "impact-rouge", Turn, (0, -25), (1, 20) }, { "impact-rouge", Alpha, (0.45f, 1), (1, 0) },
        },
    };

    /// <summary>Dust from heavy wheels and feet.</summary>
    public static readonly Effet Poussiere = new(0.6f)
    {
        Images = ["effets/poussiere"],
        Plan = -40,
        Geste = new("", 0.6f)
        {
            { "poussiere", ScaleX, (0, 0.2f), (0.4f, 0.7f), (1, 0.9f) }, { "poussiere", ScaleY, (0, 0.2f), (0.4f, 0.7f), (1, 0.6f) },
            { "poussiere", X, (0, 0), (1, -0.5f) },
            { "poussiere", Y, (0, 0), (1, 0.2f) },
            { "poussiere", Alpha, (0, 0.8f), (0.5f, 0.7f), (1, 0) },
        },
    };

    /// <summary>
    /// Uses the same lying picture as Rayon, held upright by two equal Turn keys of 90. Because the
    /// picture itself is turned, ScaleY changes the bolt's thickness and not its length; its jumps
    /// between 1.6, 0.5, 1.7 and 0.8 make the flicker. The halo has no Y track and so glows at the
    /// struck place, while the bolt is raised by 1.6.
    /// </summary>
    public static readonly Effet Foudre = new(0.5f)
    {
        Images = ["effets/rayon-eclair", "effets/halo"],
        Geste = new("", 0.35f)
        {
            { "rayon-eclair", Turn, (0, 90), (1, 90) },
            { "rayon-eclair", Y, (0, 1.6f), (1, 1.6f) },
            { "rayon-eclair", ScaleY, (0, 1.6f), (0.15f, 0.5f), (0.3f, 1.7f), (0.5f, 0.8f), (1, 0.1f) },
            { "rayon-eclair", Alpha, (0.5f, 1), (1, 0) },
            { "halo", Alpha, (0, 1), (1, 0) },
            { "halo", ScaleX, (0, 0.8f), (1, 1.3f) },
            { "halo", ScaleY, (0, 0.8f), (1, 0.5f) },
        },
    };

    /// <summary>Lightning between two points: turn it and stretch it, it is three units long.</summary>
    public static readonly Effet Rayon = new(0.3f)
    {
        Images = ["effets/rayon-eclair"],
        Geste = new("", 0.28f)
        {
            { "rayon-eclair", ScaleY, (0, 1.3f), (0.2f, -0.6f), (0.4f, 1.2f), (0.6f, -0.8f), (1, 0.2f) },
            { "rayon-eclair", Alpha, (0.6f, 1), (1, 0) },
        },
    };

    /// <summary>
    /// The shield swells quickly to 0.8 within 0.135 s, then creeps on to 0.9 while it fades, so
    /// that it seems to dissolve outwards. It is invisible for the last 0.05 s.
    /// </summary>
    public static readonly Effet Bouclier = new(0.5f)
    {
        Images = ["effets/bouclier"],
        Geste = new("", 0.45f)
        {
            { "bouclier", ScaleX, (0, 0.5f), (0.3f, 0.8f), (1, 0.9f) },
            { "bouclier", ScaleY, (0, 0.5f), (0.3f, 0.8f), (1, 0.9f) },
            { "bouclier", Alpha, (0.3f, 1), (1, 0) },
        },
    };

    /// <summary>Pictures that follow each other, from a moment to the end.</summary>
    private static Clip Images(int combien, float depart = 0)
    {
        // The length of 1 carries no time of its own here: the keys are fractions, and the caller
        // adds this clip to its own, which sets the seconds. Each call builds a new clip.
        var suite = new Clip("", 1);
        for (var i = 0; i < combien; i++)
        {
            // Cuts what remains after the start into equal slices, one for each picture. Images(4)
            // gives slices of 0.25; Images(4, 0.42f) gives 0.145 each, so the second picture shows
            // from 0.565 to 0.71. Chute's own keys for the first puff also begin at 0.42, so both
            // places must change together.
            var (debut, fin) = (depart + (1 - depart) * i / combien, depart + (1 - depart) * (i + 1) / combien);
            // Values glide between keys, so a key 0.01 earlier turns a slow fade into a near jump.
            // In Images(4) the second picture gets (0, 0), (0.24, 0), (0.25, 1). A picture that
            // begins at 0 is simply visible from the first key. A start other than 0 must be above
            // 0.01, or the keys would no longer be in order.
            List<(float, float)> cles = debut == 0 ? [(0, 1)] : [(0, 0), (debut - 0.01f, 0), (debut, 1)];
            // A picture goes out in the same 0.01 in which the next comes in, so there is no gap
            // between them. The last has no successor and stays until the effect ends. Slices must
            // be wider than 0.01 for these keys to follow the earlier ones.
            if (i < combien - 1) cles.AddRange([(fin - 0.01f, 1), (fin, 0)]);
            // Pictures are numbered from 1 and the loop from 0. The name is fixed, so the effect
            // must list bouffee-1 up to the given count among its images.
            suite.Add($"bouffee-{i + 1}", Alpha, [.. cles]);
        }

        return suite;
    }
}
