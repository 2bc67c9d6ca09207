/*
 * Checks that a backup takes over when the database is damaged or lost, and that the damaged file
 * is set aside rather than thrown away. The tests restart the server, spoil its files, and then
 * call Name, which opens the database again and shows by the answer which copy is in use: Ann
 * comes from the backup, Zoé from the database itself.
 */
using Pellomar.Server;
using Pellomar.Tests.Game;

namespace Pellomar.Tests.Server;

/// <summary>A player who was called Ann when the backup was made, and has become Zoé since.</summary>
public sealed class BackupTests : FreshModels
{
    private static readonly TimeSpan enough = TimeSpan.FromMinutes(1);

    private readonly TestServer server;
    private readonly TestClient player;

    public BackupTests()
    {
        server = new(DataFolder.Path);
        player = server.NewClient(someone => someone.Name = "Ann");
        // The minute must pass before the rename, so that the backup still says Ann and the two
        // copies can be told apart.
        server.Clock.Advance(enough);
        Rename("Zoé");
    }

    private static string Database => DataFolder.File(Schema.FileName);

    private static string[] SetAside => [.. Directory.GetFiles(DataFolder.Path, "pellomar-damaged-*").Order()];

    [Fact]
    public void It_stands_in_for_a_damaged_database_which_is_kept_and_so_is_the_next_one()
    {
        server.Restart();
        var first = Spoil();
        Assert.Equal("Ann", Name());
        // The backup in use may be at most a minute older than the present.
        Assert.InRange(server.Core.Now - server.Core.Transact(Backup.InUse), 0, enough.TotalSeconds);

        // Renewed since: the second damage costs less.
        Rename("Eve");
        // A day gives the backup time to take in Eve; without it the second damage would bring
        // back Ann.
        server.Clock.Advance(TimeSpan.FromDays(1));
        server.Restart();
        var second = Spoil();

        Assert.Equal("Eve", Name());
        Assert.Equal([first, second], SetAside.Select(File.ReadAllBytes));
    }

    [Theory]
    [InlineData("gone")]
    [InlineData("empty")]
    [InlineData("cut short")]
    [InlineData("no database")]
    public void It_stands_in_for_a_database_that_is(string state)
    {
        server.Restart();
        var whole = File.ReadAllBytes(Database);
        File.Delete(Database);
        if (state != "gone") File.WriteAllBytes(Database, state switch { "empty" => [], "cut short" => whole[..20_000], _ => new byte[9000] });

        Assert.Equal("Ann", Name());
    }

    [Fact]
    public void It_stays_in_its_place_when_the_database_only_looked_damaged_for_a_moment()
    {
        server.Restart();
        var whole = File.ReadAllBytes(Database);
        Spoil();
        // The first line logged during the opening puts the whole file back, so the database reads
        // well again before it is set aside.
        Log.Written += Mend;

        Assert.Equal("Zoé", Name());
        Assert.Empty(SetAside);

        void Mend(string line)
        {
            Log.Written -= Mend;
            File.WriteAllBytes(Database, whole);
        }
    }

    [Fact]
    public void What_the_lost_database_had_not_taken_in_is_not_written_into_the_backup()
    {
        // Only the log is left, as after two kills: the second came while the database was being set aside.
        var log = File.ReadAllBytes(Database + "-wal");
        server.Restart();
        File.Delete(Database);
        File.WriteAllBytes(Database + "-wal", log);

        Assert.Equal("Ann", Name());
        Assert.Equal(log, File.ReadAllBytes(Assert.Single(SetAside)));
    }

    [Fact]
    public void A_newer_database_keeps_its_place()
    {
        // A version from the future is no damage, so the backup must not replace it.
        server.Core.Transact(work => work.Db.Script("UPDATE versions SET version = version + 1"));
        server.Restart();

        Assert.Throws<InvalidDataException>(() => server.Core);
        Assert.Empty(SetAside);
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    private static byte[] Spoil()
    {
        var pages = File.ReadAllBytes(Database);
        // Spoils bytes 12288 to 32767 and leaves the header alone, so the file still looks like a
        // database. The page number is the seed, which makes the damage repeatable.
        for (var page = 3; page < 8; page++) new Random(page).NextBytes(pages.AsSpan(page * 4096, 4096));
        File.WriteAllBytes(Database, pages);
        return pages;
    }

    private void Rename(string name) => server.Core.Transact(work => work.Players[player.Id].Name = name);

    private string Name() => player.Read(someone => someone.Name);
}
