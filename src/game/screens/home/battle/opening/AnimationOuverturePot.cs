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
    private const float groundY = -770, cardY = -50, captionY = 490;

    private readonly OpeningBackground fond = new OpeningBackground().At(Align.Center, 0, cardY);
    private readonly OpeningHeader header = new();
    private readonly Image ground = new("opening/ground") { Size = new(1800, 800), Pivot = Align.Top, Y = groundY + 50 };
    private readonly OpeningPot pot = new();
    private readonly RewardReveal reveal = new RewardReveal().At(Align.Center, 0, cardY);
    private readonly SpinningCard spinningCard = new SpinningCard().At(Align.Center, 0, cardY);
    private readonly RewardCaption caption = new();
    private readonly NewCardBanner newCardBanner = new NewCardBanner().At(Align.Center, 0, 520);
    private readonly RewardSummary summary = new RewardSummary().At(Align.Center, 0, 70);
    private readonly Label cliquerPourContinuer = TextPresets.Lilac(Texts.TouchToGoOn, Theme.ButtonText).At(Align.Center, 0, -850);
    private readonly RewardsButton bouton;

    private Step step;
    private bool AutoHideOnComplete;
    private Action? OnAnimeComplete;

    public AnimationOuverturePot() : base("opening")
    {
        bouton = new RewardsButton(Touch).At(Align.Center, 365, -805);
        var area = new PhoneArea().With(
            fond, ground, pot, spinningCard, caption, reveal, summary, header, newCardBanner, cliquerPourContinuer, bouton);
        this.With(new NightBackdrop().FillParent(), area).Add(new TouchArea());
        Active = false;
    }

    /// <summary>The opening is about to leave the screen.</summary>
    public static event Action? Finished;

    private enum Step
    {
        /// <summary>Prepared, and waiting for the server.</summary>
        Waiting,

        /// <summary>A reward is on its way out of the pot: a tap hurries it.</summary>
        Entry,
        Discovery,
        SkippableDiscovery,

        /// <summary>The reward is there: a tap goes on.</summary>
        Revealed,
        Summary,
        FullSummary,
        End,
    }

    /// <summary>An opening is running. Asking does not create the scene.</summary>
    public static bool IsInProgress => RefPopUpsHome.Find<AnimationOuverturePot>() is { anime_en_cours: true };

    public bool anime_en_cours { get; private set; }

    /// <summary>Every reward has been seen.</summary>
    public bool IsAtSummary => step is Step.Summary or Step.FullSummary;

    /// <summary>Shows the empty scene for the pot's type, and takes the input. Nothing while an opening runs.</summary>
    /// <param name="autoHide">False when the completion opens the next pot of a chain, which ends with <see cref="HideAnime"/>.</param>
    public void Prepare(bool autoHide)
    {
        if (anime_en_cours) return;

        var type = From_Pots_Ouverture.pot_en_cours_d_ouverture;
        var look = PotStyle.Of(type);
        AutoHideOnComplete = autoHide;
        MyClickRaycaster.Block(this);
        MenuViewSprite.StopScroll();
        ResetListesFruits();
        ResetAll();
        step = Step.Waiting;
        LastIsDecouverte = false;

        Active = true;
        this.KillTweens();
        Look.Alpha = 0;
        this.FadeAllTo(1, 0.4f);

        fond.Prepare();
        ground.KillTweens();
        ground.Alpha = 1;
        header.Prepare(type, look);
        pot.Prepare(type, look);
        pot.Position = new(0, groundY);
        pot.Scale = Vector2.One;
        pot.Look.Alpha = 1;
        caption.Y = captionY;
        caption.Hide();
        bouton.Erase();
        newCardBanner.Hide();
    }

    /// <summary>Lets the rewards come, once the reply has filled <see cref="From_Pots_Ouverture"/> and the player's models.</summary>
    public void StartAnime(Action? animeComplete)
    {
        if (!TryTakeScreen()) return;

        anime_en_cours = true;
        IsAnimeDecouverteOnly = false;
        OnAnimeComplete = animeComplete;
        HidePendingRewards();
        SetTimeout.Add(DoStartAnime, 0.01f, minFrames: 1);
    }

    /// <summary>The request that followed <see cref="Prepare"/> was refused.</summary>
    public void AnnulerOuverture()
    {
        AutoHideOnComplete = true;
        MenuViewSprite.UnforceMatchWidth();
        HomeHeader.SetPendingRewards(flowers: 0, gems: 0);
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
    public void Touch()
    {
        // Every quick tap counts, though the button comes and goes under the finger. After the last one something else lies there, which a
        // tap too many must not hit.
        if (step != Step.FullSummary) Input.AllowQuickClicks();
        if (step == Step.SkippableDiscovery) EndAnimeCarteDecouverte();
        else if (bouton.clickable || IsAtSummary) HandleClick();
    }

    /// <summary>From the reply to the end of the opening, the home's header does not tell what the pot holds.</summary>
    internal static void HidePendingRewards() =>
        HomeHeader.SetPendingRewards(From_Pots_Ouverture.droplets_a_livrer, From_Pots_Ouverture.gems_a_livrer);

    /// <returns>False when an opening has it already.</returns>
    private bool TryTakeScreen()
    {
        MyClickRaycaster.Block(this);
        MenuViewSprite.ForceMatchWidth();
        return !anime_en_cours;
    }

    private void HandleClick()
    {
        switch (step)
        {
            case Step.Entry: Time.Scale = TimeScaleRapide; break;
            case Step.Revealed: ForceNext(); break;
            case Step.Summary: ForceNextFinal(); break;
            case Step.FullSummary: ThisIsTheRealEnd(); break;
        }
    }

    /// <summary>Stops all that is under way.</summary>
    private void ResetAll()
    {
        Time.Scale = 1;
        SonCarteOK = false;
        StopRoutines();
        CancelAll();
        spinningCard.Hide();
        pot.KillTweens();
        caption.KillTweens();
        cliquerPourContinuer.KillTweens();
        cliquerPourContinuer.Look.Alpha = 0;
    }

    private void ResetListesFruits()
    {
        reveal.Clear();
        summary.Clear();
        bouton.Erase();
    }

    private void ThisIsTheRealEnd()
    {
        step = Step.End;
        StopSounds();
        Time.Scale = 1;
        MenuViewSprite.UnforceMatchWidth();
        HomeHeader.SetPendingRewards(flowers: 0, gems: 0);
        Finished?.Invoke();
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
        MyClickRaycaster.Unblock(this);

        Completion.Take(ref OnAnimeComplete)?.Invoke();
    }

    /// <summary>Hears a tap anywhere on the scene, and its end.</summary>
    private sealed class TouchArea : Component<AnimationOuverturePot>
    {
        protected override void OnClick() => Owner.Touch();

        // A reset in the middle of a hurried reward must not leave the whole game running fast.
        protected override void OnDestroy()
        {
            SetTimeout.Remove(Owner.DoStartAnime);
            if (Owner.anime_en_cours) Time.Scale = 1;
        }
    }
}
