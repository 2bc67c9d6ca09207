/*
 * Shows what one arena gives: cards per pot, the reward of a victory, and the limits on cards
 * asked for and given. The constructor lays out the parts with blank figures, and Remplir writes
 * those of datas into them. AfficherFicheArenes is the way in: it holds the road still, hands
 * datas over through Ouvrir and brings the road to that arena; Depart lets the road move again.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Home.Battle;

/// <summary>What an arena is worth: its pots, the flowers of a victory, the cards that may be asked for and given.</summary>
public sealed class GestionFicheArene : Fiche<GestionFicheArene>
{
    private const int secondesParHeure = 3600;

    private static readonly TypePot[] types =
    [
        TypePot.RARE_POT, TypePot.STARY_POT, TypePot.EARTHEN_POT, TypePot.GOLDEN_POT,
        TypePot.GIANT_POT, TypePot.LEGENDARY_POT, TypePot.GOLDEN_LEGENDARY_POT, TypePot.MUSHROOM_POT,
    ];

    /// <summary>
    /// Coffre adds a label here for each cell of the grid, and Remplir goes over them. A type
    /// listed twice in types would leave its first label blank.
    /// </summary>
    private readonly Dictionary<TypePot, Label> NumCartesCoffre = [];
    private readonly InfobulleCoffre infoBulle = new();
    private readonly Tuile DropletsNb = new(Icones.Fleur, Textes.FleursParVictoire, largeur: Theme.LargeurContenu);
    private readonly Quota demandes = new(Textes.AreneDemandes.Avec("nb", ParamsJeu.duree_demande_max / secondesParHeure));
    private readonly Quota dons = new(Textes.AreneDons);
    /// <summary>
    /// Null until the callback given to Ouvrir sets it, so the constructor must not read it. The
    /// pots' click handlers may, as they look it up only when clicked.
    /// </summary>
    private ParamArene datas = null!;

    public GestionFicheArene()
    {
        var coffres = new Grid(columns: 4, spacing: 4);
        foreach (var type in types) coffres.Add(Coffre(type));
        Corps.Avec(
            Cadres.CreuxCreme(Theme.LargeurContenu, 500).Avec(coffres),
            Section(Textes.RecompenseDeVictoire),
            DropletsNb,
            Section(Textes.DemandesEtDons),
            new Row(24) { demandes, dons });
        parentFiche.Add(infoBulle);
    }

    public static void AfficherFicheArenes(ParamArene datas)
    {
        // Both calls to the road do nothing when it has no instance.
        HomeCombatDefile.ManageScroller(false);
        Ouvrir(fiche => fiche.datas = datas);
        HomeCombatDefile.GotoArene(datas.num, smoothie: true);
    }

    public static void CallMajPopUpArenes() => instance?.Remplir();

    protected override void Remplir()
    {
        // Names are indexed by the arena's number itself, whereas the road's entries start at num
        // - 1.
        Titre = ModelTexte.GetTexte(ModelTexte.NOMS_ARENE[datas.num]);
        foreach (var (type, nombre) in NumCartesCoffre)
            nombre.Text = $"{Icones.DansLeTexte(Icones.Cartes)} x{Typo.Nombre(datas.GetDatasPot(type).nbCartes)}";
        DropletsNb.Valeur.Text = $"x{Typo.Nombre(datas.gain_victoire)}";

        // An entry may be null for a rarity; its limits then show as 0x.
        var communes = datas.infos_don[(int)TypeCarte.COMMON];
        var rares = datas.infos_don[(int)TypeCarte.RARE];
        demandes.Montrer(communes?.recu_max ?? 0, rares?.recu_max ?? 0);
        dons.Montrer(communes?.don_max ?? 0, rares?.don_max ?? 0);
    }

    protected override void Depart() => HomeCombatDefile.ManageScroller(true);

    private static Label Section(string titre) => Typo.Brun(titre, Theme.TexteNom).SurUneLigne(Theme.LargeurContenu);

    private Element Coffre(TypePot type)
    {
        var coffre = new Element(type.ToString()).De(212, 232);
        NumCartesCoffre[type] = Typo.Brun().SurUneLigne(200).A(Align.Bottom, 0, 4);
        return coffre.Avec(Icones.Creer(HelperImagesPots.GetSpriteImagePot(type), 180).A(Align.Top), NumCartesCoffre[type])
            .Cliquable(() => infoBulle.GenereretPlacerInfobulle(datas.GetDatasPot(type), coffre));
    }

    /// <summary>How many common cards, or how many rare ones.</summary>
    private sealed class Quota : Element
    {
        private readonly Label communes = Typo.Brun(taille: Theme.TexteNom), rares = Typo.Brun(taille: Theme.TexteNom);

        /// <summary>
        /// De comes first because Width and Height, read for the frame and the phrase, are the ones
        /// it sets.
        /// </summary>
        public Quota(string phrase) : base("quota") => this.De(436, 236).Avec(
            Cadres.Ligne(Width, Height),
            Typo.Doux(phrase, 30).Dans(Width - 48, 88).A(Align.Top, 0, -18),
            new Row(4) { communes, Carte(TypeCarte.COMMON), Typo.Doux(Textes.AreneOu).De(56, 40), rares, Carte(TypeCarte.RARE) }
                .A(Align.Bottom, 0, 30));

        public void Montrer(int nbCommunes, int nbRares)
        {
            communes.Text = $"{Typo.Nombre(nbCommunes)}x";
            rares.Text = $"{Typo.Nombre(nbRares)}x";
        }

        private static Image Carte(TypeCarte rarete) => Icones.Creer(HelperImagesFruits.GetFondCarte(rarete), 84);
    }
}
