/*
 * Tries a long table of acts that must leave the stored data as it was, and checks the answer to
 * each. The setup first brings clan, chat and players into the states that the acts need, such as
 * a used-up limit, a pending application or an expelled member. The table holds lambdas, so
 * nothing in it runs until the final assertion goes through it in order. That assertion compares
 * the text of each answer, and the whole of the stored records with a snapshot taken just before.
 */
using Pellomar.Server;
using static Pellomar.Common.ClanEvents;

namespace Pellomar.Tests.Server;

public sealed class ForbiddenActsTests : InAClan
{
    [Fact]
    public void Each_changes_nothing_and_only_what_a_late_player_might_do_is_not_refused()
    {
        // Taken from the cards that Member owns, so that asking for it fails because of the day
        // and not because the card is missing.
        var mushroom = Member.Read(player => player.Cards.First(card => card.Id.IsMushroom).Id);
        var unknown = Rules.Default.Cards.First(card => card.Arena > 8).Id;
        var outcast = Person("Otto");
        // Otto joins while the clan is open and is then expelled, which is what bars him when he
        // later tries Vice's link.
        outcast.Act(Join, ("no_club", ClanId));
        Elder.Act(Expel, ("no_exclu", outcast.Id));
        var (peer, risen, fallen) = (Person("Perry"), Person("Rosa"), Person("Finn"));
        // These three have to join before the clan is redrawn below, while Join still makes a
        // member at once.
        foreach (var newcomer in new[] { peer, risen, fallen }) newcomer.Act(Join, ("no_club", ClanId));
        // From here on Join leaves an application in the chat instead of making a member, and 100
        // cups are required.
        Redraw(President, Charter.OnRequest, minCups: 100);
        var secret = Person("Sid").CreateClan("The Cellar", Charter.ByInvitation);
        var picky = Person("Pia").CreateClan("The Loft", Charter.OnRequest);
        var beginner = Server.NewClient().Connect();
        var applicant = Person("Abe");
        applicant.Act(Join, ("no_club", ClanId));
        // LastItem gives the newest chat item, so it is read straight after the act that made it.
        // The same holds for the request and the duel below; another act in between could put a
        // different item last.
        var application = President.LastItem();
        Ask(Vice, Apple);
        var request = President.LastItem();
        // Uses up the President's four gifts, so that the one in the table is the fifth and ends
        // in GaveEnough.
        for (var i = 0; i < 4; i++) Donate(President, request);
        // Takes away the ten copies that Person gave, so that Elder's gift fails for want of a
        // card.
        Elder.Change(player => player.Put(new(Apple, Level: 3, Copies: 0)));
        Elder.Act(OfferDuel);
        var duel = President.LastItem();
        var novice = Person("Nino");
        // With two wins Nino may neither give nor take up a duel, though he is a member. The
        // invitation and the link below bring him in; outside the clan his gift would end in
        // PlayerNotFound, as the stranger's does.
        novice.Change(player => player.Wins = 2);
        Vice.Act(Invite, ("no_joueur_invite", novice.Id));
        novice.Act(FollowLink, ("idj_public_inviteur", Vice.Read(player => player.PublicId)));
        // Belongs to Vice, so Member gets the same answer as for a replay that was not found.
        var foreignMatch = OtherPlayers.Played(Vice.Id, null, 1, 0);
        // Rosa goes up one rank here, and Vice tries the same in the table. No wait lies between
        // the two, so the second promotion answers OK but must not raise her again.
        President.Act(Promote, ("no_promotion", risen.Id));
        President.Act(Promote, ("no_promotion", fallen.Id));
        // Finn was promoted just above, so Expel takes him down a rank instead of out of the clan.
        // The President's Expel in the table follows with no wait and must not cost him his
        // membership as well.
        Vice.Act(Expel, ("no_exclu", fallen.Id));

        (string Act, Func<JsonMap?> Try, object Answer)[] acts =
        [
            ("a stranger speaks", () => Stranger.Say("Hello"), ClanRefusal.PlayerNotFound),
            ("a stranger gives", () => Donate(Stranger, request), ClanRefusal.PlayerNotFound),
            ("a stranger claims to be the president",
                () => Stranger.Act(Expel, ("no_joueur", President.Id), ("no_club", ClanId), ("no_exclu", Member.Id)),
                ClanRefusal.PlayerNotFound),
            ("so does a member", () => Member.Act(Expel, ("no_joueur", President.Id), ("no_exclu", Elder.Id)), ClanRefusal.RankTooLow),
            ("a vice-president demotes the president", () => Vice.Act(Expel, ("no_exclu", President.Id)), ClanRefusal.RankTooLow),
            ("a member expels his equal", () => Member.Act(Expel, ("no_exclu", peer.Id)), ClanRefusal.RankTooLow),
            ("the president expels a stranger", () => President.Act(Expel, ("no_exclu", Stranger.Id)), "OK"),
            ("a second leader promotes at the same moment", () => Vice.Act(Promote, ("no_promotion", risen.Id)), "OK"),
            ("a second leader demotes at the same moment", () => President.Act(Expel, ("no_exclu", fallen.Id)), "OK"),
            ("a word for a number", () => President.Act(Expel, ("no_exclu", "Max")), "OK"),
            ("a list for a number", () => Member.Act(Give, ("ID_chat_event", new JsonList { request })), ClanRefusal.BadChatItem),
            ("a number beyond all", () => President.Act(Promote, ("no_promotion", Member.Id + (1L << 32))), "OK"),
            ("a banner of no numbers", () => President.Act(Edit, ("club_logo", new JsonList { "red", 1e30 })), ClanRefusal.BadEvent),
            ("a member promotes himself", () => Member.Act(Promote, ("no_promotion", Member.Id)), ClanRefusal.RankTooLow),
            ("a vice-president promotes himself", () => Vice.Act(Promote, ("no_promotion", Vice.Id)), ClanRefusal.RankTooHigh),
            ("an elder edits the clan", () => Redraw(Elder), ClanRefusal.RankTooLow),
            ("an unknown kind of clan", () => Redraw(President, entry: "maybe"), ClanRefusal.BadEvent),
            ("a description too long",
                () => Redraw(President, description: new('a', TextLimits.ClanDescription + 1)), ClanRefusal.BadEvent),
            ("a message too long", () => Member.Say(new('a', TextLimits.Chat + 1)), ClanRefusal.BadEvent),
            ("an elder admits", () => Elder.Act(Admit, ("ID_chat_event", application)), ClanRefusal.RankTooLow),
            ("an elder turns down", () => Elder.Act(TurnDown, ("ID_chat_event", application)), ClanRefusal.RankTooLow),
            ("admitting a card request", () => Vice.Act(Admit, ("ID_chat_event", request)), "OK"),
            ("a second clan", () => Member.Act(Join, ("no_club", picky)), Admission.HasClan),
            ("a second application", () => applicant.Act(Join, ("no_club", picky)), ClanRefusal.OtherRequestPending),
            ("a private clan", () => Stranger.Act(Join, ("no_club", secret)), ClanRefusal.PrivateClan),
            ("an invitation never sent", () => Stranger.Act(AcceptInvitation, ("no_club", secret)), Admission.NotInvited),
            ("a link of nobody's", () => Stranger.Act(FollowLink, ("idj_public_inviteur", "NOBODY")), ClanRefusal.InviterNotFound),
            ("the expelled comes back by a link",
                () => outcast.Act(FollowLink, ("idj_public_inviteur", Vice.Read(player => player.PublicId))), Admission.BarredFromThisClan),
            ("inviting somebody with too few cups", () => Vice.Act(Invite, ("no_joueur_invite", beginner.Id)), Admission.TooFewCups),
            ("a beginner joins", () => beginner.Act(Join, ("no_club", 1)), Admission.TooFewCups),
            ("asking again", () => Ask(Vice, Apple), ClanRefusal.AskedTooSoon),
            ("asking for a card not found yet", () => Ask(Member, unknown), ClanRefusal.CardNotOwned),
            ("a mushroom on a Friday", () => Ask(Member, mushroom), ClanRefusal.NotInThisPeriod),
            ("giving to oneself", () => Donate(Vice, request), ClanRefusal.ToOneself),
            ("giving beyond the limit", () => Donate(President, request), ClanRefusal.GaveEnough),
            ("giving without a copy", () => Donate(Elder, request), ClanRefusal.TooFewCards),
            ("giving less than nothing", () => Donate(Member, request, copies: -5), ClanRefusal.BadChatItem),
            ("giving to a duel", () => Donate(Member, duel), ClanRefusal.BadChatItem),
            ("a chest that was not earned", () => Member.Act(Collect), ClanRefusal.NoChest),
            ("cancelling another's duel", () => President.Act(CancelDuel, ("ID_chat_event", duel)), ClanRefusal.RankTooLow),
            ("taking up one's own duel", () => Elder.Act(AcceptDuel, ("ID_chat_event", duel)), ClanRefusal.RequestWaiting),
            ("a novice gives", () => Donate(novice, request), ClanRefusal.GaveEnough),
            ("a novice takes up a duel", () => novice.Act(AcceptDuel, ("ID_chat_event", duel)), ClanRefusal.RankTooLow),
            ("sharing another's match", () => Member.Act(ShareReplay, ("no_partie", foreignMatch)), "replay_non_trouve"),
            ("an elder writes to all",
                () => Elder.Ask(Service.Clans, "ecrire_message_de_club", ("titre", "Hi"), ("texte", "All")), "rang_trop_faible"),
            ("a member founds a clan", () => Founding(Member, "Second Helping"), "OK"),
            ("an offensive name", () => Founding(Stranger, "Team Enculé"), "KO"),
            ("a bonus without friends", () => Stranger.Ask(Service.Friends, FriendsRequest.CollectBonus), "aucun_bonus_a_recup"),
        ];

        // The bots' clan is looked at for the first time.
        beginner.Act(Join, ("no_club", 1));
        // Taken once for the whole table and after all setup, since joining clan 1 for the first
        // time may itself write. A change made by one act would therefore also show in those that
        // come after it.
        var before = Everything();
        // The act's name stands on both sides only to appear in a failure message. Tuple elements
        // are evaluated from left to right, so the act has run before Everything reads the
        // database. Answers are compared as text, which lets refusals, admissions and plain status
        // words share one column.
        Assert.All(acts, act => Assert.Equal((act.Act, $"{act.Answer}", true), (act.Act, Outcome(act.Try()), Everything() == before)));
    }

    /// <summary>
    /// Sends a complete form in which only the name varies, so that "OK" or "KO" depends on who
    /// asks and on that name. A reply whose root is not an object becomes null.
    /// </summary>
    private static JsonMap? Founding(TestClient who, string name) => Json.Parse(who.Post(Service.Clans, who.Fill("club_creer",
        ("club_nom", name), ("club_logo_fond", 1), ("club_logo_icone", 1), ("club_description", "Ten letters"), ("club_coupes_min", 0),
        ("club_ouvert", "oui"), ("club_pays", "FR"))).Text) as JsonMap;

    /// <summary>
    /// Joins the records of clans, with their chat, of players and of player parts into one string,
    /// read in a single transaction. Changes in other tables do not show here; a new table that
    /// holds game state has to be added to the query.
    /// </summary>
    private string Everything() => Server.Core.Transact(work => string.Concat(work.Db.Query(
        $"SELECT record || chat FROM clans UNION ALL SELECT record FROM players UNION ALL SELECT record FROM player_parts", row =>
            row.GetString(0))));
}
