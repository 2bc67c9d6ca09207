using System.Security.Cryptography.X509Certificates;
using Pellomar.Server;

namespace Pellomar.App;

/// <summary>A server as players pass it on: https://FINGERPRINT@HOST:PORT. Without a fingerprint the system's own checks apply.</summary>
public sealed record ServerAddress(Uri Origin, string? Fingerprint = null)
{
    private const int fingerprintLength = 64;

    /// <summary>
    /// A file beside the program, for the address of a server. Whoever hands the game out can put it there: the game then plays on that
    /// server unless it is told another.
    /// </summary>
    public static string FilePath { get; } = Path.Combine(AppContext.BaseDirectory, "server.txt");

    /// <summary>The name of a new <see cref="ServerFolder"/> for this server.</summary>
    public string FolderName => FormattableString.Invariant(
        $"{string.Concat(Origin.IdnHost.Select(sign => char.IsAsciiLetterOrDigit(sign) || sign is '.' or '-' ? sign : '_'))}_{Origin.Port}");

    /// <exception cref="FormatException">It says what is wrong.</exception>
    public static ServerAddress Parse(string text)
    {
        if (!Uri.TryCreate(text.Contains("://", StringComparison.Ordinal) ? text : $"https://{text}", UriKind.Absolute, out var address)
            || address.Scheme is not ("http" or "https"))
            throw new FormatException($"'{text}' is not an address such as 'pellomar serve' prints.");
        if (address.Scheme == "http" && (!address.IsLoopback || address.UserInfo.Length > 0))
            throw new FormatException("plain http is for this machine alone, and has no fingerprint: use https.");
        if (address.UserInfo is { Length: > 0 } print && (print.Length != fingerprintLength || !print.All(char.IsAsciiHexDigit)))
            throw new FormatException($"the fingerprint before the '@' must be {fingerprintLength} hexadecimal digits.");

        var fingerprint = address.UserInfo.Length > 0 ? address.UserInfo.ToLowerInvariant() : null;
        return new(new UriBuilder(address.Scheme, address.Host, address.Port).Uri, fingerprint);
    }

    /// <summary>What <see cref="FilePath"/> says; null when there is no such file.</summary>
    /// <exception cref="FormatException">It holds no address.</exception>
    public static ServerAddress? ReadFile()
    {
        try
        {
            // Many copy the whole line that 'pellomar serve' prints.
            const string label = "address ";
            var text = File.ReadAllText(FilePath).Trim();
            return Parse(text.StartsWith(label, StringComparison.Ordinal) ? text[label.Length..] : text);
        }
        catch (FileNotFoundException)
        {
            return null;
        }
    }

    public HttpMessageHandler NewHandler()
    {
        // A server that is known by its fingerprint is a neighbour's machine, which a proxy would not find.
        var handler = new SocketsHttpHandler { UseProxy = !Origin.IsLoopback && Fingerprint is null, AllowAutoRedirect = false };
        handler.ConnectCallback = HappyEyeballs.Connect;
        if (Fingerprint is not null) handler.SslOptions.RemoteCertificateValidationCallback = (_, certificate, _, _) => IsPinned(certificate);
        return handler;
    }

    public override string ToString() => $"{Origin.Scheme}://{(Fingerprint is null ? "" : $"{Fingerprint}@")}{Origin.Authority}";

    private bool IsPinned(X509Certificate? certificate) =>
        certificate is not null && string.Equals(Certificates.Fingerprint(certificate), Fingerprint, StringComparison.OrdinalIgnoreCase);
}
