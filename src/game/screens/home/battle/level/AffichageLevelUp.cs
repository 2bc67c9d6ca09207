/*
 * Shows the player's level and the strength of the towers, either as a celebration or as a still
 * display. Both ways go through Init, which sets each animated part to its final state or to its
 * hidden start. Only the celebration then runs Celebrate, which brings the parts in one after
 * another and leaves the counting to each TowerBlock. While the screen is up it blocks clicks and
 * home navigation, and CloseAfficheLevelUp releases them.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>The level screen, over the whole home: the player's level, and how strong it makes the three kinds of tower.</summary>
public sealed class AffichageLevelUp : Element
{
    private const float brightness = 0.6f;
    private static readonly Vector2 glow = new(1.15f, 1.24f);
    private static readonly Ease soft = Ease.OutBackBy(1.65f);
    /// <summary>
    /// The targets of Bounce in order. The last is the normal size, so that an item given four
    /// durations comes to rest undistorted.
    /// </summary>
    private static readonly Vector2[] bounceScales = [new(1.25f), new(0.95f, 0.75f), new(1.1f, 1.025f), Vector2.One];

    private readonly Element topPart = new Element("top").At(Align.Center, 0, 500);
    private readonly TextPlate LEVELUP = TextPlate.Ribbon("");
    private readonly Element ICOlvl = new("level"), GlowIcone = new("glow"), footer = new Element("closing").At(Align.Center, 0, -790);
    private readonly Label Lvltxt = TextPresets.White(size: 150).OnOneLine(210);
    private readonly Particles[] confetti =
        [.. Enumerable.Range(0, 4).Select(static _ => RewardParticles.Create(RewardParticles.Confetti with { Rate = 6 }))];
    private readonly TowerBlock[] towers =
    [
        new(TowerBlock.Queen, Texts.QueenBlueberry), new(TowerBlock.Medium, Texts.PearTower), new(TowerBlock.Base, Texts.BananaTower),
    ];

    public AffichageLevelUp() : base("level-up")
    {
        GlowIcone.Add(Frames.Rays(800, Palette.Sun));
        ICOlvl.With(Icons.Create("icons/level-blue", 330), Lvltxt);
        topPart.With(GlowIcone, ICOlvl, new Element("title") { Y = 290, Scale = new(1.2f) }.With(LEVELUP));
        footer.Add(new Button(Texts.Close, ButtonColor.Gold, CloseAfficheLevelUp, 480, Theme.BigButtonHeight));
        // Spreads the four sources evenly about the centre: x is -420, -140, 140 and 420.
        foreach (var (index, source) in confetti.Index()) source.Position = new(-420 + 280 * index, 520);

        var column = new Column(24).With(towers).At(Align.Center, 0, -190);
        var area = new PhoneArea().With(topPart, column, footer).With(confetti);
        this.With(new NightBackdrop().FillParent(), area);
        Active = false;
    }

    public static void AfficheLevelUp()
    {
        if (RefPopUpsHome.CreerLevelUp() is not { } screen) return;

        Abs_Fiche.CloseAndEraseAllFiches();
        screen.Init(Texts.LevelUp, complete: false);
        // Must follow Init, whose StopRoutines would end the celebration at once.
        screen.Run(screen.Celebrate());
        HomeClanSprite.LevelReached();
        SoundManager.CallSound(_IDSon.LevelUp, 0.65f, StopMusic: true);
        screen.After(2.55f, CallLevelUPVoice);
    }

    /// <summary>Shows the player's current level, without the celebration.</summary>
    public static void AfficheLevelActuel() => RefPopUpsHome.CreerLevelUp()?.Init(Texts.YourLevel, complete: true);

    public static void CloseAfficheLevelUp()
    {
        if (RefPopUpsHome.Find<AffichageLevelUp>() is not { } screen) return;

        foreach (var source in screen.confetti) source.Stop();
        // Set before the fade, so that the closing button cannot be pressed again during it.
        screen.IgnoresPointer = true;
        screen.FadeAllTo(0, 0.25f).Then(() => screen.Active = false);
        MyClickRaycaster.Unblock(screen);
        // Navigation is not simply freed: if the clan's duel blocks the controls, it stays
        // blocked.
        HomeNavigation.CantCLickonItem = HomeClanSprite.BloqueControlsForDuel;
    }

    // Only from here on does the header show the new level.
    private static void CallLevelUPVoice() => HomeHeader.BloqueBarreXPUpgrade(0);

    /// <summary>
    /// Chains the scalings by starting each at the sum of the durations before it: 0.2, 0.105,
    /// 0.065 and 0.045 start at 0, 0.2, 0.305 and 0.37. More than four durations would run past
    /// bounceScales.
    /// </summary>
    private static void Bounce(Element item, params ReadOnlySpan<float> durations)
    {
        var start = 0f;
        for (var i = 0; i < durations.Length; start += durations[i++]) item.ScaleTo(bounceScales[i], durations[i]).After(start);
    }

    private void Init(string titre, bool complete)
    {
        MyClickRaycaster.Block(this);
        HomeNavigation.CantCLickonItem = true;
        StopRoutines();
        foreach (var source in confetti) source.Clear();
        // Tweens left from an earlier showing, such as the closing fade, would work against the
        // values set below.
        foreach (var part in (Element[])[this, topPart, LEVELUP, ICOlvl, GlowIcone, footer]) part.KillTweens();

        Active = true;
        IgnoresPointer = false;
        LEVELUP.Text = titre;
        Lvltxt.Text = TextPresets.Number(ModelJoueur.niveau);
        Look.Alpha = topPart.Look.Alpha = complete ? 1 : 0;
        LEVELUP.Scale = ICOlvl.Scale = footer.Scale = complete ? Vector2.One : Vector2.Zero;
        GlowIcone.Scale = complete ? glow : Vector2.Zero;
        GlowIcone.Look.Alpha = complete ? brightness : 0;
        foreach (var tower in towers) tower.Prepare(visible: complete);
    }

    private IEnumerator<Wait> Celebrate()
    {
        this.FadeAllTo(1, 0.1f);
        topPart.FadeAllTo(1, 0.15f).After(0.1f);
        yield return Wait.For(0.35f);

        Bounce(LEVELUP, 0.2f, 0.105f, 0.065f, 0.045f);
        // Overshoots and settles in 0.4 seconds, longer than the wait below, so the level's icon
        // starts to bounce while the glow still moves.
        GlowIcone.ScaleTo(new Vector2(1.475f, 0.9f), 0.25f, soft).Then(() => GlowIcone.ScaleTo(glow, 0.15f, soft));
        GlowIcone.FadeAllTo(brightness - 0.1f, 0.25f, Ease.Linear).Then(() => GlowIcone.FadeAllTo(brightness, 0.15f, soft));
        yield return Wait.For(0.225f);

        Bounce(ICOlvl, 0.25f, 0.125f, 0.075f, 0.05f);
        foreach (var source in confetti) source.Play();
        yield return Wait.For(1.25f);

        // Waits for each tower to finish before the next, in the order of the array, so the queen
        // comes first.
        foreach (var tower in towers) yield return Run(tower.Reveal());
        yield return Wait.For(0.75f);

        // Init left the footer at scale zero, so the closing button appears only when all numbers
        // have been counted.
        footer.ScaleTo(1, 0.25f, Ease.OutBack);
    }
}
