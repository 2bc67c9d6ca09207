/*
 * Turns one fraction, 0 for narrow and 1 for wide, into the look of one slot of the home's bar.
 * Elargir derives width, icon, plate and badge from that fraction, and starts or stops the title
 * and arrows near its upper end. A press goes through Toucher to Click, which sets IsOn;
 * OnValueChanged then jumps or tweens the fraction, following the transition and flags held by
 * HomeNavigation. SetNotif feeds the badge separately and redraws it at the present fraction. The
 * element has no width until MinWidth is set, so that must come before any widening shows.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>A page in the bar. Narrow, it shows its badge; wide, its title between two arrows.</summary>
public partial class HomeNavigationElement : Element
{
    private const float U = Theme.Unite;
    private const float BaseIcoY = -54 * U, MinWidthMax = 110 * U;

    /// <summary>The share of an icon's box that its drawing takes.</summary>
    private protected const float plein = 0.8f;

    private readonly HomeNavigation _navigation;
    private readonly Image plaque = new Image("cadres/onglet-page") { Fill = Fill.Sliced, TakesInput = false }.FillParent(top: -16);
    private readonly Image fond = Cadres.Halo(0, Palette.HaloOr).FillParent(-20, -20, -20, -10);
    private readonly Image separateur_droite = new Image { Tint = Palette.VoileTresFin }.De(4, 110).CentreSur(Align.Right, 0, -8);
    private readonly Image fleche_gauche = Fleche(Align.Left), fleche_droite = Fleche(Align.Right);
    private readonly Label texte = Typo.Blanc(taille: Theme.TexteBouton).SurUneLigne(250).A(Align.Bottom);
    private readonly Pastille icone_notif = new();
    private readonly Element porteBadge = new("badge");
    private readonly Element icone;
    private readonly float ScaleBase, AjoutScale;
    private float OffsetMaxIcoY;
    private Motion? anim;
    /// <summary>
    /// _pastilleOK remembers that the badge has already hopped, and hasFleche that title and arrows
    /// are in or coming in, so that calls repeated during a tween do not restart those animations.
    /// </summary>
    private bool _hasNotif, _hasNotifBackground, _pastilleOK, hasFleche;

    // The shop's awning is the largest of the icons.
    public HomeNavigationElement(HomeNavigation navigation, int id, string image)
        : this(navigation, id, Icones.Creer(image, 0), id == 0 ? 0.74f : 0.67f, id == 0 ? 0.45f : 0.28f)
    {
    }

    private protected HomeNavigationElement(HomeNavigation navigation, int id, Element icone, float scaleBase, float ajoutScale)
        : base($"nav {id}")
    {
        _navigation = navigation;
        this.icone = icone;
        ID = id;
        ScaleBase = scaleBase;
        AjoutScale = ajoutScale;
        this.De(0, Theme.HauteurBarre).CentreSur(Align.Left).Add(new Toucher());
        texte.Alpha = 0;
        fleche_gauche.Scale = new(-1, 1);
        // The first page has no left neighbour; the last, 4 of 5, has neither right arrow nor
        // separator.
        fleche_gauche.Active = id > 0;
        fleche_droite.Active = separateur_droite.Active = id < AbsPageHomeSprite.Nombre - 1;
        porteBadge.CentreSur(Align.Top, 52, -44).Add(icone_notif);
        this.Avec(separateur_droite, fond, plaque, icone.CentreSur(Align.Top), texte, fleche_gauche, fleche_droite, porteBadge);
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
    public string? Badge => _hasNotif ? icone_notif.Texte : null;

    /// <summary>
    /// Setting it sizes the icon first, because Elargir needs the resulting OffsetMaxIcoY, then
    /// lays the element out at once, fully narrow or fully wide.
    /// </summary>
    public float MinWidth
    {
        get;
        set
        {
            field = value;
            OffsetMaxIcoY = TaillerIcone(value);
            Elargir(IsOn ? 1 : 0);
        }
    }

    public float MaxWidth => 2 * MinWidth;

    /// <summary>From 0, narrow, to 1, wide.</summary>
    public float PercRemplissage
    {
        // Undoes the interpolation in Elargir: with a MinWidth of 200 and a Width of 300 it gives
        // 0.5. Before MinWidth is set it gives 0 instead of dividing by zero.
        get => MinWidth > 0 ? Width / MinWidth - 1 : 0;
        set
        {
            // A tween still running would overwrite the value given here on its next step.
            anim?.Kill();
            Elargir(value);
        }
    }

    /// <summary>How far a badge must have appeared before it hops.</summary>
    private protected virtual float SeuilDuSaut => 0.9f;

    public void UpdateElement() => texte.Text = ModelTexte.GetTexte(ModelTexte.NAVIGATION_HOME_TITRES[ID]);

    public void SetNotif(int nb, bool showBackground)
    {
        _hasNotif = nb >= 0;
        _hasNotifBackground = showBackground;
        // Losing the notification lets the next one hop again; a mere change of number does not.
        _pastilleOK &= _hasNotif;
        icone_notif.Nombre = nb;
        icone_notif.Source = showBackground ? Pastille.Rouge : Pastille.Verte;
        MontrerLeBadge(PercRemplissage);
    }

    public void Click()
    {
        if (HomeNavigation.CantCLickonItem) return;

        // On an element already on, this changes nothing, yet ItemSelected is still told of the
        // click.
        IsOn = true;
        _navigation.ItemSelected(ID);
        CloseInfo();
    }

    /// <summary>Sizes the icon for elements that narrow, and says how far it rises in a wide one.</summary>
    private protected virtual float TaillerIcone(float largeur)
    {
        // The box follows the width up to a cap: at 100 U wide it is 100 U, and from about 106.7 U
        // on it stays at 110 U, which makes the rise about 31.4 U.
        var cote = Math.Min(1.5f * largeur - 50 * U, MinWidthMax);
        icone.Size = new(cote * plein);
        return cote / 3.5f;
    }

    private static Image Fleche(Vector2 cote) => new Image("icones/pointe") { TakesInput = false, Alpha = 0 }.CentreSur(cote, 0, -6);

    private void OnValueChanged(bool state)
    {
        // IsOn keeps its new value here, but nothing is redrawn or announced.
        if (_navigation.CancelSelectEvent || (state && _navigation.activeElement == this)) return;

        _navigation.activeElement = this;
        anim?.Kill();
        if (_navigation.transition == HomeNavigation.Transition.Instant) Elargir(state ? 1 : 0);
        else anim = Tween.Number(state ? 0 : PercRemplissage, state ? 1 : 0, _navigation.transitionDuration, Elargir, Ease.OutExpo, this);
        if (!state) return;

        HomeNavigation.ElementClicked(ID);
        CloseInfo();
    }

    private void Elargir(float part)
    {
        Width = float.Lerp(MinWidth, MaxWidth, part);
        plaque.Alpha = part;
        icone.Scale = new(ScaleBase + part * AjoutScale);
        icone.Y = BaseIcoY + part * OffsetMaxIcoY;
        // Between 0.9 and 0.95 nothing changes, so a fraction wavering there does not make the
        // title and arrows flicker.
        if (part > 0.95f) StartPloupFleches();
        else if (part < 0.9f) StopPloupFleches();
        MontrerLeBadge(part);
    }

    private void MontrerLeBadge(float part)
    {
        // The badge is gone by half width: at a fraction of 0.25 its alpha is 0.5, at 0.5 it is 0.
        var alpha = _hasNotif ? Math.Clamp(1 - 2 * part, 0, 1) : 0;
        porteBadge.Look.Alpha = alpha;
        fond.Alpha = _hasNotifBackground ? alpha * 0.6f : 0;
        // With the threshold of 0.9 the hop waits until the fraction is below 0.05, so a badge set
        // on a wide element hops only once that has narrowed.
        if (alpha <= SeuilDuSaut || _pastilleOK) return;

        _pastilleOK = true;
        icone_notif.KillTweens();
        icone_notif.Scale = new(1.1f);
        icone_notif.Y = -7 * U;
        icone_notif.MoveYTo(0, 0.06f, Ease.OutBack).Loop(2, backAndForth: true);
        icone_notif.ScaleTo(1, 0.15f, Ease.InBack);
    }

    private void StartPloupFleches()
    {
        if (hasFleche) return;

        hasFleche = true;
        texte.KillTweens();
        texte.Y = -5 * U;
        texte.FadeTo(1, 0.2f).After(0.1f);
        texte.MoveYTo(7 * U, 0.1f, Ease.OutBack).After(0.1f);
        // The arrows start towards the middle and slide outwards; StopPloupFleches sends them on
        // past the edges.
        Entrer(fleche_gauche, depuis: 80, vers: 25);
        Entrer(fleche_droite, depuis: -80, vers: -25);
        CloseInfo();

        static void Entrer(Image fleche, float depuis, float vers)
        {
            // Ends a leaving animation that may still be pulling alpha and position the other way.
            fleche.KillTweens();
            fleche.Alpha = 0;
            fleche.X = depuis * U;
            fleche.FadeTo(1, 0.3f);
            fleche.MoveXTo(vers * U, 0.3f, Ease.OutBack);
        }
    }

    private void StopPloupFleches()
    {
        if (!hasFleche) return;

        hasFleche = false;
        texte.KillTweens();
        texte.FadeTo(0, 0.1f);
        texte.MoveYTo(-5 * U, 0.1f);
        Sortir(fleche_gauche, vers: -20);
        Sortir(fleche_droite, vers: 20);

        static void Sortir(Image fleche, float vers)
        {
            fleche.KillTweens();
            fleche.FadeTo(0, 0.1f);
            fleche.MoveXTo(vers * U, 0.15f, Ease.InBack);
        }
    }

    private sealed class Toucher : Component<HomeNavigationElement>
    {
        /// <summary>Seconds until a page whose writing has ended lets go of the bar.</summary>
        private const float liberation = 0.1f;

        private bool ecrivait;

        protected override bool ShowsHand => (!HomeNavigation.CantCLickonItem || HomeNavigation.AttendLaFinDuTexte) && !Owner.IsOn;

        // A phone's keyboard would lie over the bar; beside one of real keys, it is seen and can be pressed.
        protected override void OnPointerDown()
        {
            // Noted at the press, before Reinit, because the click that comes later depends on it.
            ecrivait = CustomInput.IsOpen;
            CustomInput.Reinit();
        }

        protected override void OnClick()
        {
            if (ecrivait) After(liberation, Aller);
            else Aller();
        }

        private void Aller()
        {
            // The sound is decided before Click, which sets IsOn and so turns ShowsHand false; a
            // page already selected stays silent.
            if (ShowsHand) SoundManager.CallSound(_IDSon.SwapPage);
            Owner.Click();
        }
    }
}

/// <summary>The clan's element shows the player's banner.</summary>
public sealed class HomeNavigationClan(HomeNavigation navigation)
    : HomeNavigationElement(
        navigation, AbsPageHomeSprite.Clan, Fagnon.DuJoueur(157 * Theme.Unite * plein), scaleBase: 0.5f, ajoutScale: 0.13f)
{
    /// <summary>
    /// The hop comes sooner here, once the fraction falls below 0.25.
    /// </summary>
    private protected override float SeuilDuSaut => 0.5f;

    /// <summary>
    /// Leaves the banner at the size given in the constructor; only the rise is returned, the same
    /// for all widths.
    /// </summary>
    private protected override float TaillerIcone(float largeur) => 32 * Theme.Unite;
}
