/*
 * Builds the page once, in the constructor, then shows or hides its parts for each face. One
 * layer, sousLeBois, holds the chat, the results and the house, and another, surLeBois, holds the
 * banner, the title, the search panel and the form. Disposer reads the state kept by the other
 * methods, sets what is active and asks for a height of wood. The wood then glides there through
 * PoserLeBois, which moves the lower layer with it. The static methods act on the current instance
 * and do nothing without one.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

// What the page is made of, and which of its parts each face shows.
public sealed partial class HomeClanSprite
{
    private const float hauteurOnglets = 116, hauteurEnseigne = 212, hauteurBoutons = 120, gaucheDuTitre = 180, largeurDuTitre = 600;
    private const float hauteurBandeSky = hauteurBoutons + 44;
    /// <summary>
    /// Takes what the other button and the gap leave, so the pair fills the page's width exactly.
    /// </summary>
    private const float largeurDemande = 570, largeurDuel = Theme.LargeurPage - Theme.Ecart - largeurDemande;
    /// <summary>
    /// These follow the order of the captions given to ParentOngletChat.
    /// </summary>
    private const int ongletChat = 0, ongletRecherche = 1;

    private readonly Lambris bois = new();
    /// <summary>
    /// Leaving 116 free at the top puts its centre at -58, the resting Y from which
    /// LeverLeFormulaire counts.
    /// </summary>
    private readonly Element surLeBois = new Element("sur-le-bois").FillParent(top: hauteurOnglets);
    private readonly Element sousLeBois = new("sous-le-bois");
    private readonly Onglets ParentOngletChat, ParentOngletRecherche;

    private readonly Fagnon monFagnon = new(172);
    private readonly Label NomClub = Typo.Blanc(taille: Theme.TexteTitre).SurUneLigne(largeurDuTitre).AGauche().Brut();
    private readonly Label txtNombreMembresEnLigne = Typo.Blanc().SurUneLigne(largeurDuTitre - 40).AGauche();
    private readonly Element ParentBaseClan = Disposition.Zone(Theme.LargeurPage, hauteurEnseigne);
    private readonly ZoneDuPot zoneDuPot;

    private readonly Element ParentUnClan = new Element("un-clan").FillParent();
    private readonly BoutonDeDemande btnDemandeFruits = new(ClickOnBoutonDemanderFruits, largeurDemande, hauteurBoutons);
    private readonly Bouton btnDemandeDuel;
    private readonly GestionItemsChat chat = new();
    private readonly InputFieldClan InputFieldMaison = new();

    private readonly Image LoaderClan = Cadres.Creux(220, 220).Avec(Etats.Attente());
    private readonly Image TextClanLocked =
        Etats.Verrou(Textes.ClansVerrouilles.Avec("niv", ParamsJeu.niveau_deblocage_club)).A(Align.Center, 0, MaisonDuClan.Hauteur / 2);
    private readonly MaisonDuClan maison = new MaisonDuClan().A(Align.Bottom);
    /// <summary>
    /// The height last asked for, which bois.Height may still be gliding towards.
    /// </summary>
    private float hauteurVoulue;

    public HomeClanSprite() : base(Clan)
    {
        var largeur = Theme.LargeurPage + Theme.Ecart;
        ParentOngletChat = new([Textes.OngletClan, Textes.OngletRecherche], ChoisirOnglet, largeur);
        // Half the width, so that its single tab is as wide as one of the pair.
        ParentOngletRecherche = new([Textes.OngletRecherche], ChoisirOnglet, largeur / 2);
        btnDemandeDuel = new(Textes.DuelAmical, Teinte.Bleu, ClickOnBoutonDemanderDuel, largeurDuel, hauteurBoutons);
        btnDemandeDuel.Legende.FontSize = btnDemandeFruits.Legende.FontSize = Theme.TexteNom;
        btnDemandeDuel.Icone = "icones/page-combat";
        btnDemandeFruits.Icone = "icones/don";
        zoneDuPot = new(ClickRecolterPotWeekEnd);
        recherche = new(DoRecherche, AffichageCreationClub, AffichageAvancee, AffichageBase);
        // The form is given the page's own banner, so ReinitFagnon has to put the clan's back when
        // a foundation is given up.
        FormulaireParent = new(monFagnon, Appel_CreerClub, Appel_CloseFormulaire) { Active = false };
        LoaderClan.Name = "attente";
        LoaderClan.Active = false;
        LoaderClan.Add(FadeOnEnable.ApresUnMoment());

        ParentBaseClan.Avec(
            Icones.Creer(Pastille.Verte, 30).A(Align.Left, gaucheDuTitre, -34),
            txtNombreMembresEnLigne.A(Align.Left, gaucheDuTitre + 40, -32),
            Bouton.Carre("ui/icone-infos", Teinte.Bleu, OpenFicheClubClanOwner).CentreSur(Align.Right, -160),
            Bouton.Carre("icones/classement", Teinte.Violet, OpenFicheClubPotClanOwner).CentreSur(Align.Right, -48));
        surLeBois.Avec(
            Disposition.Zone(Theme.LargeurPage, hauteurEnseigne).A(Align.Top)
                .Avec(monFagnon.A(Align.Left), NomClub.A(Align.Left, gaucheDuTitre, 32)),
            ParentBaseClan.A(Align.Top),
            zoneDuPot.A(Align.Top, 0, -hauteurEnseigne),
            recherche.A(Align.Top),
            FormulaireParent.A(Align.Top));
        ParentUnClan.Avec(chat, CreerBoutonsSky().A(Align.Top), InputFieldMaison.A(Align.Bottom));
        sousLeBois.Avec(maison, ParentUnClan, resultats.FillParent(), TextClanLocked, LoaderClan);
        Zone.Avec(sousLeBois, surLeBois, ParentOngletChat.A(Align.Top, 0, -12), ParentOngletRecherche.A(Align.Top, 0, -12));

        // Needs FormulaireParent, whose description field it listens to, and must run once only,
        // since each call would add the handlers again.
        EcouterLesClaviers();
        // Gives the chat its first bounds, before any resize or keyboard event.
        PoserLeChat();
    }

    /// <summary>As far as the neighbouring pages.</summary>
    internal static float LargeurDuDecor => MenuViewSprite.Taille.X + MenuViewSprite.MARGINS_TOTAL * Theme.Unite;

    internal GestionItemsChat Chat => chat;

    /// <summary>Banner and title are the player's clan's again; none while the other clans are searched.</summary>
    public static void ReinitFagnon()
    {
        // Also true when there is no page, in which case the two calls below do nothing.
        var sansClan = instance is not { FaceDuClan: true };
        ChangeFagnon(sansClan ? 0 : ModelInfoClub.club_logo_fond, sansClan ? 0 : ModelInfoClub.club_logo_icone);
        ChangerNomClub(sansClan ? "" : ModelInfoClub.club_nom);
    }

    public static void ChangeFagnon(int fond, int icone) => instance?.monFagnon.UpdateFagnon(fond, icone);

    public static void ChangerNomClub(string? n) => instance?.NomClub.Text = n ?? "";

    /// <summary>A clan's sheet carries the banner: it leaves the page until <see cref="RattachFagnon"/>.</summary>
    public static void DetachFagnon()
    {
        // Without a clan the page keeps its banner, while RattachFagnon shows it again in either
        // case.
        if (InClan) instance?.monFagnon.Active = false;
    }

    public static void RattachFagnon() => instance?.monFagnon.Active = true;

    // On a band of shade, under whose edge the chat disappears.
    private Image CreerBoutonsSky() => new Image { Tint = Palette.VoileTresFin }.De(LargeurDuDecor, hauteurBandeSky).Avec(
        new Image { Tint = Palette.VoileTresFin }.De(LargeurDuDecor, 6).A(Align.Bottom),
        new Row(Theme.Ecart) { btnDemandeFruits, btnDemandeDuel });

    // With the page's ground, which is drawn from farther away than its content and reaches to its neighbours'.
    private void PoserLeDecor()
    {
        var largeur = LargeurDuDecor;
        // The tabs' height plus the zone's inset at the top: an OffsetMax.Y of -60 gives 176. The
        // band then reaches from the top of the screen to the foot of the tabs, the strip covers
        // its last 16, and the wood starts right below.
        var haut = hauteurOnglets - Zone.OffsetMax.Y;
        var bandeau = new Image { Tint = Palette.Violet }.De(largeur, haut).A(Align.Top);
        var filet = new Image("cadres/filet").De(largeur, 16).A(Align.Top, 0, 16 - haut);
        var decor = new Element("decor") { bois.De(largeur, 0).A(Align.Top, 0, -haut), bandeau, filet }.FillParent();
        Owner.Add(decor);
        // Added last, the decor would cover the content. Taking the content's index puts it just
        // behind.
        decor.SiblingIndex = Contenu.SiblingIndex;
    }

    // Behind a longer list, scraps of it would show between the rows.
    private void MontrerLaMaison() =>
        maison.Active = verrouillee || (resultats.Active && resultats.PlaceLibre >= MaisonDuClan.Hauteur);

    /// <summary>Shows the parts of the present face, and lets the wood down as far as they need.</summary>
    private void Disposer()
    {
        // At most one of membre and cherche is true, and neither while the clans are locked.
        var membre = FaceDuClan && !verrouillee;
        var cherche = !FaceDuClan && !verrouillee;
        TextClanLocked.Active = verrouillee;
        // A player with a clan keeps both tabs while searching, so that he can come back. Without
        // a clan he gets the single one.
        ParentOngletChat.Active = !verrouillee && ModelJoueur.no_clan > 0;
        ParentOngletChat.Choisi = membre ? ongletChat : ongletRecherche;
        ParentOngletRecherche.Active = cherche && !ParentOngletChat.Active;
        // Comes before the title's place and the wood's height, which read ParentBaseClan.Active
        // and zoneDuPot.Active.
        ParentUnClan.Active = ParentBaseClan.Active = zoneDuPot.Active = membre && clanPret && !formForModif;
        NomClub.Active = !formForModif && etatActuel != EtatHomeDeClan.Creer;
        recherche.Active = cherche;
        resultats.Active = cherche && etatActuel != EtatHomeDeClan.Creer;
        if (verrouillee) ChangerNomClub(Textes.LesClans);
        // Raised by 32 to leave room for the line of members online, or centred on the banner when
        // that line is hidden.
        NomClub.Y = ParentBaseClan.Active ? 32 : 0;
        // An edit leaves etatActuel on the clan, so it is passed as Creer to get the form's full
        // height.
        GestionSpriteRenderers(formForModif ? EtatHomeDeClan.Creer : etatActuel);
        MontrerLaMaison();
    }

    /// <summary>
    /// The clan's own face needs 212, plus the pot's zone when it is shown. The other faces have
    /// fixed heights.
    /// </summary>
    private void GestionSpriteRenderers(EtatHomeDeClan etat)
    {
        var hauteur = etat switch
        {
            EtatHomeDeClan.Creer => MenuViewSprite.Taille.Y,
            EtatHomeDeClan.Base => PanneauDeRecherche.HauteurBase,
            EtatHomeDeClan.RechercheAvancee => PanneauDeRecherche.HauteurAvancee,
            _ => hauteurEnseigne + (zoneDuPot.Active ? zoneDuPot.Height : 0),
        };
        // Disposer may run often. Without this test each call would start the glide anew.
        if (hauteur == hauteurVoulue) return;

        hauteurVoulue = hauteur;
        bois.KillTweens();
        // Starts from the present height, so a glide cut short goes on without a jump.
        Tween.Number(bois.Height, hauteur, etat == EtatHomeDeClan.RechercheAvancee ? 0.15f : 0.1f, PoserLeBois, owner: bois);
    }

    private void PoserLeBois(float hauteur)
    {
        bois.Height = hauteur;
        // The lower layer follows the wood no farther than the advanced search. Under a form the
        // wood goes on down to the page's height, and the layer would otherwise be squeezed to
        // nothing.
        sousLeBois.FillParent(top: hauteurOnglets + Math.Min(hauteur, PanneauDeRecherche.HauteurAvancee));
        // The room left under the results changes with the wood, so the house is judged again at
        // each step.
        MontrerLaMaison();
    }

    /// <summary>
    /// The chat's foot rests on the top of the message bar, whether the bar has grown or been
    /// lifted. It must therefore be called after either change, as Redimensionne and the steps of
    /// KBSize do. A bar 100 high lifted by 700 leaves 800 free at the bottom.
    /// </summary>
    private void PoserLeChat() =>
        chat.FillParent(bottom: InputFieldMaison.Y + InputFieldMaison.Height, top: hauteurBandeSky);
}
