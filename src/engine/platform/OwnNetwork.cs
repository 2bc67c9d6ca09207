using System.Net.NetworkInformation;

namespace Pellomar.Engine;

/// <summary>What the system knows of this machine's network.</summary>
public static class OwnNetwork
{
    /// <summary>A service or an app in a sandbox may use the network, but often not ask about it.</summary>
    /// <param name="question">Reads its answer to the end.</param>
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
