using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Battle;

/// <summary>The button in an opening's corner: it counts the rewards that are left, and winks when the next one is precious.</summary>
public sealed class RewardsButton : Element
{
    private const float blink = 0.1f;

    private readonly Element body = new("body");
    private readonly Image glow = Frames.Halo(380);
    private readonly Button button;
    private Motion? blinking;

    public RewardsButton(Action onClick) : base("rewards-button")
    {
        button = new("", ButtonColor.Blue, onClick, 250, 150);
        this.With(glow, body.With(button));
    }

    /// <summary>The button keeps its colour either way; while this is false, a tap goes to what lies behind it.</summary>
    public bool clickable { get => !body.IgnoresPointer; set => body.IgnoresPointer = !value; }

    public bool vibre { get => button.Click.vibre; set => button.Click.vibre = value; }

    public void SetBoutonFirst(int rewards, bool canBeClicked)
    {
        Erase();
        Write(rewards);
        body.Look.Alpha = 0;
        body.FadeAllTo(1, 0.2f);
        body.ScaleTo(1, 0.2f, Ease.OutBack).Then(() => clickable = canBeClicked);
        glow.ScaleTo(1, 0.15f);
    }

    /// <param name="remaining">How many rewards follow the one on the screen.</param>
    public void SetBouton(int remaining)
    {
        var duration = remaining > 0 ? 0.15f : 0.1f;
        Halt();
        glow.ScaleTo(0.5f, duration);
        glow.FadeTo(0.6f, duration);
        body.ScaleTo(0.5f, duration).Then(() =>
        {
            Write(remaining);
            body.ScaleTo(1, 0.2f, Ease.OutBack).Then(() => clickable = true);
            glow.ScaleTo(1, 0.2f, Ease.OutBack);
            glow.FadeTo(0, 0.2f);
        });
    }

    public void HideBouton(float duration = 0.3f)
    {
        Halt();
        body.ScaleTo(0, duration, Ease.InBack);
        glow.FadeTo(0, 0.1f);
    }

    public void Blink(ButtonColor tint)
    {
        blinking?.Kill();
        blinking = Tween.Number(0, 1, 2 * blink, progress => Recolor(progress < 0.5f ? ButtonColor.Blue : tint), owner: this).Loop();
    }

    public void StopPreviewLegendaire()
    {
        blinking?.Kill();
        Recolor(ButtonColor.Blue);
    }

    /// <summary>Skips to the end of the animation, with the text for this reward.</summary>
    public void Complete(int remaining)
    {
        body.KillTweens();
        glow.KillTweens();
        Write(remaining);
        body.Scale = Vector2.One;
        glow.Alpha = 0;
        vibre = true;
    }

    public void Erase()
    {
        Halt();
        StopPreviewLegendaire();
        body.Scale = glow.Scale = Vector2.Zero;
        glow.Alpha = 0;
        button.Text = "";
    }

    private void Halt()
    {
        body.KillTweens();
        glow.KillTweens();
        body.Look.Alpha = 1;
        clickable = vibre = false;
    }

    private void Write(int remaining)
    {
        button.Text = remaining > 0 ? TextPresets.Number(remaining) : Texte.NOBR(Texts.OpenPot);
        if (blinking is null or { IsDone: true }) Recolor(remaining > 0 ? ButtonColor.Blue : ButtonColor.Gold);
    }

    private void Recolor(ButtonColor tint)
    {
        if (button.Color != tint) button.Color = tint;
    }
}
