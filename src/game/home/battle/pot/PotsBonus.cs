using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>How far the two pots that need no slot have come.</summary>
public static class PotsBonus
{
    public static int ResteGratuit => ModelPrincipal.GetTempsRestantTo(ModelPots.pot_gratuit);

    public static bool GratuitPret => ResteGratuit <= 0;

    public static int ResteEtoile => ModelPrincipal.GetTempsRestantTo(ModelPots.pot_etoile_heure_next);

    /// <summary>The star pot is shown as back a second after it may be opened.</summary>
    public static bool EtoileRevenu => ResteEtoile < 0;

    public static bool EtoilesReunies => ModelPots.pot_etoile_nb_etoile >= ParamsJeu.pot_etoile_nb_etoiles;

    public static bool EtoilePret => EtoileRevenu && EtoilesReunies;

    public static string Duree(int secondes) => Texte.NOBR(CompteARebours.Duree(secondes));
}
