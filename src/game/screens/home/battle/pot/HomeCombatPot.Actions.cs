using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Battle;

// What a click asks of the server, and what is done with the answer.
public sealed partial class HomeCombatPot
{
    private const float pauseAfterReply = 1.5f;

    private Routine? purchase;
    private float ignoresClicksUntil;
    private bool LoaderShow;

    /// <summary>An accepted opening waits for this: the wizard may still be casting his spell.</summary>
    private bool CanOuvrePot;

    private bool IgnoresClicks => Time.Now < ignoresClicksUntil || GestionFicheAchatPot.isOpened;

    public static void CallRetourClick(ResultatActionPot resultat) => instance?.RetourClick(resultat);

    /// <summary>Another screen shows the overlay and asks for the opening: the overlay is hidden here, when the answer comes.</summary>
    public static void CanOuvrePotTrue()
    {
        if (instance is { } pot) pot.CanOuvrePot = pot.LoaderShow = true;
    }

    /// <summary>Opens the pot at once, for gems.</summary>
    public static void CallAnimGems()
    {
        if (instance is not { } pot) return;

        pot.CanOuvrePot = false;
        pot.purchase = pot.Run(pot.CallPoufLatterGems());
    }

    private void CantClickFor(float seconds) => ignoresClicksUntil = Time.Now + seconds;

    private void ClickBouton()
    {
        if (IgnoresClicks || Abs_Fiche.NbPopUps > 0) return;

        switch (ModelPots.GetEtatPot())
        {
            case EtatPot.COMMANDABLE when !HasEnoughWands:
                AffichageInfos.AfficheMessage(Texts.MissingWands, TempsMonter: 3);
                return;
            case EtatPot.COMMANDABLE:
                // The last pot may have been opened from the post-match sheet, which the slot does not hear of.
                lastetat = EtatPot.COMMANDABLE;
                break;
            case EtatPot.UPGRADABLE when !HasEnoughWands:
                HasToShowInfobulle = true;
                GestionFicheAchatPot.AfficherFicheAchatPot();
                return;
            case EtatPot.EN_COURS:
                GestionFicheAchatPot.AfficherFicheAchatPot();
                return;
            case EtatPot.OUVRABLE:
                ScreenLoader.ShowOverlay();
                LoaderShow = CanOuvrePot = CantForOuvrePot = true;
                break;
        }

        ActionsPots.ActionPot(CallRetourClick);
    }

    private void FondBouton()
    {
        if (IgnoresClicks) return;

        if (ModelPots.GetEtatPot() == EtatPot.OUVRABLE) ClickBouton();
        else GestionFicheAchatPot.AfficherFicheAchatPot();
    }

    private void RetourClick(ResultatActionPot resultat)
    {
        CantClickFor(0.35f);
        switch (resultat)
        {
            case ResultatActionPot.ok: CantBeJaune = false; break;
            case ResultatActionPot.pre_ok: OnAccepted(); break;
            case ResultatActionPot.ouvre when CanOuvrePot: DoOuvre(); break;
            case ResultatActionPot.ouvre: Run(OpenAfterSpell()); break;
            case ResultatActionPot.action_en_cours: CancelOpening(); break;
            default:
                CancelOpening();
                ComportementErreurs.ResetGameFromError($"Retour click pot home :{resultat} ", ListeErreurs.UNDEFINED);
                break;
        }

        if (LoaderShow) ScreenLoader.HideOverlay();
        LoaderShow = false;
        MajPot();
        CantMajFond = false;
        After(pauseAfterReply, MajPot);
    }

    /// <summary>Releases all that waits for an opening: none follows.</summary>
    private void CancelOpening()
    {
        purchase?.Stop();
        ScreenLoader.HideOverlayTransparent();
        CantForOuvrePot = false;
    }

    private void OnAccepted()
    {
        if (lastetat == EtatPot.UPGRADABLE)
        {
            CantBeJaune = true;
            CantMajFond = false;
            Run(LanceAnimAccelerationPot());
        }
        else if (lastetat == EtatPot.COMMANDABLE)
        {
            CantBeJaune = true;

            // A late answer may find the player on another page.
            if (Running) Run(EffetSpawnPot());
        }

        lastetat = ModelPots.GetEtatPot();
    }

    private IEnumerator<Wait> OpenAfterSpell()
    {
        AnimationOuverturePot.HidePendingRewards();
        yield return Wait.Until(() => CanOuvrePot);

        DoOuvre();
    }

    private void DoOuvre()
    {
        After(pauseAfterReply, MajPot);
        After(1.45f, () => CantForOuvrePot = false);
        ScreenLoader.HideOverlayTransparent();
        GestionDoigtTuto.MasquerDoigtTuto(FingerId);
        lastetat = EtatPot.COMMANDABLE;
        MenuViewSprite.AnimeOuverturePot.Prepare(autoHide: true);
        HomeCombatSprite.ActionPotTerminee_OuvrePot();
    }
}
