/*
 * Writes the running offers as one rich text, promotions first. A place of zero or more in choix
 * limits it to one pack of one promotion; a negative place lists the promotions and then the
 * discovery cards. Offers whose time has run out are dropped before anything is written.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>The list of what the running offers give.</summary>
public static class DetailDesOffres
{
    /// <param name="choix">A promotion's id and the place of one of its packs; a negative place for everything.</param>
    public static string Ecrire((string Promo, int Pack) choix)
    {
        var promos = ModelPaiements.OffresPromo.Where(EnCours).Select(promo => Promotion(promo, choix));
        var cartes = ModelPaiements.OffreNouvelleCarte.Concat(ModelPaiements.OffreDecouverteDeCarte).Where(EnCours).ToList();
        return string.Concat(promos) + (choix.Pack < 0 && cartes.Count > 0 ? Decouvertes(cartes) : "");
    }

    /// <summary>
    /// An offer ends at the very moment of its deadline, when the time left is 0.
    /// </summary>
    private static bool EnCours(OffreLimitee offre) => ModelPrincipal.GetTempsRestantTo(offre.echeance) > 0;

    private static string Promotion(ModelOffrePromo promo, (string Promo, int Pack) choix)
    {
        if (choix.Pack >= 0 && promo.ID_de_promo != choix.Promo) return "";

        var titre = Typo.Colorer($"<uppercase>{Mots.Titre(promo)} </uppercase>:", Palette.Gain);
        // The arms are tried in order, so a chosen pack wins over the shape of the list. A place
        // beyond the list, or a count other than 1 or 3, leaves the title alone. Among three,
        // packs no longer active are skipped but the numbers stay: with the first one sold, the
        // others are still 2 and 3.
        return titre + (choix.Pack, promo.Offres) switch
        {
            ( >= 0, var packs) => choix.Pack < packs.Count ? $"<br>{Lignes(packs[choix.Pack], "   ")}<br>" : "",
            (_, [var seul]) => $"<br>{Lignes(seul, "   ")}<br>",
            (_, { Count: 3 } packs) => string.Concat(packs.Select((pack, i) => pack.actif ? Numerotee(pack, i + 1) : "")) + "<br>",
            _ => "",
        };
    }

    private static string Numerotee(ModelOffreGems pack, int numero) =>
        $"<br>   {Textes.OffreNb.Avec("nb", numero)} :<br>{Lignes(pack, "     ")}";

    private static string Lignes(ModelOffreGems pack, string retrait)
    {
        (int Nombre, string Nom)[] lots =
        [
            (pack.droplets, Textes.BoutiqueFleurs),
            (pack.gems, Textes.BoutiqueGemmes),
            (pack.pot_quant, $"x {Mots.Pot(pack.pot_type, pack.pot_quant)}"),
        ];
        // Amounts of zero get no line: 0 flowers, 50 gems and 3 pots give two lines.
        return string.Concat(lots.Where(lot => lot.Nombre > 0).Select(lot => $"{retrait}• {Typo.Nombre(lot.Nombre)} {lot.Nom}<br>"));
    }

    private static string Decouvertes(List<ModelOffreDecouverteCarte> cartes) =>
        $"{Typo.Colorer(Textes.ADecouvrir, Palette.Gain)}<br>   {Textes.UneDeCesCartes}<br>"
        + string.Concat(cartes.Select(carte => $"     • {Mots.Carte(carte.carte_id)} ({Mots.Fois(carte.carte_quant)})<br>"));
}
