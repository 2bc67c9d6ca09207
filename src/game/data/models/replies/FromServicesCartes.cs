/*
 * Reads the replies of the card service. FromServicesCartes checks the block and passes an upgrade
 * on to FromUpgradeCarte, which either notes the refusal or copies the new card and player values
 * into the models. Its last status and experience gain stay for later readers until the next
 * upgrade or Forget.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>
/// The server's words are matched against these names, so renaming one breaks the match. OK comes
/// first and is thereby the initial LastStatus.
/// </summary>
public enum StatusUpgradeCarte { OK, pas_assez_de_cartes, pas_assez_de_gem, pas_assez_de_fleurs, carte_niv_max }

/// <summary>Replies of the card service: deck edits and card upgrades.</summary>
public static class FromServicesCartes
{
    public static RetourServeur PaseDatas(JsonMap jsonobject)
    {
        if (jsonobject.GetDictionary("CLIENT__services_cartes") is not { } cards) return RetourServeur.ACTION_NON_VALIDE;
        return (CardsRequest)cards.GetInt("service_demande") switch
        {
            CardsRequest.EditDeck => RetourServeur.SUCCESS, // The deck screens changed the deck when they asked.
            CardsRequest.Upgrade => FromUpgradeCarte.PaseDatas(cards),
            _ => RetourServeur.ACTION_NON_VALIDE,
        };
    }
}

public static class FromUpgradeCarte
{
    public static StatusUpgradeCarte LastStatus { get; private set; }

    /// <summary>Experience won by the last upgrade.</summary>
    public static int LastXPUpgrade { get; private set; }

    public static RetourServeur PaseDatas(JsonMap cards)
    {
        // Only a recognised refusal stops here. "OK" and words that match no name go on and must
        // bring a known card.
        if (TypeFromServer.GetEnum<StatusUpgradeCarte>(cards.GetString("status")) is { } refusal and not StatusUpgradeCarte.OK)
        {
            LastStatus = refusal;
            return RetourServeur.SUCCESS;
        }

        var upgrade = cards.GetDictionary("retour_upgrade_carte");
        var card = upgrade.GetString("carte_type") switch
        {
            "fruit" => ModelFruitsJoueur.GetFruitJoueur(upgrade.GetInt("carte_id")),
            "champignon" => ModelFruitsJoueur.GetChampiJoueur(upgrade.GetInt("carte_id")),
            _ => null,
        };
        // Neither a missing card nor one still to be discovered can be upgraded; returning here
        // leaves card and player unchanged.
        if (card is not { a_decouvrir: false }) return RetourServeur.ERREUR;

        card.niv = upgrade.GetInt("carte_niv");
        card.carte = upgrade.GetInt("carte_carte");
        // Kept before the overwrite, because the server sends the new total: 120 before and 150
        // after give a gain of 30.
        var xpBefore = ModelJoueur.xp;
        ModelJoueur.xp = upgrade.GetInt("joueur_xp");
        ModelJoueur.droplets = upgrade.GetInt("nb_droplets");
        ModelJoueur.gem = upgrade.GetInt("nb_gems");
        ModelJoueur.SetNiveau(upgrade.GetInt("joueur_niv", ModelJoueur.niveau));
        LastXPUpgrade = ModelJoueur.xp - xpBefore;

        // Applied after the gain is worked out, so that values in the common block cannot distort
        // it.
        FromPHPBase.ParseBase(cards);
        LastStatus = StatusUpgradeCarte.OK;
        return RetourServeur.SUCCESS;
    }

    public static void Forget()
    {
        LastStatus = StatusUpgradeCarte.OK;
        LastXPUpgrade = 0;
    }
}
