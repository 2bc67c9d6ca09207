/*
 * Applies the replies of the card service. FromServicesCartes finds the block and picks the
 * request, and FromUpgradeCarte copies an accepted upgrade into the player's card and purse. It
 * also keeps the outcome and the experience won, which a screen can read afterwards.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>
/// OK is the first value and so the default: LastStatus reads OK even before any upgrade was
/// answered.
/// </summary>
public enum StatusUpgradeCarte { OK, pas_assez_de_cartes, pas_assez_de_gem, pas_assez_de_fleurs, carte_niv_max }

/// <summary>Replies of the card service: deck edits and card upgrades.</summary>
public static class FromServicesCartes
{
    public static RetourServeur PaseDatas(JsonMap jsonobject)
    {
        if (jsonobject.GetDictionary("CLIENT__services_cartes") is not { } cartes) return RetourServeur.ACTION_NON_VALIDE;
        return (CardsRequest)cartes.GetInt("service_demande") switch
        {
            CardsRequest.EditDeck => RetourServeur.SUCCESS, // The deck screens changed the deck when they asked.
            CardsRequest.Upgrade => FromUpgradeCarte.PaseDatas(cartes),
            _ => RetourServeur.ACTION_NON_VALIDE,
        };
    }
}

public static class FromUpgradeCarte
{
    public static StatusUpgradeCarte LastStatus { get; private set; }

    /// <summary>Experience won by the last upgrade.</summary>
    public static int LastXPUpgrade { get; private set; }

    /// <summary>
    /// SUCCESS means that the reply was understood, not that the card went up; LastStatus tells the
    /// two apart.
    /// </summary>
    public static RetourServeur PaseDatas(JsonMap cartes)
    {
        // Only a recognised refusal leaves here. OK goes on, and so does a status for which
        // GetEnum gives null.
        if (TypeFromServer.GetEnum<StatusUpgradeCarte>(cartes.GetString("status")) is { } refus and not StatusUpgradeCarte.OK)
        {
            LastStatus = refus;
            return RetourServeur.SUCCESS;
        }

        var retour = cartes.GetDictionary("retour_upgrade_carte");
        var carte = retour.GetString("carte_type") switch
        {
            "fruit" => ModelFruitsJoueur.GetFruitJoueur(retour.GetInt("carte_id")),
            "champignon" => ModelFruitsJoueur.GetChampiJoueur(retour.GetInt("carte_id")),
            _ => null,
        };
        // Nothing has been written yet, so an unknown card, or one still to be discovered, leaves
        // the player and LastStatus as they were.
        if (carte is not { a_decouvrir: false }) return RetourServeur.ERREUR;

        carte.niv = retour.GetInt("carte_niv");
        carte.carte = retour.GetInt("carte_carte");
        // Taken before xp is overwritten, because the reply gives the new total and not the gain:
        // from 120 to 145, LastXPUpgrade becomes 25.
        var xpAvant = ModelJoueur.xp;
        ModelJoueur.xp = retour.GetInt("joueur_xp");
        ModelJoueur.droplets = retour.GetInt("nb_droplets");
        ModelJoueur.gem = retour.GetInt("nb_gems");
        // Goes through SetNiveau so that a new level gets its animation; a reply without a level
        // passes the present one, which starts none.
        ModelJoueur.SetNiveau(retour.GetInt("joueur_niv", ModelJoueur.niveau));
        LastXPUpgrade = ModelJoueur.xp - xpAvant;

        FromPHPBase.ParseBase(cartes);
        LastStatus = StatusUpgradeCarte.OK;
        return RetourServeur.SUCCESS;
    }

    public static void Reinitialiser()
    {
        LastStatus = StatusUpgradeCarte.OK;
        LastXPUpgrade = 0;
    }
}
