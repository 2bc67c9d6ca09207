/*
 * A tooltip that grows from nothing on ShowMe and shrinks back on HideMe. While it is open, the
 * oversized Fermeur zone behind it catches the click that closes it. The time of the last opening
 * is static, so the instances share one reopening delay.
 */
namespace Pellomar.Game.Home.Shop;

/// <summary>Explains one of a VIP's privileges. A click anywhere closes it.</summary>
public sealed class InfobulleVIP : Element
{
    private const float width = 620, height = 190, duration = 0.175f, reopenDelay = 0.4f;

    private readonly Element Fermeur = Arrange.Zone(MenuViewSprite.Size.X * 2, MenuViewSprite.Size.Y * 2);
    /// <summary>
    /// It starts at scale zero, hence unseen, and ignores the pointer so that a click on the bubble
    /// falls through to Fermeur.
    /// </summary>
    private readonly Bubble ParentInfobulle = new(width, height) { Scale = default, IgnoresPointer = true };
    private readonly Label texteInfo = TextPresets.Brown().Within(width - 64, height - 40);

    public InfobulleVIP() : base("vip-tooltip")
    {
        Fermeur.Active = false;
        Fermeur.Add(new ClickArea(HideMe));
        ParentInfobulle.Frame.With(texteInfo).X = 72 - width / 2;
        this.With(Fermeur, ParentInfobulle);
    }

    /// <summary>When any of them was last opened.</summary>
    public static float LastOpen { get; internal set; } = -1;

    public InfobulleVIP Init(string texte)
    {
        texteInfo.Text = texte;
        LastOpen = -1;
        return this;
    }

    public void ShowMe()
    {
        // An opening at 10.0 s blocks further ones up to 10.4 s, on the other tooltips too. The
        // initial -1 lets the first through even at time 0.
        if (Time.Now - LastOpen <= reopenDelay) return;

        LastOpen = Time.Now;
        Fermeur.Active = true;
        ParentInfobulle.KillTweens();
        ParentInfobulle.ScaleTo(1, duration, Ease.OutBack).After(0.15f);
    }

    public void HideMe()
    {
        Fermeur.Active = false;
        ParentInfobulle.KillTweens();
        ParentInfobulle.ScaleTo(0, duration, Ease.InBack);
    }
}
