using Pellomar.Game.Home.Social;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;

namespace Pellomar.Trials;

/// <summary>She takes a name and plays online, before a referee in a process of his own. Who wins is not settled.</summary>
public static class FirstMatch
{
    public static void Play(Newcomer she)
    {
        she.Clicks("jouer").Clicks("champ").Types("Margaux").Sees<GestionFicheChangementPseudo>("name").Clicks(Textes.Confirmer, then: 0);
        she.WaitsFor(() => GestionTransition.EstLa).Sees("match-search", after: 0.3f);
        she.WaitsFor(() => GestionTransition.etat == GestionTransition.etatTransition.partenaireTrouve).Sees("match-opponent");
        she.WaitsFor(() => MultiplayerEventsManager.TempEcoule > 1);

        she.Clicks("bouton des emotes").Sees("match-emotes").Taps();
        she.Fights(until: () => MultiplayerEventsManager.TempEcoule > 35).Sees("match");
        she.Fights().Sees("match-result", after: 7.5f).Clicks(Textes.Continuer).LeavesTheField("match-rewards");

        she.Settles("after-the-match").Sees("home");
    }
}
