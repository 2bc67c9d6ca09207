/*
 * Starts the web host on a loopback port and talks to it with HTTP clients, to check what only
 * shows over a connection: certificates, refusals by status code, and limits on links, waiting
 * requests and turns. A test either serves the shared Server.Core or builds its own ServerCore
 * where it needs other settings. It then takes the real address from the host, as the port is not
 * known before. Post sends a form to the init script and returns the reply's text, and Issue makes
 * certificate chains for the renewal test.
 */
using System.Net;
using System.Security.Authentication;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Pellomar.App;
using Pellomar.Server;
using Pellomar.Tests.Game;

namespace Pellomar.Tests.Server;

/// <summary>On a real port of this machine.</summary>
public sealed class HostTests : FreshModels
{
    /// <summary>
    /// Port 0 lets the system pick a free port, so a client has to use host.Address and not this
    /// end point.
    /// </summary>
    private static readonly IPEndPoint anyPort = new(IPAddress.Loopback, 0);

    private static CancellationToken Ended => TestContext.Current.CancellationToken;

    [Fact]
    public async Task Under_tls_only_the_pinned_certificate_is_trusted_and_it_stays_the_same()
    {
        using var certificate = Certificates.Own(DataFolder.Path);
        // The second call has to find the certificate that the first one left in the folder: the
        // host serves the first, while the client pins the fingerprint of the second. A newly made
        // one would fail the first Post.
        using var again = Certificates.Own(DataFolder.Path);
        await using var host = await WebHost.StartAsync(Server.Core, anyPort, certificate);
        // Goes through text and back, so the printed form of an address has to carry the
        // fingerprint too.
        var printed = $"{new ServerAddress(host.Address, Certificates.Fingerprint(again))}";

        var init = Map(await Post(ServerAddress.Parse(printed), $"xml_id=1&no_joueur=0&version_client={LoginService.Version}"));
        Assert.Equal(host.Address.Port, init.GetInt(0, "init", "services", "master_server_port"));

        // A fingerprint that does not match, and none at all. HttpRequestException also stands for
        // a port that does not answer, so the inner exception is what shows that the TLS handshake
        // was refused.
        foreach (var fingerprint in (string?[])[new('0', 64), null])
        {
            var error = await Assert.ThrowsAsync<HttpRequestException>(() => Post(new(host.Address, fingerprint), ""));
            Assert.IsType<AuthenticationException>(error.InnerException);
        }

        // File.GetUnixFileMode is not supported on Windows. Elsewhere the file may be read and
        // written by its owner and by nobody else.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(DataFolder.File(Certificates.FileName)));
    }

    /// <summary>A tool replaces one file after the other.</summary>
    [Fact]
    public async Task A_renewed_certificate_is_shown_once_it_is_whole_and_a_file_of_no_use_is_logged_once()
    {
        var (pem, key) = (DataFolder.File("chain.pem"), DataFolder.File("key.pem"));
        var (old, renewed) = (Issue(), Issue());
        File.WriteAllText(pem, old.Chain);
        File.WriteAllText(key, old.Key);
        List<string> log = [];
        using var files = new CertificateFiles(pem, key, log.Add);
        await using var host = await WebHost.ServeAsync(Server.Core, WebHost.Bind(anyPort), files: files);
        Assert.Equal(old.Chain, await Shown());

        // Now the new chain lies beside the old key, as in the middle of a renewal. A new
        // CertificateFiles throws on such a pair, while the running one goes on showing the old
        // chain and logs once for three connections.
        File.WriteAllText(pem, renewed.Chain);
        Assert.Throws<InvalidDataException>(() => new CertificateFiles(pem, key, log.Add));
        for (var i = 0; i < 3; i++) Assert.Equal(old.Chain, await Shown());
        Assert.Single(log);

        // With the matching key the pair is whole, and the next connection shows it without a
        // restart of the host.
        File.WriteAllText(key, renewed.Key);
        Assert.Equal(renewed.Chain, await Shown());

        // Emptied so that the missing key is counted by itself. The renewed chain stays in use
        // from memory, again with one entry for three connections.
        log.Clear();
        File.Delete(key);
        for (var i = 0; i < 3; i++) Assert.Equal(renewed.Chain, await Shown());
        Assert.Single(log);

        // Returns the certificates sent in the handshake as PEM text, joined as Issue joins them,
        // so that both can be compared as strings. Each call needs its own handler: a connection
        // kept open would not shake hands again and would hide a change.
        async Task<string> Shown()
        {
            var chain = "";
            using var handler = new SocketsHttpHandler { UseProxy = false };
            // SslStream puts the certificates that the server sent into ExtraStore. Returning true
            // accepts them although their root is unknown to this machine; otherwise the request
            // would fail before the chain could be compared.
            handler.SslOptions.RemoteCertificateValidationCallback = (_, _, sent, _) =>
            {
                chain = string.Join('\n', sent!.ChainPolicy.ExtraStore.Select(certificate => certificate.ExportCertificatePem()));
                return true;
            };
            using var browser = new HttpClient(handler);
            await browser.GetStringAsync(new Uri(host.Address, "terms"), Ended);
            return chain;
        }
    }

