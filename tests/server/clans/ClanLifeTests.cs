/*
 * Tests the life of a clan through its players' own requests: who leads it, who gets in, what the
 * chat shows, the weekend chest, duels, letters, and challenges between friends. President, Vice,
 * Elder and Member start inside the clan ClanId, and Stranger outside it. Act sends an event and
 * Outcome reads its result, while Last looks up what a client has heard, so a test can check the
 * effect on somebody other than the sender. Waiting is done on the server's clock.
 */
using Pellomar.Server;
using static Pellomar.Common.ClanEvents;

namespace Pellomar.Tests.Server;

public sealed class ClanLifeTests : InAClan
{
    [Fact]
    public void The_presidency_is_handed_over_or_inherited_and_the_last_to_leave_ends_the_clan()
    {
        President.Act(Promote, ("no_promotion", Vice.Id));
        // The promotion has made Vice the president and the former president his deputy. Expel
        // does not remove Elder here: he stays in the list as a plain Member, which is why four
        // ranks are expected.
        Vice.Act(Expel, ("no_exclu", Elder.Id));
        Assert.Equal([Rank.VicePresident, Rank.President, Rank.Member, Rank.Member], Stored!.Members.Select(member => member.Rank));

        // The presidency goes to the vice-president first and later, with no deputy left, to the
        // first in the list. Once the last member has gone, Stored is null.
        Vice.Act(Leave);
        Assert.Equal(Rank.President, Stored.Find(President.Id)!.Rank);

        Server.Clock.Advance(TimeSpan.FromDays(1));
        Stranger.Act(Join, ("no_club", ClanId));
        President.Act(Leave);
        Assert.Equal([Rank.President, Rank.Member, Rank.Member], Stored!.Members.Select(member => member.Rank));

        foreach (var mate in new[] { Elder, Member, Stranger }) mate.Act(Leave);
        Assert.Null(Stored);
        Assert.Equal("ClanNotFound", Outcome(Stranger.Act(AcceptInvitation, ("no_club", ClanId))));
    }

    [Fact]
    public void Nobody_who_is_shut_out_inherits_the_presidency_before_those_who_can_come()
    {
        // Vice would be next in line; suspended, he is passed over for Elder.
        Vice.Change(player => player.IsSuspended = true);
        President.Act(Leave);
        Assert.Equal(Rank.President, Stored!.Find(Elder.Id)!.Rank);
    }

    [Fact]
    public void A_request_is_turned_down_then_an_invitation_opens_the_door()
    {
        Redraw(Vice, Charter.OnRequest);
        Assert.Equal(Admission.UnderReview, Outcome(Stranger.Act(Join, ("no_club", ClanId))));
        Vice.Act(TurnDown, ("ID_chat_event", Vice.LastItem()));
        Assert.Equal("Fruit Salad", Last(Stranger, TurnedDown).GetString("club_nom"));
        // The refusal is the one notice at this point. Below, it has given way to the invitation,
        // and joining clears that as well.
        Assert.Equal(["refus"], Replies());

        Assert.Equal(
            ["OK", Admission.AlreadyInvited],
            new[] { Member, Elder }.Select(host => Outcome(host.Act(Invite, ("no_joueur_invite", Stranger.Id)))));
        Assert.Equal(["invitation"], Replies());
        Stranger.Act(AcceptInvitation, ("no_club", ClanId));
        Assert.Equal(ClanId, Stranger.Read(player => player.Clan));
        Assert.Empty(Replies());

        List<string?> Replies() => Stranger.Ask(Service.Notifications, 0).GetRecords("notif", reply => reply.GetString("type_invit"))!;
    }

    [Fact]
    public void Whoever_gets_in_without_an_answer_takes_the_request_out_of_the_chat()
    {
        Redraw(Vice, Charter.OnRequest);
        Stranger.Act(Join, ("no_club", ClanId));
        Assert.Contains(TypeDeMessage.demande_a_rejoindre, Chat(ClanId));

        // The request is still pending when the charter opens. The second Join lets Stranger
        // straight in and must also remove the chat item, or the leaders would be left with a
        // request from somebody who is already a member.
        Redraw(Vice, Charter.Open);
        Stranger.Act(Join, ("no_club", ClanId));
        Assert.Equal(ClanId, Stranger.Read(player => player.Clan));
        Assert.DoesNotContain(TypeDeMessage.demande_a_rejoindre, Chat(ClanId));
    }

