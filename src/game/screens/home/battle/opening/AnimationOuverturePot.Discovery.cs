/*
 * Clears the pot, header and button away for a new card, unrolls a banner, then restores the
 * layout. It starts from a pot's reward through AnimeComplete_2, or alone through
 * LanceAnimeDecouverteDeCarte. IsAnimeDecouverteOnly decides the end: a pot goes on to
 * DoAnimeComplete_2, a lone card waits for a closing tap.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Battle;

// A card that the player has never owned has the scene to itself for a moment, which no tap can skip.
public sealed partial class AnimationOuverturePot
{
    private const float captionBelowCardY = -610;

    private bool IsAnimeDecouverteOnly;

    /// <summary>The new card on the screen has been celebrated.</summary>
    private bool isCarteDecouverte;

    /// <summary>The discovery of one card that the player already holds, without a pot.</summary>
    public void LanceAnimeDecouverteDeCarte(Action? animeComplete, int id, int count, bool isChampi)
    {
        var card = ModelFruitsJoueur.GetCarteJoueur(id, isChampi) ?? throw new ArgumentOutOfRangeException(nameof(id), id, "No such card.");
        if (!TryTakeScreen()) return;

        // Prepare reads the pot's type from here, so this comes first.
        From_Pots_Ouverture.pot_en_cours_d_ouverture = TypePot.FREE_POT;
        Prepare(autoHide: true);
        // Set after Prepare, which does nothing once an opening is running.
        anime_en_cours = IsAnimeDecouverteOnly = true;
        OnAnimeComplete = animeComplete;
        header.Look.Alpha = 0;
        rewards = [new(RewardKind.Card, count, card, IsNew: true)];
        recompenseEnCours = 0;
        PrepareFruit();
        Setjauge(0);
        Run(DiscoverAlone());
    }

    private IEnumerator<Wait> DiscoverAlone()
    {
        reveal.Show();
        yield return Wait.For(0.2f);

        caption.Enter(gap: 0);
        yield return Wait.For(0.2f);

        StartAnimeCarteDecouverte();
    }

    private void StartAnimeCarteDecouverte() => Run(ToLayoutDecouverte());

    private IEnumerator<Wait> ToLayoutDecouverte()
    {
        step = Step.Discovery;
        // A tap during the entry may have tripled the speed.
        Time.Scale = 1;
        header.FadeAllTo(0, 0.2f);
        bouton.HideBouton();
        yield return Wait.For(0.4f);

        newCardBanner.Unroll(CurrentReward.Rarity == TypeCarte.CHAMPIGNON);
        pot.FadeAllTo(0, 0.3f);
        pot.SetShining(false);
        caption.MoveYTo(captionBelowCardY, 0.3f);
        yield return Wait.For(0.5f);

        reveal.Float();
        yield return Wait.For(2.25f);

        // From here a tap ends the discovery; otherwise the timer does.
        step = Step.SkippableDiscovery;
        After(2, EndAnimeCarteDecouverte);
    }

    private void EndAnimeCarteDecouverte()
    {
        // After a tap the timer is still pending and would end the discovery twice.
        Cancel(EndAnimeCarteDecouverte);
        isCarteDecouverte = true;
        step = Step.Discovery;
        Run(ToLayoutNormal());
        if (IsAnimeDecouverteOnly) After(2.5f, AutoriseFinAnimeDecouverteOnly);
    }

    private IEnumerator<Wait> ToLayoutNormal()
    {
        if (!IsAnimeDecouverteOnly) pot.FadeAllTo(1, 0.3f);
        caption.MoveYTo(captionY, 0.3f);
        reveal.Settle();
        yield return newCardBanner.RollUp();

        if (IsAnimeDecouverteOnly) yield break;

        pot.SetShining(true);
        newCardBanner.Hide();
        header.FadeAllTo(1, 0.4f);
        // A precious card's button waits for ForceActiveBouton instead.
        if (!CurrentReward.IsPrecious)
        {
            PrepareBouton(force: true);
            bouton.clickable = true;
        }

        DoAnimeComplete_2();
    }

    private void AutoriseFinAnimeDecouverteOnly()
    {
        cliquerPourContinuer.FadeAllTo(1, 0.2f);
        // The step in which a tap closes the scene, though no summary is shown here.
        step = Step.FullSummary;
    }
}
