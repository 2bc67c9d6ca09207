using Pellomar.Game.Units;

namespace Pellomar.Game.Fight;

/// <summary>What every bot knows of the fighters, and how it shows its feelings. A <see cref="BotBrain"/> plays the cards.</summary>
public static partial class AI_brain
{
    /// <summary>What a fighter is good for, as the bot sees it.</summary>
    public enum type_Unite
    {
        none,
        Attaquant,
        Tank,
        Soigneur,
        Invocateur,
        Pampi,
        CactusAerien,
        Ninja,
        Tornade,
        Buche,
        Melon,
        Bombe,
        Slip,
        Back,
        Shaman,
        poly,
        multiples,
        Contrattak,
        ToLoad,
    }

    public static type_Unite whoAmI(int num) => Fruits.Card(num).Role;
}
