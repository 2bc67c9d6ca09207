/*
 * Puts the computer opponent to the test, in whole matches run by BotMatch and BlindCommand, and
 * move by move through a BotBrain on a field that stands still. WaitForPlay drives such a brain
 * until a new unit turns up in UnitsJ2, while PlayLikeABeginner plays the human side of the
 * training matches. Both work on static match state such as PartieController and MesStacks, so a
 * match has to be running before they are called.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Trials;

namespace Pellomar.Tests.Game.Rules;

public sealed class BotTests : InMatch
{
    /// <summary>
    /// The match with seed 8 stands between the two runs of seed 7, so that state handed on from
    /// one match to the next would show as a difference. The bound of 20 plays keeps an idle match
    /// from passing.
    /// </summary>
    [Fact]
    public void The_same_seed_plays_the_same_match_and_leaves_nothing_behind()
    {
        LogIn();
        var first = BotMatch.Play(7);
        BotMatch.Play(8);

        Assert.Equal(first, BotMatch.Play(7));
        Assert.Equal(0, first.Leftovers);
        Assert.True(first.Plays > 20);
    }

    [Theory]
    [InlineData(149, 2, false)]
    [InlineData(150, 2, true)]
    [InlineData(229, 3, false)]
    [InlineData(230, 3, true)]
    public void With_enough_fighters_on_the_field_it_spares_players_with_few_trophies(int cups, int botFruits, bool plays)
    {
        using var match = StartMatch().Advance(5);
        ParamsPartie.PartieClient.coupes = cups;
        ParamsPartie.PartieClient.arene = 5;
        for (var i = 0; i < botFruits; i++) Drop(FruitNom.Grombsteque, mine: false);

        Assert.Equal(plays, WaitForPlay() is not null);
    }

    [Fact]
    public void It_meets_whoever_comes_for_its_towers_on_their_floor_before_they_are_reached()
    {
        using var match = StartMatch().Advance(5);
        ParamsPartie.PartieClient.arene = 5;
        var intruder = Drop(FruitNom.Grombsteque, x: 3);
        match.Advance(1);

        var defender = WaitForPlay()!;
        Assert.Equal(intruder.FloorFruit, defender.FloorFruit);
        // Both places count from the bot's end of the field, so the defender must stand between
        // its own towers and the intruder.
        Assert.InRange(defender.DistanceParcourueX, 0, intruder.GetDistanceXInverse);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void It_pays_for_the_cards_of_its_deck_and_has_no_others(bool isOwn)
    {
        using var match = StartMatch().Advance(5);
        // The pattern binds tighter than ==, so this picks the lowest number that is in the deck
        // or, for false, the lowest that is not.
        var card = Enumerable.Range(1, 20).First(num => ModelsFruits.FindInDeck(num, false, 0) is not null == isOwn);
        PartieController._quantityElixirJ2 = NectarGauge._maxElixir;
        var before = ControllerCombat.UnitsJ2.Count;

        MultiplayerEventsManager.SendLanceStackIA(card, 1, 1, joueur_local: false, 0, Floor.up, 200);
        Assert.Equal(isOwn ? ParamsJeu.GetCoutNectar(card) : 0, NectarGauge._maxElixir - PartieController._quantityElixirJ2);
        Assert.Equal(isOwn, ControllerCombat.UnitsJ2.Count > before);
    }

    [Fact]
    public void A_player_who_defends_and_attacks_wins_the_first_training_matches()
    {
        LogIn();
        var bots = GameData.Read<JsonList>("bots").Cast<JsonMap>().ToList();
        var beginner = ParamsPartieJoueur.FromMe();
        beginner.deck = DeckJoueur.FromMoi();
        var won = 0;
        for (var seed = 0; seed < 5; seed++)
        {
            using var match = new HeadlessMatch(beginner.ToDictionary(), bots[seed % 3], seed, type: TypeDePartie.entrainement);
            while (!MultiplayerEventsManager.PartieFinie)
            {
                match.Advance(3);
                PlayLikeABeginner();
            }

            if (MultiplayerEventsManager._lastPartieStatus > 0) won++;
        }

        Assert.InRange(won, 3, 5);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(3, -1)]
    public void Dropping_cards_blindly_beats_the_first_opponents_but_not_those_of_the_third_arena(int arena, int outcome)
    {
        LogIn();
        var bots = BotMatch.BotsOfArena(arena);

        // Two seeds in a row meet the same bot: with three bots, seeds 0 to 7 meet 0, 0, 1, 1, 2,
        // 2, 0, 0. The sign of the sum decides, so single matches may go the other way.
        Assert.Equal(outcome, Math.Sign(Enumerable.Range(0, 12).Sum(seed => BlindCommand.Play(bots[seed / 2 % bots.Count], seed))));
    }

    /// <summary>
    /// The first fighter that the bot plays with full nectar while the field stands still; null when it plays none within 20 seconds.
    /// </summary>
    private static Abs_IA? WaitForPlay()
    {
        var brain = new BotBrain((false, 0), ParamsPartie.PartieAdversaire);
        var before = ControllerCombat.UnitsJ2.Count;
        for (var i = 0; i < 20 * 60 && ControllerCombat.UnitsJ2.Count == before; i++)
        {
            PartieController._quantityElixirJ2 = NectarGauge._maxElixir;
            brain.GestionTimerAI();
        }

        // The match is not advanced meanwhile, so the first new unit is looked up at the index
        // that was the old count.
        return ControllerCombat.UnitsJ2.ElementAtOrDefault(before);
    }

    /// <summary>
    /// Plays like a beginner: the most expensive card against whoever comes near the towers; otherwise it saves nectar, then attacks.
    /// </summary>
    private static void PlayLikeABeginner()
    {
        var intruder = ControllerCombat.UnitsJ2.Where(unit => !unit.IsTower && unit.viesync > 0 && unit.FloorFruit == DropRules.OwnFloor)
            .MaxBy(unit => unit.DistanceParcourueX);
        var isAttacking = ControllerCombat.UnitsJ1.Exists(unit => !unit.IsTower && unit.FloorFruit == DropRules.OpponentFloor);
        // An intruder is met with whatever nectar there is; without one, 8 are saved for a first
        // attack and 4 are enough to support a running one.
        if (intruder is null && PartieController._quantityElixir < (isAttacking ? 4 : 8)) return;

        var choice = MesStacks.Hand
            .Where(card => card!.Price <= PartieController._quantityElixir && card.StackFruit.attaque_degat > 0
            && (intruder is not { isaerien: true } || card.StackFruit.CanAerien))
            .MaxBy(card => card!.Price);
        if (choice is null) return;

        // The card lands short of the intruder by its own reach and 1.5 more: an intruder at 9 and
        // a reach of 3 give 4.5.
        var x = intruder is null ? 12 : Math.Clamp(intruder.GetDistanceXInverse - 1.5f - choice.StackFruit.attaque_distance, 0.5f, 12);
        GestionnaireStacks.Play(Array.IndexOf(MesStacks.Hand, choice), DropRules.OwnFloor, x);
    }
}
