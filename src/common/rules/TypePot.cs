/*
 * Numbers the kinds of pot; NumberBounds refuses a "pot_type" above RARE_POT.
 */
namespace Pellomar.Common;

public enum TypePot
{
    NONE,
    FREE_POT,
    STARY_POT,
    EARTHEN_POT,
    GOLDEN_POT,
    GIANT_POT,
    LEGENDARY_POT,
    GOLDEN_LEGENDARY_POT,
    MUSHROOM_POT,
    CLUBS_POT,
    CHAMPION_POT,
    RARE_POT,
}
