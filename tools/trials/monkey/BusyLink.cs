using Pellomar.Game.Net;

namespace Pellomar.Trials;

/// <summary>The game's link to the master: somebody may be quicker than what the player sends, and news may come late.</summary>
public sealed class BusyLink(IMasterLink link, Weather weather, Neighbours neighbours) : IMasterLink
{
    /// <summary>From now on the game's links are of this kind.</summary>
    public static void PlugIn(Weather weather, Neighbours neighbours)
    {
        var open = MasterSocketIO.OpenLink;
        MasterSocketIO.OpenLink = (address, options) => new BusyLink(open(address, options), weather, neighbours);
    }

    public void Emit(string name, string text)
    {
        neighbours.Forestall(name, text);
        link.Emit(name, text);
    }

    public bool TryReceive(out LinkSignal signal)
    {
        signal = default;
        return !weather.HoldsBack && link.TryReceive(out signal);
    }

    public void Dispose() => link.Dispose();
}
