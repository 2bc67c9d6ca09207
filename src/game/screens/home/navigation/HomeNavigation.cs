using Pellomar.Game.Home.Clan;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home;

/// <summary>
/// The bar at the bottom, one element for each page. That of the current page is twice as wide; a swipe moves the width along.
/// </summary>
public sealed class HomeNavigation : Component<Element>
{
    public enum Transition { Instant, Tween }

    private const float hiddenY = -150 * Theme.Unit, offsetIndicateur = -3 * Theme.Unit, extraAtEnd = 10 * Theme.Unit;
    private const string fingerId = "nav";

    private static readonly string[] icones = ["icons/page-shop", "icons/page-cards", "icons/page-battle", "", "icons/page-island"];

    private readonly HomeNavigationElement[] elements;
    private readonly Element content = new Element("drawing").FillParent();
    private readonly Element indicateur = Arrange.Zone(0, 8).At(Align.BottomLeft);
    private float navigationSection;
    private int _PageActu;

    public HomeNavigation()
    {
        elements = [.. icones.Select((icon, id) => id == AbsPageHomeSprite.Clan ? new HomeNavigationClan(this)
            : new HomeNavigationElement(this, id, icon))];
        var notch = new Image { Tint = Palette.Violet, Anchors = Anchors.AlongBottom, Pivot = Align.Top, Height = NotchHeight };
        indicateur.Add(new Image { Tint = Palette.Accent, TakesInput = false }.FillParent(left: 90, right: 80));
        content.With(new Image("frames/bar-bottom") { Fill = Fill.Sliced }.FillParent(), notch).With(elements).With(indicateur);
        new Element("navigation") { Anchors = Anchors.AlongBottom, Pivot = Align.Bottom, Height = Theme.BarHeight }.With(content).Add(this);
    }

    public static HomeNavigation? instance { get; private set; }

    public static bool isHidden { get; private set; }

    /// <summary>While true the bar stays hidden, even when it is told to appear: something else has the whole screen.</summary>
    public static bool DoNotShow { get; set; }

    public static CustomEvent ItemClickableChange { get; } = new();

    /// <summary>While true, the bar is grey and leads nowhere.</summary>
    public static bool CantCLickonItem
    {
        get;
        set
        {
            field = value;
            ItemClickableChange.Invoke();
            instance?.GreyOut();
        }
    }

    /// <summary>The bar is locked only by an open text field, which a press on the bar closes.</summary>
    public static bool IsLockedByTextInput =>
        CustomInput.IsOpen && Abs_Fiche.NbPopUps == 0 && !HomeClanSprite.BloqueControlsForDuel;

    /// <summary>Called once with each new page, whether it was clicked or swiped to.</summary>
    public Action<int>? OnPageChange { get; set; }

    /// <summary>What a click on an element does.</summary>
    public Action<int> GoToPage { get; init; } = MenuViewSprite.NavigationClicked;

    public Transition transition { get; set; }

    public float transitionDuration { get; set; } = 0.3f;

    public HomeNavigationElement? activeElement { get; set; }

    /// <summary>While true, an element that is switched on or off neither changes its width nor leads to its page.</summary>
    public bool CancelSelectEvent { get; set; }

    public IReadOnlyList<HomeNavigationElement> Elements => elements;

    /// <summary>The pages' scroll position, in pages: between two of them, their elements share the width.</summary>
    public float PageActu
    {
        set
        {
            var place = Math.Clamp(value, 0, elements.Length - 1);
            foreach (var element in elements) element.PercRemplissage = Math.Max(0, 1 - Math.Abs(element.ID - place));
            indicateur.Width = 2 * navigationSection + extraAtEnd * Math.Max(0, place - (elements.Length - 2));
        }
    }

    private static float NotchHeight => AspectUtility.SafeZoneBottom * Theme.Unit;

    public static void DoHide()
    {
        if (instance is { } bar && bar.Hide()) bar.Owner.MoveYTo(hiddenY, 0.2f, Ease.OutQuad).After(0.1f);
    }

    public static void CacherDirectNavigation()
    {
        if (instance is { } bar && bar.Hide()) bar.Owner.Y = hiddenY;
    }

