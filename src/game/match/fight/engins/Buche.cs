/*
 * Waits at its end of the lane until DoMove sets CanMove, then rolls on, striking each enemy on
 * foot once, until its time runs out.
 */
using Pellomar.Game.Audio;

namespace Pellomar.Game.Match.Fight;

/// <summary>Rolls over its floor, hurts all on foot and pushes them back.</summary>
public sealed class Buche : Passage
{
    private static readonly Clip apparition = new("apparition", 0.5f)
    {
        { 0.4f, static it => it.Get<CallDaddyFunc>()?.Rota() },
        { 0.9f, static it => it.Get<CallDaddyFunc>()?.GotoDaddy() },
    };

    private bool CanMove;

    public int PrctTerre { get; init; }

    protected override void OnStart()
    {
        Placer(-Bout - 0.5f, 0.25f);
        // Grandir grows towards the scale it finds, so Placer must have set it first.
        Grandir();
        Owner.Add(new CallDaddyFunc(this));
        Jouer(apparition);
        Owner.Destroy(after: 12.5f);
    }

    public void DoMove()
    {
        CanMove = true;
        SoundManager.CallSound(_IDSon.BucheMove, 0.6f);
    }

    protected override void OnUpdate()
    {
        if (CanMove) Avancer(Speed);
        Rencontrer(Owner.WorldPosition, new(0.45f, 1));
    }

    protected override bool AttaqueCible(Abs_IA ia)
    {
        // False keeps a flyer out of the list of those already met, so it is tested again on later
        // frames.
        if (ia.isaerien) return false;

        ia.Frapper(Puissance, ControllerCombat.PourcentTour_Buche);
        // Units that can't be moved still take the damage above.
        if (!ia.CantBeMoved) ia.DoMeGo(PrctTerre, Speed * 0.6f, 0);
        return true;
    }
}
