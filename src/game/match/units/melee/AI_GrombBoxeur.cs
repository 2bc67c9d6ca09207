namespace Pellomar.Game.Match.Units;

/// <summary>Stuns every enemy that touches it, once a fight.</summary>
public sealed class AI_GrombBoxeur : Fruit_Melee
{
    private readonly List<int> idshit = [];

    protected override void Initafter() => idshit.Clear();

    protected override void Walk()
    {
        idshit.Clear();
        base.Walk();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (Initialized && !Impuissant && other.Tag != Owner.Tag && FruitDe(other) is { IsTower: false } ia
            && ia.NumFruit != NumFruit && ia.FloorFruit == FloorFruit && !idshit.Contains(ia.syncid))
        {
            idshit.Add(ia.syncid);
            ia.Hit(0, parEclair, niveauDeFruit);
        }

        PrendreAuContact(other, naissant: true);
    }
}
