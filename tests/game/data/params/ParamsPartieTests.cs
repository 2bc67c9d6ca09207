/*
 * Feeds small JSON messages to the parsers that keep the state of a match in static members, then
 * reads those members back. Prepare builds one match description from a list of players and a type
 * and hands it to FromDictionary of ParamsPartie. The state is static and outlives a test, so the
 * constructor resets it before each one. Our own player has number 42 throughout; whether and
 * where that number stands in the list decides the side, the opponent and the deck that
 * ModelsFruits serves.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Game.Params.ParamsPartie;

namespace Pellomar.Tests.Game.Data.Params;

public class ParamsPartieTests : FreshModels
{
    /// <summary>
    /// A fragment without outer braces, spliced into players and into the bot's profile. Order
    /// matters: position 1 holds fruit 2 at level 3, and no fruit 9 exists.
    /// </summary>
    private const string deck = """ "deck": {"fruits": [{"num": 1, "niv": 2}, {"num": 2, "niv": 3}], "champignons": [{"num": 1, "niv": 1}]} """;

    public ParamsPartieTests()
    {
        LogIn();
        ModelJoueur.IDJoueur = 42;
        ParamsPartie.Reset();
    }

    private static string PlayerJson(int no, int type = 1) => $$"""{"no_joueur": {{no}}, "type": {{type}}, {{deck}}}""";

    /// <summary>
    /// The bot's profile and both action numbers are present whatever the type, so the players and
    /// the type alone make the cases differ.
    /// </summary>
    private static void Prepare(string players, string type = "normal") => FromDictionary(Map($$"""
        {"type": "{{type}}", "profil_ia": {"no_joueur": 57, "nom": "Capucine", {{deck}}}, "joueur": [{{players}}], "idActionHote": 1, "idActionInvite": 2}
        """));

    [Fact]
    public void Two_against_two_finds_our_side_and_place()
    {
        // Player 42 comes last of four, which makes him a guest at place 1. IDAction therefore
        // takes idActionInvite, 2, and the opponent is player 5, the first in the list.
        Prepare(string.Join(",", PlayerJson(5), PlayerJson(6), PlayerJson(7), PlayerJson(42)));

        Assert.Equal(
            new { IsPartieDouble = true, IsHote = false, NumCeJoueur = 1, IDAction = 2 },
            new { IsPartieDouble, IsHote, NumCeJoueur, IDAction });
        Assert.Equal([42, 5, 0], [PartieClient.no_joueur, PartieAdversaire.no_joueur, NumPasCeJoueur]);
    }

    [Fact]
    public void Alone_against_the_bot()
    {
        // With type "ia" one player is enough: the opponent comes from profil_ia, whose number 57
        // goes to no_joueur_ia while no_joueur stays 0.
        Prepare(PlayerJson(42), "ia");
        Assert.Equal(
            new { IsHote = true, isIA = true, no_joueur_ia = 57, no_joueur = 0 },
            new { IsHote, PartieAdversaire.isIA, PartieAdversaire.no_joueur_ia, PartieAdversaire.no_joueur });

        Assert.Throws<MyException>(() => Prepare(PlayerJson(42), "normal"));
        Assert.Throws<MyException>(() => Prepare(string.Join(",", PlayerJson(1), PlayerJson(2), PlayerJson(3))));
    }

    [Fact]
    public void Whoever_only_watches_stays_on_the_same_side()
    {
        // Set beforehand because a list without player 42 must leave the side as it was.
        IsHote = true;
        Prepare($"{PlayerJson(5)}, {PlayerJson(6)}");
        Assert.True(IsHote && !HasMe);

        // The watched player now stands in for 42: 6 is second in the list, hence the guest side
        // and HasMe true.
        ForSpectator = 6;
        Prepare($"{PlayerJson(5)}, {PlayerJson(6)}");
        Assert.True(!IsHote && HasMe);
    }

    [Fact]
    public void Fighters_are_handed_out_as_copies_mushrooms_as_they_are()
    {
        Prepare($"{PlayerJson(42)}, {PlayerJson(6)}");

        var copy = ModelsFruits.GetFruitAtPos(1, client: true)!;
        copy.vie = 1;

        Assert.Equal((2, 3), (copy.num, copy.Level));
        Assert.NotEqual(1, ModelsFruits.GetFruitByNum(2, client: true).vie);
        Assert.Same(ModelsFruits.GetPouvoirAtPos(0, client: false), ModelsFruits.GetPouvoirAtPos(0, client: false));
        // The right side of ?? is evaluated when the left is null, so this one check covers a
        // position past the deck and a negative one.
        Assert.Null(ModelsFruits.GetFruitAtPos(8, client: true) ?? ModelsFruits.GetFruitAtPos(-1, client: true));
        // Fruit 9 is not in the deck, so its level has to be given; without it the lookup throws.
        Assert.Equal(4, ModelsFruits.GetFruitByNum(9, client: true, forceGetFruitLvl: 4).Level);
        Assert.Throws<MyException>(() => ModelsFruits.GetFruitByNum(9, client: true));
    }

    /// <summary>
    /// The three lists are read side by side by index. Index 0 gives (5, 30, 3), index 1 names
    /// fruit 0 and is dropped, and index 2 has fruit 7 but no time.
    /// </summary>
    [Fact]
    public void A_reinforcement_needs_a_fighter_and_a_time() => Assert.Equal(
        [new(5, 30, 3)],
        RenfortJoueur.FromDataPartie(Map("""{"liste_fruits": [5, 0, 7], "liste_fruits_temps": [30, 40], "liste_fruits_niv": [3]}""")));

    [Fact]
    public void A_running_match_is_known_until_a_reply_without_one()
    {
        ModelPartieEnCours.FromPHP_partie_en_cours(Map("""{"etat": 1, "ip_serv": "10.0.0.1", "port_serv": "9000", "type_de_partie": "ami", "joueurs": [{"no_joueur": 5}]}"""));
        Assert.Equal(
            new { etat = true, ip_serv = (string?)"10.0.0.1", port_serv = 9000, type_de_partie = TypeDePartie.ami },
            new { ModelPartieEnCours.etat, ModelPartieEnCours.ip_serv, ModelPartieEnCours.port_serv, ModelPartieEnCours.type_de_partie });

        // Null clears the state, the address and the type, yet the list of players keeps its
        // entry.
        ModelPartieEnCours.FromPHP_partie_en_cours(null);
        Assert.Equal(
            (false, null, TypeDePartie.none), (ModelPartieEnCours.etat, ModelPartieEnCours.ip_serv, ModelPartieEnCours.type_de_partie));
        Assert.Single(ModelPartieEnCours.joueurs);
    }

    [Fact]
    public void The_bot_answers_more_often_the_more_it_is_taunted()
    {
        // The spaces between braces matter: in a $$ string two braces together open or close an
        // interpolation.
        FromDictionary(Map($$"""
            {"type": "ia", "joueur": [{{PlayerJson(42)}}], "profil_ia": { {{deck}}, "moqueries": {"pourcentage_profil":
                {"perte_unite": 10, "perte_tour": 20, "gain_unite": 30, "gain_tour": 40} } } }
            """));
        var profile = PartieAdversaire.moqueriesIA!.pourcentage_profil;

        profile.Amplify(1.5f);

        Assert.Equal(
            new { perte_unite = 15f, perte_tour = 30f, gain_unite = 45f, gain_tour = 60f, TauxReponse = 45f },
            new { profile.perte_unite, profile.perte_tour, profile.gain_unite, profile.gain_tour, profile.TauxReponse });
    }
}
