/*
 * Checks which account folder ServerFolder picks for a server, known by its fingerprint, its
 * address or both. Start points the static DataFolder.Path at the folder that Find returns, SignUp
 * puts an account file there, and Claim then ties the folder to the server. Play does the three in
 * this order and returns the path, so the tests compare paths. Each successful Start overwrites
 * DataFolder.Path, so a test that needs an earlier value must keep it.
 */
using Pellomar.App;
using Pellomar.Game.Util;

namespace Pellomar.Tests.App;

/// <summary>Two servers, and the addresses at which they stand.</summary>
public sealed class ServerFolderTests : IDisposable
{
    private const string home = "192.168.1.10:5443", elsewhere = "203.0.113.7:5443", cafe = "my.cafe:5443";

    private static readonly string ann = new('a', 64), ben = new('b', 64);

    private readonly DirectoryInfo parent = Directory.CreateTempSubdirectory("pellomar");

    public void Dispose() => parent.Delete(recursive: true);

    [Fact]
    public void A_server_keeps_its_account_wherever_it_stands_and_gives_it_to_no_other()
    {
        var atAnns = Play(ann, home);

        Assert.Equal(atAnns, Play(ann, elsewhere));
        var atBens = Play(ben, home);
        Assert.NotEqual(atAnns, atBens);
        Assert.Equal(atBens, Play(ben, cafe));
        // Both servers have stood at this address by now, so only the fingerprint can tell their
        // accounts apart.
        Assert.Equal((atAnns, atBens), (Play(ann, home), Play(ben, home)));
    }

    [Fact]
    public void Accounts_from_before_stay_with_the_address_where_they_were_made()
    {
        var atHome = AccountFromBefore(home);
        var atElsewhere = AccountFromBefore(elsewhere);

        Assert.Equal((atHome, atElsewhere), (Play(ann, home), Play(ann, elsewhere)));
        // Ann's server now has two accounts and the address is new to both. The expected one is
        // the one played last.
        Assert.Equal(atElsewhere, Play(ann, cafe));
    }

    [Theory]
    [InlineData(DeviceStore.SecretsFile)]
    [InlineData("reglages.json")]
    public void An_account_that_its_server_refuses_makes_room_only_if_it_may_be_another_servers(string onlyFile)
    {
        // Either file alone makes the folder count as an account. Nobody has claimed it yet, so
        // Ben's server is first led to it as well.
        var before = AccountFromBefore(home, onlyFile);
        var bens = Start(ben, home);
        Assert.Equal(before, DataFolder.Path);

        DataFolder.Path = bens.FindForNewAccount()!;
        bens.Claim();

        // Ben's server has claimed its folder, so a refusal there no longer makes room for another
        // account.
        Assert.Null(bens.FindForNewAccount());
        Assert.Equal((before, DataFolder.Path), (Play(ann, home), Play(ben, home)));
    }

    [Fact]
    public void A_server_that_has_moved_gets_no_new_account_while_its_list_is_locked()
    {
        var atAnns = Play(ann, home);
        using var locked = File.Open(Path.Combine(atAnns, "addresses.txt"), FileMode.Open, FileAccess.Read, FileShare.None);

        // A list that cannot be read might be the one that names this server, so the search fails
        // and makes no second account.
        Assert.Throws<IOException>(() => Start(ann, elsewhere));
        // Start runs before Throws is entered and must succeed even now. The exception is expected
        // from FindForNewAccount alone.
        Assert.Throws<IOException>(Start(ann, home).FindForNewAccount);
        Assert.Equal(atAnns, DataFolder.Path);
    }

    [Fact]
    public void An_account_whose_address_found_no_room_on_the_disk_is_there_at_the_next_start()
    {
        Play(ann, home);
        Start(ben, home);
        var atBens = DataFolder.Path;
        // Signs up without Claim, as if the address could not be written down afterwards.
        SignUp(atBens);

        Assert.Equal(atBens, Play(ben, home));
    }

    [Fact]
    public void A_server_with_a_trusted_certificate_is_known_by_its_name()
    {
        var before = Play(ann, cafe);

        Assert.Equal(before, Play(null, cafe));
        Assert.NotEqual(before, Play(null, "my.home:5443"));

        // Such a certificate runs out, and its host goes on with the server's own.
        Assert.Equal(Play(null, home), Play(ben, home));
    }

    [Fact]
    public void No_account_is_made_anew_while_the_folder_of_all_servers_is_out_of_reach()
    {
        if (OperatingSystem.IsWindows()) return;

        var servers = Path.Combine(parent.FullName, "servers");
        // A link to itself cannot be followed. Unlike a missing folder, which would just mean that
        // there are no accounts yet, it must raise an error.
        File.CreateSymbolicLink(servers, servers);

        Assert.ThrowsAny<IOException>(() => new ServerFolder(servers, ServerAddress.Parse(home)).Find());
    }

    private string AccountFromBefore(string address, string file = DeviceStore.SecretsFile)
    {
        // Such a folder is named after the address alone, and no Claim has tied it to a
        // fingerprint.
        var folder = Path.Combine(parent.FullName, ServerAddress.Parse(address).FolderName);
        SignUp(folder, file);
        return folder;
    }

    private static void SignUp(string folder, string file = DeviceStore.SecretsFile)
    {
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, file), "{}");
    }

    private ServerFolder Start(string? fingerprint, string address)
    {
        var server = new ServerFolder(parent.FullName, ServerAddress.Parse(fingerprint is null ? address : $"{fingerprint}@{address}"));
        DataFolder.Path = server.Find();
        return server;
    }

    private string Play(string? fingerprint, string address)
    {
        var server = Start(fingerprint, address);
        SignUp(DataFolder.Path);
        server.Claim();
        return DataFolder.Path;
    }
}
