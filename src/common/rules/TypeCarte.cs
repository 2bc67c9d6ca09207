namespace Pellomar.Common;

/// <summary>The rarity of a card.</summary>
public enum TypeCarte { COMMON = 1, RARE, LEGENDARY, CHAMPIGNON, NON_INVOQUEE }
