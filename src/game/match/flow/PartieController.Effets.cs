namespace Pellomar.Game;

// What each side feels: rage, invisibility, invincibility.
public sealed partial class PartieController
{
    public static EffetsDeCamp EffetsJ1 { get; } = new();
    public static EffetsDeCamp EffetsJ2 { get; } = new();

    public static EffetsDeCamp Effets(bool isleft) => isleft ? EffetsJ1 : EffetsJ2;

    public static float Enrage { get => EffetsJ1.Rage; set => EffetsJ1.Rage = value; }
    public static float EnrageJ2 { get => EffetsJ2.Rage; set => EffetsJ2.Rage = value; }
    public static float Invisi { get => EffetsJ1.Invisibilite; set => EffetsJ1.Invisibilite = value; }
    public static float InvisiJ2 { get => EffetsJ2.Invisibilite; set => EffetsJ2.Invisibilite = value; }
    public static float Invinci { get => EffetsJ1.Invincibilite; set => EffetsJ1.Invincibilite = value; }
    public static float InvinciJ2 { get => EffetsJ2.Invincibilite; set => EffetsJ2.Invincibilite = value; }
}
