namespace Pellomar.Server;

/// <summary>
/// One thing that the server does, with its requests, its tables and its share of the common replies. Each server has its own
/// instances; one that is <see cref="IDisposable"/> ends with it.
/// </summary>
public abstract class Feature
{
    /// <summary>Its tables, as the SQL steps that build them. A database remembers how many it has run: only ever append.</summary>
    public virtual Tables? Tables => null;

    protected ServerCore Core { get; private set; } = null!;

    /// <summary>Says which requests and pages it answers.</summary>
    protected virtual void Map(Routes routes) { }

    /// <summary>Adds its sections to the common block of a reply. See <see cref="Request.WantsEverything"/>.</summary>
    public virtual void Describe(Request request, JsonMap block) { }

    internal void Start(ServerCore core, Routes routes)
    {
        Core = core;
        Map(routes);
    }
}
