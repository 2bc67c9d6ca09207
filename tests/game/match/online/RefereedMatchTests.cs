/*
 * Checks that the client in the test process and the referee agree on a match, both while it runs
 * and when it is replayed. The tests that need a referee create a RefereedMatch, join it through
 * its relay with a ticket of the order, and move time on with RunUntil or Advance. What the player
 * would see is then read from static client state such as MultiplayerEventsManager and
 * ControllerCombat. The last two tests hand the client an archive directly, without a referee.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;
using Pellomar.Trials;

namespace Pellomar.Tests.Game.Match.Online;

/// <summary>The game's own client, and a referee in a process of its own.</summary>
public sealed class RefereedMatchTests : EnLigne
{
    /// <summary>
    /// The short cut is played as host and the long one as guest. The replay at the end takes the
    /// opposite side, so each case checks the same result from both ends.
    /// </summary>
    [Theory]
    [InlineData(false, 8)]
    [InlineData(true, 30)]
    public void Through_a_cut_line_a_player_sees_the_referees_match_and_so_does_its_replay_from_the_other_side(bool enInvite, int coupure)
    {
        var ordre = RefereeOrders.AtRandom(seed: 21, twoPeople: enInvite);
        using var partie = new RefereedMatch(ordre);
        var (hasard, temoin) = (new Random(1), new FieldRecorder());
        // The count of tickets doubles as the number of the player holding the last one. The same
        // call serves for the first entry and for coming back.
        void Rejoindre() => HeadlessClient.Join(partie.Relay.Port, ordre.Tickets[^1], playerId: ordre.Tickets.Count);
        partie.AfterFrame = () =>
        {
            if (hasard.Next(40) == 0) HeadlessClient.PlayAtRandom(hasard);
        };
        Rejoindre();
        Assert.True(partie.RunUntil(() => MultiplayerEventsManager.TempEcoule > 12));

        // Random plays stop during the cut, and the recorder starts only once the line is back, so
        // the seconds without news are not compared.
        partie.AfterFrame = null;
        partie.Relay.IsCut = true;
        partie.Advance(coupure);
        partie.Relay.IsCut = false;
        // The limit of 11 lies between the two cases: after 8 seconds the client still holds on
        // and catches up by itself, after 30 it has given up with a failed step and must join
        // again.
        Assert.Equal(coupure > 11, HeadlessClient.FailedStep is not null);
        if (coupure > 11) Rejoindre();
        partie.Advance(2.5f);
        Assert.False(MultiplayerEventsManager.IsModeLag());

        partie.AfterFrame = () =>
        {
            temoin.Record();
            if (hasard.Next(40) == 0) HeadlessClient.PlayAtRandom(hasard);
        };
        Assert.True(partie.RunUntil(() => MultiplayerEventsManager.PartieFinie));
        var resultat = partie.Result!;
        Verifier(temoin, resultat, enHote: !enInvite);

        // A fresh recorder, or the states of the live match would be mixed with those of the
        // replay.
        temoin = new();
        HeadlessClient.WatchReplay(resultat.Archive, ordre, hostSide: enInvite);
        // The step limit ends the loop if the replay never finishes; the comparison below then
        // judges whatever was shown.
        for (var images = 0; images < 20_000 && !MultiplayerEventsManager.PartieFinie; images++)
        {
            partie.Stage.Step();
            temoin.Record();
        }

        Verifier(temoin, resultat, enHote: enInvite);
    }

    /// <summary>
    /// Each spell is played twice, once straight through and once with a new join in the middle,
    /// and the match times at which it ends may differ by 0.6 seconds at most.
    /// </summary>
    [Theory]
    [InlineData(ChampiNom.rage)]
    [InlineData(ChampiNom.invincible)]
    [InlineData(ChampiNom.superhero)]
    public void A_spell_lasts_as_long_for_who_comes_back_in_the_middle_of_it(int champi)
    {
        Assert.Equal(FinDuSort(enRevenant: false), FinDuSort(enRevenant: true), tolerance: 0.6);

        double FinDuSort(bool enRevenant)
        {
            var ordre = Ordre(champi: champi);
            using var partie = new RefereedMatch(ordre);
            void Rejoindre() => HeadlessClient.Join(partie.Relay.Port, RefereeOrders.GuestTicket, playerId: 2);
            Rejoindre();
            partie.RunUntil(() => MultiplayerEventsManager.TempEcoule > 5);
            // The spell needs a unit that is not a tower to act on, because Ensorcele leaves
            // towers out.
            GestionnaireStacks.Jouer(0, ReglesDeDepot.SaVoie, 1);
            partie.Advance(2.5f);
            GestionSpells.Slots[0].UseSpell();
            Assert.True(partie.RunUntil(Ensorcele, seconds: 3));
            if (enRevenant) Rejoindre();

            // After a new join the spell must be seen again within 2 seconds. Without this check,
            // a client that had lost it would count as having seen it end.
            Assert.True(partie.RunUntil(Ensorcele, seconds: 2));
            partie.RunUntil(() => !Ensorcele());
            return MultiplayerEventsManager.TempEcoule;
        }

        static bool Ensorcele() =>
            ControllerCombat.UnitsJ1.Exists(fruit => !fruit.IsTower && (fruit.Raging || fruit.IsInvincible || fruit.SuperHeroed));
    }

    [Fact]
    public void The_reinforcements_of_both_islands_come_at_their_time_without_a_card()
    {
        // Ordre gives both sides the same profile, so one list of reinforcements serves both
        // islands. The first entry is an empty place, which leaves one unit to come for each side.
        var ordre = Ordre(new()
        {
            ["liste_fruits"] = new JsonList { IleCaserne.Vide, FruitNom.Bannane },
            ["liste_fruits_temps"] = new JsonList { 0, 4 },
            ["liste_fruits_niv"] = new JsonList { 1, 3 },
        });
        using var partie = new RefereedMatch(ordre);
        HeadlessClient.Join(partie.Relay.Port, ordre.Tickets[^1], playerId: ordre.Tickets.Count);
        Assert.True(partie.RunUntil(() => MultiplayerEventsManager.TempEcoule > 6));
        // Counted before the wait and compared afterwards, so that units already on the field,
        // towers included, do not matter.
        var (miens, siens) = (ControllerCombat.UnitsJ1.Count, ControllerCombat.UnitsJ2.Count);

        partie.Advance(4);

        Assert.Equal((miens + 1, siens + 1), (ControllerCombat.UnitsJ1.Count, ControllerCombat.UnitsJ2.Count));
    }

    /// <summary>
    /// After 4 seconds the match clock shows 1, 4 or 8, which makes the keys a quarter, normal and
    /// double speed. At 8 both scores have passed, giving 8 / 4 = 2 stars and 184 - 8 = 176 seconds
    /// left; at 1 neither has, and the time left is held at 180.
    /// </summary>
    [Theory]
    [InlineData(Key.O, 1)]
    [InlineData(Key.P, 4)]
    [InlineData(Key.M, 8)]
    public void A_replay_goes_at_the_speed_of_its_key_and_leaves_none_behind(Key touche, float vu)
    {
        using var stage = new Stage();
        var score = new GameServer_Score { TempsEcoule = 3, ScoreJ1 = 1 };
        var plusTard = new GameServer_Score { TempsEcoule = 7, ScoreJ1 = 2 };
        // The later score is put first in the archive, so the result also depends on events being
        // played by their time and not by their place.
        HeadlessClient.WatchReplay(new ReplayArchive(5, 6, [plusTard, score]).ToBytes(), Ordre(), hostSide: true);
        stage.Advance(0.1f);
        stage.Press(touche);
        stage.Advance(4);

        Assert.Equal(vu, MultiplayerEventsManager.TempEcoule, tolerance: 0.2);
        Assert.Equal(Math.Min(180, 184 - vu), PartieController.TempsRestant, tolerance: 0.2);
        Assert.Equal((int)vu / 4, PartieController.StarP1);
        Assert.Equal((5, 6), (MultiplayerEventsManager.VersionFruits, MultiplayerEventsManager.VersionCombat));
        // The speed is a global time scale, which would carry over to whatever runs next if Reset
        // did not put it back to 1.
        MultiplayerEventsManager.Reset();
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void A_damaged_archive_starts_nothing()
    {
        FromGestionPartie.replay = [0, 0, 0, 1, 0, 0, 0, 1, 0, 25, 0];

        Assert.Throws<InvalidDataException>(MultiplayerEventsManager.StartReplay);
        Assert.Null(MultiplayerEventsManager.Implementation);
    }

    /// <summary>
    /// The referee's status is written from the host's side, so its sign is turned for a guest.
    /// Etoiles(true) asks for the viewer's own stars, which are the host's only when enHote is set.
    /// </summary>
    private static void Verifier(FieldRecorder temoin, RefereeResult resultat, bool enHote)
    {
        var ecarts = temoin.Compare(resultat.Archive);
        Assert.Equal((resultat.HostStars, resultat.GuestStars), (PartieController.Etoiles(enHote), PartieController.Etoiles(!enHote)));
        Assert.Equal(enHote ? resultat.Status : -resultat.Status, MultiplayerEventsManager._lastPartieStatus);
        // At least 100 compared states are required, since a recorder that saw nothing would also
        // report no differences.
        Assert.InRange(ecarts.States, 100, int.MaxValue);
        Assert.Equal((0, 0, 0), (ecarts.Missing, ecarts.TowerLives, ecarts.Ghosts));
    }
}
