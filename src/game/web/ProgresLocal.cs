using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>The player's progress, kept on this device in the shape of a login reply.</summary>
public static class ProgresLocal
{
    private static string Fichier => DataFolder.File("progres.json");

    /// <summary>One of the data files that come with the game.</summary>
    public static T Donnees<T>(string nom) =>
        (T)Json.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "assets", "data", nom + ".json")))!;

    /// <summary>What a new player owns, and over it what this one has reached.</summary>
    public static JsonMap Lire()
    {
        var login = Donnees<JsonMap>("login").GetDictionary("login")!;
        if (!File.Exists(Fichier)) return login;

        if (Json.TryParse(File.ReadAllText(Fichier)) is not JsonMap progres)
        {
            Log.Error($"[ProgresLocal] {Fichier} cannot be read: kept as .damaged");
            File.Move(Fichier, Fichier + ".damaged", overwrite: true);
            return login;
        }

        foreach (var (nom, bloc) in progres)
            foreach (var (cle, valeur) in bloc as JsonMap ?? [])
                login.GetDictionary(nom)![cle] = valeur;
        return login;
    }

    /// <summary>Keeps what the models hold now.</summary>
    public static void Enregistrer()
    {
        if (ModelFruitsJoueur.liste_fruits is null) throw new InvalidOperationException("Nothing to keep before a login.");
        Files.WriteWhole(Fichier, Json.Write(new JsonMap
        {
            ["data_joueur"] = new JsonMap
            {
                ["nom"] = ModelJoueur.NomReel,
                ["nom_edite"] = ModelJoueur.nom_edite,
                ["iso_pays"] = ModelJoueur.iso_pays,
                ["langue"] = ModelJoueur.Langue,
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
                ["pot_etoile"] = new JsonMap { ["etoile"] = ModelPots.pot_etoile_nb_etoile, ["heure_next"] = ModelPots.pot_etoile_heure_next },
                ["pot_magique_type"] = ModelPots.pot_magique_type,
                ["pot_magique_echeance"] = ModelPots.pot_magique_echeance,
                ["pot_magique_clicks"] = ModelPots.pot_magique_clicks,
                ["pot_magique_type_next"] = ModelPots.pot_magique_type_next,
                ["cout_next"] = ModelPots.cout_next_clic,
                ["reduc_next"] = ModelPots.reduction_next_clic,
            },
            ["data_carte"] = new JsonMap { ["fruit"] = Cartes(ModelFruitsJoueur.liste_fruits), ["champignon"] = Cartes(ModelFruitsJoueur.liste_champignons!) },
            ["data_deck"] = new JsonMap { ["selection"] = ModelDecksJoueur.selection, ["liste_deck"] = ModelDecksJoueur.liste_decks },
        }));

        static List<int[]> Cartes(List<ModelFruitJoueur> cartes) => cartes.ConvertAll(c => new[] { c.id, c.niv, c.carte });
    }
}
