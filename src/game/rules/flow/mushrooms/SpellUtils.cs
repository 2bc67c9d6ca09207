using Pellomar.Game.Fight;

namespace Pellomar.Game.Flow;

public static class SpellUtils
{
    /// <summary>What a spell does to those it reaches.</summary>
    public enum Sort
    {
        Foudre = 0,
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

    /// <summary>
    /// Reaches every fighter of a side, but those who are toads at the moment. How long and how strongly it works, each of them reads
    /// from the power at that level.
    /// </summary>
    public static void SendSpellTeam(bool QuelJoueur, Sort monSort, int Degats, int lvl)
    {
        foreach (var unit in ControllerCombat.Units(QuelJoueur).ToArray())
            if (unit is { IsDestroyed: false, Initialized: true, isCrapauted: false }) unit.Spelled(monSort, Degats, lvl);
    }
}
