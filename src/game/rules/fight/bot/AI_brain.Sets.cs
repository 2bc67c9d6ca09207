using Pellomar.Game.Units;

namespace Pellomar.Game.Fight;

// Fighters that it treats alike.
public static partial class AI_brain
{
    /// <summary>Worth striking first; three gliders at once are not.</summary>
    public static bool isCiblePrio(int num) => num != FruitNom.TRIPLEpechedeltaplane && Fruits.Card(num).Is(Traits.Priority);

    /// <summary>Dangerous for those who strike with their hands.</summary>
    public static bool haveToStayFar(int num) => Fruits.Card(num).Is(Traits.DangerousInMelee);

    /// <summary>Strikes that carry a power.</summary>
    public static bool isTapeurAvecPouvoir(int num) => Fruits.Card(num).Is(Traits.StrikesWithPower);

    /// <summary>Too small for a lightning.</summary>
    public static bool isNotForZeus(int num) => whoAmI(num) == type_Unite.multiples;
}
