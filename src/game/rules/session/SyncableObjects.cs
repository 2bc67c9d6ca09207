using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;

namespace Pellomar.Game.Session;

/// <summary>The numbered objects of the match, and how far this device is behind its server.</summary>
public static class SyncableObjects
{
    private const int slowRoundTrip = 2300, maxRoundTrip = 3000, maxSilence = 4;

    private static readonly Dictionary<int, SyncableView> syncableViews = [];
    private static double _decalage_local;

    /// <summary>The server's time when it answered. Set it as soon as the answer arrives.</summary>
    public static double TimeStamp { set => _decalage_local = ModelPrincipal.GetTimeStampSec() - value; }

    /// <summary>Seconds that the answer took to arrive.</summary>
    public static double PingRetour { get; set; }

    /// <summary>Seconds by which the clock of this device is ahead of the server's.</summary>
    public static double DecalageLocal => _decalage_local - PingRetour;

    /// <summary>The server on this machine has slept, too: its clock is behind by that much more.</summary>
    public static void AddSleepTime(double seconds) => _decalage_local += seconds;

    public static bool IsModeLag() => Quillvexs_Client.GetCurrentRTT() > slowRoundTrip;

    /// <summary>So far behind that nothing can be trusted any more.</summary>
    public static bool ForceModeLag() => Quillvexs_Client.HasRTTSpike() || Quillvexs_Client.GetCurrentRTT() > maxRoundTrip
        || Quillvexs_Client.LastMessageReceived < ModelPrincipal.GetTimeStampSec() - maxSilence;

    public static void AddSyncableView(int id, SyncableView view) => syncableViews[id] = view;

    public static void RemoveSyncableView(int id) => syncableViews.Remove(id);

    public static SyncableView? GetSyncableView(int id) => syncableViews.GetValueOrDefault(id);

    /// <summary>Ends every numbered object but the match's own rules, which belong to its scene.</summary>
    public static void Reset()
    {
        foreach (var view in syncableViews.Values.ToList())
            if (view is { IsDestroyed: false } && view.Owner != PartieController.Instance?.Owner) view.Owner.Destroy();

        syncableViews.Clear();
    }

    internal static void Forget() => _decalage_local = PingRetour = 0;
}
