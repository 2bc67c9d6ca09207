using Pellomar.Server;

namespace Pellomar.Trials;

// What the player does with cards and flowers: the deck comes first.
internal sealed partial class Career
{
    /// <summary>Copies a bot's deck when the player owns all its fighters, and has them at better levels than the present ones.</summary>
    private void ChooseDeck()
    {
        var (fighters, best) = client.Read(player => (player.Deck.Fighters, Rules.Bots
            .Select(bot => bot.GetDictionary("deck").GetRecords("fruits", card => card.GetInt("num"))!.ToArray())
            .Where(deck => deck.All(number => player.Card(CardId.Fighter(number)) is not null))
            .Prepend(player.Deck.Fighters)
            .MaxBy(deck => deck.Sum(number => player.Card(CardId.Fighter(number))!.Level))!));

        foreach (var (leaving, coming) in fighters.Except(best).Zip(best.Except(fighters)))
            client.Ask(Service.Cards, CardsRequest.EditDeck, ("deck_selection", 1), ("type_fruit", "fruit"), ("fruit_maj", coming),
                ("position_cible", Array.IndexOf(fighters, leaving)));
    }

    /// <summary>The free card, and those of the deck that cost no more than half of the flowers.</summary>
    private void Shop()
    {
        foreach (var (place, card) in client.Read(player => player.Part<ShopState>().Cards.ToList()).Index())
            if (!card.IsSold && client.Read(player => card.Flowers == 0 || (Plays(player, card.Id) && card.Flowers <= player.Flowers / 2)))
                Does(Service.Shop, ShopRequest.BuyDailyCard, ("num_offre_dans_le_tableau", place));
    }

    private void UpgradeCards()
    {
        while (client.Read(NextUpgrade) is { } card)
        {
            if (!Does(Service.Cards, CardsRequest.Upgrade, ("fruit_to_upgrade", card.Id.Number), ("type_fruit", card.Id.Kind)))
                throw new InvalidOperationException($"The server refuses to upgrade {card}.");
            upgrades++;
        }
    }

    /// <summary>The cheapest of the deck; another card only when it costs at most half of what the deck is waiting for.</summary>
    private static Card? NextUpgrade(Player player)
    {
        var ready = player.Cards.Where(HasCopies).OrderBy(Price).ToList();
        var ofDeck = ready.Find(card => Plays(player, card.Id));
        if (ofDeck is not null && Price(ofDeck) <= player.Flowers) return ofDeck;

        var budget = ofDeck is null ? player.Flowers : Math.Min(player.Flowers, Price(ofDeck) / 2);
        return ready.Find(card => Price(card) <= budget);
    }

    private static bool HasCopies(Card card) =>
        Rules.Upgrades.ElementAtOrDefault(card.Level + 1)?.GetNBCarteUpgrade(Rules.Card(card.Id)!.Rarity) <= card.Copies;

    private static int Price(Card card) => Rules.Upgrades[card.Level + 1].droplets;

    private static bool Plays(Player player, CardId card) =>
        (card.IsMushroom ? player.Deck.Mushrooms : player.Deck.Fighters).Contains(card.Number);

    /// <summary>The fighter of the deck that lags most.</summary>
    private int Weakest() => client.Read(player => player.Deck.Fighters
        .Select(number => player.Card(CardId.Fighter(number))!)
        .Where(card => Rules.Card(card.Id)!.Rarity != TypeCarte.LEGENDARY)
        .MinBy(card => (card.Level, card.Copies))!.Id.Number);
}
