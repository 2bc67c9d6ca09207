using static Pellomar.Game.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Session;

/// <summary>Events that wait for their moment. Those of the same moment keep the order in which they came.</summary>
/// <param name="apply">Gets each event with the number of its envelope.</param>
internal sealed class EventQueue<T>(Action<T, int> apply) where T : ActionHistorique
{
    private readonly PriorityQueue<(T Event, int IdAction), (double Time, int Rank)> waiting = new();
    private int nextRank;

    public void Add(T matchEvent, int idAction = 0) => waiting.Enqueue((matchEvent, idAction), (matchEvent.TempsEcoule, nextRank++));

    /// <summary>Applied at once when its moment has come; otherwise it waits.</summary>
    public void Receive(T matchEvent, int idAction, double now)
    {
        if (matchEvent.TempsEcoule > now) Add(matchEvent, idAction);
        else apply(matchEvent, idAction);
    }

    /// <summary>Applies what is due. An event may make the game reset: then the rest is dropped.</summary>
    public void ApplyUntil(double now)
    {
        while (PartieEnCours && waiting.TryPeek(out var first, out var moment) && moment.Time <= now)
        {
            waiting.Dequeue();
            apply(first.Event, first.IdAction);
        }
    }
}
