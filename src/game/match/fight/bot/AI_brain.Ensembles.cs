namespace Pellomar.Game;

// Fighters that it treats alike, by the numbers of their cards.
public static partial class AI_brain
{
    /// <summary>Worth striking first.</summary>
    public static bool isCiblePrio(int num) => num is 4 or 9 or 10 or 20 or 26 or 33 or 36 or 37 or 43 or 45 or 64 or 65 or 67 or 69;

    /// <summary>Dangerous for those who strike with their hands.</summary>
    public static bool haveToStayFar(int num) => num is 7 or 24 or 43 or 49 or 58 or 64 or 66 or 68 or 69;

    /// <summary>Strikes that carry a power.</summary>
    public static bool isTapeurAvecPouvoir(int num) => num is 7 or 15 or 17 or 18 or 24 or 28 or 44 or 49 or 60;

    /// <summary>Too small for a lightning.</summary>
    public static bool isNotForZeus(int num) => num is 8 or 30 or 41 or 42;
}
