using System.Net;
using System.Security.Authentication;
using Pellomar.App;
using Pellomar.Server;
using Pellomar.Tests.Game;

namespace Pellomar.Tests.Server;

/// <summary>On a real port of this machine.</summary>
public sealed class HostTests : Modeles
{
    private static readonly IPEndPoint anyPort = new(IPAddress.Loopback, 0);

    private static CancellationToken Ended => TestContext.Current.CancellationToken;

    [Fact]
    public async Task Under_tls_only_the_pinned_certificate_is_trusted_and_it_stays_the_same()
    {
        using var certificate = Certificates.Own(DataFolder.Path);
        using var again = Certificates.Own(DataFolder.Path);
        await using var host = await WebHost.StartAsync(Serveur.Core, anyPort, certificate);
        var printed = $"{new ServerAddress(host.Address, Certificates.Fingerprint(again))}";

        var init = Map(await Post(ServerAddress.Parse(printed), $"xml_id=1&no_joueur=0&version_client={LoginService.Version}"));
        Assert.Equal(host.Address.Port, init.GetInt(0, "init", "services", "master_server_port"));

        foreach (var fingerprint in (string?[])[new('0', 64), null])
        {
            var error = await Assert.ThrowsAsync<HttpRequestException>(() => Post(new(host.Address, fingerprint), ""));
            Assert.IsType<AuthenticationException>(error.InnerException);
        }

        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(DataFolder.File(Certificates.FileName)));
    }

    [Fact]
    public async Task What_is_too_long_or_of_another_version_is_refused_and_the_pages_are_served()
    {
        await using var host = await WebHost.StartAsync(Serveur.Core, anyPort);
        var address = new ServerAddress(host.Address);
        using var browser = new HttpClient(address.NewHandler());

        Assert.Contains("unreadable", await Post(address, new('x', Form.MaxBytes + 1)), StringComparison.Ordinal);
        Assert.Equal("INVALID VERSION", await Post(address, "xml_id=1&no_joueur=0&version_client=99.0.0"));
        Assert.Contains("Confidentialité", await browser.GetStringAsync(new Uri(host.Address, "privacy"), Ended), StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("http://jeu.example:5443")]
    [InlineData("https://abc@jeu.example")]
    [InlineData("ftp://jeu.example")]
    public void An_address_that_would_not_protect_the_password_is_refused(string address) =>
        Assert.Throws<FormatException>(() => ServerAddress.Parse(address));

    private static async Task<string> Post(ServerAddress address, string body)
    {
        using var client = new HttpClient(address.NewHandler());
        using var form = new StringContent(body);
        using var reply = await client.PostAsync(new Uri(address.Origin, WebHost.ServicesPath + Service.Init.Script), form, Ended);
        return await reply.Content.ReadAsStringAsync(Ended);
    }
}
