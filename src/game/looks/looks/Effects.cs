using Pellomar.Game.Ui;
using SkiaSharp;
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Looks;

/// <summary>All short visual effects of the battlefield.</summary>
public static class Effects
{
    private static readonly ParticleStyle juice = new("effets/goutte")
    {
        Burst = 10, Duration = 0, Life = (0.45f, 0.8f), Speed = (2.5f, 6), Direction = (20, 160), Gravity = new(0, -14),
        Scale = (0.25f, 0.75f), Sizes = [1, 1, 0.6f, 0],
    };

    private static readonly ParticleStyle sparks = new("effets/etincelle")
    {
        Burst = 4, Duration = 0, Life = (0.25f, 0.45f), Speed = (2, 4.5f), Drag = 4, Scale = (0.25f, 0.6f), Sizes = [1, 0],
        Rotation = (0, 90),
    };

    private static readonly ParticleStyle hearts = new("tirs/coeur")
    {
        Burst = 4, Duration = 0, Life = (0.8f, 1.3f), Speed = (0.7f, 1.4f), Direction = (70, 110), Area = new(1, 0.6f), Drag = 0.8f,
        Scale = (0.16f, 0.34f), Sizes = [0, 1, 1, 0],
    };

    private static readonly ParticleStyle leaves = new("effets/feuille")
    {
        Burst = 7, Duration = 0, Life = (0.5f, 0.9f), Speed = (2, 4), Direction = (25, 155), Gravity = new(0, -7), Drag = 1.5f,
        Scale = (0.15f, 0.3f), Rotation = (0, 360), Spin = (-500, 500), Sizes = [1, 1, 0],
    };

    private static readonly ParticleStyle rubble = new("effets/bouffee-1")
    {
        Burst = 16, Duration = 0, Life = (0.6f, 1.3f), Speed = (1, 5), Direction = (10, 170), Drag = 2.5f, Area = new(2, 1.5f),
        Scale = (0.3f, 0.9f), Rotation = (0, 360), Spin = (-60, 60), Sizes = [0.4f, 1, 1.1f, 0],
        Colors = [SKColors.White, Palette.HazyWhite, Palette.TransparentWhite],
    };

    /// <summary>Smoke that falls apart.</summary>
    public static readonly Effect Puff = new(0.42f)
    {
        Images = ["effets/bouffee-1", "effets/bouffee-2", "effets/bouffee-3", "effets/bouffee-4"],
        Clip = new("", 0.42f)
        {
            CreateFrames(4),
            { "bouffee-1", ScaleX, (0, 0.3f), (0.2f, 1.15f) }, { "bouffee-1", ScaleY, (0, 0.3f), (0.2f, 1.05f) },
            { "bouffee-2", ScaleX, (0.25f, 0.8f), (0.5f, 1) }, { "bouffee-2", ScaleY, (0.25f, 0.8f), (0.5f, 1) },
        },
    };

    /// <summary>The juice of a burst fruit.</summary>
    public static readonly Effect Splash = new(0.85f)
    {
        Images = ["effets/eclaboussure"],
        Particles = [juice],
        Clip = new("", 0.3f)
        {
            { "eclaboussure", ScaleX, (0, 0.2f), (0.35f, 0.85f), (1, 0.95f) },
            { "eclaboussure", ScaleY, (0, 0.1f), (0.35f, 0.85f), (1, 0.3f) },
            { "eclaboussure", Alpha, (0.5f, 1), (1, 0) },
        },
    };

