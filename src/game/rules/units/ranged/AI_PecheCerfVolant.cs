/*
 * Widens the distance at which a target is let go, more so for towers.
 */
namespace Pellomar.Game.Units;

/// <summary>Shoots from high above, farther than others keep a target.</summary>
public sealed class AI_PecheCerfVolant : Fruit_Distance_Degats
{
    public AI_PecheCerfVolant() => BlockingRule = new(TolBloq: 1.5f) { CanAllBlock = true, CanToadsBlock = true };

    protected override void DistanceCalcules()
    {
        if (Cible is null) return;

        // With _isDistance and attaque_distance 6, a fighter is kept up to 9.25 and a tower up to
        // 10.5.
        var range = _isDistance ? monFruit.attaque_distance + (Cible.IsTower ? 4.5f : 3.25f) : Cible.IsTower ? 3.5f : 2.5f;
        if (Math.Abs(Cible.WorldX - WorldX) > range) PerteDeLaCible();
    }
}
