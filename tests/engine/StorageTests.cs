namespace Pellomar.Tests.Engine;

public sealed class StorageTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("pellomar");
    private readonly List<string> log = [];

    public StorageTests() => Log.Written += log.Add;

    private string In(string name) => Path.Combine(folder.FullName, name);

    [Fact]
    public void Settings_come_back_with_their_types()
    {
        var settings = new SettingsStore(In("settings.json"));
        settings.Set("volume", 0.35f);
        settings.Set("name", "Zoé \"the\" pear");
        settings.Set("wins", 12);
        settings.Set("music", false);
        Assert.False(new SettingsStore(In("settings.json")).Has("wins"));
        settings.Save();

        var read = new SettingsStore(In("settings.json"));
        Assert.Equal(
            (0.35f, "Zoé \"the\" pear", 12, false, 7),
            (read.GetFloat("volume"), read.GetString("name"), read.GetInt("wins"), read.GetBool("music", true), read.GetInt("name", 7)));
    }

    [Theory]
    [InlineData("")]
    [InlineData("""{"passe": "secre""")]
    [InlineData("""["passe", "secret"]""")]
    public void A_damaged_settings_file_costs_one_line_and_shows_nothing(string text)
    {
        File.WriteAllText(In("settings.json"), text);

        var settings = new SettingsStore(In("settings.json"));

        Assert.DoesNotContain("secre", Assert.Single(log));
        Assert.Equal(3, settings.GetInt("wins", 3));
        Assert.True(settings.Save());
    }

    [Fact]
    public void A_file_that_cannot_be_replaced_stays_as_it_was()
    {
        var settings = new SettingsStore(In("taken"));
        settings.Set("wins", 1);
        Directory.CreateDirectory(In("taken/by a folder"));

        Assert.False(settings.Save());

        Assert.Single(log);
        Assert.Equal(1, settings.GetInt("wins"));
        Assert.Equal(["taken"], folder.EnumerateFileSystemInfos().Select(left => left.Name));
    }

    [Fact]
    public void Secrets_are_for_this_user_alone()
    {
        File.WriteAllText(In("secrets.json"), "{}");
        var secrets = new SecretStore(In("secrets.json"));
        secrets.Set("mdp", "secret");
        secrets.Save();

        Assert.Equal("secret", new SecretStore(In("secrets.json")).GetString("mdp"));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(In("secrets.json")));
    }

    public void Dispose()
    {
        Log.Written -= log.Add;
        folder.Delete(recursive: true);
    }
}
