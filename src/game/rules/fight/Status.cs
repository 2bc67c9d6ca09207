namespace Pellomar.Game.Fight;

/// <summary>What shows on a fighter that is under an effect.</summary>
public enum Status
{
    Gel,
    Invincible,
    Rage,
    Stunned,
    Slowed,
    Poison,
    PinkPoison,
    SuperHero,
    Hypnose,
    Crapaud,
}
