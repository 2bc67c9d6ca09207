using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Flow;

/// <summary>
/// The cards of every seat: this player's hand and those that wait behind it, and the decks that this device plays for others, whose
/// first four cards are their hand.
/// </summary>
public static class MesStacks
{
    public const int TailleMain = 4;

    /// <summary>This player's four cards, by their place; none before a match.</summary>
    public static ModelStack?[] Main { get; } = new ModelStack?[TailleMain];

    /// <summary>This player's other cards, the next one first.</summary>
    public static Queue<ModelStack> MaListedeStacksAVenir { get; private set; } = [];

    public static List<ModelFruit> ListFruitsAI { get; private set; } = [];
    public static List<ModelFruit> ListFruitsAI2 { get; private set; } = [];

    /// <summary>The cards of our side's other seat; without one, our own, for a bot that plays in our place.</summary>
    public static List<ModelFruit> ListFruitsAlly { get; private set; } = [];

    public static ModelStack? Suivante => MaListedeStacksAVenir.TryPeek(out var stack) ? stack : null;

    /// <summary>Deals all cards for a new match.</summary>
    public static void InitStackMachine()
    {
        var allie = ParamsPartie.IsPartieDouble ? ParamsPartie.NumPasCeJoueur : ParamsPartie.NumCeJoueur;
        ListFruitsAI = Deck(ModelsFruits.fruits_joueurs_adversaire, 0);
        ListFruitsAI2 = Deck(ModelsFruits.fruits_joueurs_adversaire, 1);
        ListFruitsAlly = Deck(ModelsFruits.fruits_joueurs_client, allie);
        Distribuer(Deck(ModelsFruits.fruits_joueurs_client, ParamsPartie.NumCeJoueur).Select(fruit => new ModelStack(fruit)));
    }

    /// <summary>Puts the next card in the place of a played one, which goes to the back.</summary>
    public static void MachineAStack(int place)
    {
        if (Main[place] is not { } jouee) return;

        MaListedeStacksAVenir.Enqueue(jouee);
        Main[place] = MaListedeStacksAVenir.Dequeue();
    }

    /// <summary>The same for a seat that this device plays.</summary>
    public static void MachineAStackAI(int num, (bool, int) joueur)
    {
        var cartes = Cartes(joueur);
        if (cartes.Count == 0) return;

        var place = Math.Max(0, cartes.FindLastIndex(fruit => fruit.num == num));
        var jouee = cartes[place];
        cartes.RemoveAt(place);
        cartes.Add(jouee);
    }

    /// <param name="pos">From 1; the hand has the first four.</param>
    public static ModelFruit? GetStackAIAtPosCurrent(int pos, (bool, int) joueur) => Cartes(joueur).ElementAtOrDefault(pos - 1);

    /// <summary>That seat holds a card for which lower prices are worth it.</summary>
    public static bool HasPlusCherCarte((bool, int) joueur)
    {
        var cartes = Cartes(joueur);
        var max = 0;
        foreach (var fruit in cartes) max = Math.Max(max, fruit.cout_nectar);
        for (var i = 0; i < TailleMain && i < cartes.Count; i++)
            if (cartes[i].cout_nectar > 5 || cartes[i].cout_nectar >= max) return true;
        return false;
    }

    public static List<int> listeFruitsAdvSync((bool, int) joueur) => Cartes(joueur).ConvertAll(fruit => fruit.num);

    /// <summary>Only a replay knows the opponent's cards in their order.</summary>
    public static void listeFruitsSyncJ2(IEnumerable<int> ids)
    {
        if (!ParamsPartie.isReplay) return;

        ListFruitsAI = [.. ids.Select(num => ModelsFruits.GetFruitByNumAndLvl(num, ParamsPartie.LvlCarteAdversaireByNum(num)))];
    }

    /// <summary>This player's cards as they travel: the hand, then those to come.</summary>
    public static List<int> CreateListStacks() =>
        [.. Main.OfType<ModelStack>().Concat(MaListedeStacksAVenir).Select(stack => stack.StackFruit.num)];

    /// <summary>Takes over the order that the match gives; one that names the hand as it is changes nothing.</summary>
    public static void Reorganisation(IReadOnlyList<int> ordre)
    {
        var connues = MaListedeStacksAVenir.Concat(Main.OfType<ModelStack>()).ToList();
        List<ModelStack> rangees = [];
        foreach (var num in ordre)
        {
            if (connues.FindIndex(stack => stack.StackFruit.num == num) is not (>= 0 and var place)) continue;

            rangees.Add(connues[place]);
            connues.RemoveAt(place);
        }

        if (rangees.Count < TailleMain) Log.Warn($"[MesStacks] a card order without a whole hand: {string.Join(",", ordre)}");
        else if (!rangees.Take(TailleMain).SequenceEqual(Main)) Distribuer(rangees);
    }

    internal static void Oublier()
    {
        Distribuer([]);
        ListFruitsAI = [];
        ListFruitsAI2 = [];
        ListFruitsAlly = [];
    }

    internal static void Distribuer(IEnumerable<ModelStack> cartes)
    {
        MaListedeStacksAVenir = new(cartes);
        for (var i = 0; i < TailleMain; i++) Main[i] = MaListedeStacksAVenir.TryDequeue(out var stack) ? stack : null;
    }

    private static List<ModelFruit> Cartes((bool, int) joueur) => joueur switch
    {
        (true, _) => ListFruitsAlly,
        (false, 0) => ListFruitsAI,
        (false, 1) => ListFruitsAI2,
        _ => [],
    };

    private static List<ModelFruit> Deck(List<ModelFruit>[] joueurs, int num) => num < joueurs.Length ? [.. joueurs[num]] : [];
}