    [Fact]
    public void An_invitation_opens_no_other_private_clan()
    {
        Member.Act(Invite, ("no_joueur_invite", Stranger.Id));
        var secret = Person("Ada").CreateClan("La Serre", Charter.ByInvitation);

        // An invitation holds for the clan that sent it. The two refusals here do not use it up,
        // so the last line still gets Stranger in.
        Assert.Equal(nameof(ClanRefusal.PrivateClan), Outcome(Stranger.Act(Join, ("no_club", secret))));
        Assert.Equal(Admission.NotInvited, Outcome(Stranger.Act(AcceptInvitation, ("no_club", secret))));
        Assert.Equal(Admission.Granted, Outcome(Stranger.Act(AcceptInvitation, ("no_club", ClanId))));
    }

    [Fact]
    public void An_expelled_player_comes_back_to_a_private_clan_only_through_a_leader()
    {
        Redraw(President, Charter.ByInvitation);
        President.Act(Expel, ("no_exclu", Member.Id));
        WaitFor(24 * 3600 + 1);
        var elsewhere = Person("Ada").CreateClan("La Serre", Charter.OnRequest);
        Member.Act(Join, ("no_club", elsewhere));

        // For an expelled player Elder's link only files a request: the reply is OK with a wait to
        // come and still no clan, the second time as well. The request made elsewhere is gone from
        // that clan's chat afterwards. link names the round in a failure message.
        foreach (var link in new[] { "first", "again" })
            Assert.Equal(
                new { link, Reply = "OK", MustWait = true, Clan = 0 },
                new { link, Reply = Outcome(Follow())!, MustWait = Follow().GetInt(0, Room, "attente") > 0, Clan = ClanOfMember() });
        Assert.Empty(Chat(elsewhere));

        President.Act(Admit, ("ID_chat_event", President.LastItem()));
        Assert.Equal(ClanId, ClanOfMember());
        President.Act(Invite, ("no_joueur_invite", Stranger.Id));
        // The same link lets Stranger in at once, because the president has invited him.
        Stranger.Act(FollowLink, ("idj_public_inviteur", Elder.Read(player => player.PublicId)));
        Assert.Equal(ClanId, Stranger.Read(player => player.Clan));

        JsonMap? Follow() => Member.Act(FollowLink, ("idj_public_inviteur", Elder.Read(player => player.PublicId)));
        int ClanOfMember() => Math.Max(Member.Read(player => player.Clan), 0);
    }

    [Fact]
    public void A_player_without_a_name_yet_has_one_for_others()
    {
        var nameless = Server.NewClient().Connect();
        // Makes the two friends; a challenge between players who are neither friends nor clan
        // mates is declined.
        Vice.Ask(Service.Friends, FriendsRequest.FollowLink, ("no_joueur_public", nameless.Read(player => player.PublicId)));
        nameless.Act(FriendDuelEvents.Challenge, ("invite", Vice.Id), ("version", MasterEvents.Version));

        var name = $"Sprout {nameless.Id}";
        Assert.Equal([name], Vice.Ask(Service.Friends, FriendsRequest.List).GetRecords("classement", row => row.GetString("nom"))!);
        Assert.Contains($",{name},", Last(Vice, FriendDuelEvents.Challenged).GetString("datas_inviteur"));
    }

    [Fact]
    public void A_changed_name_is_in_the_clan_at_once()
    {
        Member.Ask(Service.Menu, MenuRequest.Rename, ("nouveau_nom", "Maxime"));

        Assert.Equal("Maxime", Last(Vice, Show).GetStringS(null, Room, "joueur_unique", "display_pseudo"));
    }

