/*
 * Builds the page and decides which parts are in sight. The constructor assembles a signboard and
 * forms on a wooden panel, and below it the chat, the search results and a house. After a change
 * of state, LayOut sets what is active, then GestionSpriteRenderers works out how far the panel
 * must reach and PlacePanel moves its edge step by step, with everything below following. The
 * banner and the name are shared by the clan, the search and the form.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

// What the page is made of, and which of its parts each state shows.
public sealed partial class HomeClanSprite
{
    private const float tabsHeight = 116, signboardHeight = 212, buttonsHeight = 120, titleLeft = 180, titleWidth = 600;
    private const float buttonStripHeight = buttonsHeight + 44;
    /// <summary>
    /// The two buttons and the gap between them fill the page's width exactly.
    /// </summary>
    private const float requestWidth = 570, duelWidth = Theme.PageWidth - Theme.Gap - requestWidth;
    private const int chatTab = 0, searchTab = 1;

    private readonly WoodPanel panel = new();
    /// <summary>
    /// Filling the parent below the tabs puts its Y at -tabsHeight / 2 at rest; RaiseForm counts on
    /// that.
    /// </summary>
    private readonly Element panelContent = new Element("on-wood").FillParent(top: tabsHeight);
    private readonly Element belowPanel = new("under-wood");
    private readonly Tabs ParentOngletChat, ParentOngletRecherche;

    private readonly Fagnon monFagnon = new(172);
    private readonly Label NomClub = TextPresets.White(size: Theme.TitleText).OnOneLine(titleWidth).AlignedLeft().Plain();
    private readonly Label txtNombreMembresEnLigne = TextPresets.White().OnOneLine(titleWidth - 40).AlignedLeft();
    private readonly Element ParentBaseClan = Arrange.Zone(Theme.PageWidth, signboardHeight);
    private readonly PotZone potZone;

    private readonly Element ParentUnClan = new Element("own-clan").FillParent();
    private readonly RequestButton btnDemandeFruits = new(ClickOnBoutonDemanderFruits, requestWidth, buttonsHeight);
    private readonly Button btnDemandeDuel;
    private readonly GestionItemsChat chat = new();
    private readonly InputFieldClan InputFieldMaison = new();

    private readonly Image LoaderClan = Frames.Well(220, 220).With(Placeholders.Waiting());
    private readonly Image TextClanLocked =
        Placeholders.Locked(Texts.LockedClans.With("niv", ParamsJeu.niveau_deblocage_club)).At(Align.Center, 0, ClanHouse.FixedHeight / 2);
    private readonly ClanHouse house = new ClanHouse().At(Align.Bottom);
    /// <summary>
    /// The height the panel is heading for, which differs from panel.Height while it moves.
    /// </summary>
    private float wantedHeight;

    public HomeClanSprite() : base(Clan)
    {
        var width = Theme.PageWidth + Theme.Gap;
        ParentOngletChat = new([Texts.ClanTab, Texts.SearchTab], ChooseTab, width);
        ParentOngletRecherche = new([Texts.SearchTab], ChooseTab, width / 2);
        btnDemandeDuel = new(Texts.FriendlyDuel, ButtonColor.Blue, ClickOnBoutonDemanderDuel, duelWidth, buttonsHeight);
        btnDemandeDuel.Caption.FontSize = btnDemandeFruits.Caption.FontSize = Theme.NameText;
        btnDemandeDuel.Icon = "icons/page-battle";
        btnDemandeFruits.Icon = "icons/gift";
        potZone = new(ClickRecolterPotWeekEnd);
        searchPanel = new(DoRecherche, AffichageCreationClub, AffichageAvancee, AffichageBase);
        // The form previews its choice on the page's own banner, not on a copy.
        FormulaireParent = new(monFagnon, Appel_CreerClub, Appel_CloseFormulaire) { Active = false };
        LoaderClan.Name = "waiting";
        LoaderClan.Active = false;
        LoaderClan.Add(FadeOnEnable.AfterAMoment());

        ParentBaseClan.With(
            Icons.Create(Badge.Green, 30).At(Align.Left, titleLeft, -34),
            txtNombreMembresEnLigne.At(Align.Left, titleLeft + 40, -32),
            Button.Square("ui/icon-info", ButtonColor.Blue, OpenFicheClubClanOwner).CenteredOn(Align.Right, -160),
            Button.Square("icons/ranking", ButtonColor.Violet, OpenFicheClubPotClanOwner).CenteredOn(Align.Right, -48));
        // Banner and name stand outside ParentBaseClan, so they can stay when LayOut hides the
        // clan's own buttons.
        panelContent.With(
            Arrange.Zone(Theme.PageWidth, signboardHeight).At(Align.Top)
                .With(monFagnon.At(Align.Left), NomClub.At(Align.Left, titleLeft, 32)),
            ParentBaseClan.At(Align.Top),
            potZone.At(Align.Top, 0, -signboardHeight),
            searchPanel.At(Align.Top),
            FormulaireParent.At(Align.Top));
        ParentUnClan.With(chat, CreateTopButtons().At(Align.Top), InputFieldMaison.At(Align.Bottom));
        belowPanel.With(house, ParentUnClan, results.FillParent(), TextClanLocked, LoaderClan);
        Zone.With(belowPanel, panelContent, ParentOngletChat.At(Align.Top, 0, -12), ParentOngletRecherche.At(Align.Top, 0, -12));

        // Comes after the form and the input bar are made, as it subscribes to both.
        ListenToKeyboards();
        PlaceChat();
    }

    /// <summary>Wide enough to reach the neighbouring pages.</summary>
    internal static float SceneryWidth => MenuViewSprite.Size.X + MenuViewSprite.MARGINS_TOTAL * Theme.Unit;

    internal GestionItemsChat Chat => chat;

    /// <summary>Shows the banner and the name of the player's clan again; none while other clans are searched.</summary>
    public static void ReinitFagnon()
    {
        // Also true without a page, so the clan's data is read only while the clan is shown.
        var noClan = instance is not { IsClanShown: true };
        ChangeFagnon(noClan ? 0 : ModelInfoClub.club_logo_fond, noClan ? 0 : ModelInfoClub.club_logo_icone);
        ChangerNomClub(instance is { isLocked: true } ? Texts.TheClans : noClan ? "" : ModelInfoClub.club_nom);
    }

    /// <summary>Does nothing while the form is open: it shows the banner that is being chosen.</summary>
    public static void ChangeFagnon(int fond, int icone)
    {
        // The form itself calls UpdateFagnon on the banner and so is not held back by this check.
        if (instance is { IsFormOpen: false } page) page.monFagnon.UpdateFagnon(fond, icone);
    }

    public static void ChangerNomClub(string? n) => instance?.NomClub.Text = n ?? "";

    /// <summary>A clan's sheet carries the banner: it leaves the page until <see cref="RattachFagnon"/>.</summary>
    public static void DetachFagnon()
    {
        if (InClan) instance?.monFagnon.Active = false;
    }

    public static void RattachFagnon() => instance?.monFagnon.Active = true;

    // On a band of shade, under whose edge the chat disappears.
    private Image CreateTopButtons() => new Image { Tint = Palette.VeryThinOverlay }.OfSize(SceneryWidth, buttonStripHeight).With(
        new Image { Tint = Palette.VeryThinOverlay }.OfSize(SceneryWidth, 6).At(Align.Bottom),
        new Row(Theme.Gap) { btnDemandeFruits, btnDemandeDuel });

    // Beside the page's background, not in its content: it reaches to the neighbouring pages, and is in sight before the content wakes.
    private void PlaceScenery()
    {
        var width = SceneryWidth;
        // OffsetMax.Y is negative where the zone starts below the top: at -100 the banner is 216
        // high, 100 above the zone and 116 behind the tabs.
        var bannerHeight = tabsHeight - Zone.OffsetMax.Y;
        var banner = new Image { Tint = Palette.Violet }.OfSize(width, bannerHeight).At(Align.Top);
        // Lies along the banner's lower edge: for 216 it covers 200 to 216 from the top.
        var trim = new Image("frames/trim").OfSize(width, 16).At(Align.Top, 0, 16 - bannerHeight);
        // The panel comes first, to lie under the banner and the trim. It starts with no height,
        // at the banner's lower edge, and PlacePanel lets it down.
        var scenery = new Element("scenery") { panel.OfSize(width, 0).At(Align.Top, 0, -bannerHeight), banner, trim }.FillParent();
        Owner.Add(scenery);
        // Takes the content's place among its siblings, which puts the scenery behind it.
        scenery.SiblingIndex = Content.SiblingIndex;
    }

    // Behind a longer list, scraps of it would show between the rows.
    private void ShowHouse() =>
        house.Active = isLocked || (results.Active && results.FreeSpace >= ClanHouse.FixedHeight);

    /// <summary>Shows the parts that the current state needs, and lets the wooden panel down as far as they reach.</summary>
    private void LayOut()
    {
        // The order below matters: the name's height depends on ParentBaseClan, the panel's on
        // potZone, and the house on the results, each of which must be set first.
        var member = IsClanShown && !isLocked;
        var isSearching = !IsClanShown && !isLocked;
        TextClanLocked.Active = isLocked;
        // A member sees two tabs even while searching, with the search selected; a player without
        // a clan gets the single search tab instead.
        ParentOngletChat.Active = !isLocked && ModelJoueur.no_clan > 0;
        ParentOngletChat.SelectedIndex = member ? chatTab : searchTab;
        ParentOngletRecherche.Active = isSearching && !ParentOngletChat.Active;
        // Hidden until the clan's data is ready, and while it is being edited, when the form takes
        // their room.
        ParentUnClan.Active = ParentBaseClan.Active = potZone.Active = member && isClanReady && !formForModif;
        NomClub.Active = !formForModif && etatActuel != EtatHomeDeClan.Creer;
        searchPanel.Active = isSearching;
        results.Active = isSearching && etatActuel != EtatHomeDeClan.Creer;
        NomClub.Y = ParentBaseClan.Active ? 32 : 0;
        // Editing does not change etatActuel, so the panel is told of Creer here to reach down for
        // the form.
        GestionSpriteRenderers(formForModif ? EtatHomeDeClan.Creer : etatActuel);
        ShowHouse();
    }

    private void GestionSpriteRenderers(EtatHomeDeClan etat)
    {
        // Outside the form and the search, the panel holds the signboard and, if there is a pot to
        // show, its zone right beneath.
        var height = etat switch
        {
            EtatHomeDeClan.Creer => MenuViewSprite.Size.Y,
            EtatHomeDeClan.Base => SearchPanel.BaseHeight,
            EtatHomeDeClan.RechercheAvancee => SearchPanel.AdvancedHeight,
            _ => signboardHeight + (potZone.Active ? potZone.Height : 0),
        };
        // Compared with the goal, not with the present height: a repeated LayOut must not restart
        // a movement under way.
        if (height == wantedHeight) return;

        wantedHeight = height;
        panel.KillTweens();
        Tween.Number(panel.Height, height, etat == EtatHomeDeClan.RechercheAvancee ? 0.15f : 0.1f, PlacePanel, owner: panel);
    }

    private void PlacePanel(float height)
    {
        panel.Height = height;
        // Under the form the panel grows to the full height of the page, but what lies below stops
        // at AdvancedHeight, so it is not squeezed to nothing.
        belowPanel.FillParent(top: tabsHeight + Math.Min(height, SearchPanel.AdvancedHeight));
        // Moving the edge changes the free space under the results, and with it whether the house
        // fits.
        ShowHouse();
    }

    /// <summary>
    /// Keeps the chat between the button strip and the top of the input bar; runs again when the
    /// bar is resized and at each step of its movement.
    /// </summary>
    private void PlaceChat() =>
        chat.FillParent(bottom: InputFieldMaison.Y + InputFieldMaison.Height, top: buttonStripHeight);
}
