using Pellomar.Game.Home.Social;
using Pellomar.Game.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Session;

namespace Pellomar.Trials;

/// <summary>She takes a name and plays online, before a referee in a process of its own. Who wins is not settled.</summary>
public static class FirstMatch
{
    public static void Play(Newcomer she)
    {
        // While somebody else is connected, the search waits a little for them.
        var passerBy = Company.Person("Basile").Connect();
        she.Clicks("play").Clicks("field").Types("Margaux").Sees<GestionFicheChangementPseudo>("name").Clicks(Texts.Confirm);
        she.Sees("match-search", after: 1);
        passerBy.Disconnect();
        she.WaitsFor(() => GestionTransition.etat == GestionTransition.etatTransition.partenaireTrouve).Sees("match-opponent");
        she.WaitsFor(() => MultiplayerEventsManager.TempEcoule > 1);

        she.Clicks("emotes-button").Sees("match-emotes").Taps();
        she.Fights(until: () => MultiplayerEventsManager.TempEcoule > 25).Sees("match", after: 2.5f);
        she.Fights().Sees("match-result", after: 7.5f).Clicks(Texts.Continue).LeavesTheField("match-rewards");

        she.Settles("after-the-match").Sees("home");
    }
}
