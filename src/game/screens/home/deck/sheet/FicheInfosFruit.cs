using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Deck;

/// <summary>
/// All about one card at one level. The player's own can be used and upgraded from here; any other is only looked at. It is not counted
/// among the sheets, and itself blocks the clicks on the pages.
/// </summary>
public sealed partial class FicheInfosFruit : Element
{
    private const string fingerId = "fiche_info";
    private const float slideDuration = 0.225f, fadeDuration = 0.2f;

    private readonly Image OverlayFond = new Image(name: "overlay") { Tint = Palette.SheetOverlay }.FillParent();
    private readonly Element ClickOutsideInfobulle = new Element("outside-bubble") { Active = false }.FillParent();
    private readonly CardSheetContent popup;
    private ModelFruitJoueur carteActu = null!;
    private Action? _OnClosed, _OnPreClosed;
    private bool isOpen;

    public FicheInfosFruit() : base("card-sheet")
    {
        popup = new(FermerInfos, UseCarte, UpgradeCarte);
        OverlayFond.Add(new ClickArea(FermerInfos));
        ClickOutsideInfobulle.Add(new ClickArea(CloseInfoBulles));
        ClickOutsideInfobulle.Add(new SortGroup { Order = InfobulleInfoFruit.BubbleOrder - 1 });
        this.With(OverlayFond, popup, ClickOutsideInfobulle);
        Active = false;
    }

    /// <summary>Made at its first use; null without a home.</summary>
    public static FicheInfosFruit? Instance => Existing ?? RefPopUpsHome.CreateFullScreen<FicheInfosFruit>();

    public static bool HasInfos => Existing is { isOpen: true };

    /// <summary>The page that its buttons act on; null for the deck page of the current home.</summary>
    public ICardPage? Page { get; set; }

    private static FicheInfosFruit? Existing => RefPopUpsHome.Find<FicheInfosFruit>();

    /// <param name="niveau">Below 1: the first level of its rarity.</param>
    public static void AfficherPopupInfoFruit(
        int numero, int niveau, float delay = -1, Action? OnClose = null, bool forceOnTop = false, bool addOverlay = false) =>
        Instance?.AfficherInfos(
            CreateCard(numero, isMushroom: false, niveau), delay: delay, forceOnTop: forceOnTop, OnClose: OnClose, addOverlay: addOverlay);

    /// <inheritdoc cref="AfficherPopupInfoFruit"/>
    public static void AfficherPopupInfoChampi(
        int numero, int niveau, float delay = -1, Action? OnClose = null, bool forceOnTop = false, bool addOverlay = false) =>
        Instance?.AfficherInfos(
            CreateCard(numero, isMushroom: true, niveau), delay: delay, forceOnTop: forceOnTop, OnClose: OnClose, addOverlay: addOverlay);

    /// <summary>Shows a card at the player's own level, only to look at.</summary>
    public static void AfficherInfoCarteJoueur(int idCarte, bool isChampi)
    {
        if (ModelFruitsJoueur.GetCarteJoueur(idCarte, isChampi) is { } card)
            Instance?.AfficherInfos(CreateCard(idCarte, isChampi, card.niv), addOverlay: true);
    }

    public static void CloseInfoBulles()
    {
        Existing?.popup.CloseInfobulles();
        Existing?.ClickOutsideInfobulle.Active = false;
    }

    public static void InfoBulleOpen() => Existing?.ClickOutsideInfobulle.Active = true;

    /// <summary>Creates a record of the card, apart from the player's and without copies.</summary>
    internal static ModelFruitJoueur CreateCard(int number, bool isMushroom, int level)
    {
        var card = ModelFruitsJoueur.GetCarte(number, isMushroom);
        card.a_decouvrir = false;
        card.niv = level >= 1 ? level : Math.Max(1, ParamsJeu.GetNivMinParRarete(card.typeCarte));
        card.ForceMajModel();
        return card;
    }

