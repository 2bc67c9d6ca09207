/*
 * Shows a short text in a bubble that grows and fades in, then shrinks and fades out. Setting the
 * text sizes the bubble, SetFlechePos shifts it sideways, and the other methods run the tweens.
 * isShow outlasts HideVite, so ReshowVite can bring the tip back, while Hide, HideLent and Clear
 * end it.
 */
namespace Pellomar.Game.Home;

/// <summary>A few words over an element of the bar.</summary>
public sealed class InfobulleNavigation : Element
{
    private const float width = 560;
    private static readonly Ease closing = Ease.InBackBy(1.2f);

    private readonly Bubble bubble = new(width, 0);
    private readonly Label Texte = TextPresets.Brown().AsParagraph(width - 64);

    public InfobulleNavigation() : base("tooltip")
    {
        IgnoresPointer = true;
        bubble.Frame.Add(Texte);
        this.With(bubble).Add(new SortGroup { Order = 1 });
        Scale = default;
        Look.Alpha = 0;
    }

    /// <summary>The tip is shown, or only hidden together with the bar.</summary>
    public bool isShow { get; private set; }

    public string text
    {
        set
        {
            Texte.Text = value;
            bubble.Frame.Height = MathF.Floor(Texte.TextHeight) + 51 * Theme.Unit;
        }
    }

    /// <summary>Its point on the left, in the middle or on the right: -1, 0 or 1.</summary>
    public void SetFlechePos(int pos)
    {
        // The frame moves against pos: -1 gives X = 560 / 2 - 72 = 208, and 1 gives -208. Other
        // values leave it where it was.
        if (pos is >= -1 and <= 1) bubble.Frame.X = -pos * (width / 2 - 72);
    }

    public void Show()
    {
        isShow = true;
        ReshowVite();
    }

    public void Hide()
    {
        this.KillTweens();
        this.ScaleTo(0, 0.35f, closing);
        // Must read isShow before it is cleared: a shown tip starts to fade after a second, a
        // hidden one at once.
        this.FadeAllTo(0, 0.2f).After(isShow ? 1 : 0);
        isShow = false;
    }

    public void HideLent()
    {
        if (!isShow) return;

        isShow = false;
        this.KillTweens();
        this.ScaleTo(0, 0.35f, closing).After(1.5f);
        this.FadeAllTo(0, 2);
    }

    public void HideVite()
    {
        this.KillTweens();
        Scale = default;
        Look.Alpha = 0;
    }

    public void ReshowVite()
    {
        if (!isShow) return;

        this.KillTweens();
        this.ScaleTo(1, 0.3f, Ease.OutBack);
        this.FadeAllTo(1, 0.2f);
    }

    public void Clear()
    {
        isShow = false;
        HideVite();
    }
}
