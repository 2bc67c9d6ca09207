namespace Pellomar.Game;

/// <summary>A power that is played like a fighter.</summary>
public abstract class Fruit_Cactus : Abs_IA
{
    public bool choix { get; set; }
}
