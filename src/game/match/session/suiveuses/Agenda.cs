namespace Pellomar.Game.Match.Session;

/// <summary>Events that wait for their moment. Those of the same moment keep the order in which they came.</summary>
/// <param name="appliquer">Gets each event with the number of its envelope.</param>
internal sealed class Agenda<T>(Action<T, int> appliquer) where T : ActionHistorique
{
    private readonly PriorityQueue<(T Evenement, int IdAction), (double Temps, int Rang)> attente = new();
    private int rang;

    public void Ajouter(T evenement, int idAction = 0) => attente.Enqueue((evenement, idAction), (evenement.TempsEcoule, rang++));

    /// <summary>Applied at once when its moment has come; otherwise it waits.</summary>
    public void Recevoir(T evenement, int idAction, double maintenant)
    {
        if (evenement.TempsEcoule > maintenant) Ajouter(evenement, idAction);
        else appliquer(evenement, idAction);
    }

    public void AppliquerJusqua(double maintenant)
    {
        while (attente.TryPeek(out var premier, out var moment) && moment.Temps <= maintenant)
        {
            attente.Dequeue();
            appliquer(premier.Evenement, premier.IdAction);
        }
    }

    public void Clear() => attente.Clear();
}
