/*
 * Shows one clan in two passes: first what the caller already holds, then the full details once
 * they have come. AfficherClub stores the clan in _club, Consulter also asks for its details, and
 * AfficherInfos redraws in full or closes the sheet when there are none. MiseAjourDatas writes the
 * labels and the list, then leaves the buttons to ManageBoutons, which can also be run alone. For
 * another sheet this one steps aside with CacherClubLeft and comes back with ReshowClub, so it
 * keeps its clan and its closing actions in between.
 */
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>One clan and its members. It is where a player joins a clan, and leaves their own.</summary>
public sealed partial class GestionFicheClub : Fiche<GestionFicheClub>
{
    /// <summary>A clan this large takes nobody else, whatever the server allows.</summary>
    public const int MembresMax = 50;

    /// <summary>
    /// Four and a half rows, so a longer list shows a cut row at its lower edge.
    /// </summary>
    private const float largeurDuTexte = 660, hauteurDeLaListe = 4.5f * Theme.PasDeLigne;

    private readonly FagnonSurPlaque fagnon = new(160);
    private readonly Label nom = Typo.Brun(taille: Theme.TexteSection).SurUneLigne(largeurDuTexte).AGauche().Brut();
    private readonly Label description = Typo.Doux(taille: Theme.TexteCorps).Dans(largeurDuTexte, 100).AGauche().Brut();
    private readonly Tuile score = new(Icones.Coupe, Textes.InfoClanScore), admission = new(Icones.Cadenas, Textes.InfoClanAdmission);
    private readonly Tuile coupesRequises = new("icones/classement", Textes.InfoClanCoupes), pays = new("icones/langue", Textes.ClanPays);
    private readonly Label membres = Typo.Brun(taille: Theme.TexteNom).ADroite();
    private readonly ListeRecyclee<Item_Joueur> liste;
    private readonly Bouton BoutonRejoindre, BoutonQuitter, BoutonInviter;

    private ResultatRechercheClub _club = new();
    /// <summary>
    /// Read once from HomeClanSprite.InClan in Remplir and kept for later redraws. When true, the
    /// clan's name goes into the title, its label is hidden and the button to leave stays off.
    /// </summary>
    private bool isNotClanPopUp;

    public GestionFicheClub()
    {
        // A click on a member steps this sheet aside, and ClickedBack brings it back.
        liste = new(() => new() { Clicked = CacherClubLeft, ClickedBack = ReshowClub }, EcrireMembre);
        BoutonRejoindre = new("", Teinte.Vert, CallDemandeRejoindre, 680);
        BoutonQuitter = new(Textes.QuitterClan, Teinte.Rouge, CallQuitter);
        BoutonInviter = new(Textes.Inviter, Teinte.Vert, ActionsClub.InviterUnAmiShare) { Icone = "icones/amis" };
        // The button scrolls with the rows: it sits half a row above the bottom of the content, in
        // the extra row that ManageItemsClubsJoueur adds for it.
        liste.Vue.Content.Add(BoutonInviter.CentreSur(Align.Bottom, 0, Theme.PasDeLigne / 2));
        Corps.Avec(
            Disposition.Zone(Theme.LargeurContenu, 170).Avec(
                fagnon.A(Align.Left, 20),
                new Column { nom, description }.A(Align.Left, 210)),
            new Grid(columns: 2, Theme.Ecart) { score, admission, coupesRequises, pays },
            Disposition.Zone(Theme.LargeurContenu - 16, 36).Avec(
                Typo.Brun(Textes.RechercheMembres, Theme.TexteNom).A(Align.Left),
                membres.A(Align.Right)),
            liste.De(Theme.LargeurContenu, hauteurDeLaListe),
            Disposition.Zone(Theme.LargeurContenu, Theme.HauteurBouton).Avec(
                new Row(Theme.GrandEcart) { HomeClanSprite.CreerOutilsDuChef(), BoutonRejoindre, BoutonQuitter }));
    }

    protected override float AvantDEntrer => 0;

    private bool EstMonClub => _club.no_club == ModelJoueur.no_clan;

    /// <summary>Opens on what is known of the clan. The caller asks for the rest, with <see cref="AfficherInfos"/> as its completion.</summary>
    /// <param name="after">What follows its closing.</param>
    public static void AfficherClub(ResultatRechercheClub club, params Action[] after) => Ouvrir(fiche =>
    {
        // Added to the list, not put in its place: actions already waiting there are kept.
        fiche.OnClose.AddRange(after);
        fiche._club = club;
        // A sheet already open must drop the former clan's details at once. For one still to be
        // filled, Remplir makes the same call.
        if (fiche.opened) fiche.MiseAjourDatas(full: false);
    });

    /// <summary>Opens on a clan and asks for its details.</summary>
    public static void Consulter(ResultatRechercheClub club, params Action[] after)
    {
        AfficherClub(club, after);
        club.GetInfosClub(() =>
        {
            // A late answer says nothing of the clan that has taken its place.
            if (instance?._club == club) AfficherInfos();
        });
    }

    public static void AfficherInfos()
    {
        if (instance is not { opened: true } fiche) return;

        // HasInfos is what tells success from failure. Still false once the answer is in, it means
        // that the clan could not be read, and the player is told that it is gone.
        if (fiche._club.HasInfos) fiche.MiseAjourDatas(full: true);
        else
        {
            AffichageInfos.AfficheMessage(Textes.ClanDisparu);
            CallCacherClub();
        }
    }

    public static void CallCacherClub() => CloseFiche();

