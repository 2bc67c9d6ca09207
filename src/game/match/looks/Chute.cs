namespace Pellomar.Game.Match.Looks;

/// <summary>How a dead flyer comes down. Like all cartoon bodies it hangs in the air for a moment before it drops.</summary>
public sealed record Chute
{
    public static readonly Chute Commune = new();
    public static readonly Chute Mangue = new() { Bascule = 82, Tache = 1.2f };
    public static readonly Chute Cassis = new() { Bascule = 82, Tache = 0.66f };
    public static readonly Chute Myrtille = new() { Bascule = 78, DureeBascule = 0.78f, Tache = 0.92f };
    public static readonly Chute Banane = new() { Bascule = 82, Tache = 0.86f, Ballon = "ballon" };
    public static readonly Chute Ninja = new() { Tache = 1.2f };
    public static readonly Chute Cerise = new() { Bascule = 82, Tache = 0.75f, Morceaux = [["tige", "helice"]] };

    /// <summary>Of the pair, one falls; the other is a fighter of her own from now on.</summary>
    public static readonly Chute Soeur = Cerise with { Morceaux = [["soeur"], ["soeur-tige"]], LeResteSurvit = true };

    public static readonly Chute Papaye = new()
    {
        Duree = (0.32f, 0.46f),
        Allure = Ease.Linear,
        Bascule = 82,
        DureeBascule = 0.52f,
        Tache = 1.2f,
    };

    /// <summary>She lands just when the fighter on foot, which takes her place, appears.</summary>
    public static readonly Chute Barbarigue = new()
    {
        Attente = 1.45f,
        Duree = (0.175f, 0.175f),
        Allure = Ease.Linear,
        Perd = ["aile-avant", "aile-arriere"],
        Tache = 1.5f,
        SeReleve = true,
    };

    /// <summary>Seconds before it begins.</summary>
    public float Attente { get; init; }
    public (float Min, float Max) Duree { get; init; } = (0.72f, 0.81f);
    public Ease Allure { get; init; } = Ease.InExpo;

    /// <summary>Degrees by which it tips forwards on its way.</summary>
    public float Bascule { get; init; }
    public float DureeBascule { get; init; } = 0.72f;

    /// <summary>The size of its splash.</summary>
    public float Tache { get; init; } = 1.26f;

    /// <summary>Parts of the drawing that the corpse has lost.</summary>
    public string[] Perd { get; init; } = [];

    /// <summary>Groups of parts that fall on their own, each in its own time.</summary>
    public string[][] Morceaux { get; init; } = [];
    public bool LeResteSurvit { get; init; }

    /// <summary>The part that flies away.</summary>
    public string? Ballon { get; init; }

    /// <summary>The corpse lands in a puff and without a sound, as long as the match goes on.</summary>
    public bool SeReleve { get; init; }

    /// <summary>The groups of a drawing's parts that fall.</summary>
    public IEnumerable<string[]> Cadavres(string dessin)
    {
        if (LeResteSurvit) return Morceaux;

        string[] ailleurs = [.. Perd, .. Morceaux.SelectMany(static parties => parties), "ombre"];
        return [.. Morceaux, [.. Pictures.Parts(dessin).Where(partie => partie != Ballon && !ailleurs.Contains(partie))]];
    }

    public static string Image(string dessin, string[] parties) => $"{dessin}#{string.Join(',', parties)}";
}
