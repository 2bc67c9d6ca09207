/*
 * Checks the server's core: requests that act once however often they are posted, commits shared
 * by several requests, accounts and their limits, refused input, opening of damaged or newer
 * databases, and the rules for matches, pots and gains. A client's Fill builds a form with its own
 * numbers, Post sends it as it is, and Ask does both and reads the answer. Posting one filled form
 * twice is therefore a repetition, while filling again makes a new request. Tests that restart the
 * server or need limits make their own TestServer; the others use the shared Server.
 */
using System.Net;
using Microsoft.Data.Sqlite;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using Pellomar.Server;
using Pellomar.Tests.Game;
using SQLitePCL;

namespace Pellomar.Tests.Server;

public sealed class CoreTests : FreshModels
{
    private static string DatabaseFile => Path.Combine(DataFolder.Path, Schema.FileName);

    [Fact]
    public void A_client_that_holds_a_damaged_session_is_given_a_new_one()
    {
        var player = Server.NewClient();

        // A session of 5000 characters cannot be a real one. The answer must bring a fresh session
        // of the usual length, not an error that would lock the client out.
        var init = player.Ask(Service.Init, requestKind: null, ("session", new string('w', 5000)));

        Assert.Equal(player.Session.Length, init.GetString("session")!.Length);
    }

    [Fact]
    public void A_request_that_is_posted_again_acts_once_and_gets_the_same_answer_also_after_a_restart()
    {
        using var server = new TestServer(DataFolder.Path);
        var client = server.NewClient();
        // The form is filled once and posted three times, so its numbers stay the same and the
        // server can recognise it.
        var rename = client.Fill(MenuRequest.Rename, ("nouveau_nom", "Zoé"));
        var first = client.Post(Service.Menu, rename).Text;

        client.Ask(Service.Menu, MenuRequest.KeepAlive);
        server.Clock.Advance(TimeSpan.FromSeconds(6));
        // After the restart nothing is left in memory, so the same answer can only come from the
        // database.
        server.Restart();

        Assert.Equal(first, client.Post(Service.Menu, rename).Text);

        // So old that its answer is gone: it is refused, not run again.
        for (var i = 0; i < 20; i++) client.Ask(Service.Menu, MenuRequest.KeepAlive);
        Assert.Contains("stale", client.Post(Service.Menu, rename).Text, StringComparison.Ordinal);
        Assert.Equal(("Zoé", 1), client.Read(player => (player.Name, player.NameChanges)));
    }

    [Fact]
    public void A_re_post_that_arrives_after_the_next_login_still_acts_once()
    {
        var client = Server.NewClient();
        var rename = client.Fill(MenuRequest.Rename, ("nouveau_nom", "Zoé"));
        var first = client.Post(Service.Menu, rename).Text;

        // The login between the two posts must not make the server forget which requests it has
        // answered.
        client.Ask(Service.LoginSession, requestKind: null, ("uid", 2));

        Assert.Equal(first, client.Post(Service.Menu, rename).Text);
        Assert.Equal(1, client.Read(player => player.NameChanges));
    }

    [Fact]
    public void Requests_that_share_a_commit_fail_each_by_itself_and_act_once()
    {
        var client = Server.NewClient();
        var rename = new RawRequest(Service.Menu.Script, client.Fill(MenuRequest.Rename, ("nouveau_nom", "Zoé")), TestServer.Origin);
        // Refused only after the account has been made.
        var halfDone = rename with
        {
            Script = Service.Login.Script,
            Form = client.Fill(null, ("no_joueur", 0), ("version_boutique", "x")),
        };
        var signUp = halfDone with { Form = client.Fill(null, ("no_joueur", 0)) };

        var replies = Server.Core.HandleTogether([rename, halfDone, rename, signUp, signUp]);

        Assert.Equal(["OK", "KO", "OK", "OK"], replies.Select(reply => Map(reply.Text).GetString("status")));
        // The account takes the number right after the client's. Had the refused sign-up left its
        // account behind, this one would come later.
        Assert.Equal(client.Id + 1, Map(replies[3].Text).GetInt(0, "login", "idj"));
        // Asked again in a later commit, the sign-up gets its first answer back and makes no
        // second account.
        Assert.Equal(replies[3], Server.Core.HandleTogether([signUp]).Single());
        Assert.Equal(1, client.Read(player => player.NameChanges));
    }

