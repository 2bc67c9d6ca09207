/*
 * Draws one participant of a match, mirrored by aGauche so that two instances can face each other.
 * The layout is built once and Montrer refills it for each match. It also keeps the participant,
 * which a click on the banner or names turns into a profile once the sheet has closed.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Social;

/// <summary>One player of a past match: banner, names and deck, drawn towards that player's edge.</summary>
public sealed class CoteDUnMatch : Element
{
    public const float Largeur = 412, Hauteur = 516;

    private const float carte = 98, ecart = 6, largeurDesNoms = 236;

    private readonly FagnonSurPlaque fagnon = new(84);
    private readonly Label nom = Typo.Blanc().SurUneLigne(largeurDesNoms).Brut();
    private readonly Label club = Typo.Doux().SurUneLigne(largeurDesNoms).Brut();
    private readonly CartesDUnDeck deck;

    private ParamsPartieJoueur? joueur;

    public CoteDUnMatch(Abs_Fiche fiche, bool aGauche, float avantLaCarte) : base(aGauche ? "j1" : "j2")
    {
        var bord = aGauche ? Align.Left : Align.Right;
        // Names start 88 inwards from the player's edge, which is a negative offset on the right.
        var x = aGauche ? 88 : -88;
        Size = new(Largeur, Hauteur);
        deck = new(fiche, carte, avantLaCarte);
        nom.En(aGauche ? Palette.MoiClair : Palette.LuiClair).Alignment = club.Alignment = bord;
        // The clickable zone is 324 wide (236 + 88) in a width of 412, so centring leaves 44 on
        // each side. Shifting it by -x / 2, that is 44 outwards, sets it flush with the player's
        // edge.
        this.Avec(
            new Element("profil") { fagnon.A(bord), nom.A(bord, x), club.A(bord, x, -20) }
                .De(largeurDesNoms + 88, 100)
                .CentreSur(Align.Top, -x / 2f, -50)
                .Cliquable(() => fiche.FermerPuis(AfficherProfil)),
            new Grid(columns: 4, ecart).Avec(deck.Fruits).A(Align.Top, 0, -116),
            new Row(ecart).Avec(deck.Champis).A(aGauche ? Align.BottomLeft : Align.BottomRight, 0, 12));
    }

    public void Montrer(ParamsPartieJoueur participant, bool avecNiveaux)
    {
        joueur = participant;
        nom.Text = participant.nom_joueur;
        club.Text = participant.nom_clan ?? "";
        // Without a clan the name is centred alone; otherwise it moves up 19 to leave room for the
        // clan below.
        nom.Y = club.Text == "" ? 0 : 19;
        fagnon.Montrer(participant.logo_fond, participant.logo_icone, monClan: participant.nom_clan == ModelInfoClub.club_nom);
        deck.Montrer(participant.deck, avecNiveaux);
    }

    private void AfficherProfil()
    {
        if (joueur is null) return;

        // A number of 0 or less gets its profile from the match's own data. Above 0 only the
        // number and the AI flag are passed, and the profile sheet asks for the rest.
        var profil = joueur.no_joueur <= 0
            ? ResultatRechercheClub_InfoJoueur.FromHistoriquePartieIA(joueur)
            : new() { no_joueur = joueur.no_joueur, JoueurIA = joueur.isIA };
        GestionFicheJoueur.AfficherFicheJoueur(profil, resultat: null);
    }
}
