using Pellomar.Game.Audio;

namespace Pellomar.Game.Match.Fight;

/// <summary>Rolls over its floor, hurts all on foot and pushes them back.</summary>
public sealed class Buche : Passage
{
    private float reste = 12.5f;

    public int PrctTerre { get; init; }

    protected override void OnStart()
    {
        Placer(-Sens * (Abs_IA.TailleMap / 2 + 0.5f), 0.25f);
        SoundManager.CallSound(_IDSon.BucheMove, 0.6f);
    }

    protected override void OnUpdate()
    {
        Owner.X += Sens * Speed * Time.Delta;
        Rencontrer(Owner.WorldPosition, new(0.9f, 1.5f));
        reste -= Time.Delta;
        if (reste <= 0 || Math.Abs(Owner.X) > 12) Owner.Destroy();
    }

    protected override bool Rencontre(Abs_IA ia)
    {
        if (ia.isaerien) return false;

        ia.Frapper(Puissance, ControllerCombat.PourcentTour_Buche);
        if (!ia.CantBeMoved) ia.DoMeGo(PrctTerre, Speed * 0.6f, 0);
        return true;
    }
}