    [Fact]
    public void When_a_shared_commit_fails_nobody_hears_of_success()
    {
        var client = Server.NewClient();
        var told = false;

        var reply = Server.Core.HandleTogether(RenameThenSpoilTheCommit()).Single();

        // The rename was handled without error, but its answer may go out only after the commit.
        // As that fails, the caller hears of a breakdown and the name stays empty.
        Assert.Equal(Refusal.Broken.Reply.Text, reply.Text);
        Assert.Equal(("", false), client.Read(player => (player.Name, told)));

        IEnumerable<RawRequest> RenameThenSpoilTheCommit()
        {
            yield return new(Service.Menu.Script, client.Fill(MenuRequest.Rename, ("nouveau_nom", "Zoé")), TestServer.Origin);
            // Runs when the next request is asked for, after the rename has been handled and while
            // the shared transaction is still open.
            Server.Core.Transact(work =>
            {
                work.Db.Script("PRAGMA defer_foreign_keys = ON; INSERT INTO player_parts VALUES (999, 'of nobody', '{}')");
                work.AfterCommit(() => told = true);
            });
        }
    }

    [Fact]
    public void A_full_disk_is_called_by_its_name_and_what_it_refused_can_be_asked_again()
    {
        var client = Server.NewClient();
        var rename = new RawRequest(Service.Menu.Script, client.Fill(MenuRequest.Rename, ("nouveau_nom", "Zoé")), TestServer.Origin);

        var refused = Server.Core.HandleTogether(RenameOnAFullDisk()).Single();
        // Read throws for a refusal, and the failure carries the number that tells a full disk
        // from other breakdowns.
        Assert.Equal(ServerReply.DiskFull, Assert.Throws<ServerFailure>(() => ServerReply.Read(refused.Text)).ID);

        // Read would throw here if the answer were still a refusal: the failed attempt must not be
        // kept as the answer to this form.
        ServerReply.Read(Server.Core.HandleTogether([rename]).Single().Text);
        Assert.Equal("Zoé", client.Read(player => player.Name));

        IEnumerable<RawRequest> RenameOnAFullDisk()
        {
            yield return rename;
            // Thrown while the batch is being gathered, this stands for a disk that fills up after
            // the rename has been handled.
            throw new SqliteException("database or disk is full", raw.SQLITE_FULL);
        }
    }

    [Fact]
    public async Task While_another_program_writes_to_the_database_requests_hear_of_a_short_break_and_events_wait()
    {
        using var server = new TestServer(DataFolder.Path);
        var client = server.NewClient();
        var rename = new RawRequest(Service.Menu.Script, client.Fill(MenuRequest.Rename, ("nouveau_nom", "Zoé")), TestServer.Origin);
        using var editor = new Database(DatabaseFile);
        // Takes SQLite's write lock at once, so the server can still read but not write until the
        // rollback.
        editor.Script("BEGIN IMMEDIATE");

        var refused = server.Core.HandleTogether([rename]).Single();
        // On a thread of its own, because an event waits for the lock; here it would block the
        // test before the rollback that frees it.
        var gift = Task.Run(
            () => server.Core.TryTransact("a gift", work => work.Players[client.Id].AddGems(1)), TestContext.Current.CancellationToken);
        Assert.Equal(refused.Text, server.Core.HandleTogether([rename]).Single().Text);
        editor.Script("ROLLBACK");
        await gift;

        Assert.Equal(RetourServeur.JEU_FERME, Assert.Throws<ServerFailure>(() => ServerReply.Read(refused.Text)).Outcome);
        // The refused rename was not carried out later, while the gift was: 100 gems at the start
        // and one more.
        Assert.Equal(("", 101), client.Read(player => (player.Name, player.Gems)));
    }

