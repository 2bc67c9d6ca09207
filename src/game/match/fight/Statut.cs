namespace Pellomar.Game.Match.Fight;

/// <summary>What shows on a fighter that is under an effect.</summary>
public enum Statut
{
    Gel,
    Invincible,
    Rage,
    Etourdi,
    Ralenti,
    Poison,
    PoisonRose,
    SuperHeros,
    Hypnose,
    Crapaud,
}
