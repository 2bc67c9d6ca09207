/*
 * Shows one clan in two passes: first what the caller already knows, with the member list waiting,
 * then the details once they are fetched. AfficherClub stores the clan in _club and opens the
 * sheet; AfficherInfos, run when the request completes, redraws it or closes it if the clan has no
 * details. MiseAjourDatas fills the texts, list and buttons from _club in both passes. The sheet
 * also acts on the clan's page through HomeClanSprite, detaching its fagnon and switching its
 * editing on or off, and undoes this as it closes. CacherClubLeft and ReshowClub move it out of
 * the way of other sheets and back.
 */
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>One clan and its members. It is where a player joins a clan, and leaves their own.</summary>
public sealed partial class GestionFicheClub : Sheet<GestionFicheClub>
{
    /// <summary>A clan this large takes nobody else, whatever the server allows.</summary>
    public const int MaxMembers = 50;

    private const float textWidth = 660, listHeight = 4.5f * Theme.RowStep;

    private readonly FagnonOnPlate fagnon = new(160);
    private readonly Label clanName = TextPresets.Brown(size: Theme.SectionText).OnOneLine(textWidth).AlignedLeft().Plain();
    private readonly Label description = TextPresets.Soft(size: Theme.BodyText).Within(textWidth, 100).AlignedLeft().Plain();
    private readonly Tile score = new(Icons.Cup, Texts.ClanInfoScore), admission = new(Icons.Padlock, Texts.ClanInfoAdmission);
    private readonly Tile requiredCups = new("icons/ranking", Texts.ClanInfoCups), country = new("icons/language", Texts.ClanCountry);
    private readonly Label members = TextPresets.Brown(size: Theme.NameText).AlignedRight();
    private readonly RecyclingList<Item_Joueur> list;
    private readonly Button BoutonRejoindre, BoutonQuitter, BoutonInviter;

    /// <summary>
    /// Starts as an empty result rather than null, so the methods can read it without a check.
    /// </summary>
    private ResultatRechercheClub _club = new();
    /// <summary>
    /// True when the clan's page is not in clan mode, as Populate found it. The clan's name then
    /// goes into the title instead of clanName, and the button to leave stays hidden.
    /// </summary>
    private bool isNotClanPopUp;

    public GestionFicheClub()
    {
        // The row callback reads _club each time it runs, so it follows a change of clan. joueurs
        // may be null, but ManageItemsClubsJoueur then shows a count of 0 and no row is asked for.
        // Index 0 is shown as rank 1.
        list = new(
            () => new() { Clicked = CacherClubLeft, ClickedBack = ReshowClub },
            (row, i) => row.GenereItem(i + 1, _club.joueurs![i], _club));
        BoutonRejoindre = new("", ButtonColor.Green, CallDemandeRejoindre, 680);
        BoutonQuitter = new(Texts.LeaveClan, ButtonColor.Red, CallQuitter);
        BoutonInviter = new(Texts.Invite, ButtonColor.Green, ActionsClub.InviterUnAmiShare) { Icon = "icons/friends" };
        list.View.Content.Add(BoutonInviter.CenteredOn(Align.Bottom, 0, Theme.RowStep / 2));
        Body.With(
            Arrange.Zone(Theme.ContentWidth, 170).With(
                fagnon.At(Align.Left, 20),
                new Column { clanName, description }.At(Align.Left, 210)),
            new Grid(columns: 2, Theme.Gap) { score, admission, requiredCups, country },
            Arrange.Zone(Theme.ContentWidth - 16, 36).With(
                TextPresets.Brown(Texts.SearchMembers, Theme.NameText).At(Align.Left),
                members.At(Align.Right)),
            list.OfSize(Theme.ContentWidth, listHeight),
            Arrange.Zone(Theme.ContentWidth, Theme.ButtonHeight).With(
                new Row(Theme.BigGap) { HomeClanSprite.CreateLeaderButtons(), BoutonRejoindre, BoutonQuitter }));
        // The listener can stay attached whichever clan is shown, since ShowNewMember returns
        // unless the sheet is in use and shows the player's own clan.
        Owner.Add(new Listener(ModelInfoClub.OnAddJoueur, ShowNewMember));
    }