    [Fact]
    public void A_new_account_is_made_once_and_neither_password_nor_session_reaches_the_disk()
    {
        using var server = new TestServer(DataFolder.Path);
        // Number 0 with an empty password stands for a newcomer, for whom the login makes an
        // account.
        var stranger = new TestClient(server, id: 0, password: "");
        var signUp = stranger.Fill(requestKind: null);
        var first = stranger.Post(Service.Login, signUp).Text;
        var password = Map(first).GetStringS(null, "login", "passe")!;

        Assert.Equal(first, stranger.Post(Service.Login, signUp).Text);
        Assert.DoesNotContain(password, new TestClient(server, 0, "").Ask(Service.Login, requestKind: null).Values);

        // The server closes its database on a restart, so what lay in the write-ahead log has
        // moved into the file that is read next.
        server.Restart();
        var disk = File.ReadAllText(DatabaseFile);
        Assert.DoesNotContain(password, disk, StringComparison.Ordinal);
        Assert.DoesNotContain(stranger.Session, disk, StringComparison.Ordinal);
    }

    [Fact]
    public void A_folder_that_others_could_read_is_closed_to_them_when_it_is_opened()
    {
        // Windows has no such permission bits, and the calls below are not supported there.
        if (OperatingSystem.IsWindows()) return;

        const UnixFileMode own = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        // Others may read and enter the folder at first; opening the server has to take both
        // rights away and leave the owner's.
        File.SetUnixFileMode(DataFolder.Path, own | UnixFileMode.OtherRead | UnixFileMode.OtherExecute);

        using var server = new TestServer(DataFolder.Path);
        server.NewClient();

        Assert.Equal(own, File.GetUnixFileMode(DataFolder.Path));
    }

    [Fact]
    public void One_address_makes_no_end_of_accounts_and_is_told_to_come_back_later()
    {
        using var server = new TestServer(limits: Rules.Default.Numbers<LimitNumbers>("limits"));
        var (flat, house) = (IPAddress.Parse("192.0.2.1"), IPAddress.Parse("192.0.2.2"));
        List<RawRequest> newcomers = [.. Enumerable.Range(0, 120).Select(_ => SignUp(flat))];

        var replies = newcomers.ConvertAll(server.Core.Handle);

        // The index of the first refusal is also the number served before it. Without any refusal
        // it is -1, which the range below rejects too.
        var served = replies.FindIndex(reply => !IsGood(reply));
        // Thirty people in one house, each of whom has to start twice.
        Assert.InRange(served, 60, 100);
        Assert.Equal(RetourServeur.JEU_FERME, Assert.Throws<ServerFailure>(() => ServerReply.Read(replies[^1].Text)).Outcome);
        // A repetition is answered from what was kept, even though the address has used up its
        // allowance.
        Assert.Equal(replies[0], server.Core.Handle(newcomers[0]));
        // The limit belongs to the address, so a neighbour can still sign up.
        Assert.True(IsGood(server.Core.Handle(SignUp(house))));

        RawRequest SignUp(IPAddress sender) =>
            new(Service.Login.Script, new TestClient(server, id: 0, password: "").Fill(requestKind: null), TestServer.Origin, sender);
        static bool IsGood(Reply reply) => Map(reply.Text).GetString("status") == "OK";
    }

    [Fact]
    public void A_closed_door_keeps_out_newcomers_alone()
    {
        // Null for Accounts lets no new account in through the login. NewClient does not pass that
        // way, so both players below still come into being.
        using var server = new TestServer(limits: LimitNumbers.None with { Accounts = null });
        var friend = server.NewClient();
        var moved = server.NewClient();
        var password = server.Core.Transact(work => Accounts.RenewPassword(work, moved.Id))!;

        // The moved player logs in from a new client with nothing but number and password, which
        // must work as well as the friend's login.
        Assert.Equal(("OK", "OK", "KO"), (Login(friend), Login(new(server, moved.Id, password)), Login(new(server, id: 0, password: ""))));

        static string? Login(TestClient client) =>
            Map(client.Post(Service.Login, client.Fill(requestKind: null)).Text).GetString("status");
    }

