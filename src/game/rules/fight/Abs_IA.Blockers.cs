/*
 * Turns contacts with enemies into waiting or walking, as far as BlockingRule allows. NoteBlocker
 * collects sync ids on touch, CountBlockers drops those that are too far or have become toads and
 * counts the rest, and HandleBlockers passes the result to WaitIf. Without a rule nothing is noted
 * or counted.
 */
namespace Pellomar.Game.Fight;

// Who stands in its way: enemies are noted when they touch it, and forgotten when they have gone.
public abstract partial class Abs_IA
{
    private readonly List<int> ID_Blockers = [];

    /// <summary>How enemies hold the fighter up; null when none of them can.</summary>
    public BlockingRule? BlockingRule { get; set; }

    /// <summary>How many blockers the last count found.</summary>
    protected int nbcoll { get; private set; }

    protected override void OnTriggerEnter(Collider other) => NoteBlocker(other);

    protected void NoteBlocker(Collider other)
    {
        if (BlockingRule is not { } rule || !Initialized || _etat is State.None || (_etat is State.Spawning && !rule.IsActiveAtSpawn)) return;
        // A toad is not noted on touch even if CanToadsBlock is set; that flag only keeps a unit
        // that became one afterwards.
        if (other.Tag == Owner.Tag || FruitOf(other) is not { isCrapauted: false } unit || !IsNear(unit, rule)) return;

        if (unit.IsTower && rule.ShouldSkipTowers) return;

        var isBlocked = rule.CanAllBlock || !Helpers_Getters_Fruits.isNotFruitBloquant(unit.NumFruit);
        if (isBlocked && !ID_Blockers.Contains(unit.syncid)) ID_Blockers.Add(unit.syncid);
    }

    protected int CountBlockers()
    {
        nbcoll = 0;
        if (BlockingRule is not { } rule || ID_Blockers.Count == 0) return 0;

        foreach (var unit in ControllerCombat.Units(!_isLeft))
            if (!IsNear(unit, rule) || (unit.isCrapauted && !rule.CanToadsBlock)) ID_Blockers.Remove(unit.syncid);

        // An id stays listed when its unit was missing from the loop above, so presence is checked
        // before it counts.
        foreach (var id in ID_Blockers)
            if (ControllerCombat.HasThisKey(id, _isLeft, FloorFruit)) nbcoll++;
        return nbcoll;
    }

    private bool IsNear(Abs_IA unit, BlockingRule rule) => Vector2.Distance(unit.Owner.WorldPosition, Owner.WorldPosition) <= rule.TolBloq;

    private void HandleBlockers()
    {
        if (BlockingRule is not { } rule) return;

        var isBlocked = CountBlockers() > 0 || (rule.ShouldKeepDistance && HasEnnemyInRangeForInvocateurs);
        // The count has already refreshed nbcoll by now; a count-only rule leaves the walking
        // state untouched.
        if (rule.IsCountOnly) return;

        if (!isBlocked && _etat == State.waiting) ID_Blockers.Clear();
        WaitIf(isBlocked);
    }

    private void ForgetBlockers()
    {
        ID_Blockers.Clear();
        nbcoll = 0;
    }
}
