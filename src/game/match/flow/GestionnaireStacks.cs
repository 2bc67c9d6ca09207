/*
 * Answers a price of 0 whatever the player, card or discount, while the other hand operations
 * return at once and leave all state as it was.
 */
namespace Pellomar.Game;

/// <summary>The player's hand.</summary>
public static class GestionnaireStacks
{
    public static int GetstackPrice((bool, int) joueur, int id, bool discount) => 0;
    public static void LanceStack(int idStack, bool QuelJoueur, int numj, int IDAction, bool choixJoueur, int Posx, Floor floor, bool local) { }
    public static void DoPopStackFini() { }
    public static void UpdateJaugesStacks() { }
    public static void CheckOtherStacks() { }
    public static void UpdateAmountStacks() { }
    public static void StartPartie() { }
}
