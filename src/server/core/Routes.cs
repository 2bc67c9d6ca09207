using Microsoft.AspNetCore.Http;

namespace Pellomar.Server;

/// <summary>Who answers what. The features fill it when the server starts.</summary>
public sealed class Routes
{
    private readonly Dictionary<(Service Service, string RequestKind), Func<Request, JsonMap>> answers = [];
    private readonly Dictionary<(Service Service, string RequestKind), Func<Request, byte[]>> downloads = [];
    private readonly Dictionary<string, string> files = [];

    /// <summary>The pages that are files of the assets, the same for everybody; by the first segment of their path.</summary>
    public IReadOnlyDictionary<string, string> Files => files;

    /// <summary>
    /// The handler returns the root object of the reply; "service_demande" and the common block are added to it. To refuse the request
    /// as a whole it throws a <see cref="Refusal"/>, which undoes all that it did.
    /// </summary>
    public void Map(Service service, string requestKind, Func<Request, JsonMap> handler) => answers.Add((service, requestKind), handler);

    /// <inheritdoc cref="Map(Service, string, Func{Request, JsonMap})"/>
    public void Map<TRequest>(Service<TRequest> service, TRequest requestKind, Func<Request, JsonMap> handler) where TRequest : struct, Enum =>
        Map(service, requestKind.ToString("D"), handler);

    /// <summary>For a service that has no "service_demande".</summary>
    public void Map(Service service, Func<Request, JsonMap> handler) => Map(service, "", handler);

    /// <summary>Answered with raw bytes, which are not stored for a re-post: the handler must change nothing.</summary>
    public void MapBytes(Service service, string requestKind, Func<Request, byte[]> handler) => downloads.Add((service, requestKind), handler);

    /// <summary>A file of the assets as a page, which browsers ask for under "/segment".</summary>
    public void MapFile(string segment, string file) => files.Add(segment, file);

    internal static Task SendFile(HttpContext context, string file)
    {
        context.Response.ContentType = Path.GetExtension(file) switch
        {
            ".css" => "text/css; charset=utf-8",
            ".js" => "text/javascript; charset=utf-8",
            ".svg" => "image/svg+xml",
            _ => "text/html; charset=utf-8",
        };
        return context.Response.SendFileAsync(Path.Combine(GameData.Assets, file), context.RequestAborted);
    }

    internal Func<Request, JsonMap>? Answer(Service service, string requestKind) => answers.GetValueOrDefault((service, requestKind));

    internal Func<Request, byte[]>? Download(Service service, string requestKind) => downloads.GetValueOrDefault((service, requestKind));
}
