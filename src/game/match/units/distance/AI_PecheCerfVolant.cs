/*
 * A shooter that replaces the usual check for losing a target with wider limits, measured along
 * the lane only.
 */
namespace Pellomar.Game.Match.Units;

/// <summary>Shoots from high above, farther than others keep a target.</summary>
public sealed class AI_PecheCerfVolant : Fruit_Distance_Degats
{
    public AI_PecheCerfVolant() => Bloqueurs = new(TolBloq: 1.5f) { ParTous = true, CrapaudsRestent = true };

    protected override void DistanceCalcules()
    {
        if (Cible is null) return;

        // With _isDistance and a reach of 6, a tower is kept up to 10.5, others up to 9.25.
        var portee = _isDistance ? monFruit.attaque_distance + (Cible.IsTower ? 4.5f : 3.25f) : Cible.IsTower ? 3.5f : 2.5f;
        if (Math.Abs(Cible.WorldX - WorldX) > portee) PerteDeLaCible();
    }
}