    /// <summary>Steps aside for the message to the clan, which calls <see cref="DoReshowClub"/> in the end.</summary>
    public static void CloseForMessage()
    {
        const float miChemin = 0.1375f;

        if (instance is not { opened: true } fiche) return;

        // The sheet leaves first and the message opens a moment later. GestionFicheMessageClan
        // itself queues the return to this sheet.
        fiche.CacherClubLeft();
        fiche.After(miChemin, static () =>
        {
            // What was queued behind a player's sheet is dropped, so that it cannot run when that
            // sheet closes.
            GestionFicheJoueur.instance?.OnClose.Clear();
            GestionFicheMessageClan.AfficherFicheMessageClan();
        });
    }

    public static void DoReshowClub() => instance?.ReshowClub();

    protected override void Remplir()
    {
        // Comes first, because MiseAjourDatas and the test on the banner below both depend on it.
        isNotClanPopUp = !HomeClanSprite.InClan;
        HomeClanSprite.DoShowEditClub(EstMonClub);
        if (!isNotClanPopUp) HomeClanSprite.DetachFagnon();
        HomeClanSprite.AffCreerClubParent(false);
        MiseAjourDatas(full: false);
    }

    protected override void Depart() => HomeClanSprite.DoShowEditClub(false);

    protected override void AMiChemin()
    {
        // Reattaches the banner that Remplir may have detached. There is no test on isNotClanPopUp
        // here, so RattachFagnon is also called when nothing was detached.
        GestionFicheJoueur.instance?.OnClose.Clear();
        HomeClanSprite.RattachFagnon();
    }

    private void CacherClubLeft()
    {
        Ecarter();
        HomeClanSprite.DoShowEditClub(false);
    }

    private void ReshowClub()
    {
        Revenir();
        // Unlike in CacherClubLeft the value is worked out again, since the player's clan may have
        // changed while the sheet was aside.
        HomeClanSprite.DoShowEditClub(opened && EstMonClub);
    }

    /// <summary>
    /// With full false, the details are blanked and the list waits, so nothing of a former clan
    /// stays in view before the answer.
    /// </summary>
    private void MiseAjourDatas(bool full)
    {
        // The name appears once: in the title for a player without a clan, otherwise in its own
        // label. An empty name leaves the general title.
        Titre = isNotClanPopUp && !string.IsNullOrEmpty(_club.nom) ? _club.nom : Textes.InfoClan;
        nom.Text = _club.nom ?? "";
        nom.Active = !isNotClanPopUp;
        fagnon.Montrer(_club.logo_fond, _club.logo_icone, monClan: EstMonClub);
        if (!isNotClanPopUp) HomeClanSprite.ChangeFagnon(_club.logo_fond, _club.logo_icone);
        HomeClanSprite.ChangerNomClub(nom.Text);

        description.Text = full ? _club.description ?? "" : "";
        description.Active = description.Text != "";
        score.Valeur.Text = full ? Typo.Nombre(_club.coupe_somme) : "";
        admission.Valeur.Text = full ? ModelTexte.GetTexte(ModelTexte.ClubTexte_Etat[(int)_club.type]) : "";
        coupesRequises.Valeur.Text = full ? Typo.Nombre(_club.coupe_min) : "";
        // A code that matches no country reads as all countries.
        pays.Valeur.Text = full ? ModelPays.GetByIso2(_club.iso_pays)?.NomPays ?? Textes.TousPays : "";
        // The limit written here comes from the game's parameters, while the buttons go by
        // MembresMax.
        membres.Text = full ? $"{Typo.Nombre(_club.nombre_de_membre)}/{Typo.Nombre(ParamsJeu.taille_max_club)}" : "";
        if (full) ManageItemsClubsJoueur();
        else liste.Attendre();
        ManageBoutons(hide: !full);
    }

    private void ManageItemsClubsJoueur()
    {
        // No member list counts as an empty one, so EcrireMembre is never asked for a row of it.
        var nombre = _club.joueurs?.Count ?? 0;
        liste.Aller(0);
        liste.Montrer(nombre);
        BoutonInviter.Active = EstMonClub && nombre < MembresMax;
        // Has to follow Montrer, as it adds to the height already set for the rows. With 12
        // members the content is 13 rows high.
        if (BoutonInviter.Active) liste.Vue.Content.Height += Theme.PasDeLigne;
    }

    private void EcrireMembre(Item_Joueur ligne, int i)
    {
        // Rows count from 0 and places from 1. The three values must be set before GenereItem,
        // which draws from them.
        ligne.ID = i + 1;
        ligne.datas = _club.joueurs![i];
        ligne.Resultat = _club;
        ligne.GenereItem();
    }

    private void ManageBoutons(bool hide)
    {
        var rejoindre = ModelTexte.GetTexte(ModelTexte.Clube_Etat_rejoindre_bouton[(int)_club.type]);
        var assezDeCoupes = ModelJoueur.coupe >= _club.coupe_min;
        // Both records must say that the player has no clan. A clan of 49 can be joined, one of 50
        // cannot, and a private one never shows the button.
        BoutonRejoindre.Active = !hide && ModelJoueur.no_clan <= 0 && ModelInfoClub.club_no == 0
            && _club is { nombre_de_membre: < MembresMax, type: not TypeDeClub.Prive };
        BoutonRejoindre.Teinte = assezDeCoupes ? Teinte.Vert : Teinte.Gris;
        // Too few cups only turn the button grey and add the number needed: with 900 cups for a
        // minimum of 1000 it can still be clicked, and the server's answer decides.
        BoutonRejoindre.Texte =
            assezDeCoupes ? rejoindre : Textes.RejoindreDesCoupes.Avec("bouton", rejoindre).Avec("nb", _club.coupe_min);
        BoutonQuitter.Active = !hide && _club.no_club == ModelInfoClub.club_no && !isNotClanPopUp;
    }
}
