using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Social;

/// <summary>Anybody's public profile, and what the player may do with that person. The player's own comes with the inbox.</summary>
public sealed partial class GestionFicheJoueur : Fiche<GestionFicheJoueur>
{
    private const float retour = 0.125f;

    private readonly CarteDeJoueur carte;
    private readonly Image Loader = Etats.Attente();
    private readonly Element parentProfil = Disposition.Zone(Theme.LargeurContenu, CarteDeJoueur.Hauteur);

    private ResultatRechercheClub_InfoJoueur datas = new();
    private ResultatRechercheClub? resultatClub_RRC;

    /// <summary>Set when it is opened from the list of friends.</summary>
    private ModelAmi? poto;

    public GestionFicheJoueur()
    {
        carte = new(this, ClickButtonClub);
        onglets = new([Textes.Profil, Textes.OngletCourrier], onglet => ChoisirOnglet(messagerie: onglet == 1));
        boutonpromote = new(Textes.Promouvoir, Teinte.Vert, ClickButtonPromote, 440);
        boutonremove = new("", Teinte.Rouge, ClickButtonFire, 440);
        boutonInviter = new(Textes.InviterAuClan, Teinte.Vert, ClickBoutonInviter, Theme.LargeurContenu);
        boutonDuel = new(Textes.DuelAmical, Teinte.Or, ClickButtonDuel, Theme.LargeurContenu, 112) { Icone = "icones/page-combat" };
        outils = new(Theme.Ecart) { boutonpromote, boutonremove };
        Corps.Avec(onglets, parentProfil.Avec(carte, Loader), parentMessagerie, outils, boutonInviter, boutonDuel);
        Owner.Add(new Ecoute(ModelInfoClub.OnChange, UpdateMe));
    }

    /// <param name="resultat">That player's clan, if the caller has it at hand.</param>
    /// <param name="after">What follows its closing.</param>
    public static void AfficherFicheJoueur(ResultatRechercheClub_InfoJoueur datas, ResultatRechercheClub? resultat, params Action[] after) =>
        Afficher(datas, resultat, ami: null, avecMessagerie: false, after);

    /// <summary>A friend may be challenged, whatever their clan.</summary>
    public static void AfficherFicheJoueur(
        ResultatRechercheClub_InfoJoueur datas, ResultatRechercheClub? resultat, ModelAmi ami, params Action[] after) =>
        Afficher(datas, resultat, ami, avecMessagerie: false, after);

    public static void AfficherMonProfil() =>
        Afficher(new() { no_joueur = ModelJoueur.IDJoueur }, resultat: null, ami: null, avecMessagerie: true, after: []);

    public static void CloseFicheJoueur()
    {
        InMessagerie = false;
        CloseFiche();
    }

    /// <summary>Closes it and all that it was opened from.</summary>
    public static void CloseFicheJoueurToClan()
    {
        if (instance is not { } fiche) return;

        fiche.OnClose.Clear();
        if (fiche.opened) fiche.FermerPuis(CloseAndEraseAllFiches);
        else CloseAndEraseAllFiches();
        HomeClanSprite.RattachFagnon();
    }

    protected override void Remplir()
    {
        GestionDesOnglets();
        MiseAJourAffichage(full: false);
        datas.GetInfosJoueur(MajDatas);
    }

    protected override void Quitter() => CloseFicheJoueur();

    protected override void Disparition() => HomeHeader.MajHeaderNom();

    private static void Afficher(
        ResultatRechercheClub_InfoJoueur datas, ResultatRechercheClub? resultat, ModelAmi? ami, bool avecMessagerie, Action[] after) =>
        Ouvrir(fiche =>
        {
            fiche.poto = ami;
            fiche.resultatClub_RRC = resultat;
            fiche.OnClose.AddRange(after);
            if (fiche.opened) return;

            fiche.datas = datas;
            fiche.onglets.Active = avecMessagerie;
        });

    private void MajDatas()
    {
        if (!IsDestroyed && opened && datas.HasInfos) MiseAJourAffichage(full: true);
    }

    // An invitation is accepted on the other tab of the player's own profile, which must then name the clan.
    private void UpdateMe()
    {
        if (opened && onglets.Active && ModelInfoClub.GetMoi() is not null)
        {
            datas = new() { no_joueur = ModelJoueur.IDJoueur };
            datas.GetInfosJoueur(MajDatas);
        }
        else MajDatas();
    }

    private void MiseAJourAffichage(bool full)
    {
        Titre = string.IsNullOrEmpty(datas.nom) ? Textes.Profil : datas.nom;
        Loader.Active = !full;
        carte.Active = full;
        if (full) carte.Montrer(datas);
        MajBoutons(full);
    }

    private void ReshowFiche() => Revenir(retour);

    // The clan's sheet takes the place of this one, and of any that waited behind it.
    private void ClickButtonClub()
    {
        var club = resultatClub_RRC ?? new() { no_club = datas.club_no, ClubIA = datas.JoueurIA };
        HomeClanSprite.RattachFagnon();
        OnClose.Clear();
        FermerPuis(() =>
        {
            CloseAndEraseAllNoOverlayStop();
            GestionFicheClub.Consulter(club, HomeClanSprite.ReinitFagnon, static () => HomeClanSprite.AffCreerClubParent(true));
        });
    }
}
