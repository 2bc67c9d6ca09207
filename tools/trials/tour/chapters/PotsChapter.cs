using Pellomar.Game.Home.Battle;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>Wands plant the magic pot and hurry it, gems open it early, and the bonus pots come by themselves.</summary>
public static class PotsChapter
{
    public static void Play(Newcomer user)
    {
        user.Clicks("info").Sees("wands").Taps();
        user.Clicks("pot-action", then: 2).Sees("pot-planted");

        // Granted, not played: a defeat.
        user.ComesBack(after: TimeSpan.FromMinutes(4), meanwhile: () => user.Server.Change(Lose));
        user.IsMetBy<GestionFichePertePartie>("bonus-of-a-defeat").Settles();
        user.Clicks("magic-pot").Sees<GestionFicheAchatPot>("pot-sheet", after: 1.5f).Clicks("sooner").Harvests();

        user.Clicks("pot-action", then: 2).ComesBack(after: TimeSpan.FromDays(1)).Settles().Sees("pot-ripe");
        user.Clicks("magic-pot").Harvests();
        user.Clicks("bonus").Sees<GestionFichePots>("bonus-pots").Clicks("free-pot").Harvests("free-pot");
        user.Clicks("free-pot").Sees("free-pot-not-yet", after: 0).Closes();
    }

    private static void Lose(Player player) =>
        RewardsService.Grant(player, new(Outcome.Lost, Cups: 0) { BonusWandsToWin = 3, BonusWandsToSave = 1, BonusGems = 3 });
}
