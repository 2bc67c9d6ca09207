/*
 * Spells that bring fighters in at a steady interval. Each UseIt sets usingTime and starts
 * InvocFruitLocal as a routine on the slot, so the calls go on after UseIt has returned. The
 * routine ends when its count is used up or the match stops.
 */
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Flow;

/// <summary>A spell that calls fighters, one after the other.</summary>
public abstract class SortDAppel<T> : Abs_Pouvoir<T> where T : ParamPouvoir
{
    /// <summary>At least one comes, however short the time.</summary>
    protected IEnumerator<Wait> InvocFruitLocal(int invocId, int invocLvl, float frequence, float dure, params Floor[] voies)
    {
        // 7 seconds at an interval of 2 give 3 rounds, at 2, 4 and 6; the fraction is cut off.
        // Each round calls one fighter per lane.
        for (var quantite = Math.Max(1, (int)(dure / frequence)); quantite > 0; quantite--)
        {
            yield return Wait.For(frequence);
            if (PartieController.Stop) yield break;

            foreach (var voie in voies) PartieController.Appeler(invocId, invocLvl, Moi, voie, posx: 0);
        }
    }
}

public sealed class Spell_Invocateur : SortDAppel<PouvoirInvocation>
{
    protected override void UseIt()
    {
        usingTime = Secondes(Pouvoir.duree);
        PouvoirSlot.Run(InvocFruitLocal(Pouvoir.fruit_id, Pouvoir.niv, Secondes(Pouvoir.frequence), usingTime, SaVoie));
    }
}

public sealed class Spell_Dernierchance : SortDAppel<PouvoirDerniereChance>
{
    protected override void UseIt()
    {
        var dure = Secondes(Pouvoir.duree);
        // Only the shown time is raised to 3.5 seconds; the routine gets the real length, so the
        // number of fighters does not grow.
        usingTime = Math.Max(3.5f, dure);
        PouvoirSlot.Run(InvocFruitLocal(Pouvoir.fruit_id, NIV, Secondes(Pouvoir.frequence), dure, Floor.bottom, Floor.up));
    }
}
