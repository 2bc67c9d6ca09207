/*
 * Covers what keeps two players in step: the card order written to bytes and read back, and the
 * judgement of the connection from round-trip time and silence. The connection values are static
 * fields, set directly before the check.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Session;

namespace Pellomar.Tests.Game.Rules;

public sealed class SyncTests : InMatch
{
    [Fact]
    public void The_order_of_the_cards_travels()
    {
        using var match = StartMatch();
        var (cards, view) = (MesStacks.CreateListStacks(), PartieController.Instance!.syncableView);
        // The bytes are taken before the stack changes, so reading them back has to restore the
        // earlier order.
        var bytes = view.SerializeView()!;
        MesStacks.MachineAStack(1);
        Assert.NotEqual(cards, MesStacks.CreateListStacks());

        view.DeserializeView(bytes, 0);
        Assert.Equal(cards, MesStacks.CreateListStacks());
        // Pins the byte order: the first two integers, 36 and 8, are written with the highest byte
        // first.
        Assert.Equal([0, 0, 0, 36, 0, 0, 0, 8], bytes[..8]);
    }

    [Theory]
    [InlineData(2300, 2300, 0, false, false)]
    [InlineData(2400, 2400, 0, true, false)]
    [InlineData(3100, 3100, 0, true, true)]
    [InlineData(600, 50, 0, false, true)]
    [InlineData(50, 50, 5, false, true)]
    public void A_slow_connection_is_told_from_a_lost_one(int rtt, int before, int silence, bool slow, bool isLost)
    {
        Quillvexs_Client.RTT = rtt;
        Quillvexs_Client.RTT_Lerp = before;
        // Slowness begins between 2300 and 2400. A connection counts as lost at 3100, when the
        // time jumps from 50 to 600, or after 5 seconds of silence, even if the last two round
        // trips were quick.
        Quillvexs_Client.LastMessageReceived = ModelPrincipal.GetTimeStampSec() - silence;
        Assert.Equal((slow, isLost), (SyncableObjects.IsModeLag(), SyncableObjects.ForceModeLag()));
    }
}
