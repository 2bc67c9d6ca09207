namespace Pellomar.Game.Util;

public static class Secousse
{
    /// <summary>For blows that the whole field feels.</summary>
    public static void DoShakeCamera(float duree = 0.35f, float intens = 0.04f) => Camera.Main?.Shake(duree, intens);
}
