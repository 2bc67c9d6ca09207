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

    /// <summary>Says which requests, pages and endpoints it answers.</summary>
    protected virtual void Map(Routes routes) { }

    /// <summary>An account has just been made.</summary>
    public virtual void Welcome(Player player, Work work) { }

    /// <summary>
    /// Called before each request of the player, and before they are paid for a match: for whatever has fallen due meanwhile. Few replies
    /// show it, so what the player owns must not change here.
    /// </summary>
    public virtual void CatchUp(Player player, Work work) { }

    /// <summary>The player's whole state is about to be sent, at a login or on the way home.</summary>
    public virtual void PlayerCameHome(Player player, Work work) { }

    /// <summary>Adds its sections to the common block of a reply. See <see cref="Request.WantsEverything"/>.</summary>
    public virtual void Describe(Request request, JsonMap block) { }

    /// <summary>Adds what it knows of a player to their seat in a match set-up.</summary>
    public virtual void DescribeSeat(Player player, Work work, JsonMap seat) { }

    /// <summary>An online match, a duel included, has been paid for and archived: this is a part of that transaction.</summary>
    public virtual void MatchEnded(OnlineMatch match, Work work) { }

    internal void Start(ServerCore core, Routes routes)
    {
        Core = core;
        Map(routes);
    }
}
