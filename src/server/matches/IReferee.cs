namespace Pellomar.Server;

/// <summary>Whoever runs one match. Disposing of him ends it.</summary>
public interface IReferee : IDisposable
{
    /// <summary>Never waits, and never answers inside the call.</summary>
    void Tell(RefereeLine line);
}

/// <summary>Starts a referee on his order.</summary>
/// <param name="heard">Takes each of his lines, then null once he has gone. It is called later, and on any thread.</param>
public delegate IReferee StartReferee(RefereeOrder order, Action<RefereeLine?> heard);
