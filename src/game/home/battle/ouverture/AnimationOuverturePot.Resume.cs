/*
 * Ends an opening with the summary of its gains. AnimationPousseComplete clears the last card
 * away, sends the pot up and has resume lay out the gains, while ForceNextFinal, reached by a tap
 * during Etape.Resume, jumps to the end of the same sequence. Both finish at Etape.ResumeComplet,
 * where the next tap closes the scene.
 */
namespace Pellomar.Game.Home.Battle;

// After the last reward the pot jumps up, and all that it gave is laid out below it.
public sealed partial class AnimationOuverturePot
{
    private const float PosYPot = 170, echelleDuPotEnHaut = 0.8f, balancementDuPot = 8;

    private IEnumerator<Wait> AnimationPousseComplete()
    {
        etape = Etape.Resume;
        Debarrasser();
        bouton.HideBouton(duree: 0.15f);
        fond.ToutRappeler();
        yield return pot.SeTasser();

        sol.FadeTo(0, 0.5f);
        pot.ScaleTo(echelleDuPotEnHaut, 0.5f);
        // Once up, the pot sways without end between 170 and 170 + 2 * 8 = 186.
        pot.MoveYTo(PosYPot, 0.5f, Ease.OutQuad)
            .Then(() => pot.MoveYTo(PosYPot + 2 * balancementDuPot, 1.8f, Ease.InOutSine).Loop(backAndForth: true));
        yield return pot.Bondir();

        pot.SeDetendre();
        resume.Annoncer();
        regie.After(0.3f, resume.ApparitionCartes);
        yield return Wait.For(resume.Duree);

        etape = Etape.ResumeComplet;
        cliquerPourContinuer.FadeAllTo(1, 0.75f).Loop(backAndForth: true);
    }

    /// <summary>The whole summary at once.</summary>
    private void ForceNextFinal()
    {
        CouperLesSons();
        // Stops the sequence and the endless sway first, or they would go on moving the pot away
        // from the values set below.
        ResetAll();
        bouton.Effacer();
        pot.Figer(avecSaPlante: true);
        sol.Alpha = 0;
        pot.Y = PosYPot;
        pot.Scale = new(echelleDuPotEnHaut);
        resume.Achever();
        etape = Etape.ResumeComplet;
    }

    private void Debarrasser()
    {
        floraison.Vider();
        pot.CouperLaTige();
        legende.Cacher();
    }
}
