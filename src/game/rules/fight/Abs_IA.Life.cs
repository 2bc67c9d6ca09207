using Pellomar.Game.Audio;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Game.Fight;

// From the pool to the field and back.
public abstract partial class Abs_IA
{
    /// <summary>Where the dead wait before they go back to the pool. They all touch there, and nothing may come of it.</summary>
    private static readonly Vector2 outOfSight = new(10000, 10000);

    /// <summary>The fighter is on the field, alive or dying.</summary>
    protected bool DoneInit { get; private set; }

    /// <summary>Its place must not follow the lane now: it jumps, or changes floor.</summary>
    public bool CantRepositionne { get; set; }

    /// <summary>Puts it on the field. Called again in the same life, it only lets the fighter appear: the model is ignored.</summary>
    /// <param name="canSpawn">False: its shape is there, but it waits for <see cref="Release"/>.</param>
    /// <param name="vieactu">Above 0: the damage it has already taken, plus 1.</param>
    /// <param name="typeFruit">1: it has been transformed.</param>
    public virtual void Init(
        ModelFruit monfruit, int player, float spawntime, float posx, float posy, int idg, bool canSpawn, Floor etage,
        int vieactu = -1, int typeFruit = 0, int coutnectar = -1)
    {
        if (DoneInit)
        {
            Appear(canSpawn, spawntime, coutnectar);
            return;
        }

        StopRoutines();
        box ??= Get<Collider>();
        _anim ??= Get<Animator>();
        View ??= Get<IFruitView>();
        DoneInit = true;
        Initialized = canSpawn;
        SpecialPop(ref posx, ref posy);

        monFruit = monfruit;
        Player = player;
        FloorFruit = etage;
        IdGrp = idg;
        Cible = null;
        _etat = State.None;
        _spawned = false;
        IsIdlingForEnd = false;
        CantRepositionne = CantChangeAnymore = isJumping = false;
        ForgetEffects();
        ForgetBlockers();
        if (_anim is not null) _anim.Enabled = canMove;
        View?.Prepare(this);

        Initafter();
        monFruit.ID_Temporaire = GameRandom.Between(0, 19_999_999);
        InitComponentsWithModelFruits();
        monFruit.Vie_Initiale_fruit = monFruit.vie;
        isMorphed = typeFruit == 1;
        if (isMorphed) DegatParMorphisme();
        SoyunHypnotizado = vieactu > 0;
        if (SoyunHypnotizado) monFruit.vie += 1 - vieactu;
        Run(TakeToadDamage());

        Owner.Tag = _isLeft ? TagJ1 : TagJ2;
        _distanceParcourue = new(posx, posy);
        _spawntime = spawntime;
        Repositionne();
        _setPosition();
        doActual_State = State.Spawning;
        View?.GestionAffichageBarreDeVie();
        Appear(canSpawn, spawntime, coutnectar);
    }

    /// <summary>Lets go a fighter that was put on the field unable to act.</summary>
    public void Release(float spawntime, int nectarCost)
    {
        if (DoneInit && !Initialized) Appear(canSpawn: true, spawntime, nectarCost);
    }

    private void Appear(bool canSpawn, float spawntime, int coutnectar)
    {
        if (_etat == State.Dying) return;

        if (!canSpawn)
        {
            View?.EffectCantSpawn();
            return;
        }

        Initialized = true;
        View?.EffectCanSpawn();
        OnAppear(spawntime, coutnectar);
    }

    protected virtual void OnAppear(float spawntime, int nectarCost)
    {
        if (Reinvoc || InGroupe) return;

        View?.PopSpawnFX();
        if (_isLeft) PopUneGoutte(nectarCost);
        View?.CountDown(spawntime);
        SoundManager.CallSound(_IDSon.PopFruit, 0.3f);
    }

    /// <summary>Shows what it has cost; a beginner is not told yet.</summary>
    protected void PopUneGoutte(int cout)
    {
        if (cout > 0 && ModelJoueur.partie_gagne > 0)
            ControllerCombat.PopuneGoutte(Owner.WorldPosition + new Vector2(0, 3.25f), -cout, 0.55f);
    }

