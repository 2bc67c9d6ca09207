/*
 * Calls fighters through a routine that the slot runs while the match goes on. UseIt sets
 * usingTime and starts the routine, which waits, summons on each given lane and repeats.
 */
using Pellomar.Game.Params;

namespace Pellomar.Game.Flow;

/// <summary>A spell that calls fighters, one after the other.</summary>
public abstract class SummoningSpell<T> : Abs_Pouvoir<T> where T : ParamPouvoir
{
    /// <summary>At least one comes, however short the time.</summary>
    protected IEnumerator<Wait> InvocFruitLocal(int invocId, int invocLvl, float interval, float dure, params Floor[] lanes)
    {
        // The cast drops the fraction: 5 seconds at an interval of 2 give two rounds, 1 second
        // still gives one.
        for (var count = Math.Max(1, (int)(dure / interval)); count > 0; count--)
        {
            yield return Wait.For(interval);
            // The match may have ended during the wait.
            if (PartieController.Stop) yield break;

            foreach (var lane in lanes) PartieController.Summon(invocId, invocLvl, IsMine, lane, x: 0);
        }
    }
}

public sealed class Spell_Invocateur : SummoningSpell<PouvoirInvocation>
{
    protected override void UseIt()
    {
        usingTime = Secondes(Power.duree);
        PouvoirSlot.Run(InvocFruitLocal(Power.fruit_id, Power.niv, Secondes(Power.frequence), usingTime, OwnLane));
    }
}

public sealed class Spell_Dernierchance : SummoningSpell<PouvoirDerniereChance>
{
    protected override void UseIt()
    {
        var dure = Secondes(Power.duree);
        // Only the working state is stretched to 3.5 seconds; the number of rounds still follows
        // dure.
        usingTime = Math.Max(3.5f, dure);
        PouvoirSlot.Run(InvocFruitLocal(Power.fruit_id, NIV, Secondes(Power.frequence), dure, Floor.bottom, Floor.up));
    }
}