    [Fact]
    public void A_full_request_takes_no_more_and_no_copy_is_made_or_lost_except_by_a_VIP()
    {
        Member.Change(player => player.Cups = 0);
        Ask(Member, Apple);
        var request = Member.LastItem();
        Elder.Change(player => player.VipUntil = int.MaxValue);

        // Twelve donations, four each from President, Vice and Elder in that order. The request
        // takes 10, so Elder's last two are refused. The spread carries them all out before the
        // assertions.
        string?[] outcomes =
            [.. new[] { President, Vice, Elder }.SelectMany(giver => Enumerable.Repeat(giver, 4))
                .Select(giver => Outcome(Donate(giver, request)))];

        Assert.Equal([.. Enumerable.Repeat("OK", 10), "ReceivedEnough", "ReceivedEnough"], outcomes);
        // Counted from 10 copies each: President and Vice gave 4, Elder as a VIP gave 2 without
        // losing them, and Member received 10.
        Assert.Equal([6, 6, 10, 20], new[] { President, Vice, Elder, Member }.Select(Apples));
    }

    [Fact]
    public void Only_the_stars_of_a_weekend_fill_the_chest_and_only_for_those_who_were_there()
    {
        // Won before Saturday, so its 3 stars must be missing from the total: 7 weekend wins of 3
        // make 21, not 24.
        Win(Member);
        OtherPlayers.WaitFor(DayOfWeek.Saturday);
        for (var i = 0; i < 7; i++) Win(i % 2 == 0 ? Member : Elder);
        Assert.Equal(21, Last(President, Show).GetInt(0, Room, "somme_etoiles"));

        OtherPlayers.WaitFor(DayOfWeek.Monday);
        Assert.Equal("semaine", Last(President, Show).GetStringS(null, Room, "periode_club"));
        // Stranger joins after the weekend and finds no chest. President won no match but was a
        // member then, so he gets his chest, once; Member's is still waiting.
        Stranger.Act(Join, ("no_club", ClanId));
        Assert.Equal(1, President.Act(Collect).GetInt(0, Room, "data_pour_client", "resultat_transaction", "emplacement"));
        Assert.Equal(["NoChest", "NoChest", "OK"], new[] { President, Stranger, Member }.Select(who => Outcome(who.Act(Collect))));

        void Win(TestClient who) => Play(() => who.Act(MasterEvents.Search, ("version", MasterEvents.Version), ("force_ia", 1)), 3, 0);
    }

    [Fact]
    public void One_chat_item_follows_a_duel_to_its_result_which_the_whole_clan_may_watch()
    {
        Elder.Act(OfferDuel);
        var item = Elder.LastItem();
        Member.Act(AcceptDuel, ("ID_chat_event", item));
        Assert.Equal("DuelFull", Outcome(Vice.Act(AcceptDuel, ("ID_chat_event", item))));

        // Both players must come for the duel to begin. Its stages keep the ID of the first chat
        // item, by which Vice's messages are filtered below.
        Play(() => Array.ForEach([Elder, Member], who => who.Act(MasterEvents.Duel,
            ("version", MasterEvents.Version), ("no_joueur_inviteur", Elder.Id), ("no_joueur_invite", Member.Id), ("ID_chat_event", item))),
            1, 2);

        var stages = Vice.Heard.Select(told => told.Data.GetDictionary(Room, "chat_ID_unique"))
            .Where(told => told.GetInt("ID_chat_event") == item).ToList();
        Assert.Equal(
            ["demande_duel", "accepte_duel", "commence_duel", "resultat_duel"], stages.Select(stage => stage.GetString("type_message")));
        var archive = stages[^1].GetInt(0, "info_duel", "adresse_archive", "no_sauvegarde");
        // Vice took no part, yet can fetch the recording. The two players have one archive between
        // them, so once Elder has shared it Member gets deja_partage.
        Assert.Equal([1, 2, 3],
            Vice.Post(Service.Match, Vice.Fill("demande_replay", ("id_archive", archive), ("serveur_archive", 1))).Body);
        Assert.Equal(["OK", "deja_partage"], new[] { Elder, Member }.Select(who => Outcome(who.Act(ShareReplay, ("no_partie", archive)))));
    }

