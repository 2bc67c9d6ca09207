namespace Pellomar.Server;

/// <summary>The part that most replies share: the player's state as the client's models read it.</summary>
internal static class CommonBlock
{
    /// <summary>
    /// Adds the common block to an answer. Where both have a value, the answer's own stands; a section that both have is merged.
    /// </summary>
    public static void AddTo(JsonMap root, Request request, bool cardsChanged)
    {
        var player = request.Player;
        var block = new JsonMap { ["data_joueur"] = Record(player) };
        if (request.WantsEverything || cardsChanged) block["data_carte"] = Collection(player);

        // The client changes its decks before it tells us. Sent with every reply, they would undo a change that is still on its way.
        if (request.WantsEverything) block["data_deck"] = Decks(player);
        foreach (var feature in request.Work.Core.Features) feature.Describe(request, block);

        foreach (var (key, value) in block)
        {
            if (root.TryAdd(key, value) || root[key] is not JsonMap own || value is not JsonMap common) continue;
            foreach (var (name, entry) in common) own.TryAdd(name, entry);
        }
    }

    public static JsonMap Collection(Player player) =>
        new() { ["fruit"] = Cards(player, mushrooms: false), ["champignon"] = Cards(player, mushrooms: true) };

    private static JsonMap Record(Player player) => new()
    {
        ["etat"] = player.IsSuspended ? "suspendu" : "actif",
        ["nom"] = player.Name,
        ["nom_edite"] = player.NameChanges,
        ["langue"] = player.Language,
        ["iso_pays"] = player.Country,
        ["partie_gagne"] = player.Wins,
        ["xp"] = player.Xp,
        ["niveau"] = player.Level,
        ["coupe"] = player.Cups,
        ["arene"] = player.Arena,
        ["arene_championnat"] = player.RoadStep,
        ["gem"] = player.Gems,
        ["droplets"] = player.Flowers,
        ["magic_point"] = player.Wands,
        ["pot_recolte"] = player.PotsOpened,
        ["no_club"] = player.Clan,
        ["vip"] = player.VipUntil,
    };

    private static List<int[]> Cards(Player player, bool mushrooms) =>
        [.. player.Cards.Where(card => card.Id.IsMushroom == mushrooms).Select(card => new[] { card.Id.Number, card.Level, card.Copies })];

    private static JsonMap Decks(Player player) => new()
    {
        ["selection"] = player.ChosenDeck,
        ["liste_deck"] = new JsonList(player.Decks.Select((deck, place) =>
            new JsonMap { ["num"] = place + 1, ["fruits"] = deck.Fighters, ["champignons"] = deck.Mushrooms })),
    };
}
