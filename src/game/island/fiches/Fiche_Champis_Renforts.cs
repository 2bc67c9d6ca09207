/*
 * Shows the barracks' level, nectar and places, and lets the player fill, change or free a place.
 * Ecrire copies the state of IACCaserne into the tiles and into places, whose index is the place
 * number in FruitsEnPlace. A tap goes to Remplacer, which turns the sheet to the cards through
 * Choisir; the chosen card leaves in PlacerFruit. Both that request and the upgrade end in
 * Conclure, which writes everything again.
 */
using System.Globalization;
using Pellomar.Game.Audio;
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using static Pellomar.Game.Params.ParamsIleAuxChampis;

namespace Pellomar.Game.Island;

/// <summary>The barracks: which fighters join a match by themselves, and when.</summary>
public sealed class Fiche_Champis_Renforts : FicheAPlaces<Fiche_Champis_Renforts>
{
    private readonly Tuile niveau = new("ile/caserne", Textes.NiveauDeLaCaserne);
    private readonly Tuile nectar = new(Icones.Nectar, Textes.NectarRestant);
    private readonly Tuile nextLevel = new("icones/fleche-verte", Textes.AuProchainNiveau, largeur: Theme.LargeurContenu);
    private readonly Grid frise = new(spacing: Theme.Ecart);
    private readonly List<(FaceDeCarte Face, Image Plus, Label Moment)> places = [];
    private readonly Bouton ameliorer;

    public Fiche_Champis_Renforts() : base(Textes.Caserne) => parentChoix.Avec(
        new Row(Theme.Ecart) { niveau, nectar },
        Typo.Brun(Textes.CaserneTexte).Paragraphe(),
        frise,
        nextLevel,
        ameliorer = new("", Teinte.Or, Ameliorer, 560, Theme.HauteurGrandBouton) { Name = "ameliorer" });

    public static void AfficherFicheChampisRenforts() => Ouvrir();

    protected override void Ecrire()
    {
        niveau.Valeur.Text = Textes.NiveauNiv.Avec("niv", IACCaserne.NivActu);
        nectar.Valeur.Text = $"{Typo.Nombre(IACCaserne.ElixirDispo)}/{Typo.Nombre(IACCaserne.ElixirUsableActu)}";
        nextLevel.Active = ameliorer.Disponible = IACCaserne.Upgradable;
        nextLevel.Valeur.Text = DescribeLevel(IACCaserne.NivActu + 1);
        ameliorer.Teinte = Piments.Teinte(IACCaserne.CoutUpgrade, IACCaserne.CoutUpgradeBaguette);
        if (IACCaserne.Upgradable) ameliorer.Proposer(Textes.Ameliorer, IACCaserne.CoutUpgrade, IACCaserne.CoutUpgradeBaguette);
        else ameliorer.Texte = Textes.Max;

        // Comes before the loop, which needs one entry in places for each place the barracks now
        // has.
        if (places.Count != IACCaserne.NbFruitsPlacable) Disposer(IACCaserne.NbFruitsPlacable);
        foreach (var (place, (face, plus, moment)) in places.Index())
        {
            var fruit = IACCaserne.FruitsEnPlace[place];
            // A fruit number below 1 stands for an empty place; a fighter the player's list lacks
            // is shown at level 0.
            if (fruit < 1) face.Vider("ile/place-vide");
            else face.Montrer(fruit, isChampi: false, ModelFruitsJoueur.GetFruitJoueur(fruit)?.niv ?? 0);
            plus.Active = fruit < 1;
            moment.Text = Moment(place);
        }
    }

    private static string DescribeLevel(int level) => Textes.BarracksLevel
        .Avec("nb", Regles.Caserne.NbPlaces(level))
        .Avec("nectar", Regles.Caserne.GetInfoElixir(level).Valeur)
        .Avec("temps", CompteARebours.Duree((int)Regles.Caserne.GetEcartRenforts(level)));

    /// <summary>
    /// 90 seconds reads as 1:30, whatever the player's language.
    /// </summary>
    private static string Moment(int place) =>
        TimeSpan.FromSeconds(Regles.Caserne.Moment(IACCaserne.NivActu, place)).ToString(@"m\:ss", CultureInfo.InvariantCulture);

    private void Disposer(int nombre)
    {
        frise.Vider();
        places.Clear();
        // 7 places stand as 4 and 3, 9 as 5 and 4; 6, and anything above 10, use six columns.
        frise.Columns = nombre is <= 4 or 7 or 8 ? 4 : nombre is 5 or 9 or 10 ? 5 : 6;
        var largeur = Theme.LargeurContenu / frise.Columns - 20;
        foreach (var place in Enumerable.Range(0, nombre))
        {
            var face = new FaceDeCarte(largeur).A(Align.Top);
            var plus = Icones.Creer("ui/icone-plus", largeur * 0.4f);
            var moment = Typo.Brun(taille: 30).SurUneLigne(largeur).A(Align.Bottom);
            var bouton = new Element($"place {Typo.Nombre(place)}").De(largeur, face.Height + 46);
            places.Add((face, plus, moment));
            frise.Add(bouton.Avec(face.Avec(plus), moment).Cliquable(() => Remplacer(place)));
        }
    }

    private void Remplacer(int place)
    {
        var occupant = IACCaserne.FruitsEnPlace[place];
        // The occupant's nectar comes back when it is replaced: with 3 left and an occupant worth
        // 4, cards up to 7 are affordable.
        var budget = IACCaserne.ElixirDispo + IACCaserne.Nectar(occupant);
        // Only fruits_utilisables are offered, and those over budget are greyed. For an empty
        // place the fourth argument is null, which hides the button that frees it.
        Choisir(
            Textes.ChoisisUnRenfort.Avec("temps", Moment(place)).Avec("nb", budget),
            carte => Regles.Caserne.fruits_utilisables.Contains(carte.id),
            carte => Placer(carte.id),
            occupant > 0 ? () => Placer(IleCaserne.Vide) : null,
            canAfford: carte => IACCaserne.Nectar(carte.id) <= budget);

        // Freeing a place is the same request, with IleCaserne.Vide as the fruit.
        void Placer(int fruit) => ActionsCaserneRenforts.PlacerFruit(place, fruit, retour => Conclure(RefusDeLIle.De(retour)));
    }

    private void Ameliorer() => ActionsCaserneRenforts.UpgradeCaserne(retour =>
    {
        Conclure(RefusDeLIle.De(retour));
        // Conclure has already told of a refusal; what follows is only for a success on a sheet
        // that still exists.
        if (IsDestroyed || retour != ResultatUpgradeCaserne.OK) return;

        SoundManager.CallSound(_IDSon.UpgradeCarte);
        niveau.Icone.Sursauter();
    });
}
