/*
 * Shows one of three faces, chosen by ApplyLook: the remaining time of a growing pot, the duration
 * of the next one, or the call to collect. Show writes the time during normal running, while
 * EffectTimer takes over the same label for a speed-up. The flag isRunningDown keeps the two apart
 * and also makes the needle race.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>The plate that tells how long the magic pot still has to grow, or how long the next one will.</summary>
public sealed class PotTimer : Element
{
    private const float width = 300, height = 96, degreesPerSecond = -60;
    /// <summary>
    /// Up to 6000 seconds, that is 1 h 40 min, the rolling time is asked for in three units, above
    /// that in two.
    /// </summary>
    private const int maxSecondsInThreeUnits = 6000, runDownFrames = 45, rushFactor = 35;

    private readonly Label txtTimerUp = TextPresets.White(size: 30).In(Palette.Ivory).OnOneLine(width).At(Align.Center, 0, 76);
    private readonly Image parentTimer = Frames.Create("frames/tooltip", width, height);
    private readonly Image parentTimerSombre = Frames.Well(width, height);
    private readonly Label Timer = TextPresets.Brown(size: 44).OnOneLine(width - 56).At(Align.Center, 4, 2);
    private readonly Label nextDuration = TextPresets.White(size: 44).OnOneLine(width - 56).At(Align.Center, 4, 2);
    private readonly Label txtRecolter = TextPresets.White(Texts.Collect, 68).OnOneLine(width + 60).At(Align.Center, 16, 26);
    private readonly Image LueurTemps = Frames.Halo(width * 1.5f, Palette.Sun);
    private readonly Image dial = Icons.Create("battle/dial", 60).CenteredOn(Align.TopLeft, 6, -8);
    private readonly Image needle = Icons.Create("battle/needle", 60);
    /// <summary>
    /// The seconds last written by Show, which skips equal values; null makes the next call write.
    /// </summary>
    private int? shown;
    private bool isRunningDown;

    public PotTimer() : base("timer")
    {
        Size = new(width, height);
        IgnoresPointer = true;
        LueurTemps.Alpha = 0;
        parentTimer.With(Timer, dial.With(needle)).Add(new NeedleTurner(this));
        this.With(txtTimerUp, parentTimerSombre.With(nextDuration), parentTimer, txtRecolter, LueurTemps);
    }

    public void ApplyLook(EtatPot state)
    {
        var next = ModelPots.pot_magique_type_next;
        parentTimer.Active = state is EtatPot.UPGRADABLE or EtatPot.EN_COURS;
        parentTimerSombre.Active = state == EtatPot.COMMANDABLE;
        txtRecolter.Active = state == EtatPot.OUVRABLE;
        txtTimerUp.Active = !txtRecolter.Active;
        txtTimerUp.Text = parentTimer.Active ? Texts.MagicReadyIn : Texts.MagicGrowsIn;
        nextDuration.Text = next > TypePot.NONE ? Countdown.Duration(ParamsJeu.GetTempsOuverturePot((int)next)) : "";
        if (parentTimer.Active) Show(ModelPots.GetTempsRestantOuverture());
    }

    public void Show(int seconds)
    {
        // A poll during the run-down would otherwise make the rolling number jump.
        if (isRunningDown || seconds == shown) return;

        shown = seconds;
        Timer.Text = Texte.ToTimeMinSec(seconds);
    }

    /// <summary>
    /// Needed when the page was left in the middle of EffectTimer, whose last line then never ran:
    /// Show would stay blocked and the needle would keep racing.
    /// </summary>
    public void Resume() => isRunningDown = false;

    /// <summary>Lights up, and rolls down to the time that a speed-up has left.</summary>
    public IEnumerator<Wait> EffectTimer(int before, int after)
    {
        isRunningDown = true;
        shown = null;
        LueurTemps.FadeTo(0.85f, 0.15f);
        LueurTemps.FadeTo(0, 0.15f).After(0.225f);

        // From 3600 to 1800 the step is 40: 44 frames show 3560 down to 1840, then the exact end
        // is written. Small gaps use a step of 1, so 20 to 10 takes 9 frames.
        var step = Math.Max(1, (float)(before - after) / runDownFrames);
        for (var remaining = before - step; remaining > after; remaining -= step)
        {
            RunDown((int)remaining);
            yield return Wait.Frame;
        }

        RunDown(after);
        yield return Wait.For(0.25f);

        isRunningDown = false;
    }

    private void RunDown(int seconds) => Timer.Text = Texte.ToCoCTime(seconds, seconds <= maxSecondsInThreeUnits ? 3 : 2);

    private sealed class NeedleTurner(PotTimer timer) : Component
    {
        /// <summary>
        /// The needle makes a turn in 6 s, and goes 35 times faster during a run-down. The
        /// remainder keeps the angle within one turn.
        /// </summary>
        protected override void OnUpdate() =>
            timer.needle.Rotation =
                (timer.needle.Rotation + degreesPerSecond * (timer.isRunningDown ? rushFactor : 1) * Time.Delta) % 360;
    }
}
