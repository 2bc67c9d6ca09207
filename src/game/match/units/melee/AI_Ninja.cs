using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Leaps towards the nearest enemy of its own height, also backwards.</summary>
public sealed class AI_Ninja : Fruit_Melee
{
    private const int saut = 127;
    private float timerJump;

    /// <summary>Seconds between two leaps.</summary>
    public float IntervalJump { get; init; } = 1.05f;
    public _IDSon SonSaut { get; init; } = _IDSon.SautNinja;

    protected override void Initafter()
    {
        timerJump = 0;
        CantBeMoved = false;
    }

    protected override void BehaviourFruit()
    {
        if (!Frozen && !Paralyzed) timerJump += Time.Delta;
        base.BehaviourFruit();
    }

    protected override void Walk()
    {
        base.Walk();
        if (!PartieController.Stop && timerJump > IntervalJump) callFunctionFromServer(saut, (int)PosDestination * 10, 0, 0, 0);
    }

    /// <summary>On the lane, as its own side counts.</summary>
    private float PosDestination
    {
        get
        {
            var (but, ecart) = (-1f, 1000f);
            foreach (var ia in ControllerCombat.Units(!_isLeft))
            {
                if (ia.isaerien != isaerien || ia.FloorFruit != FloorFruit || ia.isCrapauted) continue;

                var loin = Math.Abs(ia.GetDistanceXInverse - DistanceParcourueX);
                if (loin < ecart) (but, ecart) = (ia.GetDistanceXInverse, loin);
            }

            return but is >= 0 and <= TailleMap ? but : NotMyFloor ? 8 : TailleMap;
        }
    }

    public override void DoCallFunction(int id, int a, int b, int c, int d)
    {
        base.DoCallFunction(id, a, b, c, d);
        if (id == saut) DoJump(a / 10 < DistanceParcourueX ? -1.5f : 1.5f);
    }

    private void DoJump(float longueur)
    {
        timerJump = 0;
        if (CantBeMoved || CantRepositionne || Impuissant || PartieController.Stop) return;

        isJumping = CantBeMoved = true;
        SoundManager.CallSound(SonSaut, 0.32f);
        Joue(Gestes.Special);
        GlisserVers(Math.Clamp(DistanceParcourueX + longueur, 0, TailleMap), 0.55f).After(0.1f).Then(Atterrir);
    }

    private void Atterrir() => isJumping = CantBeMoved = false;

    private void DoStopJump()
    {
        if (!isJumping) return;

        this.KillTweens();
        Atterrir();
        Joue(Gestes.Repos);
    }

    protected override void GestionEffetParalyzed()
    {
        if (!isaerien) DoStopJump();
        base.GestionEffetParalyzed();
    }

    public override void DoRepulse(float prct, float multiplicateurSpeed, float dureetoadd)
    {
        DoStopJump();
        base.DoRepulse(prct, multiplicateurSpeed, dureetoadd);
    }

    protected override void HitCac()
    {
        if (Cible is not { IsTower: true } tour)
        {
            base.HitCac();
            return;
        }

        SonHitCac();
        tour.Hit((int)(Puissance * monFruit.Pouvoir<PouvoirNinja>().pourcent_reduc_tour / 100f), IDFrom: NumFruit);
    }
}
