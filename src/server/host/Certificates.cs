using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Pellomar.Server;

/// <summary>What a server shows to prove that it is itself.</summary>
public static class Certificates
{
    public const string FileName = "certificate.pem";

    // Clients know it by its fingerprint, which a renewal would change.
    private const int years = 100;

    private const string serverAuthentication = "1.3.6.1.5.5.7.3.1";

    /// <summary>The folder's self-signed certificate, made at the first call. Only this user can read its file.</summary>
    public static X509Certificate2 Own(string folder)
    {
        MakeOwn(folder);
        var path = Path.Combine(folder, FileName);
        var pem = File.ReadAllText(path);
        return Read(path, pem, pem);
    }

    public static void MakeOwn(string folder)
    {
        var path = Path.Combine(folder, FileName);

        // File.Exists would take a file that is out of reach for a missing one; this throws then.
        if ((int)new FileInfo(path).Attributes == -1) Create(path);
    }

    /// <param name="name">Of the file that holds the certificates.</param>
    public static X509Certificate2 Read(string name, string certificates, string key)
    {
        try
        {
            // Windows serves TLS only with a key that has been through its own format.
            using var read = X509Certificate2.CreateFromPem(certificates, key);
            if (!IsForServers(read)) throw new CryptographicException("it is not for servers.");

            return X509CertificateLoader.LoadPkcs12(read.Export(X509ContentType.Pkcs12), password: null);
        }
        catch (Exception error) when (error is CryptographicException or ArgumentException)
        {
            throw new InvalidDataException($"{name} cannot be used: {error.Message}", error);
        }
    }

    /// <summary>All certificates of a PEM text: those between the server's and a root must be sent along.</summary>
    public static X509Certificate2Collection Chain(string certificates)
    {
        X509Certificate2Collection chain = [];
        chain.ImportFromPem(certificates);
        return chain;
    }

    public static string Fingerprint(X509Certificate certificate) =>
        Convert.ToHexStringLower(certificate.GetCertHash(HashAlgorithmName.SHA256));

    /// <summary>One that names no purpose is for all.</summary>
    private static bool IsForServers(X509Certificate2 certificate) =>
        certificate.Extensions.OfType<X509EnhancedKeyUsageExtension>().All(uses => uses.EnhancedKeyUsages[serverAuthentication] is not null);

    private static void Create(string path)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var today = DateTimeOffset.UtcNow;
        using var certificate =
            new CertificateRequest("CN=Pellomar", key, HashAlgorithmName.SHA256).CreateSelfSigned(today.AddDays(-1), today.AddYears(years));

        var draft = $"{path}.new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using (var file = new FileStream(draft, options))
        {
            using (var writer = new StreamWriter(file, leaveOpen: true))
                writer.Write($"{certificate.ExportCertificatePem()}\n{key.ExportPkcs8PrivateKeyPem()}\n");
            file.Flush(flushToDisk: true);
        }

        File.Move(draft, path);
    }
}
