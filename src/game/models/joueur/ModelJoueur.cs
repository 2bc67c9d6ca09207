/*
 * Holds the player's id and arena as static, freely writable fields.
 */
namespace Pellomar.Game;

public static partial class ModelJoueur
{
    public static int IDJoueur;
    public static int arene;
}
