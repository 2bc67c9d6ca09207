using System.Net.NetworkInformation;

namespace Pellomar.Engine;

/// <summary>What the system knows of this machine's network.</summary>
public static class OwnNetwork
{
    /// <summary>
    /// Asks the system about its network. A service or an app in a sandbox may use the network, but often not ask about it: then
    /// <paramref name="whenForbidden"/> is the answer.
    /// </summary>
    /// <param name="question">Must read its answer to the end: an error that comes later is not caught.</param>
    public static T Ask<T>(Func<T> question, T whenForbidden)
    {
        try
        {
            return question();
        }
        catch (NetworkInformationException)
        {
            return whenForbidden;
        }
    }
}
