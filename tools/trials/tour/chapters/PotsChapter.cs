using Pellomar.Game.Home.Battle;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>Wands plant the magic pot and hurry it, gems open it early, and the bonus pots come by themselves.</summary>
public static class PotsChapter
{
    public static void Play(Newcomer she)
    {
        she.Clicks("info").Sees("wands").Taps();
        she.Clicks("pot-action", then: 2).Sees("pot-planted");

        // Granted, not played: a defeat.
        she.ComesBack(after: TimeSpan.FromMinutes(4), meanwhile: () => she.Server.Change(Lose));
        she.IsMetBy<GestionFichePertePartie>("bonus-of-a-defeat").Settles();
        she.Clicks("magic-pot").Sees<GestionFicheAchatPot>("pot-sheet", after: 1.5f).Clicks("sooner").Harvests();

        she.Clicks("pot-action", then: 2).ComesBack(after: TimeSpan.FromDays(1)).Settles().Sees("pot-ripe");
        she.Clicks("magic-pot").Harvests();
        she.Clicks("bonus").Sees<GestionFichePots>("bonus-pots").Clicks("free-pot").Harvests("free-pot");
        she.Clicks("free-pot").Sees("free-pot-not-yet", after: 0).Closes();
    }

    private static void Lose(Player player) =>
        RewardsService.Grant(player, new(Outcome.Lost, Cups: 0) { BonusWandsToWin = 3, BonusWandsToSave = 1, BonusGems = 3 });
}
