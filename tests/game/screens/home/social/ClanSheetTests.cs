/*
 * Opens the sheet of a clan and checks what it offers, shows and leaves behind. Some tests hand
 * over complete details with HasInfos, while others give only a clan number. Clans of other
 * players are made in the before callback of EnterHome, and their clients then join, admit or
 * expel while the sheet is open. Afterwards the tests look at the sheet, at the player's clan and
 * at whether input is free again.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Social;

public sealed class ClanSheetTests : AmongOthers
{
    [Theory]
    [InlineData(TypeDeClub.Ouvert, 49, true)]
    [InlineData(TypeDeClub.Ouvert, 50, false)]
    [InlineData(TypeDeClub.Ferme, 49, true)]
    [InlineData(TypeDeClub.Prive, 3, false)]
    public void A_full_or_private_clan_offers_no_way_in(TypeDeClub type, int members, bool offer)
    {
        EnterHome();
        Open(() => GestionFicheClub.OpenWithDetails(new() { no_club = 7, HasInfos = true, type = type, nombre_de_membre = members }));

        // Hidden buttons do not count, since the sheet may keep them in its tree.
        Assert.Equal(offer, GestionFicheClub.instance!.parentFiche.AllBelow<Button>().Any(button => button.ActiveInTree));
    }

    [Theory]
    [InlineData(Charter.Open, "Join", true)]
    [InlineData(Charter.OnRequest, "Ask to join", false)]
    public void Input_comes_back_after_knocking_at_a_clan(string admission, string button, bool isAdmitted)
    {
        // Filled by the callback below while the home is being entered; the lambda that opens the
        // sheet reads it only afterwards.
        var clan = 0;
        EnterHome(AbsPageHomeSprite.Clan, before: () =>
        {
            clan = OtherPlayers.Person("Léa").CreateClan("La Serre", admission);
            OtherPlayers.Connect();
        });
        Open(() => GestionFicheClub.OpenWithDetails(new() { no_club = clan })).Click(button, thenWait: 2);

        // A clan on request does not take the player in yet, so the sheet stays open. In an open
        // one the player is a member at once and the sheet closes.
        Assert.Equal(isAdmitted, ModelJoueur.no_clan == clan);
        Assert.Equal(!isAdmitted, GestionFicheClub.isOpened);
        Assert.True(MyClickRaycaster.IsOpen);
    }

    [Theory]
    [InlineData("en", TypeDeClub.Ouvert, "Join: from 2400 cups")]
    [InlineData("en", TypeDeClub.Ferme, "Ask to join: from 2400 cups")]
    [InlineData("fr", TypeDeClub.Ouvert, "Rejoindre\u00a0: dès 2400 coupes")]
    [InlineData("fr", TypeDeClub.Ferme, "Demander\u00a0: dès 2400 coupes")]
    public void A_clan_that_wants_more_cups_says_how_many_on_one_line(string language, TypeDeClub type, string button)
    {
        EnterHome(player: them => them.Language = language);
        Open(() => GestionFicheClub.OpenWithDetails(new() { no_club = 7, HasInfos = true, type = type, coupe_min = 2400 }));

        // The wording with the number of cups is long, so the label is checked for not wrapping.
        Assert.Equal(1, ((Label)Stage.FindVisible(button)).LineCount);
    }

    [Fact]
    public void Whoever_is_let_in_while_the_player_looks_at_the_clan_appears_among_its_members()
    {
        var clan = 0;
        var leader = OtherPlayers.Person("Léa").Connect();
        EnterHome(AbsPageHomeSprite.Clan, before: () =>
        {
            clan = leader.CreateClan("La Serre", Charter.OnRequest);
            OtherPlayers.Connect();
        });
        // The request becomes an item in the clan's chat, and its id is what the leader needs to
        // admit the player.
        Open(() => GestionFicheClub.OpenWithDetails(new() { no_club = clan })).Click("Ask to join", thenWait: 1);

        leader.Act(ClanEvents.Admit, ("ID_chat_event", leader.LastItem()));
        Stage.Advance(3);

        var sheet = Stage.ReadTexts(GestionFicheClub.instance!.parentFiche);
        Assert.Contains("Margaux", sheet);
        // The leader and Margaux make two; Tom, admitted further down, makes the third while the
        // same sheet is open.
        Assert.Contains("2/50", sheet);
        Assert.DoesNotContain("Ask to join", Stage.ReadTexts());

        OtherPlayers.Person("Tom").Act(ClanEvents.Join, ("no_club", clan));
        leader.Act(ClanEvents.Admit, ("ID_chat_event", leader.LastItem()));
        Assert.Contains("3/50", Stage.Advance(1).ReadTexts());
    }

    [Fact]
    public void The_list_of_members_stays_where_it_is_when_somebody_joins()
    {
        TestClient[] clan = [];
        EnterHome(AbsPageHomeSprite.Clan, before: () => clan = OtherPlayers.LivelyClan());
        Open(() => GestionFicheClub.OpenWithDetails(ModelInfoClub.ToResultatRechercheClub()));
        var list = GestionFicheClub.instance!.parentFiche.AllBelow<RecyclingList<Item_Joueur>>().Single();
        // Scrolls away from the top first: at offset 0 a list that jumps back to its start would
        // go unnoticed.
        list.GoToItem(5);
        var place = list.ScrollOffset;

        // Tim only asks; the next line lets him in, with the id of the newest chat item.
        OtherPlayers.Person("Tim").Act(ClanEvents.Join, ("no_club", ModelJoueur.no_clan));
        clan[0].Act(ClanEvents.Admit, ("ID_chat_event", clan[0].LastItem()));
        Stage.Advance(1);

        // Ten members become eleven, and the offset must be exactly the one from before.
        Assert.Equal((11, place), (list.Count, list.ScrollOffset));
    }

    [Theory]
    [InlineData(Charter.Open, true)]
    [InlineData(Charter.ByInvitation, false)]
    public void A_clans_link_opens_an_open_clan_and_is_a_request_to_any_other(string admission, bool isAdmitted)
    {
        var host = "";
        EnterHome(AbsPageHomeSprite.Clan, before: () =>
        {
            var lea = OtherPlayers.Person("Léa");
            lea.CreateClan("La Serre", admission);
            // The link carries the public id of a member, not the number of the clan.
            host = lea.Read(player => player.PublicId);
            OtherPlayers.Connect();
        });

        ComportementLogin.OnDeepLinkReceived($"pellomar://club_request?ami={host}");
        Stage.Advance(1).FindVisible(isAdmitted ? Texts.WelcomeToClan.With("nom_club", "La Serre") : Texts.JoinRequestSent);

        // Both states count as being in the clan, so the result does not depend on the day of the
        // week.
        Assert.Equal(isAdmitted, HomeClanSprite.instance!.etatActuel is EtatHomeDeClan.Clan or EtatHomeDeClan.ClanWeekEnd);
    }

    [Fact]
    public void Leaving_asks_first_and_leaves_no_sheet_behind()
    {
        EnterHome(AbsPageHomeSprite.Clan, before: () => OtherPlayers.LivelyClan());
        Open(() => GestionFicheClub.OpenWithDetails(ModelInfoClub.ToResultatRechercheClub())).Click(Texts.LeaveClan, thenWait: 1);
        // Closes only the question, so the sheet must still be open and the player still a member.
        Close();
        Assert.True(GestionFicheClub.isOpened);

        Stage.Click(Texts.LeaveClan, thenWait: 1).Click(Texts.LeaveClanYes, thenWait: 2);

        // Zero and negative numbers both mean that the player has no clan.
        Assert.True(ModelJoueur.no_clan <= 0);
        Assert.False(GestionFicheClub.isOpened);
        AssertNothingIsOpen();
    }

    [Fact]
    public void Leaving_says_which_cards_are_lost_and_the_last_member_that_the_clan_is()
    {
        TestClient[] clan = [];
        EnterHome(AbsPageHomeSprite.Clan, before: () => clan = OtherPlayers.LivelyClan(Rank.President));
        // With no card request open, the question is the plain text.
        Assert.Equal(Texts.LeaveClanText, ReadQuestion());

        // Takes a common card that Margaux owns, so that a request for it can be made.
        var card = Server.Read(me => me.Cards.First(card => Rules.Card(card.Id)!.Rarity == TypeCarte.COMMON).Id.Number);
        ActionsClub.DemanderCarte(null, card, isChampi: false);
        Stage.Advance(1);
        // With a request open, the question also names a time of 7 hours.
        Assert.Contains("7h", ReadQuestion(), StringComparison.Ordinal);

        // Once the others have left, Margaux is the last member and the question ends with the
        // warning about the clan.
        foreach (var member in clan) member.Act(ClanEvents.Leave);
        Stage.Advance(1);
        Assert.EndsWith(Texts.LeaveClanAsLast, ReadQuestion(), StringComparison.Ordinal);

        string ReadQuestion()
        {
            Open(() => GestionFicheClub.OpenWithDetails(ModelInfoClub.ToResultatRechercheClub())).Click(Texts.LeaveClan, thenWait: 1);
            var text = Stage.ReadTexts(GestionFicheDialogue.instance!.parentFiche).First();
            // The first Close takes away the question and the second the sheet, so the function
            // can run again from the bare home.
            Close();
            Close();
            return text;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_player_removed_while_leaving_meets_no_error(bool duringQuestion)
    {
        TestClient[] clan = [];
        EnterHome(AbsPageHomeSprite.Clan, before: () => clan = OtherPlayers.LivelyClan(Rank.Member));
        Open(() => GestionFicheClub.OpenWithDetails(ModelInfoClub.ToResultatRechercheClub()));
        // Splits the two moments: the removal arrives either with the sheet alone or with the
        // question already open.
        if (duringQuestion) Stage.Click(Texts.LeaveClan, thenWait: 1);

        clan[0].Act(ClanEvents.Expel, ("no_exclu", ModelJoueur.IDJoueur));
        Stage.Advance(1);
        // Agrees to leave a clan the player is no longer in. This must pass without a native error
        // dialogue.
        if (duringQuestion) Stage.Click(Texts.LeaveClanYes, thenWait: 1);

        Assert.Null(NativeDialogs.Current);
        AssertNothingIsOpen();
    }

    [Fact]
    public void A_clan_that_is_gone_says_so_and_closes()
    {
        EnterHome();
        // Without HasInfos the sheet has to look up the clan, and none has this number.
        Open(() => GestionFicheClub.OpenWithDetails(new() { no_club = 9999 }));

        Assert.Contains(Texts.ClanGone, Stage.ReadTexts());
        // The message is read first, because a second later the sheet has closed by itself.
        Stage.Advance(1);
        AssertNothingIsOpen();
    }
}
