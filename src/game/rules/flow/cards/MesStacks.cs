using Pellomar.Game.Params;

namespace Pellomar.Game.Flow;

/// <summary>
/// The cards of every seat: this player's hand and those that wait behind it, and the decks that this device plays for others, whose
/// first four cards are their hand.
/// </summary>
public static class MesStacks
{
    public const int HandSize = 4;

    /// <summary>This player's four cards, by their place; all null before a match.</summary>
    public static ModelStack?[] Hand { get; } = new ModelStack?[HandSize];

    /// <summary>This player's other cards, the next one first.</summary>
    public static Queue<ModelStack> MaListedeStacksAVenir { get; private set; } = [];

    public static List<ModelFruit> ListFruitsAI { get; private set; } = [];
    public static List<ModelFruit> ListFruitsAI2 { get; private set; } = [];

    /// <summary>The cards of our side's other seat; without one, our own, for a bot that plays in our place.</summary>
    public static List<ModelFruit> ListFruitsAlly { get; private set; } = [];

    public static ModelStack? Next => MaListedeStacksAVenir.TryPeek(out var stack) ? stack : null;

    /// <summary>Deals all cards for a new match.</summary>
    public static void InitStackMachine()
    {
        var allyIndex = ParamsPartie.IsPartieDouble ? ParamsPartie.NumPasCeJoueur : ParamsPartie.NumCeJoueur;
        ListFruitsAI = GetDeck(ModelsFruits.fruits_joueurs_adversaire, 0);
        ListFruitsAI2 = GetDeck(ModelsFruits.fruits_joueurs_adversaire, 1);
        ListFruitsAlly = GetDeck(ModelsFruits.fruits_joueurs_client, allyIndex);
        Deal(GetDeck(ModelsFruits.fruits_joueurs_client, ParamsPartie.NumCeJoueur).Select(fruit => new ModelStack(fruit)));
    }

    /// <summary>Puts the next card in the place of a played one, which goes to the back.</summary>
    public static void MachineAStack(int place)
    {
        if (Hand[place] is not { } played) return;

        MaListedeStacksAVenir.Enqueue(played);
        Hand[place] = MaListedeStacksAVenir.Dequeue();
    }

    /// <summary>Moves a played card to the back, for a seat that this device plays.</summary>
    public static void MachineAStackAI(int num, (bool, int) joueur)
    {
        var cards = GetCards(joueur);
        if (cards.Count == 0) return;

        var place = Math.Max(0, cards.FindLastIndex(fruit => fruit.num == num));
        var played = cards[place];
        cards.RemoveAt(place);
        cards.Add(played);
    }

    /// <param name="pos">From 1; the hand has the first four.</param>
    public static ModelFruit? GetStackAIAtPosCurrent(int pos, (bool, int) joueur) => GetCards(joueur).ElementAtOrDefault(pos - 1);

    /// <summary>That seat holds a card for which lower prices are worth it.</summary>
    public static bool HasPlusCherCarte((bool, int) joueur)
    {
        var cards = GetCards(joueur);
        var max = 0;
        foreach (var fruit in cards) max = Math.Max(max, fruit.cout_nectar);
        for (var i = 0; i < HandSize && i < cards.Count; i++)
            if (cards[i].cout_nectar > 5 || cards[i].cout_nectar >= max) return true;
        return false;
    }

    public static List<int> listeFruitsAdvSync((bool, int) joueur) => GetCards(joueur).ConvertAll(fruit => fruit.num);

    /// <summary>Only a replay knows the opponent's cards in their order.</summary>
    public static void listeFruitsSyncJ2(IEnumerable<int> ids)
    {
        if (!ParamsPartie.isReplay) return;

        ListFruitsAI = [.. ids.Select(num => ModelsFruits.GetFruitByNumAndLvl(num, ParamsPartie.LvlCarteAdversaireByNum(num)))];
    }

    /// <summary>This player's cards as they travel: the hand, then those to come.</summary>
    public static List<int> CreateListStacks() =>
        [.. Hand.OfType<ModelStack>().Concat(MaListedeStacksAVenir).Select(stack => stack.StackFruit.num)];

    /// <summary>Takes over the order that the match gives; one that names the hand as it is changes nothing.</summary>
    public static void Reorganisation(IReadOnlyList<int> order)
    {
        var known = MaListedeStacksAVenir.Concat(Hand.OfType<ModelStack>()).ToList();
        List<ModelStack> rows = [];
        foreach (var num in order)
        {
            if (known.FindIndex(stack => stack.StackFruit.num == num) is not (>= 0 and var place)) continue;

            rows.Add(known[place]);
            known.RemoveAt(place);
        }

        if (rows.Count < HandSize) Log.Warn($"[MesStacks] a card order without a whole hand: {string.Join(",", order)}");
        else if (!rows.Take(HandSize).SequenceEqual(Hand)) Deal(rows);
    }

    internal static void Forget()
    {
        Deal([]);
        ListFruitsAI = [];
        ListFruitsAI2 = [];
        ListFruitsAlly = [];
    }

    internal static void Deal(IEnumerable<ModelStack> cards)
    {
        MaListedeStacksAVenir = new(cards);
        for (var i = 0; i < HandSize; i++) Hand[i] = MaListedeStacksAVenir.TryDequeue(out var stack) ? stack : null;
    }

    private static List<ModelFruit> GetCards((bool, int) player) => player switch
    {
        (true, _) => ListFruitsAlly,
        (false, 0) => ListFruitsAI,
        (false, 1) => ListFruitsAI2,
        _ => [],
    };

    private static List<ModelFruit> GetDeck(List<ModelFruit>[] decks, int num) => num < decks.Length ? [.. decks[num]] : [];
}
