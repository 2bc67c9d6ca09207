/*
 * Draws one page's element of the bar and turns a click on it into a change of page. Its look
 * follows one fraction: the bar's scrolling through PercRemplissage, a new MinWidth and the tween
 * of OnValueChanged all end in Widen, which sets width, plate, icon, arrows and badge. A click
 * goes from TouchArea to Click, then through IsOn to the bar, which switches the other elements
 * off. The constructor leaves the width at 0, so the bar has to set MinWidth before anything can
 * be seen or pressed.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>A page in the bar. Narrow, it shows its badge; wide, its title between two arrows.</summary>
public partial class HomeNavigationElement : Element
{
    private const float unit = Theme.Unit;
    private const float BaseIcoY = -54 * unit, MinWidthMax = 110 * unit;

    /// <summary>The share of an icon's box that its drawing takes.</summary>
    private protected const float drawingShare = 0.8f;

    private readonly HomeNavigation _navigation;
    private readonly Image plate = new Image("frames/tab-page") { Fill = Fill.Sliced, TakesInput = false }.FillParent(top: -16);
    private readonly Image fond = Frames.Halo(0, Palette.GoldHalo).FillParent(-20, -20, -20, -10);
    private readonly Image separateur_droite = new Image { Tint = Palette.VeryThinOverlay }.OfSize(4, 110).CenteredOn(Align.Right, 0, -8);
    private readonly Image fleche_gauche = CreateArrow(Align.Left), fleche_droite = CreateArrow(Align.Right);
    private readonly Label texte = TextPresets.White(size: Theme.ButtonText).OnOneLine(250).At(Align.Bottom);
    private readonly Badge icone_notif = new();
    private readonly Element badgeHolder = new("badge");
    private readonly Element icone;
    private readonly float ScaleBase, AjoutScale;
    private float OffsetMaxIcoY;
    private Motion? anim;
    /// <summary>
    /// _pastilleOK remembers that the present badge has hopped, hasFleche that title and arrows
    /// have come in; Widen runs at each step of a swipe, and both keep it from starting those
    /// tweens again.
    /// </summary>
    private bool _hasNotif, _hasNotifBackground, _pastilleOK, hasFleche;

    // The shop's awning is the largest of the icons.
    public HomeNavigationElement(HomeNavigation navigation, int id, string image)
        : this(navigation, id, Icons.Create(image, 0), id == 0 ? 0.74f : 0.67f, id == 0 ? 0.45f : 0.28f)
    {
    }

    private protected HomeNavigationElement(HomeNavigation navigation, int id, Element icone, float baseScale, float addedScale)
        : base($"nav {id}")
    {
        _navigation = navigation;
        this.icone = icone;
        ID = id;
        ScaleBase = baseScale;
        AjoutScale = addedScale;
        this.OfSize(0, Theme.BarHeight).CenteredOn(Align.Left).Add(new TouchArea());
        texte.Alpha = 0;
        fleche_gauche.Scale = new(-1, 1);
        fleche_gauche.Active = id > 0;
        fleche_droite.Active = separateur_droite.Active = id < AbsPageHomeSprite.PageCount - 1;
        badgeHolder.CenteredOn(Align.Top, 52, -44).Add(icone_notif);
        this.With(separateur_droite, fond, plate, icone.CenteredOn(Align.Top), texte, fleche_gauche, fleche_droite, badgeHolder);
        UpdateElement();
    }

    public int ID { get; }

    /// <summary>Selected.</summary>
    public bool IsOn
    {
        get;
        set
        {
            if (field == value) return;

            field = value;
            OnValueChanged(value);
        }
    }

    /// <summary>The number on its badge; null without one.</summary>
    public string? BadgeText => _hasNotif ? icone_notif.Text : null;

    public float MinWidth
    {
        get;
        set
        {
            field = value;
            // The rise has to be known before Widen, which places the icon with it.
            OffsetMaxIcoY = SizeIcon(value);
            Widen(IsOn ? 1 : 0);
        }
    }

    public float MaxWidth => 2 * MinWidth;

    /// <summary>From 0, narrow, to 1, wide.</summary>
    public float PercRemplissage
    {
        // A width of 240 on a minimum of 160 gives 0.5. Before MinWidth is set there is nothing to
        // divide by, and the element counts as narrow.
        get => MinWidth > 0 ? Width / MinWidth - 1 : 0;
        set
        {
            // A swipe takes over from a running tween; otherwise both would write the width.
            anim?.Kill();
            Widen(value);
        }
    }

    /// <summary>How far a badge must have appeared before it hops.</summary>
    private protected virtual float JumpThreshold => 0.9f;

    public void UpdateElement() => texte.Text = ModelTexte.GetTexte(ModelTexte.NAVIGATION_HOME_TITRES[ID]);

    public void SetNotif(int nb, bool showBackground)
    {
        // 0 still counts as a badge; only a negative number removes it.
        _hasNotif = nb >= 0;
        _hasNotifBackground = showBackground;
        // Only losing the badge allows another hop: going from 3 to 4 does not hop, going from 3
        // to none and back to 1 does.
        _pastilleOK &= _hasNotif;
        icone_notif.Count = nb;
        icone_notif.Source = showBackground ? Badge.Red : Badge.Green;
        ShowBadge(PercRemplissage);
    }

    public void Click()
    {
        if (HomeNavigation.CantCLickonItem) return;

        // This has to come before ItemSelected, which switches the element on under
        // CancelSelectEvent: the setter would then see no change and the page would not be called.
        IsOn = true;
        _navigation.ItemSelected(ID);
        CloseInfo();
    }

    /// <summary>Sizes the icon for a narrow element of this width, and returns how far it rises when the element is wide.</summary>
    private protected virtual float SizeIcon(float width)
    {
        // The cap of 110 units is reached at a width of about 106.7 units; the drawing is then 88
        // units wide and rises by about 31.4.
        var side = Math.Min(1.5f * width - 50 * unit, MinWidthMax);
        icone.Size = new(side * drawingShare);
        return side / 3.5f;
    }

    private static Image CreateArrow(Vector2 side) =>
        new Image("icons/arrowhead") { TakesInput = false, Alpha = 0 }.CenteredOn(side, 0, -6);

    private void OnValueChanged(bool state)
    {
        // Under CancelSelectEvent the bar is switching elements itself and sets their widths
        // afterwards, so reacting here would call the page a second time.
        if (_navigation.CancelSelectEvent || (state && _navigation.activeElement == this)) return;

        _navigation.activeElement = this;
        anim?.Kill();
        if (_navigation.transition == HomeNavigation.Transition.Instant) Widen(state ? 1 : 0);
        else anim = Tween.Number(state ? 0 : PercRemplissage, state ? 1 : 0, _navigation.transitionDuration, Widen, Ease.OutExpo, this);
        if (!state) return;

        HomeNavigation.ElementClicked(ID);
        CloseInfo();
    }

    private void Widen(float fraction)
    {
        Width = float.Lerp(MinWidth, MaxWidth, fraction);
        plate.Alpha = fraction;
        icone.Scale = new(ScaleBase + fraction * AjoutScale);
        icone.Y = BaseIcoY + fraction * OffsetMaxIcoY;
        // Between 0.9 and 0.95 nothing changes, so a swipe that trembles around one value does not
        // make the arrows flicker.
        if (fraction > 0.95f) StartPloupFleches();
        else if (fraction < 0.9f) StopPloupFleches();
        ShowBadge(fraction);
    }

    private void ShowBadge(float fraction)
    {
        // The badge fades twice as fast as the element widens: half visible at a fraction of 0.25,
        // gone from 0.5 on. With a threshold of 0.9 it hops once the fraction is below 0.05.
        var alpha = _hasNotif ? Math.Clamp(1 - 2 * fraction, 0, 1) : 0;
        badgeHolder.Look.Alpha = alpha;
        fond.Alpha = _hasNotifBackground ? alpha * 0.6f : 0;
        if (alpha <= JumpThreshold || _pastilleOK) return;

        _pastilleOK = true;
        icone_notif.KillTweens();
        icone_notif.Scale = new(1.1f);
        icone_notif.Y = -7 * unit;
        icone_notif.MoveYTo(0, 0.06f, Ease.OutBack).Loop(2, backAndForth: true);
        icone_notif.ScaleTo(1, 0.15f, Ease.InBack);
    }

    private void StartPloupFleches()
    {
        if (hasFleche) return;

        hasFleche = true;
        // An exit may still be running, and its fade would work against this one.
        texte.KillTweens();
        texte.Y = -5 * unit;
        texte.FadeTo(1, 0.2f).After(0.1f);
        texte.MoveYTo(7 * unit, 0.1f, Ease.OutBack).After(0.1f);
        Enter(fleche_gauche, from: 80, to: 25);
        Enter(fleche_droite, from: -80, to: -25);
        // A swipe widens the element without passing through Click, so the tip has to be closed
        // here too.
        CloseInfo();

        static void Enter(Image arrow, float from, float to)
        {
            arrow.KillTweens();
            arrow.Alpha = 0;
            arrow.X = from * unit;
            arrow.FadeTo(1, 0.3f);
            arrow.MoveXTo(to * unit, 0.3f, Ease.OutBack);
        }
    }

    private void StopPloupFleches()
    {
        if (!hasFleche) return;

        hasFleche = false;
        texte.KillTweens();
        texte.FadeTo(0, 0.1f);
        texte.MoveYTo(-5 * unit, 0.1f);
        Exit(fleche_gauche, to: -20);
        Exit(fleche_droite, to: 20);

        static void Exit(Image arrow, float to)
        {
            arrow.KillTweens();
            arrow.FadeTo(0, 0.1f);
            arrow.MoveXTo(to * unit, 0.15f, Ease.InBack);
        }
    }

    private sealed class TouchArea : Component<HomeNavigationElement>
    {
        /// <summary>Seconds until a page whose writing has ended lets go of the bar.</summary>
        private const float releaseDelay = 0.1f;

        private bool wasTyping;

        protected override bool ShowsHand => (!HomeNavigation.CantCLickonItem || HomeNavigation.IsLockedByTextInput) && !Owner.IsOn;

        // A press on the bar ends the writing. It can only come from a player with real keys: a phone's keyboard covers the bar.
        protected override void OnPointerDown()
        {
            // Read before Reinit ends the writing, because OnClick comes later and could no longer
            // tell.
            wasTyping = CustomInput.IsOpen;
            CustomInput.Reinit();
        }

        protected override void OnClick()
        {
            // Click does nothing while the bar is locked, so after writing it waits for the page
            // to release the bar.
            if (wasTyping) After(releaseDelay, GoToPage);
            else GoToPage();
        }

        private void GoToPage()
        {
            // The sound is left out on the current page, but Click is still called there.
            if (ShowsHand) SoundManager.CallSound(_IDSon.SwapPage);
            Owner.Click();
        }
    }
}

/// <summary>The clan's element shows the player's banner.</summary>
public sealed class HomeNavigationClan(HomeNavigation navigation)
    : HomeNavigationElement(
        navigation, AbsPageHomeSprite.Clan, Fagnon.ForPlayer(157 * Theme.Unit * drawingShare), baseScale: 0.5f, addedScale: 0.13f)
{
    /// <summary>
    /// The banner's badge hops earlier, as soon as the fraction falls below 0.25.
    /// </summary>
    private protected override float JumpThreshold => 0.5f;

    /// <summary>
    /// The banner keeps the size it was created with, whatever the width; only its rise is given
    /// here.
    /// </summary>
    private protected override float SizeIcon(float width) => 32 * Theme.Unit;
}
