/*
 * Keeps the ids of enemies that touch the fighter and makes it wait while they hold it up. Trigger
 * entries add ids; GestionBloqueurs, run from _refreshColliders, has them pruned and counted, then
 * lets AttendreSi switch between walking and waiting. Without a Blocage rule nothing is noted or
 * counted.
 */
namespace Pellomar.Game.Match.Fight;

// Who stands in its way: enemies are noted when they touch it, and forgotten when they have gone.
public abstract partial class Abs_IA
{
    private readonly List<int> ID_Blockers = [];

    /// <summary>Null for those whom nobody holds up.</summary>
    public Blocage? Bloqueurs { get; set; }

    /// <summary>How many blockers the last count found.</summary>
    protected int nbcoll { get; private set; }

    protected override void OnTriggerEnter(Collider other) => NoterBloqueur(other);

    protected void NoterBloqueur(Collider other)
    {
        if (Bloqueurs is not { } regle || !Initialized || _etat is State.None || (_etat is State.Spawning && !regle.DesLeSpawn)) return;
        if (other.Tag == Owner.Tag || FruitDe(other) is not { isCrapauted: false } ia || !EstPres(ia, regle)) return;

        if (ia.IsTower && regle.SaufLesTours) return;

        var bloque = regle.ParTous || !Helpers_Getters_Fruits.isNotFruitBloquant(ia.NumFruit);
        if (bloque && !ID_Blockers.Contains(ia.syncid)) ID_Blockers.Add(ia.syncid);
    }

    protected int CompterBloqueurs()
    {
        nbcoll = 0;
        if (Bloqueurs is not { } regle || ID_Blockers.Count == 0) return 0;

        // Removal touches the id list, not the units being looped over. An enemy no longer among
        // Units keeps its id here, so the next loop filters again.
        foreach (var ia in ControllerCombat.Units(!_isLeft))
            if (!EstPres(ia, regle) || (ia.isCrapauted && !regle.CrapaudsRestent)) ID_Blockers.Remove(ia.syncid);

        foreach (var id in ID_Blockers)
            if (ControllerCombat.HasThisKey(id, _isLeft, FloorFruit)) nbcoll++;
        return nbcoll;
    }

    private bool EstPres(Abs_IA ia, Blocage regle) => Vector2.Distance(ia.Owner.WorldPosition, Owner.WorldPosition) <= regle.TolBloq;

    private void GestionBloqueurs()
    {
        if (Bloqueurs is not { } regle) return;

        var bloque = CompterBloqueurs() > 0 || (regle.GardeSesDistances && HasEnnemyInRangeForInvocateurs);
        // With Compte set, nbcoll is refreshed but the state stays as it is.
        if (regle.Compte) return;

        // Has to precede AttendreSi, which ends the waiting state tested here.
        if (!bloque && _etat == State.waiting) ID_Blockers.Clear();
        AttendreSi(bloque);
    }

    private void OublierBloqueurs()
    {
        ID_Blockers.Clear();
        nbcoll = 0;
    }
}
