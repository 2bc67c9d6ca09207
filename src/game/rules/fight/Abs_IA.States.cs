using Pellomar.Game.Audio;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Session;

namespace Pellomar.Game.Fight;

// What a fighter does each frame. It only ever asks for another state; the match changes it.
public abstract partial class Abs_IA
{
    public enum State
    {
        None = 0,
        Walking = 1,
        Fighting = 2,
        Dying = 3,
        Loading_Attack = 4,
        Spawning = 6,
        waiting = 7,
    }

    /// <summary>Seconds after which the fighter's box is switched off and on, so that whoever stands inside enters it again.</summary>
    private const float _timerColliders = 0.2f;

    /// <summary>Its place on the lane while it changes floor. It walks on from there: never compare it exactly.</summary>
    private const float betweenFloors = -100;

    private State _etat;
    private float _timerUpdateColliders;
    private bool _spawned;
    private float _spawntime;

    /// <summary>Above 0 it may strike. While it spawns, the seconds since that began.</summary>
    protected float _timer;
    protected float LastAttackTime;
    protected Vector2 scaleInitial;

    /// <summary>The fighter has used its one change of floor.</summary>
    protected bool CantChangeAnymore;
    protected bool isJumping;

    /// <summary>The match is over, and it rests.</summary>
    public bool IsIdlingForEnd { get; private set; }

    /// <summary>Setting it asks for a change; see <see cref="ChangerEtatFruit"/> for the answer.</summary>
    public State Actual_State
    {
        get => _etat;
        set
        {
            if (value != _etat) MultiplayerEventsManager.SendChangeEtat(this, (int)value, Cible?.syncid ?? -1);
        }
    }

    /// <summary>The match has changed the state.</summary>
    public void ChangerEtatFruit(int state, Abs_IA? cible)
    {
        if (cible is not null) Cible = cible;
        doActual_State = (State)state;
    }

    protected State doActual_State
    {
        set
        {
            // The dead stay dead, whatever still reaches them.
            if (value == _etat || _etat == State.Dying || _anim is null || IsIdlingForEnd) return;

            _etat = value;
            pausedAnimation = null;
            switch (value)
            {
                case State.Walking: ChangeToWalking(); break;
                case State.Fighting: ChangeStateToFighting(); break;
                case State.Dying: ChangeToDying(); break;
                case State.Loading_Attack: ChangeToLoading_Attack(); break;
                case State.Spawning: ChangeToSpawning(); break;
                case State.waiting: ChangeToWaiting(); break;
            }
        }
    }

    protected virtual void ChangeToWalking()
    {
        if (isMorphed) ReceveSuper();
        Cible = null;
        View?.GestionAffichageBarreDeVie();
    }

    protected virtual void ChangeToSpawning() => Spawn();

    protected virtual void ChangeStateToFighting() => PlayAnimation(AnimationStates.Idle);

    protected virtual void ChangeToLoading_Attack()
    {
        _timer = -0.1f;
        if (isMorphed) ReceveSuper();
        PlayAnimation(AnimationStates.Idle);
    }

    protected virtual void ChangeToWaiting()
    {
        if (isMorphed) ReceveSuper();
        PlayAnimation(AnimationStates.Idle);
    }

    protected override void OnUpdate()
    {
        if (!DoneInit) return;

        if (_etat == State.Dying)
        {
            UpdateDying();
            return;
        }

        BehaviourFruit();
        if (DoneInit) _timersEtats();
    }

    protected virtual void BehaviourFruit()
    {
        if (PartieController.IDLEIAS && _etat != State.waiting)
        {
            ChangeToWaiting();
            return;
        }

        if (PartieController.StopAIS)
        {
            SetSpeedAnim(0);
            return;
        }

        if (Initialized) GestionEtats();
        if (IsIdlingForEnd)
        {
            if (_anim is not { Speed: 1 })
            {
                SetSpeedAnim(1);
                GoToFinalIdle();
            }

            return;
        }

        _timer += Time.Delta * SpeedFactor;
        _timerUpdateColliders += Time.Delta;
        switch (_etat)
        {
            case State.Walking: Walk(); break;
            case State.Fighting: UpdateFighting(); break;
            case State.Loading_Attack: UpdateLoading_Attack(); break;
            case State.Spawning: UpdateSpawning(); break;
            case State.waiting: UpdateWaiting(); break;
        }

        GestionSpeedAnim();
        if (_timerUpdateColliders > _timerColliders && _etat is State.Walking or State.Fighting or State.Loading_Attack or State.waiting)
            _refreshColliders();
        if (Cible is { } target && _etat is State.Loading_Attack or State.Fighting
            && (IsTower || isaerien || target.monFruit.Etage != monFruit.Etage))
            UpdatesEtatsAttaques();
    }

