namespace Pellomar.Server;

/// <summary>One transaction, and all that it works with. Neither it nor its players may be kept beyond it.</summary>
public sealed class Work
{
    internal Work(ServerCore core, Database database, Random random)
    {
        Core = core;
        Db = database;
        Random = random;
        Now = core.Now;
        Players = new(this);
    }

    public ServerCore Core { get; }

    public Database Db { get; }

    /// <summary>What is changed in them is stored at the end.</summary>
    public Players Players { get; }

    public Rules Rules => Core.Options.Rules;

    public Random Random { get; }

    /// <summary>Unix seconds; the same for the whole transaction.</summary>
    public int Now { get; }

    internal List<Action> Afterwards { get; } = [];

    /// <summary>For what cannot be taken back, such as an event to other players: it runs only once all is stored.</summary>
    public void AfterCommit(Action action) => Afterwards.Add(action);
}
