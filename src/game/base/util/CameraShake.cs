namespace Pellomar.Game.Util;

public static class CameraShake
{
    /// <summary>Shakes the camera, for blows that the whole field feels.</summary>
    public static void DoShakeCamera(float duration = 0.35f, float intens = 0.04f) => Camera.Main?.Shake(duration, intens);
}
