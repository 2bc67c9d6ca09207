namespace Pellomar.Game.Match.Flow;

public static class SpellUtils
{
    /// <summary>What a spell does to those it reaches.</summary>
    public enum Sort
    {
        Gel = 2,
        MangeurDeFruits = 6,
        Ralentissement = 9,
        Eclair = 12,
        Hypnose = 13,
        Poison = 15,
        Invisible = 16,
        Invincible = 17,
        superhero = 18,
    }
}
