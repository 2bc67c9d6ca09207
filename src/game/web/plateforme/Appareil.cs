using System.Net.NetworkInformation;
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>What the web client asks of the machine.</summary>
public static class Appareil
{
    private const string cleIdentifiant = "PLAYER_UID";

    /// <summary>Drawn once for each installation: it tells nothing of the machine.</summary>
    public static string Identifiant
    {
        get
        {
            if (Memoire.Reglages.GetString(cleIdentifiant) is { Length: > 0 } connu) return connu;

            var nouveau = Guid.NewGuid().ToString("N");
            Memoire.Reglages.Set(cleIdentifiant, nouveau);
            Memoire.Reglages.Save();
            return nouveau;
        }
    }

    /// <summary>Set, it stands in for what the system says of its network.</summary>
    public static bool? ReseauSimule { get; set; }

    /// <summary>A server on this machine needs no network.</summary>
    public static bool ReseauJoignable =>
        ReseauSimule ?? (new Uri(ParamServeur.URL_BASE).IsLoopback || OwnNetwork.Ask(NetworkInterface.GetIsNetworkAvailable, true));
}
