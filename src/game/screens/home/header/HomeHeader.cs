using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>The bar at the top: name and settings over level, cups, flowers and gems. It is whole, reduced or gone, by the page.</summary>
public sealed partial class HomeHeader : Component<Element>
{
    private enum Mode { Hidden, Reduced, Full }

    private const float reducedY = 65, hiddenY = 150;

    private readonly HomeHeaderHaut _headerHaut = new();
    private readonly VipFlap vip = new();
    private Mode? ModeActu;

    public HomeHeader()
    {
        var root = new Element("header") { Anchors = Anchors.AlongTop, Pivot = Align.Top, Height = Theme.HeaderHeight };
        var background = new Image("frames/bar-top") { Fill = Fill.Sliced, TakesInput = false }.FillParent(bottom: -31);
        var notch = new Image
        {
            Tint = Palette.Violet,
            Anchors = Anchors.AlongTop,
            Pivot = Align.Bottom,
            Height = AspectUtility.SafeZoneTop * Theme.Unit,
        };
        root.With(vip, background, notch, new Element("shield") { TakesInput = true }.FillParent(), _headerHaut, CreateCounters()).Add(this);
    }

    public static HomeHeader? instance { get; private set; }

    /// <summary>Hidden by <see cref="DoHide"/>: no page brings it back.</summary>
    public static bool isHidden { get; private set; }

    public static void DoHide()
    {
        if (instance is null || isHidden) return;

        isHidden = true;

        // On its way out it leads nowhere: another page would have neither header nor bar.
        instance.Owner.IgnoresPointer = true;
        instance.ModePasLa();
    }

    public static void DoShow()
    {
        if (instance is null || !isHidden) return;

        isHidden = false;
        instance.Owner.IgnoresPointer = false;
        instance.ModeComplet();
    }

    /// <summary>Shows the counters for a moment on a page that has no header.</summary>
    public static void DoDepliageDon()
    {
        if (instance is not { } header) return;

        header._headerHaut.Hide();
        header.Slide(Mode.Reduced).Then(() => header.Owner.MoveYTo(GetY(Mode.Hidden), 0.2f, Ease.OutQuad).After(1.85f));
    }

    public static void MajHeaderNom() => instance?._headerHaut.UpdateNotifications();

    public static void CheckHavetoVIP() => instance?.vip.Refresh();

    public static void SetVIPleft() => instance?.vip.Place(onLeft: true);

    public static void SetVIPMiddle() => instance?.vip.Place(onLeft: false);

    public void ModeComplet() => SwitchTo(Mode.Full);

    public void ModeReduit() => SwitchTo(Mode.Reduced);

    public void ModePasLa() => SwitchTo(Mode.Hidden);

    public void OnResolutionChanged()
    {
        if (isHidden || ModeActu is not { } mode) return;

        Owner.KillTweens();
        Owner.Y = GetY(mode);
    }

    public void UpdateElements()
    {
        _headerHaut.Refresh();
        UpdateCounters();
    }

    internal static void Forget()
    {
        isHidden = false;
        BloqueXpUpgrade = 0;
        CanMajXP = CanMajGems = CanMajFleurs = CanMajCoupes = true;
    }

    protected override void OnCreate()
    {
        Forget();

        // If a match has cut the celebration of a level short, it is not made up for.
        ModelJoueur.AnimePassageNiveauOK();
        instance = this;
        ModeComplet();
    }

    protected override void OnDestroy()
    {
        if (instance != this) return;

        instance = null;
        Forget();
    }

    private static float GetY(Mode mode) => Theme.Unit * mode switch
    {
        Mode.Full => -AspectUtility.SafeZoneTop,
        Mode.Reduced => reducedY - AspectUtility.SafeZoneTop,
        _ => hiddenY,
    };

    private void SwitchTo(Mode mode)
    {
        if (mode == ModeActu || (isHidden && mode != Mode.Hidden)) return;

        ModeActu = mode;
        Slide(mode);
        if (mode == Mode.Full) _headerHaut.Show();
        else _headerHaut.Hide();
        vip.Refresh();
        vip.SetVisible(mode == Mode.Full);
    }

    private Motion Slide(Mode to)
    {
        Owner.KillTweens();
        return Owner.MoveYTo(GetY(to), 0.2f, Ease.OutQuad).After(0.1f);
    }
}
