using Pellomar.Game.Audio;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Hud;

// The end of a match and its rewards. They run side by side, since the rewards may come at any time, and meet in "endAffTours".
public sealed partial class GestionTransition
{
    /// <summary>Seconds that players may stay on the field to send each other a last emote.</summary>
    private const float emoteTime = 30;

    private Routine? emoteTimeout;
    private bool endAffTours;
    private bool ClickContinue;
    private bool ClickEnd;
    private bool isForfeit;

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
    public static void AfficherRecompense(int coupe, int flowers, int juice, bool abandon, Action? after)
    {
        if (instance is null) return;

        etat = etatTransition.AffichagePot;
        instance.isForfeit = abandon;
        instance.Run(instance.DoAfficherRecompenses(coupe, flowers, juice, after));
        if (abandon) instance.message.ChangeToForfait();
    }

    private void ClickDeFin() => ClickEnd = true;

    private IEnumerator<Wait> DoFinDePartie(int rslt)
    {
        // Asked now: the win of the last lesson may be counted before the button is due.
        var isWithoutButton = ParamsPartie.isReplay || ModelJoueur.is_tuto;
        shutters.Open();
        message.Hide();
        Show(blocked: false);
        SoundManager.StopAllSounds();
        SoundManager.DoStopMusic();
        PartieView.HideSlotsFinPartie();
        yield return Wait.For(1);

        SoundManager.CallSound(rslt switch { > 0 => _IDSon.Victoire, < 0 => _IDSon.Defaite, _ => _IDSon.DrawFin });
        yield return Wait.For(1.25f);
        PartieView.DoEffetTopHUD();
        yield return Wait.For(0.5f);
        message.AffichageResultat(rslt);
        if (isForfeit && rslt < 0) message.ChangeToForfait();
        yield return Wait.For(1);

        if (!isWithoutButton)
        {
            PartieView.DoShowContinue();
            emoteTimeout = Run(TropTardPourEmote());
            yield return Wait.Until(() => ClickContinue);
        }

        message.DoHideMessage();
        PartieView.DoHideEffetTop();
        yield return Wait.For(2);
        yield return Run(ShowStars(rslt));
        endAffTours = true;
    }

    private IEnumerator<Wait> ShowStars(int result)
    {
        shutters.FadeFondNoir();
        yield return Wait.For(0.5f);

        Show(blocked: true);
        shutters.J1.PrepareEnd(isHappy: result >= 0);
        shutters.J2.PrepareEnd(isHappy: result <= 0);
        shutters.J1.Island.Prepare(result, ParamsPartie.PartieClient.deck);
        shutters.CloseAgain(speedAffTour);
        yield return Wait.For(0.45f);
        shutters.AffichageElementsVolets();
        yield return Wait.For(0.65f);

        shutters.J1.ShowTowers();
        shutters.J2.ShowTowers();
        yield return Wait.For(0.35f);
        shutters.J1.AffichageToursRemplies(PartieController.StarP1Fin, delay: 0.1f);
        shutters.J2.AffichageToursRemplies(PartieController.StarP2Fin, delay: 1.15f);
        yield return Wait.For(1.95f);
    }

    private static IEnumerator<Wait> TropTardPourEmote()
    {
        yield return Wait.For(emoteTime);
        CallContinue();
    }

    private IEnumerator<Wait> DoAfficherRecompenses(int coupe, int flowers, int juice, Action? after)
    {
        yield return Wait.Until(() => endAffTours);
        yield return Wait.For(0.25f);
        // Without anything to show, the stars stay.
        if (coupe != 0 || flowers > 0 || juice != 0) shutters.HideTours();
        shutters.DeplacerVolets();
        SoundManager.CallMusic(_IDMusic.Home);
        yield return Wait.For(0.4f);
        yield return Wait.For(rewards.AfficherResultatFinal(coupe, flowers, juice));

        ClickEnd = false;
        rewards.Invite();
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
