namespace Pellomar.Game.Flow;

// What each side feels: rage, invisibility and invincibility.
public sealed partial class PartieController
{
    public static TeamEffects EffectsJ1 { get; } = new();
    public static TeamEffects EffectsJ2 { get; } = new();

    public static TeamEffects GetEffects(bool isleft) => isleft ? EffectsJ1 : EffectsJ2;
}
