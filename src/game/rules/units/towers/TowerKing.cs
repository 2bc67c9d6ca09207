/*
 * Fights as the third tower of a side by treating its one target, Cible, in two ways. Attack notes
 * who the target is and whether it is a friend; LanceProjectile strikes enemies only, while
 * UpdatesEtatsAttaques drives the healing of a friend through GestionSoin. The fields isHealing,
 * lastid and the timer carry the healing between those calls, and StopHealing ends it.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;

namespace Pellomar.Game.Units;

/// <summary>The last tower: lightning for enemies, a healing ray for hurt friends.</summary>
public sealed class TowerKing : Tower
{
    /// <summary>Seconds for which the queen hangs in the air over her ruins.</summary>
    private const float hangDuration = 1.75f;

    private float Heal_Frequence;
    private int Attaque_heal;
    private int lastid = -1;
    private bool isHealing;

    /// <summary>Seconds since the last heal; each new friend waits a second longer.</summary>
    private float TimerHealSurLaduree = -1;

    protected override int NumEtoile => 3;

    private bool targetAllie => Cible?.Player == Player;

    protected override void Initafter()
    {
        base.Initafter();
        var stats = ParamsJeu.GetModelTourByNum(NumEtoile, Math.Max(1, GetLvl));
        Heal_Frequence = stats.frequenceSoin;
        Attaque_heal = stats.QuantiteSoin;
        // The healing values are already set here, so a stopped match skips only hiding Myrtille
        // and marking the queen as out.
        if (PartieController.Stop) return;

        MapController.DoHideMyrtille(_isLeft);
        if (_isLeft) PartieController.ReineSortieJ1 = true;
        else PartieController.ReineSortieJ2 = true;
    }

    protected override void ChangeToWalking()
    {
        base.ChangeToWalking();
        StopHealing();
    }

    public override void GoToFinalIdle()
    {
        base.GoToFinalIdle();
        StopHealing();
    }

    private void StopHealing()
    {
        isHealing = false;
        TimerHealSurLaduree = -1;
        View?.ShowHealingRay(null);
    }

    protected override void Attack()
    {
        // Attack may come again for the friend already being healed. Setting the timer back to -1
        // then would delay the next heal, so only a new target or a new healing does it.
        if (Cible is { } target && !(isHealing && targetAllie && target.syncid == lastid))
        {
            TimerHealSurLaduree = -1;
            lastid = target.syncid;
            isHealing = targetAllie;
        }

        base.Attack();
    }

    /// <summary>Friends are healed all the time, not by strikes.</summary>
    public override void LanceProjectile(int id)
    {
        if (Cible is { } target && !targetAllie) EclairAttaque(target);
    }

    private void EclairAttaque(Abs_IA cible)
    {
        SoundManager.CallSound(_IDSon.ImpactEclair, 0.75f);
        View?.ShootLightning(cible);
        cible.Hit(Puissance);
    }

    protected override void UpdatesEtatsAttaques()
    {
        base.UpdatesEtatsAttaques();
        if (Cible is { } target && targetAllie) GestionSoin(target);
        else StopHealing();
    }

    private void GestionSoin(Abs_IA ami)
    {
        if (ami.isFullLife)
        {
            StopHealing();
            PerteDeLaCible();
        }

        // StopHealing above clears this too, so a friend at full life gets neither ray nor heal.
        // Only Attack sets it again.
        if (!isHealing) return;

        View?.ShowHealingRay(ami);
        TimerHealSurLaduree += Time.Delta;
        // With a Heal_Frequence of 2, the first heal comes 3 seconds after the timer starts at -1,
        // the next ones every 2.
        if (TimerHealSurLaduree < Heal_Frequence) return;

        TimerHealSurLaduree = 0;
        ami.Hit(-Attaque_heal);
        ami.PopMomoSmack();
    }

    protected override void killfruit()
    {
        StopHealing();
        var fall = VisualRandom.Between(0.52f, 0.61f);
        View?.Dethrone(hangDuration, fall);
        // Waits out both phases, 2.27 to 2.36 seconds in all, so that she weeps after her fall.
        After(hangDuration + fall, Weep);
    }

    private void Weep()
    {
        if (_isLeft) PartieController.ReineDeadJ1 = true;
        else PartieController.ReineDeadJ2 = true;
        SoundManager.CallSound(_IDSon.PleureReine, 0.6f);
    }
}
