/*
 * Plays a 28-day season to its end on the lobby's clock and checks what the player is told and
 * given. The end is settled when the player asks for Home, and until then his cups, flowers and
 * cards are not touched by it. That Home reports the old count, brings cups above 4000 down to
 * 4000, delivers the tier's pot and announces the next end. The Home after it reports nothing.
 */
using Pellomar.Server;

namespace Pellomar.Tests.Server;

public sealed class SeasonsTests : IDisposable
{
    private const int day = 24 * 3600;

    private readonly Lobby lobby = new();

    public void Dispose() => lobby.Dispose();

    /// <summary>
    /// 4399 and 4850 both fall back to 4000, but the first earns tier 0 and the second tier 2. 3900
    /// stay as they are, with 0 as the count told.
    /// </summary>
    [Theory]
    [InlineData(3900, 3900, 0, 0)]
    [InlineData(4399, 4000, 4399, 0)]
    [InlineData(4850, 4000, 4850, 2)]
    public void A_season_ends_once_with_the_pot_of_the_tier(int cups, int cupsAfter, int toldCups, int tier)
    {
        var ann = lobby.Enter(cups);
        var end = ann.Ask(Service.Menu, MenuRequest.Home).GetInt(0, "data_joueur", "fin_chamionnat");
        // One second before the announced end, Home must still leave the cups alone.
        lobby.Wait(end - Now - 1);
        Assert.Equal(cups, ann.Ask(Service.Menu, MenuRequest.Home).GetInt(0, "data_joueur", "coupe"));

        lobby.Wait(1);
        var reply = ann.Ask(Service.Menu, MenuRequest.Home);
        var result = reply.GetDictionary("recompense_championnat");
        Assert.Equal(cupsAfter, reply.GetInt(0, "data_joueur", "coupe"));
        Assert.Equal(end + 28 * day, reply.GetInt(0, "data_joueur", "fin_chamionnat"));
        Assert.Equal((toldCups, tier), (result.GetInt("coupes_avant"), result.GetInt(0, "resultat_transaction", "emplacement")));
        Assert.Equal(100 + result.GetInt(0, "resultat_transaction", "droplets_a_livrer"), ann.Read(player => player.Flowers));
        Assert.Null(ann.Ask(Service.Menu, MenuRequest.Home).GetDictionary("recompense_championnat"));
    }

    [Theory]
    [InlineData("nothing")]
    [InlineData("edits his deck")]
    [InlineData("leaves the game open")]
    [InlineData("loses a match")]
    public void A_season_that_has_ended_changes_nothing_until_the_player_comes_home_and_is_told(string meanwhile)
    {
        var ann = lobby.Enter(cups: 4780);
        ann.Ask(Service.Menu, MenuRequest.Home);
        lobby.Core.Transact(work => RewardsService.Grant(work.Players[ann.Id], new(Outcome.Won, Cups: 70)));
        lobby.Wait(28 * day);

        var cards = Copies();
        if (meanwhile == "edits his deck") ann.Ask(Service.Cards, CardsRequest.EditDeck, ("deck_selection", 1));
        else if (meanwhile == "leaves the game open") ann.Ask(Service.Menu, MenuRequest.KeepAlive);
        else if (meanwhile == "loses a match") lobby.BotMatch(ann).End(0, 3);
        // Stays 0 unless the match was lost; then it is the number of cups lost, as a negative.
        var change = ann.Read(player => player.Cups) - 4850;
        Assert.Equal((meanwhile == "loses a match", 100, cards), (change < 0, ann.Read(player => player.Flowers), Copies()));

        // The match's own step on the road is one of the season that is over.
        var reply = ann.Ask(Service.Menu, MenuRequest.Home);
        // A loss after the end belongs to the new season: the old one is still reported with 4850,
        // and the lost cups come off the 4000 that the new one starts with.
        Assert.Equal((4850, 2), (reply.GetInt(0, "recompense_championnat", "coupes_avant"),
            reply.GetInt(0, "recompense_championnat", "resultat_transaction", "emplacement")));
        Assert.Equal((4000 + change, 0), (reply.GetInt(0, "data_joueur", "coupe"), reply.GetInt(0, "recompense", "arene_avant")));

        int Copies() => ann.Read(player => player.Cards.Sum(card => card.Copies));
    }

    private int Now => (int)lobby.Clock.GetUtcNow().ToUnixTimeSeconds();
}
