/*
 * OnStart places the log and plays its entrance, whose steps go through CallDaddyFunc to spin it
 * and then call DoMove; only then does OnUpdate roll it, though it strikes enemies from the start.
 */
using Pellomar.Game.Audio;

namespace Pellomar.Game.Fight;

/// <summary>Rolls over its floor, hurts all on foot and pushes them back.</summary>
public sealed class Buche : Hazard
{
    private static readonly Clip entrance = new("entrance", 0.5f)
    {
        { 0.4f, static it => it.Get<CallDaddyFunc>()?.Rota() },
        { 0.9f, static it => it.Get<CallDaddyFunc>()?.GotoDaddy() },
    };

    private bool CanMove;

    public int PrctTerre { get; init; }

    protected override void OnStart()
    {
        PutOnFloor(-HalfMap - 0.5f, 0.25f);
        // Grow takes the present scale as its goal, so PutOnFloor must have set it first.
        Grow();
        Owner.Add(new CallDaddyFunc(this));
        Play(entrance);
        Owner.Destroy(after: 12.5f);
    }

    public void DoMove()
    {
        CanMove = true;
        SoundManager.CallSound(_IDSon.BucheMove, 0.6f);
    }

    protected override void OnUpdate()
    {
        if (CanMove) Advance(Speed);
        AttackInBox(Owner.WorldPosition, new(0.45f, 1));
    }

    protected override bool AttaqueCible(Abs_IA ia)
    {
        if (ia.isaerien) return false;

        ia.TakeBlow(Puissance, ControllerCombat.PourcentTour_Buche);
        // Those who can't be moved are still hurt and count as met.
        if (!ia.CantBeMoved) ia.DoMeGo(PrctTerre, Speed * 0.6f, 0);
        return true;
    }
}
