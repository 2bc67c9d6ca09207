namespace Pellomar.Server;

// What every service gives and takes. A "Try" that says no has changed nothing.
public sealed partial class Player
{
    /// <summary>Far below what the client's numbers can hold.</summary>
    private const int maxHeld = 999_999_999;

    public void AddFlowers(int count) => Flowers = Sum(Flowers, count);

    public void AddGems(int count) => Gems = Sum(Gems, count);

    /// <returns>How many did not fit under the cap, and are lost.</returns>
    public int AddWands(int count)
    {
        var taken = Math.Min(count, Math.Max(Rules.MaxWands - Wands, 0));
        Wands = Sum(Wands, taken);
        return count - taken;
    }

    /// <returns>How many levels it brought.</returns>
    public int AddXp(int count)
    {
        var before = Level;
        Xp = Sum(Xp, count);
        return Level - before;
    }

    /// <summary>A loss is negative, and ends at 0. The arena follows the cups.</summary>
    /// <returns>What really changed.</returns>
    public int AddCups(int count)
    {
        var before = Cups;
        Cups = Sum(Cups, count);
        BestCups = Math.Max(BestCups, Cups);
        return Cups - before;
    }

    public bool TryPay(int gems = 0, int flowers = 0, int wands = 0)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(Math.Min(gems, Math.Min(flowers, wands)), "price");
        if (gems > Gems || flowers > Flowers || wands > Wands) return false;

        Gems -= gems;
        Flowers -= flowers;
        Wands -= wands;
        return true;
    }

    /// <summary>Null for one that the player has not found yet.</summary>
    public Card? Card(CardId id) => Cards.Find(card => card.Id == id);

    /// <summary>Replaces the one that the player owns, if any.</summary>
    public void Put(Card card)
    {
        var place = Cards.FindIndex(owned => owned.Id == card.Id);
        if (place < 0) Cards.Add(card);
        else Cards[place] = card;
    }

    /// <summary>A card that is new to the player starts at the first level of its rarity, and keeps all its copies.</summary>
    public void AddCards(CardId id, int copies)
    {
        var rule = Rules.Card(id) ?? throw new ArgumentException($"{id} is no card to collect.", nameof(id));
        var card = Card(id) ?? new(id, rule.FirstLevel, Copies: 0);
        Put(card with { Copies = Sum(card.Copies, copies) });
    }

    /// <summary>
    /// Draws a pot for the player's arena and hands over what it holds. <see cref="PotsOpened"/> is the caller's to count.
    /// </summary>
    public PotContent OpenPot(TypePot type) => Receive(PotDraw.Draw(Rules, type, Arena, Work.Random));

    public PotContent Receive(PotContent pot)
    {
        AddFlowers(pot.Flowers);
        AddGems(pot.Gems);
        foreach (var (card, copies) in pot.Lots) AddCards(card, copies);
        return pot;
    }

    private static int Sum(int held, int more) => (int)Math.Clamp((long)held + more, 0, maxHeld);
}
