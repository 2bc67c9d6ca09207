/*
 * Spreads the common block of a reply over the static models: first the rules, then the records,
 * then the single values at the root. The readers of the various services call it with their own
 * block, usually after their own fields. Sections are passed on even when they are missing, so
 * each model has to cope with null.
 */
using Pellomar.Game.Params;

namespace Pellomar.Game.Models;

/// <summary>The part that most replies share: whatever of the player's state the request may have changed.</summary>
public static class FromPHPBase
{
    /// <summary>The records come before the single values, so that these win: "niveau" at the root over the one in "data_joueur".</summary>
    public static void ParseBase(JsonMap? service)
    {
        // The rules go first, so that the records below are read with the new ones in place.
        if (service.GetDictionary("param") is { } param) ParamsJeu.FromDictionary(param);

        ModelJoueur.FromPHP_data_joueur(service.GetDictionary("data_joueur"));
        ModelPots.FromPHP_data_pot(service.GetDictionary("data_pot"));
        ModelDecksJoueur.FromPHP_data_deck(service.GetDictionary("data_deck"));
        ModelFruitsJoueur.FromPHP_data_carte(service.GetDictionary("data_carte"));
        // A reply without one says that no match is running.
        ModelPartieEnCours.FromPHP_partie_en_cours(service.GetDictionary("partie_en_cours"));
        // Null leaves the pending reward untouched, unlike the running match above.
        ModelRecompenseEnAttente.FromPHP_recompense(service.GetDictionary("recompense"));
        ModelRecompenseChampionatEnAttente.FromPHP_recompenseChampionnat(service.GetDictionary("recompense_championnat"));
        ModelPaiements.FromDictionary(service.GetDictionary("data_boutique"));

        // From here on the current value is the fallback: with 40 gems and no "nb_gems" in the
        // reply, gem stays 40, while a sent 0 does set it to 0.
        ModelJoueur.VIPExpiration = service.GetInt("joueur_vip", ModelJoueur.VIPExpiration);
        ModelJoueur.VIPNextGems = service.GetInt("joueur_vip_next_gem", ModelJoueur.VIPNextGems);
        ModelJoueur.droplets = service.GetInt("nb_droplets", ModelJoueur.droplets);
        ModelJoueur.gem = service.GetInt("nb_gems", ModelJoueur.gem);
        ModelJoueur.coupe = service.GetInt("nb_coupes", ModelJoueur.coupe);
        ModelJoueur.magic_point = service.GetInt("magic_point", ModelJoueur.magic_point);
        ModelJoueur.pot_recolte = service.GetInt("pot_recolte", ModelJoueur.pot_recolte);
        ModelJoueur.partie_gagne = service.GetInt("partie_gagne", ModelJoueur.partie_gagne);
        ModelJoueur.messages_crm_non_lus = service.GetInt("messages_crm_non_lus", ModelJoueur.messages_crm_non_lus);
        ModelJoueur.parties_pour_prochain_jardin = service.GetInt("parties_pour_prochain_jardin", ModelJoueur.parties_pour_prochain_jardin);

        // These setters run for every block, with the current value when the key is missing, so
        // they must bear being called without a change.
        ModelJoueur.SetArene(service.GetInt("arene", ModelJoueur.arene));
        ModelJoueur.SetAreneChampionnat(service.GetInt("arene_championnat", ModelJoueur.arene_championnat));
        ModelJoueur.SetNiveau(service.GetInt("niveau", ModelJoueur.niveau));
        ModelJoueur.SetLivraisonVIP(service.GetInt("livraison_VIP", ModelJoueur.NBGemsLivraisonVIP));

        // -1 stands for a missing key and keeps the flag; 0 clears it and 1 sets it.
        var notice = service.GetInt("popup_review", -1);
        if (notice >= 0) ModelPrincipal.must_show_popup_rating = notice == 1;
    }
}
