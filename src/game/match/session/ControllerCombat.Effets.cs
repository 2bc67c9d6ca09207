using System.Numerics;

namespace Pellomar.Game;

public sealed partial class ControllerCombat
{
    public static void PopunPouf(Vector2 pos, float scale) { }
    private static class Effets { public static void Explosion(bool side) => _ = side; }
}
