/*
 * Strikes enemies directly, without a projectile, and heals a targeted friend at intervals
 * instead. Both begin with the same Cible: LanceProjectile acts only on an enemy,
 * UpdatesEtatsAttaques heals only a friend. lastid and TimerHealSurLaduree belong to the current
 * target and start afresh when it changes or is lost. Its arrival and its death are also reported
 * to PartieController, for its own side.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>The last tower: lightning for enemies, a healing ray for hurt friends.</summary>
public sealed class TowerKing : Tower
{
    private float Heal_Frequence;
    private int Attaque_heal;
    private int lastid = -1;

    /// <summary>Seconds since the last heal; each new friend waits a second longer.</summary>
    private float TimerHealSurLaduree = -1;

    protected override int NumEtoile => 3;

    private bool targetAllie => Cible?.Player == Player;

    protected override void Initafter()
    {
        base.Initafter();
        // A level below 1 is read as level 1.
        var lu = ParamsJeu.GetModelTourByNum(NumEtoile, Math.Max(1, GetLvl));
        Heal_Frequence = lu.frequenceSoin;
        Attaque_heal = lu.QuantiteSoin;
        if (PartieController.Stop) return;

        if (_isLeft) PartieController.ReineSortieJ1 = true;
        else PartieController.ReineSortieJ2 = true;
    }

    public override void PerteDeLaCible()
    {
        base.PerteDeLaCible();
        lastid = -1;
        TimerHealSurLaduree = -1;
        Vue?.RayonDeSoin(null);
    }

    protected override void Attack()
    {
        // Only a new target resets the timer; repeated attacks on the same friend leave it
        // running.
        if (Cible is not null && Cible.syncid != lastid) (lastid, TimerHealSurLaduree) = (Cible.syncid, -1);
        base.Attack();
    }

    /// <summary>Friends are healed all the time, not by strikes.</summary>
    public override void LanceProjectile(int id)
    {
        if (Cible is not { } cible || targetAllie) return;

        SoundManager.CallSound(_IDSon.ImpactEclair, 0.75f);
        Vue?.Eclair(cible);
        cible.Hit(Puissance);
    }

    protected override void UpdatesEtatsAttaques()
    {
        base.UpdatesEtatsAttaques();
        if (Cible is not { } cible || !targetAllie) return;

        Vue?.RayonDeSoin(cible);
        TimerHealSurLaduree += Time.Delta;
        // A friend at full life is let go, which also puts out the ray and frees the tower for
        // another target.
        if (cible.isFullLife) PerteDeLaCible();
        else if (TimerHealSurLaduree >= Heal_Frequence)
        {
            // Back to 0, not -1: with a Heal_Frequence of 0.5 the first heal comes after 1.5
            // seconds, the next ones every 0.5.
            TimerHealSurLaduree = 0;
            // A negative blow gives life back.
            cible.Hit(-Attaque_heal);
            cible.PopMomoSmack();
        }
    }

    protected override void killfruit()
    {
        base.killfruit();
        Run(Pleurer());
    }

    private IEnumerator<Wait> Pleurer()
    {
        // The death is reported only after this wait, together with the sound.
        yield return Wait.For(0.95f);
        if (_isLeft) PartieController.ReineDeadJ1 = true;
        else PartieController.ReineDeadJ2 = true;
        SoundManager.CallSound(_IDSon.PleureReine, 0.6f);
    }
}
