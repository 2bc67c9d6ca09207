using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>The bar at the top: name and settings over level, cups, flowers and gems. It is whole, reduced or gone, by the page.</summary>
public sealed partial class HomeHeader : Component<Element>
{
    private enum Mode { PasLa, Reduit, Complet }

    private const float reduit = 65, dehors = 150;

    private readonly HomeHeaderHaut _headerHaut = new();
    private readonly LanguetteVip vip = new();
    private Mode? ModeActu;

    public HomeHeader()
    {
        var racine = new Element("en-tete") { Anchors = Anchors.AlongTop, Pivot = Align.Top, Height = Theme.HauteurEnTete };
        var fond = new Image("cadres/barre-haut") { Fill = Fill.Sliced, TakesInput = false }.FillParent(bottom: -31);
        var encoche = new Image
        {
            Tint = Palette.Violet,
            Anchors = Anchors.AlongTop,
            Pivot = Align.Bottom,
            Height = AspectUtility.SafeZoneTop * Theme.Unite,
        };
        racine.Avec(vip, fond, encoche, new Element("bouclier") { TakesInput = true }.FillParent(), _headerHaut, Compteurs()).Add(this);
    }

    public static HomeHeader? instance { get; private set; }

    /// <summary>Hidden by <see cref="DoHide"/>: no page brings it back.</summary>
    public static bool isHidden { get; private set; }

    public static void DoHide()
    {
        if (instance is null || isHidden) return;

        isHidden = true;

        // On its way out it leads nowhere: another page would have neither header nor bar.
        instance.Owner.IsOutOfReach = true;
        instance.ModePasLa();
    }

    public static void DoShow()
    {
        if (instance is null || !isHidden) return;

        isHidden = false;
        instance.Owner.IsOutOfReach = false;
        instance.ModeComplet();
    }

    /// <summary>Shows the counters for a moment on a page that has no header.</summary>
    public static void DoDepliageDon()
    {
        if (instance is not { } enTete) return;

        enTete._headerHaut.Hide();
        enTete.Glisser(Mode.Reduit).Then(() => enTete.Owner.MoveYTo(Hauteur(Mode.PasLa), 0.2f, Ease.OutQuad).After(1.85f));
    }

    public static void MajHeaderNom() => instance?._headerHaut.MajNotifs();

    public static void CheckHavetoVIP() => instance?.vip.Rafraichir();

    public static void SetVIPleft() => instance?.vip.Placer(aGauche: true);

    public static void SetVIPMiddle() => instance?.vip.Placer(aGauche: false);

    public void ModeComplet() => Passer(Mode.Complet);

    public void ModeReduit() => Passer(Mode.Reduit);

    public void ModePasLa() => Passer(Mode.PasLa);

    public void OnResolutionChanged()
    {
        if (isHidden || ModeActu is not { } mode) return;

        Owner.KillTweens();
        Owner.Y = Hauteur(mode);
    }

    public void UpdateElements()
    {
        _headerHaut.Rafraichir();
        MajCompteurs();
    }

    internal static void Oublier()
    {
        isHidden = false;
        BloqueXpUpgrade = 0;
        CanMajXP = CanMajGems = CanMajFleurs = CanMajCoupes = true;
    }

    protected override void OnCreate()
    {
        Oublier();

        // If a match has cut the celebration of a level short, it is not made up for.
        ModelJoueur.AnimePassageNiveauOK();
        instance = this;
        ModeComplet();
    }

    protected override void OnDestroy()
    {
        if (instance != this) return;

        instance = null;
        Oublier();
    }

    private static float Hauteur(Mode mode) => Theme.Unite * mode switch
    {
        Mode.Complet => -AspectUtility.SafeZoneTop,
        Mode.Reduit => reduit - AspectUtility.SafeZoneTop,
        _ => dehors,
    };

    private void Passer(Mode mode)
    {
        if (mode == ModeActu || (isHidden && mode != Mode.PasLa)) return;

        ModeActu = mode;
        Glisser(mode);
        if (mode == Mode.Complet) _headerHaut.Show();
        else _headerHaut.Hide();
        vip.Rafraichir();
        vip.Sortir(mode == Mode.Complet);
    }

    private Motion Glisser(Mode vers)
    {
        Owner.KillTweens();
        return Owner.MoveYTo(Hauteur(vers), 0.2f, Ease.OutQuad).After(0.1f);
    }
}
