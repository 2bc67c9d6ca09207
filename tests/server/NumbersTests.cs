/*
 * Puts extreme values in place of the numbers in the server's rule files and checks that whatever
 * the strict reader accepts can also be played with. For each file and value the test builds one
 * set of rules with all accepted changes, starts a server on it and sends it through Use. Use
 * leads two players through sign-up, matches, pots, shop, clan, friends and island into a later
 * month; an exception anywhere fails the case.
 */
using System.Net;
using System.Text.Json;
using System.Text.RegularExpressions;
using Pellomar.Server;
using Pellomar.Tests.Game;

namespace Pellomar.Tests.Server;

public sealed partial class NumbersTests : FreshModels
{
    private static readonly string folder = Path.Combine(GameData.Assets, "data", "server");

    /// <summary>
    /// Pairs each file in the folder with each value, so a new rule file is tested without a change
    /// here.
    /// </summary>
    public static MatrixTheoryData<string, string> Cases { get; } =
        new(Directory.GetFiles(folder).Select(file => Path.GetFileNameWithoutExtension(file)), ["0", "-1", "100000000"]);

    /// <summary>Every number of the file becomes that one, if it is not refused.</summary>
    [Theory]
    [MemberData(nameof(Cases))]
    public void The_server_works_with_each_number_that_it_takes(string file, string number)
    {
        // The type behind the default numbers tells the strict reader which shape the changed file
        // must have.
        var shape = Rules.Default.Numbers<object>(file).GetType();
        var copy = DataFolder.File(file);
        var text = File.ReadAllText(Path.Combine(folder, $"{file}.json"));
        var rules = Rules.Default;

        // From the last one on: those before it stay where they are.
        foreach (var match in Number.Matches(text).Reverse())
        {
            var changed = text.Remove(match.Index, match.Length).Insert(match.Index, number);
            File.WriteAllText($"{copy}.json", changed);
            // A refused number leaves text and rules as they were. An accepted one stays in text,
            // so the changes add up and the last accepted rules hold them all.
            try
            {
                rules = Rules.Default.With(file, GameData.Read(copy, json => Documents.ReadStrictly(json, shape)));
                text = changed;
            }
            catch (JsonException)
            {
            }
        }

        // The limits are handed over separately, so that changes to their file take effect as
        // well.
        using var server = new TestServer(rules: rules, limits: rules.Numbers<LimitNumbers>("limits"));
        Use(server);
    }

    /// <summary>A refusal throws.</summary>
    private static void Use(TestServer server)
    {
        var signUp = new TestClient(server, id: 0, password: "").Fill(requestKind: null);
        var reply = server.Core.Handle(new RawRequest(Service.Login.Script, signUp, TestServer.Origin, IPAddress.Parse("192.0.2.1")));
        Assert.Equal("OK", Map(reply.Text).GetString("status"));

        var (ann, bob) = (server.NewClient(), server.NewClient());
        ann.Ask(Service.Menu, MenuRequest.OpenMagicPot);
        ann.Ask(Service.LocalMatch, "debut", ("type_de_partie", "tutoriel"));
        ann.Ask(Service.LocalMatch, "fin", ("type_de_partie", "tutoriel"), ("etoiles", "3,0"));

        // Set directly and not earned, since altered rewards may be 0 or negative.
        foreach (var client in new[] { ann, bob })
        {
            client.Change(player => player.Wins = 20);
            client.Change(player => player.Xp = 100_000);
            client.Change(player => player.AddCups(4500));
            client.Change(player => player.AddGems(9999));
        }

        Play(stars: 3);
        Play(stars: 0);
        // Two, for the win and the loss just played: the tutorial match is not counted.
        Assert.Equal(2, ann.Read(player => player.Part<MatchRecord>().Played));

        ann.Change(player => player.Wands = 20);
        ann.Change(player => player.Part<PotsState>().Stars = 10);
        ann.Ask(Service.Menu, MenuRequest.OrderMagicPot);
        ann.Ask(Service.Menu, MenuRequest.SpeedUpMagicPot);
        ann.Ask(Service.Menu, MenuRequest.OpenStarPot);
        foreach (var product in new[] { "pellomar.vip", "pellomar.bienvenue" })
            ann.Ask(Service.Shop, ShopRequest.BuyOffer, ("id_pack", product), ("plateforme_id", product), ("transaction_en_gems", 0),
                ("receipt", PlayMoneyReceipt.For(product, product)));

        bob.Act(ClanEvents.Join, ("no_club", ann.CreateClan("Fruit Salad")));
        bob.Say("Hello!");
        ann.Ask(Service.Friends, FriendsRequest.FollowLink, ("no_joueur_public", bob.Read(player => player.PublicId)));
        ann.Ask(Service.Friends, FriendsRequest.CollectBonus);
        ann.Ask(Service.Island, IslandRequest.Load);

        // Into the next season.
        server.Clock.Advance(TimeSpan.FromDays(30));
        ann.Ask(Service.Login, requestKind: null);
        ann.Ask(Service.Shop, ShopRequest.ListOffers);

        void Play(int stars)
        {
            ScriptedReferee? referee = null;
            // Has to be set before the search, which starts the match and thereby fills referee.
            // The script then ends it 3 to 0 or 0 to 3.
            server.StartReferee = (order, heard) => referee = new(order, heard);
            ann.Act(MasterEvents.Search, ("version", MasterEvents.Version), ("force_ia", 1));
            referee!.Listen().Begin().End(stars, 3 - stars).Die();
        }
    }

    /// <summary>
    /// Matches a number that follows a colon, bracket or comma and ends before a comma or closing
    /// bracket: 1 and -2.5 in {"a2": [1, -2.5]}, but not the 2 in the name.
    /// </summary>
    [GeneratedRegex(@"(?<=[:\[,]\s*)-?\d[\d.]*(?=\s*[,\]}])")]
    private static partial Regex Number { get; }
}
