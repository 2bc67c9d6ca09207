using Pellomar.Game.Models;
using static Pellomar.Game.Models.ModelRecompenseEnAttente;

namespace Pellomar.Game.Home.Battle;

/// <summary>The words of the post-match sheet. All that is not a victory is told as a defeat.</summary>
/// <param name="Bonus">The caption of the wands' button.</param>
/// <param name="Tout">That of the button for wands and pot together.</param>
public sealed record OffreDApresMatch(bool Victoire, string Titre, string Texte, int Baguettes, string Bonus, string Tout)
{
    public static OffreDApresMatch Actuelle(bool avecPot)
    {
        if (resultat_en_attente == RecompenseResultat.GAGNE)
        {
            var total = validation__baguettes_a_gagner + magic_point;
            var sansOffre = Textes.BonusGagne.Avec("nb", magic_point).Avec("total", total);
            return new(true, Textes.Bravo, sansOffre, total, Textes.Tripler.Avec("nb", total), Textes.ToutPrendre);
        }

        var enJeu = validation__baguettes_a_recuperer;
        var titre = resultat_en_attente == RecompenseResultat.ABANDON ? Textes.Forfait : Textes.ProchaineFois;
        var texte = enJeu switch { <= 0 => Textes.RienDePerdu, 1 => Textes.BaguetteSEnvole, _ => Textes.BaguettesSEnvolent };
        var bonus = (avecPot, enJeu) switch
        {
            (true, <= 0) => Textes.EnObtenir,
            (true, _) => Textes.Rattraper,
            (false, <= 0) => Textes.ObtenirBaguettes,
            (false, 1) => Textes.RattraperUne,
            (false, _) => Textes.RattraperToutes,
        };
        texte = texte.Avec("nb", enJeu).Avec("bonus", validation__baguettes_a_gagner);
        return new(false, titre, texte, validation__baguettes_a_gagner, bonus, Textes.ToutPrendreBis);
    }
}