    [Fact]
    public async Task What_is_too_long_or_of_another_version_is_refused_and_the_pages_are_served()
    {
        await using var host = await WebHost.StartAsync(Server.Core, anyPort);
        var address = new ServerAddress(host.Address);
        using var browser = new HttpClient(address.NewHandler());

        Assert.Contains("unreadable", await Post(address, new('x', Form.MaxBytes + 1)), StringComparison.Ordinal);
        Assert.Equal("INVALID VERSION", await Post(address, "xml_id=1&no_joueur=0&version_client=99.0.0"));
        // The version is as wrong as in the line before, but the answer is another one: a thousand
        // empty fields are refused before the version is looked at.
        Assert.Contains("bad field", await Post(address, $"{new string('&', 1000)}version_client=99.0.0"), StringComparison.Ordinal);
        Assert.Contains("Confidentialité", await browser.GetStringAsync(new Uri(host.Address, "privacy"), Ended), StringComparison.Ordinal);
    }

    /// <summary>Files would take thousands of times their size in memory.</summary>
    [Fact]
    public async Task The_page_of_the_support_takes_a_plain_form_and_no_files()
    {
        await using var host = await WebHost.StartAsync(Server.Core, anyPort);
        using var browser = new HttpClient(new ServerAddress(host.Address).NewHandler());
        using var letter = new FormUrlEncodedContent([new("sujet", "Help"), new("message", "Where is my pot?")]);
        using var file = new MultipartFormDataContent { { new StringContent("x"), "file", "name" } };

        // A plain form is read and answered with a redirect, even if the letter itself is refused.
        // The multipart body gets no redirect, hence the null. Outcome needs a handler that does
        // not follow redirects, as Location is in the first reply.
        Assert.Equal("/support#refused", await Outcome(letter));
        Assert.Null(await Outcome(file));

        async Task<string?> Outcome(HttpContent sent)
        {
            using var reply = await browser.PostAsync(new Uri(host.Address, "support"), sent, Ended);
            return reply.Headers.Location?.OriginalString;
        }
    }

    /// <summary>What another site's page, or another user of the machine, may ask for.</summary>
    [Theory]
    [InlineData("socket.io/?EIO=4&transport=polling", true, HttpStatusCode.Unauthorized)]
    [InlineData("services/init.php", true, HttpStatusCode.Unauthorized)]
    [InlineData("support", true, HttpStatusCode.OK)]
    [InlineData("terms", true, HttpStatusCode.OK)]
    [InlineData("socket.io/?EIO=4&transport=polling", false, HttpStatusCode.Forbidden)]
    [InlineData("services/init.php", false, HttpStatusCode.Forbidden)]
    [InlineData("support", false, HttpStatusCode.Forbidden)]
    public async Task A_server_inside_a_game_answers_that_game_and_shows_others_only_its_pages(
        string path, bool isItsOwnPage, HttpStatusCode answer)
    {
        await using var host = await WebHost.ServeAsync(Server.Core, WebHost.Bind(anyPort), password: "secret");
        using var http = new HttpClient(new ServerAddress(host.Address).NewHandler());
        // GetLeftPart keeps scheme, host and port, which is the form of an Origin header. Without
        // the password, the host's own page gets 401 from the game's services and 200 from the
        // pages; a foreign origin gets 403 from both.
        http.DefaultRequestHeaders.Add("Origin", isItsOwnPage ? host.Address.GetLeftPart(UriPartial.Authority) : "https://evil.example");

        using var refused = await http.PostAsync(new Uri(host.Address, path), null, Ended);
        Assert.Equal(answer, refused.StatusCode);

        // Clearing the headers drops the Origin as well, so the password alone has to open the
        // link.
        http.DefaultRequestHeaders.Clear();
        http.DefaultRequestHeaders.Authorization = new("Bearer", "secret");
        using var served = await http.GetAsync(new Uri(host.Address, "socket.io/?EIO=4&transport=polling"), Ended);
        Assert.Equal(HttpStatusCode.OK, served.StatusCode);
    }

