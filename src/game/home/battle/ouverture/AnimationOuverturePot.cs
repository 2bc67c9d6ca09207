using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Battle;

/// <summary>
/// The scene in which every pot of the game opens. It plays what <see cref="From_Pots_Ouverture"/> holds, and never asks the server:
/// <see cref="Prepare"/> before or after the request, then <see cref="StartAnime"/>, or <see cref="AnnulerOuverture"/> at a refusal.
/// </summary>
public sealed partial class AnimationOuverturePot : Element
{
    private const float TimeScaleRapide = 3;
    private const float hauteurDuSol = -770, hauteurDeLaCarte = -50, hauteurDeLaLegende = 490;

    private readonly FondDOuverture fond = new FondDOuverture().A(Align.Center, 0, hauteurDeLaCarte);
    private readonly EnTeteDOuverture enTete = new();
    private readonly Image sol = new("ouverture/sol") { Size = new(1800, 800), Pivot = Align.Top, Y = hauteurDuSol + 50 };
    private readonly PotQuiSOuvre pot = new();
    private readonly Floraison floraison = new Floraison().A(Align.Center, 0, hauteurDeLaCarte);
    private readonly CarteQuiTourne suspense = new CarteQuiTourne().A(Align.Center, 0, hauteurDeLaCarte);
    private readonly LegendeDuGain legende = new();
    private readonly Fanfare fanfare = new Fanfare().A(Align.Center, 0, 520);
    private readonly ResumeDesGains resume = new ResumeDesGains().A(Align.Center, 0, 70);
    private readonly Label cliquerPourContinuer = Typo.Lilas(Textes.ToucherPourPoursuivre, Theme.TexteBouton).A(Align.Center, 0, -850);
    private readonly BoutonDeRecolte bouton;
    private readonly Regie regie = new();

    private Etape etape;
    private bool AutoHideOnComplete;
    private Action? OnAnimeComplete;

    public AnimationOuverturePot() : base("ouverture")
    {
        bouton = new BoutonDeRecolte(Toucher).A(Align.Center, 365, -805);
        var plateau = new Plateau().Avec(fond, sol, pot, suspense, legende, floraison, resume, enTete, fanfare, cliquerPourContinuer, bouton);
        this.Avec(new Nuit().FillParent(), plateau).Add(regie);
        Active = false;
    }

    /// <summary>The opening is about to leave the screen.</summary>
    public static event Action? Finit;

    private enum Etape
    {
        /// <summary>Prepared, and waiting for the server.</summary>
        Attente,

        /// <summary>A reward is on its way out of the pot: a tap hurries it.</summary>
        Entree,
        Decouverte,
        DecouverteAQuitter,

        /// <summary>The reward is there: a tap goes on.</summary>
        Eclose,
        Resume,
        ResumeComplet,
        Fin,
    }

    /// <summary>As <see cref="anime_en_cours"/>, without making the scene.</summary>
    public static bool EnCours => RefPopUpsHome.Trouver<AnimationOuverturePot>() is { anime_en_cours: true };

    public bool anime_en_cours { get; private set; }

    /// <summary>Every reward has been seen.</summary>
    public bool AuResume => etape is Etape.Resume or Etape.ResumeComplet;

    /// <summary>Shows the empty scene for the pot's type, and takes the input. Nothing while an opening runs.</summary>
    /// <param name="autoHide">False when the completion opens the next pot of a chain, which ends with <see cref="HideAnime"/>.</param>
    public void Prepare(bool autoHide)
    {
        if (anime_en_cours) return;

        var type = From_Pots_Ouverture.pot_en_cours_d_ouverture;
        var allure = AllureDuPot.De(type);
        AutoHideOnComplete = autoHide;
        MyClickRaycaster.Bloquer(this);
        MenuViewSprite.StopScroll();
        ResetListesFruits();
        ResetAll();
        etape = Etape.Attente;
        LastIsDecouverte = false;

        Active = true;
        this.KillTweens();
        Look.Alpha = 0;
        this.FadeAllTo(1, 0.4f);

        fond.Preparer();
        sol.KillTweens();
        sol.Alpha = 1;
        enTete.Preparer(type, allure);
        pot.Preparer(type, allure);
        pot.Position = new(0, hauteurDuSol);
        pot.Scale = Vector2.One;
        pot.Look.Alpha = 1;
        legende.Y = hauteurDeLaLegende;
        legende.Cacher();
        bouton.Effacer();
        fanfare.Taire();
    }

