/*
 * Walks from the rankings into clans, profiles and cards and back, checking which sheet shows at
 * each stage and that the list is as it was left. ShownSheet condenses the open flags into one
 * word for these checks. Other tests look at the row's background, which tells the player's own
 * entry from the first place and from bots.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Social;

public sealed class RankingTests : AmongOthers
{
    [Fact]
    public void Rankings_clan_member_and_card_are_closed_one_by_one_and_each_sheet_returns()
    {
        EnterHome().Click("ranking", thenWait: 1).Click(Texts.ClanRanking);
        ClickFirst<ItemClassement>(GestionFicheClassement.instance!);
        ClickFirst<Item_Joueur>(GestionFicheClub.instance!);
        ClickFirst<CardFace>(GestionFicheJoueur.instance!);
        Assert.Equal("card", ShownSheet());

        // Each Close must reveal precisely the sheet from which the closed one was opened, ending
        // with none.
        foreach (var next in (string[])["player", "clan", "ranking", ""])
        {
            Close();
            Assert.Equal(next, ShownSheet());
        }

        AssertNothingIsOpen();
        Stage.Click("history");
        Assert.True(GestionFicheHisto.isOpened);
    }

    [Fact]
    public void The_rankings_come_back_where_they_were_after_a_detour_through_a_profile_and_its_clan()
    {
        EnterHome().Click("ranking", thenWait: 1);
        Stage.TurnWheel(Stage.FindVisible("scroll-area"), 3).Advance(1);
        var before = Stage.ReadTexts(Stage.FindVisible("scroll-area")).ToList();
        // Counted after scrolling, so that anything the scrolling itself loads is not blamed on
        // the detour.
        var requests = Server.Network.Count(Service.Rankings);

        Stage.Click(ModelClassement.ClassementJoueurMondial.Elements.Skip(4).First(player => player.no_club > 0).nom_joueur, thenWait: 1);
        Stage.Click(Texts.SeeClan, thenWait: 1);
        Assert.Equal("clan", ShownSheet());
        // A single Close leads from the clan straight back to the rankings, without stopping at
        // the profile in between.
        Close();

        Assert.Equal(before, Stage.ReadTexts(Stage.FindVisible("scroll-area")));
        Assert.Equal(requests, Server.Network.Count(Service.Rankings));
        Close();
        AssertNothingIsOpen();
    }

    [Theory]
    [InlineData(0, false, Frames.GoldRow)]
    [InlineData(1, false, Frames.MyRow)]
    [InlineData(1, true, Frames.CreamRow)]
    public void The_players_own_rank_is_blue_unless_it_is_the_first_or_a_bot_has_the_same_number(int rank, bool isBot, string background)
    {
        EnterHome().Click("ranking");
        var row = new ItemClassement(GestionFicheClassement.instance!);

        // The entry always carries the player's own id. At rank 0 the gold row wins over the
        // player's own colour, and at rank 1 isBot alone decides between MyRow and CreamRow.
        row.MajItem(rank, new ElementClassement(ModelJoueur.IDJoueur, "Margaux", 700, 0, "", 0, 0, isBot));

        Assert.Equal(background, row.Source);
    }

    [Fact]
    public void In_a_clan_of_bots_the_player_is_no_stranger()
    {
        EnterHome(player: me => me.Name = "", before: OtherPlayers.BotsClan).Click("ranking", thenWait: 1).Click(Texts.ClanRanking);
        // Finds the clan by its name, then climbs from that text to the row that carries the
        // background.
        var clan = Stage.FindVisible(ModelInfoClub.club_nom!);
        Assert.Equal(Frames.MyRow, clan.GetAbove<ItemClassement>()!.Source);

        Stage.Click(clan, thenWait: 1);
        var row = GestionFicheClub.instance!.parentFiche.AllBelow<Item_Joueur>().Single(row => row.Member?.no_joueur == ModelJoueur.IDJoueur);
        Stage.Click(row, thenWait: 1).FindVisible("My fruit");
        Close();
        // The row found before the profile was opened is read again, so it must still be bound to
        // the player, whose empty name shows as "You".
        Assert.Contains("You", Stage.ReadTexts(row));
    }

    /// <summary>
    /// Joins the names of all open sheets: a single word means exactly one is open, two at once
    /// would read "clanplayer", and none gives an empty string.
    /// </summary>
    private static string ShownSheet() => string.Concat(
        GestionFicheClassement.isOpened ? "ranking" : "",
        GestionFicheClub.isOpened ? "clan" : "",
        GestionFicheJoueur.isOpened ? "player" : "",
        FicheInfosFruit.HasInfos ? "card" : "");
}