    protected override float EntryDelay => 0;

    private bool IsMyClan => _club.no_club == ModelJoueur.no_clan;

    /// <summary>Opens on what is known of the clan. The caller asks for the rest, with <see cref="AfficherInfos"/> as its completion.</summary>
    /// <param name="after">What follows its closing.</param>
    public static void AfficherClub(ResultatRechercheClub club, params Action[] after) => Open(sheet =>
    {
        sheet.OnClose.AddRange(after);
        sheet._club = club;
        // A sheet that is already open is redrawn here; otherwise Populate makes the same first
        // pass.
        if (sheet.opened) sheet.MiseAjourDatas(full: false);
    });

    /// <summary>Opens on a clan and asks for its details. As it closes, it puts the clan's page right again.</summary>
    public static void OpenWithDetails(ResultatRechercheClub club)
    {
        // The sheet takes the clan before the request goes out, because the answer is used only if
        // _club is still this clan.
        AfficherClub(club, HomeClanSprite.ReinitFagnon, static () => HomeClanSprite.AffCreerClubParent(true));
        club.GetInfosClub(() =>
        {
            // A late answer says nothing of the clan that has taken its place.
            if (instance?._club == club) AfficherInfos();
        });
    }

    public static void AfficherInfos()
    {
        // An answer that comes when the sheet is closed or set aside is dropped.
        if (instance is not { opened: true } sheet) return;

        if (sheet._club.HasInfos) sheet.MiseAjourDatas(full: true);
        else
        {
            AffichageInfos.AfficheMessage(Texts.ClanGone);
            CallCacherClub();
        }
    }

    public static void CallCacherClub() => CloseFiche();

    /// <summary>Steps aside for the message to the clan, which calls <see cref="DoReshowClub"/> in the end.</summary>
    public static void CloseForMessage()
    {
        const float halfwayDelay = 0.1375f;

        if (instance is not { opened: true } sheet) return;

        sheet.CacherClubLeft();
        sheet.After(halfwayDelay, static () =>
        {
            // Drops whatever the player's sheet was to run on closing, so that those actions do
            // not interfere with the message sheet about to open.
            GestionFicheJoueur.instance?.OnClose.Clear();
            GestionFicheMessageClan.AfficherFicheMessageClan();
        });
    }

    public static void DoReshowClub() => instance?.ReshowClub();

    /// <summary>
    /// isNotClanPopUp is settled first because MiseAjourDatas, called last, chooses the title, the
    /// name and the buttons by it. The fagnon is detached only in clan mode, where the page has one
    /// to give way.
    /// </summary>
    protected override void Populate()
    {
        isNotClanPopUp = !HomeClanSprite.InClan;
        HomeClanSprite.DoShowEditClub(IsMyClan);
        if (!isNotClanPopUp) HomeClanSprite.DetachFagnon();
        HomeClanSprite.AffCreerClubParent(false);
        MiseAjourDatas(full: false);
    }

    protected override void OnClosing() => HomeClanSprite.DoShowEditClub(false);

    /// <summary>
    /// Gives the page its fagnon back after the DetachFagnon in Populate.
    /// </summary>
    protected override void OnHalfClosed()
    {
        GestionFicheJoueur.instance?.OnClose.Clear();
        HomeClanSprite.RattachFagnon();
    }

    private void CacherClubLeft()
    {
        SetAside();
        HomeClanSprite.DoShowEditClub(false);
    }

    private void ReshowClub()
    {
        ComeBack();
        // Tested after ComeBack, so that editing returns only if the sheet is open again and still
        // shows the player's own clan.
        HomeClanSprite.DoShowEditClub(opened && IsMyClan);
    }

