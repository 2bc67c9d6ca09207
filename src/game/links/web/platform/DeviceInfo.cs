using System.Net.NetworkInformation;
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>What the web client asks of the machine.</summary>
public static class DeviceInfo
{
    private const string idKey = "PLAYER_UID";

    /// <summary>Drawn once for each installation: it tells nothing of the machine.</summary>
    public static string Id
    {
        get
        {
            if (DeviceStore.Settings.GetString(idKey) is { Length: > 0 } known) return known;

            var created = Guid.NewGuid().ToString("N");
            DeviceStore.Settings.Set(idKey, created);
            DeviceStore.Settings.Save();
            return created;
        }
    }

    /// <summary>Set, it stands in for what the system says of its network.</summary>
    public static bool? SimulatedNetwork { get; set; }

    /// <summary>A server on this machine needs no network.</summary>
    public static bool IsNetworkReachable =>
        SimulatedNetwork ?? (new Uri(ParamServeur.URL_BASE).IsLoopback || OwnNetwork.Ask(NetworkInterface.GetIsNetworkAvailable, true));
}
