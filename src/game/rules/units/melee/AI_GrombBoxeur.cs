/*
 * Gives each touched enemy one zero-damage petit_eclair hit, and keeps its syncid so that further
 * touches do nothing until the list is emptied.
 */
using static Pellomar.Game.Params.ParamPouvoir;

namespace Pellomar.Game.Units;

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
        // Each call while it walks forgets those already stunned, so the same enemy can be stunned
        // again at the next meeting.
        idshit.Clear();
        base.Walk();
    }

    public override void Touch(Collider other)
    {
        if (!IsIncapacitated && GetTouchedEnemy(other, canBeSpawning: true) is { IsTower: false, NumFruit: not FruitNom.Pastequeboxeur } unit
            && !idshit.Contains(unit.syncid))
        {
            idshit.Add(unit.syncid);
            unit.Hit(0, (int)TypePouvoir.petit_eclair, noLevel);
        }

        base.Touch(other);
    }
}
