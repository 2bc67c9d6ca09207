/*
 * Describes one tier of the championship over the home's arena list. AfficherFicheResumeSaison
 * locks the list's scroller, moves it to the tier and has Ecrire fill the sheet, and AMiChemin
 * gives the scroller back. Ecrire takes the remaining time from ModelJoueur, the cup reset from
 * ParamsChampionnat and the pot's contents from ParamsJeu. Promettre then adds one card for each
 * promised rarity.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>A tier of the championship: when the season ends, where the cups then go back to, and the pot that the tier earns.</summary>
public sealed class FicheSaison : Fiche<FicheSaison>
{
    /// <summary>
    /// A remaining time of 59 or less shows the text for an imminent end; 60 is the first that is
    /// written out.
    /// </summary>
    private const int derniereMinute = 59;

    private readonly Image pastille = Icones.Creer("", 280).CentreSur(Align.Left, 160);
    private readonly Label delai = Typo.Brun(taille: Theme.TexteNom).Dans(540, 130).A(Align.TopRight, -10, -10);
    private readonly Tuile retour = new Tuile(Icones.Coupe, Textes.CoupesRameneesA, largeur: 540).A(Align.BottomRight, -10, 14);
    private readonly Tuile fleurs = new Tuile(Icones.Fleur, Textes.Fleurs, largeur: 520).A(Align.TopRight, -30, -30);
    private readonly Tuile cartes = new Tuile(Icones.Cartes, Textes.PageCartes, largeur: 520).A(Align.TopRight, -30, -156);
    private readonly Row raretes = new Row(20).A(Align.Bottom, 0, 30);

    public FicheSaison()
    {
        var pot = Icones.Creer(HelperImagesPots.GetSpriteImagePot(TypePot.CHAMPION_POT), 280).CentreSur(Align.TopLeft, 170, -150);
        var auMoins = Typo.Doux(Textes.ContientAuMoins, Theme.TexteCorps).SurUneLigne(800).A(Align.Top, 0, -300);
        Corps.Avec(
            Disposition.Zone(Theme.LargeurContenu, 290)
                .Avec(Cadres.Rayons(340, Palette.Or).CentreSur(Align.Left, 160), pastille, delai, retour),
            Etiquette.Ruban(Textes.RecompenseDeSaison, Theme.LargeurContenu),
            Cadres.CreuxCreme(Theme.LargeurContenu, 620).Avec(pot, fleurs, cartes, auMoins, raretes));
    }

    /// <param name="num">The tier, from 1.</param>
    public static void AfficherFicheResumeSaison(ParamChampionnat datas, int num) => Ouvrir(fiche =>
    {
        HomeCombatDefile.ManageScroller(false);
        // The tiers follow the arenas in the list: with 10 arenas, tier 1 is at 11.
        HomeCombatDefile.GotoArene(ParamsJeu.NbArenes + num, smoothie: true);
        // A sheet that is already open keeps its content, though the list has moved.
        if (!fiche.opened) fiche.Ecrire(datas, num);
    });

    protected override void AMiChemin() => HomeCombatDefile.ManageScroller(true);

    private void Ecrire(ParamChampionnat palier, int num)
    {
        var reste = ModelPrincipal.GetTempsRestantTo(ModelJoueur.fin_chamionnat);
        // Tiers count from 1 and the names from 0, so num must be at least 1.
        Titre = ModelTexte.GetTexte(ModelTexte.CHAMPION_NOM_Paliers[num - 1]);
        pastille.Source = Champions.Pastille(palier.type_pot);
        delai.Text = reste > derniereMinute
            ? Textes.SaisonFinitDans.Avec("time", Texte.NOBR(Texte.ToCoCTimeNoSec(reste)))
            : Textes.SaisonImminente;
        retour.Valeur.Text = Typo.Nombre(ParamsChampionnat.reinit_championnat);

        // A champion's pot has a row for each tier where the others have one for each arena.
        var pot = ParamsJeu.GetInfoPot(palier.type_pot, TypePot.CHAMPION_POT);
        // The flower tile is hidden only when both bounds are 0.
        fleurs.Active = pot.dropletsMin > 0 || pot.dropletsMax > 0;
        // A range is written only if the bounds differ: 20 and 30 give "x20-30", 20 and 20 give
        // "x20".
        fleurs.Valeur.Text = Fois(pot.dropletsMin) + (pot.dropletsMin < pot.dropletsMax ? $"-{Typo.Nombre(pot.dropletsMax)}" : "");
        cartes.Valeur.Text = Fois(pot.nbCartes);
        // Ecrire can run again on the same sheet, and the cards of the last tier would otherwise
        // pile up with the new ones.
        raretes.Vider();
        Promettre(pot.nbRare, TypeCarte.RARE, Textes.FicheRare, Palette.MentionRare);
        Promettre(pot.nbLegend, TypeCarte.LEGENDARY, Textes.FicheLegendaire, Palette.MentionLegendaire);
        Promettre(pot.nbChampi, TypeCarte.CHAMPIGNON, Textes.FicheChampi, Palette.MentionChampi);
    }

    private void Promettre(int nombre, TypeCarte rarete, string mention, uint couleur)
    {
        // A rarity that the pot does not promise gets no card, not even an "x0".
        if (nombre <= 0) return;

        var carte = new Image(HelperImagesFruits.GetFondCarte(rarete)).De(143, 182).A(Align.Top);
        carte.Add(Typo.Blanc(Fois(nombre), Theme.TexteSection).SurUneLigne(120));
        raretes.Add(Disposition.Zone(260, 232).Avec(carte, Typo.Blanc(mention).En(couleur).SurUneLigne(260).A(Align.Bottom)));
    }

    private static string Fois(int nombre) => $"x{Typo.Nombre(nombre)}";
}
