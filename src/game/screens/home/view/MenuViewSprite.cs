/*
 * Runs the home from creation to destruction. OnCreate publishes Instance, through which the
 * static members reach the home; PrepareView fills the deck and battle pages, StartView connects
 * scrolling, bar and model events, and StopView disconnects the model events again. A page change
 * goes from scrollsnap to navigation and from there to OnPageChange. While started is true,
 * OnUpdate counts time, refreshes the offers and watches for the back key.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home;

/// <summary>The home: five pages side by side between header and bar, and the sheets over them.</summary>
public sealed partial class MenuViewSprite : AbsView
{
    public const float MIN_WIDTH_CANVAS = 650, MARGINS = 150, MARGINS_TOTAL = 2 * MARGINS;

    /// <summary>Seconds between two tries to fetch the shop's next offers.</summary>
    private const float offerFetchInterval = 30;

    /// <summary>
    /// Seconds counted only while started. They time the offers and tell gifts that were waiting at
    /// the start from those that come later.
    /// </summary>
    private float t;
    private float nextOfferFetch;
    private Action? OnHistoriquePartiesComplete;

    public static MenuViewSprite? Instance { get; private set; }

    /// <summary>The shop's tip is given once between two resets.</summary>
    public static bool CanShowNotifBoutique { get; set; }

    public static bool HistoriqueValide { get; set; }

    /// <summary>From its start until it is left.</summary>
    public bool started { get; private set; }

    /// <summary>Fetches the player's last matches, once for each home.</summary>
    public static void GetHistoriqueParties(Action? OnComplete)
    {
        // Once fetched, the answer is immediate. Without a home nothing is sent and OnComplete is
        // not called.
        if (HistoriqueValide)
        {
            OnComplete?.Invoke();
            return;
        }

        if (Instance is not { } view) return;

        view.OnHistoriquePartiesComplete = OnComplete;
        ControllerExternalData.SendAction(new PHP_Menu_GetHistoParties { callback_empty = view.GetHistoriquePartiesOK });
    }

    // Built behind the loading screen, one page in each frame: all at once would make its animation stutter.
    public override IEnumerator<Wait> PrepareView()
    {
        // Completing the tweens puts the battle page in place at once instead of sliding to it.
        scrollsnap.Initialize(Pages);
        scrollsnap.CurrentPage = AbsPageHomeSprite.Battle;
        scrollsnap.ToScroll.CompleteTweens();
        PageDeck.UpdatePage(changed: true);
        yield return Wait.Frame;

        PageCombat.UpdatePage(changed: true);
        yield return Run(base.PrepareView());
    }

    public override void ResolutionChanged()
    {
        navigation.Init(scrollsnap.CurrentPage);
        navigation.OnResolutionChanged();
        header.OnResolutionChanged();
        ShownPage?.OnResolutionChanged();
        scrollsnap.UpdateLayout();
    }

    public override void UpdateView()
    {
        GuideToUpgrade();
        header.UpdateElements();
        navigation.UpdateElements();
        // The shown page alone is refreshed; the others catch up in OnPageChange when they are
        // entered.
        ShownPage?.UpdatePage(changed: false);
        MajNotifsNavigation();
    }

    public override void StartView()
    {
        SoundManager.CallMusic(_IDMusic.Home);
        ModelPaiements.MajOffresDecouverteDeCartes();
        MyClickRaycaster.Enabled = true;
        navigation.Init(scrollsnap.CurrentPage);
        scrollsnap.OnScrollX = navigation.OnScroll;
        scrollsnap.OnPageChange = navigation.OnScreenChange;
        navigation.OnPageChange = OnPageChange;
        // Called by hand for the first page: page_actu is still none at a first start, so the
        // battle page goes through the full entry.
        OnPageChange(AbsPageHomeSprite.Battle);
        foreach (var page in (AbsPageHomeSprite[])[PageDeck, PageCombat, PageBoutique, PageClan, PageLast]) page.OnVueStarted();

        ModelInfoClub.OnAddChat.AddListenerPrioritaire(ChatAdded);
        ModelInfoClub.OnChange.AddListenerPrioritaire(ChatAdded);
        // Gifts already waiting are handled before the listener is added; t is still 0 at a first
        // start, so they get the sheet.
        if (NotifDemandeCarte.dons.Count > 0) OnNotifDonCarte();
        NotifDemandeCarte.OnNotif.AddListener(OnNotifDonCarte);
        ActionsAmis.ShowInvitation();

        started = true;
        MajNotifsNavigation();
        SetTimeout.Add(StartDecale, 1);
    }

    public override float StopView()
    {
        started = false;
        MyClickRaycaster.Enabled = false;
        ModelInfoClub.OnAddChat.RemoveListener(ChatAdded);
        ModelInfoClub.OnChange.RemoveListener(ChatAdded);
        NotifDemandeCarte.OnNotif.RemoveListener(OnNotifDonCarte);
        return 0;
    }

    protected override void OnCreate()
    {
        // Set before OnViewAwake, so that code it calls can already find the home.
        Instance = this;
        GameController.OnViewAwake(this);
        HistoriqueValide = false;
        ModelFruitsJoueur.ForceUpgradeTuto = false;

        // The battle page starts next, and blocks clicks again for as long as it has something to show first.
        MyClickRaycaster.EnabledHomeCombat = true;
    }

    protected override void OnUpdate()
    {
        if (!started) return;

        t += Time.Delta;
        RefreshShopOffers();
        if (ModelJoueur.partie_gagne == 1) CheckDoitTutoInactiveTime();
        // Back asks to quit only when no sheet is open, clicks are let through and no native
        // dialog is up.
        if (Input.IsPressed(Key.Back) && Abs_Fiche.NbPopUps <= 0 && MyClickRaycaster.IsOpen && NativeDialogs.Current is null)
            GestionFicheQuitterJeu.AfficherFicheValiderQuitter();
    }

    protected override void OnLateUpdate()
    {
        pages.IgnoresPointer = sheets.IgnoresPointer = !MyClickRaycaster.IsOpen;

        // A page that slides away takes no clicks: it is switched off before it could finish what they start.
        for (var i = 0; i < Pages.Count; i++) Pages[i].Content.IgnoresPointer = i != PageActu;
    }

    protected override void OnDestroy()
    {
        // If another home has taken over Instance, the cleanup below would strip the listeners it
        // uses.
        if (Instance != this) return;

        Instance = null;
        Abs_Fiche.ReinitStatics();
        StopListeningToStore();

        foreach (var customEvent in (CustomEvent[])
            [ModelInfoClub.OnChange, ModelInfoClub.OnAddChat, ModelInfoClub.OnAddJoueur, ModelInfoClub.OnClearJoueurs,
                NotifDemandeCarte.OnNotif])
            customEvent.RemoveAllListeners();
    }

    private void StartDecale()
    {
        MajTuto();
        Boutique.ValidPendingPayments();
        PageCombat.DoValidePaiementWaiting();
    }

    private void RefreshShopOffers()
    {
        // Due when the shop is shown, the rotation time is reached and 30 seconds have passed
        // since the last try: after one at t = 12, the next comes at 42 at the earliest. The time
        // is set before sending, so a failed fetch waits just as long.
        if (t < nextOfferFetch || !ModelPaiements.affiche_boutique
            || ModelPaiements.heure_rotation_boutique > ModelPrincipal.GetTimeStamp())
            return;

        nextOfferFetch = t + offerFetchInterval;
        ActionsBoutique.MajBoutique(force: true);
    }

    private void GetHistoriquePartiesOK()
    {
        if (IsDestroyed) return;

        // Set before the callback, so a request made inside it is answered at once.
        HistoriqueValide = true;
        Completion.Take(ref OnHistoriquePartiesComplete)?.Invoke();
    }
}
