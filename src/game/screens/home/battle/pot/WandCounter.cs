/*
 * Displays the wand count and animates its gains and losses. LanceBaguettes first writes the count
 * without the wands that are still flying, then each Impact adds one, or shows that the counter is
 * full. DoAnimBaguettesPerdues runs a number down while the frame blinks red. Both work from
 * totals kept in the models and change only the display. The owner calls Resume when the page
 * returns, because a loss may have been cut short or never started.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Battle;

/// <summary>The player's wands: those of a match fly into it, lost ones run out of it.</summary>
public sealed class WandCounter : Element
{
    private const float intervalClignotement = 0.12f;
    private const int NbIterations = 8;

    private readonly Image spFondEncartPoints = new Image("frames/counter") { Fill = Fill.Sliced, TakesInput = false }.FillParent(left: 24);
    private readonly Image parentBaguette = Icons.Create(Icons.Wand, 84).CenteredOn(Align.Left, 36, 2);
    private readonly Image GlowBaguette = Frames.Halo(260, Palette.Sun).CenteredOn(Align.Left, 36);
    private readonly Label nbPoints = TextPresets.White(size: Theme.NameText).OnOneLine(150).At(Align.Center, 10, 1);
    private readonly Label txtMaximum = TextPresets.White(Texts.Full, Theme.NameText).In(Palette.Alert).CenteredOn(Align.Left, 36);
    private readonly Particles fxBaguette =
        RewardParticles.Create(RewardParticles.Burst(Palette.Sun, 8) with { Speed = (2, 5), Scale = (0.3f, 0.7f) });
    private readonly Particles fxBaguetteNeg =
        RewardParticles.Create(RewardParticles.Burst(Palette.Red, 8) with { Speed = (2, 5), Scale = (0.3f, 0.7f) });
    private readonly WandsTooltip Infobulle = new();

    /// <summary>Wands on their way that the counter has room for.</summary>
    private int inFlight;

    /// <summary>
    /// The first holds MajPoints back until a wand lands, the second limits the full alarm to once
    /// per launch, and the third stays set if a loss is interrupted, for Resume to find.
    /// </summary>
    private bool blockPointstxt, hasReddened, isLoosing;

    public WandCounter() : base("wands")
    {
        Size = new(300, Theme.CounterHeight);
        GlowBaguette.Alpha = 0;
        // The default vector is zero, so the label is invisible until ShowFull scales it up.
        txtMaximum.Scale = default;
        spFondEncartPoints.Look.FlashColor = Palette.BloodRed;
        var info = Button.Info(() => Explain()).CenteredOn(Align.Right, -30);
        Infobulle.X = Width / 2 - 30;
        Infobulle.Y = Height / 2;
        this.With(spFondEncartPoints, GlowBaguette, parentBaguette, nbPoints, txtMaximum, info, Infobulle);
        Add(new Element("shards") { fxBaguette, fxBaguetteNeg }.CenteredOn(Align.Left, 36));
    }

    public void MajPoints()
    {
        if (!blockPointstxt) Write(ModelJoueur.magic_point_affichage);
    }

    /// <param name="duration">Seconds after which it closes by itself; without them it waits for a click.</param>
    public void Explain(float? duration = null)
    {
        Infobulle.OpenInfobulle();
        // Drops a closing still pending from an earlier call, which would cut this explanation
        // short.
        Cancel(Infobulle.CloseInfobulle);
        if (duration is { } seconds) After(seconds, Infobulle.CloseInfobulle);
    }

    /// <summary>Call it when the page is shown again: it ends a loss of wands that was still being shown.</summary>
    /// <returns>True if there was one.</returns>
    public bool Resume()
    {
        // Read before it is cleared, since the caller needs the old value.
        var interrupted = isLoosing;
        isLoosing = false;
        Redden(false);
        return interrupted;
    }

    /// <param name="isDelayed">They wait for a sheet or a pot to get out of the way.</param>
    /// <param name="excess">How many of them find the counter full.</param>
    public void LanceBaguettes(int nb, bool isDelayed, int excess)
    {
        if (nb <= 0) return;

        blockPointstxt = true;
        hasReddened = false;
        // The displayed total already counts the gain, so it is taken off first. With 5 wands, 2
        // in excess and a total of 20, the counter starts at 17, climbs to 20 in three impacts,
        // and the last two show it full.
        inFlight = nb - excess;
        Write(ModelJoueur.magic_point_affichage - inFlight);
        // Up to three wands leave in turn, 0.75 s apart. More are scattered at random over about
        // 0.94 s, so a large gain takes no longer.
        for (var i = 0; i < nb; i++) Launch(rank: nb <= 3 ? i : VisualRandom.Between(0, 1.25f), isDelayed);
    }

    public void DoAnimBaguettesPerdues()
    {
        var lost = ActionsMenu.validerBonusCombat_PerteBaguette;
        // Larger losses tick faster: 10 wands take 1 s, 50 take 2.5 s, and 100 take 1.5 s.
        var step = lost switch { < 16 => 0.1f, <= 50 => 0.05f, _ => 0.015f };
        SoundManager.CallSound(_IDSon.BaguetteNeg);
        // Set before the return below, so a loss that comes while the page is hidden is still
        // reported by Resume.
        isLoosing = true;
        if (!ActiveInTree) return;

        StopRoutines();
        Run(CountDown(lost, step));
        // Enough blinks to cover the count: 20 wands take 1 s, which gives 4 + 1 blinks of 0.24 s.
        Run(ShowLoss(times: (int)(step * lost / (2 * intervalClignotement)) + 1));
    }

    /// <summary>
    /// Never writes below zero, even if more wands are in flight than the total holds.
    /// </summary>
    private void Write(int count) => nbPoints.Text = TextPresets.Number(Math.Max(0, count));

    private void Redden(bool isRed) => spFondEncartPoints.Look.Flash = isRed ? 1 : 0;

    private void Launch(float rank, bool isDelayed)
    {
        const float large = 0.6f, small = 0.3f;

        var appearsAt = isDelayed ? 1.35f : 0;
        var start = (isDelayed ? 1.8f : 0.5f) + rank * 0.75f;
        var wand = Icons.Create(Icons.Wand, 280);
        Add(wand);
        // Placed after it is added, so that Position, used below, is already relative to the
        // counter. HomeCombatSprite must exist.
        wand.WorldPosition = HomeCombatSprite.instance!.Content.Center;
        wand.Scale = default;

        var offset = new Vector2(VisualRandom.Between(-1.25f, 1.25f), VisualRandom.Between(-0.35f, 0.35f)) * Theme.WorldUnit;
        wand.ScaleTo(large, 0.2f, Ease.OutBack).After(appearsAt);
        wand.MoveTo(wand.Position + offset, 0.25f, Ease.OutExpo).After(appearsAt + rank * 0.1f);
        wand.ScaleTo(small, 0.38f).After(start);
        // The icon's X counts from the left edge and the wand's from the centre, hence the half
        // width.
        wand.MoveTo(new Vector2(parentBaguette.X - Width / 2, 0), 0.275f).After(start).Then(() =>
        {
            wand.Destroy();
            Impact();
        });
    }

    private void Impact()
    {
        parentBaguette.Jolt(1.13f, duration: 0.15f);
        blockPointstxt = false;
        if (inFlight > 0) AddWand();
        else ShowFull();
        // Comes after AddWand has lowered inFlight, so the wand that just landed is counted.
        Write(ModelJoueur.magic_point_affichage - Math.Max(0, inFlight));
    }

    private void AddWand()
    {
        inFlight--;
        fxBaguette.Play();
        GlowBaguette.KillTweens();
        new Sequence(GlowBaguette).Add(GlowBaguette.FadeTo(0.825f, 0.2f)).Add(GlowBaguette.FadeTo(0, 0.2f)).Start();
        SoundManager.CallSound(_IDSon.BaguettePos);
    }

    private void ShowFull()
    {
        fxBaguetteNeg.Play();
        parentBaguette.Alpha = 0;
        // When several wands overflow, each restarts the label's display, and the icon comes back
        // about 1.1 s after the last.
        txtMaximum.KillTweens();
        txtMaximum.ScaleTo(1, 0.1f);
        txtMaximum.ScaleTo(0, 0.1f).After(1).Then(() => parentBaguette.Alpha = 1);
        if (hasReddened) return;

        hasReddened = true;
        SoundManager.CallSound(_IDSon.BaguetteNeg);
        if (ActiveInTree) Run(Blink(NbIterations, withSparks: false));
    }

    private IEnumerator<Wait> CountDown(int lost, float step)
    {
        for (var remaining = lost; remaining > 0; remaining--)
        {
            // Shows the wands lost, from their number down to 1; the player's total comes back at
            // the end.
            Write(remaining);
            yield return Wait.For(step);
        }

        MajPoints();
    }

    private IEnumerator<Wait> ShowLoss(int times)
    {
        yield return Run(Blink(times, withSparks: true));

        // Reached only if the blinking ran to its end.
        isLoosing = false;
    }

    private IEnumerator<Wait> Blink(int times, bool withSparks)
    {
        for (var i = 0; i < times; i++)
        {
            if (withSparks) fxBaguetteNeg.Play();
            Redden(true);
            yield return Wait.For(intervalClignotement);

            Redden(false);
            yield return Wait.For(intervalClignotement);
        }
    }
}
