using System.Net;
using System.Net.Sockets;

namespace Pellomar.Tests;

/// <summary>Most systems answer at every address that begins with 127. A Mac has 127.0.0.1 alone.</summary>
internal static class Loopback
{
    public static readonly bool HasMany = Has("127.0.0.2");

    /// <summary>Skips the test otherwise.</summary>
    public static void MustHaveMany() => Assert.SkipUnless(HasMany, "127.0.0.1 is the only loopback address of this machine.");

    private static bool Has(string address)
    {
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        try
        {
            socket.Bind(new IPEndPoint(IPAddress.Parse(address), 0));
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
