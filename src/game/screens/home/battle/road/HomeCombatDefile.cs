using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>The road that climbs through all arenas, then through the tiers of the championship. It takes the battle page's place.</summary>
public sealed class HomeCombatDefile : Component
{
    private const float fadeDuration = 0.25f, hiddenTabY = -250, tabSpace = 90;

    private readonly Element ParentModeCombat;
    private readonly Element[] ToScaleForDefile;
    private readonly Element ParentModeDefile = new Element("road-mode") { Active = false }.FillParent();
    private readonly Image Fond = new Image(name: "night") { Tint = Palette.RoadNight, Alpha = 0, Active = false }.FillParent();
    private readonly Element path = new("path") { Height = 0 };
    private readonly ScrollArea _scroller;
    private readonly Image OngletFermer = Frames.Panel(440, 230).At(Align.Bottom, 0, hiddenTabY);
    private readonly ArenaBanner banner = new();
    private readonly List<ItemDefile> mesItems = [];

    /// <summary>The player's arena when the entries were made; 0 before.</summary>
    private int builtForArena;

    private bool isOpen;

    /// <param name="ParentModeCombat">The content of the battle page, which the road hides.</param>
    /// <param name="ToScaleForDefile">Its parts, which shrink away first.</param>
    public HomeCombatDefile(Element ParentModeCombat, Element[] ToScaleForDefile)
    {
        this.ParentModeCombat = ParentModeCombat;
        this.ToScaleForDefile = ToScaleForDefile;
        _scroller = new ScrollArea(path).FillParent();
        OngletFermer.Active = false;
        OngletFermer.Add(new Button(Texts.Close, ButtonColor.Red, CloseDefile, 360) { Name = "close-road" }.CenteredOn(
            Align.Top, 0, -80));
        ParentModeDefile.With(_scroller).Add(new SwipeBlocker());
        new Element("road") { Fond, ParentModeDefile, OngletFermer, banner }.FillParent().Add(this);
    }

    public static HomeCombatDefile? instance => HomeCombatSprite.instance?.Defile;

    /// <summary>A new arena is being celebrated.</summary>
    public bool CantClose { get; private set; }

    /// <summary>Lets the road scroll, or holds it still while a sheet lies over it.</summary>
    public static void ManageScroller(bool to) => instance?._scroller.CanScroll = to;

    /// <param name="num">An arena, or a tier counted on from the last arena.</param>
    public static void GotoArene(int num, bool smoothie) => instance?.GoTo(num, smoothie);

    /// <summary>Shrinks the page's own content away, for the road or for the support's letters.</summary>
    public void ShrinkBattle(float duration)
    {
        HomeCombatSprite.BoutonsHomeEtat(false);
        ParentModeCombat.IgnoresPointer = true;
        Resize(ToScaleForDefile, 0, duration, Ease.InBack);
    }

    public void HideBattle() => ParentModeCombat.Active = false;

    public void RestoreBattle()
    {
        Resize(ToScaleForDefile, 1, 0.2f, Ease.OutBack);
        MenuViewSprite.StartScroll();
        ParentModeCombat.IgnoresPointer = false;
        ParentModeCombat.Active = true;
        HomeCombatSprite.BoutonsHomeEtat(true);
    }

    /// <param name="direk">True shows the road at once, for a change of arena.</param>
    public void CallDefile(bool direk)
    {
        if (ModelJoueur.is_tuto) return;

        isOpen = true;
        if (builtForArena != ModelJoueur.arene_championnat) Build();
        MyClickRaycaster.IgnorePadding = MyClickRaycaster.CantDesignorePadding = HomeNavigation.CantCLickonItem = true;
        OngletFermer.KillTweens();
        OngletFermer.Active = true;
        OngletFermer.MoveYTo(AspectUtility.SafeZoneBottom * Theme.Unit - 70, 0.275f, Ease.OutQuad).After(0.15f);
        MenuViewSprite.StopScroll();
        StopRoutines();
        Run(Populate());
        Run(UnScaleCombat(direk));

        if (ModelJoueur.MustShowAnimePassageArene && ModelJoueur.HasAreneUp)
        {
            SoundManager.CallSound(_IDSon.AreneUp);
            CantClose = true;
        }
        else if (ModelJoueur.MustShowAnimePassageArene && ModelJoueur.arene_championnat < ModelJoueur.AnimePassageAreneAvant)
            banner.DoAnimChangementArene(up: false);

        GoTo(ModelJoueur.arene_championnat, isSmooth: false);
        HomeNavigation.DoHide();
        HomeHeader.DoHide();
    }

    public void CloseDefile()
    {
        if (CantClose || !isOpen) return;

        isOpen = false;
        MyClickRaycaster.IgnorePadding = MyClickRaycaster.CantDesignorePadding = false;
        HomeNavigation.CantCLickonItem = HomeNavigation.DoNotShow = false;
        OngletFermer.KillTweens();
        OngletFermer.MoveYTo(hiddenTabY, fadeDuration, Ease.OutQuad).Then(() => OngletFermer.Active = false);
        StopRoutines();
        ReScaleCombat();
        HomeNavigation.DoShow();
        HomeHeader.DoShow();
        if (ModelRecompenseEnAttente.status == RecompenseStatus.A_VALIDER) GestionFichePertePartie.AfficherFichePertePartie();
    }

