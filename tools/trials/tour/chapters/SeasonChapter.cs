using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>The player is among the champions, and a season ends.</summary>
public static class SeasonChapter
{
    public static void Play(Newcomer user)
    {
        // Granted, not played: the months that lead to the second league.
        var cups = ParamsChampionnat.paliers[1].coupes + 40;
        user.ComesBack(after: TimeSpan.FromMinutes(5), meanwhile: () => user.Server.Change(
            player => RewardsService.Grant(player, new(Outcome.Won, Cups: cups - player.Cups))));
        user.Sees("road-of-champions", after: 9).Clicks(Texts.SeeSeason).Sees<FicheSaison>("season").Closes();
        user.Clicks("close-road").Settles().Sees("home-of-a-champion");

        user.ComesBack(after: TimeSpan.FromSeconds(ModelPrincipal.GetTempsRestantTo(ModelJoueur.fin_chamionnat) + 60));
        user.Sees<FicheResultatSaison>("season-result", after: 5).Clicks(Texts.SeasonCollect).Harvests("champions-pot");
        user.Settles().GoesTo(AbsPageHomeSprite.Deck);
    }
}
