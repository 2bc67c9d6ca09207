namespace Pellomar.Game;

/// <summary>What every bot knows of the fighters, and how it shows its feelings. A <see cref="Cerveau"/> plays the cards.</summary>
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

    public static type_Unite whoAmI(int num) => num switch
    {
        3 or 12 or 13 or 14 or 23 or 48 => type_Unite.Tank,
        4 or 26 => type_Unite.Soigneur,
        9 or 10 or 20 or 33 or 45 => type_Unite.Invocateur,
        32 => type_Unite.Pampi,
        55 or 56 or 57 => type_Unite.CactusAerien,
        34 or 35 => type_Unite.Ninja,
        53 => type_Unite.Tornade,
        54 => type_Unite.Buche,
        31 => type_Unite.Melon,
        43 => type_Unite.Bombe,
        66 => type_Unite.Slip,
        62 or 63 => type_Unite.Back,
        64 => type_Unite.Shaman,
        65 => type_Unite.poly,
        8 or 30 or 41 or 42 => type_Unite.multiples,
        21 or 36 or 37 or 46 => type_Unite.Contrattak,
        67 => type_Unite.ToLoad,
        _ => type_Unite.Attaquant,
    };
}
