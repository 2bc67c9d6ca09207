namespace Pellomar.Game.Models;

/// <summary>The player's recent matches.</summary>
public static class ModelHistoriqueParties
{
    public static List<ModelInfoDuel> historique { get; private set; } = [];

    /// <summary>Matches without two players are left out.</summary>
    public static void FromListing(JsonList liste) =>
        historique = [.. liste.OfType<JsonMap>().Select(ModelInfoDuel.FromDictionary).OfType<ModelInfoDuel>()];

    public static void Reinitialiser() => historique = [];
}
