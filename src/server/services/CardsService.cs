/*
 * Puts owned cards into deck slots and raises their level. Both handlers find the card through
 * Owned, which throws for one that the player lacks, while an upgrade that the player cannot
 * afford is answered with a status word. An upgrade makes its checks first, then takes payment,
 * and only then stores the card and adds the xp.
 */
namespace Pellomar.Server;

/// <summary>The player's decks, and the upgrades of their cards.</summary>
public sealed class CardsService : Feature
{
    protected override void Map(Routes routes)
    {
        routes.Map(Service.Cards, CardsRequest.EditDeck, EditDeck);
        routes.Map(Service.Cards, CardsRequest.Upgrade, Upgrade);
    }

    private static JsonMap EditDeck(Request request)
    {
        var (player, form) = (request.Player, request.Form);
        player.ChosenDeck = form.Int("deck_selection", 1, request.Rules.LevelAt(player.Xp).Decks);
        if (!form.Has("fruit_maj")) return [];

        var card = Owned(request, "fruit_maj").Id;
        var slots = card.IsMushroom ? player.Deck.Mushrooms : player.Deck.Fighters;
        var slot = form.Int("position_cible", 0, slots.Length - 1);
        // Putting a card where it already lies passes: in a deck of 4, 7, 9, card 7 may go to
        // place 1 again, but not to place 0.
        if (slots[slot] != card.Number && slots.Contains(card.Number)) throw Refusal.BadRequest("card twice in a deck");

        slots[slot] = card.Number;
        return [];
    }

    private static JsonMap Upgrade(Request request)
    {
        var (player, rules) = (request.Player, request.Rules);
        var card = Owned(request, "fruit_to_upgrade");
        // The index is the level to reach and place 0 is unused, so with a Count of 14 a card of
        // level 13 is at its top.
        if (card.Level + 1 >= rules.Upgrades.Count) return Status("carte_niv_max");

        var step = rules.Upgrades[card.Level + 1];
        var copies = step.GetNBCarteUpgrade(rules.Card(card.Id)!.Rarity);
        if (card.Copies < copies) return Status("pas_assez_de_cartes");

        // Gems cover missing flowers if the form agrees: with 70 of 100 flowers, the player pays
        // those 70 and the gem price of 30.
        var missing = Math.Max(0, step.droplets - player.Flowers);
        if (missing > 0 && !request.Form.Flag("achete_fleur")) return Status("pas_assez_de_fleurs");

        var gems = Prices.GetFlowersPrice(rules.FlowerPacks, missing);
        if (!player.TryPay(gems, flowers: step.droplets - missing)) return Status("pas_assez_de_gem");

        card = card with { Level = card.Level + 1, Copies = card.Copies - copies };
        player.Put(card);
        player.AddXp(step.xp);
        return new()
        {
            ["status"] = "OK",
            ["retour_upgrade_carte"] = new JsonMap
            {
                ["carte_type"] = card.Id.Kind,
                ["carte_id"] = card.Id.Number,
                ["carte_niv"] = card.Level,
                ["carte_carte"] = card.Copies,
                ["joueur_xp"] = player.Xp,
                ["joueur_niv"] = player.Level,
                ["nb_droplets"] = player.Flowers,
                ["nb_gems"] = player.Gems,
            },
        };
    }

    /// <summary>
    /// The number alone does not name a card: type_fruit tells whether it counts among fighters or
    /// mushrooms.
    /// </summary>
    private static Card Owned(Request request, string field)
    {
        var number = request.Form.Int(field);
        var id = request.Form.Text("type_fruit") switch
        {
            "fruit" => CardId.Fighter(number),
            "champignon" => CardId.Mushroom(number),
            _ => throw Refusal.BadField("type_fruit"),
        };
        return request.Player.Card(id) ?? throw Refusal.BadRequest("card not owned");
    }

    private static JsonMap Status(string word) => new() { ["status"] = word };
}
