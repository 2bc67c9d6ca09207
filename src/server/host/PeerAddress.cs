using System.Net;
using Microsoft.AspNetCore.Http;

namespace Pellomar.Server;

/// <summary>The address that stands for all who come from one place, so that they share its limits.</summary>
public static class PeerAddress
{
    private const int networkBytes = 8;

    /// <summary>Of an IPv6 address only the network: a household has all the addresses in it.</summary>
    public static IPAddress Of(ConnectionInfo connection) => Of(connection.RemoteIpAddress ?? IPAddress.None);

    /// <inheritdoc cref="Of(ConnectionInfo)"/>
    public static IPAddress Of(IPAddress address)
    {
        if (address.IsIPv4MappedToIPv6) return address.MapToIPv4();
        if (address.GetAddressBytes() is not { Length: > networkBytes } bytes) return address;

        Array.Clear(bytes, networkBytes, bytes.Length - networkBytes);
        return new(bytes);
    }
}
