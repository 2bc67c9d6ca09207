/*
 * Shows the clan's star pot with its level, gauge and countdown, and ranks the members by the
 * stars they brought. AfficherFicheInfosPots keeps the clan and opens the sheet with a waiting
 * list; AfficherInfos has to be called afterwards to fill it, and does nothing if the sheet is
 * closed. InitialiserPopUp reads the pot from the static fields of ModelInfoClub and builds
 * itemsTries, from which Ecrire fills the rows. Sorting and display both use ItemInfoPot.Etoiles,
 * so the order matches the figures.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>How full the clan's pot is, or was last weekend, and who brought the stars.</summary>
public sealed class GestionFicheInfosPots : Fiche<GestionFicheInfosPots>
{
    /// <summary>
    /// In seconds: 7 * 86400 = 604800.
    /// </summary>
    private const int week = 7 * 86400;
    private const float gauche = 270, largeurTextes = 590;

    private readonly Label TxtPotDeClub = Typo.Blanc(taille: Theme.TexteSection).SurUneLigne(largeurTextes);
    private readonly Label TxtTemps = Typo.Lilas(taille: Theme.TexteCorps).SurUneLigne(largeurTextes);
    private readonly Label TxtResultats = Typo.Brun(taille: Theme.TexteNom).SurUneLigne(Theme.LargeurContenu);
    private readonly Label TxtTotalCollect = Typo.Doux().SurUneLigne(Theme.LargeurContenu);
    private readonly Jauge RemplissageJauge = new(largeurTextes - 40, Jauge.Or, Icones.Etoile);
    private readonly ListeRecyclee<ItemInfoPot> liste;
    private ResultatRechercheClub? _club;
    /// <summary>
    /// The members in the order shown: row i is itemsTries[i], so it must be set before the list is
    /// told its length.
    /// </summary>
    private ResultatRechercheClub_InfoJoueur[] itemsTries = [];

    public GestionFicheInfosPots() : base(Textes.CoffreTitre)
    {
        liste = new(() => new() { Clicked = Ecarter, ClickedBack = () => Revenir() }, Ecrire);
        Corps.Avec(
            Cadres.Panneau(Theme.LargeurContenu, 280).Avec(
                Cadres.Halo(280, Palette.HaloMauve).CentreSur(Align.Left, 150),
                Icones.Creer(ZoneDuPot.Pot, 220).CentreSur(Align.Left, 150, 4),
                TxtPotDeClub.A(Align.Left, gauche, 74),
                RemplissageJauge.A(Align.Left, gauche + 28),
                TxtTemps.A(Align.Left, gauche, -68)),
            new Column { TxtResultats, TxtTotalCollect },
            liste.De(Theme.LargeurContenu, 6.4f * Theme.PasDeLigne));
    }

    /// <summary>Opens it, waiting for <see cref="AfficherInfos"/>.</summary>
    public static void AfficherFicheInfosPots(ResultatRechercheClub club) => Ouvrir(fiche => fiche._club = club);

    public static void AfficherInfos()
    {
        if (isOpened) instance!.InitialiserPopUp();
    }

    protected override void Remplir() => liste.Attendre();

    private void InitialiserPopUp()
    {
        var weekEnd = ModelInfoClub.mode_weekend;
        // Outside the weekend the last one's figures are wanted, so they are fetched before any of
        // the fields below is read.
        if (!weekEnd) ModelInfoClub.RecupInfoPotLastWeekend();

        TxtPotDeClub.Text = $"{Textes.PotDeClan} {Typo.Colorer(ZoneDuPot.Niveau(ModelInfoClub.clubs_pot_level), Palette.Accent)}";
        TxtResultats.Text = weekEnd ? Textes.CoffreRecolteEnCours : Textes.CoffreDerniereRecolte;
        TxtTotalCollect.Text = Textes.CoffreEtoiles.Avec("nb", ModelInfoClub.clubs_pot_somme);
        RemplissageJauge.Montrer(ModelInfoClub.clubs_pot_current, ModelInfoClub.clubs_pot_target);
        // Comes after Montrer to have the last word: a pot without stars shows an empty gauge.
        if (ModelInfoClub.clubs_pot_current == 0) RemplissageJauge.Part = 0;

        var debut = ModelInfoClub.clubs_pot_debut;
        // During the weekend the countdown runs to the pot's end. Otherwise it runs to the next
        // start: clubs_pot_debut if that is still ahead, or one week later if it has passed, so a
        // past start of 1000000 gives 1604800.
        var echeance = weekEnd ? ModelInfoClub.clubs_pot_fin : ModelPrincipal.GetTempsRestantTo(debut) > 0 ? debut : debut + week;
        var mots = weekEnd ? Textes.CoffreSeRemplitEncore : Textes.CoffreProchainDans;
        TxtTemps.Decompter(echeance, reste => $"{mots} {Typo.Colorer(Texte.ToTimeMinSec(reste), Palette.Accent)}");

        var membres = _club?.joueurs ?? [];
        // Only those who were in the clan for that weekend are kept. The sort is stable, so
        // members with equal stars stay in the order received, and the clan's own list is not
        // reordered.
        itemsTries = [.. membres.Where(static j => ModelInfoClub.WasJoueurInClanForWE(j.no_joueur)).OrderByDescending(ItemInfoPot.Etoiles)];
        liste.Montrer(itemsTries.Length, Textes.PotSansParticipant);
        liste.Aller(0);
    }

    private void Ecrire(ItemInfoPot ligne, int i)
    {
        // The place in the ranking, 1 for the most stars.
        ligne.ID = i + 1;
        ligne.datas = itemsTries[i];
        ligne.Resultat = _club;
        ligne.GenereItem();
    }
}

/// <summary>A member, with the stars brought to the pot in place of cups.</summary>
public sealed class ItemInfoPot : LigneDeMembre
{
    /// <summary>
    /// The base row's cup counter is reused: the star replaces its icon here, and
    /// AfficherDonneesSupplementaires puts the stars in its value.
    /// </summary>
    public ItemInfoPot() => Coupes.Icone.Source = Icones.Etoile;

    /// <summary>None for one who has left meanwhile.</summary>
    public static int Etoiles(ResultatRechercheClub_InfoJoueur membre) => ModelInfoClub.GetJoueurByID(membre.no_joueur)?.pot_club_etoile ?? 0;

    protected override void AfficherDonneesSupplementaires(ResultatRechercheClub_InfoJoueur membre) => Coupes.Valeur = Etoiles(membre);
}