    private float SpeedFactor =>
        IsHeldStill ? 0 : (Raging ? PartieController.GetEffects(_isLeft).RageSpeed : 1) * (Rall ? _prctVitesseRall : 1);

    /// <summary>Each frame between its death and its return to the pool.</summary>
    protected virtual void UpdateDying() { }

    protected virtual void UpdateWaiting() => _setPosition();

    protected virtual void UpdateSpawning()
    {
        if (_timer > _spawntime) Actual_State = State.Walking;
    }

    protected virtual void UpdateLoading_Attack()
    {
        if (ShouldDropTarget)
        {
            PerteDeLaCible();
            return;
        }

        if (_timer > 0 && Time.Now > LastAttackTime + monFruit.attaque_fequence * (Raging ? 0.5f : 1)) Actual_State = State.Fighting;
        _setPosition();
    }

    protected virtual void UpdateFighting()
    {
        if (ShouldDropTarget || !CheckIfTargetTooNearAndNotSameStage)
        {
            PerteDeLaCible();
            return;
        }

        if (_timer > 0)
        {
            DistanceCalcules();
            StartStrike();
        }

        _setPosition();
    }

    /// <summary>The pause since the last blow is over: asks the match for the next one.</summary>
    protected virtual void StartStrike() => callFunctionFromServer(FighterAct.Strike);

    /// <summary>Nobody strikes a toad, and a toad strikes nobody; only healers stay with one.</summary>
    protected virtual bool ShouldDropTarget => CheckIfTargetNull || (Cible!.isCrapauted && !isHealer) || isCrapauted;

    protected virtual void Walk()
    {
        if (!canMove) return;

        PlayAnimation(AnimationStates.Walk);
        if (_distanceParcourue.X > 12.75f && PartieController.IsFirstLesson) TutoPopUp.sCallPopUpTP();
        if (_distanceParcourue.X > 13.5f && !CantRepositionne && !CantChangeAnymore && !isJumping && !CantSwappeEtage)
        {
            callFunctionFromServer(FighterAct.ChangeFloor);
            return;
        }

        if (_distanceParcourue.X < MaxParcours) _distanceParcourue.X += GetSpeed() * Time.Delta;
        _setPosition();
    }

    /// <summary>Lane units a second, here and now.</summary>
    private float GetSpeed()
    {
        var isLesson = Quillvexs_Client.type_de_partie == TypeDePartie.tutoriel;
        var wins = ModelJoueur.partie_gagne;
        if (isCrapauted || (_distanceParcourue.X > MaxDistanceOtherSide && (CantChangeAnymore || NotMyFloor))) return 0;

        var speed = monFruit.vitesse * SpeedFactor;
        if (wins == 1 && NumFruit == FruitNom.Raisinstrois && CantChangeAnymore) speed *= 0.65f;
        else if (isLesson && wins <= 2) speed *= 0.86f;
        if (PartieController.TimeSoonOver) speed *= 1.3f;
        if (PartieController.AccelereForTuto) speed *= PartieController.AccelereForTuto2 ? 1.2f : 1.5f;
        else if (wins == 1 && ModelJoueur.is_tuto) speed *= 1.2f;
        return _distanceParcourue.X > MaxParcours - 0.15f ? speed * 0.25f : speed;
    }

    /// <summary>Some die with life left: swallowed, won over, or sent off with the losers.</summary>
    private bool IsDead => monFruit.vie <= 0 || IsGone;

    /// <summary>Takes it from the end of one floor to the beginning of the other.</summary>
    private IEnumerator<Wait> ChangeEtage()
    {
        CantRepositionne = CantChangeAnymore = true;
        slide?.Kill();
        if (IsDead) yield break;

        if (MultiplayerEventsManager.IsGameServer && FloorFruit == (_isLeft ? Floor.up : Floor.bottom))
        {
            Die();
            yield break;
        }

        SoundManager.CallSound(_IDSon.ChangementEtage);
        DoUnSpawnEtage();
        yield return Wait.For(0.35f);
        if (IsDead) yield break;

        _distanceParcourue.X = betweenFloors;
        _setPosition(force: true);
        FloorFruit = FloorFruit.Other;
        yield return Wait.For(0.1f);
        if (IsDead) yield break;

        if (Cible is not null) PerteDeLaCible();
        _distanceParcourue.X = 0;
        MultiplayerEventsManager.SendInfosFruit(this);
        Repositionne();
        _setPosition(force: true);
        CantRepositionne = false;
        DoSpawnEtage();
    }

    protected virtual void DoUnSpawnEtage() => View?.PopunSide(arrives: false);

    protected virtual void DoSpawnEtage() => View?.PopunSide(arrives: true);

    /// <summary>The fighter rests from now on, whatever comes.</summary>
    public virtual void GoToFinalIdle()
    {
        IsIdlingForEnd = true;
        PlayAnimation(AnimationStates.Idle);
    }
}