    /// <summary>Browsers warn of a certificate that the server has made itself.</summary>
    [Theory]
    [InlineData("?invit=friend_request&ami=ABC", HttpStatusCode.OK)]
    [InlineData("terms", HttpStatusCode.OK)]
    [InlineData("page.css", HttpStatusCode.OK)]
    [InlineData("support", HttpStatusCode.Forbidden)]
    [InlineData("services/init.php", HttpStatusCode.Forbidden)]
    [InlineData("socket.io/?EIO=4&transport=polling", HttpStatusCode.Forbidden)]
    public async Task Without_encryption_the_same_port_serves_only_pages_that_hold_no_secret(string path, HttpStatusCode answer)
    {
        using var certificate = Certificates.Own(DataFolder.Path);
        using var core = new ServerCore(new() { HasPlainPages = true });
        await using var host = await WebHost.StartAsync(core, anyPort, certificate);
        using var browser = new HttpClient(new SocketsHttpHandler { UseProxy = false });

        // Changing the scheme keeps the port, so this speaks plain HTTP to the port that also
        // serves TLS. The Uri ends in a slash, and the path is simply appended to its text.
        using var reply = await browser.PostAsync(new UriBuilder(host.Address) { Scheme = "http" }.Uri + path, null, Ended);
        Assert.Equal(answer, reply.StatusCode);
        Assert.True(reply.Headers.ConnectionClose);

        // The counterpart over TLS on the same port: the connection is not closed after the reply,
        // and the init reply tells the game that plain pages exist.
        var pinned = new ServerAddress(host.Address, Certificates.Fingerprint(certificate));
        using var game = new HttpClient(pinned.NewHandler());
        using var page = await game.GetAsync(host.Address, Ended);
        Assert.Null(page.Headers.ConnectionClose);
        Assert.Contains("has_plain_pages", await Post(pinned, $"xml_id=1&no_joueur=0&version_client={LoginService.Version}"));
    }

    [Fact]
    public async Task One_address_has_so_many_links_and_the_others_are_served()
    {
        using var core = new ServerCore(new() { Limits = LimitNumbers.None with { Links = 2 } });
        await using var host = await WebHost.StartAsync(core, anyPort);
        using var http = new HttpClient(new ServerAddress(host.Address).NewHandler());

        List<HttpStatusCode> answers = [];
        // A polling request without a sid opens a new link, and the link goes on counting after
        // its reply is disposed. With Links = 2 the third one gets 429.
        for (var i = 0; i < 3; i++)
        {
            using var reply = await http.GetAsync(new Uri(host.Address, "socket.io/?EIO=4&transport=polling"), Ended);
            answers.Add(reply.StatusCode);
        }

        Assert.Equal([HttpStatusCode.OK, HttpStatusCode.OK, HttpStatusCode.TooManyRequests], answers);
    }

