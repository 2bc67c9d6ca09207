using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>The road that climbs through all arenas, then through the tiers of the championship. It takes the battle page's place.</summary>
public sealed class HomeCombatDefile : Component
{
    private const float fondu = 0.25f, ongletCache = -250, placeDeLOnglet = 90;

    private readonly Element ParentModeCombat;
    private readonly Element[] ToScaleForDefile;
    private readonly Element ParentModeDefile = new Element("mode-defile") { Active = false }.FillParent();
    private readonly Image Fond = new Image(name: "nuit") { Tint = Palette.NuitDeLaRoute, Alpha = 0, Active = false }.FillParent();
    private readonly Element chemin = new("chemin") { Height = 0 };
    private readonly Defilement _scroller;
    private readonly Image OngletFermer = Cadres.Panneau(440, 230).A(Align.Bottom, 0, ongletCache);
    private readonly BanniereDArene banniere = new();
    private readonly List<ItemDefile> mesItems = [];

    /// <summary>The player's arena when the entries were made; 0 before.</summary>
    private int construitePour;

    private bool ouverte;

    /// <param name="ParentModeCombat">What the road hides.</param>
    /// <param name="ToScaleForDefile">Its parts, which shrink away first.</param>
    public HomeCombatDefile(Element ParentModeCombat, Element[] ToScaleForDefile)
    {
        this.ParentModeCombat = ParentModeCombat;
        this.ToScaleForDefile = ToScaleForDefile;
        _scroller = new Defilement(chemin).FillParent();
        OngletFermer.Active = false;
        OngletFermer.Add(new Bouton(Textes.Fermer, Teinte.Rouge, CloseDefile, 360) { Name = "fermer-la-route" }.CentreSur(
            Align.Top, 0, -80));
        ParentModeDefile.Avec(_scroller).Add(new SansBalayage());
        new Element("route") { Fond, ParentModeDefile, OngletFermer, banniere }.FillParent().Add(this);
    }

    public static HomeCombatDefile? instance => HomeCombatSprite.instance?.Defile;

    /// <summary>A new arena is being celebrated.</summary>
    public bool CantClose { get; private set; }

    /// <summary>A sheet that lies over the road holds it still.</summary>
    public static void ManageScroller(bool to) => instance?._scroller.Libre = to;

    /// <param name="num">An arena, or a tier counted on from the last arena.</param>
    public static void GotoArene(int num, bool smoothie) => instance?.Aller(num, smoothie);

    /// <summary>The page's own things shrink away, for the road or for the support's letters.</summary>
    public void ReduireLeCombat(float duree)
    {
        HomeCombatSprite.BoutonsHomeEtat(false);
        ParentModeCombat.IsOutOfReach = true;
        Redimensionner(ToScaleForDefile, 0, duree, Ease.InBack);
    }

    public void MasquerLeCombat() => ParentModeCombat.Active = false;

    public void RendreLeCombat()
    {
        Redimensionner(ToScaleForDefile, 1, 0.2f, Ease.OutBack);
        MenuViewSprite.StartScroll();
        ParentModeCombat.IsOutOfReach = false;
        ParentModeCombat.Active = true;
        HomeCombatSprite.BoutonsHomeEtat(true);
    }

    /// <param name="direk">At once, for a parade.</param>
    public void CallDefile(bool direk)
    {
        if (ModelJoueur.is_tuto) return;

        ouverte = true;
        if (construitePour != ModelJoueur.arene_championnat) Construire();
        MyClickRaycaster.IgnorePadding = MyClickRaycaster.CantDesignorePadding = HomeNavigation.CantCLickonItem = true;
        OngletFermer.KillTweens();
        OngletFermer.Active = true;
        OngletFermer.MoveYTo(AspectUtility.SafeZoneBottom * Theme.Unite - 70, 0.275f, Ease.OutQuad).After(0.15f);
        MenuViewSprite.StopScroll();
        StopRoutines();
        Run(Garnir());
        Run(UnScaleCombat(direk));

        if (ModelJoueur.MustShowAnimePassageArene && ModelJoueur.HasAreneUp)
        {
            SoundManager.CallSound(_IDSon.AreneUp);
            CantClose = true;
        }
        else if (ModelJoueur.MustShowAnimePassageArene && ModelJoueur.arene_championnat < ModelJoueur.AnimePassageAreneAvant)
            banniere.DoAnimChangementArene(up: false);

        Aller(ModelJoueur.arene_championnat, smoothie: false);
        HomeNavigation.DoHide();
        HomeHeader.DoHide();
    }

    public void CloseDefile()
    {
        if (CantClose || !ouverte) return;

        ouverte = false;
        MyClickRaycaster.IgnorePadding = MyClickRaycaster.CantDesignorePadding = false;
        HomeNavigation.CantCLickonItem = HomeNavigation.DoNotShow = false;
        OngletFermer.KillTweens();
        OngletFermer.MoveYTo(ongletCache, fondu, Ease.OutQuad).Then(() => OngletFermer.Active = false);
        StopRoutines();
        ReScaleCombat();
        HomeNavigation.DoShow();
        HomeHeader.DoShow();
        if (ModelRecompenseEnAttente.status == RecompenseStatus.A_VALIDER) GestionFichePertePartie.AfficherFichePertePartie();
    }

