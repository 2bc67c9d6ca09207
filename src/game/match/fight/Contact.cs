using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Fight;

/// <summary>Whom a fighter takes as its target when their boxes touch. It is a matter of its kind; some kinds ask their card too.</summary>
public sealed record Contact
{
    /// <summary>Flyers only when its card can strike them.</summary>
    public static readonly Contact Commun = new() { Convient = static (ia, autre) => ia.canAerien || !autre.isaerien };

    public static readonly Contact Tous = new() { Convient = static (_, _) => true };

    public static readonly Contact CielEtTours = new() { Convient = static (_, autre) => autre.isaerien || autre.IsTower, MemeEnfoui = true };

    /// <summary>Whatever it meets, unless its card wants towers only.</summary>
    public static readonly Contact SansEgards = new()
    {
        Convient = static (ia, autre) => !ia.IsTowerShooter || autre.IsTower,
        MemeEnfoui = true,
        MemeSansVie = true,
    };

    public static readonly Contact Belier = SansEgards with
    {
        Convient = static (ia, autre) => SansEgards.Convient(ia, autre) && Commun.Convient(ia, autre),
    };

    public static readonly Contact Sauteur = new()
    {
        Convient = static (ia, autre) =>
            Commun.Convient(ia, autre) && (ia.monFruit.attaque_type != ParamsJeu.AttaqueType.CIEL || CielEtTours.Convient(ia, autre)),
    };

    /// <summary>The fighter, and the enemy it touches.</summary>
    public required Func<Abs_IA, Abs_IA, bool> Convient { get; init; }

    /// <summary>Also one who hides from those on foot, as a mine does.</summary>
    public bool MemeEnfoui { get; init; }
    public bool MemeSansVie { get; init; }

    /// <summary>Also while the fighter itself still spawns.</summary>
    public bool Naissant { get; init; }
}