    /// <summary>The fighter itself, thrown back by its last blow, until it goes up in smoke.</summary>
    public static readonly Effect Knockout = new(0.62f)
    {
        Images = ["fruits/01", "effets/bouffee-1", "effets/bouffee-2", "effets/bouffee-3", "effets/bouffee-4"],
        Clip = new("", 0.62f)
        {
            CreateFrames(4, 0.42f),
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
    public static readonly Effect Impact = new(0.45f)
    {
        Images = ["effets/impact-jaune"],
        Particles = [sparks],
        Clip = new("", 0.2f)
        {
            { "impact-jaune", ScaleX, (0, 0.2f), (0.35f, 0.46f), (1, 0.2f) },
            { "impact-jaune", ScaleY, (0, 0.2f), (0.35f, 0.46f), (1, 0.2f) },
            { "impact-jaune", Turn, (0, -20), (1, 15) }, { "impact-jaune", Alpha, (0.5f, 1), (1, 0) },
        },
    };

    /// <summary>A comic word: it springs over the life bars, which it never hides, trembles and rises away.</summary>
    public static readonly Effect Word = new(0.95f)
    {
        Images = ["effets/mot-pow"],
        Order = DrawOrder.Bars - 1,
        Clip = new("", 0.95f)
        {
            { "mot-pow", ScaleX, (0, 0), (0.12f, 0.28f), (0.2f, 0.2f), (0.28f, 0.23f), (1, 0.23f) },
            { "mot-pow", ScaleY, (0, 0), (0.12f, 0.28f), (0.2f, 0.2f), (0.28f, 0.23f), (1, 0.23f) },
            { "mot-pow", Turn, (0, -14), (0.12f, 8), (0.2f, -5), (0.28f, 0) },
            { "mot-pow", Y, (0, 0.9f), (0.12f, 1.85f), (0.7f, 1.95f), (1, 2.25f) },
            { "mot-pow", Alpha, (0.7f, 1), (1, 0) },
        },
    };

    /// <summary>A splash where a shot lands.</summary>
    public static readonly Effect ShotSplash = new(0.6f)
    {
        Images = ["effets/eclaboussure"],
        Particles = [juice with { Burst = 5, Life = (0.3f, 0.5f), Speed = (1.5f, 4), Scale = (0.15f, 0.45f) }],
        Clip = new("", 0.22f)
        {
            { "eclaboussure", ScaleX, (0, 0.2f), (0.4f, 0.8f), (1, 0.9f) },
            { "eclaboussure", ScaleY, (0, 0.2f), (0.4f, 0.8f), (1, 0.6f) },
            { "eclaboussure", Alpha, (0.4f, 1), (1, 0) },
        },
    };

    public static readonly Effect Ruin = new(7)
    {
        Images = ["tours/ruine"],
        Order = -32,
        Clip = new("", 7) { { "ruine", ScaleY, (0, 0.1f), (0.02f, 1.2f), (0.04f, 1) }, { "ruine", Alpha, (0.8f, 1), (1, 0) } },
    };

    public static readonly Effect Hearts = new(1.4f) { Particles = [hearts] };

    public static readonly Effect BigHeart = new(1.8f)
    {
        Images = ["tirs/coeur"],
        Clip = new("", 1.75f)
        {
            { "coeur", Y, (0, 0), (0.83f, 2) },
            { "coeur", ScaleX, (0, 0), (0.12f, 1.15f), (0.2f, 1), (0.83f, 1), (1, 0) },
            { "coeur", ScaleY, (0, 0), (0.12f, 1.15f), (0.2f, 1), (0.83f, 1), (1, 0) },
            { "coeur", Turn, (0, -8), (0.25f, 8), (0.5f, -8), (0.75f, 8) },
        },
    };

    /// <summary>A fighter comes onto the field.</summary>
    public static readonly Effect Spawn = new(0.5f)
    {
        Images = ["effets/onde", "effets/halo"],
        Clip = new("", 0.45f)
        {
            { "onde", ScaleX, (0, 0.1f), (1, 0.95f) }, { "onde", ScaleY, (0, 0.1f), (1, 0.95f) }, { "onde", Alpha, (0.3f, 1), (1, 0) },
            { "halo", ScaleX, (0, 0.3f), (0.4f, 0.9f), (1, 0.7f) },
            { "halo", ScaleY, (0, 0.5f), (0.4f, 1.1f), (1, 1.4f) },
            { "halo", Alpha, (0, 0), (0.25f, 0.7f), (1, 0) },
            { "halo", Y, (0, 0.7f), (1, 0.9f) },
        },
    };

    public static readonly Effect Leaves = new(0.95f) { Particles = [leaves] };

    public static readonly Effect Shockwave = new(0.5f)
    {
        Images = ["effets/onde"],
        Clip = new("", 0.5f)
        {
            { "onde", ScaleX, (0, 0.2f), (1, 1.6f) },
            { "onde", ScaleY, (0, 0.2f), (1, 1.3f) },
            { "onde", Alpha, (0, 1), (0.4f, 0.9f), (1, 0) },
        },
    };

    /// <summary>A shock wave in the air: it spreads to all sides.</summary>
    public static readonly Effect SkyShockwave = new(0.5f)
    {
        Images = ["effets/onde"],
        Clip = new("", 0.5f)
        {
            { "onde", ScaleX, (0, 0.2f), (1, 1.3f) },
            { "onde", ScaleY, (0, 0.5f), (1, 3.2f) },
            { "onde", Alpha, (0, 1), (0.4f, 0.9f), (1, 0) },
        },
    };

    /// <summary>A column of light in the colour of its side: a fighter leaves this floor, or comes to it.</summary>
    public static readonly Effect FloorChange = new(0.6f)
    {
        Images = ["effets/halo", "effets/onde"],
        Particles = [sparks],
        Clip = new("", 0.55f)
        {
            { "halo", ScaleX, (0, 0.2f), (0.3f, 0.95f), (1, 0.1f) },
            { "halo", ScaleY, (0, 0.8f), (0.4f, 2.2f), (1, 2.8f) },
            { "halo", Alpha, (0, 0), (0.25f, 1), (1, 0) },
            { "halo", Y, (0, 0.8f), (1, 1) },
            { "onde", ScaleX, (0, 0.2f), (1, 0.9f) }, { "onde", ScaleY, (0, 0.2f), (1, 0.9f) }, { "onde", Alpha, (0.4f, 1), (1, 0) },
        },
    };

    public static readonly Effect Explosion = new(1.3f)
    {
        Images = ["effets/impact-rouge", "effets/halo"],
        Particles = [rubble, sparks with { Burst = 12, Speed = (4, 9), Scale = (0.4f, 0.9f), Life = (0.4f, 0.7f) }],
        Clip = new("", 0.4f)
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
    public static readonly Effect Blast = new(0.9f)
    {
        Images = ["effets/impact-rouge"],
        Particles = [rubble with { Burst = 7, Speed = (0.8f, 3), Area = new(0.6f), Scale = (0.2f, 0.5f), Life = (0.4f, 0.8f) }, sparks],
        Clip = new("", 0.3f)
        {
            { "impact-rouge", ScaleX, (0, 0.3f), (0.35f, 0.85f), (1, 0.5f) },
            { "impact-rouge", ScaleY, (0, 0.3f), (0.35f, 0.85f), (1, 0.5f) },
            { "impact-rouge", Turn, (0, -25), (1, 20) }, { "impact-rouge", Alpha, (0.45f, 1), (1, 0) },
        },
    };

    /// <summary>Dust from heavy wheels and feet.</summary>
    public static readonly Effect Dust = new(0.6f)
    {
        Images = ["effets/poussiere"],
        Order = -40,
        Clip = new("", 0.6f)
        {
            { "poussiere", ScaleX, (0, 0.2f), (0.4f, 0.7f), (1, 0.9f) }, { "poussiere", ScaleY, (0, 0.2f), (0.4f, 0.7f), (1, 0.6f) },
            { "poussiere", X, (0, 0), (1, -0.5f) },
            { "poussiere", Y, (0, 0), (1, 0.2f) },
            { "poussiere", Alpha, (0, 0.8f), (0.5f, 0.7f), (1, 0) },
        },
    };

    public static readonly Effect Lightning = new(0.5f)
    {
        Images = ["effets/rayon-eclair", "effets/halo"],
        Clip = new("", 0.35f)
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
    public static readonly Effect Beam = new(0.3f)
    {
        Images = ["effets/rayon-eclair"],
        Clip = new("", 0.28f)
        {
            { "rayon-eclair", ScaleY, (0, 1.3f), (0.2f, -0.6f), (0.4f, 1.2f), (0.6f, -0.8f), (1, 0.2f) },
            { "rayon-eclair", Alpha, (0.6f, 1), (1, 0) },
        },
    };

    public static readonly Effect Shield = new(0.5f)
    {
        Images = ["effets/bouclier"],
        Clip = new("", 0.45f)
        {
            { "bouclier", ScaleX, (0, 0.5f), (0.3f, 0.8f), (1, 0.9f) },
            { "bouclier", ScaleY, (0, 0.5f), (0.3f, 0.8f), (1, 0.9f) },
            { "bouclier", Alpha, (0.3f, 1), (1, 0) },
        },
    };

    /// <summary>Pictures that follow each other, from a moment to the end.</summary>
    private static Clip CreateFrames(int count, float startAt = 0)
    {
        var frames = new Clip("", 1);
        for (var i = 0; i < count; i++)
        {
            var (start, end) = (startAt + (1 - startAt) * i / count, startAt + (1 - startAt) * (i + 1) / count);
            List<(float, float)> keys = start == 0 ? [(0, 1)] : [(0, 0), (start - 0.01f, 0), (start, 1)];
            if (i < count - 1) keys.AddRange([(end - 0.01f, 1), (end, 0)]);
            frames.Add($"bouffee-{i + 1}", Alpha, [.. keys]);
        }

        return frames;
    }
}
