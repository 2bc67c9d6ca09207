using Pellomar.Game.Params;

namespace Pellomar.Game.Fight;

/// <summary>Whom a fighter takes as its target when their boxes touch. It is a matter of its kind; some kinds ask their card too.</summary>
public sealed record ContactRule
{
    /// <summary>Flyers only when its card can strike them.</summary>
    public static readonly ContactRule Common = new() { Suits = static (unit, other) => unit.canAerien || !other.isaerien };

    public static readonly ContactRule All = new() { Suits = static (_, _) => true };

    public static readonly ContactRule SkyAndTowers = new() { Suits = static (_, other) => other.isaerien || other.IsTower, CanBeBuried = true };

    /// <summary>Whatever it meets, unless its card wants towers only.</summary>
    public static readonly ContactRule Reckless = new()
    {
        Suits = static (unit, other) => !unit.IsTowerShooter || other.IsTower,
        CanBeBuried = true,
        CanBeLifeless = true,
    };

    public static readonly ContactRule Ram = Reckless with
    {
        Suits = static (unit, other) => Reckless.Suits(unit, other) && Common.Suits(unit, other),
    };

    public static readonly ContactRule Jumper = new()
    {
        Suits = static (unit, other) =>
            Common.Suits(unit, other) && (unit.monFruit.attaque_type != ParamsJeu.AttaqueType.CIEL || SkyAndTowers.Suits(unit, other)),
    };

    /// <summary>Whether the fighter (first) may take the enemy that it touches (second) as its target.</summary>
    public required Func<Abs_IA, Abs_IA, bool> Suits { get; init; }

    /// <summary>The target may be one that hides from those on foot, as a mine does.</summary>
    public bool CanBeBuried { get; init; }
    public bool CanBeLifeless { get; init; }

    /// <summary>The fighter takes a target even while it still spawns.</summary>
    public bool CanBeSpawning { get; init; }
}
