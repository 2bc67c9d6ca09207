/*
 * Keeps progress as one JSON string in the settings, in the same blocks and fields as a login
 * reply. Enregistrer builds that string from the static models, and Lire lays it over the login
 * data that comes with the game. The two meet only through the stored names, so a block or field
 * renamed on one side no longer finds its value.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>What the player has reached, kept on this device in the words of a login reply.</summary>
public static class ProgresLocal
{
    private const string cle = "progres";

    /// <summary>What a new player owns, and over it what this one has reached.</summary>
    public static JsonMap Lire()
    {
        var login = Donnees.Lire<JsonMap>("login").GetDictionary("login")!;
        // Null when the stored text does not parse to a map; the loop then adds nothing and the
        // starting data stands.
        var atteint = Json.TryParse(Memoire.Reglages.GetString(cle)) as JsonMap;
        // Merges one level deep: with gem 100 and xp 0 at the start and only gem 250 stored, the
        // result is gem 250, xp 0. A nested map such as pot_etoile is replaced whole, and a stored
        // block that the starting data lacks is ignored.
        foreach (var (nom, bloc) in login)
            foreach (var (champ, valeur) in atteint.GetDictionary(nom) ?? []) ((JsonMap)bloc!)[champ] = valeur;
        return login;
    }

    /// <summary>Keeps what the models hold now; before a login that is nothing.</summary>
    public static void Enregistrer()
    {
        // Leaving here keeps the earlier save, which empty models would otherwise overwrite.
        if (ModelFruitsJoueur.liste_fruits is not { } fruits || ModelFruitsJoueur.liste_champignons is not { } champis) return;

        Memoire.Reglages.Set(cle, Json.Write(new JsonMap
        {
            ["data_joueur"] = new JsonMap
            {
                ["nom"] = ModelJoueur.NomReel,
                ["nom_edite"] = ModelJoueur.nom_edite,
                ["partie_gagne"] = ModelJoueur.partie_gagne,
                ["niveau"] = ModelJoueur.niveau,
                ["xp"] = ModelJoueur.xp,
                ["coupe"] = ModelJoueur.coupe,
                ["arene"] = ModelJoueur.arene,
                ["arene_championnat"] = ModelJoueur.arene_championnat,
                ["gem"] = ModelJoueur.gem,
                ["droplets"] = ModelJoueur.droplets,
                ["magic_point"] = ModelJoueur.magic_point,
                ["pot_recolte"] = ModelJoueur.pot_recolte,
            },
            ["data_pot"] = new JsonMap
            {
                ["pot_bonus"] = ModelPots.pot_gratuit,
                ["pot_etoile"] = new JsonMap
                {
                    ["etoile"] = ModelPots.pot_etoile_nb_etoile,
                    ["heure_next"] = ModelPots.pot_etoile_heure_next,
                },
                ["pot_magique_type"] = ModelPots.pot_magique_type,
                ["pot_magique_echeance"] = ModelPots.pot_magique_echeance,
                ["pot_magique_clicks"] = ModelPots.pot_magique_clicks,
                ["pot_magique_type_next"] = ModelPots.pot_magique_type_next,
                ["cout_next"] = ModelPots.cout_next_clic,
                ["reduc_next"] = ModelPots.reduction_next_clic,
            },
            ["data_carte"] = new JsonMap { ["fruit"] = Cartes(fruits), ["champignon"] = Cartes(champis) },
            ["data_deck"] = new JsonMap { ["selection"] = ModelDecksJoueur.selection, ["liste_deck"] = ModelDecksJoueur.liste_decks },
        }));
        Memoire.Reglages.Save();
    }

    /// <summary>
    /// Position carries the meaning: id 4, niv 2, carte 7 becomes [4, 2, 7], so the order must not
    /// change.
    /// </summary>
    private static List<int[]> Cartes(List<ModelFruitJoueur> cartes) =>
        cartes.ConvertAll(carte => new[] { carte.id, carte.niv, carte.carte });
}