    [Fact]
    public void A_duel_that_does_not_begin_leaves_the_chat_with_the_word_that_it_is_off()
    {
        Elder.Act(OfferDuel);
        var item = Elder.LastItem();
        Member.Act(AcceptDuel, ("ID_chat_event", item));
        // Elder comes alone. Within 11 seconds he is told that there is no answer, and the item is
        // withdrawn from the chat.
        Elder.Act(MasterEvents.Duel,
            ("version", MasterEvents.Version), ("no_joueur_inviteur", Elder.Id), ("no_joueur_invite", Member.Id), ("ID_chat_event", item));
        Server.Clock.Advance(TimeSpan.FromSeconds(11));

        Assert.NotNull(Last(Elder, FriendDuelEvents.NoAnswer));
        Assert.Equal($"[{item}]", Json.Write(Last(Elder, Show).GetDictionary(Room).GetList("suppression_chat_ids")));
    }

    [Fact]
    public void The_chat_masks_offences_and_forgets_old_words_but_not_what_waits_for_an_answer()
    {
        Ask(Member, Apple);
        for (var i = 0; i < 105; i++) Elder.Say("A\u2029peacock!\nMERDÉ");

        var chat = Last(Vice.Connect(), Show + Answer).GetDictionary(Room, "info_club").GetRecords("info_club_chat", item => item)!;

        Assert.Equal(
            (101, "demande_fruit", "A peacock! *****"), (chat.Count, chat[0].GetString("type_message"), chat[1].GetString("texte_auteur")));
    }

    /// <summary>
    /// Part of a name is enough, and case and accents are ignored. The noncharacter U+FFFE finds
    /// nothing instead of matching all names. The results are sorted before the comparison, so
    /// their order is not tested.
    /// </summary>
    [Theory]
    [InlineData("nom_specifique", "petits POÎS", "Les Petits Pois")]
    [InlineData("nom_specifique", "\ufffe", "")]
    [InlineData("coupe_min", "1600", "Amanites Unies,Royal Orchard")]
    [InlineData("membre_max", "4", "Fruit Salad")]
    [InlineData("pays_de_recherche", "GB", "Jam Session,Royal Orchard,The Seedlings")]
    [InlineData("ouvert", "non", "")]
    public void The_search_filters(string field, string value, string names) => Assert.Equal(names, string.Join(',',
        Stranger.Ask(Service.Clans, "recherche_de_club", (field, value))
            .GetRecords("resultats_recherche", row => row.GetString("nom"))!.Order()));

    /// <summary>
    /// A search of GB by country alone leaves Les Petits Pois out, as the test above shows, yet
    /// with a name it is found. The same name under DE finds nothing, so that country does confine
    /// the search.
    /// </summary>
    [Theory]
    [InlineData("GB", "Les Petits Pois")]
    [InlineData("DE", "")]
    public void A_name_is_looked_for_beyond_the_players_own_country_but_not_beyond_a_chosen_one(string country, string names) =>
        Assert.Equal(names, string.Join(',', Stranger
            .Ask(Service.Clans, "recherche_de_club", ("nom_specifique", "pois"), ("pays_de_recherche", country))
            .GetRecords("resultats_recherche", row => row.GetString("nom"))!));

    [Theory]
    [InlineData("en", "Two peas")]
    [InlineData("fr", "On se serre")]
    public void A_clan_of_bots_describes_itself_in_the_readers_language(string language, string beginning)
    {
        Stranger.Change(player => player.Language = language);
        Stranger.Act(Join, ("no_club", 2));

        var sheet = Stranger.Ask(Service.Clans, "info_specifique_club", ("no_club", 2));
        var room = Last(Stranger.Connect(), Show + Answer);

        Assert.StartsWith(beginning, sheet.GetStringS(null, "info_club_light", "club_description"));
        Assert.StartsWith(beginning, room.GetStringS(null, Room, "info_club", "club_description"));
    }

