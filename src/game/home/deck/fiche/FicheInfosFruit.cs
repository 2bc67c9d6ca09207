using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>
/// All about one card at one level. The player's own can be used and upgraded from here; any other is only looked at. It is not counted
/// among the sheets, and holds the pages' gate itself.
/// </summary>
public sealed partial class FicheInfosFruit : Element
{
    private const string doigt = "fiche_info";
    private const float trajet = 0.225f, fondu = 0.2f;

    private readonly Image OverlayFond = new Image(name: "voile") { Tint = Palette.VoileDeFiche }.FillParent();
    private readonly Element ClickOutsideInfobulle = new Element("hors-bulle") { Active = false }.FillParent();
    private readonly Minuterie minuterie = new();
    private readonly CadreDeCarte popup;
    private ModelFruitJoueur carteActu = null!;
    private Action? _OnClosed, _OnPreClosed;
    private bool ouverte;

    public FicheInfosFruit() : base("fiche-de-carte")
    {
        popup = new(FermerInfos, UseCarte, UpgradeCarte);
        OverlayFond.Add(new ZoneDeClic(FermerInfos));
        ClickOutsideInfobulle.Add(new ZoneDeClic(CloseInfoBulles));
        ClickOutsideInfobulle.Add(new SortGroup { Order = InfobulleInfoFruit.Plan - 1 });
        this.Avec(OverlayFond, popup, ClickOutsideInfobulle).Add(minuterie);
        Active = false;
    }

    /// <summary>Made at its first use; null without a home.</summary>
    public static FicheInfosFruit? Instance => Existante ?? RefPopUpsHome.CreerPleinEcran<FicheInfosFruit>();

    public static bool HasInfos => Existante is { ouverte: true };

    /// <summary>The page that its buttons act on; null for the deck page of the current home.</summary>
    public IPageDeCartes? Page { get; set; }

    private static FicheInfosFruit? Existante => RefPopUpsHome.Trouver<FicheInfosFruit>();

    /// <param name="niveau">Below 1: the first of its rarity.</param>
    public static void AfficherPopupInfoFruit(
        int numero, int niveau, float delay = -1, Action? OnClose = null, bool forceOnTop = false, bool addOverlay = false) =>
        Instance?.AfficherInfos(
            Exemplaire(numero, isChampi: false, niveau), delay: delay, forceOnTop: forceOnTop, OnClose: OnClose, addOverlay: addOverlay);

    /// <inheritdoc cref="AfficherPopupInfoFruit"/>
    public static void AfficherPopupInfoChampi(
        int numero, int niveau, float delay = -1, Action? OnClose = null, bool forceOnTop = false, bool addOverlay = false) =>
        Instance?.AfficherInfos(
            Exemplaire(numero, isChampi: true, niveau), delay: delay, forceOnTop: forceOnTop, OnClose: OnClose, addOverlay: addOverlay);

    /// <summary>Only to look at, at the level that the player has it.</summary>
    public static void AfficherInfoCarteJoueur(int idCarte, bool isChampi)
    {
        if (ModelFruitsJoueur.GetCarteJoueur(idCarte, isChampi) is { } carte)
            Instance?.AfficherInfos(Exemplaire(idCarte, isChampi, carte.niv), addOverlay: true);
    }

    public static void CloseInfoBulles()
    {
        Existante?.popup.CloseInfobulles();
        Existante?.ClickOutsideInfobulle.Active = false;
    }

    public static void InfoBulleOpen() => Existante?.ClickOutsideInfobulle.Active = true;

    /// <summary>A record of its own, without copies.</summary>
    internal static ModelFruitJoueur Exemplaire(int numero, bool isChampi, int niveau)
    {
        var carte = ModelFruitsJoueur.GetCarte(numero, isChampi);
        carte.a_decouvrir = false;
        carte.niv = niveau >= 1 ? niveau : Math.Max(1, ParamsJeu.GetNivMinParRarete(carte.typeCarte));
        carte.ForceMajModel();
        return carte;
    }

