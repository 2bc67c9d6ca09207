using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Battle;

/// <summary>When the free pot and the star pot can be opened: the two that need no slot.</summary>
public static class BonusPots
{
    public static int SecondsToFreePot => ModelPrincipal.GetTempsRestantTo(ModelPots.pot_gratuit);

    public static bool IsFreePotReady => SecondsToFreePot <= 0;

    public static int SecondsToStarPot => ModelPrincipal.GetTempsRestantTo(ModelPots.pot_etoile_heure_next);

    /// <summary>The star pot is shown as back a second after it may be opened.</summary>
    public static bool HasStarPotCooledDown => SecondsToStarPot < 0;

    public static bool HasEnoughStars => ModelPots.pot_etoile_nb_etoile >= ParamsJeu.pot_etoile_nb_etoiles;

    public static bool IsStarPotReady => HasStarPotCooledDown && HasEnoughStars;

    public static string Duration(int seconds) => Texte.NOBR(Countdown.Duration(seconds));
}
