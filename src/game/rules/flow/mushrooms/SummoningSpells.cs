using Pellomar.Game.Params;

namespace Pellomar.Game.Flow;

/// <summary>A spell that calls fighters, one after the other.</summary>
public abstract class SummoningSpell<T> : Abs_Pouvoir<T> where T : ParamPouvoir
{
    /// <summary>Calls a fighter to each of these floors at every interval: at least once, however short the time.</summary>
    protected IEnumerator<Wait> InvocFruitLocal(int invocId, int invocLvl, float interval, float duration, params Floor[] floors)
    {
        for (var count = Math.Max(1, (int)(duration / interval)); count > 0; count--)
        {
            yield return Wait.For(interval);
            if (PartieController.Stop) yield break;

            foreach (var floor in floors) PartieController.Summon(invocId, invocLvl, IsMine, floor, x: 0);
        }
    }
}

public sealed class Spell_Invocateur : SummoningSpell<PouvoirInvocation>
{
    protected override void UseIt()
    {
        usingTime = ToSeconds(Power.duree);
        PouvoirSlot.Run(InvocFruitLocal(Power.fruit_id, Power.niv, ToSeconds(Power.frequence), usingTime, OwnFloor));
    }
}

public sealed class Spell_Dernierchance : SummoningSpell<PouvoirDerniereChance>
{
    protected override void UseIt()
    {
        var duration = ToSeconds(Power.duree);
        usingTime = Math.Max(3.5f, duration);
        PouvoirSlot.Run(InvocFruitLocal(Power.fruit_id, NIV, ToSeconds(Power.frequence), duration, Floor.bottom, Floor.up));
    }
}
