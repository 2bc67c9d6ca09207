using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Net.Sockets;

namespace Pellomar.Game.Models;

/// <summary>
/// Where the services are. Only the first address is built in: its answer brings the others. Addresses are https;
/// plain http is left to this machine's own, and to pages that hold no secret.
/// </summary>
public static partial class ParamServeur
{
    private const string defaultBase = "http://localhost:5080/services/", defaultMaster = "localhost";
    private const int defaultPort = 5000;

    // The key of each service's script in the first reply, by the service's number; the first script is known.
    private static readonly string[] services =
    [
        "", "login", "login_session", "gestion_partie_client", "gestion_partie_game_server", "services_boutique",
        "sync_game_center", "services_menu", "services_cartes", "services_club", "services_messages", "services_amis",
        "services_classement", "services_notifs_internes", "services_notifs_push", "service_get_textes",
        "service_ile_aux_champis",
    ];

    private static bool hasPlainPages;

    /// <summary>The script of each service, by its number; none until the first reply names it.</summary>
    public static string?[] ACTIONS_URLS { get; private set; } = GetInitialScripts();

    public static string URL_BASE { get; private set; } = defaultBase;

    /// <summary>What friends need to play on this server, its fingerprint included; null for the game's own.</summary>
    public static string? SharedAddress { get; set; }

    /// <summary>
    /// The server runs on this machine, and sleeps with it. Worked out when its address is set: after a sleep, the network may be away.
    /// </summary>
    public static bool IsServerLocal { get; private set; } = true;

    /// <summary>With "{lang}" and "{version}" to be filled in.</summary>
    public static string? URL_TEXTES { get; private set; }
    public static string? VERSION_TXT { get; private set; }

    public static string? URL_SITE { get; private set; }
    public static string? URL_GOOLE_PLAY_STORE { get; private set; }
    public static string? URL_TERMS_AND_CONDITIONS { get; private set; }
    public static string? URL_PRIVACY_POLICIES { get; private set; }
    public static string? URL_CUSTOMER_SERVICE { get; private set; }

    public static string? IP_MASTER_SERVER { get; private set; } = defaultMaster;
    public static int PORT_MASTER_SERVER { get; private set; } = defaultPort;

    /// <summary>Where the parameter cache is kept.</summary>
    public static string ParamPath => DataFolder.File("params");

    /// <summary>Where downloads are kept.</summary>
    public static string DataPath => DataFolder.File("datas");

    public static void Init(JsonMap? assets, JsonMap? addresses)
    {
        URL_TEXTES = ToHttps(assets.GetString("url_textes") ?? throw new InvalidDataException("assets: no \"url_textes\""));
        VERSION_TXT = assets.GetString("version_textes") ?? throw new InvalidDataException("assets: no \"version_textes\"");

        for (var i = 1; i < services.Length; i++) ACTIONS_URLS[i] = ToHttps(addresses.GetString(services[i]));

        IP_MASTER_SERVER = addresses.GetString("master_server_ip");
        PORT_MASTER_SERVER = addresses.GetInt("master_server_port");
        hasPlainPages = addresses.GetBool("has_plain_pages");
        URL_SITE = AvoidBrowserWarning(ToHttps(addresses.GetString("url_site")));
        URL_GOOLE_PLAY_STORE = AvoidBrowserWarning(ToHttps(addresses.GetString("url_google_play_store")));
        URL_TERMS_AND_CONDITIONS = AvoidBrowserWarning(ToHttps(addresses.GetString("url_terms_and_conditions")));
        URL_PRIVACY_POLICIES = AvoidBrowserWarning(ToHttps(addresses.GetString("url_policies")));
        URL_CUSTOMER_SERVICE = ToHttps(addresses.GetString("url_ecrire_service_clientele"));
    }

    public static void SetURLBase(string url)
    {
        URL_BASE = ToHttps(url);
        var server = new Uri(URL_BASE);
        IsServerLocal = server.IsLoopback || server.Host.Equals(Dns.GetHostName(), StringComparison.OrdinalIgnoreCase)
            || (IPAddress.TryParse(server.Host, out var address) && IsOurs(address));
    }

    public static void Forget()
    {
        ACTIONS_URLS = GetInitialScripts();
        SetURLBase(defaultBase);
        IP_MASTER_SERVER = defaultMaster;
        PORT_MASTER_SERVER = defaultPort;
        SharedAddress = null;
        hasPlainPages = false;
        URL_TEXTES = VERSION_TXT = null;
        URL_SITE = URL_GOOLE_PLAY_STORE = URL_TERMS_AND_CONDITIONS = URL_PRIVACY_POLICIES = URL_CUSTOMER_SERVICE = null;
    }

    /// <summary>Whether an address is this machine's own: it can listen only at those.</summary>
    private static bool IsOurs(IPAddress address)
    {
        try
        {
            using var attempt = new UdpClient(new IPEndPoint(address, port: 0));
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }

    /// <summary>
    /// The address of a page that holds no secret: in plain http where the browser would warn of https, otherwise unchanged.
    /// </summary>
    [return: NotNullIfNotNull(nameof(url))]
    public static string? AvoidBrowserWarning(string? url) =>
        hasPlainPages && HasBrowserWarning(url) ? new UriBuilder(url!) { Scheme = Uri.UriSchemeHttp }.Uri.AbsoluteUri : url;

    /// <summary>The browser will warn: it cannot know the server by its fingerprint, as the game does.</summary>
    public static bool HasBrowserWarning(string? url) => SharedAddress?.Contains('@', StringComparison.Ordinal) == true
        && Uri.TryCreate(url, UriKind.Absolute, out var page) && page.Scheme == Uri.UriSchemeHttps
        && page.Authority == new Uri(URL_BASE).Authority;

    private static string?[] GetInitialScripts()
    {
        var scripts = new string?[services.Length];
        scripts[0] = "init.php";
        return scripts;
    }

    /// <summary>Accounts and passwords travel to these addresses: never in the clear to another machine.</summary>
    [return: NotNullIfNotNull(nameof(url))]
    private static string? ToHttps(string? url) =>
        url is not null && url.StartsWith("http://", StringComparison.OrdinalIgnoreCase)
            && !(Uri.TryCreate(url, UriKind.Absolute, out var uri) && uri.IsLoopback)
            ? "https" + url[4..]
            : url;
}