    [Fact]
    public void One_address_writes_no_end_of_letters_however_many_accounts_it_has()
    {
        using var server = new TestServer(limits: Rules.Default.Numbers<LimitNumbers>("limits"));
        var (flat, house) = (IPAddress.Parse("192.0.2.1"), IPAddress.Parse("192.0.2.2"));

        // Each letter comes from a new account, so a limit per account would let all 60 through.
        // Only one that counts by address stops them between 30 and 50.
        Assert.InRange(Enumerable.Range(0, 60).Count(_ => Write(flat)), 30, 50);
        Assert.True(Write(house));

        bool Write(IPAddress sender)
        {
            var letter = server.NewClient().Fill(MailboxRequest.Write, ("sujet", "Help"), ("message", "Please"));
            var reply = server.Core.Handle(new RawRequest(Service.Mailbox.Script, letter, TestServer.Origin, sender));
            return Map(reply.Text).GetStringS(null, Service.Mailbox.Root!, "status") == "OK";
        }
    }

    [Fact]
    public void The_answer_to_a_login_is_kept_without_the_rules_and_given_again_with_them()
    {
        var client = Server.NewClient();
        var login = client.Fill(requestKind: null, ("version_fruit_general", 0), ("version_boutique", 0));

        var first = client.Post(Service.Login, login).Text;

        // The longest answer on disk must be less than half of what was sent. The posted form then
        // gets the full text again, so the rules are put back when the kept answer is read.
        var kept = Server.Core.Transact(work => work.Db.Scalar<int>($"SELECT max(length(body)) FROM replies"));
        Assert.True(kept < first.Length / 2, $"{kept} of {first.Length}");
        Assert.Equal(first, client.Post(Service.Login, login).Text);
    }

    [Theory]
    [InlineData("no_joueur", "99", "\"id\":1003")]
    [InlineData("no_joueur", "1 OR 1=1", "\"id\":400")]
    [InlineData("mdp", "", "\"id\":3010")]
    [InlineData("session", "", "INVALID SESSION")]
    [InlineData("session", "0123456789012345678901234567890123456789012345678901234567890123", "WRONG DATAS XML")]
    [InlineData("service_demande", "99", "\"id\":400")]
    [InlineData("lid", "99999999999", "\"id\":400")]
    [InlineData("nouveau_nom", "<size=900>", "\"id\":5005")]
    [InlineData("nouveau_nom", "a\u202Eb", "\"id\":5005")]
    [InlineData("nouveau_nom", "Far too long a name for anybody", "\"id\":5005")]
    public void Wrong_input_is_refused_and_changes_nothing(string field, string value, string refusal)
    {
        var client = Server.NewClient();

        // The row's pair comes last and replaces a value given before it, such as the good name.
        // What is left of the request is valid, so the refusal can only be due to that one field.
        var rename = client.Fill(MenuRequest.Rename, ("nouveau_nom", "Zoé"), (field, value));
        Assert.Contains(refusal, client.Post(Service.Menu, rename).Text, StringComparison.Ordinal);
        Assert.Equal("", client.Read(player => player.Name));
    }

    /// <summary>
    /// The full address of a text file is accepted, while a path that leads out of the texts gets
    /// an answer without "textes".
    /// </summary>
    [Theory]
    [InlineData("http://host/services/texts/1/fr.json", true)]
    [InlineData("../data/bots.json", false)]
    [InlineData("/etc/passwd", false)]
    public void Only_the_texts_can_be_asked_for(string address, bool served)
    {
        var client = Server.NewClient();

        Assert.Equal(served, Map(client.Post(Service.Texts, client.Fill(null, ("url_fichier", address))).Text).ContainsKey("textes"));
    }

    [Fact]
    public void A_transaction_that_fails_leaves_nothing_and_tells_nobody()
    {
        var client = Server.NewClient();
        var told = false;

        Assert.Throws<Refusal>(() => Server.Core.Transact(work =>
        {
            work.Players[client.Id].AddGems(50);
            work.Players[client.Id].Part<PushAddress>().Id = "half";
            // Saving writes the changes to the database before the failure, so the rollback has to
            // undo rows there and not only objects in memory.
            work.Players.Save();
            work.AfterCommit(() => told = true);
            throw Refusal.BadRequest("no");
        }));

        // The gems are back at the starting 100, the push address is gone, and the callback
        // registered for the commit has not run.
        Assert.Equal((100, null, false), client.Read(player => (player.Gems, player.Part<PushAddress>().Id, told)));
    }

