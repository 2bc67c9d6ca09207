/*
 * Connects the match session to the rest of the game: it names what to reset and what to forget,
 * and feeds server time and time spent asleep into the session's static state.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Match.Session;

public sealed class SalleSession : Salle
{
    public override (EtapeReset Etape, Action Faire)[] Reset => [(EtapeReset.MatchEvents, MultiplayerEventsManager.Reset)];

    public override Action[] Oubli => [MultiplayerEventsManager.Oublier, SyncableObjects.Oublier];

    public override void Enregistrer() => TerrainDeJeu.Enregistrer();

    /// <summary>
    /// Run once: a second call would report each sleep twice.
    /// </summary>
    public override void Brancher()
    {
        Quillvexs_Client.HeureDuServeur += (heure, trajet) =>
        {
            SyncableObjects.TimeStamp = heure;
            SyncableObjects.PingRetour = trajet;
        };
        InactivityChecker.Endormi += () => MultiplayerEventsManager.Dormir(Device.Slept.TotalSeconds);
    }
}
