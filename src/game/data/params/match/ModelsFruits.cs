/*
 * Turns the decks of both sides into fighter and mushroom models and answers lookups by side and
 * seat. ParamsPartie sets its player arrays and then calls Populate, which rebuilds all four
 * arrays from them. Callers ask for client or opponent, and ParamsPartie.IsHote maps that to host
 * or guest. A seat is the player's index on that side.
 */
using Pellomar.Game.Util;

using Player = Pellomar.Game.Params.ParamsPartieJoueur;

namespace Pellomar.Game.Params;

/// <summary>
/// The fighters and mushroom cards of all players of the match, at their levels. Fighters are handed out as copies, mushroom
/// cards as they are.
/// </summary>
public static class ModelsFruits
{
    public static List<ModelFruit>[] fruits_joueurs_hote { get; private set; } = [];
    public static List<ModelFruit>[] fruits_joueurs_invite { get; private set; } = [];
    public static List<ModelPouvoirCarte>[] pouvoirs_joueurs_hote { get; private set; } = [];
    public static List<ModelPouvoirCarte>[] pouvoirs_joueurs_invite { get; private set; } = [];

    /// <summary>
    /// The side is picked at each read, so IsHote may still change after Populate, as it does in
    /// ParamsPartie.FromDictionary.
    /// </summary>
    public static List<ModelFruit>[] fruits_joueurs_client => GetFruits(client: true);
    public static List<ModelFruit>[] fruits_joueurs_adversaire => GetFruits(client: false);
    public static List<ModelFruit> fruits_deck => fruits_joueurs_client[ParamsPartie.NumCeJoueur];
    /// <summary>
    /// Throws when the opposing side has no players, as after ParamsPartie.Reset.
    /// </summary>
    public static List<ModelFruit> fruits_deck_adversaire => fruits_joueurs_adversaire[0];

    /// <summary>From the decks of the match.</summary>
    internal static void Populate()
    {
        // Levels are resolved here through ParamsJeu, so a deck changed later, as by SetTuto,
        // needs another Populate.
        fruits_joueurs_hote = [.. ParamsPartie.joueurs_hote.Select(GetFruits)];
        fruits_joueurs_invite = [.. ParamsPartie.joueurs_invite.Select(GetFruits)];
        pouvoirs_joueurs_hote = [.. ParamsPartie.joueurs_hote.Select(GetPowers)];
        pouvoirs_joueurs_invite = [.. ParamsPartie.joueurs_invite.Select(GetPowers)];
    }

    /// <param name="numJoueur">By default us, or the first opponent.</param>
    public static ModelFruit? GetFruitAtPos(int pos, bool client, int numJoueur = -1) =>
        GetFruits(client)[GetSeat(client, numJoueur)].ElementAtOrDefault(pos)?._clone();

    /// <param name="forceGetFruitLvl">Above 0: a fighter that is not in the deck comes at this level.</param>
    /// <inheritdoc cref="GetFruitAtPos"/>
    public static ModelFruit GetFruitByNum(int num, bool client, int numJoueur = -1, int forceGetFruitLvl = -1)
    {
        // A seat that does not exist gives null here and falls through to the forced level or the
        // exception; GetFruitAtPos throws on its index instead.
        var fruits = GetFruits(client).ElementAtOrDefault(GetSeat(client, numJoueur));
        if (fruits?.Find(fruit => fruit.num == num) is { } found) return found._clone();
        if (forceGetFruitLvl > 0) return GetFruitByNumAndLvl(num, forceGetFruitLvl);
        throw new MyException($"[ModelsFruits] GetFruitByNum : fruit non trouvé {num} {string.Join(",", fruits ?? [])}");
    }

    public static ModelFruit GetFruitByNumAndLvl(int num, int lvl) => ParamsJeu.GetModelFruitByNum(num, lvl);

    public static int GetCoutFruitByNum(int num) => ParamsJeu.GetCoutNectar(num);

    /// <inheritdoc cref="GetFruitAtPos"/>
    public static ModelPouvoirCarte? GetPouvoirAtPos(int pos, bool client, int numJoueur = -1) =>
        (client == ParamsPartie.IsHote ? pouvoirs_joueurs_hote : pouvoirs_joueurs_invite)[GetSeat(client, numJoueur)].ElementAtOrDefault(pos);

    public static ModelFruit GetWallModelFruit(int PV, int Lvl) => new() { num = -1, vie = PV, Level = Lvl };

    public static ModelFruit GetTowerModelFruit(int PV, int Lvl) => new()
    {
        num = -1,
        vie = PV,
        Level = Lvl,
        vitesse = 0.085f,
        attaque_degat = 150,
        attaque_fequence = 12,
        attaque_distance = 2.5f,
        attaque_type = ParamsJeu.AttaqueType.LES2,
    };

    /// <summary>The card as it is in the deck of a seat; null when it is not in there.</summary>
    public static ModelFruit? FindInDeck(int num, bool client, int numJoueur) =>
        GetFruits(client).ElementAtOrDefault(numJoueur)?.Find(fruit => fruit.num == num);

    /// <summary>
    /// Equal flags mean the host's side: client while we host, or opponent while we are the guest.
    /// </summary>
    private static List<ModelFruit>[] GetFruits(bool client) => client == ParamsPartie.IsHote ? fruits_joueurs_hote : fruits_joueurs_invite;

    /// <summary>
    /// With NumCeJoueur 1 and no seat given, client gives seat 1 and opponent gives seat 0.
    /// </summary>
    private static int GetSeat(bool client, int numJoueur) => numJoueur >= 0 ? numJoueur : client ? ParamsPartie.NumCeJoueur : 0;

    /// <summary>
    /// A player without a deck gets an empty list, which keeps the seats aligned with the player
    /// arrays.
    /// </summary>
    private static List<ModelFruit> GetFruits(Player player) =>
        player.deck?.fruits.ConvertAll(card => ParamsJeu.GetModelFruitByNum(card.num, card.niv)) ?? [];

    private static List<ModelPouvoirCarte> GetPowers(Player player)
    {
        var cards = player.deck?.champignons ?? [];
        // Cards without a model are dropped, so positions can differ from the deck: if the first
        // of two is dropped, the second is at position 0.
        return [.. cards.Select(card => ParamsJeu.GetModelPouvoirCarteByNum(card.num, card.niv)).OfType<ModelPouvoirCarte>()];
    }
}
