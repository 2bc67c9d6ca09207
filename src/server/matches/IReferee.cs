namespace Pellomar.Server;

/// <summary>Runs one match. Disposing of it ends the match.</summary>
public interface IReferee : IDisposable
{
    /// <summary>Never waits, and never calls back before it returns.</summary>
    void Tell(RefereeLine line);
}

/// <summary>Starts a referee with its order.</summary>
/// <param name="heard">Takes each of its lines, then null once it has ended. It is called later, and on any thread.</param>
public delegate IReferee StartReferee(RefereeOrder order, Action<RefereeLine?> heard);
