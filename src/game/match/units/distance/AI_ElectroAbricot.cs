using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Units;

/// <summary>Its lightning is there at once, and stuns.</summary>
public sealed class AI_ElectroAbricot : Fruit_Distance
{
    public override void LanceProjectile(int id)
    {
        if (Cible is not { } cible) return;

        SoundManager.CallSound(_IDSon.ImpactEclair);
        Vue?.Eclair(cible);
        cible.Vue?.PopMomoOnMe(KindOfMomoma.Zit);
        cible.Hit(Puissance, monFruit.pouvoir!.num, niveauDeFruit, -1, NumFruit);
    }
}
