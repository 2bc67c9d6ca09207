/*
 * Carries one player's match result, built by FromDictionary from the server's key-value answer.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Flow;

/// <summary>What a match has brought one player, as its end tells it.</summary>
public sealed record ResultatPartie(
    RecompenseStatus status, RecompenseResultat resultat_en_attente, int magic_point, int coupe, int etoile, int droplet)
{
    /// <summary>
    /// The two reward strings pass through ModelRecompenseEnAttente; the droplet value is read from
    /// the plural key "droplets".
    /// </summary>
    public static ResultatPartie FromDictionary(JsonMap dico) => new(
        ModelRecompenseEnAttente.GetStatusFromServer(dico.GetString("status")),
        ModelRecompenseEnAttente.GetResultFromServer(dico.GetString("resultat_en_attente")),
        dico.GetInt("magic_point"),
        dico.GetInt("coupe"),
        dico.GetInt("etoile"),
        dico.GetInt("droplets"));

    /// <summary>
    /// Leaves out resultat_en_attente, so the text doesn't show the complete record.
    /// </summary>
    public override string ToString() =>
        $"ResultatPartie :: status: {status} - magic_point: {magic_point} - coupe: {coupe} - etoile: {etoile} - droplet: {droplet}";
}
