namespace Pellomar.Game.Hud;

/// <summary>Does something at the touch, before the finger is lifted.</summary>
public sealed class OnTouch(Action act) : Component
{
    protected override void OnPointerDown() => act();
}
