using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>A message that drops from the top of the home, with or without two buttons. A lower priority does not push it away.</summary>
public sealed class AfficheNotifTop : Component<Image>
{
    /// <summary>A banner of this priority keeps its place until it is closed, even past its time.</summary>
    public const int Persistent = 2;

    /// <summary>A banner of this duration stays until it is closed.</summary>
    public const float Endless = -1;

    private const float DelaiMinEntreNotifs = 0.5f, hiddenY = 180 * Theme.Unit, buttonWidth = 228;
    private const float height = 284, padding = 116;
    private const int none = -1;

    private readonly Label textInfo = TextPresets.White(size: Theme.NameText);
    private readonly Button BoutonAccepter = new("", ButtonColor.Green, width: buttonWidth);
    private readonly Button BoutonRefuser = new("", ButtonColor.Red, width: buttonWidth);
    private float notifying;
    private int indexForce = none;

    public AfficheNotifTop()
    {
        var banner = Frames.Create("frames/flap", sizeCanvas * Theme.Unit + 8, height).At(Align.Top, 0, hiddenY);
        var buttons = new Row(12) { BoutonRefuser, BoutonAccepter }.At(Align.Right, -36, -12);
        banner.With(textInfo, buttons).Add(this);
        banner.Name = "banner";
        banner.IsCulled = true;
    }

    public static AfficheNotifTop? instance { get; private set; }

    public static float sizeCanvas => MenuViewSprite.GetSizeWidthCanvasForNotifOnly;

    public bool isNotified => notifying > Time.Now || indexForce == Persistent;

    /// <param name="txtColor">White without one.</param>
    public static void AfficheNotif(string what, float dureeAff, uint txtColor = 0, int idforce = 0)
    {
        if (instance is not { } banner || !banner.TryShow(what, dureeAff, txtColor, idforce)) return;

        banner.BoutonAccepter.Active = banner.BoutonRefuser.Active = false;
        banner.textInfo.Within(banner.Owner.Width - 96, 180).At(Align.Center, 0, -12).Alignment = Align.Center;
        banner.Owner.Height = banner.textInfo.TextHeight + padding;
    }

    /// <summary>A button without an action is not shown. Either closes the banner after its action.</summary>
    public static void AfficheNotifAvecBoutons(
        string what, Action? Accepter, Action? Refuser, string bouton1, string bouton2, float dureeAff, uint txtColor = 0, int force = 0)
    {
        if (instance is not { } banner || !banner.TryShow(what, dureeAff, txtColor, force)) return;

        banner.SetButton(banner.BoutonAccepter, bouton1, Accepter);
        banner.SetButton(banner.BoutonRefuser, bouton2, Refuser);
        banner.Owner.Height = height;
        banner.textInfo.Within(banner.Owner.Width - 312 * Theme.Unit - 44, 190).AlignedLeft().At(Align.Left, 44, -12);
    }

    public static void HideNotif() => instance?.DoForceClose();

    /// <summary>The banner is on the screen, or on its way in or out.</summary>
    public static bool isDeplied() => instance?.Owner.Y < hiddenY;

    protected override void OnCreate() => instance = this;

    protected override void OnUpdate() => Owner.IsCulled = Owner.Y >= hiddenY;

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }

    private bool TryShow(string text, float duration, uint color, int priority)
    {
        if (isNotified && priority < indexForce) return false;

        indexForce = priority;
        notifying = Time.Now + duration + DelaiMinEntreNotifs;
        textInfo.In(color == 0 ? Palette.White : color).Text = text;
        Owner.KillTweens();
        Owner.Y = hiddenY;

        // The upper edge stays above the screen, even where the drop overshoots.
        Owner.MoveYTo(40 - AspectUtility.SafeZoneTop * Theme.Unit, 0.3f, Ease.OutBack);
        if (duration != Endless) Owner.MoveYTo(hiddenY, 0.3f, Ease.InBack).After(duration).Then(() => indexForce = none);
        return true;
    }

    private void SetButton(Button button, string caption, Action? action)
    {
        button.Active = action is not null;
        button.Text = caption;
        button.Click.OnClick = action + DoForceClose;
    }

    private void DoForceClose()
    {
        indexForce = none;
        BoutonAccepter.Click.OnClick = BoutonRefuser.Click.OnClick = null;
        Owner.KillTweens();
        Owner.MoveYTo(hiddenY, 0.3f, Ease.InBack);
    }
}
