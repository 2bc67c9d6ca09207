/*
 * Gives names to the card numbers, which run from 1 to 19 without a gap, so a loop from 1 through
 * Last meets each card once.
 */
namespace Pellomar.Common;

/// <summary>The mushrooms' cards by name.</summary>
public static class ChampiNom
{
    public const int rage = 1;
    public const int boostnectar = 2;
    public const int Toxique = 3;
    public const int Zeus = 4;
    public const int eclair = 5;
    public const int rallenti = 6;
    public const int discount = 7;
    public const int gelunit = 8;
    public const int gelnectar = 9;
    public const int tornade = 10;
    public const int cactusboule = 11;
    public const int invincible = 12;
    public const int docteur = 13;
    public const int superhero = 14;
    public const int OVNI = 15;
    public const int bombe = 16;
    public const int cerise = 17;
    public const int infirmier = 18;
    /// <summary>
    /// Last is an alias of this constant: a card with a higher number must take its place there.
    /// </summary>
    public const int poseurmine = 19;

    /// <summary>The highest number.</summary>
    public const int Last = poseurmine;
}
