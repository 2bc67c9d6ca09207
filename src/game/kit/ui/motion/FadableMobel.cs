namespace Pellomar.Game.Ui;

/// <summary>
/// A component that must know how far a <see cref="FadeObjectInOut"/> above it has faded. Its own drawings fade with their branch anyway.
/// </summary>
public class FadableMobel : Component
{
    public float alpha => Owner.GetAbove<FadeObjectInOut>()?.alphaActu ?? 1;
}
