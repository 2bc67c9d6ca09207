using Pellomar.Game.Audio;
using Pellomar.Game.Flow;
using Pellomar.Game.Session;

namespace Pellomar.Game.Fight;

// The blow, and the animation that leads to it.
public abstract partial class Abs_IA
{
    /// <summary>
    /// The pause between two strikes counts from the blow, not from the start: after an interrupted strike, the next may follow at once.
    /// </summary>
    public bool HasCooldownFromHit { get; init; }

    private (string State, float Moment)? pausedAnimation;

    // Its animation has been stopped for frost, or for a stun.
    protected bool _isFrozen;
    protected bool _isParalyzed;

    /// <summary>The fighter is in the middle of a gesture of its own, which walking and resting must not cut.</summary>
    protected virtual bool IsAnimationLocked => false;

    /// <summary>Plays a state, if its animation has one of that name and is free.</summary>
    protected void PlayAnimation(string state)
    {
        if (!IsAnimationLocked && _anim is { } anim && anim.Has(state)) anim.Play(state);
    }

    /// <summary>Starts a strike. The harm is done only when the animation comes to <see cref="HitEnnemy"/>.</summary>
    protected virtual void Attack()
    {
        if (_anim is null or { State: "" }) return;

        _timer = -monFruit.attaque_fequence;
        if (!HasCooldownFromHit) LastAttackTime = Time.Now;
        _anim.Restart(AnimationStates.Strike);
    }

    /// <summary>The moment of the blow, called by the strike's animation.</summary>
    public virtual void HitEnnemy()
    {
        if (!Initialized) return;

        if (Cible is null || Cible.FloorFruit != FloorFruit || isBeingAspired)
        {
            PerteDeLaCible();
            return;
        }

        if (HasCooldownFromHit) LastAttackTime = Time.Now;
        if (_isDistance) sendLanceProjectile();
        else HitCac();
    }

    protected void sendLanceProjectile() => MultiplayerEventsManager.SendLanceProjectile(this);

    /// <summary>Fires a shot, under the number that the match has given it.</summary>
    public virtual void LanceProjectile(int id) { }

    protected virtual void HitCac()
    {
        if (Cible is null) return;

        SonHitCac();
        Cible.Hit(Puissance, IDFrom: NumFruit);
    }

    protected virtual void SonHitCac() => SoundManager.CallSound(SoundManager.GetHitRandom());

    /// <summary>Turns weapons towards a target of another height.</summary>
    protected virtual void UpdatesEtatsAttaques() { }

    protected virtual void SetSpeedAnim(float speed)
    {
        if (_anim is not null) _anim.Speed = speed;
    }

    /// <summary>Frost and stuns stop the animation, which goes on where it stood. Flyers keep beating their wings.</summary>
    protected virtual void GestionSpeedAnim()
    {
        if (!IsTower && Frozen) FreezeAnim();
        else if (!IsTower && IsHeldStill) ParalyzedAnim();
        else ReleaseAnimation();
    }

    private void FreezeAnim()
    {
        if (!isaerien) SetSpeedAnim(0);
        if (!_isFrozen) GestionEffetFroid();
        _isFrozen = true;
    }

    private void ParalyzedAnim()
    {
        if (!isaerien) SetSpeedAnim(0);
        if (!_isParalyzed) GestionEffetParalyzed();
        _isParalyzed = true;
    }

    private void ReleaseAnimation()
    {
        if (_isFrozen || _isParalyzed) RetourLastState();
        _isFrozen = _isParalyzed = false;
        SetSpeedAnim((Raging ? PartieController.GetEffects(_isLeft).RageFrequency : 1) * (Rall ? _prctFrequenceRall : 1));
    }

    protected virtual void GestionEffetFroid()
    {
        PerteDeLaCible();
        GetLastAnimAndNormalizedTime();
    }

    protected virtual void GestionEffetParalyzed() => GetLastAnimAndNormalizedTime();

    protected virtual void GetLastAnimAndNormalizedTime()
    {
        // A flyer's strike goes on meanwhile: taken up again, it would land twice.
        if (!isaerien && _anim is { State: not "" }) pausedAnimation = (_anim.State, GetResumePoint(_anim.Progress));
    }

    /// <summary>Where an animation that was stopped at <paramref name="moment"/> goes on; both are shares of its length.</summary>
    protected virtual float GetResumePoint(float moment) => moment;

    protected virtual void RetourLastState()
    {
        // A gesture of its own needs no restart: it still stands where it was stopped, or has begun since.
        if (pausedAnimation is { } held && !IsAnimationLocked) _anim?.Restart(held.State, held.Moment);
        pausedAnimation = null;
    }
}
