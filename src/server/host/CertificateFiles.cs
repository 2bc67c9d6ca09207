using System.Globalization;
using System.Net.Security;

namespace Pellomar.Server;

/// <summary>
/// A certificate that systems trust for some weeks, and that a tool renews in time. Whoever connects is shown what its files hold now. If
/// they cannot be used, as when the new certificate is there before its key, the last good one is still shown.
/// </summary>
public sealed class CertificateFiles : IDisposable
{
    private readonly string pemFile;
    private readonly string? keyFile;
    private readonly Action<string> log;
    private readonly Lock gate = new();
    private (string Certificates, string Key) read;
    private volatile SslStreamCertificateContext shown;
    private string? told;

    /// <param name="pemFile">Holds the server's certificate, and those between it and a root.</param>
    /// <param name="keyFile">Null when the same file holds the key.</param>
    public CertificateFiles(string pemFile, string? keyFile, Action<string> log)
    {
        this.pemFile = pemFile;
        this.keyFile = keyFile;
        this.log = log;
        read = Read();
        shown = Load();
    }

    public SslStreamCertificateContext Current
    {
        get
        {
            // One connection reads the files, and the others do not wait for it: a slow disk would hold up everybody.
            if (!gate.TryEnter()) return shown;
            try
            {
                if (Renew() is { } news && news != told) log(told = news);
                return shown;
            }
            finally
            {
                gate.Exit();
            }
        }
    }

    private string LastDay => shown.TargetCertificate.NotAfter.ToUniversalTime().ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    public void Dispose() => shown.TargetCertificate.Dispose();

    private static string Read(string path)
    {
        // On Windows the tool could not replace a file that is being read, unless it is shared like this.
        using var file = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete));
        return file.ReadToEnd();
    }

    private (string Certificates, string Key) Read()
    {
        var certificates = Read(pemFile);
        return (certificates, keyFile is null ? certificates : Read(keyFile));
    }

    private SslStreamCertificateContext Load() => SslStreamCertificateContext.Create(
        Certificates.Read(pemFile, read.Certificates, read.Key), Certificates.Chain(read.Certificates));

    /// <returns>What the log should say, once.</returns>
    private string? Renew()
    {
        try
        {
            // The contents are compared, not the times: a tool may point a link to another file, and two files can have the same time.
            var now = Read();
            if (now != read)
            {
                read = now;

                // The old one is left to the garbage collector: connections may still be using it.
                shown = Load();
                return $"{pemFile} has been renewed. It is good until {LastDay}.";
            }
        }
        catch (Exception error)
        {
            return $"Players are still shown the last good certificate, until {LastDay}: {error.Message}";
        }

        return shown.TargetCertificate.NotAfter.ToUniversalTime() < DateTime.UtcNow
            ? $"No player can get in: the certificate ran out on {LastDay}."
            : null;
    }
}
