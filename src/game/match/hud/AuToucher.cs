namespace Pellomar.Game.Match.Hud;

/// <summary>Does something at the touch, before the finger is lifted.</summary>
public sealed class AuToucher(Action faire) : Component
{
    protected override void OnPointerDown() => faire();
}