    [Fact]
    public void A_challenge_reaches_only_friends_and_mates_under_the_senders_true_name_and_does_not_wait_for_ever()
    {
        Challenge(Stranger, Member);
        Assert.NotNull(Last(Stranger, FriendDuelEvents.Declined));
        Assert.Null(Last(Member, FriendDuelEvents.Challenged));

        Challenge(Elder, Member);
        Challenge(Member, Elder);
        // The name comes from the stored player, not from the nom_joueur that Challenge sends.
        Assert.StartsWith($"{Elder.Id},Elsa,", Last(Member, FriendDuelEvents.Challenged).GetString("datas_inviteur"));
        Assert.Null(Last(Elder, FriendDuelEvents.Challenged));

        // Vice accepts for a pair he is not part of, and Elder must hear nothing of it. Being seen
        // does not keep the challenge alive either: it is open after 29 seconds and over after 31.
        Vice.Act(FriendDuelEvents.Accept, ("no_joueur_inviteur", Elder.Id), ("no_joueur_invite", Member.Id));
        Member.Act(FriendDuelEvents.Seen, ("inviteur", Elder.Id));
        WaitFor(29);
        Assert.Null(Last(Elder, FriendDuelEvents.Accepted) ?? Last(Elder, FriendDuelEvents.NoAnswer));
        WaitFor(2);
        Assert.NotNull(Last(Elder, FriendDuelEvents.NoAnswer));
        Assert.NotNull(Last(Member, FriendDuelEvents.Withdrawn));
    }

    [Fact]
    public void A_challenge_ends_when_either_game_connects_anew_though_it_was_never_seen_to_leave()
    {
        Challenge(Elder, Member);
        // Nothing reports the old connection as closed, so the new one has to end the challenge.
        // The other side is told: Withdrawn when the sender reconnects, NoAnswer when the
        // challenged player does.
        Elder.Connect();
        Assert.NotNull(Last(Member, FriendDuelEvents.Withdrawn));

        Challenge(Vice, Member);
        Member.Connect();
        Assert.NotNull(Last(Vice, FriendDuelEvents.NoAnswer));
    }

    [Fact]
    public void A_ticket_writes_one_letter_for_its_owner_and_three_a_day_are_enough()
    {
        var mailbox = Server.Core.Get<Mailbox>();
        var ticket = Member.Ask(Service.Mailbox, MailboxRequest.HandOutTicket).GetString("ticket");

        // Tried in this order: no ticket, a wrong one, the right one, and the right one again,
        // which is spent by then.
        Assert.Equal(
            [false, false, true, false],
            new[] { null, "guess", ticket, ticket }.Select(shown => mailbox.WriteByTicket(shown, "Help", "Please")));
        // The ticket's letter counts towards the three a day, so two more go through. Below, 3
        // letters and their 3 receipts make 6, none of them unread.
        Assert.Equal(["OK", "OK", "droit_de_postage_insuffisants"],
            Enumerable.Range(0, 3).Select(_ => Outcome(
                Member.Ask(Service.Mailbox, MailboxRequest.Write, ("sujet", "Help"), ("message", "Again")))));
        // The receipts are no answers.
        Assert.Equal((6, 0), Member.Read(player => (player.Part<Letters>().All.Count, player.Part<Letters>().Unread)));
        Assert.Empty(Elder.Ask(Service.Mailbox, MailboxRequest.List).GetList("messages")!);
    }

    [Fact]
    public void Cards_may_be_asked_for_as_often_as_the_arenas_sheet_says()
    {
        var between = Rules.Default.Section("arene_et_club").GetInt("duree_demande_max");
        Ask(Vice, Apple);

        WaitFor(between - 1);
        Assert.Equal(nameof(ClanRefusal.AskedTooSoon), Outcome(Ask(Vice, Apple)));
        WaitFor(1);
        // Checks just that the time limit is no longer the reason; a different refusal would pass.
        Assert.NotEqual(nameof(ClanRefusal.AskedTooSoon), Outcome(Ask(Vice, Apple)));
    }

    private static void Challenge(TestClient from, TestClient to) =>
        from.Act(FriendDuelEvents.Challenge, ("invite", to.Id), ("version", MasterEvents.Version), ("nom_joueur", "Somebody else"));

    private List<TypeDeMessage> Chat(int clan)
    {
        List<TypeDeMessage> kinds = [];
        Server.Core.Transact(work => Server.Core.Get<Clans>().Update(work, clan, room => kinds.AddRange(room.Chat.Select(item => item.Kind))));
        return kinds;
    }
}