    /// <summary>
    /// With full false, every detail is blanked rather than left alone, so nothing of a previous
    /// clan stays on screen while the new one is awaited.
    /// </summary>
    private void MiseAjourDatas(bool full)
    {
        Title = isNotClanPopUp && !string.IsNullOrEmpty(_club.nom) ? _club.nom : Texts.ClanInfo;
        clanName.Text = _club.nom ?? "";
        clanName.Active = !isNotClanPopUp;
        fagnon.Show(_club.logo_fond, _club.logo_icone, isMyClan: IsMyClan);
        if (!isNotClanPopUp) HomeClanSprite.ChangeFagnon(_club.logo_fond, _club.logo_icone);
        // Takes the label's text and not _club.nom, so that a missing name arrives as an empty
        // string.
        HomeClanSprite.ChangerNomClub(clanName.Text);

        description.Text = full ? _club.description ?? "" : "";
        description.Active = description.Text != "";
        score.Value.Text = full ? TextPresets.Number(_club.coupe_somme) : "";
        admission.Value.Text = full ? ModelTexte.GetTexte(ModelTexte.ClubTexte_Etat[(int)_club.type]) : "";
        requiredCups.Value.Text = full ? TextPresets.Number(_club.coupe_min) : "";
        country.Value.Text = full ? ModelPays.GetByIso2(_club.iso_pays)?.NomPays ?? Texts.AllCountries : "";
        // The total shown is taille_max_club from the params, while the buttons to join and invite
        // go by MaxMembers.
        members.Text = full ? $"{TextPresets.Number(_club.nombre_de_membre)}/{TextPresets.Number(ParamsJeu.taille_max_club)}" : "";
        if (full) ManageItemsClubsJoueur();
        else
        {
            list.GoTo(0);
            list.ShowWaiting();
        }

        ManageBoutons(hide: !full);
    }

    private void ManageItemsClubsJoueur()
    {
        var count = _club.joueurs?.Count ?? 0;
        list.Show(count);
        // Needs the player's own clan and a free place: 49 members show the button, 50 hide it. It
        // is centred half a RowStep above the bottom of the content, and the RowStep added here is
        // the room it stands in, below the last row.
        BoutonInviter.Active = IsMyClan && count < MaxMembers;
        if (BoutonInviter.Active) list.View.Content.Height += Theme.RowStep;
    }

    /// <summary>
    /// Also called alone by UpdateButtons, when the player's situation changes but the clan's texts
    /// do not. Pass hide as long as the details are missing, since the type and the cups are not
    /// known before.
    /// </summary>
    private void ManageBoutons(bool hide)
    {
        var joinCaption = ModelTexte.GetTexte(ModelTexte.Clube_Etat_rejoindre_bouton[(int)_club.type]);
        var hasEnoughCups = ModelJoueur.coupe >= _club.coupe_min;
        // Both records of the player's clan must be empty, the clan must have a place left and it
        // must not be private. Too few cups do not hide the button: with coupe_min at 1000, a
        // player with 900 sees it grey with the 1000 in its caption, and one with 1000 sees it
        // green.
        BoutonRejoindre.Active = !hide && ModelJoueur.no_clan <= 0 && ModelInfoClub.club_no == 0
            && _club is { nombre_de_membre: < MaxMembers, type: not TypeDeClub.Prive };
        BoutonRejoindre.Color = hasEnoughCups ? ButtonColor.Green : ButtonColor.Grey;
        BoutonRejoindre.Text =
            hasEnoughCups ? joinCaption : Texts.JoinFromCups.With("bouton", joinCaption).With("nb", _club.coupe_min);
        // CloseMyClan takes this button being active as the sign that the sheet shows the player's
        // own clan, so a change to this condition changes that method too.
        BoutonQuitter.Active = !hide && _club.no_club == ModelInfoClub.club_no && !isNotClanPopUp;
    }
}