    [Theory]
    [InlineData("UPDATE versions SET version = version + 1", "newer")]
    [InlineData("INSERT INTO versions VALUES ('still to come', 1)", "newer")]
    [InlineData(null, "left as it is")]
    public void A_newer_or_damaged_database_is_refused_and_left_as_it_is(string? change, string message)
    {
        // Opening and closing a server once leaves a valid database in the folder for the change
        // below.
        new ServerCore(new() { Folder = DataFolder.Path }).Dispose();
        if (change is null)
        {
            // Cuts the file off after 6000 bytes, which leaves the header but not the pages that
            // it counts.
            File.WriteAllBytes(DatabaseFile, File.ReadAllBytes(DatabaseFile)[..6000]);
        }
        else
        {
            using var database = new Database(DatabaseFile);
            database.Script(change);
        }

        // Read once the connection above is closed, so that its change is in the file and a
        // difference can only come from the server's attempt.
        var before = File.ReadAllBytes(DatabaseFile);
        var error = Assert.Throws<InvalidDataException>(() => new ServerCore(new() { Folder = DataFolder.Path }));

        Assert.Contains(message, error.Message, StringComparison.Ordinal);
        Assert.Equal(before, File.ReadAllBytes(DatabaseFile));
    }

    [Theory]
    [InlineData("")]
    [InlineData(null)]
    public void A_server_that_has_had_players_never_begins_anew_unasked(string? database)
    {
        new ServerCore(new() { Folder = DataFolder.Path }).Dispose();
        // The certificate outlives the database and shows that the folder has served before, so an
        // empty start would hide a loss.
        Certificates.MakeOwn(DataFolder.Path);
        File.Delete(DatabaseFile);
        if (database is not null) File.WriteAllText(DatabaseFile, database);

        var error = Assert.Throws<InvalidDataException>(() => new ServerCore(new() { Folder = DataFolder.Path }));

        Assert.Contains("backup", error.Message, StringComparison.Ordinal);
        // The refusal must not create or fill a database: a missing file stays missing and an
        // empty one stays empty.
        Assert.Equal(database, File.Exists(DatabaseFile) ? File.ReadAllText(DatabaseFile) : null);
    }

    [Fact]
    public void Letters_to_the_support_outlive_the_log()
    {
        using var server = new TestServer(DataFolder.Path);
        var client = server.NewClient();
        foreach (var text in (string[])["Where is\nmy pot?", "Found it."])
        {
            client.Ask(Service.Mailbox, MailboxRequest.Write, ("sujet", "Help"), ("message", text));
            // A restart after each letter shows that the file is added to and not begun again.
            server.Restart();
        }

        var letters = File.ReadAllLines(DataFolder.File(Mailbox.FileName));
        // The first letter contains a line break, yet two letters make two lines, so a break in
        // the text does not split an entry.
        Assert.Equal(2, letters.Length);
        Assert.EndsWith($"player {client.Id} writes: [Help] Found it.", letters[1], StringComparison.Ordinal);
    }

    [Fact]
    public void A_lesson_pays_once_only_when_it_was_begun_and_its_reward_is_shown_once()
    {
        var client = Server.NewClient();
        (string, object)[] lesson = [("type_de_partie", "tutoriel"), ("etoiles", "3,0")];
        List<int> paid = [];

        foreach (var requestKind in "fin debut fin fin debut fin debut fin".Split(' '))
            paid.AddRange(client.Ask(Service.LocalMatch, requestKind, lesson).GetRecords("recompense", one => one.GetInt("coupe"))?.Take(1) ?? []);

        // One number for each "fin". The first and third had no "debut" before them and bring 0;
        // two begun lessons bring 60 cups each, and the third begun one brings nothing.
        Assert.Equal([0, 60, 0, 60, 0], paid);
        Assert.Equal((2, 120), client.Read(player => (player.Wins, player.Cups)));
        // A sign of life leaves the reward out. The first Home request delivers it and the second
        // finds none.
        Assert.Null(client.Ask(Service.Menu, MenuRequest.KeepAlive).GetDictionary("recompense"));
        Assert.Equal(["a_livrer", "none"], [Reward(), Reward()]);

        string Reward() => client.Ask(Service.Menu, MenuRequest.Home).GetStringS("", "recompense", "status")!;
    }

