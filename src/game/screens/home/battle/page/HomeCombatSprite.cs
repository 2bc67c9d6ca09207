/*
 * Builds the battle page and keeps it in step with the player's progress: arena, Play button,
 * gauge, corner buttons, magic pot and road. The constructor assembles the elements, OnCreate
 * places them, and UpdatePage redraws them from the models. OnVueStarted and OnActive both call
 * DoFXRecompense, which does nothing until both have happened, so their order does not matter.
 * Clicks pass several gates: MyClickRaycaster.EnabledHomeCombat opens after a delay, AcceptsClicks
 * guards Play and the arena, and CanBoutons guards the corner buttons. Static methods reach the
 * page through instance.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Battle;

/// <summary>The page that the home opens on: the player's arena over the Play button and the magic pot.</summary>
public sealed partial class HomeCombatSprite : AbsPageHomeSprite
{
    /// <summary>Seconds in which Play and the arena take no click after the page is first shown.</summary>
    private const float NoClickT = 1.5f;

    private const float firstUnlockDelay = 0.1f, nextUnlockDelay = 2;
    private const float cornerSide = 136;
    /// <summary>
    /// lastArena is the highest number with a picture, and the gauge is hidden from there on. The
    /// friends badge shows its mark while bonus_ami is below rewardedFriends.
    /// </summary>
    private const int lastArena = 14, rewardedFriends = 3;

    /// <summary>
    /// Static, so it outlives the page: the first wait is 0.1 s, then EnableClicks raises it to 2 s
    /// for later starts, until Forget puts it back.
    /// </summary>
    private static float tempsDebloquage = firstUnlockDelay;

    private readonly Element ParentModeCombat = new Element("battle-mode").FillParent();
    private readonly Element AreneImage = new("arena-place"), PlayButton = new("play-place");
    private readonly Image spArene = new(name: "arena") { KeepsShape = true };
    private readonly TextPlate NumArene = TextPlate.Wood("");
    private readonly Gauge ParentJaugeCompletion = new(420, Gauge.Gold);
    private readonly Image objetCoupe = Icons.Create(Icons.Cup, 76);
    private readonly Button play, Bonus, Friends, Ranking, History;
    private readonly Badge IcoNotifBonus, IcoNotifAmis;
    private readonly Particles bonusStars =
        RewardParticles.Create(RewardParticles.Vapor(Palette.White, 5) with { Area = new(1.4f, 1), Speed = 0.3f });

    /// <summary>
    /// active follows the page as it is shown and left, while started stays true once set.
    /// CanBoutons stops only the corner buttons.
    /// </summary>
    private bool active, started, CanBoutons = true;

    public HomeCombatSprite() : base(Battle)
    {
        play = new(Texts.Play, ButtonColor.Gold, ClickOnJoute, 660, 200) { Name = "play" };
        Bonus = CreateCornerButton("pots/02", "bonus", GestionFichePots.AfficherFichePots);
        Friends = CreateCornerButton("icons/friends", "friends", CallAmis);
        Ranking = CreateCornerButton("icons/ranking", "ranking", CallClassement);
        History = CreateCornerButton("icons/history", "history", CallHisto);
        IcoNotifBonus = Badge.On(Bonus.With(bonusStars));
        IcoNotifAmis = Badge.On(Friends);

        AreneImage.Add(new Element("island") { spArene.WhenClicked(ClickOnDefile) }.At(Align.Center, 0, 22).Float());
        spArene.Get<BoutonSpriteTuned>()!.Amplitude = 0.02f;
        NumArene.Y = 166;
        ParentJaugeCompletion.With(objetCoupe.CenteredOn(Align.Left)).Y = 80;
        play.Y = -68;
        PlayButton.With(NumArene, ParentJaugeCompletion, play);

        // The road receives the same elements that the page shows, plus the pot's owner. A new
        // part must join this list to be handled by the road with the others. The corner buttons
        // go in through their holders.
        Element[] partsToShrink = [AreneImage, PlayButton, Wrap(Bonus), Wrap(Friends), Wrap(Ranking), Wrap(History)];
        Defile = new(ParentModeCombat, [.. partsToShrink, (Element)LePot.Owner]);
        Content.With(ParentModeCombat.With(partsToShrink).With(LePot.Owner), Defile.Owner);
    }

    /// <summary>Null outside the home: the static operations then do nothing.</summary>
    public static HomeCombatSprite? instance => MenuViewSprite.Instance?.PageCombat;

    /// <summary>Where the guiding finger points.</summary>
    public Element BoutonPlay => play;

    public HomeCombatPot LePot { get; } = new();

    public HomeCombatDefile Defile { get; }

    // Not while the bonus of the last match is still to be offered: the next match would leave the offer out.
    private bool AcceptsClicks => active && started && timeLancement.delaiExpire(NoClickT)
        && !(HasBonusToValidate && proposition is { IsDone: false });

    /// <summary>Arena 0 is the first one, as the lessons show it. Null for an arena that has no picture.</summary>
    public static string? GetAreneSprite(int num) => num is >= 0 and <= lastArena ? $"arenas/{Math.Max(1, num):00}" : null;

    public static void BoutonsHomeEtat(bool to) => instance?.CanBoutons = to;

    public static void CallUpdatePots() => instance?.LePot.UpdatePot(force: false);

    /// <summary>
    /// Shows the arena the player is in now, not the one before a passage, and decides anew whether
    /// the gauge is visible.
    /// </summary>
    public static void RemettreAreneApresScale()
    {
        instance?.SetFondTableauEtNum(last: false, forcelvl1: false);
        instance?.ShowGauge();
    }

    public override void UpdatePage(bool changed)
    {
        var matches = ModelJoueur.parties_pour_prochain_jardin;
        // From the third win on, the button counts down to the next arena: 3 matches left gives
        // the plural text, 1 the singular, and 0 leaves the line empty.
        play.Detail = matches > 0 && ModelJoueur.partie_gagne > 2
            ? (matches > 1 ? Texts.WinsBeforeNextArena : Texts.WinBeforeNextArena).With("nb", matches)
            : "";

        GestionFichePots.CallMajPopUpPots();
        AfficheIcoNotif();
        LePot.UpdatePot(force: false);

        // While a newcomer is held on the first arena, the picture and the gauge's visibility stay
        // as the first visit set them. The fraction below is still kept up to date.
        if (!CantChangeForArene1)
        {
            SetFondTableauEtNum(last: ModelJoueur.xp <= 0, forcelvl1: ModelJoueur.xp <= 0);
            ShowGauge();
        }

        ParentJaugeCompletion.Fraction = ModelJoueur.PercAvancementArene();
        // The cup rides on the end of the filled part: on a width of 420, a fraction of 0.5 puts
        // it 210 from the left edge.
        objetCoupe.X = ParentJaugeCompletion.Fraction * ParentJaugeCompletion.Width;
    }

    public override void OnVueStarted()
    {
        SoundManager.CallMusic(_IDMusic.Home);
        started = true;
        Run(EnableClicks());
        DoFXRecompense();
    }

    public override void OnActive()
    {
        active = true;
        // Runs at each return to the page, so a bonus that could not be offered earlier gets
        // another chance.
        DoFXRecompense();
        HomeHeader.MajHeaderNom();
    }

    public override void OnDesactive() => active = false;

    public override void OnPageQuit() => GestionDoigtTuto.MasquerDoigtTuto(HomeCombatPot.FingerId);

    public override void OnResolutionChanged()
    {
        // The drawings fill their box to the edge, and bob in it.
        const float drawingShare = 0.88f;

        var layout = HomeCombatLayout.Current;
        AreneImage.Y = layout.AreneImage * Theme.WorldUnit;
        spArene.Size = new Vector2(HomeCombatLayout.WidthtArena, 3.75f) * layout.ScaleArena * Theme.WorldUnit * drawingShare;
        PlayButton.Y = layout.PlayButton * Theme.WorldUnit;
        // The layout's figures are in world units and are converted first. Theme.Gap is added
        // afterwards, being already in the units of the page.
        LePot.Owner.Y = (layout.PotRangee - HomeCombatLayout.SizePot / 2) * Theme.WorldUnit + Theme.Gap;
        Place(Bonus, layout.Bonus);
        Place(Friends, layout.Friends);
        Place(Ranking, layout.Ranking);
        Place(History, layout.History);

        if (layout.IsLargeMode) HomeHeader.SetVIPleft();
        else HomeHeader.SetVIPMiddle();

        static void Place(Button corner, Vector2 place)
        {
            // Moves the holder made by Wrap, not the button itself. Visibility is read from
            // is_tuto here and not in UpdatePage, so it follows the layout being redone.
            corner.Parent!.Position = place * Theme.WorldUnit;
            corner.Active = !ModelJoueur.is_tuto;
        }
    }

    /// <summary>
    /// Clears the static state, which would otherwise pass from one page to the next.
    /// </summary>
    internal static void Forget()
    {
        tempsDebloquage = firstUnlockDelay;
        BlockClickOnPot = ValidePaiementWaiting = false;
    }

    protected override void OnCreate()
    {
        // A reply that finds its page gone never lifts the block on the pots, so a new page starts
        // by lifting it. The page's own clicks stay shut until EnableClicks has waited.
        BlockClickOnPot = MyClickRaycaster.CantDesignorePadding = MyClickRaycaster.EnabledHomeCombat = false;
        OnResolutionChanged();
        LePot.InitPot();
    }

    // The view allows clicks when it is created, which may be after this page.
    protected override void OnStart() => MyClickRaycaster.EnabledHomeCombat = false;

    /// <summary>The road scales the holder, and leaves the button its own spring.</summary>
    private static Element Wrap(Element button) => new("corner") { button };

    private static IEnumerator<Wait> EnableClicks()
    {
        yield return Wait.For(tempsDebloquage);

        tempsDebloquage = nextUnlockDelay;
        MyClickRaycaster.EnabledHomeCombat = true;
    }

    private static void CallAmis() => GestionFicheAmis.AfficherFichePotos();

    private static void CallClassement() => GestionFicheClassement.AfficherFicheClassement();

    private static void CallHisto() => GestionFicheHisto.AfficherFicheHisto();

    private Button CreateCornerButton(string icon, string name, Action open)
    {
        var button = new Button("", ButtonColor.Violet, Click, cornerSide, cornerSide) { Name = name };
        button.Surface.Add(Icons.Create(icon, 100));
        return button;

        void Click()
        {
            // Read at the moment of the click, so BoutonsHomeEtat takes effect without touching
            // the buttons.
            if (CanBoutons) open();
        }
    }

    /// <summary>
    /// Picks the arena to show: 1 for a beginner, else the one before the passage if last is true,
    /// else the current one. For a player who has just gone from 3 to 4, last gives 3 and its
    /// absence 4. It does nothing while CantChangeForArene1 is set, so the first visit calls it
    /// before raising that flag.
    /// </summary>
    private void SetFondTableauEtNum(bool last, bool forcelvl1)
    {
        if (CantChangeForArene1) return;

        var beginner = ModelJoueur.xp < 1 || forcelvl1;
        var arena = beginner ? 1 : last ? ModelJoueur.AnimePassageAreneAvant : ModelJoueur.arene;
        NumArene.Text = Texts.ArenaX.With("x", arena);
        // The clamp keeps the number between 0 and 14, where GetAreneSprite always has a picture,
        // hence the null-forgiving mark.
        spArene.Source = GetAreneSprite(Math.Clamp(arena, 0, lastArena))!;
    }

    /// <summary>
    /// There is nothing to fill in the last arena, nor before the first experience is earned.
    /// </summary>
    private void ShowGauge() => ParentJaugeCompletion.Active = ModelJoueur.arene < lastArena && ModelJoueur.xp > 0;

    private void AfficheIcoNotif()
    {
        // The count and the colour follow different rules. A star pot that has cooled down without
        // enough stars counts as 1 but leaves the button violet, while a ready free pot also turns
        // it gold.
        var readyPots = (BonusPots.HasStarPotCooledDown ? 1 : 0) + (BonusPots.IsFreePotReady ? 1 : 0);
        var canOpen = BonusPots.IsFreePotReady || BonusPots.IsStarPotReady;
        IcoNotifBonus.Count = readyPots > 0 ? readyPots : -1;
        Bonus.Color = canOpen ? ButtonColor.Gold : ButtonColor.Violet;
        // Set before Active, so that the activation on the next line can start the stars.
        bonusStars.PlaysWhenActivated = true;
        bonusStars.Active = canOpen;

        // No friend can come to a garden on the game's own server.
        IcoNotifAmis.Count = ModelJoueur.bonus_ami < rewardedFriends && !ComportementLogin.IsOwnServer ? 0 : -1;
        IcoNotifAmis.Text = "!";
        HomeHeader.MajHeaderNom();
    }

    private void ClickOnJoute()
    {
        if (AcceptsClicks) ControllerMenuSprite.LaunchJeu();
    }

    private void ClickOnDefile()
    {
        // The road stays closed while the first pot waits or the card upgrade lesson is on, so
        // that the player is not led away from either.
        var firstPotWaits = ModelJoueur.OpenPots && ModelPots.PotEnAttente();
        if (AcceptsClicks && !firstPotWaits && !MenuViewSprite.IsStepTutoUpgradeCarte()) Defile.CallDefile(direk: false);
    }
}
