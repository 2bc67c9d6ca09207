namespace Pellomar.Game.Looks;

/// <summary>How a dead flyer comes down. Like all cartoon bodies it hangs in the air for a moment before it drops.</summary>
public sealed record FallStyle
{
    public static readonly FallStyle Common = new();
    public static readonly FallStyle Mango = new() { Tilt = 82, SplashSize = 1.2f };
    public static readonly FallStyle Blackcurrant = new() { Tilt = 82, SplashSize = 0.66f };
    public static readonly FallStyle Blueberry = new() { Tilt = 78, TiltDuration = 0.78f, SplashSize = 0.92f };
    public static readonly FallStyle Banana = new() { Tilt = 82, SplashSize = 0.86f, Balloon = "balloon" };
    public static readonly FallStyle Ninja = new() { SplashSize = 1.2f };
    public static readonly FallStyle Cherry = new() { Tilt = 82, SplashSize = 0.75f, Pieces = [["stem", "propeller"]] };

    /// <summary>Of the pair, one falls; the other is a fighter of her own from now on.</summary>
    public static readonly FallStyle Sister = Cherry with { Pieces = [["sister"], ["sister-stem"]], RestSurvives = true };

    public static readonly FallStyle Papaya = new()
    {
        Duration = (0.32f, 0.46f),
        Easing = Ease.Linear,
        Tilt = 82,
        TiltDuration = 0.52f,
        SplashSize = 1.2f,
    };

    /// <summary>She lands just when the fighter on foot, which takes her place, appears.</summary>
    public static readonly FallStyle PricklyPear = new()
    {
        Delay = 1.45f,
        Duration = (0.175f, 0.175f),
        Easing = Ease.Linear,
        LostParts = ["wing-front", "wing-back"],
        SplashSize = 1.5f,
        GetsUp = true,
    };

    /// <summary>Seconds before it begins.</summary>
    public float Delay { get; init; }
    public (float Min, float Max) Duration { get; init; } = (0.72f, 0.81f);
    public Ease Easing { get; init; } = Ease.InExpo;

    /// <summary>Degrees by which it tips forwards on its way.</summary>
    public float Tilt { get; init; }
    public float TiltDuration { get; init; } = 0.72f;

    public float SplashSize { get; init; } = 1.26f;

    /// <summary>Parts of the drawing that the falling figure has lost.</summary>
    public string[] LostParts { get; init; } = [];

    /// <summary>Groups of parts that fall on their own, each in its own time.</summary>
    public string[][] Pieces { get; init; } = [];
    public bool RestSurvives { get; init; }

    /// <summary>The part that flies away.</summary>
    public string? Balloon { get; init; }

    /// <summary>The fighter continues on foot: its fall ends in a puff, not in a splash, unless the match is over.</summary>
    public bool GetsUp { get; init; }

    /// <summary>The groups of a drawing's parts that fall.</summary>
    public IEnumerable<string[]> GetFallingParts(string drawing)
    {
        if (RestSurvives) return Pieces;

        string[] elsewhere = [.. LostParts, .. Pieces.SelectMany(static parts => parts), "shadow"];
        return [.. Pieces, [.. Pictures.Parts(drawing).Where(part => part != Balloon && !elsewhere.Contains(part))]];
    }

    public static string Image(string drawing, string[] parts) => $"{drawing}#{string.Join(',', parts)}";
}
