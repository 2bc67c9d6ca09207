namespace Pellomar.Game;

/// <summary>One of the places from which mushroom powers are cast.</summary>
public class SlotSpell : SyncableMobel
{
    public void StartPartie() { }
    public void LancerPouvoir(int pouvoirID, int pouvoirNiv, double delai, Floor floor, float lastUsed) { }
}
