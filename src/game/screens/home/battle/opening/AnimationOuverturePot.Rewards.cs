/*
 * Plays the rewards of a pot one at a time. DoStartAnime loads the list and starts PlayReward,
 * which ends in AnimeComplete_2: a new card goes through its discovery first, any other straight
 * to DoAnimeComplete_2, where the step becomes Revealed. A tap then reaches ForceNext, which
 * completes the reward and starts the next one or the summary. All of this shares the index
 * recompenseEnCours, so the list must hold at least one reward.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Battle;

// Each reward in turn: the pot pushes, the card appears, its words come, its gauge fills.
public sealed partial class AnimationOuverturePot
{
    private const float countDuration = 0.5f;

    private List<Reward> rewards = [];
    private int recompenseEnCours;
    private bool SonCarteOK;

    /// <summary>The last card was a discovery: its jingle is not to be cut.</summary>
    private bool LastIsDecouverte;

    private Reward CurrentReward => rewards[recompenseEnCours];

    /// <summary>
    /// Rewards still to come after the current one: at index 1 of 4 it gives 2, and 0 sends
    /// ForceNext to the summary.
    /// </summary>
    private int Remaining => rewards.Count - recompenseEnCours - 1;

    /// <summary>Puts the reward on the screen in its final state, with its sound.</summary>
    public void CompletePousse()
    {
        if (step != Step.Entry) return;

        if (!CurrentReward.IsNew) CallSonCarte();
        // Stops PlayReward, so ToTheEnd2 must then set the final state itself.
        ResetAll();
        ToTheEnd2();
    }

    /// <summary>Cuts the spinning of a precious card short.</summary>
    public void ForceFinAnimeLegend() => spinningCard.CutShort();

    /// <inheritdoc cref="ForceFinAnimeLegend"/>
    public void ForceFinAnimeChampi() => spinningCard.CutShort();

    public void StartPreviewLegendaire() => bouton.Blink(ButtonColor.Gold);

    public void StartPreviewChampi() => bouton.Blink(ButtonColor.Red);

    private void DoStartAnime()
    {
        rewards = Reward.FromPot();
        recompenseEnCours = 0;
        summary.Prepare(RewardGrid.Of(rewards));
        header.HidePendingRewards();
        bouton.SetBoutonFirst(rewards.Count, canBeClicked: !CurrentReward.IsPrecious);
        Run(PlayReward());

        var type = From_Pots_Ouverture.pot_en_cours_d_ouverture;
        var tier = From_Pots_Ouverture.emplacement_en_cours_d_ouverture;
        pot.SetMark(
            type == TypePot.CLUBS_POT ? TextPresets.Number(tier) : "",
            type == TypePot.CHAMPION_POT ? ChampionshipTiers.GetBadge(tier) : null);
    }

    private IEnumerator<Wait> PlayReward()
    {
        var reward = CurrentReward;
        var first = recompenseEnCours == 0;
        PrepareFruit();
        if (first) yield return Run(pot.Fall());
        else PrepareBouton(force: false);
        yield return Run(pot.PushOut());

        pot.SetShining(true);
        if (first) PrepareBouton(force: false);
        // Rewards without a card, and CHAMPIGNON cards, skip the plant and its wait.
        if (reward.Card is not null && reward.Rarity != TypeCarte.CHAMPIGNON)
        {
            pot.Sprout();
            yield return Wait.For(0.3f);
        }

        if (reward.IsPrecious)
        {
            bouton.HideBouton();
            yield return Run(spinningCard.Spin(reward.Rarity));
        }

        if (reward.IsNew) SoundManager.CallSound(_IDSon.NouvelleCarte, 0.47f, StopMusic: true);
        else CallSonCarte();
        reveal.Show();
        yield return Wait.For(0.1f);

        // Flowers and gems sparkle as the first card will.
        reveal.PlaySparks((reward.Card ?? rewards.Find(static other => other.Card is not null)?.Card)?.typeCarte ?? TypeCarte.COMMON);
        caption.Enter(gap: 0.1f);
        yield return Wait.For(0.5f);

        // Runs alongside: the reward counts as complete without waiting for the gauge.
        Run(NextJauge(reward));
        AnimeComplete_2();
    }

    private void PrepareFruit()
    {
        step = Step.Entry;
        isCarteDecouverte = false;
        bouton.StopPreviewLegendaire();
        bouton.clickable = false;
        if (CurrentReward.Card is null) LastIsDecouverte = false;
        // Still goes by the previous reward, so LastIsDecouverte takes its new value only below. A
        // reward without a card has just cleared it, and so does cut the jingle.
        StopSounds();
        SoundManager.CallSound(_IDSon.GainNouveauPot, 0.2f);
        LastIsDecouverte = CurrentReward.IsNew;

        fond.StartParticules(CurrentReward.Rarity);
        pot.CutStem();
        reveal.Prepare(CurrentReward);
        caption.Prepare(CurrentReward);
        Setjauge(CurrentReward.Count);
    }

    private IEnumerator<Wait> NextJauge(Reward gain)
    {
        var start = Time.Now;
        header.Jolt(gain.Kind);
        // Counts down over half a second in whole units: of 20, 10 are left after 0.25 seconds.
        // The loop ends as soon as less than one is left, so zero is written after it.
        while ((int)(gain.Count * (1 - (Time.Now - start) / countDuration)) is > 0 and var remaining)
        {
            Setjauge(remaining);
            yield return Wait.Frame;
        }

        Setjauge(0);
    }

    private void Setjauge(int reste)
    {
        caption.SetRemaining(reste);
        header.Count(CurrentReward.Kind, reste);
    }

    private void AnimeComplete_2()
    {
        if (CurrentReward.IsNew && !isCarteDecouverte) StartAnimeCarteDecouverte();
        else DoAnimeComplete_2();
    }

    private void DoAnimeComplete_2()
    {
        step = Step.Revealed;
        Time.Scale = 1;
        if (CurrentReward.Rarity != TypeCarte.COMMON) reveal.Float();
        // Either way the button vibrates after one second; one not yet clickable becomes so
        // halfway.
        if (bouton.clickable) After(1, VibreBouton);
        else After(0.5f, ForceActiveBouton);

        // Null after the last reward, which gives no preview.
        var next = rewards.ElementAtOrDefault(recompenseEnCours + 1)?.Rarity;
        if (next == TypeCarte.LEGENDARY) StartPreviewLegendaire();
        if (next == TypeCarte.CHAMPIGNON) StartPreviewChampi();
    }

    private void ForceNext()
    {
        ResetAll();
        ToTheEnd2();
        // ToTheEnd2 may have turned to a discovery, which must finish before the next reward.
        if (step != Step.Revealed) return;

        // Drops the button timers that ToTheEnd2 has just set through DoAnimeComplete_2; they
        // would fire during the next reward.
        CancelAll();
        if (Remaining == 0)
        {
            Run(AnimationPousseComplete());
            return;
        }

        recompenseEnCours++;
        Run(PlayReward());
    }

    private void ToTheEnd2()
    {
        pot.Freeze();
        reveal.Complete();
        caption.Complete();
        Setjauge(0);
        bouton.Complete(Remaining);
        AnimeComplete_2();
    }

    private void PrepareBouton(bool force)
    {
        Cancel(VibreBouton);
        if (force || !CurrentReward.IsPrecious) bouton.SetBouton(Remaining);
        else bouton.HideBouton();
    }

    private void VibreBouton() => bouton.vibre = bouton.clickable = true;

    private void ForceActiveBouton()
    {
        PrepareBouton(force: true);
        // Comes after PrepareBouton, which cancels this very timer.
        After(0.5f, VibreBouton);
        bouton.clickable = true;
    }

    private void CallSonCarte()
    {
        // Sounds once per reward, until ResetAll clears the flag.
        if (SonCarteOK) return;

        SonCarteOK = true;
        if (CurrentReward.IsPrecious) SoundManager.CallSound(_IDSon.OuvertureCartePotSpeciale, 0.395f);
        else SoundManager.CallSound(_IDSon.OuvertureCartePot, 0.34f);
    }

    private void StopSounds()
    {
        if (!LastIsDecouverte) SoundManager.StopAllSounds();
    }
}
