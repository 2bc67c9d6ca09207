/*
 * Shows what is about to be bought, be it a pot, flowers or cards, and runs the purchase action
 * when the player confirms. The public overloads go through Afficher, which opens the sheet,
 * copies the texts from the request, clears what an earlier display left and then fills the
 * showcase. Remplir arms the button and the first click disarms it. AMiChemin runs the request's
 * close action and arranges the promotion's return.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>What the confirmation says, and what its button does.</summary>
/// <param name="ActionClose">Follows the closing, unless flowers are flying.</param>
public sealed record Confirmation(
    string Titre, string Texte, string Bouton, Action ActionAchat, Action? ActionClose = null, Teinte Couleur = Teinte.Vert);

/// <summary>Asks before gems or flowers are spent. Its button works once for each opening.</summary>
public sealed partial class GestionFichePrepopupAchat : Fiche<GestionFichePrepopupAchat>
{
    private const int cartesMax = 5;

    private readonly Element vitrine = Disposition.Zone(Theme.LargeurContenu, 400);
    private readonly Label TxtTexte = Typo.Brun(taille: Theme.TexteTitre).De(Theme.LargeurContenu, 64);
    private readonly Column ParentPots = new(Theme.Ecart, "contenu");
    private readonly Bouton bouton;
    private readonly List<FaceDeCarte> FondCarte = [];
    private Confirmation? demande;
    private ModelCarteDuJour? datasCarte;
    private ModelOffreFleur? datasFleur;
    /// <summary>
    /// False from the first click until Remplir runs again, so a second click cannot start the
    /// purchase twice.
    /// </summary>
    private bool CanClik;

    public GestionFichePrepopupAchat()
    {
        bouton = new("", Teinte.Vert, ClickBoutonAchat, largeur: 480, Theme.HauteurGrandBouton) { Name = "confirmer" };
        var scene = Cadres.Panneau(Theme.LargeurContenu, 440).Avec(Cadres.Halo(0, Palette.HaloMauve).De(800, 420), vitrine);
        Corps.Avec(scene, TxtTexte, ParentPots, bouton);
    }

    /// <summary>The promotion's sheet stepped aside, and comes back after this one.</summary>
    public static bool ReshowPromo { get; set; }

    public static void AfficherFichePrepopUpAchat(Confirmation demande, ModelOffrePot pot) =>
        Afficher(demande, fiche => fiche.MontrerLePot(pot));

    public static void AfficherFichePrepopUpAchat(Confirmation demande, ModelOffreFleur fleurs, int IDOffreFleur) =>
        Afficher(demande, fiche =>
    {
        fiche.datasFleur = fleurs;
        fiche.vitrine.Add(Icones.Creer(HomeBoutiqueSprite.helperDroplets(IDOffreFleur + 1), 400).Flotter());
    });

    public static void AfficherFichePrepopUpAchat(Confirmation demande, ModelCarteDuJour carte) =>
        Afficher(demande, fiche => fiche.MontrerLesCartes(carte));

    protected override void Remplir() => CanClik = true;

    protected override void AMiChemin()
    {
        // Runs before ReshowPromo is read, so a close action that sets the flag still brings the
        // promotion back.
        demande?.ActionClose?.Invoke();
        if (ReshowPromo) OnClose.Add(FichePromo.reshow);
        ReshowPromo = false;
    }

    private static void Afficher(Confirmation demande, Action<GestionFichePrepopupAchat> montrer) => Ouvrir(fiche =>
    {
        fiche.demande = demande;
        fiche.Titre = demande.Titre;
        fiche.TxtTexte.Text = demande.Texte;
        // MontrerLePot hides this text and shows ParentPots, so both are put back before montrer
        // runs; clearing after it would wipe the new content.
        fiche.TxtTexte.Active = true;
        fiche.bouton.Texte = demande.Bouton;
        fiche.bouton.Teinte = demande.Couleur;
        fiche.ParentPots.Active = false;
        fiche.FondCarte.Clear();
        fiche.vitrine.Vider();
        montrer(fiche);
    });

    private void ClickBoutonAchat()
    {
        if (!CanClik) return;

        CanClik = false;
        demande?.ActionAchat();
    }

    /// <summary>A hand of cards, the first in front.</summary>
    private void MontrerLesCartes(ModelCarteDuJour carte)
    {
        datasCarte = carte;
        var nombre = Math.Min(carte.quantite, cartesMax);
        // Counts down so that card 0 is added last and lies on top; inserting each face at the
        // head still leaves FondCarte in card order.
        for (var i = nombre - 1; i >= 0; i--)
        {
            // Distance from the middle of the hand: with five cards, card 0 gets 2, card 2 gets 0
            // and card 4 gets -2. Card 0 is thus turned by -14 and set at x 168, y -16, while the
            // middle one stays upright at x 0, y 8.
            var ecart = (nombre - 1) / 2f - i;
            var face = new FaceDeCarte(240) { AvecCout = false, AvecNiveau = false, Rotation = -7 * ecart };
            vitrine.Add(face.Montrer(carte.no_carte, carte.type_carte == TypeCarte.CHAMPIGNON)
                .A(Align.Center, 84 * ecart, 8 - 6 * ecart * ecart));
            FondCarte.Insert(0, face);
        }
    }

    private void MontrerLePot(ModelOffrePot offre)
    {
        var pot = ParamsJeu.GetInfoPot(ModelJoueur.arene, offre.typePot);
        // A range appears only when the upper bound is the larger: 10 and 20 give the text for 10,
        // a dash and 20, while 10 and 10 give just the first part.
        var fleurs = Mots.Fois(pot.dropletsMin) + (pot.dropletsMax > pot.dropletsMin ? $"-{Typo.Nombre(pot.dropletsMax)}" : "");
        List<Tuile> tuiles = [new(Icones.Cartes, Textes.PageCartes, Mots.Fois(pot.nbCartes))];
        if (pot.dropletsMin > 0 || pot.dropletsMax > 0) tuiles.Add(new Tuile(Icones.Fleur, Textes.BoutiqueFleurs, fleurs));
        // When nbChampi is above 0, its tile takes the place of the rare and legendary ones.
        if (pot.nbChampi > 0) tuiles.Add(Garantie(TypeCarte.CHAMPIGNON, pot.nbChampi));
        else tuiles.AddRange(Garantie(TypeCarte.RARE, pot.nbRare), Garantie(TypeCarte.LEGENDARY, pot.nbLegend));

        vitrine.Add(new PotEnVitrine(400).Montrer(offre.typePot));
        ParentPots.Vider();
        ParentPots.Avec(Typo.Doux(Textes.Contient, Theme.TexteCorps)).Active = true;
        foreach (var paire in tuiles.Chunk(2)) ParentPots.Add(new Row(Theme.Ecart).Avec(paire));
        TxtTexte.Active = false;

        static Tuile Garantie(TypeCarte rarete, int nombre) =>
            new(HelperImagesFruits.GetFondCarte(rarete), Mots.Rarete(rarete), Mots.Fois(nombre));
    }
}
