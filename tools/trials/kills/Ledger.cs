namespace Pellomar.Trials;

/// <summary>What one act changes in one holding of one player.</summary>
public readonly record struct Entry(int Player, string Holding, long Change);

/// <summary>
/// What each player must own, by the prices of the rules and by what they were told. Only its opening figures come from the server. Any
/// thread may call.
/// </summary>
public sealed class Ledger
{
    public const string Gems = "gem", Flowers = "droplets", Xp = "xp", Cups = "coupe", Wins = "partie_gagne";

    private readonly Lock gate = new();
    private readonly Dictionary<(int Player, string Holding), (long Amount, long LastChange)> books = [];
    private readonly List<Entry[]> doubts = [];

    /// <summary>Holdings that fall short of their last change, and those that have gone beyond it.</summary>
    public List<string> Lost { get; } = [];

    /// <inheritdoc cref="Lost"/>
    public List<string> Doubled { get; } = [];

    public static string Copies(string kind, int card) => $"copies of {kind} {card}";

    public static string Level(string kind, int card) => $"level of {kind} {card}";

    /// <summary>A player's holdings, from the reply that fills the home.</summary>
    public static IEnumerable<(int Player, string Holding, long Amount)> Read(int player, JsonMap home)
    {
        foreach (var holding in new[] { Gems, Flowers, Xp, Cups, Wins })
            yield return (player, holding, home.GetInt(0, "data_joueur", holding));
        foreach (var (kind, cards) in home.GetDictionary("data_carte")!)
        {
            foreach (var card in ((JsonList)cards!).Select(card => ((JsonList)card!).GetListInt()!))
            {
                yield return (player, Level(kind, card[0]), card[1]);
                yield return (player, Copies(kind, card[0]), card[2]);
            }
        }
    }

    public int Amount(int player, string holding)
    {
        lock (gate) return (int)books[(player, holding)].Amount;
    }

    public void Book(IEnumerable<Entry> act)
    {
        lock (gate)
        {
            foreach (var (player, holding, change) in act.Where(entry => entry.Change != 0))
                books[(player, holding)] = (books[(player, holding)].Amount + change, change);
        }
    }

    /// <summary>An act that nobody has confirmed and nobody repeats: it must have happened wholly, or not at all.</summary>
    /// <param name="act">Its first entry tells which: no other act in doubt may change that holding.</param>
    public void Doubt(Entry[] act)
    {
        lock (gate) doubts.Add(act);
    }

    /// <summary>Holds the books against what the server says while nobody acts. Each difference is noted once.</summary>
    /// <returns>How many of the acts in doubt have happened.</returns>
    public int Audit(IEnumerable<(int Player, string Holding, long Amount)> holdings)
    {
        var found = holdings.ToDictionary(line => (line.Player, line.Holding), line => line.Amount);
        var happened = doubts.FindAll(act => found[(act[0].Player, act[0].Holding)] != Amount(act[0].Player, act[0].Holding));
        doubts.Clear();
        happened.ForEach(Book);

        foreach (var key in found.Keys.Union(books.Keys).ToList())
        {
            var amount = found.GetValueOrDefault(key);
            var (due, lastChange) = books.GetValueOrDefault(key, (amount, 0));
            books[key] = (amount, lastChange);
            if (amount == due) continue;

            var hasGoneBeyond = Math.Sign(amount - due) == Math.Sign(lastChange);
            (hasGoneBeyond ? Doubled : Lost).Add($"player {key.Player}, {key.Holding}: {amount} in place of {due}");
        }

        return happened.Count;
    }
}