    public static void DoShow()
    {
        if (instance is not { } bar || !isHidden) return;

        isHidden = false;
        if (DoNotShow)
        {
            CacherDirectNavigation();
            return;
        }

        bar.Owner.KillTweens();
        bar.Owner.MoveYTo(NotchHeight, 0.25f, Ease.OutQuad);
        foreach (var element in bar.elements) element.ReshowInfoIfPresent();
    }

    public static void AfficherDoigtTuto(int pos)
    {
        if (instance is { } bar) GestionDoigtTuto.AfficherDoigtTuto(fingerId, bar.elements[pos], new(0, 30), fromAbove: true);
    }

    public static void MasquerDoigtTuto() => GestionDoigtTuto.MasquerDoigtTuto(fingerId);

    public static void ElementClicked(int id)
    {
        if (!CantCLickonItem) instance?.GoToPage(id);
    }

    public static void ResetStatics()
    {
        instance = null;
        DoNotShow = isHidden = false;
        ItemClickableChange.RemoveAllListeners();
    }

    /// <summary>Sizes the elements for the screen, and unlocks the bar.</summary>
    public void Init(int pageActu)
    {
        isHidden = false;
        CantCLickonItem = false;
        navigationSection = Owner.Width / (elements.Length + 1);
        foreach (var element in elements) element.MinWidth = navigationSection;
        _PageActu = pageActu;
        _OnPageChange(pageActu);
        UpdateIndicateur(pageActu);
    }

    public void OnResolutionChanged()
    {
        if (isHidden) return;

        if (DoNotShow) CacherDirectNavigation();
        else Owner.Y = NotchHeight;
    }

    public void UpdateElements()
    {
        foreach (var element in elements) element.UpdateElement();
    }

    /// <param name="value">Where the pages are, in pages.</param>
    public void OnScroll(float value)
    {
        PageActu = value;
        UpdateIndicateur(value);
    }

    public void OnScreenChange(int value) => _OnPageChange(value);

    public void ItemSelected(int id)
    {
        if (CantCLickonItem) return;

        _OnPageChange(id);
        UpdateIndicateur(id);
    }

    /// <param name="nb">Below 0 for no badge, 0 for an empty one.</param>
    /// <param name="showBG">True for news, in red on a lit background; false for something to do, in green.</param>
    public void SetNotification(int id, int nb, bool showBG) => elements.ElementAtOrDefault(id)?.SetNotif(nb, showBG);

    public void SetInfobulle(int id, string texte) => elements[id].ShowInfoBulle(texte);

    public void HideInfobulle(int id) => elements[id].HideInfoVite();

    protected override void OnCreate()
    {
        instance = this;
        Init(AbsPageHomeSprite.Battle);
    }

    protected override void OnLateUpdate()
    {
        // Also while it slides away, whatever has become of its lock.
        Owner.IgnoresPointer = isHidden;
        GreyOut();
        var x = 0f;
        foreach (var element in elements)
        {
            element.X = x + element.Width / 2;
            x += element.Width;
        }
    }

    protected override void OnDestroy()
    {
        if (instance == this) ResetStatics();
    }

    private void GreyOut() => content.Look.Grey = CantCLickonItem && !IsLockedByTextInput ? 0.9f : 0;

    private void _OnPageChange(int value)
    {
        CancelSelectEvent = true;
        activeElement = elements[value];
        foreach (var element in elements) element.IsOn = element.ID == value;
        CancelSelectEvent = false;

        var hasChanged = value != _PageActu;
        _PageActu = value;
        if (hasChanged) OnPageChange?.Invoke(value);

        // A listener may have led on to another page.
        PageActu = _PageActu;
    }

    private void UpdateIndicateur(float page)
    {
        indicateur.Look.Alpha = Math.Max(0, 0.65f * (1 - 6 * Math.Abs(page - MathF.Round(page))));
        indicateur.X = navigationSection * page + offsetIndicateur;
    }

    private bool Hide()
    {
        if (isHidden) return false;

        isHidden = true;
        Owner.KillTweens();
        foreach (var element in elements) element.HideInfoVite();
        return true;
    }
}
