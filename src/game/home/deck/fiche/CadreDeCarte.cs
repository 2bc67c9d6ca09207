/*
 * Lays out a card's sheet and fills it for one card at a time. Remplir is the entry: it stores the
 * card and its rights, has EcrireLesLignes build the rows, then ModeNormal set the showcase and
 * those rows, and last decides which buttons appear. The showcase receives ModeAmical and
 * ModeNormal as callbacks and can switch between the two afterwards. Both reuse the rows of the
 * last fill, so carteActu and infos_fruits have to belong together.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Deck;

/// <summary>What is read on a card's sheet: its showcase, its numbers or its description, and its buttons.</summary>
internal sealed class CadreDeCarte : Element
{
    /// <summary>
    /// The minimum height of the well is for fruits, whose description takes the place of the rows
    /// inside it.
    /// </summary>
    private const float large = Theme.LargeurContenu, marge = 18, ecart = 12, hauteurDuPuitsMin = 260;

    private readonly CadreDeFiche cadre = new();
    private readonly VitrineDeCarte vitrine;
    private readonly Image puits = Cadres.CreuxCreme(large, 0);
    private readonly Grid container_infos_fruits = new Grid(2, ecart).A(Align.Top, 0, -marge);
    private readonly Label TexteDescriptionDuFruit = Typo.Brun(taille: Theme.TexteBouton);
    private readonly Label txt_desc_champi = Typo.Brun().Paragraphe(large - 2 * marge);
    private readonly Label TexteXPSurUpgrade = Typo.Brun(taille: Theme.TexteNom).SurUneLigne(400);
    private readonly Element pied = Disposition.Zone(large, 88), InfoUpgrade;
    private readonly Row boutons = new(Theme.Ecart);
    private readonly Bouton BoutonSwapDesc, BoutonUse;
    /// <summary>
    /// Empty until the first Remplir, and replaced as a whole by each one.
    /// </summary>
    private List<ItemInfoFruit> infos_fruits = [];
    /// <summary>
    /// Null until Remplir has run; AuNiveau and ModeNormal rely on it.
    /// </summary>
    private ModelFruitJoueur carteActu = null!;
    /// <summary>
    /// True only if the caller presents the card as the player's and it has been discovered.
    /// </summary>
    private bool aMoi;

    public CadreDeCarte(Action fermer, Action utiliser, Action ameliorer) : base("cadre-de-carte")
    {
        vitrine = new(ModeAmical, ModeNormal);
        BoutonSwapDesc = Bouton.Carre("icones/retourner", Teinte.Violet, SwapDesc, 88).CentreSur(Align.Left, 44);
        BoutonUse = new(Textes.FicheUtiliser, Teinte.Bleu, utiliser, 440, Theme.HauteurGrandBouton);
        BoutonUpgrade = new("", Teinte.Vert, ameliorer, 440, Theme.HauteurGrandBouton) { Name = "ameliorer" };
        InfoUpgrade = new Column { Typo.Doux(Textes.TuGagnes).SurUneLigne(400), TexteXPSurUpgrade };
        cadre.Corps.Spacing = Theme.Ecart;
        cadre.Corps.Avec(
            vitrine,
            txt_desc_champi,
            puits.Avec(container_infos_fruits, TexteDescriptionDuFruit),
            pied.Avec(BoutonSwapDesc, InfoUpgrade),
            boutons.Avec(BoutonUse, BoutonUpgrade));
        Add(cadre.Avec(Bouton.Fermer(fermer).CentreSur(Align.TopRight, -30, -30)));
    }

    public Bouton BoutonUpgrade { get; }

    public CarteDeckFruit Carte => vitrine.Carte;

    /// <summary>The card is the player's, and has the copies it needs; flowers do not count.</summary>
    public bool upgradableStatus { get; private set; }

    /// <summary>The rows that the next level changes.</summary>
    public IEnumerable<InfoFruit> Gains => infos_fruits.Select(item => item.InfoFruit).Where(info => info.IsUpgradable);

    public void Remplir(ModelFruitJoueur carte, bool carteJoueur)
    {
        var suite = Amelioration.De(carte);
        var champi = carte.isChampi();
        // These three fields come first, since EcrireLesLignes and ModeNormal read them.
        carteActu = carte;
        aMoi = carteJoueur && !carte.a_decouvrir;
        upgradableStatus = aMoi && carte.carte > 0 && suite.AssezDeCopies;

        cadre.Titre = carte.nom;
        vitrine.Presenter(carte);
        TexteDescriptionDuFruit.Text = carte.description;
        // A fruit has no modelChampi and gets an empty text, on a label that the next line hides.
        txt_desc_champi.Text = carte.modelChampi?.paramPouvoir.description_champi ?? "";
        txt_desc_champi.Active = champi;
        // Before ModeNormal, which goes through the new rows.
        EcrireLesLignes();
        ModeNormal();

        BoutonUse.Active = aMoi && !ModelDecksJoueur.IsInDeck(carte);
        // Stays visible while copies are lacking, only grey; it disappears at the top level or
        // when the card is not the player's.
        BoutonUpgrade.Active = aMoi && !suite.AuSommet;
        BoutonUpgrade.Teinte = upgradableStatus ? Teinte.Vert : Teinte.Gris;
        BoutonUpgrade.Texte = suite.SurBouton(Textes.FicheAmeliorer);
        BoutonUpgrade.Dessus.Look.Grey = upgradableStatus ? 0 : 1;
        boutons.Active = BoutonUse.Active || BoutonUpgrade.Active;

        TexteXPSurUpgrade.Text = $"{Textes.GainXp.Avec("xp", suite.Palier.xp)} {Icones.DansLeTexte(Icones.Xp)}";
        // Two buttons of equal width share the row, so the centre of the right one lies half a
        // button and half a gap from the middle. The gain is moved there to stand over the upgrade
        // button, and returns to 0 when that is alone.
        InfoUpgrade.X = BoutonUse.Active ? (BoutonUse.Width + Theme.Ecart) / 2 : 0;
        InfoUpgrade.Active = upgradableStatus;
        // A champi shows its description permanently above the rows, so there is nothing to swap.
        BoutonSwapDesc.Active = !champi;
        pied.Active = InfoUpgrade.Active || BoutonSwapDesc.Active;
    }

    public void CloseInfobulles() => infos_fruits.ForEach(item => item.HideInfo());

    private void EcrireLesLignes()
    {
        var actuel = AuNiveau(carteActu.niv);
        // Null unless the upgrade is possible, so that rows are compared with the next level only
        // then: a card at level 3 is set against level 4.
        var suivant = upgradableStatus ? AuNiveau(carteActu.niv + 1) : null;
        var infos = actuel.modelChampi is { } champi
            ? HelperInfosFruits.GetInfosChampi(champi, suivant?.modelChampi)
            : HelperInfosFruits.GetInfosFruit(actuel.modelFruit!, suivant?.modelFruit);

        infos_fruits = [.. infos.Select(info => new ItemInfoFruit().Init(info))];
        container_infos_fruits.Vider();
        // No row or one gives a single column, two or more give two.
        container_infos_fruits.Avec([.. infos_fruits]).Columns = Math.Clamp(infos.Length, 1, 2);
        container_infos_fruits.Active = true;
        // Rows 200 high need 200 + 2 × 18 = 236: a champi gets 236, a fruit is raised to 260.
        puits.Height = Math.Max(container_infos_fruits.Height + 2 * marge, actuel.isChampi() ? 0 : hauteurDuPuitsMin);
        // Sized after the well, whose height it uses. Hiding it makes each newly filled card start
        // with its numbers, even if the last one was left on its description.
        TexteDescriptionDuFruit.Dans(large - 4 * marge, puits.Height - 2 * marge).Active = false;
    }

    private void SwapDesc()
    {
        // The second line reads the value just set here, so exactly one of the two is visible.
        TexteDescriptionDuFruit.Active = container_infos_fruits.Active;
        container_infos_fruits.Active = !TexteDescriptionDuFruit.Active;
    }

    private void ModeAmical()
    {
        // No rows means there may be no card yet, and AuNiveau could not run.
        if (infos_fruits.Count == 0) return;

        // Shows the same card at the level ParamsJeu gives for this mode; carteActu stays
        // unchanged, so ModeNormal can bring it back.
        vitrine.Montrer(AuNiveau(ParamsJeu.GetNivAmical()), avecJauge: false, avecSuivant: false);
        infos_fruits.ForEach(item => item.ModeAmical());
    }

    private void ModeNormal()
    {
        // At niv_max_fruit there is no next level left to show.
        vitrine.Montrer(carteActu, avecJauge: aMoi, avecSuivant: carteActu.niv < ParamsJeu.niv_max_fruit);
        infos_fruits.ForEach(item => item.ModeNormal());
    }

    /// <summary>
    /// Takes over only the id and the kind; the level is the one asked for, not the player's.
    /// </summary>
    private ModelFruitJoueur AuNiveau(int niveau) => FicheInfosFruit.Exemplaire(carteActu.id, carteActu.isChampi(), niveau);
}
