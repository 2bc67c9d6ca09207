/*
 * Tests the opponent's play in two ways: single decisions and whole matches. For a decision, a
 * match is started, the field is prepared and Reflechir asks a new Cerveau for its first fighter;
 * for whole matches, BotMatch, BlindCommand or the Debutant routine play to the end. Gauges, units
 * and parameters are static, so a match must be under way before the helpers are called.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;
using Pellomar.Trials;

namespace Pellomar.Tests.Game.Match;

public sealed class BotTests : EnMatch
{
    [Fact]
    public void The_same_seed_plays_the_same_match_and_leaves_nothing_behind()
    {
        Connecter();
        var premier = BotMatch.Play(7);
        // A different match runs between the two equal ones; state that it left behind would
        // change the second result for seed 7.
        BotMatch.Play(8);

        Assert.Equal(premier, BotMatch.Play(7));
        Assert.Equal(0, premier.Leftovers);
        Assert.True(premier.Plays > 20);
    }

    /// <summary>
    /// The limit rises with the fighters already on the field: two hold it back below 150 trophies,
    /// three below 230. The rows sit on both sides of each limit.
    /// </summary>
    [Theory]
    [InlineData(149, 2, false)]
    [InlineData(150, 2, true)]
    [InlineData(229, 3, false)]
    [InlineData(230, 3, true)]
    public void With_enough_fighters_on_the_field_it_spares_players_with_few_trophies(int coupes, int sesFruits, bool joue)
    {
        using var partie = Commencer().Avancer(5);
        ParamsPartie.PartieClient.coupes = coupes;
        ParamsPartie.PartieClient.arene = 5;
        for (var i = 0; i < sesFruits; i++) Lacher(13, joueur: false);

        Assert.Equal(joue, Reflechir() is not null);
    }

    [Fact]
    public void It_meets_whoever_comes_for_its_towers_on_their_floor_before_they_are_reached()
    {
        using var partie = Commencer().Avancer(5);
        ParamsPartie.PartieClient.arene = 5;
        var intrus = Lacher(13, x: 3);
        partie.Avancer(1);

        var defenseur = Reflechir()!;
        Assert.Equal(intrus.FloorFruit, defenseur.FloorFruit);
        // GetDistanceXInverse measures the intruder from the defender's end, so this range puts
        // the defender between its towers and the intruder.
        Assert.InRange(defenseur.DistanceParcourueX, 0, intrus.GetDistanceXInverse);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void It_pays_for_the_cards_of_its_deck_and_has_no_others(bool aLui)
    {
        using var partie = Commencer().Avancer(5);
        // Finds the first of 20 numbers that is in the opponent's deck, or the first that is not,
        // so the test does not depend on a particular deck.
        var carte = Enumerable.Range(1, 20).First(num => ModelsFruits.DansLeDeck(num, false, 0) is not null == aLui);
        // A full gauge lets the price be read as the maximum less what remains. A foreign card
        // must cost nothing and bring no unit.
        PartieController._quantityElixirJ2 = JaugeNectar._maxElixir;
        var avant = ControllerCombat.UnitsJ2.Count;

        MultiplayerEventsManager.SendLanceStackIA(carte, 1, 1, joueur_local: false, 0, Floor.up, 200);
        Assert.Equal(aLui ? ParamsJeu.GetCoutNectar(carte) : 0, JaugeNectar._maxElixir - PartieController._quantityElixirJ2);
        Assert.Equal(aLui, ControllerCombat.UnitsJ2.Count > avant);
    }

    [Fact]
    public void A_player_who_defends_and_attacks_wins_the_first_training_matches()
    {
        Connecter();
        // Seeds 0 to 4 meet the first three bots in turn: 0, 1, 2, 0, 1. Three wins out of five
        // are enough, which leaves room for an unlucky match.
        var bots = Donnees.Lire<JsonList>("bots").Cast<JsonMap>().ToList();
        var debutant = ParamsPartieJoueur.FromMe();
        debutant.deck = DeckJoueur.FromMoi();
        var gagnees = 0;
        for (var seed = 0; seed < 5; seed++)
        {
            using var partie = new PartieSansFenetre(debutant.ToDictionary(), bots[seed % 3], seed, type: TypeDePartie.entrainement);
            while (!MultiplayerEventsManager.PartieFinie)
            {
                // The beginner acts once every three seconds of match time, and with one card at
                // most.
                partie.Avancer(3);
                Debutant();
            }

            if (MultiplayerEventsManager._lastPartieStatus > 0) gagnees++;
        }

        Assert.InRange(gagnees, 3, 5);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(3, -1)]
    public void Dropping_cards_blindly_beats_the_first_opponents_but_not_those_of_the_third_arena(int arene, int issue)
    {
        Connecter();
        var bots = BotMatch.BotsOfArena(arene);

        // Halving the seed gives each bot two seeds in a row, 0 and 1 for the first, 2 and 3 for
        // the second, before the list starts again. The sign of the sum judges the twelve matches
        // together, so single results may go the other way.
        Assert.Equal(issue, Math.Sign(Enumerable.Range(0, 12).Sum(seed => BlindCommand.Play(bots[seed / 2 % bots.Count], seed))));
    }

    /// <summary>With all nectar there is, the first fighter that it plays within 20 seconds. The field stands still meanwhile.</summary>
    private static Abs_IA? Reflechir()
    {
        // Only this brain's timer is called, 1200 times at most, and the match itself does not
        // advance, so the situation it judges stays as the test arranged it.
        var cerveau = new Cerveau((false, 0), ParamsPartie.PartieAdversaire);
        var avant = ControllerCombat.UnitsJ2.Count;
        for (var i = 0; i < 20 * 60 && ControllerCombat.UnitsJ2.Count == avant; i++)
        {
            // Refilled before each call, so that a missing fighter means a decision and never a
            // lack of nectar.
            PartieController._quantityElixirJ2 = JaugeNectar._maxElixir;
            cerveau.GestionTimerAI();
        }

        // The old count is the index of the first new unit; if none came, this is null.
        return ControllerCombat.UnitsJ2.ElementAtOrDefault(avant);
    }

    /// <summary>
    /// Plays like a beginner: the most expensive card against whoever comes near the towers; otherwise it saves nectar, then attacks.
    /// </summary>
    private static void Debutant()
    {
        // Among living enemies on the player's own floor, the one that has come furthest is the
        // most urgent. Towers are units too and have to be left out.
        var intrus = ControllerCombat.UnitsJ2.Where(ia => !ia.IsTower && ia.viesync > 0 && ia.FloorFruit == ReglesDeDepot.SaVoie)
            .MaxBy(ia => ia.DistanceParcourueX);
        var attaque = ControllerCombat.UnitsJ1.Exists(ia => !ia.IsTower && ia.FloorFruit == ReglesDeDepot.VoieAdverse);
        // Without an intruder it waits for 8 nectar to open an attack, but needs just 4 to support
        // fighters already on the enemy's floor. An intruder lifts both limits.
        if (intrus is null && PartieController._quantityElixir < (attaque ? 4 : 8)) return;

        // Takes the dearest affordable card that does damage. Against a flyer it must also reach
        // the air; with no intruder the pattern does not match, so that condition falls away.
        var choix = MesStacks.Main
            .Where(carte => carte!.Price <= PartieController._quantityElixir && carte.StackFruit.attaque_degat > 0
            && (intrus is not { isaerien: true } || carte.StackFruit.CanAerien))
            .MaxBy(carte => carte!.Price);
        if (choix is null) return;

        // Places the fighter its own range and 1.5 more in front of the intruder. With the
        // intruder at 8 and a range of 1 that is 5.5; at 2 it would be -0.5, which is raised to
        // 0.5.
        var x = intrus is null ? 12 : Math.Clamp(intrus.GetDistanceXInverse - 1.5f - choix.StackFruit.attaque_distance, 0.5f, 12);
        GestionnaireStacks.Jouer(Array.IndexOf(MesStacks.Main, choix), ReglesDeDepot.SaVoie, x);
    }
}
