using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>The player's recent matches.</summary>
public static class ModelHistoriqueParties
{
    public static List<ModelInfoDuel> historique { get; } = [];

    /// <summary>Matches without two players are left out.</summary>
    public static void FromListing(JsonList liste) =>
        historique.ReplaceWith(liste.OfType<JsonMap>().Select(ModelInfoDuel.FromDictionary).OfType<ModelInfoDuel>());

    public static void Forget() => historique.Clear();
}
