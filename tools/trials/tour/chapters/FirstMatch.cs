using Pellomar.Game.Home.Social;
using Pellomar.Game.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Session;

namespace Pellomar.Trials;

/// <summary>The player takes a name and plays online, before a referee in a process of its own. Who wins is not settled.</summary>
public static class FirstMatch
{
    public static void Play(Newcomer user)
    {
        // While somebody else is connected, the search waits a little for them.
        var passerBy = OtherPlayers.Person("Basile").Connect();
        user.Clicks("play").Clicks("field").Types("Margaux").Sees<GestionFicheChangementPseudo>("name").Clicks(Texts.Confirm);
        user.Sees("match-search", after: 1);
        passerBy.Disconnect();
        user.WaitsFor(() => GestionTransition.etat == GestionTransition.etatTransition.partenaireTrouve).Sees("match-opponent");
        user.WaitsFor(() => MultiplayerEventsManager.TempEcoule > 1);

        user.Clicks("emotes-button").Sees("match-emotes").Taps();
        user.Fights(until: () => MultiplayerEventsManager.TempEcoule > 25).Sees("match", after: 2.5f);
        user.Fights().Sees("match-result", after: 7.5f).Clicks(Texts.Continue).LeavesTheField("match-rewards");

        user.Settles("after-the-match").Sees("home");
    }
}
