/*
 * Keeps the conditions that a fighter can be under, and what they do to its look, pace and damage.
 * A spell such as frost goes from Spelled to Hit, comes back from the match through HitEvent, and
 * HitEventPouvoir looks up its values by level and starts the effect. Five StatusEffect objects
 * then hold the time: _timersEtats advances them, while GestionEtats acts on them, as with the
 * repeated poison hits. Rage and team invincibility have no timer here; they are read from
 * PartieController and compared with what is shown.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Params;
using static Pellomar.Game.Params.ParamPouvoir;

namespace Pellomar.Game.Fight;

// Poison, frost, slowness, stuns, rage and the rest.
public abstract partial class Abs_IA
{
    /// <summary>The level of a stun that a fighter gives by itself, without the lightning.</summary>
    protected const int noLevel = -666;

    private readonly StatusEffect frost, poisoning, slowness, stun, heroism;

    /// <summary>All five, in the order in which they are advanced, purged and forgotten.</summary>
    private readonly StatusEffect[] effects;

    /// <summary>
    /// Seconds until poison bites again. As it starts at 0, the first bite comes in the first pass
    /// after poisoning.
    /// </summary>
    private float _lastPoison;
    private int DegatsPoisonActuel;
    /// <summary>
    /// Factors, so 1 changes nothing. ReleaseAnimation applies the frequency only while Rall,
    /// whatever value is left here afterwards.
    /// </summary>
    private float _prctVitesseRall = 1;
    private float _prctFrequenceRall = 1;
    private bool isShownInvincible;
    /// <summary>
    /// Share of incoming damage that Hit lets through while SuperHeroed: at 0.5, a blow of 40 costs
    /// 20.
    /// </summary>
    private float valueReduc = 1;
    private float valueBonusDegat = 1;

    /// <summary>
    /// The fields and the array hold the same objects, so a loop over effects reaches what Frozen
    /// or Paralyzed report. Heroism is marked as not purgeable, which keeps it out of PurifyMeLord.
    /// </summary>
    protected Abs_IA() => effects =
    [
        frost = new(UnFreezeMe),
        poisoning = new(UnPoisonneMoi),
        slowness = new(UnRallMe),
        stun = new(UnParalizeMe),
        heroism = new(UnSuperHeroteMe) { IsPurgeable = false },
    ];

    private float _timerGel { get => frost.SecondsLeft; set => frost.SecondsLeft = value; }
    private float _timerPoison { get => poisoning.SecondsLeft; set => poisoning.SecondsLeft = value; }
    private float _timerRallenti { get => slowness.SecondsLeft; set => slowness.SecondsLeft = value; }
    private float _timerPara { get => stun.SecondsLeft; set => stun.SecondsLeft = value; }
    private float _timerSuperHero => heroism.SecondsLeft;

    public bool Frozen => frost.IsActive;
    public bool Poisonned => poisoning.IsActive;
    public bool ByFart { get; private set; }
    public bool Rall => slowness.IsActive;
    public bool Paralyzed => stun.IsActive;
    public bool Raging { get; private set; }
    public bool SuperHeroed => heroism.IsActive;
    public bool IsParalyzed => Paralyzed && !CantBeParalyzed;

    /// <summary>Frozen or stunned: it neither walks nor begins a strike.</summary>
    protected bool IsHeldStill => Frozen || Paralyzed;

    /// <summary>Held still or a toad: its tricks have to wait.</summary>
    public bool IsIncapacitated => IsHeldStill || isCrapauted;

    /// <summary>Seconds left of its own invincibility.</summary>
    public float IsInvincibleIndividuel { get; private set; }
    public bool IsInvincibleTeam => PartieController.GetEffects(_isLeft).Invinci > 0;
    public bool IsInvincible => !IsTower && (IsInvincibleTeam || IsInvincibleIndividuel > 0);

    /// <summary>
    /// Fighters come back from the pool, so Init calls this to drop what the last life left. A
    /// leftover _isFrozen with a paused animation would make ReleaseAnimation restart that old
    /// state in the new life.
    /// </summary>
    private void ForgetEffects()
    {
        foreach (var effect in effects) effect.Forget();
        _lastPoison = 0;
        Raging = ByFart = false;
        _prctVitesseRall = 1;
        _prctFrequenceRall = 1;
        valueReduc = 1;
        valueBonusDegat = 1;
        _InvisiIndividuel = -1;
        IsShownAsToad = false;
        isShownInvincible = false;
        IsInvincibleIndividuel = 0;
        isBeingAspired = false;
        isCarriedOff = false;
        cantbeswappedanymore = false;
        _isFrozen = false;
        _isParalyzed = false;
        pausedAnimation = null;
    }

    /// <summary>A power that came with a hit takes hold. The harm of the same hit comes after it.</summary>
    protected virtual void HitEventPouvoir(int idPouvoir, int lvlPouvoir, int idproj)
    {
        // Parameters hold tenths of a second and whole percentages: 35 becomes 3.5 seconds, 60
        // becomes 0.6. An id without a case does nothing here, and HitEvent still applies the
        // harm.
        switch ((TypePouvoir)idPouvoir)
        {
            case TypePouvoir.crapaud:
                RecoitCrapaud(lvlPouvoir);
                break;
            case TypePouvoir.poison:
                var poison = GetCardPower<PouvoirPoison>(TypePouvoir.poison, lvlPouvoir);
                // The share is taken from the life before this hit's harm, and the sum is cut to a
                // whole number: 25 percent of 90 plus 3 is 25.5, so a bite asks for 25.
                PoisonneMoi(poison.duree / 10f, (int)(poison.pv_pourcif / 100f * monFruit.vie + poison.pv_sec));
                break;
            case TypePouvoir.petit_eclair:
                var lightning = GetCardPower<PouvoirPetitEclair>(TypePouvoir.petit_eclair, lvlPouvoir);
                // With noLevel the duration is that of level 1, since GetCardPower raises the
                // level to 1, but no lightning is shown.
                ParalizeMe(lightning.duree_etourdissement / 10f, lightning: lvlPouvoir != noLevel && lightning.degats_percants > 0);
                break;
            case TypePouvoir.ralentissement:
                var slowing = GetCardPower<PouvoirRalentissement>(TypePouvoir.ralentissement, lvlPouvoir);
                // Must come before the spreading: once this fighter is Rall, a neighbour that
                // catches the slowness skips it, so the two do not pass it back and forth.
                RallMe(slowing.duree / 10f, slowing.pourcentage_vitesse / 100f, slowing.pourcentage_frequence / 100f);
                SpreadSlowness(slowing.zone_fruit.ToDist() + 0.675f, lvlPouvoir);
                break;
            case TypePouvoir.hypnose:
                HypnoseMoi();
                break;
            case TypePouvoir.gel:
                FreezeMe(GetCardPower<PouvoirGel>(TypePouvoir.gel, lvlPouvoir).duree_etourdissement / 10f);
                break;
            case TypePouvoir.superhero:
                var hero = GetCardPower<PouvoirSuperHero>(TypePouvoir.superhero, lvlPouvoir);
                valueReduc = hero.degat_subi / 100f;
                valueBonusDegat = hero.degat / 100f;
                SuperHeroteMe(hero.duree / 10f);
                break;
        }
    }

    // A stun that a fighter gives by itself comes without a level.
    private static T GetCardPower<T>(TypePouvoir type, int level) where T : ParamPouvoir =>
        (T)ParamsJeu.GetModelPouvoirCarteByNum((int)type, Math.Max(1, level))!.paramPouvoir;

    // Stickiness spreads by touch, from each new victim again.
    private void SpreadSlowness(float zone, int level)
    {
        // A copy is walked, because a hit may change the list of units while the loop runs.
        foreach (var unit in ControllerCombat.Units(_isLeft).ToArray())
        {
            // Positive when the other is further along the lane. With a zone of 2 and this fighter
            // at 10, the reach is from 8 to 10.5: ahead, 0.5 is the limit however wide the zone.
            var ahead = unit._distanceParcourue.X - _distanceParcourue.X;
            if (unit != this && ahead <= 0.5f && Math.Abs(ahead) <= zone && unit.FloorFruit == FloorFruit
                && unit.monFruit.Etage == monFruit.Etage && !unit.Rall && !unit.IsTower)
                unit.Hit(0, (int)TypePouvoir.ralentissement, level);
        }
    }

    public void PoisonneMoi(float duree, int puissance, bool fart = false)
    {
        // The longer time wins, but the strength is that of the latest dose, even a weaker one.
        poisoning.Start(Math.Max(_timerPoison, duree));
        // Once set, it stays until the poison ends, so a plain dose on top keeps the fart's look.
        ByFart |= fart;
        DegatsPoisonActuel = puissance;
        View?.Show(Status.Poison, !fart);
        if (!ByFart) return;

        // The fart's colour covers the other, and has no icon of its own.
        View?.Show(Status.Poison, false);
        View?.Show(Status.FartPoison, true);
    }

    /// <summary>
    /// The duration travels as a whole number of hundredths: 2.5 seconds is sent as 250.
    /// </summary>
    public void CallEmpoisonnedByFart(float duree, int pvsec) => callFunctionFromServer(FighterAct.BreatheFart, (int)(duree * 100), pvsec);

    public void RallMe(float duree, float prctVit, float prctFreq)
    {
        slowness.Start(duree);
        _prctVitesseRall = prctVit;
        _prctFrequenceRall = prctFreq;
        View?.Show(Status.Slowed, true);
    }

    public void FreezeMe(float duree)
    {
        frost.Start(duree);
        View?.Show(Status.Frozen, true);
    }

    public void ParalizeMe(float duree, bool lightning)
    {
        // While ReineMorte holds, a new stun is refused; one already running is not ended here.
        if (PartieController.ReineMorte) return;

        stun.Start(duree);
        View?.Show(Status.Stunned, true);
        if (lightning) View?.StrikeWithLightning();
    }

    public void SuperHeroteMe(float duree)
    {
        // Read before Start, which makes SuperHeroed true. A fighter that is already a hero can
        // only gain time, so the growth and the icon are not played again.
        var wasHero = SuperHeroed;
        heroism.Start(Math.Max(_timerSuperHero, duree));
        if (wasHero) return;

        Owner.ScaleTo(scaleInitial * (isaerien ? 1.1f : 1.15f), 0.2f, Ease.OutQuad);
        if (!isMorphed) View?.Show(Status.SuperHero, true);
    }

    /// <summary>Makes it a hero for good: it has been transformed.</summary>
    private void ReceveSuper()
    {
        var hero = ParamsJeu.GetPower<PouvoirSuperHero>(TypePouvoir.superhero, monFruit.Level);
        valueReduc = hero.degat_subi / 100f;
        valueBonusDegat = hero.degat / 100f;
        // The time is long but finite: 5000 seconds, which PurifyMeLord does not cut short and
        // ForgetEffects clears for the next life.
        SuperHeroteMe(5000);
    }

    public void ImmuMoiIndividuellement(float tempsImu)
    {
        IsInvincibleIndividuel = tempsImu;
        ImmuMoi();
    }

    /// <summary>Only the look: it goes again in the next frame unless something makes it invincible.</summary>
    protected virtual void ImmuMoi()
    {
        isShownInvincible = true;
        View?.Show(Status.Invincible, true);
    }

    private void DesImmuMoi()
    {
        isShownInvincible = false;
        View?.Show(Status.Invincible, false);
    }

    public void HypnoseMoi()
    {
        if (!CantBeTargettedByHypnose) ChangeMoiDeBord();
    }

    /// <summary>Ends frost, poison, slowness and stun.</summary>
    public void PurifyMeLord()
    {
        foreach (var effect in effects) effect.Purge();
    }

    protected virtual void GestionEtats()
    {
        GestionInvisi();
        GestionRage();
        GestionPoison();
        GestionInvinci();
        GestionRall();
        GestionParalyze();
    }

    protected virtual void GestionInvinci()
    {
        IsInvincibleIndividuel -= Time.Delta;
        if (IsInvincible == isShownInvincible) return;

        if (isShownInvincible) DesImmuMoi();
        else ImmuMoi();
    }

    /// <summary>Begins the effect when only its time is known, which is all that another device tells. Stuns work the same way.</summary>
    protected virtual void GestionRall()
    {
        if (_timerRallenti <= 0 || Rall) return;

        slowness.Start(_timerRallenti);
        View?.Show(Status.Slowed, true);
    }

    protected virtual void GestionParalyze()
    {
        if (_timerPara > 0) stun.Start(_timerPara);
    }

    protected virtual void GestionRage()
    {
        // Rage belongs to the side, so a fighter that appears while its side is enraged joins in
        // on its first pass.
        var shouldRage = PartieController.GetEffects(_isLeft).Enrage > 0;
        if (shouldRage && !Raging) EnrageMe();
        else if (!shouldRage && Raging) UnRageMe();
    }

    private void EnrageMe()
    {
        Raging = true;
        View?.Show(Status.Rage, true);
    }

    private void UnRageMe()
    {
        Raging = false;
        View?.Show(Status.Rage, false);
    }

    protected virtual void GestionPoison()
    {
        if (!Poisonned) return;

        // The count goes on during invincibility, so an overdue bite lands in the first pass after
        // the protection ends, if the poison still lasts.
        _lastPoison -= Time.Delta;
        if (_lastPoison >= 0 || IsInvincible) return;

        _lastPoison = 1;
        Hit(DegatsPoisonActuel);
        // After the hit, whose own flash would cover it.
        if (viesync > 0) Degat_Subit(fromPoison: true, NoFx: false);
    }

    // Effects run out even on fighters that may not act yet.
    private void _timersEtats()
    {
        foreach (var effect in effects) effect.Advance();
    }

    private void UnFreezeMe() => View?.Show(Status.Frozen, false);

    private void UnPoisonneMoi()
    {
        // Without this, the next plain poison would take on the fart's look.
        ByFart = false;
        View?.Show(Status.Poison, false);
        View?.Show(Status.FartPoison, false);
    }

    private void UnRallMe() => View?.Show(Status.Slowed, false);

    private void UnParalizeMe() => View?.Show(Status.Stunned, false);

    private void UnSuperHeroteMe()
    {
        Owner.ScaleTo(scaleInitial, 0.2f, Ease.OutQuad);
        View?.Show(Status.SuperHero, false);
    }

    /// <summary>A spell reaches its side. It does nothing to towers.</summary>
    public virtual void Spelled(SpellUtils.Sort _sortrecu, int Degats, int lvl)
    {
        if (IsTower) return;

        // The cases that go through Hit wait for the match's answer, and a damage of 0 leaves the
        // life as it is; only Eclair carries harm of its own. MangeurDeFruits goes straight to
        // Die, so neither invincibility nor the hero's reduction counts against it.
        switch (_sortrecu)
        {
            case SpellUtils.Sort.Gel: Hit(0, (int)TypePouvoir.gel, lvl); break;
            case SpellUtils.Sort.MangeurDeFruits: Die(); break;
            case SpellUtils.Sort.Ralentissement: Hit(0, (int)TypePouvoir.ralentissement, lvl); break;
            case SpellUtils.Sort.Eclair: Hit(Degats, (int)TypePouvoir.petit_eclair, lvl); break;
            case SpellUtils.Sort.Hypnose: HypnoseMoi(); break;
            case SpellUtils.Sort.Poison: Hit(0, (int)TypePouvoir.poison, lvl); break;
            case SpellUtils.Sort.Invisible: InviMoi(); break;
            case SpellUtils.Sort.Invincible: ImmuMoi(); break;
            case SpellUtils.Sort.superhero: Hit(0, (int)TypePouvoir.superhero, lvl); break;
        }
    }
}
