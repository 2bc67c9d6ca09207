using Pellomar.Game.Audio;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Match.Hud;

// The end of a match and its rewards. They run side by side, since the rewards may come at any time, and meet in "endAffTours".
public sealed partial class GestionTransition
{
    /// <summary>Seconds that players may stay on the field to send each other a last emote.</summary>
    private const float dernierMot = 30;

    private Routine? emoteTimeout;
    private bool endAffTours;
    private bool ClickContinue;
    private bool ClickEnd;
    private bool forfait;

    /// <param name="rslt">1 won, 0 draw, -1 lost.</param>
    public static void LancementFinDePartie(int rslt)
    {
        if (instance is null) return;

        etat = etatTransition.FinDePartie;
        instance.Run(instance.DoFinDePartie(rslt));
    }

    /// <summary>The player has seen enough of the field.</summary>
    public static void CallContinue()
    {
        if (instance is null) return;

        instance.emoteTimeout?.Stop();
        PartieView.DoHideContinue();
        instance.ClickContinue = true;
    }

    /// <summary>Shows the rewards when the stars have been shown; a touch then leads to <paramref name="after"/>.</summary>
    public static void AfficherRecompense(int coupe, int fleur, int jus, bool abandon, Action? after)
    {
        if (instance is null) return;

        etat = etatTransition.AffichagePot;
        instance.forfait = abandon;
        instance.Run(instance.DoAfficherRecompenses(coupe, fleur, jus, after));
        if (abandon) instance.message.ChangeToForfait();
    }

    private void ClickDeFin() => ClickEnd = true;

    private IEnumerator<Wait> DoFinDePartie(int rslt)
    {
        // Asked now: the win of the last lesson may be counted before the button is due.
        var sansBouton = ParamsPartie.isReplay || ModelJoueur.is_tuto;
        volets.Ouvrir();
        message.Cacher();
        Montrer(bloque: false);
        SoundManager.StopAllSounds();
        SoundManager.DoStopMusic();
        PartieView.HideSlotsFinPartie();
        yield return Wait.For(1);

        SoundManager.CallSound(rslt switch { > 0 => _IDSon.Victoire, < 0 => _IDSon.Defaite, _ => _IDSon.DrawFin });
        yield return Wait.For(1.25f);
        PartieView.DoEffetTopHUD();
        yield return Wait.For(0.5f);
        message.AffichageResultat(rslt);
        if (forfait && rslt < 0) message.ChangeToForfait();
        yield return Wait.For(1);

        if (!sansBouton)
        {
            PartieView.DoShowContinue();
            emoteTimeout = Run(TropTardPourEmote());
            yield return Wait.Until(() => ClickContinue);
        }

        message.DoHideMessage();
        PartieView.DoHideEffetTop();
        yield return Wait.For(2);
        yield return Run(MontrerLesEtoiles(rslt));
        endAffTours = true;
    }

    private IEnumerator<Wait> MontrerLesEtoiles(int rslt)
    {
        volets.FadeFondNoir();
        yield return Wait.For(0.5f);

        Montrer(bloque: true);
        volets.J1.PreparerLaFin(content: rslt >= 0);
        volets.J2.PreparerLaFin(content: rslt <= 0);
        volets.J1.Ile.Preparer(rslt, ParamsPartie.PartieClient.deck);
        volets.Refermer(speedAffTour);
        yield return Wait.For(0.45f);
        volets.AffichageElementsVolets();
        yield return Wait.For(0.65f);

        volets.J1.MontrerLesTours();
        volets.J2.MontrerLesTours();
        yield return Wait.For(0.35f);
        volets.J1.AffichageToursRemplies(PartieController.StarP1Fin, retard: 0.1f);
        volets.J2.AffichageToursRemplies(PartieController.StarP2Fin, retard: 1.15f);
        yield return Wait.For(1.95f);
    }

    private static IEnumerator<Wait> TropTardPourEmote()
    {
        yield return Wait.For(dernierMot);
        CallContinue();
    }

    private IEnumerator<Wait> DoAfficherRecompenses(int coupe, int fleur, int jus, Action? after)
    {
        yield return Wait.Until(() => endAffTours);
        yield return Wait.For(0.25f);
        // Without anything to show, the stars stay.
        if (coupe != 0 || fleur > 0 || jus != 0) volets.HideTours();
        volets.DeplacerVolets();
        SoundManager.CallMusic(_IDMusic.Home);
        yield return Wait.For(0.4f);
        yield return Wait.For(recompenses.AfficherResultatFinal(coupe, fleur, jus));

        ClickEnd = false;
        recompenses.Inviter();
        yield return Wait.Until(() => ClickEnd);

        ScreenLoader.ShowLoader();
        yield return Wait.For(0.275f);
        // The way home usually resets the transition, which ends this routine.
        after?.Invoke();
        yield return Wait.For(0.25f);
        MultiplayerEventsManager.Reset();
        ReinitialiseTransition();
    }
}
