/*
 * Shows one farm at a time, with its output, its workers and the next place for hire. The farm is
 * HomeOtherSprite.ChoixMineFermeActu, a choice kept outside the sheet, which Tourner changes
 * before calling Remplir. Rows in ouvriers are made as needed and reused from farm to farm, and
 * Ecrire fills them anew at each refresh.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Island;

/// <summary>The workers of one farm, and the next that can be hired.</summary>
public sealed class Fiche_Champis_MineFerme : FicheDeLIle<Fiche_Champis_MineFerme>
{
    private readonly Image ferme = Icones.Creer("", 170).CentreSur(Align.Left, 230, 8);
    private readonly Label prod = Typo.Brun(taille: Theme.TexteSection).SurUneLigne(420).A(Align.Center, 100, 2);
    private readonly Column liste = new(12);
    private readonly List<ItemMine> ouvriers = [];
    private readonly Defilement defilement;

    public Fiche_Champis_MineFerme() : base("")
    {
        var precedente = Bouton.Carre("ui/icone-jouer", Teinte.Violet, () => Tourner(-1)).CentreSur(Align.Left, 72, 2);
        var suivante = Bouton.Carre("ui/icone-jouer", Teinte.Violet, () => Tourner(1)).CentreSur(Align.Right, -72, 2);
        precedente.Name = "precedente";
        precedente.Dessus.Scale = new(-1, 1);
        suivante.Name = "suivante";
        Corps.Avec(
            Cadres.Ligne(hauteur: 170, image: Cadres.LigneOr).Avec(ferme, prod, precedente, suivante),
            defilement = new Defilement(liste).De(Theme.LargeurContenu, 920),
            Typo.Doux(Textes.MaintenirPourAmeliorer).SurUneLigne(Theme.LargeurContenu));
    }

    /// <summary>
    /// Null when the choice lies outside Champs, for example while that list is empty.
    /// </summary>
    private static IACZoneProduction? Zone => ModelIleAuxChampis.Champs.ElementAtOrDefault(HomeOtherSprite.ChoixMineFermeActu);

    public static void AfficherFicheChampisMinesFermes() => Ouvrir();

    public static void AcheteUnTravailleur()
    {
        Log.Write("AcheteUnTravailleur");
        Zone?.AcheterTravailleur(retour =>
        {
            Log.Write($"RetourAcheteUnTravailleur {retour}");
            instance?.Conclure(RefusDeLIle.De(retour));
            if (retour == RetourAchatTravailleur.OK) SoundManager.CallSound(_IDSon.RireBananeMale);
        });
    }

    protected override void Remplir()
    {
        base.Remplir();
        // Only Remplir returns to the top; a plain refresh leaves the list where the player has
        // scrolled it.
        defilement.Aller(0);
    }

    protected override void Ecrire()
    {
        var numero = HomeOtherSprite.ChoixMineFermeActu + 1;
        Titre = Textes.FermeNum.Avec("num", numero);
        ferme.Source = $"ile/ferme-{Typo.Nombre(numero)}";
        if (Zone is not { } zone) return;

        prod.Text = Piments.ParMinute(zone.ProductionActuelle);

        // A row for each worker, and one for the next.
        while (ouvriers.Count < Math.Min(zone.Places.Count, zone.Travailleurs.FindLastIndex(static ouvrier => ouvrier.NivActu > 0) + 2))
        {
            ouvriers.Add(new(AcheteUnTravailleur, Rafraichir));
            liste.Add(ouvriers[^1]);
        }

        var aEmbaucher = true;
        foreach (var (place, item) in ouvriers.Index())
        {
            if (zone.Travailleurs.ElementAtOrDefault(place) is { NivActu: > 0 } ouvrier)
            {
                item.Init(ouvrier);
                continue;
            }

            // Only the first free row offers a place. After a farm with five rows, one with two
            // workers offers row 2 and passes null to rows 3 and 4.
            item.InitAchat(aEmbaucher ? zone.Places.ElementAtOrDefault(place) : null);
            aEmbaucher = false;
        }
    }

    private void Tourner(int sens)
    {
        // Adding Zones keeps the remainder from going negative: from 0, a step of -1 gives Zones -
        // 1.
        HomeOtherSprite.ChoixMineFermeActu = (HomeOtherSprite.ChoixMineFermeActu + sens + IleProduction.Zones) % IleProduction.Zones;
        Remplir();
    }
}
