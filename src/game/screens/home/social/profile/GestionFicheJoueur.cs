using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Social;

/// <summary>Anybody's public profile, and what the player may do with that person. The player's own comes with the inbox.</summary>
public sealed partial class GestionFicheJoueur : Sheet<GestionFicheJoueur>
{
    private const float comeBackDelay = 0.125f;

    private readonly ProfilePanel panel;
    private readonly Image Loader = Placeholders.Waiting();
    private readonly Element parentProfil = Arrange.Zone(Theme.ContentWidth, ProfilePanel.FixedHeight);

    private ResultatRechercheClub_InfoJoueur datas = new();
    private ResultatRechercheClub? resultatClub_RRC;

    /// <summary>Set when it is opened from the list of friends.</summary>
    private ModelAmi? poto;

    public GestionFicheJoueur()
    {
        panel = new(this, ClickButtonClub);
        tabs = new([Texts.Profile, Texts.InboxTab], tab => ChooseTab(showsInbox: tab == 1));
        boutonpromote = new(Texts.Promote, ButtonColor.Green, ClickButtonPromote, 440);
        boutonremove = new("", ButtonColor.Red, ClickButtonFire, 440);
        boutonInviter = new(Texts.InviteToClan, ButtonColor.Green, ClickBoutonInviter, Theme.ContentWidth);
        boutonDuel = new(Texts.FriendlyDuel, ButtonColor.Gold, ClickButtonDuel, Theme.ContentWidth, 112) { Icon = "icons/page-battle" };
        managementButtons = new(Theme.Gap) { boutonpromote, boutonremove };
        Body.With(tabs, parentProfil.With(panel, Loader), parentMessagerie, managementButtons, boutonInviter, boutonDuel);
        Owner.Add(new Listener(ModelInfoClub.OnChange, UpdateMe));
    }

    /// <param name="resultat">That player's clan, if the caller has it at hand.</param>
    /// <param name="ami">A friend may be challenged, whatever their clan.</param>
    /// <param name="guetteMesNotifs">The inbox comes with it.</param>
    /// <param name="after">What follows its closing.</param>
    public static void AfficherFicheJoueur(
        ResultatRechercheClub_InfoJoueur datas, ResultatRechercheClub? resultat = null, ModelAmi? ami = null, bool guetteMesNotifs = false,
        params Action[] after) => Open(sheet =>
    {
        sheet.poto = ami;
        sheet.resultatClub_RRC = resultat;
        sheet.OnClose.AddRange(after);
        if (sheet.opened) return;

        sheet.datas = datas;
        sheet.tabs.Active = guetteMesNotifs;
    });

    public static void ShowMyProfile() => AfficherFicheJoueur(new() { no_joueur = ModelJoueur.IDJoueur }, guetteMesNotifs: true);

    public static void CloseFicheJoueur()
    {
        InMessagerie = false;
        CloseFiche();
    }

    /// <summary>Closes it and all that it was opened from, and puts the clan's page right again.</summary>
    public static void CloseFicheJoueurToClan()
    {
        if (instance is not { } sheet) return;

        sheet.OnClose.Clear();
        if (sheet.opened) sheet.CloseThen(Erase);
        else Erase();
        HomeClanSprite.RattachFagnon();

        static void Erase()
        {
            CloseAndEraseAllFiches();
            HomeClanSprite.ReinitFagnon();
            HomeClanSprite.AffCreerClubParent(true);
        }
    }

    protected override void Populate()
    {
        GestionDesOnglets();
        MiseAJourAffichage(full: false);
        datas.GetInfosJoueur(MajDatas);
    }

    protected override void Leave() => CloseFicheJoueur();

    protected override void OnHidden() => HomeHeader.MajHeaderNom();

    private void MajDatas()
    {
        if (!IsDestroyed && opened && datas.HasInfos) MiseAJourAffichage(full: true);
    }

    // An invitation is accepted on the other tab of the player's own profile, which must then name the clan.
    private void UpdateMe()
    {
        if (opened && tabs.Active && ModelInfoClub.GetMoi() is not null)
        {
            datas = new() { no_joueur = ModelJoueur.IDJoueur };
            datas.GetInfosJoueur(MajDatas);
        }
        else MajDatas();
    }

    private void MiseAJourAffichage(bool full)
    {
        Title = string.IsNullOrEmpty(datas.nom) ? Texts.Profile : datas.nom;
        Loader.Active = !full;
        panel.Active = full;
        if (full) panel.Show(datas);
        UpdateButtons(full);
    }

    private void ReshowFiche() => ComeBack(comeBackDelay);

    // The clan's sheet takes the place of this one, and of any that waited behind it.
    private void ClickButtonClub()
    {
        var club = resultatClub_RRC ?? new() { no_club = datas.club_no, ClubIA = datas.JoueurIA };
        HomeClanSprite.RattachFagnon();
        OnClose.Clear();
        CloseThen(() =>
        {
            CloseAndEraseAllNoOverlayStop();
            GestionFicheClub.OpenWithDetails(club);
        });
    }
}
