/*
 * Reads the replies of the menu service. PaseDatas notes the pot status, lets the branch of the
 * request read its own fields or call the matching From_Pots reader, and applies the common block
 * last. The results stay in static properties for the screens until a later reply or Forget
 * replaces them. A reply with an unlisted request number is refused before the common block is
 * applied.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>Replies of the home screens' everyday service: pots, names, countries, the match bonus.</summary>
public static class FromServicesMenu
{
    public enum ResultatOuverturePot { OK, pas_de_pot, pot_commandable, pas_assez_de_gem, status_pot_inconnu, pot_non_ouvrable }

    public enum ResultatCommanderPot { OK, pot_non_commandable }

    public static ResultatOuverturePot ResultatOuvrePot { get; internal set; }
    public static ResultatCommanderPot ResultatCommandePot { get; internal set; }

    /// <summary>The server's word on the last pot action; none after any other reply.</summary>
    public static string? status_action_pot { get; private set; }

    public static RetourServeur PaseDatas(JsonMap jsonobject)
    {
        if (jsonobject.GetDictionary("CLIENT__services_menu") is not { } menu) return RetourServeur.ACTION_NON_VALIDE;

        // Cleared before the request is known, so that a rename or a keep-alive cannot show the
        // status of an older pot action.
        status_action_pot = null;
        var request = (MenuRequest)menu.GetInt("service_demande");
        // OpenStarPot and OpenFreePot are not in this list, so status_action_pot stays null after
        // them.
        if (request is MenuRequest.OrderMagicPot or MenuRequest.BuyMagicPot or MenuRequest.OpenMagicPot or MenuRequest.SpeedUpMagicPot
            or MenuRequest.TakeBonusAndPot)
            status_action_pot = menu.GetString("status_transaction");
        switch (request)
        {
            case MenuRequest.Home or MenuRequest.Reserved or MenuRequest.ListMatches or MenuRequest.ChooseLanguage or MenuRequest.KeepAlive:
                break;
            case MenuRequest.Rename:
                ModelJoueur._nom = menu.GetString("nom", ModelJoueur._nom);
                // 0 is a valid count; only a missing or negative one leaves nom_edite as it was.
                if (menu.GetInt("nom_edite", -1) is >= 0 and var nameChanges) ModelJoueur.nom_edite = nameChanges;
                break;
            case MenuRequest.ListCountries:
                ModelPays.FromList(menu.GetInt("version_pays"), menu.GetList("liste_pays"));
                break;
            case MenuRequest.OrderMagicPot:
                From_Pots_Commander.FromDictionary(menu);
                break;
            case MenuRequest.SpeedUpMagicPot:
                From_Pots_Upgrade.FromDictionary(menu);
                break;
            case MenuRequest.DecideBonus:
                // The same figures come under different status keys: "status" for the decision
                // alone, "status_transaction" when a pot comes with it.
                ReadMatchBonus(menu, "status");
                break;
            case MenuRequest.TakeBonusAndPot:
                // The bonus is read before the pot, from the same block.
                ReadMatchBonus(menu, "status_transaction");
                From_Pots_Ouverture.FromDictionary(menu);
                break;
            case MenuRequest.OpenStarPot or MenuRequest.OpenFreePot or MenuRequest.BuyMagicPot or MenuRequest.OpenMagicPot:
                From_Pots_Ouverture.FromDictionary(menu);
                break;
            default:
                return RetourServeur.ACTION_NON_VALIDE;
        }

        // Runs after the branches, so where both write a player value, the common block has the
        // last word.
        FromPHPBase.ParseBase(menu);
        return RetourServeur.SUCCESS;
    }

    public static void Forget()
    {
        ResultatOuvrePot = ResultatOuverturePot.OK;
        ResultatCommandePot = ResultatCommanderPot.OK;
        status_action_pot = null;
    }

    /// <summary>
    /// Replaces MatchBonus.Last as a whole, so no figure of an earlier validation can remain.
    /// </summary>
    private static void ReadMatchBonus(JsonMap menu, string statusKey)
    {
        MatchBonus.Last = new(
            Status: menu.GetString(statusKey),
            GemsUsed: menu.GetInt("gem_used"),
            WandsGained: menu.GetInt("magic_point_gain"),
            WandsRecovered: menu.GetInt("magic_point_recup"),
            WandsLost: menu.GetInt("magic_point_perdu"),
            TotalWands: menu.GetInt("magic_point_total"));
        // A reply without this block leaves the pending reward alone. ParseBase reads the block
        // again at the end, with the same values.
        ModelRecompenseEnAttente.FromPHP_recompense(menu.GetDictionary("recompense"));
    }
}
