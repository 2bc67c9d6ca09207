namespace Pellomar.Game.Match.Flow;

// What each side feels: rage, invisibility and invincibility.
public sealed partial class PartieController
{
    public static EffetsDeCamp EffetsJ1 { get; } = new();
    public static EffetsDeCamp EffetsJ2 { get; } = new();

    public static EffetsDeCamp Effets(bool isleft) => isleft ? EffetsJ1 : EffetsJ2;
}