    /// <summary>May change the place where it starts.</summary>
    protected virtual void SpecialPop(ref float posx, ref float posy) { }

    /// <summary>Model and side are known: powers, reach and box can be set.</summary>
    protected virtual void Initafter() { }

    protected virtual void InitComponentsWithModelFruits() { }

    private void Spawn()
    {
        if (_spawned) return;

        _timer = 0;
        _spawned = true;
        FXSpawnFruit();
    }

    /// <summary>The fighter grows from nothing, its box with it.</summary>
    protected virtual void FXSpawnFruit()
    {
        scaleInitial = Owner.Scale;
        if (!Reinvoc)
        {
            Owner.Scale = Vector2.Zero;
            Owner.ScaleTo(scaleInitial, 0.25f, Ease.OutQuad).After(0.125f);
        }

        _setPosition();
    }

    /// <summary>Puts it where its place on the lane says. Unless forced to, the dead stay out of sight.</summary>
    public void _setPosition(bool force = false)
    {
        if (isBeingAspired || (!force && (CantRepositionne || _etat == State.Dying))) return;

        // Spawn points are neither turned nor scaled.
        var start = MapController.Get_transformSpawn(_isLeft, FloorFruit);
        if (Owner.Parent != start) Owner.SetParent(start, keepWorld: false);
        Owner.Position = new(
            _isLeft ? _distanceParcourue.X : -_distanceParcourue.X, (isaerien ? Fruit_Volant.Altitude : 0) + _distanceParcourue.Y);
    }

    private void Repositionne()
    {
        Owner.SetParent(MapController.Get_transformSpawn(_isLeft, FloorFruit));
        Owner.Position = Vector2.Zero;
        UpdateMyLayers();
    }

    /// <summary>Whoever stands lower on the lane is drawn in front; towers stand behind everybody.</summary>
    private void UpdateMyLayers()
    {
        const int towerOrder = -31;
        var order = (int)(-_distanceParcourue.Y * 100);
        if (View is not null) View.SortingOrderFruit = IsTower ? towerOrder : order == towerOrder ? towerOrder + 1 : order;
    }

    /// <summary>Asks for its death.</summary>
    public virtual void Die() => Actual_State = State.Dying;

    protected virtual void ChangeToDying()
    {
        if (IsShownAsToad) DesInviMoi();
        Leave();
        if (PartieController.isIA && !IsTower) AI_brain.DoEmoteCasMortFruit(_isLeft, monFruit.cout_nectar);
        DestroyMe(2, true);
    }

    /// <summary>Leaves without telling anybody.</summary>
    public virtual void DieNoSynchro()
    {
        Leave();
        DestroyMe(2, false);
    }

    public virtual void DieResync() => DieNoSynchro();

    private void Leave()
    {
        _etat = State.Dying;
        Initialized = false;
        Cible = null;
        ControllerCombat.RetraitModelfruit(GetIDTemporaire);
        if (!cantbeswappedanymore) _doFXMort();
        Disappear();
    }

    /// <summary>Out of sight and out of reach, before its end.</summary>
    protected void Disappear() => Owner.WorldPosition = outOfSight;

    protected virtual void _doFXMort()
    {
        if (isaerien) DecomposeFruit();
        else if (!isBeingAspired)
        {
            DoMortSol();
            DoSonMort();
        }
    }

    protected virtual void DoMortSol() => View?.Burst();

    protected virtual void DecomposeFruit() => Fruit_Volant.DecomposeFruit(this);

    protected virtual void DoSonMort() => SoundManager.CallSound(SoundManager.GetMortRandom(), 0.6f);

    public void JustDestroy() => DestroyMe(0, sync: true);

    public void DestroyMe(float delay, bool sync)
    {
        if (sync) MultiplayerEventsManager.SendDestroy(this);
        if (delay > 0) After(delay, DestroyMeNow);
        else DestroyMeNow();
    }

    public virtual void DestroyMeNow()
    {
        if (!DoneInit) return;

        CancelAll();
        Initialized = false;
        DoneInit = false;
        _etat = State.None;
        Owner.KillTweens();
        this.KillTweens();
        ControllerCombat.RetourneDansTaPoule(this);
    }
}
