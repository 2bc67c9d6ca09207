/*
 * Closes a pot's opening: the pot leaps to the top, the ground fades and the summary lays out the
 * rewards, after which a tap ends the scene. A tap before that runs ForceNextFinal, which sets the
 * same end state at once from the same constants.
 */
namespace Pellomar.Game.Home.Battle;

// After the last reward the pot jumps up, and all that it gave is laid out below it.
public sealed partial class AnimationOuverturePot
{
    private const float PosYPot = 170, topPotScale = 0.8f, potSway = 8;

    private IEnumerator<Wait> AnimationPousseComplete()
    {
        step = Step.Summary;
        ClearReward();
        bouton.HideBouton(duration: 0.15f);
        fond.ReplayAll();
        yield return pot.Squash();

        ground.FadeTo(0, 0.5f);
        pot.ScaleTo(topPotScale, 0.5f);
        // Once up, the pot sways without end between 170 and 186.
        pot.MoveYTo(PosYPot, 0.5f, Ease.OutQuad)
            .Then(() => pot.MoveYTo(PosYPot + 2 * potSway, 1.8f, Ease.InOutSine).Loop(backAndForth: true));
        yield return pot.Leap();

        pot.Relax();
        summary.Announce();
        After(0.3f, summary.ApparitionCartes);
        yield return Wait.For(summary.Duration);

        step = Step.FullSummary;
        cliquerPourContinuer.FadeAllTo(1, 0.75f).Loop(backAndForth: true);
    }

    /// <summary>The whole summary at once.</summary>
    private void ForceNextFinal()
    {
        StopSounds();
        // Also stops AnimationPousseComplete, which would otherwise go on moving the pot.
        ResetAll();
        bouton.Erase();
        pot.Freeze(withPlant: true);
        ground.Alpha = 0;
        pot.Y = PosYPot;
        pot.Scale = new(topPotScale);
        summary.Complete();
        step = Step.FullSummary;
    }

    private void ClearReward()
    {
        reveal.Clear();
        pot.CutStem();
        caption.Hide();
    }
}