    private static void Redimensionner(IEnumerable<SceneObject> choses, float taille, float duree, Ease ease)
    {
        foreach (var chose in choses)
        {
            chose.KillTweens();
            if (duree > 0) chose.ScaleTo(taille, duree, ease);
            else chose.Scale = new(taille);
        }
    }

    private static Image Tige(Vector2 bord) => new("cadres/tige")
    {
        Fill = Fill.Tiled,
        TakesInput = false,
        Anchors = bord == Align.Left ? Anchors.AlongLeft : Anchors.AlongRight,
        Width = 240,
        X = bord == Align.Left ? Theme.Ecart : -Theme.Ecart,
        Scale = new(bord == Align.Left ? 1 : -1, 1),
    };

    /// <summary>When it is first opened: most visits of the home never show it.</summary>
    private void Construire()
    {
        construitePour = ModelJoueur.arene_championnat;
        chemin.Vider();
        mesItems.Clear();
        mesItems.AddRange(ParamsJeu.params_arenes.Select(ItemDefile.GenererItem));
        mesItems.AddRange(ParamsChampionnat.paliers.Select(
            static (palier, i) => ItemDefile.GenererItemChampionnat(ParamsJeu.params_arenes[^1], palier, numPalier: i + 1)));

        var haut = 0f;
        chemin.Avec(Tige(Align.Left), Tige(Align.Right));
        foreach (var item in Enumerable.Reverse(mesItems))
        {
            // Hidden until the list has found out which items are in sight.
            item.IsCulled = true;
            chemin.Add(item.CentreSur(Align.Top, 0, -haut - item.Height / 2));
            haut += item.Height;
        }

        chemin.Height = haut + placeDeLOnglet;
    }

    private void Aller(int num, bool smoothie)
    {
        if (mesItems.Count == 0) return;

        var i = Math.Clamp(num - 1, 0, mesItems.Count - 1);
        var change = ModelJoueur.MustShowAnimePassageArene;
        if (change && ModelJoueur.HasAreneUp && i > 0)
        {
            _scroller.Aller(Sommet(i - 1));
            Run(CallDefileLatter(i));
        }
        else _scroller.Aller(Sommet(i), smoothie ? 0.25f : 0);

        if (!change) return;

        mesItems[i].Garnir();
        if (ModelJoueur.HasAreneUp) Run(Feter(mesItems[i]));
        else if (ModelJoueur.arene_championnat < ModelJoueur.AnimePassageAreneAvant) mesItems[i].DoFxDown();
        ModelJoueur.AnimePassageAreneOK();
    }

    private float Sommet(int i) => -mesItems[i].Y - mesItems[i].Height / 2;

    /// <summary>An entry a frame, from the player's own outwards: all at once would make the page stutter.</summary>
    private IEnumerator<Wait> Garnir()
    {
        foreach (var (_, item) in mesItems.Index().OrderBy(static entree => Math.Abs(entree.Index + 1 - ModelJoueur.arene_championnat)))
        {
            item.Garnir();
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> CallDefileLatter(int i)
    {
        yield return Wait.For(0.55f);

        _scroller.Vue.GlideTo(new(0, Sommet(i)), 1.35f, Ease.InOutSine);
        yield return Wait.For(1.4f);

        banniere.DoAnimChangementArene(up: true);
    }

    private IEnumerator<Wait> Feter(ItemDefile item)
    {
        item.CacherLesCartes();
        yield return Wait.For(3.85f);

        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Combat);
        yield return Run(item.DoFxUp());

        CantClose = false;
    }

    private IEnumerator<Wait> UnScaleCombat(bool direk)
    {
        var duree = direk ? 0 : fondu;
        ManageScroller(true);
        ReduireLeCombat(duree);
        Fond.KillTweens();
        Fond.Active = true;
        Fond.FadeTo(1, duree);
        if (!direk) yield return Wait.For(fondu);

        Redimensionner(mesItems, direk ? 1 : 0, duree: 0, Ease.Linear);
        if (!direk)
        {
            Redimensionner(mesItems, 1, 0.2f, Ease.OutBackBy(1.15f));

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
        Redimensionner(ToScaleForDefile, 0, duree: 0, Ease.Linear);
        Redimensionner(mesItems, 0, fondu, Ease.InBack);
        Fond.KillTweens();
        ManageScroller(false);

        // Not in a routine: the player may change the page by now, which would end it half way.
        Fond.FadeTo(0, fondu).Then(() =>
        {
            ParentModeDefile.Active = Fond.Active = false;
            RendreLeCombat();
        });
    }

    /// <summary>Keeps sideways drags from the pages, even after a card's sheet has set those free again.</summary>
    private sealed class SansBalayage : Component
    {
        protected override bool ShowsHand => false;

        protected override void OnDragStart() { }

        protected override void OnDrag() { }
    }
}