    private static void Resize(IEnumerable<SceneObject> items, float size, float duree, Ease ease)
    {
        foreach (var item in items)
        {
            item.KillTweens();
            if (duree > 0) item.ScaleTo(size, duree, ease);
            else item.Scale = new(size);
        }
    }

    private static Image CreateStem(Vector2 edge) => new("frames/stem")
    {
        Fill = Fill.Tiled,
        TakesInput = false,
        Anchors = edge == Align.Left ? Anchors.AlongLeft : Anchors.AlongRight,
        Width = 240,
        X = edge == Align.Left ? Theme.Gap : -Theme.Gap,
        Scale = new(edge == Align.Left ? 1 : -1, 1),
    };

    /// <summary>Creates the entries when the road is first opened: most visits to the home never show it.</summary>
    private void Build()
    {
        builtForArena = ModelJoueur.arene_championnat;
        path.Clear();
        mesItems.Clear();
        mesItems.AddRange(ParamsJeu.params_arenes.Select(ItemDefile.GenererItem));
        mesItems.AddRange(ParamsChampionnat.paliers.Select(
            static (tier, i) => ItemDefile.GenererItemChampionnat(ParamsJeu.params_arenes[^1], tier, numPalier: i + 1)));

        var top = 0f;
        path.With(CreateStem(Align.Left), CreateStem(Align.Right));
        foreach (var item in Enumerable.Reverse(mesItems))
        {
            // Hidden until the list has found out which items are in sight.
            item.IsCulled = true;
            path.Add(item.CenteredOn(Align.Top, 0, -top - item.Height / 2));
            top += item.Height;
        }

        path.Height = top + tabSpace;
    }

    private void GoTo(int num, bool isSmooth)
    {
        if (mesItems.Count == 0) return;

        var i = Math.Clamp(num - 1, 0, mesItems.Count - 1);
        var isArenaChange = ModelJoueur.MustShowAnimePassageArene;
        if (isArenaChange && ModelJoueur.HasAreneUp && i > 0)
        {
            _scroller.GoTo(GetTop(i - 1));
            Run(CallDefileLatter(i));
        }
        else _scroller.GoTo(GetTop(i), isSmooth ? 0.25f : 0);

        if (!isArenaChange) return;

        mesItems[i].Populate();
        if (ModelJoueur.HasAreneUp) Run(Celebrate(mesItems[i]));
        else if (ModelJoueur.arene_championnat < ModelJoueur.AnimePassageAreneAvant) mesItems[i].DoFxDown();
        ModelJoueur.AnimePassageAreneOK();
    }

    private float GetTop(int i) => -mesItems[i].Y - mesItems[i].Height / 2;

    /// <summary>Fills one entry in each frame, from the player's own outwards: all at once would make the page stutter.</summary>
    private IEnumerator<Wait> Populate()
    {
        foreach (var (_, item) in mesItems.Index().OrderBy(static entry => Math.Abs(entry.Index + 1 - ModelJoueur.arene_championnat)))
        {
            item.Populate();
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> CallDefileLatter(int i)
    {
        yield return Wait.For(0.55f);

        _scroller.View.GlideTo(GetTop(i), 1.35f, Ease.InOutSine);
        yield return Wait.For(1.4f);

        banner.DoAnimChangementArene(up: true);
    }

    private IEnumerator<Wait> Celebrate(ItemDefile item)
    {
        item.HideCards();
        yield return Wait.For(3.85f);

        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Battle);
        yield return Run(item.DoFxUp());

        CantClose = false;
    }

    private IEnumerator<Wait> UnScaleCombat(bool direk)
    {
        var duration = direk ? 0 : fadeDuration;
        ManageScroller(true);
        ShrinkBattle(duration);
        Fond.KillTweens();
        Fond.Active = true;
        Fond.FadeTo(1, duration);
        if (!direk) yield return Wait.For(fadeDuration);

        Resize(mesItems, direk ? 1 : 0, duree: 0, Ease.Linear);
        if (!direk)
        {
            Resize(mesItems, 1, 0.2f, Ease.OutBackBy(1.15f));

            // Fades in from nothing: drawing the large pictures for the first time takes a few frames, which then go unnoticed.
            ParentModeDefile.Look.Alpha = 0;
            ParentModeDefile.FadeAllTo(1, 0.2f, Ease.InQuad);
        }

        HomeCombatSprite.RemettreAreneApresScale();
        ParentModeCombat.Active = false;
        ParentModeDefile.Active = true;
        if (!direk) yield break;

        // The home has only just started, and its bar is still sliding in.
        HomeNavigation.DoNotShow = true;
        for (var i = 0; i < 21; i++)
        {
            yield return Wait.For(0.1f);

            HomeNavigation.CacherDirectNavigation();
        }
    }

    private void ReScaleCombat()
    {
        Resize(ToScaleForDefile, 0, duree: 0, Ease.Linear);
        Resize(mesItems, 0, fadeDuration, Ease.InBack);
        Fond.KillTweens();
        ManageScroller(false);

        // Not in a routine: the player may change the page by now, which would end it half way.
        Fond.FadeTo(0, fadeDuration).Then(() =>
        {
            ParentModeDefile.Active = Fond.Active = false;
            RestoreBattle();
        });
    }

    /// <summary>Keeps sideways drags from the pages, even after a card's sheet has set those free again.</summary>
    private sealed class SwipeBlocker : Component
    {
        protected override bool ShowsHand => false;

        protected override void OnDragStart() { }

        protected override void OnDrag() { }
    }
}
