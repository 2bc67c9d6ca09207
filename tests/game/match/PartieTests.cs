/*
 * Plays whole matches without a window and reads the outcome from static state in PartieController
 * and MultiplayerEventsManager. Commencer connects, pairs two bot records and starts the match;
 * the tests then drop fruits or leave the field alone, move the clock with Avancer and check stars
 * and status.
 */
using Pellomar.Engine;
using Pellomar.Game;
using Xunit;

namespace Pellomar.Tests.Game;

public sealed class PartieTests : Modeles
{
    [Fact]
    public void Whoever_plays_against_nobody_brings_down_three_towers_and_wins()
    {
        using var partie = Commencer();
        // Thirty rounds of 8 s cap the match at 240 s, so one that never ends fails the assertion
        // below instead of hanging.
        for (var i = 0; !MultiplayerEventsManager.PartieFinie && i < 30; i++)
        {
            Lacher(13, joueur: true);
            Lacher(2, joueur: true);
            partie.Avancer(8);
        }

        Assert.Equal((3, 0, 1), (PartieController.StarP1, PartieController.StarP2, MultiplayerEventsManager._lastPartieStatus));
    }

    [Fact]
    public void A_match_that_nobody_plays_has_one_more_minute_and_ends_in_a_draw()
    {
        using var partie = Commencer().Avancer(185);
        Assert.True(PartieController.MortSubiteDone);
        Assert.False(MultiplayerEventsManager.PartieFinie);

        // The clock comes to 185 + 60 = 245 s, past the extra minute.
        partie.Avancer(60);
        Assert.True(MultiplayerEventsManager.PartieFinie);
        Assert.Equal(0, MultiplayerEventsManager._lastPartieStatus);
    }

    private static PartieSansFenetre Commencer()
    {
        Connecter();
        var bots = ProgresLocal.Donnees<JsonList>("bots");
        var partie = new PartieSansFenetre((JsonMap)bots[0]!, (JsonMap)bots[1]!);
        PartieController.isIA = false;
        return partie;
    }

    /// <summary>On the floor of the opponent's towers.</summary>
    private static void Lacher(int fruit, bool joueur) =>
        MultiplayerEventsManager.SendPopFruit(fruit, 1, 1, -1, joueur, 0, 200, -1, -1, false, joueur ? Floor.up : Floor.bottom, null, -1, 0);
}