    /// <param name="carteJoueur">It is the live record of the collection, to be used and upgraded.</param>
    /// <param name="forceOnTop">Also over whatever else takes the whole screen.</param>
    /// <param name="OnClose">Without it the deck page forgets its selection.</param>
    /// <param name="addOverlay">Dims what is behind, as the player's own card always does.</param>
    public void AfficherInfos(
        ModelFruitJoueur modelCarte, bool carteJoueur = false, float delay = -1, bool forceOnTop = false, Action? OnClose = null,
        bool addOverlay = false, Action? OnPreClose = null)
    {
        MyClickRaycaster.Block(this);
        GestionDoigtTuto.MasquerDoigtTuto(CarteDeck.FingerId);
        CarteDeck.ResetDoigtTuto();
        isOpen = true;
        _OnClosed = OnClose;
        _OnPreClosed = OnPreClose;
        carteActu = modelCarte;
        carteActu.a_decouvrir = !ModelFruitsJoueur.IsCarteJoueur(modelCarte.id, modelCarte.isChampi());

        PutInLayer(carteJoueur, forceOnTop);
        ResetAfterupgrade();
        popup.Populate(carteActu, carteJoueur);
        OverlayFond.Alpha = carteJoueur || addOverlay ? 1 : 0;
        Look.Alpha = 0;
        Active = true;
        popup.X = Width;
        popup.MoveXTo(0, slideDuration, Ease.OutBackBy(1.25f)).After(delay);
        this.FadeAllTo(1, fadeDuration).After(delay);
        if (carteJoueur) After(0.1f, CheckDoitTuto);
    }

    /// <summary>Gone at once, without any callback.</summary>
    public void RemoveInfos()
    {
        _OnClosed = _OnPreClosed = null;
        GestionDoigtTuto.MasquerDoigtTuto(fingerId);
        Disappear();
    }

    public void FermerInfos()
    {
        Time.Scale = 1;
        FermerInfosDelayed(0);
    }

    // The player's own card lies under the dialogues, one of which sells it the flowers that it lacks.
    private void PutInLayer(bool isOwnCard, bool forceOnTop)
    {
        var home = RefPopUpsHome.instance!;
        SetParent(isOwnCard && !forceOnTop ? home.BelowSheets : home.Canvasparent, keepWorld: false);
        SiblingIndex = int.MaxValue;
    }

    private void UseCarte()
    {
        if (Page is not null) Page.StartPlacingCard(carteActu.id, carteActu.isChampi());
        else if (carteActu.isChampi()) HomeDeckSprite.ModeChoisisUneCarteChampiAMettreDansLeDeck(carteActu.id);
        else HomeDeckSprite.ModeChoisisUneCarteFruitAMettreDansLeDeck(carteActu.id);
        FermerInfosDelayed(0.2f);
    }

    private void FermerInfosDelayed(float delay)
    {
        // On its way out its buttons take no second click.
        if (popup.IgnoresPointer && scene is null) return;

        popup.IgnoresPointer = true;
        Completion.Take(ref _OnPreClosed)?.Invoke();
        Cancel(CheckDoitTuto);
        GestionDoigtTuto.MasquerDoigtTuto(fingerId);
        CloseInfoBulles();
        this.KillTweens();
        popup.KillTweens();
        this.FadeAllTo(0, fadeDuration).After(delay + 0.08f).Then(InfoClosed);
        popup.MoveXTo(Width, slideDuration, Ease.InBackBy(1.25f)).After(delay);
    }

    private void InfoClosed()
    {
        var next = Completion.Take(ref _OnClosed) ?? HomeDeckSprite.OnDeselectCarte;
        Disappear();
        CarteDeck.ResetDoigtTuto();
        next();
    }

    private void Disappear()
    {
        ResetAfterupgrade();
        Active = isOpen = false;
        MyClickRaycaster.Unblock(this);
    }

    private void CheckDoitTuto()
    {
        if (MenuViewSprite.IsStepTutoUpgradeCarte() && popup.upgradableStatus && scene is null)
            GestionDoigtTuto.AfficherDoigtTuto(fingerId, popup.BoutonUpgrade, new(130, 0));
        else GestionDoigtTuto.MasquerDoigtTuto(fingerId);
    }
}
