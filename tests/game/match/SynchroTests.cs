/*
 * Covers two sides of the network code: the card order must survive a round trip through the
 * view's bytes, and the lag rules must tell slow from lost.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;

namespace Pellomar.Tests.Game.Match;

public sealed class SynchroTests : EnMatch
{
    [Fact]
    public void The_order_of_the_cards_travels()
    {
        using var partie = Commencer();
        var (cartes, vue) = (MesStacks.CreateListStacks(), PartieController.Instance!.syncableView);
        var octets = vue.SerializeView()!;
        // Changes the order after the bytes were taken, so that reading them back has something to
        // restore.
        MesStacks.MachineAStack(1);
        Assert.NotEqual(cartes, MesStacks.CreateListStacks());

        vue.DeserializeView(octets, 0);
        Assert.Equal(cartes, MesStacks.CreateListStacks());
        // Pins the leading bytes, since a changed layout would still pass a round trip.
        Assert.Equal([0, 0, 0, 36, 0, 0, 0, 8], octets[..8]);
    }

    /// <summary>
    /// A sudden jump from 50 to 600 counts as lost though not as slow, and so does a silence of 5 s
    /// with a good RTT.
    /// </summary>
    [Theory]
    [InlineData(2300, 2300, 0, false, false)]
    [InlineData(2400, 2400, 0, true, false)]
    [InlineData(3100, 3100, 0, true, true)]
    [InlineData(600, 50, 0, false, true)]
    [InlineData(50, 50, 5, false, true)]
    public void A_slow_connection_is_told_from_a_lost_one(int rtt, int avant, int silence, bool lent, bool perdu)
    {
        Quillvexs_Client.RTT = rtt;
        Quillvexs_Client.RTT_Lerp = avant;
        Quillvexs_Client.LastMessageReceived = ModelPrincipal.GetTimeStampSec() - silence;
        Assert.Equal((lent, perdu), (SyncableObjects.IsModeLag(), SyncableObjects.ForceModeLag()));
    }
}