    [Fact]
    public async Task One_account_has_so_many_requests_waiting_and_the_others_are_served()
    {
        using var isFree = new ManualResetEventSlim();
        // The log doubles as a brake: a request that writes to it hangs there until isFree is set,
        // and so keeps its account's one place taken.
        using var core = new ServerCore(new() { Limits = LimitNumbers.None with { Requests = 1 }, Log = _ => isFree.Wait(Ended) });
        await using var host = await WebHost.StartAsync(core, anyPort);
        var address = new ServerAddress(host.Address);

        Task<string>[] same = [Post(address, "mdp=one"), Post(address, "mdp=one")];
        var other = Post(address, "mdp=two");
        // One of the two holds the place and hangs in the log, so the first to finish has to be
        // the one turned away. WhenAny yields the finished task, hence the second await.
        Assert.Contains("etat_jeu", await await Task.WhenAny(same), StringComparison.Ordinal);
        isFree.Set();
        await Task.WhenAll(same);

        Assert.Contains("bad field", await other, StringComparison.Ordinal);
        // The same account is let in again, which shows that the place is given back once a
        // request has ended.
        Assert.Contains("bad field", await Post(address, "mdp=one"), StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("services/init.php", "mdp=one")]
    [InlineData("services/init.php", "")]
    [InlineData("support?ticket=guessed", "sujet=Help")]
    [InlineData("socket.io/?EIO=4&transport=polling&sid=", "40")]
    public async Task Who_comes_from_a_busy_address_waits_at_the_door_and_in_nobody_elses_way(string path, string body)
    {
        using var core = new ServerCore(new() { Limits = LimitNumbers.None with { Turns = 1 } });
        await using var host = await WebHost.StartAsync(core, anyPort);
        using var http = new HttpClient(new ServerAddress(host.Address).NewHandler());
        // This row needs a link that exists. The path without its last field opens one, and [1..]
        // cuts the packet type before the JSON that holds the sid. It has to happen before the
        // turns are taken below.
        if (path.EndsWith("sid=", StringComparison.Ordinal))
            path += Map((await http.GetStringAsync(new Uri(host.Address, path[..path.LastIndexOf('&')]), Ended))[1..]).GetString("sid");
        using var form = new StringContent(body, null, "application/x-www-form-urlencoded");

        // Takes the only turn of both kinds for this address, so the request that follows has to
        // wait, whichever kind it needs.
        var turns = new[] { await core.Limits.RequestTurn(IPAddress.Loopback), await core.Limits.EventTurn(IPAddress.Loopback) };
        var late = http.PostAsync(new Uri(host.Address, path), form, Ended);
        // Twenty pages fetched from the same busy address show that pages need no turn, and give
        // the late request time to finish wrongly. Another address gets its turn at once.
        for (var i = 0; i < 20; i++) await http.GetStringAsync(new Uri(host.Address, "terms"), Ended);
        Assert.False(late.IsCompleted);
        Assert.True(core.Limits.RequestTurn(IPAddress.Parse("192.0.2.1")).IsCompleted);

        foreach (var turn in turns) turn!.Dispose();
        using var reply = await late;
        Assert.True(reply.StatusCode is HttpStatusCode.OK or HttpStatusCode.Redirect);
    }

    [Fact]
    public async Task A_log_that_fails_costs_a_request_and_not_the_server()
    {
        using var core = new ServerCore(new() { Log = _ => throw new IOException("No space left on device") });
        await using var host = await WebHost.StartAsync(core, anyPort);
        var address = new ServerAddress(host.Address);

        // A player number that is not a number leads to the log, whose exception costs this one
        // reply. The valid request after it shows that the host still runs.
        Assert.Contains("server error", await Post(address, "xml_id=1&no_joueur=none"), StringComparison.Ordinal);
        Assert.Contains("OK", await Post(address, $"xml_id=1&no_joueur=0&version_client={LoginService.Version}"), StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("http://jeu.example:5443")]
    [InlineData("https://abc@jeu.example")]
    [InlineData("ftp://jeu.example")]
    public void An_address_that_would_not_protect_the_password_is_refused(string address) =>
        Assert.Throws<FormatException>(() => ServerAddress.Parse(address));

    /// <summary>A server's certificate with the one between it and a root, and its key.</summary>
    private static (string Chain, string Key) Issue()
    {
        // All three certificates share one period, as Create refuses a certificate that begins
        // before or ends after its issuer's.
        var (from, until) = (DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1));
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using var root = Request("Root", isIssuer: true).CreateSelfSigned(from, until);
        // Create returns a certificate without a private key, but this one has to sign the next,
        // so the key is attached. The server's certificate signs nothing; its key is returned as
        // text. Each call of Issue makes a new key, so chains and keys of two calls do not match.
        using var between = Request("Between", isIssuer: true).Create(root, from, until, [1]).CopyWithPrivateKey(key);
        using var server = Request("localhost", isIssuer: false).Create(between, from, until, [2]);
        return ($"{server.ExportCertificatePem()}\n{between.ExportCertificatePem()}", key.ExportPkcs8PrivateKeyPem());

        CertificateRequest Request(string name, bool isIssuer) => new($"CN={name}", key, HashAlgorithmName.SHA256)
        {
            CertificateExtensions = { new X509BasicConstraintsExtension(isIssuer, false, 0, critical: true) },
        };
    }

    /// <summary>
    /// Returns the text whatever the status is, so that refusals can be read too. Each call has its
    /// own handler and thus its own connection.
    /// </summary>
    private static async Task<string> Post(ServerAddress address, string body)
    {
        using var client = new HttpClient(address.NewHandler());
        using var form = new StringContent(body);
        using var reply = await client.PostAsync(new Uri(address.Origin, WebHost.ServicesPath + Service.Init.Script), form, Ended);
        return await reply.Content.ReadAsStringAsync(Ended);
    }
}