    [Theory]
    [InlineData("entrainement", true)]
    [InlineData("tutoriel", false)]
    public void Decks_are_shuffled_except_in_lessons(string kind, bool varies)
    {
        var client = Server.NewClient();

        // Compares the first seat of four matches as text. A lesson must deal the same deck each
        // time, while four equal shuffles in training are very unlikely.
        var seats = Enumerable.Range(0, 4).Select(_ =>
            Json.Write(client.Ask(Service.LocalMatch, "debut", ("type_de_partie", kind)).GetList("data_partie", "joueur")![0]));

        Assert.Equal(varies, seats.Distinct().Count() > 1);
    }

    [Fact]
    public void A_lone_player_meets_half_a_dozen_opponents_and_nobody_twice_running()
    {
        var client = Server.NewClient(SamplePlayer.InArena(5));

        // The list is made at once because it is read several times below, and each reading of the
        // bare query would start 40 new matches.
        var met = Enumerable.Range(0, 40).Select(_ => client.Ask(Service.LocalMatch, "debut", ("type_de_partie", "entrainement"))
            .GetStringS(null, "data_partie", "profil_ia", "nom")).ToList();

        Assert.Equal(6, met.Distinct().Count());
        // Pairs each opponent with the next one, so two equal neighbours would show up.
        Assert.DoesNotContain(met.Zip(met.Skip(1)), running => running.First == running.Second);
    }

    [Fact]
    public void Every_pot_holds_what_its_sheet_promises_in_every_arena()
    {
        var rules = Rules.Default;
        var random = new Random(1);
        foreach (var type in Enum.GetValues<TypePot>().Skip(1))
        {
            for (var row = 1; row < rules.Pot(type).fruit_tous.Count; row++)
            {
                var guaranteed = rules.Pot(type).GetInfoPot(row);
                // For the other pots the row is the arena. The champion pot's rows are something
                // else, so it is drawn in the last arena and the row is passed separately.
                var arena = type == TypePot.CHAMPION_POT ? rules.Arenas.Count : row;
                var pot = PotDraw.Draw(rules, type, arena, random, type == TypePot.CHAMPION_POT ? row : null);
                // Adds up copies by rarity; a rarity that was not drawn gives an empty group and
                // so a sum of 0.
                var copies = pot.Lots.ToLookup(lot => rules.Card(lot.Card)!.Rarity, lot => lot.Copies);

                Assert.InRange(pot.Flowers, guaranteed.dropletsMin, guaranteed.dropletsMax);
                Assert.Equal(
                    (guaranteed.nbCartes, guaranteed.nbRare, guaranteed.nbChampi),
                    (pot.Lots.Sum(lot => lot.Copies), copies[TypeCarte.RARE].Sum(), copies[TypeCarte.CHAMPIGNON].Sum()));
                // The sheet's number of legendary cards is a minimum, and luck may add one more.
                Assert.InRange(copies[TypeCarte.LEGENDARY].Sum() - guaranteed.nbLegend, 0, 1);
                Assert.Distinct(pot.Lots.Select(lot => lot.Card));
                Assert.All(pot.Lots, lot => Assert.True(lot.Copies > 0 && rules.Card(lot.Card)!.Arena <= arena));
            }
        }
    }

    [Fact]
    public void Gains_respect_their_bounds_and_a_price_is_paid_whole_or_not_at_all() => Server.NewClient().Change(player =>
    {
        // Cups do not fall below 0, and of twenty wands a new player can take only 5.
        Assert.Equal((0, 5, 2), (player.AddCups(-30), player.AddWands(20), player.AddXp(70)));
        player.AddCups(4800);
        Assert.Equal((14, 16), (player.Arena, player.RoadStep));

        // The gems would do but the flowers fall one short. That the 100 gems can still be paid
        // next shows that the failed attempt took none.
        Assert.False(player.TryPay(gems: 10, flowers: 101));
        Assert.True(player.TryPay(gems: 100));
        // Added to flowers already held, this would run over the range of an int and turn
        // negative; the sum has to stop at a bound instead.
        player.AddFlowers(int.MaxValue);
        Assert.True(player is { Gems: 0, Flowers: > 100 });
    });
}