    /// <summary>Lets the rewards come, once the reply has filled <see cref="From_Pots_Ouverture"/> and the player's models.</summary>
    public void StartAnime(Action? animeComplete)
    {
        if (!PrendreLEcran()) return;

        anime_en_cours = true;
        IsAnimeDecouverteOnly = false;
        OnAnimeComplete = animeComplete;
        GarderLaSurprise();
        SetTimeout.Add(DoStartAnime, 0.01f, minFrames: 1);
    }

    /// <summary>The request that followed <see cref="Prepare"/> was refused.</summary>
    public void AnnulerOuverture()
    {
        AutoHideOnComplete = true;
        MenuViewSprite.UnforceMatchWidth();
        HomeHeader.Retenir(fleurs: 0, gemmes: 0);
        FadeOutComplete();
    }

    /// <summary>Ends a chain of openings.</summary>
    public void HideAnime()
    {
        MenuViewSprite.UnforceMatchWidth();
        AutoHideOnComplete = true;
        Active = false;
    }

    /// <summary>A tap anywhere on the scene.</summary>
    public void Toucher()
    {
        // The button comes and goes under a finger that taps on; only after the last tap does something else lie there.
        if (etape != Etape.ResumeComplet) Input.ForgetClick();
        if (etape == Etape.DecouverteAQuitter) EndAnimeCarteDecouverte();
        else if (bouton.clickable || AuResume) HandleClick();
    }

    /// <summary>From the reply to the end of the opening, the home's header does not tell what the pot holds.</summary>
    internal static void GarderLaSurprise() => HomeHeader.Retenir(From_Pots_Ouverture.droplets_a_livrer, From_Pots_Ouverture.gems_a_livrer);

    /// <returns>False when an opening has it already.</returns>
    private bool PrendreLEcran()
    {
        MyClickRaycaster.Bloquer(this);
        MenuViewSprite.ForceMatchWidth();
        return !anime_en_cours;
    }

    private void HandleClick()
    {
        switch (etape)
        {
            case Etape.Entree: Time.Scale = TimeScaleRapide; break;
            case Etape.Eclose: ForceNext(); break;
            case Etape.Resume: ForceNextFinal(); break;
            case Etape.ResumeComplet: ThisIsTheRealEnd(); break;
        }
    }

    /// <summary>Stops all that is under way.</summary>
    private void ResetAll()
    {
        Time.Scale = 1;
        SonCarteOK = false;
        regie.StopRoutines();
        regie.CancelAll();
        suspense.Cacher();
        pot.KillTweens();
        legende.KillTweens();
        cliquerPourContinuer.KillTweens();
        cliquerPourContinuer.Look.Alpha = 0;
    }

    private void ResetListesFruits()
    {
        floraison.Vider();
        resume.Vider();
        bouton.Effacer();
    }

    private void ThisIsTheRealEnd()
    {
        etape = Etape.Fin;
        CouperLesSons();
        Time.Scale = 1;
        MenuViewSprite.UnforceMatchWidth();
        HomeHeader.Retenir(fleurs: 0, gemmes: 0);
        Finit?.Invoke();
        LastIsDecouverte = false;
        if (!AutoHideOnComplete) FadeOutComplete();
        else this.FadeAllTo(0, 0.2f).Then(FadeOutComplete);
    }

    private void FadeOutComplete()
    {
        MenuViewSprite.MajNotifs();
        SetTimeout.Remove(DoStartAnime);
        ResetAll();
        anime_en_cours = false;
        if (AutoHideOnComplete) Active = false;
        MenuViewSprite.StartScroll();
        MenuViewSprite.ForceMajCartes();
        MenuViewSprite.ForceMajBoutique();
        ResetListesFruits();
        MyClickRaycaster.Debloquer(this);

        // Taken first: in a chain, it starts the next opening.
        var suite = OnAnimeComplete;
        OnAnimeComplete = null;
        suite?.Invoke();
    }

    /// <summary>Runs the scene's routines, and hears a tap anywhere on it.</summary>
    private sealed class Regie : Component<AnimationOuverturePot>
    {
        protected override void OnClick() => Owner.Toucher();

        // A reset in the middle of a hurried reward must not leave the whole game running fast.
        protected override void OnDestroy()
        {
            SetTimeout.Remove(Owner.DoStartAnime);
            if (Owner.anime_en_cours) Time.Scale = 1;
        }
    }
}
