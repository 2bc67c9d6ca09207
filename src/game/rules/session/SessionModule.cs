/*
 * Ties the session's static state to the game's lifecycle: what each kind of reset clears, and
 * which outside events move the clock offset that SyncableObjects keeps.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Net;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Session;

public sealed class SessionModule : GameModule
{
    public override (ResetStep Step, Action Act)[] Reset => [(ResetStep.MatchEvents, MultiplayerEventsManager.Reset)];

    public override Action[] FullReset => [MultiplayerEventsManager.Forget, SyncableObjects.Forget];

    public override void Register() => Battlefield.Register();

    public override void Wire()
    {
        Quillvexs_Client.ServerTimeReceived += (serverTime, travel) =>
        {
            // With the local clock at 105, serverTime 100 and travel 2, DecalageLocal becomes 3.
            SyncableObjects.TimeStamp = serverTime;
            SyncableObjects.PingRetour = travel;
        };
        InactivityChecker.FellAsleep += () => MultiplayerEventsManager.AddSleepTime(Device.SleepDuration.TotalSeconds);
    }
}
