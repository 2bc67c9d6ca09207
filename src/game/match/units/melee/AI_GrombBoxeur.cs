/*
 * A melee fighter that adds a stun to its ordinary touch. Toucher notes each victim's syncid so
 * that repeated contact does not stun again, and walking on empties the list.
 */
using static Pellomar.Game.Params.ParamPouvoir;

namespace Pellomar.Game.Match.Units;

/// <summary>Stuns every enemy that touches it, once a fight.</summary>
public sealed class AI_GrombBoxeur : Fruit_Melee
{
    private readonly List<int> idshit = [];

    protected override void Initafter()
    {
        base.Initafter();
        idshit.Clear();
    }

    protected override void Walk()
    {
        idshit.Clear();
        base.Walk();
    }

    public override void Toucher(Collider other)
    {
        if (!Impuissant && EnnemiTouche(other, naissant: true) is { IsTower: false, NumFruit: not FruitNom.Pastequeboxeur } ia
            && !idshit.Contains(ia.syncid))
        {
            idshit.Add(ia.syncid);
            // Zero damage: only the power acts, at this fruit's level.
            ia.Hit(0, (int)TypePouvoir.petit_eclair, niveauDeFruit);
        }

        base.Toucher(other);
    }
}