    /// <param name="carteJoueur">It is the live record of the collection, to be used and upgraded.</param>
    /// <param name="forceOnTop">Also over whatever else takes the whole screen.</param>
    /// <param name="OnClose">Without it the deck page forgets its selection.</param>
    /// <param name="addOverlay">Dims what is behind, as the player's own card always does.</param>
    public void AfficherInfos(
        ModelFruitJoueur modelCarte, bool carteJoueur = false, float delay = -1, bool forceOnTop = false, Action? OnClose = null,
        bool addOverlay = false, Action? OnPreClose = null)
    {
        MyClickRaycaster.Bloquer(this);
        GestionDoigtTuto.MasquerDoigtTuto(CarteDeck.Doigt);
        CarteDeck.ResetDoigtTuto();
        ouverte = true;
        _OnClosed = OnClose;
        _OnPreClosed = OnPreClose;
        carteActu = modelCarte;
        carteActu.a_decouvrir = !ModelFruitsJoueur.IsCarteJoueur(modelCarte.id, modelCarte.isChampi());

        Ranger(carteJoueur, forceOnTop);
        ResetAfterupgrade();
        popup.Remplir(carteActu, carteJoueur);
        OverlayFond.Alpha = carteJoueur || addOverlay ? 1 : 0;
        Look.Alpha = 0;
        Active = true;
        popup.X = Width;
        popup.MoveXTo(0, trajet, Ease.OutBackBy(1.25f)).After(delay);
        this.FadeAllTo(1, fondu).After(delay);
        if (carteJoueur) minuterie.After(0.1f, CheckDoitTuto);
    }

    /// <summary>Gone at once, without any callback.</summary>
    public void RemoveInfos()
    {
        _OnClosed = _OnPreClosed = null;
        GestionDoigtTuto.MasquerDoigtTuto(doigt);
        Disparaitre();
    }

    public void FermerInfos()
    {
        Time.Scale = 1;
        FermerInfosDelayed(0);
    }

    // The player's own card lies under the dialogues, one of which sells it the flowers that it lacks.
    private void Ranger(bool carteJoueur, bool forceOnTop)
    {
        var accueil = RefPopUpsHome.instance!;
        SetParent(carteJoueur && !forceOnTop ? accueil.SousLesFiches : accueil.Canvasparent, keepWorld: false);
        SiblingIndex = int.MaxValue;
    }

    private void UseCarte()
    {
        if (Page is not null) Page.ModeChoisisUneCarteAMettreDansLeDeck(carteActu.id, carteActu.isChampi());
        else if (carteActu.isChampi()) HomeDeckSprite.ModeChoisisUneCarteChampiAMettreDansLeDeck(carteActu.id);
        else HomeDeckSprite.ModeChoisisUneCarteFruitAMettreDansLeDeck(carteActu.id);
        FermerInfosDelayed(0.2f);
    }

    private void FermerInfosDelayed(float delay)
    {
        // On its way out its buttons take no second click.
        if (popup.IsOutOfReach && scene is null) return;

        popup.IsOutOfReach = true;
        var avant = _OnPreClosed;
        _OnPreClosed = null;
        avant?.Invoke();
        minuterie.Cancel(CheckDoitTuto);
        GestionDoigtTuto.MasquerDoigtTuto(doigt);
        CloseInfoBulles();
        this.KillTweens();
        popup.KillTweens();
        this.FadeAllTo(0, fondu).After(delay + 0.08f).Then(InfoClosed);
        popup.MoveXTo(Width, trajet, Ease.InBackBy(1.25f)).After(delay);
    }

    private void InfoClosed()
    {
        var suite = _OnClosed ?? HomeDeckSprite.OnDeselectCarte;
        _OnClosed = null;
        Disparaitre();
        CarteDeck.ResetDoigtTuto();
        suite();
    }

    private void Disparaitre()
    {
        ResetAfterupgrade();
        Active = ouverte = false;
        MyClickRaycaster.Debloquer(this);
    }

    private void CheckDoitTuto()
    {
        if (MenuViewSprite.IsStepTutoUpgradeCarte() && popup.upgradableStatus && scene is null)
            GestionDoigtTuto.AfficherDoigtTuto(doigt, popup.BoutonUpgrade, new(130, 0));
        else GestionDoigtTuto.MasquerDoigtTuto(doigt);
    }
}
