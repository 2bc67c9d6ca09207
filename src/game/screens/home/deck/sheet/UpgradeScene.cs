/*
 * Runs the show that follows an accepted upgrade, from the card's flight out of the sheet to the
 * button that closes it. FicheInfosFruit builds a scene for each upgrade, calls Play, and later
 * Leave. Upgrade_Sequences runs four steps in turn, and they hand on the same cardHolder, Card and
 * record. After each step a cancellation is noticed, so the run ends in either onEnd or
 * onCancelled. What a click does is left to the owner, through touch.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>
/// The celebration of one upgrade: the card eats its copies, flashes and rises; then its level and each number that grows are counted.
/// A raised time scale hurries one step only, as each sets it back.
/// </summary>
internal sealed class UpgradeScene : Element
{
    private const float maxHeight = 1200 * Theme.Unit, summaryStep = ItemInfoFruit.FixedHeight * ItemInfoFruit.BigScale + 10;
    private const float aboveSummary = 730, fightersY = 270, fightersHeight = 340, padding = 60;

    private readonly Image FondFin = new("backgrounds/upgrade") { Fill = Fill.Sliced, Alpha = 0 };
    private readonly Element cardHolder = new("block");
    private readonly List<ItemInfoFruit> liste_item_resume;
    private readonly ModelFruitJoueur card;
    private readonly Label title;
    private readonly LevelSummary? level;
    private readonly Button BoutonUpgradeComplete;
    private readonly UpgradedFighters fighters;
    /// <summary>
    /// Positions are measured from the centre, so halfHeight is the top edge of the layout and
    /// -halfHeight its bottom.
    /// </summary>
    private readonly float halfHeight = Math.Min(MenuViewSprite.Size.Y - 2 * AspectUtility.SafeZoneTop * Theme.Unit, maxHeight) / 2;

    /// <param name="before">The card before its upgrade, in a record that is now the scene's.</param>
    /// <param name="touch">Called at every click.</param>
    public UpgradeScene(ModelFruitJoueur before, IEnumerable<InfoFruit> gains, Action touch) : base("upgrade-scene")
    {
        card = before;
        Card = CarteDeckFruit.For(before, CardSheetHeader.CardWidth);
        Card.Init(before);
        // Must follow Init, which makes the card clickable.
        Card.clickable = false;
        Card.IgnoresPointer = true;
        title = TextPresets.White(before.nom, Theme.PlayText).OnOneLine(Theme.PageWidth).At(Align.Center, 0, halfHeight - 110);
        title.Look.Alpha = 0;
        liste_item_resume = [.. gains.Select(gain => new ItemInfoFruit().Init(gain, big: true))];
        BoutonUpgradeComplete = new Button(Texts.Close, ButtonColor.Gold, touch, 440, 120) { Active = false };

        // Rows and fighters shrink together, where the screen is low or there is much to tell.
        var rowsHeight = liste_item_resume.Count * summaryStep;
        var free = 2 * halfHeight - aboveSummary - fightersY - padding;
        // Below 1, the fighters' height comes out as scale * fightersHeight; at 1 they get all
        // that the rows leave. With 600 free and rows of 860, scale is 600 / 1200 = 0.5, so the
        // rows take 430 and the fighters 170.
        var scale = Math.Min(1, free / (rowsHeight + fightersHeight));
        fighters = new UpgradedFighters(before, free - scale * rowsHeight).At(Align.Center, 0, fightersY - halfHeight);
        this.With(FondFin.FillParent(), fighters, cardHolder.With(Card), title, CreateSummary(scale));
        Add(BoutonUpgradeComplete.At(Align.Center, 0, 120 - halfHeight));
        if (!before.isChampi()) Add(level = new LevelSummary(before).At(Align.Center, 230, halfHeight - 440));
        Add(new ClickArea(touch));
    }

    public CarteDeckFruit Card { get; }

    /// <summary>Its timed steps are running.</summary>
    public bool Upgradencour { get; private set; }

    /// <summary>The scene is to give up before its next step.</summary>
    public bool IsCancelled { get; set; }

    /// <param name="from">The card sets off from there.</param>
    public void Play(Element from, Action onEnd, Action onCancelled)
    {
        cardHolder.WorldPosition = from.Center;
        cardHolder.MoveTo(new Vector2(0, Theme.WorldUnit), 0.42f, Ease.OutQuad);
        cardHolder.ScaleTo(1.2f, 0.4f, Ease.OutQuad);
        FondFin.FadeTo(1, 0.2f);
        Card.AfficheOverlayDerriere();
        After(0.6f, static () => SoundManager.CallSound(_IDSon.PouletEgorge, 0.9f, StopMusic: true));
        Run(Upgrade_Sequences(onEnd, onCancelled));
    }

    public void Leave()
    {
        // Stops a pop-in still under way, whose follow-up would set vibre again.
        BoutonUpgradeComplete.KillTweens();
        BoutonUpgradeComplete.Click.vibre = BoutonUpgradeComplete.Click.clickable = false;
        BoutonUpgradeComplete.ShrinkAway();
    }

    /// <summary>Tells, once a frame, how far a time has run: from 0 to 100.</summary>
    internal static IEnumerator<Wait> Count(float duration, Action<float> show)
    {
        // The final 100 is told outside the loop, as a frame seldom falls exactly on the duration.
        // With 0.5 s and frames of 0.2 s it tells 0, 40, 80, then 100; a duration of 0 tells only
        // 100.
        for (var t = 0f; t < duration; t += Time.Delta)
        {
            show(t * 100 / duration);
            yield return Wait.Frame;
        }

        show(100);
    }

    /// <summary>
    /// The scale is set by the call itself; the caller yields the result to let the frame end
    /// before going on.
    /// </summary>
    private static Wait ResetSpeed()
    {
        Time.Scale = 1;
        return Wait.FrameEnd;
    }

    private Element CreateSummary(float scale)
    {
        var summary = new Element("summary") { Scale = new(scale), IgnoresPointer = true }.At(Align.Center, 0, halfHeight - aboveSummary);
        foreach (var (i, item) in liste_item_resume.Index())
        {
            item.Hide();
            // Rows are centred half a step in: a step of 100 would put them at -50, -150 and so
            // on. The offsets are unscaled, as the summary's own scale shrinks them too.
            summary.Add(item.At(Align.Center, 0, -(i + 0.5f) * summaryStep));
        }

        return summary;
    }

    private IEnumerator<Wait> Upgrade_Sequences(Action onEnd, Action onCancelled)
    {
        Upgradencour = true;
        try
        {
            foreach (var step in (Func<IEnumerator<Wait>>[])[ConsumeCopies, Upgrade_Flash, DeplacerCarte2, CountGains])
            {
                yield return Run(step());
                yield return ResetSpeed();

                // Read only after a whole step, so a cancellation during CountGains waits until
                // its last row is counted.
                if (IsCancelled) break;
            }
        }
        finally
        {
            // Runs even if the home is destroyed meanwhile: a player in a hurry had sped up the whole game's time.
            Upgradencour = false;
            Time.Scale = 1;
        }

        if (IsCancelled)
        {
            onCancelled();
            yield break;
        }

        // Upgradencour is false by now, so a click no longer speeds up time. If the server has not
        // answered yet, the button still appears, but the owner ignores clicks until it has.
        onEnd();
        fighters.Strike();
        BoutonUpgradeComplete.PopIn().Then(() => BoutonUpgradeComplete.Click.vibre = true);
    }

    private IEnumerator<Wait> ConsumeCopies()
    {
        yield return Wait.For(0.2f);

        cardHolder.ShakeRotation(5, 1.2f, vibrato: 30, fadeOut: false);
        yield return Wait.For(0.25f);

        cardHolder.Shake(new(2 * Theme.Unit), 1.2f, vibrato: 30);
        cardHolder.ScaleTo(1.5f, 1.2f, Ease.InCubic);
        // Card draws from this same record, and its UpgradeProgress expects the copies to be gone
        // already. With 25 copies and 20 both taken and required, carte becomes 5 and the gauge
        // counts from 25 down to 5.
        card.carte -= CardUpgrade.Of(card).Copies;
        yield return Run(Count(1, Card.UpgradeProgress));
    }

    private IEnumerator<Wait> Upgrade_Flash()
    {
        // The shake and the growth outlast the count by about 0.2 s and would fight the scaling
        // below. A shake cut short can leave a tilt, hence the rotation set to 0.
        cardHolder.KillTweens();
        cardHolder.Rotation = 0;
        cardHolder.ScaleTo(2.1f, 0.2f).After(0.05f);
        cardHolder.ScaleTo(1.4f, 0.15f).After(0.25f);
        Card.FlashAvant();
        Card.CacherJaugeEtElixir(elixir: true);
        foreach (var style in (ParticleStyle[])[Sparks.Puff, Sparks.Dust])
        {
            var source = new Particles(style) { Scale = new(Theme.Unit) };
            cardHolder.Add(source);
            // First among the siblings, so that the particles lie behind the card.
            source.SiblingIndex = 0;
        }

        yield return Wait.For(0.9f);
    }

    private IEnumerator<Wait> DeplacerCarte2()
    {
        const float duration = 0.5f;
        // A fighter's card moves left to make room for LevelSummary, at 230 on the same height; a
        // mushroom has none and stays centred.
        var place = new Vector2(level is null ? 0 : -230, halfHeight - 440);
        title.FadeAllTo(1, 0.2f).After(duration);
        cardHolder.ScaleTo(1.3f, duration, Ease.OutQuad);
        cardHolder.MoveTo(place, duration, Ease.OutQuad)
            .Then(() => cardHolder.MoveYTo(place.Y - 10 * Theme.Unit, 2.5f, Ease.InOutSine).Loop(backAndForth: true));
        fighters.Enter();
        yield return Wait.For(0.6f);
    }

    private IEnumerator<Wait> CountGains()
    {
        // Pulses Card and not cardHolder, so it multiplies the holder's 1.3 and leaves its tweens
        // alone.
        Card.ScaleTo(1.07f, 2, Ease.InOutSine).Loop(backAndForth: true);
        if (level is not null)
        {
            yield return Run(level.Play());
            yield return ResetSpeed();
            yield return Wait.For(0.2f);
        }

        foreach (var item in liste_item_resume)
        {
            item.Show();
            yield return Run(Count(0.5f, item.UpgradeProgress));
            yield return ResetSpeed();
        }
    }

    /// <summary>
    /// Built once and shared by successive scenes, so a style must not be altered for one of them.
    /// </summary>
    private static class Sparks
    {
        public static readonly ParticleStyle Puff = new("effects/confetti")
        {
            Burst = 70,
            Life = (0.8f, 1.5f),
            Speed = (3, 8),
            Drag = 2.5f,
            Gravity = new(0, -2),
            Scale = (0.25f, 0.5f),
            Rotation = (0, 360),
            Spin = (-400, 400),
            Confetti = true,
            Colors = [Palette.Nectar, Palette.Gold, Palette.Sky, Palette.AppleGreen, Palette.White],
            StaysBehind = false,
        };

        public static readonly ParticleStyle Dust = new("effects/spark")
        {
            Rate = 9,
            Life = (1, 1.8f),
            Area = new(2.2f, 2.2f),
            Direction = 90,
            Speed = (0.2f, 0.5f),
            Scale = (0.15f, 0.35f),
            Sizes = [0, 1, 0],
            StaysBehind = false,
        };
    }
}
