namespace Pellomar.Game.Fight;

/// <summary>What shows on a fighter that is under an effect.</summary>
public enum Status
{
    Frozen,
    Invincible,
    Rage,
    Stunned,
    Slowed,
    Poison,
    FartPoison,
    SuperHero,
    Hypnotized,
    Toad,
}
