using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;

namespace Pellomar.Game.Units;

/// <summary>What the rules and the bots ask about a fighter by the number of its card.</summary>
/// <param name="Role">What a bot plays it for.</param>
/// <param name="Power">The special effect that it brings along, whose values come from the server.</param>
public sealed record FruitCard(int Num, AI_brain.type_Unite Role, Size Size, ParamPouvoir.TypePouvoir Power, Traits Traits)
{
    /// <summary>Where it may be played: for most cards, only on the player's own floor.</summary>
    public DropRules.Area Area { get; init; } = DropRules.Area.OwnFloor;

    public bool Is(Traits trait) => (Traits & trait) != 0;
}

/// <summary>Decides how far across the lane a fighter walks, so that small ones are not hidden behind big ones.</summary>
public enum Size
{
    Small,
    Medium,
    Big,
}

[Flags]
public enum Traits
{
    None = 0,

    /// <summary>Worth striking first.</summary>
    Priority = 1,

    /// <summary>Dangerous for those who strike with their hands.</summary>
    DangerousInMelee = 2,

    /// <summary>Its strikes carry its power.</summary>
    StrikesWithPower = 4,

    /// <summary>It never strikes a summoner, and so does not hold one up.</summary>
    NeverBlocks = 8,

    /// <summary>It hurts a whole group on foot at once: bots keep theirs back.</summary>
    SweepsGround = 16,

    /// <summary>It hurts a whole group in the air at once: bots keep theirs back.</summary>
    SweepsSky = 32,

    Sweeps = SweepsGround | SweepsSky,
}
