/*
 * Offers a ResetGame whose body is empty: calling it changes nothing.
 */
namespace Pellomar.Game;

public static class GameController
{
    public static void ResetGame() { }
}
