/*
 * Fills a member's chat, friends and shop receipts past their limits through client requests, then
 * checks how many entries remain and which one must still be there. Follow, Befriend and Pay each
 * add an entry on behalf of a client, and Chat reads the clan's items back. The stores of a test
 * live on one server, so what an earlier step leaves in the chat is still there for the later
 * ones.
 */
using Pellomar.Server;
using static Pellomar.Common.ClanEvents;

namespace Pellomar.Tests.Server;

/// <summary>What one peer can make grow, and others have to read or to store.</summary>
public sealed class FullStoresTests : InAClan
{
    private const string gems = "pellomar.gemmes.1";

    private string PublicId => Member.Read(player => player.PublicId);

    [Fact]
    public void Each_keeps_so_much_and_does_not_lose_what_matters()
    {
        // The fruit request, the stranger's join request and the Elder's friendship exist before
        // the flood and must outlast it. The first two are also the 2 in 100 + 2, beside 100
        // replays.
        Ask(Vice, Apple);
        Redraw(President, Charter.ByInvitation);
        Follow(Stranger);
        Befriend(Elder);

        (string Store, Action<int> AddOne, Func<IEnumerable<string?>> Kept, int Most, string Stays)[] stores =
        [
            ("replays in the chat", _ => Member.Act(ShareReplay, ("no_partie", OtherPlayers.Played(Member.Id, null, 3, 0))),
                () => Chat().Select(item => $"{item.Kind}"), 100 + 2, $"{TypeDeMessage.demande_fruit}"),
            ("strangers' requests", _ => Follow(Server.NewClient()),
                () => Chat().Where(item => item.Kind == TypeDeMessage.demande_a_rejoindre).Select(item => item.AuthorName), 50, "Sam"),
            ("friends", _ => Befriend(Server.NewClient()),
                () => Member.Ask(Service.Friends, FriendsRequest.List).GetRecords("classement", row => row.GetString("nom"))!, 50, "Elsa"),
            ("receipts", number => Pay(Member, $"{number}"),
                () => Server.Core.Transact(work => work.Db.Query($"SELECT id FROM receipts", row => row.GetString(0))), 100, "119"),
        ];

        // The order of the array counts: the replays are checked while the chat holds two other
        // items, so flooding it with join requests first would change that sum.
        Assert.All(stores, store =>
        {
            for (var i = 0; i < 120; i++) store.AddOne(i);
            var kept = store.Kept().ToList();
            Assert.Equal((store.Store, store.Most), (store.Store, kept.Count));
            Assert.Contains(store.Stays, kept);
        });
    }

    [Fact]
    public void Whoever_had_to_make_room_may_come_again()
    {
        Redraw(President, Charter.ByInvitation);
        // One more than the 50 that are kept, so in both stores one newcomer has to give way.
        List<TestClient> newcomers = [.. Enumerable.Range(0, 51).Select(_ => Server.NewClient())];
        newcomers.ForEach(Follow);
        newcomers.ForEach(Befriend);

        newcomers[0].Change(player => player.AddCups(30));
        newcomers[50].Change(player => player.AddCups(30));
        Follow(newcomers[0]);
        Befriend(newcomers[50]);

        Assert.Equal(newcomers[0].Id, Chat()[^1].Author);
        Assert.Contains(newcomers[50].Id, Server.Core.Transact(work => Friends.Of(work, Member.Id)));
    }

    [Fact]
    public void A_clan_that_has_gathered_thousands_of_items_before_is_sent_its_newest()
    {
        TypeDeMessage[] kinds = [TypeDeMessage.resultat_duel, TypeDeMessage.partage_video, TypeDeMessage.demande_a_rejoindre];
        // Written straight into the clan's row, since sending the items one by one would meet the
        // limits. Until is the largest int, so none of them runs out.
        var chat = Documents.Write(Enumerable.Range(1, 3000).Select(id => new ChatItem
        {
            Id = id, At = 0, Kind = kinds[id % 3], Author = Stranger.Id, AuthorName = "Sam", Until = int.MaxValue,
        }));
        Server.Core.Transact(work => work.Db.Execute($"UPDATE clans SET chat = {chat} WHERE id = {ClanId}"));

        var sent = Last(Vice.Connect(), Show + Answer).GetDictionary(Room, "info_club")
            .GetRecords("info_club_chat", item => item.GetInt("ID_chat_event"))!;

        // The newest 150 of 3000 begin at 3000 - 150 + 1 = 2851 and are sent oldest first. As the
        // three kinds take turns, that is 50 of each.
        Assert.Equal(Enumerable.Range(2851, 150), sent);
    }

    private static void Pay(TestClient customer, string transaction) => customer.Ask(
        Service.Shop, ShopRequest.BuyOffer, ("id_pack", gems), ("plateforme_id", transaction), ("receipt", PlayMoneyReceipt.For(gems, transaction)));

    private void Follow(TestClient who) => who.Act(FollowLink, ("idj_public_inviteur", PublicId));

    private void Befriend(TestClient who) => who.Ask(Service.Friends, FriendsRequest.FollowLink, ("no_joueur_public", PublicId));

    private List<ChatItem> Chat()
    {
        List<ChatItem> items = [];
        Server.Core.Transact(work => Server.Core.Get<Clans>().Update(work, ClanId, room => items.AddRange(room.Chat)));
        return items;
    }
}
