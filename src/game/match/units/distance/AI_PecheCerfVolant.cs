namespace Pellomar.Game.Match.Units;

/// <summary>Shoots from high above, farther than others keep a target.</summary>
public sealed class AI_PecheCerfVolant : Fruit_Distance
{
    protected override void DistanceCalcules()
    {
        if (Cible is not null && Math.Abs(Cible.WorldX - WorldX) > monFruit.attaque_distance + (Cible.IsTower ? 4.5f : 3.25f))
            PerteDeLaCible();
    }

    protected override (float Rayon, bool ParTous)? Arret => (1.5f, true);
}
