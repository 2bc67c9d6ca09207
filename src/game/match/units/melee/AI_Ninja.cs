/*
 * A shooter that leaps at intervals while it walks. Walk sends the leap through
 * callFunctionFromServer, DoCallFunction picks the direction, and DoJump glides it along the lane
 * until Atterrir. isJumping and CantBeMoved are set together for the leap and must be released
 * together, which is why landing, stun, push and change of floor all go through Atterrir.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;

namespace Pellomar.Game.Match.Units;

/// <summary>Leaps towards the nearest enemy of its own height, even backwards.</summary>
public sealed class AI_Ninja : Fruit_Distance_Degats_Inverse
{
    public const float Elan = 0.1f, DureeJump = 0.55f;

    private const float longueur = 1.5f;

    private float timerJump;
    private Motion? bond;

    /// <summary>Seconds between two leaps.</summary>
    public required float IntervalJump { get; init; }
    public required UnSon SonSaut { get; init; }

    /// <summary>The share of its leaps that is heard.</summary>
    public float ChanceDuSon { get; init; } = 1;

    protected override bool TientSonGeste => isJumping;

    protected override void Initafter()
    {
        timerJump = 0;
        CantBeMoved = false;
    }

    protected override void BehaviourFruit()
    {
        // Frost and stun stop the clock, so they put off the next leap.
        if (!Frozen && !Paralyzed) timerJump += Time.Delta;
        base.BehaviourFruit();
    }

    protected override void Walk()
    {
        base.Walk();
        // The destination is cut to a whole number and sent times ten: 7.8 goes as 70 and is read
        // back as 7, so a fighter at 9 leaps backwards.
        if (!PartieController.Stop && timerJump > IntervalJump) callFunctionFromServer(FighterAct.Leap, (int)PosDestination * 10, 0, 0, 0);
    }

    public override void DoCallFunction(FighterAct id, int a, int b, int c, int d)
    {
        base.DoCallFunction(id, a, b, c, d);
        if (id == FighterAct.Leap) DoJump(enArriere: a / 10 < DistanceParcourueX);
    }

    private void DoJump(bool enArriere)
    {
        // Reset before the checks: a leap that is refused costs a whole interval.
        timerJump = 0;
        if (CantBeMoved || CantRepositionne || Impuissant || isJumping || PartieController.Stop) return;

        isJumping = true;
        CantBeMoved = true;
        // Kept on the lane: a backward leap from 0.6 ends at 0.
        var arrivee = Math.Clamp(DistanceParcourueX + (enArriere ? -longueur : longueur), 0, TailleMap);
        bond = GlisserVers(arrivee, DureeJump).After(Elan).Then(Atterrir);
        if (VisualRandom.Unit < ChanceDuSon) SoundManager.CallSound(SonSaut);
        _anim?.Restart(enArriere ? Gestes.SautArriere : Gestes.SautAvant);
    }

    private void Atterrir()
    {
        isJumping = false;
        CantBeMoved = false;
        // Frost has stopped its somersault, not its leap.
        if (Frozen) _anim?.Cut(Gestes.Repos);
    }

    protected override void DoUnSpawnEtage()
    {
        Atterrir();
        base.DoUnSpawnEtage();
    }

    private void DoStopJump()
    {
        // The glide must end first, or it would go on moving a fighter that counts as landed.
        bond?.Kill();
        Atterrir();
        _anim?.Cut(Gestes.Repos);
    }

    protected override void GestionEffetParalyzed()
    {
        // On foot only the leap is broken off; the base effect is for flyers.
        if (isaerien) base.GestionEffetParalyzed();
        else DoStopJump();
    }

    public override void DoRepulse(float prct, float multiplicateurSpeed, float dureetoadd)
    {
        DoStopJump();
        base.DoRepulse(prct, multiplicateurSpeed, dureetoadd);
    }
}
