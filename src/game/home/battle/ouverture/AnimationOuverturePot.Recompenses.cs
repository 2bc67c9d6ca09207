/*
 * Delivers the rewards of a pot one at a time. DoStartAnime loads the list and runs Livrer, which
 * takes one reward through pot, suspense, floraison and legende and ends in AnimeComplete_2, where
 * a new card goes off to its discovery and any other becomes ready for a tap. That tap reaches
 * ForceNext, which moves recompenseEnCours on and runs Livrer again, or starts the summary after
 * the last reward. Gain, etape and the timers of regie are shared throughout, so old routines and
 * timers are stopped before the index moves.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Battle;

// Each reward in turn: the pot pushes, the card blooms, its words come, its gauge fills.
public sealed partial class AnimationOuverturePot
{
    private const float dureeDuCompte = 0.5f;

    private List<Recompense> gains = [];
    private int recompenseEnCours;
    private bool SonCarteOK;

    /// <summary>The last card was a discovery: its jingle is not to be cut.</summary>
    private bool LastIsDecouverte;

    /// <summary>
    /// Throws while gains is empty, so the list and the index must be set before anything that
    /// reads it.
    /// </summary>
    private Recompense Gain => gains[recompenseEnCours];

    /// <summary>
    /// Leaves out the reward on the screen: of five, 4 remain at index 0 and none at index 4.
    /// </summary>
    private int Restantes => gains.Count - recompenseEnCours - 1;

    /// <summary>Puts the reward on the screen in its final state, with its sound.</summary>
    public void CompletePousse()
    {
        if (etape != Etape.Entree) return;

        // Comes before ResetAll, which clears SonCarteOK; the other way round, a sound that Livrer
        // had already played would be heard twice.
        if (!Gain.Nouvelle) CallSonCarte();
        ResetAll();
        ToTheEnd2();
    }

    /// <summary>Cuts the spinning of a precious card short.</summary>
    public void ForceFinAnimeLegend() => suspense.Abreger();

    /// <inheritdoc cref="ForceFinAnimeLegend"/>
    public void ForceFinAnimeChampi() => suspense.Abreger();

    public void StartPreviewLegendaire() => bouton.Clignoter(Teinte.Or);

    public void StartPreviewChampi() => bouton.Clignoter(Teinte.Rouge);

    private void DoStartAnime()
    {
        gains = Recompense.DuPot();
        recompenseEnCours = 0;
        resume.Preparer(GrilleDesGains.De(gains));
        enTete.Retenir();
        bouton.SetBoutonFirst(gains.Count, cliquable: !Gain.Precieuse);
        regie.Run(Livrer());

        var type = From_Pots_Ouverture.pot_en_cours_d_ouverture;
        var rang = From_Pots_Ouverture.emplacement_en_cours_d_ouverture;
        pot.Marquer(type == TypePot.CLUBS_POT ? Typo.Nombre(rang) : "", type == TypePot.CHAMPION_POT ? Champions.Pastille(rang) : null);
    }

    private IEnumerator<Wait> Livrer()
    {
        var gain = Gain;
        var premiere = recompenseEnCours == 0;
        PrepareFruit();
        if (premiere) yield return regie.Run(pot.Tomber());
        else PrepareBouton(force: false);
        yield return regie.Run(pot.Pousser());

        pot.Briller(true);
        // SetBoutonFirst showed the full count while the pot fell; now the first reward is taken
        // off, so a pot of five goes from 5 to 4. Later rewards update the button before the push.
        if (premiere) PrepareBouton(force: false);
        if (gain.Carte is not null && gain.Rarete != TypeCarte.CHAMPIGNON)
        {
            pot.Germer();
            yield return Wait.For(0.3f);
        }

        if (gain.Precieuse)
        {
            bouton.HideBouton();
            yield return regie.Run(suspense.Tourner(gain.Rarete));
        }

        if (gain.Nouvelle) SoundManager.CallSound(_IDSon.NouvelleCarte, 0.47f, StopMusic: true);
        else CallSonCarte();
        floraison.Eclore();
        yield return Wait.For(0.1f);

        // Flowers and gems sparkle as the first card will.
        floraison.Jaillir((gain.Carte ?? gains.Find(static autre => autre.Carte is not null)?.Carte)?.typeCarte ?? TypeCarte.COMMON);
        legende.Entrer(ecart: 0.1f);
        yield return Wait.For(0.5f);

        // Not waited for: the gauge goes on counting while the reward already becomes ready for a
        // tap.
        regie.Run(NextJauge(gain));
        AnimeComplete_2();
    }

    private void PrepareFruit()
    {
        etape = Etape.Entree;
        isCarteDecouverte = false;
        bouton.StopPreviewLegendaire();
        bouton.clickable = false;
        // CouperLesSons must still see the flag of the previous card, to spare its jingle, so the
        // new value is stored only after it. A reward without a card clears the flag first and
        // does cut the jingle.
        if (Gain.Carte is null) LastIsDecouverte = false;
        CouperLesSons();
        SoundManager.CallSound(_IDSon.GainNouveauPot, 0.2f);
        LastIsDecouverte = Gain.Nouvelle;

        fond.StartParticules(Gain.Rarete);
        pot.CouperLaTige();
        floraison.Preparer(Gain);
        legende.Preparer(Gain);
        Setjauge(Gain.Nombre);
    }

    private IEnumerator<Wait> NextJauge(Recompense gain)
    {
        var debut = Time.Now;
        enTete.Sursauter(gain.Sorte);
        // What is left falls in a straight line over half a second: of 100, 75 remain after 0.125
        // seconds. The loop stops once the truncated number is 0, and the last call writes that
        // zero.
        while ((int)(gain.Nombre * (1 - (Time.Now - debut) / dureeDuCompte)) is > 0 and var reste)
        {
            Setjauge(reste);
            yield return Wait.Frame;
        }

        Setjauge(0);
    }

    private void Setjauge(int reste)
    {
        legende.Setjauge(reste);
        enTete.Compter(Gain.Sorte, reste);
    }

    private void AnimeComplete_2()
    {
        if (Gain.Nouvelle && !isCarteDecouverte) StartAnimeCarteDecouverte();
        else DoAnimeComplete_2();
    }

    private void DoAnimeComplete_2()
    {
        etape = Etape.Eclose;
        Time.Scale = 1;
        if (Gain.Rarete != TypeCarte.COMMON) floraison.Flotter();
        // Either way the button vibrates a second from now: directly, or after half a second in
        // ForceActiveBouton and another half there.
        if (bouton.clickable) regie.After(1, VibreBouton);
        else regie.After(0.5f, ForceActiveBouton);

        // Past the last reward this is null, and no preview starts.
        var suivante = gains.ElementAtOrDefault(recompenseEnCours + 1)?.Rarete;
        if (suivante == TypeCarte.LEGENDARY) StartPreviewLegendaire();
        if (suivante == TypeCarte.CHAMPIGNON) StartPreviewChampi();
    }

    private void ForceNext()
    {
        ResetAll();
        ToTheEnd2();
        // ToTheEnd2 may have sent a new card to its discovery instead, whose routine must not be
        // cancelled below.
        if (etape != Etape.Eclose) return;

        // Drops the timers that DoAnimeComplete_2 has just set, which would otherwise wake the
        // button during the next reward.
        regie.CancelAll();
        if (Restantes == 0)
        {
            regie.Run(AnimationPousseComplete());
            return;
        }

        recompenseEnCours++;
        regie.Run(Livrer());
    }

    private void ToTheEnd2()
    {
        pot.Figer();
        floraison.Achever();
        legende.Achever();
        Setjauge(0);
        bouton.Achever(Restantes);
        AnimeComplete_2();
    }

    private void PrepareBouton(bool force)
    {
        regie.Cancel(VibreBouton);
        // A precious reward hides the button until a caller forces it, so that the count does not
        // come back before the card is out.
        if (force || !Gain.Precieuse) bouton.SetBouton(Restantes);
        else bouton.HideBouton();
    }

    private void VibreBouton() => bouton.vibre = bouton.clickable = true;

    private void ForceActiveBouton()
    {
        PrepareBouton(force: true);
        regie.After(0.5f, VibreBouton);
        // Set last, because SetBouton turns it off and would give it back only at the end of its
        // tween.
        bouton.clickable = true;
    }

    private void CallSonCarte()
    {
        // Livrer and CompletePousse can both get here for one reward; the flag lets the sound
        // through once, until ResetAll clears it.
        if (SonCarteOK) return;

        SonCarteOK = true;
        if (Gain.Precieuse) SoundManager.CallSound(_IDSon.OuvertureCartePotSpeciale, 0.395f);
        else SoundManager.CallSound(_IDSon.OuvertureCartePot, 0.34f);
    }

    private void CouperLesSons()
    {
        if (!LastIsDecouverte) SoundManager.StopAllSounds();
    }
}
